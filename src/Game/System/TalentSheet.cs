/*
 * Shows the hero's growth and the talents on offer, and passes each choice on to HeroCreation,
 * which holds all the state. Every action changes the hero first and then calls Refresh, which
 * writes the labels and builds the cards anew. The way back and the start belong to the page that
 * owns the sheet and come in as delegates.
 */
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the stranger at the door is good at: talents, and what each level will bring.</summary>
public sealed class TalentSheet : Panel
{
    private readonly HeroCreation hero;
    private readonly Grid talents = new() { Columns = 3, CellSize = new(0, 54), Spacing = new(8, 6), Fill = Fill.Width };
    private readonly Label count = new("", TextStyle.Note) { Anchor = Anchor.TopRight, Margin = new(0, 36, 34, 0) };
    private readonly Label growth = new("", TextStyle.Body) { Fill = Fill.Width };
    private readonly Label road = new("", TextStyle.Note) { Colour = Palette.SoftInk, IsUnderlined = true };

    public TalentSheet(HeroCreation hero, Action back, Action begin)
    {
        this.hero = hero;
        Title = HeroTexts.WhichTalents;
        Width = 1120;
        Margin = new(0, 0, 0, 20);
        CanClose = false;
        Add(count, new Pressable { Anchor = Anchor.BottomLeft, Margin = new(32, 0, 0, 28), Clicked = AskHowHard, Children = [road] });
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 8,
            Children =
            [
                talents,
                new Row { Fill = Fill.Width, Spacing = 12, Children = [growth, new Button(HeroTexts.RollAgain, RollAgain) { Tip = new HoverTip(HeroTexts.RollAgain, HeroTexts.RollTip) }] },
            ],
        });
        Footer.Add(
            new Button(HeroTexts.Back, back),
            new Button(HeroTexts.OtherTalents, () => hero.RedrawTalents(Refresh)),
            new Button(HeroTexts.Begin, begin) { IsMain = true });
    }

    /// <summary>
    /// Choices made in the far view, such as the hall, affect the growth, so the sheet is read
    /// afresh whenever it is shown.
    /// </summary>
    protected override void OnShow() => Refresh();

    private void RollAgain()
    {
        hero.RollGrowth();
        Refresh();
    }

    private void Refresh()
    {
        growth.Text = UnitWords.GrowthText(hero.GrowthInHall);
        growth.Tip = UnitWords.AttributesExplained;
        count.Text = string.Format(HeroTexts.TalentCount, hero.Talents.ChosenCount, hero.TalentLimit);
        // The last arm is the case where both are on.
        road.Text = (hero.FullGrowth, hero.TakesLongRoad) switch
        {
            (false, false) => HeroTexts.KnowsTheWay,
            (true, false) => HeroTexts.FullGrowth,
            (false, true) => HeroTexts.LongRoad,
            _ => $"{HeroTexts.FullGrowth}, {HeroTexts.LongRoad}",
        };
        // Cards are replaced and not updated, so no reference to one may be kept across a refresh.
        talents.Clear();
        // Index counts from 0 and the names from 1, so the first card is talent-1.
        foreach (var (place, same) in hero.Talents.Kinds.Index())
            talents.Add(new TalentCard(same, () => TakeOneMore(same)) { HasSign = true, Name = $"talent-{place + 1}" });
    }

    /// <summary>What nobody needs to know in his first life.</summary>
    private void AskHowHard()
    {
        var note = new Panel { Title = HeroTexts.KnowsTheWay, HasCloseButton = false, DimsBehind = true };
        note.Content.Add(new Column
        {
            Fill = Fill.Width,
            Children =
            [
                new Toggle(HeroTexts.FullGrowth, hero.FullGrowth, on => hero.FullGrowth = on),
                new Label(HeroTexts.FullGrowthTip, TextStyle.Second) { Fill = Fill.Width, Margin = new(34, 0, 0, 12) },
                new Toggle(HeroTexts.LongRoad, hero.TakesLongRoad, on => hero.TakesLongRoad = on),
                new Label(HeroTexts.LongRoadTip, TextStyle.Second) { Fill = Fill.Width, Margin = new(34, 0, 0, 12) },
            ],
        });
        note.Footer.Add(new Button(FrameTexts.Done, note.Close) { IsMain = true });
        // The toggles write to the hero at once, but the sheet behind catches up only when the
        // note closes.
        note.Closed += Refresh;
        Stage.Panels.Show(note);
    }

    /// <summary>Whoever has chosen all that he may hears so.</summary>
    private void TakeOneMore(IReadOnlyList<BonusOffer> same)
    {
        // Offers already chosen stay in even at the limit, so that they can still be given back.
        // With 3 of 3 chosen, a kind with one chosen offer out of two leaves just that one. The
        // list is made now because Toggle changes the count that the filter reads.
        var free = same.Where(offer => offer.IsChosen || hero.Talents.ChosenCount < hero.TalentLimit).ToList();
        // An empty list means that the limit is reached and none of this kind is chosen. The first
        // offer is passed to Toggle all the same, so the hero deals with the attempt; each kind
        // must therefore hold at least one offer.
        foreach (var offer in free.Count > 0 ? BonusBoard.OneMore(free) : [same[0]])
            hero.Toggle(offer);

        Refresh();
    }
}
