using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero at a glance: who he is, how strong, and what he can raise now.</summary>
public sealed class HeroDetailLayout : BaseLayout
{
    private readonly Column person = new() { Width = 236, Spacing = 8 };
    private readonly Column values = new() { Width = 284 };
    private readonly Column skills = new() { Fill = Fill.Width, Spacing = 6 };

    public HeroDetailLayout(MainHub hub)
        : base(hub)
    {
        Size = new(1100, 680);
        Seal = "menu.hero";
        Content.Add(new Row { Fill = Fill.Both, Spacing = 28, Align = Align.Start, Children = [person, values, skills] });
        Footer.Add(
            NewsMark.On(new Button(PersonTexts.Bag, () => hub.Show(new HeroBagLayout(hub))), hub, NoticeSlot.Manuals, NoticeSlot.Consumables),
            NewsMark.On(new Button(PersonTexts.WornGear, () => hub.Show(new GearLayout(hub))), hub, NoticeSlot.Gear),
            NewsMark.On(new Button(PersonTexts.AllSkills, () => hub.Show(new SkillLayout(hub))), hub, NoticeSlot.Skills));
        RefreshOn<HeroChanged>();
        RefreshOn<HeroValuesChanged>();
        RefreshOn<HeroLevelled>();
        RefreshOn<StockChanged>();
    }

    private Unit Hero => Life.Hero;

    protected override void Refresh()
    {
        Title = Hero.DisplayName;
        ShowPerson();
        ShowValues();
        ShowSkills();
    }

    private void ShowPerson()
    {
        var wisdom = new FamilyWisdom(Life);
        person.Clear();
        person.Add(
            new Portrait(Hero.Portrait ?? "") { Size = new(236, 220), Frame = FactionColours.Of(Hero.Faction) },
            UnitWords.RoleLabel(Life, Hero),
            ExperienceGauge(),
            new Gauge(Words.Name("attribute.hit-points"), $"{Hero.Hp:N0} / {Hero.MaxHp:N0}", Hero.HpRatio) { Tip = UnitWords.TipOf(Hero, "attribute.hit-points", stats => stats.MaxHp) },
            new Row
            {
                Fill = Fill.Width,
                Spacing = 8,
                Tip = new HoverTip(Words.Name("resource.wisdom"), PersonTexts.WisdomTip),
                Children =
                [
                    new Picture("icons/resource.wisdom") { Size = new(28) },
                    new Label($"{wisdom.Amount:N0}", TextStyle.Amount) { Fill = Fill.Width },
                    new Button(PersonTexts.TakeIn, TakeInWisdom) { Height = 36, WhyNot = wisdom.Refusal },
                ],
            },
            new Row { Spacing = 10, Children = [.. Enum.GetValues<GearSlot>().Select(slot => new GearPlace(Hub, slot))] });
    }

    private Gauge ExperienceGauge()
    {
        var name = string.Format(PersonTexts.Level, Hero.Level);
        if (Hero.Level >= GameConstants.MaxLevel)
            return new Gauge(name, "", 1, Palette.Gold);

        var needed = Unit.ExpForLevel(Hero.Level);
        var next = Hero.NextGrowth;
        return new Gauge(name, $"{Hero.Experience:N0} / {needed:N0}", Hero.ExperienceRatio, Palette.Gold)
        {
            Tip = new HoverTip(
                string.Format(PersonTexts.ToNextLevel, needed - Hero.Experience),
                string.Format(HeroTexts.Growth, next.MaxHp, next.Attack, next.Defence, next.Agility, next.Spirit)),
        };
    }

    private void ShowValues()
    {
        values.Clear();
        values.Add(new Label(PersonTexts.Strength, TextStyle.Name));
        values.Add(UnitWords.PowerLine(Hero));
        foreach (var line in UnitWords.AttributeLines(Hero))
            values.Add(line);

        values.Add(new Label(PersonTexts.WeaponHand, TextStyle.Name) { Margin = new(0, 12, 0, 0) });
        values.Add(new MasteryGrid(Hero));
        values.Add(new Label(PersonTexts.Self, TextStyle.Name) { Margin = new(0, 12, 0, 0) });
        values.Add(
            new ValueLine("value.potential", $"{Hero.Vigour}", string.Format(PersonTexts.SkillsKnown, Hero.LearnedCount, Hero.SkillCapacity)),
            new ValueLine("value.charm", $"{Life.Factions.CharmOf(Hero)}"),
            new ValueLine("value.elixirs", $"{Hero.ElixirsTaken} / {Hero.ElixirLimit}", icon: "menu.recovery"),
            new ValueLine("value.lamp", EventWords.Ordinal(Life.Progress.Lineage.RunCount), icon: "menu.succession"));
    }

    private void ShowSkills()
    {
        skills.Clear();
        skills.Add(new Label(PersonTexts.Carried, TextStyle.Name));
        for (var slot = 0; slot < Unit.SlotsOf(SkillCategory.Action); slot++)
            skills.Add(new CarriedSkill(Hub, SkillCategory.Action, slot));

        skills.Add(new CarriedSkill(Hub, SkillCategory.BattleFirst, 0), new CarriedSkill(Hub, SkillCategory.BattleSecond, 0));
        if (Hero.FactionTrait is { Description: not "" } gift)
        {
            skills.Add(
                new Label(PersonTexts.FactionGift, TextStyle.Name) { Margin = new(0, 4, 0, 0) },
                new Label(gift.Description, TextStyle.Second) { Fill = Fill.Width, MaxLines = 3 });
        }
    }

    private void TakeInWisdom()
    {
        new FamilyWisdom(Life).TakeIn();
        Refresh();
    }
}
