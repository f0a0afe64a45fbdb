using Mistvale.Core;

namespace Mistvale.Skills;

/// <summary>A skill as one person knows it. What a fight adds to it (charge, chains) lives in the fight.</summary>
public sealed class Skill(SkillRow row, int level = 1)
{
    /// <summary>What it shares with the same skill of everybody else.</summary>
    public SkillRow Row { get; } = row;

    public SkillId Id => Row.Id;
    public string TextId => Row.TextId;
    public string Name => Row.Name;
    public string ShortName => Row.ShortName;
    public string Gist => Row.Gist;
    public string Description => SkillDescription.Of(this);
    public FightingStyle Style => Row.Style;
    public SkillCategory Category => Row.Category;
    public float Grade => Row.Grade;
    public int Worth => Row.Worth;
    public int Price => Row.Price;
    public int RequiredLevel => Row.RequiredLevel;
    public SkillBonuses Bonuses => Row.Bonuses;

    /// <summary>1 to 15. A level that no skill can have changes nothing.</summary>
    public int Level
    {
        get;
        set => field = value is >= 1 and <= GameConstants.MaxSkillLevel ? value : field;
    } = Math.Clamp(level, 1, GameConstants.MaxSkillLevel);

    public SkillValues Values => Row.ValuesAt(Level);

    /// <summary>How many times its bonuses count: once more after each breakthrough, and with every level of a learning.</summary>
    public int BonusSets => Category == SkillCategory.Learning ? Level : ((Level - 1) / StepsToBreakthrough) + 1;

    /// <summary>The next step takes three flasks of <see cref="BreakthroughOil"/> in place of lore.</summary>
    public bool NeedsBreakthrough => Category != SkillCategory.Learning && Level % StepsToBreakthrough == 0;

    /// <summary>The oil that a breakthrough burns: the finer the skill, the dearer. None for learnings.</summary>
    public string? BreakthroughOil => Category == SkillCategory.Learning
        ? null
        : $"item.{(Grade >= 5 ? "gold" : Grade >= 3.1f ? "white" : "grey")}-{OilWord}-oil";

    public bool IsMastered => Level == GameConstants.MaxSkillLevel;

    /// <summary>The level that the hero needs to raise the skill.</summary>
    public int UpgradeLevelNeeded => (int)((Grade + 2) * Level * 0.55f);

    /// <summary>The potential that the hero needs to raise the skill; moves ask for half as much again.</summary>
    public int UpgradeVigourNeeded => Category == SkillCategory.Move ? (int)(UpgradeLevelNeeded * 1.5f) : UpgradeLevelNeeded;

    private const int StepsToBreakthrough = 6;

    private string OilWord => (Category, Style) switch
    {
        (SkillCategory.Habit, _) => "kitchen",
        (_, FightingStyle.Sabre) => "sabre",
        (_, FightingStyle.Maul) => "maul",
        (_, FightingStyle.Chain) => "chain",
        (_, FightingStyle.Fan) => "fan",
        (_, FightingStyle.Lance) => "lance",
        (_, FightingStyle.Bow or FightingStyle.Dart) => "bow",
        _ => "lamp",
    };

    /// <summary>A move that can be used with this style of weapon; palm arts go with any that is held.</summary>
    public bool GoesWith(FightingStyle weapon) =>
        Style == weapon || (weapon.IsCloseKind() && Style is FightingStyle.Hand or FightingStyle.Palm);

    /// <summary>The lore that the next level costs.</summary>
    /// <param name="discount">The share that the hero's bonuses take off, 0 to 1.</param>
    public int UpgradeCost(float discount = 0)
    {
        if (Category == SkillCategory.Learning)
            return (int)((Grade * (Level * 300) * (1 - discount)) + 500);

        var effort = (4 * Level) + 25;
        var cost = (int)(Grade * ((effort * effort) + 1000) * (1 - discount));
        return Row.HasDearUpgrade ? cost * 5 : cost;
    }
}
