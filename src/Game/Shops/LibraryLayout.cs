using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero's own hall teaches for merit.</summary>
public sealed class LibraryLayout : ShopLayout
{
    private readonly HallLessons lessons;

    /// <summary>What is learnt stays where it lies until the panel is closed, so that nothing else comes under the hand.</summary>
    private readonly IReadOnlyList<SkillOffer> offers;

    public LibraryLayout(MainHub hub, int tier)
        : base(hub, ShopTexts.Learn, "unit.teacher-chalk", CourtOf(hub), isTold: true)
    {
        lessons = new HallLessons(hub.Life, tier);
        offers = lessons.Offers;
        Seal = "menu.library";
        Title = ShopTexts.Library;
        RefreshOn<HeroValuesChanged>();
    }

    protected override IReadOnlyList<Ware> Wares => [.. offers.Select(WareOf)];

    /// <summary>Where the story waited for a lesson, somebody has something to say now.</summary>
    private void Learn(SkillOffer offer)
    {
        var story = Life.Events.StoryEvent;
        lessons.Learn(offer, () =>
        {
            PlaySound("learn");
            if (Life.Events.StoryEvent != story)
                Close();
        });
    }

    private Ware WareOf(SkillOffer offer) => new(
        SkillWords.IconOf(offer.Skill),
        offer.Skill.Name,
        offer.Skill.Gist,
        () => new ItemSheet(SkillWords.IconOf(offer.Skill), offer.Skill.Name, string.Format(BagTexts.BookFromLevel, SkillWords.GradeOf(offer.Skill), SkillWords.KindOf(offer.Skill), offer.RequiredLevel), offer.Skill.Description),
        [HallLessons.PriceOf(offer)],
        lessons.Refusal(offer),
        () => Learn(offer))
    {
        Doubt = lessons.Doubt(offer),
        Remark = SkillWords.KindOf(offer.Skill),
    };
}
