using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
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

    private Ware WareOf(SkillOffer offer)
    {
        var misfit = new HeroSkills(Life).NotInHand(offer.Skill);
        var kind = SkillWords.KindOf(offer.Skill);
        return new(
            SkillWords.IconOf(offer.Skill),
            offer.Skill.Name,
            offer.Skill.Gist,
            () => SheetOf(offer.Skill),
            [HallLessons.PriceOf(offer)],
            lessons.Refusal(offer),
            () => Learn(offer))
        {
            Doubt = lessons.Doubt(offer),
            Remark = Life.Hero.Level < offer.RequiredLevel ? string.Format(ShopTexts.FromLevel, kind, offer.RequiredLevel) : kind,
            Misfit = misfit,
            Strength = misfit is null && Life.Hero.PowerGainedBy(offer.Skill) is > 0 and var gain ? new("value.power", gain) { Icon = "menu.battle" } : null,
        };
    }

    /// <summary>First what would come of it, which can be compared, and then the rule.</summary>
    private ItemSheet SheetOf(Skill skill)
    {
        var kind = string.Format(BagTexts.BookFromLevel, SkillWords.GradeOf(skill), SkillWords.KindOf(skill), skill.RequiredLevel);
        var sheet = new ItemSheet(SkillWords.IconOf(skill), skill.Name, kind, new HeroSkills(Life).WeaponMissingFor(skill) is null ? SkillWords.UseFor(Life, skill) : "");
        sheet.Add(new Label(skill.Description) { Fill = Fill.Width });
        return sheet;
    }
}
