using Mistvale.Core;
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
        if (realm.Hero.Level < offer.RequiredLevel)
            return string.Format(HouseTexts.LessonNeedsLevel, offer.Skill.Name, offer.RequiredLevel);
        if (realm.Progress.Stocks.Merit < offer.Cost)
            return string.Format(HouseTexts.LessonNeedsMerit, offer.Cost, realm.Progress.Stocks.Merit);

        return realm.Hero.LearnedCount >= realm.Hero.SkillCapacity
            ? string.Format(HouseTexts.NoRoomForSkill, realm.Hero.SkillCapacity)
            : null;
    }

    /// <summary>Learns the skill, or says why not.</summary>
    public bool Learn(SkillOffer offer)
    {
        if (Refusal(offer) is { } why)
        {
            realm.Prompts.Tip(why);
            return false;
        }

        realm.Progress.Stocks.Add(Stock.Merit, -offer.Cost);
        var skill = realm.Catalogues.Skills.MakeSkill(offer.Skill.Id);
        realm.Teach(skill);
        realm.Mention(SkillNotices.Learned(skill));
        realm.Events.Report(Deed.Learned);
        return true;
    }
}
