namespace Mistvale.Roster;

/// <summary>What changes in the heat of a fight, and the ratings that only fights ask for.</summary>
public sealed partial class Unit
{
    /// <summary>Changes of the ratings and of critical damage, in the order of their bases below.</summary>
    private int accuracyChange;
    private int critChanceChange;
    private int defenceIgnoreChange;
    private int penetrationChange;
    private int critDamageChange;

    public int AttackChange { get; private set; }

    public int DefenceChange { get; private set; }

    public int AgilityChange { get; private set; }

    public int SpiritChange { get; private set; }

    public int Attack => Math.Max(0, BaseAttack + AttackChange);

    public int Defence => Math.Max(0, BaseDefence + DefenceChange);

    public int Agility => Math.Max(0, BaseAgility + AgilityChange);

    public int Spirit => Math.Max(0, BaseSpirit + SpiritChange);

    public int BestAttribute => Math.Max(Math.Max(Attack, Defence), Math.Max(Agility, Spirit));

    /// <summary>The lowest of the four, without what the fight changed.</summary>
    public int WeakestAttribute => Math.Min(Math.Min(BaseAttack, BaseDefence), Math.Min(BaseAgility, BaseSpirit));

    public int AttributeSum => Attack + Defence + Agility + Spirit;

    public int BaseAccuracy { get; set; } = 100;

    public int BaseEvasion { get; set; } = 20;

    public int BaseCritChance { get; set; } = 10;

    public int BaseDefenceIgnore { get; set; }

    public int BasePenetration { get; set; }

    public int BaseCritDamage { get; set; } = 40;

    public int Accuracy => Math.Max(0, BaseAccuracy + accuracyChange);

    public int Evasion => Math.Max(0, BaseEvasion);

    public int CritChance => Math.Max(0, BaseCritChance + critChanceChange);

    /// <summary>Percent of the other's defence that its blows pass by.</summary>
    public int DefenceIgnore => Math.Clamp(BaseDefenceIgnore + defenceIgnoreChange, 0, 100);

    /// <summary>Points of defence that its blows take off.</summary>
    public int Penetration => Math.Max(0, BasePenetration + penetrationChange);

    /// <summary>Percent that a critical hit adds.</summary>
    public int CritDamage => BaseCritDamage + critDamageChange + GearTotal[Items.GearStat.PerfectForm];

    public int AddAttackChange(int amount) => AttackChange = Change(AttackChange, amount, BaseAttack);

    public int AddDefenceChange(int amount) => DefenceChange = Change(DefenceChange, amount, BaseDefence);

    public int AddAgilityChange(int amount) => AgilityChange = Change(AgilityChange, amount, BaseAgility);

    public int AddSpiritChange(int amount) => SpiritChange = Change(SpiritChange, amount, BaseSpirit);

    public int AddAccuracy(int amount) => accuracyChange += amount;

    public int AddCritChance(int amount) => critChanceChange += amount;

    public int AddDefenceIgnore(int amount) => defenceIgnoreChange += amount;

    public int AddPenetration(int amount) => penetrationChange += amount;

    public int AddCritDamage(int amount) => critDamageChange += amount;

    /// <summary>Rested and unchanged, as before the first blow. Only an edge found in an earlier fight wears off by rounds.</summary>
    public void ResetForBattle()
    {
        AttackChange = DefenceChange = AgilityChange = SpiritChange = 0;
        accuracyChange = critChanceChange = defenceIgnoreChange = critDamageChange = 0;
        HealFraction(1);
        RefillTraitCharges();
    }

    /// <summary>A new round: a fifth of every change fades.</summary>
    public void DecayBattleChanges()
    {
        AttackChange = Fade(AttackChange);
        DefenceChange = Fade(DefenceChange);
        AgilityChange = Fade(AgilityChange);
        SpiritChange = Fade(SpiritChange);
        accuracyChange = Fade(accuracyChange);
        critChanceChange = Fade(critChanceChange);
        defenceIgnoreChange = Fade(defenceIgnoreChange);
        penetrationChange = Fade(penetrationChange);
    }

    private static int Fade(int change) => (int)(0.8f * change);

    /// <summary>A change never adds more than twice the attribute, and never takes more than all of it.</summary>
    private static int Change(int current, int amount, int attribute)
    {
        var changed = amount > 0 ? Math.Min(current + amount, 2 * attribute) : current + amount;
        return attribute + changed < 1 ? -attribute : changed;
    }
}
