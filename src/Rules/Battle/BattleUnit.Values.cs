namespace Mistvale.Battle;

/// <summary>What the unit is worth in this moment of the battle.</summary>
public sealed partial class BattleUnit
{
    // With what the battle changed.
    public int Attack => throw new NotImplementedException();

    public int Defence => throw new NotImplementedException();

    public int Agility => throw new NotImplementedException();

    public int Spirit => throw new NotImplementedException();

    public int AttributeSum => Attack + Defence + Agility + Spirit;

    public int BestAttribute => Math.Max(Math.Max(Attack, Defence), Math.Max(Agility, Spirit));

    // Without.
    public int BaseAttack => throw new NotImplementedException();

    public int BaseDefence => throw new NotImplementedException();

    public int BaseAgility => throw new NotImplementedException();

    public int BaseSpirit => throw new NotImplementedException();

    /// <summary>Attack with the weapon's share.</summary>
    public int AttackValue => throw new NotImplementedException();

    public int Accuracy => throw new NotImplementedException();

    public int Evasion => throw new NotImplementedException();

    public int CritChance => throw new NotImplementedException();

    /// <summary>Percent that a critical hit adds.</summary>
    public int CritDamage => throw new NotImplementedException();

    /// <summary>What it takes off the other's defence, as an amount.</summary>
    public int Penetration => throw new NotImplementedException();

    /// <summary>The same in percent.</summary>
    public int DefenceIgnore => throw new NotImplementedException();

    /// <summary>Raises or lowers a value for this battle. Never above three times what it is, never below 0; a fifth fades each round.</summary>
    public void AddAttack(int amount) => throw new NotImplementedException();

    public void AddDefence(int amount) => throw new NotImplementedException();

    public void AddAgility(int amount) => throw new NotImplementedException();

    public void AddSpirit(int amount) => throw new NotImplementedException();

    public void AddAccuracy(int amount) => throw new NotImplementedException();

    public void AddPenetration(int amount) => throw new NotImplementedException();

    public void AddCritChance(int amount) => throw new NotImplementedException();

    public void AddCritDamage(int amount) => throw new NotImplementedException();
}
