using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Levels, experience, and what they make of somebody.</summary>
public sealed partial class Unit
{
    /// <summary>Where everybody starts who was not made for a special part.</summary>
    public static CoreStats StandardStats { get; } = new(1000, 160, 160, 160, 160);

    private int level = 1;

    /// <summary>It rose by its own effort, by so many levels; the screens tell of it.</summary>
    public event Action<int>? Levelled;

    /// <summary>1 to 120. Setting it changes nothing else; <see cref="RaiseLevel"/> lets it grow.</summary>
    public int Level
    {
        get => Math.Min(level, GameConstants.MaxLevel);
        set => level = value;
    }

    /// <summary>Gathered toward the next level.</summary>
    public int Experience { get; set; }

    /// <summary>How far the next level is, 0 to 1.</summary>
    public float ExperienceRatio => (float)Experience / ExpForLevel(Level);

    /// <summary>Inborn quality, 0 to 9.</summary>
    public int Grade { get; set; }

    /// <summary>What each level adds; without it, it grows by shares of what it has.</summary>
    public CoreStats? Growth { get; set; }

    /// <summary>What the next level will add to somebody who grows level by level.</summary>
    public CoreStats NextGrowth => (Growth ?? default) + FactionGrowth;

    /// <summary>Great faction whose teaching adds to its growth, in their fixed order; −1 for none.</summary>
    public int HomeFactionIndex { get; set; } = -1;

    /// <summary>What it had at level 0.</summary>
    internal CoreStats FirstStats { get; set; } = StandardStats;

    /// <summary>What one can expect of it: the same person always gives the same answer.</summary>
    public int GradeRoll
    {
        get
        {
            var roll = RandomSource.From(Growth?.MaxHp ?? 0).Next(-8, 16);
            return (int)(Terms.GrowthFactor * (roll + (10 * Grade) + 5));
        }
    }

    /// <summary>Experience that leads from this level to the next.</summary>
    public static int ExpForLevel(int level) =>
        level < 20 ? (80 * level) + 300 : (((100 * (level / 20)) + 100) * level) + 500;

    /// <summary>
    /// Experience for the hero, who alone learns this way and only while standing. Answers how many levels it brought.
    /// </summary>
    public int AddExp(int amount)
    {
        if (!IsHero || amount < 1 || Hp < 1 || Level >= GameConstants.MaxLevel)
            return 0;

        var reached = Level;
        var missing = ExpForLevel(reached) - Experience;
        if (amount < missing)
        {
            Experience += amount;
            return 0;
        }

        // A full bar waits for the next blow, but for the last one: nothing more is given for that.
        amount -= missing;
        reached++;
        while (reached < GameConstants.MaxLevel && (amount > ExpForLevel(reached) || (amount == ExpForLevel(reached) && reached == GameConstants.MaxLevel - 1)))
        {
            amount -= ExpForLevel(reached);
            reached++;
        }

        Experience = reached < GameConstants.MaxLevel ? amount : 0;
        var gained = reached - Level;
        RaiseLevel(reached, announce: true);
        return gained;
    }

    /// <summary>As much of the amount as still fits before the last level.</summary>
    public int ExpForLevels(int amount)
    {
        var room = -Experience;
        for (var i = Level; i < GameConstants.MaxLevel && room < amount; i++)
            room += ExpForLevel(i);

        return Math.Clamp(room, 0, amount);
    }

    /// <summary>Grows up to the target; never back.</summary>
    public void RaiseLevel(int target, bool announce = false)
    {
        target = Math.Min(target, GameConstants.MaxLevel);
        if (level >= target)
            return;

        var levels = target - level;
        Grow(levels, announce);
        level = target;
        if (announce)
            Levelled?.Invoke(levels);
    }

    /// <summary>Grows up to the target and learns what belongs to it.</summary>
    public void LevelUpTo(int target, bool announce = false)
    {
        RaiseLevel(target, announce);
        RebuildSkills();
        ScaleSkillsAndMasteries();
    }

    /// <summary>Grows anew from the very beginning.</summary>
    public void ResetToLevel(int target)
    {
        SetCoreStats(FirstStats);
        level = 0;
        RaiseLevel(target);
    }

    public void ScaleSkillsAndMasteries()
    {
        ScaleSkills(Level / (20f - (2 * Grade)));
        ScaleMasteries(Level / 40f);
    }

    private void Grow(int levels, bool announce)
    {
        if (Growth is null)
        {
            GrowByShares(levels);
            return;
        }

        var each = NextGrowth;
        if (IsHero || IsAncestor || announce)
        {
            var gain = each * levels;
            Core += gain with { MaxHp = 0 };
            AddMaxHpBase(gain.MaxHp, fill: true);
            return;
        }

        // Everyone else is worked out from the new level alone, better with every twenty levels.
        var reached = levels + Math.Max(0, level);
        var factor = (GrowsByTerms ? Terms.GrowthFactor : 1f) * ((reached / 20 * 0.1f) + 1);
        SetCoreStats(((each * reached) + StandardStats).Scaled(factor));
    }

    private void GrowByShares(int levels)
    {
        Core = Core with
        {
            Attack = Core.Attack + (int)(Core.Attack * 0.15f * levels),
            Defence = Core.Defence + (int)(Core.Defence * 0.15f * levels),
            Agility = Core.Agility + (int)(Core.Agility * 0.15f * levels),
            Spirit = Core.Spirit + (int)(Core.Spirit * 0.15f * levels),
        };
        AddMaxHpBase((int)(MaxHp * 0.2f * levels), fill: true);
    }
}
