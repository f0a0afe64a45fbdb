using System.Globalization;
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Who the stranger with the old lamp is: name, hall, talents, and what each level will bring.</summary>
public sealed class HeroCreationLayout : Node
{
    private readonly MistvaleGame game;
    private readonly HeroCreation hero;
    private readonly TextBox name;
    private readonly Portrait face = new("") { Size = new(100) };
    private readonly Label growth = new("", TextStyle.Body) { Fill = Fill.Width };
    private readonly Label hall = new("", TextStyle.Second) { Fill = Fill.Width, Height = 92 };
    private readonly Row halls = new() { Spacing = 8 };
    private readonly Grid talents = new() { Columns = 3, CellSize = new(299, 54), Spacing = new(8, 4) };
    private readonly Label talentCount = new("", TextStyle.Note);

    public HeroCreationLayout(MistvaleGame game, HeroCreation hero)
    {
        this.game = game;
        this.hero = hero;
        Fill = Fill.Both;
        name = new TextBox(hero.Name) { Limit = HeroCreation.LongestName, Width = 260 };
        Add(new Picture("title/valley") { Anchor = Anchor.Centre, Size = new(1720, 720), Opacity = .55f });

        var sheet = new Panel { Title = hero.Caption == "" ? HeroTexts.NewHero : hero.LampName, Seal = "menu.hero", Size = new(980, 712), CanClose = false };
        sheet.Add(new Label(hero.Caption, TextStyle.Second) { Anchor = Anchor.TopRight, Width = 380, Align = Align.End, MaxLines = 2, Margin = new(0, 30, 40, 0) });
        sheet.Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 6,
            Children =
            [
                new Row
                {
                    Fill = Fill.Width,
                    Spacing = 22,
                    Children =
                    [
                        face,
                        new Column
                        {
                            Fill = Fill.Width,
                            Spacing = 6,
                            Children =
                            [
                                new Row
                                {
                                    Spacing = 12,
                                    Align = Align.Centre,
                                    Children =
                                    [
                                        new Label(HeroTexts.Name),
                                        name,
                                        new Toggle(HeroTexts.FullGrowth, hero.FullGrowth, on => hero.FullGrowth = on) { Tip = new HoverTip(HeroTexts.FullGrowth, HeroTexts.FullGrowthTip), Margin = new(16, 0, 8, 0) },
                                        new Toggle(HeroTexts.LongRoad, hero.TakesLongRoad, on => hero.TakesLongRoad = on) { Tip = new HoverTip(HeroTexts.LongRoad, HeroTexts.LongRoadTip) },
                                    ],
                                },
                                new Row
                                {
                                    Fill = Fill.Width,
                                    Spacing = 12,
                                    Align = Align.Centre,
                                    Children = [growth, new Button(HeroTexts.RollAgain, RollAgain) { Tip = new HoverTip(HeroTexts.RollAgain, HeroTexts.RollTip) }],
                                },
                            ],
                        },
                    ],
                },
                new Label(HeroTexts.WhichHall, TextStyle.Name),
                halls,
                hall,
                new Row { Spacing = 12, Align = Align.End, Children = [new Label(HeroTexts.WhichTalents, TextStyle.Name), talentCount] },
                talents,
            ],
        });
        sheet.Footer.Add(
            new Button(HeroTexts.Back, game.ShowTitle) { Visible = hero.Caption == "" },
            new Button(HeroTexts.OtherTalents, OtherTalents),
            new Button(HeroTexts.Begin, Begin) { IsMain = true });
        Add(sheet);
        foreach (var faction in FactionIds.Main)
            halls.Add(new HallSeal(this, faction));

        Refresh();
    }

    protected override void OnEnter()
    {
        if (hero.Caption != "")
            PlaySound("lamp");
    }

    private void RollAgain()
    {
        hero.RollGrowth();
        Refresh();
    }

    private void OtherTalents()
    {
        hero.RedrawTalents(Refresh);
    }

    private void Choose(string faction)
    {
        hero.Faction = faction;
        Refresh();
    }

    private void Begin()
    {
        if (hero.TryRename(name.Text) && hero.Begin() is { } life)
            game.Enter(life);
    }

    private void Refresh()
    {
        face.Id = hero.Portrait;
        face.Frame = FactionColours.Of(hero.Faction);
        growth.Text = UnitWords.GrowthText(hero.GrowthInHall);
        hall.Text = $"[b]{FactionCatalogue.NameOf(hero.Faction)}.[/] {FactionCatalogue.DescriptionOf(hero.Faction)}\n{TeachingOf(hero.Faction)}";
        talentCount.Text = string.Format(HeroTexts.TalentCount, hero.Talents.ChosenCount, hero.TalentLimit);
        talents.Clear();
        foreach (var (place, same) in hero.Talents.Kinds.Index())
            talents.Add(new TalentCard(same, () => TakeOneMore(same)) { Name = $"talent-{place + 1}" });
    }

    /// <summary>What the choice is worth: the hall's share of each level, and its gift.</summary>
    private string TeachingOf(string faction)
    {
        var gain = hero.GrowthFrom(faction);
        (int Amount, string Word)[] parts =
        [
            (gain.MaxHp, "attribute.hit-points"), (gain.Attack, "attribute.attack"), (gain.Defence, "attribute.defence"),
            (gain.Agility, "attribute.agility"), (gain.Spirit, "attribute.spirit"),
        ];
        var gains = string.Join(", ", parts.Where(part => part.Amount > 0).Select(part => $"{part.Amount} {Words.Name(part.Word).ToLower(CultureInfo.CurrentCulture)}"));
        return $"{string.Format(HeroTexts.HallAdds, gains)}\n{string.Format(HeroTexts.HallGift, hero.GiftOf(faction))}";
    }

    private string WeaponOf(string faction) => hero.WeaponOf(faction) is { } style ? Words.Name(style.WordId()) : HeroTexts.AllWeapons;

    /// <summary>Whoever has chosen all that he may hears so.</summary>
    private void TakeOneMore(IReadOnlyList<BonusOffer> same)
    {
        var free = same.Where(offer => offer.IsChosen || hero.Talents.ChosenCount < hero.TalentLimit).ToList();
        foreach (var offer in free.Count > 0 ? BonusBoard.OneMore(free) : [same[0]])
            hero.Toggle(offer);

        Refresh();
    }

    private sealed class HallSeal : Pressable
    {
        private readonly HeroCreationLayout layout;
        private readonly string faction;

        public HallSeal(HeroCreationLayout layout, string faction)
        {
            this.layout = layout;
            this.faction = faction;
            Name = faction;
            Size = new(124, 84);
            Clicked = () => layout.Choose(faction);
            Tip = new HoverTip(FactionCatalogue.NameOf(faction), layout.TeachingOf(faction));
            Add(
                new Picture("seals/" + faction) { Size = new(42), Anchor = Anchor.Top, Margin = new(0, 2) },
                new Label(FactionCatalogue.NameOf(faction), TextStyle.SmallAmount) { Anchor = Anchor.Bottom, MaxLines = 1, Margin = new(0, 0, 0, 20) },
                new Label(layout.WeaponOf(faction), TextStyle.Note) { Anchor = Anchor.Bottom, MaxLines = 1, Margin = new(0, 0, 0, 2), Colour = Palette.SoftInk });
        }

        public override string Says => FactionCatalogue.NameOf(faction);

        protected override void Draw(Painter painter) =>
            painter.Part(layout.hero.Faction == faction ? Kit.RowChosen : IsHovered ? Kit.RowHover : Kit.Row, Bounds);
    }
}
