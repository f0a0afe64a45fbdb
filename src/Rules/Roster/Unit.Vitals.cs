using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>Hit points, attributes and ratings, from what is inborn to what is worn. What a fight changes about them stays in the fight.</summary>
public sealed partial class Unit
{
    private int hp;

    /// <summary>What is its own, before skills, gear and battles add to it.</summary>
    public CoreStats Core { get; private set; } = new(100, 0, 0, 0, 0);

    /// <summary>Set by the scripts of single fights, and back to 1 after them.</summary>
    public float MaxHpFactor { get; set; } = 1;

    public float AttributeFactor { get; set; } = 1;

    /// <summary>While it holds, nothing heals.</summary>
    public bool HpLocked { get; set; }

    public int MaxHp => SkillGains.HitPoints + GearTotal[GearStat.HitPoints]
        + (int)(MaxHpFactor * ((1 + (GearTotal[GearStat.HitPointsPercent] / 100f)) * Core.MaxHp));

    public int Hp
    {
        get => hp = Math.Min(hp, MaxHp);
        set => hp = Math.Min(value, MaxHp);
    }

    /// <summary>Hit points left, 0 to 1.</summary>
    public float HpRatio => MaxHp == 0 ? 0 : (float)Hp / MaxHp;

    public int Attack => SkillGains.Attack + GearTotal[GearStat.Attack] + Own(Core.Attack, GearTotal[GearStat.AttackPercent]);

    public int Defence => SkillGains.Defence + GearTotal[GearStat.Defence] + Own(Core.Defence, GearTotal[GearStat.DefencePercent]);

    public int Agility => SkillGains.Agility + GearTotal[GearStat.Agility] + Own(Core.Agility, GearTotal[GearStat.AgilityPercent]);

    public int Spirit => SkillGains.Spirit + GearTotal[GearStat.Spirit] + Own(Core.Spirit, GearTotal[GearStat.SpiritPercent]);

    /// <summary>Hit points and attributes with everything that raises them.</summary>
    public CoreStats Stats => new(MaxHp, Attack, Defence, Agility, Spirit);

    public int Accuracy { get; set; } = 100;

    public int Evasion { get; set; } = 20;

    public int CritChance { get; set; } = 10;

    /// <summary>Percent of the other's defence that its blows pass by.</summary>
    public int DefenceIgnore { get; set; }

    /// <summary>Points of defence that its blows take off.</summary>
    public int Penetration { get; set; }

    /// <summary>Percent that a critical hit adds.</summary>
    public int CritDamage => OwnCritDamage + GearTotal[GearStat.PerfectForm];

    internal int OwnCritDamage { get; set; } = 40;

    /// <summary>Gives hit points back. Whoever can't be wounded can't be healed.</summary>
    public void Heal(int amount) => Hp += HpLocked ? 0 : amount;

    /// <summary>Takes hit points, down to none.</summary>
    public void Wound(int amount) => Hp = HpLocked ? Hp : Math.Max(0, Hp - amount);

    /// <summary>Restores a share of the maximum, whatever stands in the way.</summary>
    public int HealFraction(float share)
    {
        Hp = Math.Max(0, Hp + (int)(MaxHp * share));
        return Hp;
    }

    /// <summary>Lets it gain something that may change its maximum. Wounds keep their share of it: nobody is hurt or healed by what he wears.</summary>
    public void Gain(Action change)
    {
        var (least, ratio) = (Math.Min(Hp, 1), HpRatio);
        change();
        Hp = Math.Max(least, (int)MathF.Round(ratio * MaxHp));
    }

    /// <summary>Rested, and ready to use once more what its faction taught it.</summary>
    public void ResetForBattle()
    {
        HealFraction(1);
        FactionTrait?.Refill();
    }

    /// <summary>Sets the inborn maximum. Wounds keep their share of it, unless the unit is filled up.</summary>
    public void SetMaxHpBase(int value, bool fill)
    {
        var ratio = HpRatio;
        Core = Core with { MaxHp = value };
        Hp = fill ? MaxHp : Math.Max(1, (int)(ratio * MaxHp));
    }

    public int AddMaxHpBase(int amount, bool fill)
    {
        SetMaxHpBase(Math.Max(0, Core.MaxHp + amount), fill);
        return MaxHp;
    }

    public void AddBaseAttack(int amount) => Core = Core with { Attack = Core.Attack + amount };

    public void AddBaseDefence(int amount) => Core = Core with { Defence = Core.Defence + amount };

    public void AddBaseAgility(int amount) => Core = Core with { Agility = Core.Agility + amount };

    public void AddBaseSpirit(int amount) => Core = Core with { Spirit = Core.Spirit + amount };

    /// <summary>Gives it these values for its own, in full health.</summary>
    public void SetCoreStats(CoreStats stats)
    {
        Core = stats;
        Hp = MaxHp;
    }

    /// <summary>Makes it stronger or weaker as it stands; what it gained from skills and gear is scaled with the rest.</summary>
    public void ScaleCoreStats(float factor) =>
        SetCoreStats(Stats.Scaled(factor));

    /// <summary>As it was saved. Worn gear comes back later, so nothing is cut to the maximum yet.</summary>
    internal void Restore(CoreStats core, int? savedHp)
    {
        Core = core;
        hp = savedHp ?? MaxHp;
    }

    internal void CapAttributes(int most) => Core = new CoreStats(
        Core.MaxHp,
        Math.Min(Core.Attack, most), Math.Min(Core.Defence, most), Math.Min(Core.Agility, most), Math.Min(Core.Spirit, most));

    private int Own(int inborn, int percent) => (int)(AttributeFactor * ((1 + (percent / 100f)) * inborn));
}
