using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>The beaten may hand their strength on, and give up fighting for it.</content>
public sealed partial class FactionRegistry
{
    /// <summary>What the hero takes in of somebody's strength.</summary>
    public const float AbsorbShare = 0.02f;

    /// <summary>The same, from somebody who gave him a bout at his own hall.</summary>
    public const float StrongAbsorbShare = 0.04f;

    /// <summary>
    /// The hero takes in a share of somebody's strength, and with luck a skill. Answers no, and changes nothing,
    /// when he can bear no more; <paramref name="closed"/> runs either way.
    /// </summary>
    public bool AbsorbUnit(Unit unit, bool isStrong = false, Action? closed = null)
    {
        var means = realm.Progress.Means;
        if (means.AbsorbCharges < 1)
        {
            realm.Prompts.Tip(FactionTexts.NoAbsorbLeft, closed);
            return false;
        }

        means.AbsorbCharges--;
        var share = isStrong ? StrongAbsorbShare : AbsorbShare;
        var hero = realm.Hero;
        hero.AddMaxHpBase((int)(share * unit.MaxHp), fill: false);
        hero.AddBaseAttack((int)(share * unit.Attack));
        hero.AddBaseDefence((int)(share * unit.Defence));
        hero.AddBaseAgility((int)(share * unit.Agility));
        hero.AddBaseSpirit((int)(share * unit.Spirit));
        Leave(unit);
        Friends.Remove(unit);
        LostBook.FindNewReader(realm);

        var gain = string.Format(FactionTexts.Absorbed, unit.DisplayName, (int)(share * 100));
        var skill = hero.LearnedCount >= hero.SkillCapacity ? FactionTexts.AbsorbedInVain : PassOn(unit);
        realm.Prompts.Tip($"{gain} {skill}".TrimEnd(), closed);
        realm.Messages.Broadcast(new HeroValuesChanged());
        var strength = new TakenStrength(realm);
        if (strength.Taken == strength.Asked && realm.Events.HasEvent(EventIds.WithoutALamp))
            realm.Tell(new News(string.Format(FactionTexts.StrengthSuffices, strength.Taken)) { Badge = NoticeSlot.StoryTasks });

        return true;
    }

    /// <summary>Says which skill came along, and whether it goes into fights.</summary>
    private string PassOn(Unit unit)
    {
        if (PassOnSkill(unit) is not { } passed)
            return "";

        var came = string.Format(FactionTexts.AbsorbedSkill, passed.Name, passed.Level);
        return realm.Hero.Carries(passed) ? came : $"{came} {SkillNotices.LeftBehind(passed)}".TrimEnd();
    }

    /// <summary>The same person always passes on the same skill.</summary>
    private Skill? PassOnSkill(Unit unit)
    {
        var hero = realm.Hero;
        if (RandomSource.From(realm.Progress.Seed, unit.Power).Pick(unit.AllLearned.ToList()) is not { } passed)
            return null;

        if (hero.AllLearned.FirstOrDefault(known => known.Id == passed.Id) is { } own)
        {
            own.Level = Math.Max(own.Level, passed.Level);
            hero.RefreshSkillGains();
            return own;
        }

        var skill = Skills.MakeSkill(passed.Id, passed.Level);
        realm.Teach(skill);
        return skill;
    }
}
