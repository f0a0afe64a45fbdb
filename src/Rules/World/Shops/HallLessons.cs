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

    /// <summary>What stands in the way of a lesson; none when it can begin.</summary>
    public string? Refusal(SkillOffer offer)
    {
        if (realm.Hero.Knows(offer.Skill.Id))
            return string.Format(HouseTexts.LessonKnown, offer.Skill.Name);
        if (realm.Hero.Level < offer.RequiredLevel)
            return string.Format(HouseTexts.LessonNeedsLevel, offer.Skill.Name, offer.RequiredLevel);
        if (realm.Progress.Stocks.Merit < offer.Cost)
            return string.Format(HouseTexts.LessonNeedsMerit, offer.Cost, realm.Progress.Stocks.Merit);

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
            realm.AskIfDear(offer.Skill.Name, new Portion(Stock.Merit, offer.Cost), () => Teach(offer, done), Doubt(offer));
    }

    private void Teach(SkillOffer offer, Action? done)
    {
        if (realm.Refuses(Refusal(offer)))
            return;

        realm.Progress.Stocks.Add(Stock.Merit, -offer.Cost);
        var skill = realm.Catalogues.Skills.MakeSkill(offer.Skill.Id);
        realm.Teach(skill);
        realm.Mention(SkillNotices.Learned(skill));
        realm.Events.Report(Deed.Learned);
        done?.Invoke();
    }
}
