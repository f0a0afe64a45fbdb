/*
 * Fills the Person, Values and Skills columns that the base class lays out with what Life.Hero
 * holds at the moment of drawing. Refresh lets the base empty the columns and then has one method
 * write each of them, so nothing shown here outlives a redraw. The constructor names the messages
 * about the hero and the stock that set off a refresh, while taking in wisdom calls Refresh
 * itself. The footer leads on to the bag, the worn gear and the skills, with marks for news on
 * those buttons.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero at a glance: who he is, how strong, and what he can raise now.</summary>
public sealed class HeroDetailLayout : PersonLayout
{
    public HeroDetailLayout(MainHub hub)
        : base(hub)
    {
        Seal = "menu.hero";
        Footer.Add(
            NewsMark.On(new Button(PersonTexts.Bag, () => hub.Show(new HeroBagLayout(hub))), hub, NoticeSlot.Manuals, NoticeSlot.Consumables),
            NewsMark.On(new Button(PersonTexts.WornGear, () => hub.Show(new GearLayout(hub))), hub, Notices.OfGear),
            NewsMark.On(new Button(PersonTexts.AllSkills, () => hub.Show(new SkillLayout(hub))), hub, Notices.OfSkills));
        RefreshOn<HeroChanged>();
        RefreshOn<HeroValuesChanged>();
        RefreshOn<HeroLevelled>();
        RefreshOn<StockChanged>();
    }

    /// <summary>
    /// Read through Life at each use and not kept in a field, so a refresh shows whoever is the
    /// hero by then.
    /// </summary>
    private Unit Hero => Life.Hero;

    protected override void Refresh()
    {
        // Has to come first: the methods below only add, and without the emptying a second copy
        // would pile up under the first.
        base.Refresh();
        Title = Hero.DisplayName;
        ShowPerson();
        ShowValues();
        ShowSkills();
    }

    private void ShowPerson()
    {
        // Made anew for each drawing. An amount of 0 hides the whole row, and a refusal becomes
        // the button's WhyNot.
        var wisdom = new FamilyWisdom(Life);
        Person.Add(
            FaceOf(Hero),
            RoleLabel(Hero),
            new Label(GiftOf(Hero), TextStyle.Second)
            {
                Fill = Fill.Width,
                Align = Align.Centre,
                TextScale = .92f,
                Tip = new HoverTip(PersonTexts.FactionGift, Hero.FactionTrait?.Description ?? ""),
            },
            ExperienceGauge(),
            new Gauge(Words.Name("attribute.hit-points"), $"{Hero.Hp:N0} / {Hero.MaxHp:N0}", Hero.HpRatio) { Tip = UnitWords.TipOf(Hero, "attribute.hit-points", stats => stats.MaxHp) },
            new Row
            {
                Fill = Fill.Width,
                Spacing = 8,
                Visible = wisdom.Amount > 0,
                Tip = new HoverTip(Words.Name("resource.wisdom"), PersonTexts.WisdomTip),
                Children =
                [
                    new Picture("icons/resource.wisdom") { Size = new(28) },
                    new Label($"{wisdom.Amount:N0}", TextStyle.Amount) { Fill = Fill.Width, MaxLines = 1 },
                    new Button(PersonTexts.TakeIn, TakeInWisdom) { Width = 98, Height = 36, WhyNot = wisdom.Refusal },
                ],
            },
            new Row { Fill = Fill.Width, Margin = new(0, 6, 0, 0), Spacing = 7, Children = [.. Enum.GetValues<GearSlot>().Select(slot => new GearPlace(Hub, slot))] });
    }

    private Gauge ExperienceGauge()
    {
        var name = string.Format(PersonTexts.Level, Hero.Level);
        // At the top level there is nothing left to count towards, so the gauge is drawn full,
        // without figures or tip.
        if (Hero.Level >= GameConstants.MaxLevel)
            return new Gauge(name, "", 1, Palette.Gold);

        // With 300 needed and 120 gathered, the gauge reads 120 / 300 and its tip speaks of the
        // missing 180.
        var needed = Unit.ExpForLevel(Hero.Level);
        return new Gauge(name, $"{Hero.Experience:N0} / {needed:N0}", Hero.ExperienceRatio, Palette.Gold)
        {
            Tip = new HoverTip(
                string.Format(PersonTexts.ToNextLevel, needed - Hero.Experience),
                UnitWords.GrowthText(Hero.NextGrowth)),
        };
    }

    private void ShowValues()
    {
        Values.Add(Heading(PersonTexts.Strength, isFirst: true), UnitWords.PowerLine(Hero));
        foreach (var line in UnitWords.AttributeLines(Hero))
            Values.Add(line);

        // The last line, on the lamp, stays hidden for a RunCount of 1 and appears from 2 on.
        Values.Add(
            Heading(PersonTexts.WeaponHand),
            new MasteryGrid(Hero),
            Heading(PersonTexts.Self),
            new ValueLine("value.potential", $"{Hero.Vigour}"),
            new ValueLine("value.skills", $"{Hero.LearnedCount} / {Hero.SkillCapacity}", icon: "menu.skills"),
            new ValueLine("value.charm", $"{Life.Factions.CharmOf(Hero)}"),
            UnitWords.ElixirLine(Hero),
            new ValueLine("value.lamp", EventWords.Ordinal(Life.Progress.Lineage.RunCount), icon: "menu.succession") { Visible = Life.Progress.Lineage.RunCount > 1 });
    }

    private void ShowSkills()
    {
        Skills.Add(Heading(PersonTexts.Carried, isFirst: true));
        // Counts places, not skills, so a place gets its entry even while nothing is carried in
        // it.
        for (var slot = 0; slot < Unit.SlotsOf(SkillCategory.Move); slot++)
            Skills.Add(new CarriedSkill(Hub, SkillCategory.Move, slot));

        // Place 0 is the one shown for these two kinds; further places would need a loop like the
        // one above.
        Skills.Add(new CarriedSkill(Hub, SkillCategory.Temper, 0), new CarriedSkill(Hub, SkillCategory.Habit, 0));
    }

    private void TakeInWisdom()
    {
        // The direct refresh brings the amount, the button and the values up to date without
        // waiting for a message.
        new FamilyWisdom(Life).TakeIn();
        Refresh();
    }
}
