using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>What the hero's own hall teaches for merit, in three tiers.</summary>
public sealed class HallLessons(Realm realm, int tier)
{
    /// <summary>Skills of the tier that the hero doesn't know yet.</summary>
    public IReadOnlyList<SkillOffer> Offers =>
        [.. realm.Factions.LibraryTier(tier).Where(offer => !realm.Hero.Knows(offer.Skill.Id))];

    public static Portion PriceOf(SkillOffer offer) => new(Stock.Merit, offer.Cost);

    /// <summary>What stands in the way of a lesson; none when it can begin.</summary>
    public string? Refusal(SkillOffer offer)
    {
        if (realm.Hero.Knows(offer.Skill.Id))
            return string.Format(HouseTexts.LessonKnown, offer.Skill.Name);
        if (realm.Hero.Level < offer.RequiredLevel)
            return string.Format(HouseTexts.LessonNeedsLevel, offer.Skill.Name, offer.RequiredLevel);
        if (realm.MissingFor(PriceOf(offer)) is { } missing)
            return missing;

        return realm.Hero.LearnedCount >= realm.Hero.SkillCapacity
            ? string.Format(HouseTexts.NoRoomForSkill, realm.Hero.SkillCapacity)
            : null;
    }

    /// <summary>What speaks against it, though it can be learnt: a move wants its weapon.</summary>
    public string? Doubt(SkillOffer offer) => new HeroSkills(realm).WeaponMissingFor(offer.Skill);

    /// <summary>Learns the skill, or says why not. Asks before it takes much merit, and before it is learnt for nothing.</summary>
    public void Learn(SkillOffer offer, Action? done = null)
    {
        if (!realm.Refuses(Refusal(offer)))
            realm.AskIfDear(offer.Skill.Name, PriceOf(offer), () => Teach(offer, done), Doubt(offer));
    }

    private void Teach(SkillOffer offer, Action? done)
    {
        if (realm.Refuses(Refusal(offer)))
            return;

        realm.Progress.Stocks.Add(Stock.Merit, -offer.Cost);
        var skill = realm.Catalogues.Skills.MakeSkill(offer.Skill.Id);
        realm.Teach(skill);
        realm.Mention(SkillNotices.Learned(skill, realm.Hero.Carries(skill)));
        realm.Events.Report(Deed.Learned);
        done?.Invoke();
    }
}
