using System.Text.RegularExpressions;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What skills are called in lists.</summary>
public static partial class SkillWords
{
    /// <summary>"Sabre move · level 5"; the kind alone for an empty place.</summary>
    public static string KindAndLevel(SkillCategory category, Skill? skill) =>
        skill is null ? category.Label() : string.Format(PersonTexts.KindAndLevel, KindOf(skill), skill.Level);

    /// <summary>"Sabre move", "Temper"; "Move" alone where no weapon is asked for.</summary>
    public static string KindOf(Skill skill) =>
        skill is { Category: SkillCategory.Move, Style: not (FightingStyle.Hand or FightingStyle.Palm) } ? string.Format(PersonTexts.MoveOf, skill.Style.Label()) : skill.Category.Label();

    /// <summary>How fine it is, in the words that are used for things, each in its colour.</summary>
    public static string GradeOf(Skill skill) => skill.Grade switch
    {
        0 => "",
        < 1.5f => Graded(1, "soft"),
        < 3.1f => Graded(2, "jade"),
        < 5 => Graded(3, "blue"),
        _ => Graded(4, "gold"),
    };

    public static string IconOf(Skill skill) =>
        skill.Category == SkillCategory.Move ? Icons.Of(skill.Style) : Icons.Of(skill.Category);

    public static string NameOf(SkillCategory kind) => kind switch
    {
        SkillCategory.Temper => SkillScreenTexts.Tempers,
        SkillCategory.Habit => SkillScreenTexts.Habits,
        SkillCategory.Learning => SkillScreenTexts.Learnings,
        _ => SkillScreenTexts.Moves,
    };

    /// <summary>What it is good for, and below it the whole rule.</summary>
    public static string TextOf(Skill skill) => $"[b]{skill.Gist}[/]\n{skill.Description}";

    /// <summary>What it does, with the numbers of the next level in blue.</summary>
    public static string DescriptionOf(Skill skill) => NextNumber().Replace(SkillDescription.OnTheWayTo(skill.Level + 1, skill), "[blue]$0[/]");

    /// <summary>What would come of it in the hero's fights, in his own numbers, and in blue what the next level makes of them.</summary>
    public static string UseFor(Playthrough life, Skill skill, bool isRising = false)
    {
        if (skill.Category == SkillCategory.Learning)
            return "";
        if (skill.Category != SkillCategory.Move)
            return string.Format(SkillScreenTexts.WorksByItself, skill.Category.Label().ToLowerInvariant());

        var skills = new HeroSkills(life);
        if (skills.WeaponMissingFor(skill) is { } missing)
            return $"[red]{missing}[/]";
        if (life.Try(skill) is not { } trial)
            return "";

        var next = isRising ? life.Try(new Skill(skill.Row, skill.Level + 1))! : trial;
        var damage = next.Damage == trial.Damage ? $"{trial.Damage:N0}" : $"{trial.Damage:N0} [blue]→ {next.Damage:N0}[/]";
        var not = skills.NotInHand(skill) is { } misfit ? $"[red]{misfit}[/] " : "";
        return not + string.Format(SkillScreenTexts.Use, trial.Weapon.Style.Label().ToLowerInvariant(), damage, trial.PlainDamage, trial.BlowsToFill);
    }

    /// <summary>What it does for one person: most only fight with what they know.</summary>
    public static string RuleFor(Unit owner, Skill skill) => owner.GainsBySkills ? skill.Description : SkillDescription.InAFight(skill);

    /// <summary>The same on the road, where everybody gains by what he knows as long as he walks in front.</summary>
    public static string RuleOnTheRoad(Skill skill) => skill.Bonuses == SkillBonuses.None
        ? SkillDescription.InAFight(skill)
        : $"{SkillDescription.InAFight(skill)}\n{string.Format(PartyScreenTexts.WhileLeading, skill.Bonuses * skill.BonusSets)}";

    private static string Graded(int grade, string colour) => $"[b][{colour}]{GearPiece.GradeNameOf(grade)}[/][/]";

    [GeneratedRegex(@"→ [−\d,]*\d")]
    private static partial Regex NextNumber();
}
