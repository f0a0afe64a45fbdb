using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What the unit is worth in this moment of the battle.</summary>
public sealed partial class BattleUnit
{
    private Shift attack;
    private Shift defence;
    private Shift agility;
    private Shift spirit;
    private Shift accuracy;
    private Shift penetration;
    private Shift critChance;
    private Shift critDamage;

    public int Hp => Unit.Hp;

    public int MaxHp => Unit.MaxHp;

    /// <summary>Hit points left, 0 to 1.</summary>
    public float HpRatio => Unit.HpRatio;

    public int LostHp => MaxHp - Hp;

    public bool IsDown => Hp < 1;

    // With what the battle changed.
    public int Attack => Math.Max(0, BaseAttack + attack.Amount);

    public int Defence => Math.Max(0, BaseDefence + defence.Amount);

    public int Agility => Math.Max(0, BaseAgility + agility.Amount);

    public int Spirit => Math.Max(0, BaseSpirit + spirit.Amount);

    public int AttributeSum => Attack + Defence + Agility + Spirit;

    public int BestAttribute => Math.Max(Math.Max(Attack, Defence), Math.Max(Agility, Spirit));

    // Without.
    public int BaseAttack => Unit.Attack;

    public int BaseDefence => Unit.Defence;

    public int BaseAgility => Unit.Agility;

    public int BaseSpirit => Unit.Spirit;

    public int WeakestAttribute => Math.Min(Math.Min(BaseAttack, BaseDefence), Math.Min(BaseAgility, BaseSpirit));

    /// <summary>Attack with the weapon's share.</summary>
    public int AttackValue => Attack + (Weapon is null ? 0 : (int)((Mastery + 1) * Weapon.AttackBonus));

    public int Accuracy => Math.Max(0, Unit.Accuracy + accuracy.Amount) + (Weapon is null ? 0 : (int)(((Mastery * 0.25f) + 1) * Weapon.AccuracyBonus));

    public int Evasion => Unit.Evasion;

    public int CritChance =>
        Math.Max(0, Unit.CritChance + critChance.Amount) + (Weapon?.CritChance ?? 0) + (Area?.Ground.Critical ?? 0) + (int)(Links[AllyKind.CriticalChance] * 100);

    /// <summary>Percent that a critical hit adds.</summary>
    public int CritDamage => Unit.CritDamage + critDamage.Amount;

    /// <summary>What it takes off the other's defence, as an amount.</summary>
    public int Penetration =>
        Math.Max(0, Unit.Penetration + penetration.Amount) + (Weapon is null ? 0 : (int)(((Mastery * 0.5f) + 1) * Weapon.Penetration));

    /// <summary>The same in percent.</summary>
    public int DefenceIgnore => Math.Min(100, Unit.DefenceIgnore + (Weapon?.DefenceIgnorePercent ?? 0));

    /// <summary>The style of the weapon in hand.</summary>
    public FightingStyle Style => Weapon is null ? FightingStyle.Hand : Weapon.Style;

    private float Mastery => Unit.Mastery(Style);

    /// <summary>
    /// Raises or lowers a value for this battle: never by more than twice what it is, and never below 0.
    /// A fifth of every change fades with each round.
    /// </summary>
    public void AddAttack(int amount) => attack.Add(amount, BaseAttack);

    public void AddDefence(int amount) => defence.Add(amount, BaseDefence);

    public void AddAgility(int amount) => agility.Add(amount, BaseAgility);

    public void AddSpirit(int amount) => spirit.Add(amount, BaseSpirit);

    /// <summary>The same for all four.</summary>
    public void AddToAll(int amount)
    {
        AddAttack(amount);
        AddDefence(amount);
        AddAgility(amount);
        AddSpirit(amount);
    }

    public void AddAccuracy(int amount) => accuracy.Add(amount);

    public void AddPenetration(int amount) => penetration.Add(amount);

    public void AddCritChance(int amount) => critChance.Add(amount);

    public void AddCritDamage(int amount) => critDamage.Add(amount);

    /// <summary>A new round: what the battle did to the unit wears off a little.</summary>
    internal void FadeChanges()
    {
        attack.Fade();
        defence.Fade();
        agility.Fade();
        spirit.Fade();
        accuracy.Fade();
        penetration.Fade();
        critChance.Fade();
        critDamage.Fade();
    }

    /// <summary>Heals it, and forgets what the fight did to it.</summary>
    internal void Restore()
    {
        ClearChanges();
        Status.ClearNegative();
        Unit.HealFraction(1);
    }

    /// <summary>Forgets them all, also what a temper or habit would have taken back at the end of the turn.</summary>
    internal void ClearChanges()
    {
        attack = defence = agility = spirit = accuracy = penetration = critChance = critDamage = default;
        foreach (var skill in Slots)
            skill.ResetScratch();
    }

    /// <summary>What its friends add to its blows with the weapon in hand.</summary>
    internal float AllyStyleBonus => Style switch
    {
        FightingStyle.Sabre => Links[AllyKind.SabreDamage],
        FightingStyle.Maul => Links[AllyKind.MaulDamage],
        FightingStyle.Chain => Links[AllyKind.ChainDamage],
        FightingStyle.Fan => Links[AllyKind.FanDamage],
        FightingStyle.Lance => Links[AllyKind.LanceDamage],
        FightingStyle.Bow => Links[AllyKind.BowDamage],
        _ => 0,
    };

    /// <summary>The same with the hero's talents and gear.</summary>
    internal float StyleDamageBonus
    {
        get
        {
            if (Weapon is null)
                return 0;

            var talents = Battle.Realm.Progress.Bonuses;
            var talent = Style switch
            {
                FightingStyle.Sabre => talents.Total(BonusKind.SabreDamage),
                FightingStyle.Maul => talents.Total(BonusKind.MaulDamage),
                FightingStyle.Chain => talents.Total(BonusKind.ChainDamage),
                FightingStyle.Fan => talents.Total(BonusKind.FanDamage),
                FightingStyle.Lance => talents.Total(BonusKind.LanceDamage),
                FightingStyle.Bow => talents.Total(BonusKind.BowDamage),
                _ => 0,
            };
            return AllyStyleBonus + talent + (Unit.GearTotal.Edge(Weapon.Kind) / 100f) + talents.Total(BonusKind.AllDamage);
        }
    }
}
