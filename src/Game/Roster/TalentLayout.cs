/*
 * Lets the player choose talents up to a limit that BonusBoard derives from the profile's return
 * count. Refresh writes the count and makes one card for each group of like offers; pressing a
 * card runs TakeOneMore, which toggles offers through the TalentPick and refreshes again. FreeIn
 * does the same sum for callers that have no such panel open.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero is good at, and what else he could be.</summary>
public sealed class TalentLayout : BaseLayout
{
    private const float FaceSize = 236;

    private readonly TalentPick talents;
    private readonly Label count = new("", TextStyle.Name);
    private readonly Grid grid = new() { Columns = 2, CellSize = new(0, 72), Spacing = new(10, 10), Fill = Fill.Width };

    public TalentLayout(MainHub hub)
        : base(hub)
    {
        talents = new TalentPick(Life, BonusBoard.MostChosen(hub.Game.Profile.ReturnCount));
        Format = PanelFormat.Spread;
        Title = TalentScreenTexts.Title;
        Seal = "menu.talents";
        HasCloseButton = false;
        Content.Add(new Row
        {
            Fill = Fill.Width,
            Spacing = 28,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Width = FaceSize,
                    Spacing = 8,
                    Align = Align.Centre,
                    Children =
                    [
                        new Portrait(Life.Hero.Portrait ?? "") { Size = new(FaceSize), Frame = FactionColours.Of(Life.Hero.Faction) },
                        count,
                        new Label(TalentScreenTexts.Explanation, TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre, Colour = Palette.SoftInk },
                    ],
                },
                grid,
            ],
        });
        Footer.Add(new Button(FrameTexts.Done, CloseWithSound) { IsMain = true });
    }

    /// <summary>How many more could be had.</summary>
    public static int FreeIn(MainHub hub) =>
        Math.Max(0, BonusBoard.MostChosen(hub.Game.Profile.ReturnCount) - hub.Life.Progress.Bonuses.ChosenCount);

    protected override void Refresh()
    {
        count.Text = string.Format(HeroTexts.TalentCount, talents.ChosenCount, talents.Limit);
        grid.Clear();
        foreach (var same in Life.Progress.Bonuses.Kinds)
        {
            // A card speaks for its whole group: one offer without a refusal keeps it open, and
            // only if all are refused does the last reason show. Refusals of null and "a" give
            // null; "a" and "b" give "b". A group must hold at least one offer, or the index from
            // the end throws.
            var refusals = same.Select(talents.Refusal).ToList();
            grid.Add(new TalentCard(same, () => TakeOneMore(same)) { HasSign = true, WhyNot = refusals.Contains(null) ? null : refusals[^1] });
        }
    }

    private void TakeOneMore(IReadOnlyList<BonusOffer> same)
    {
        // The offers still allowed are gathered into a list before the first toggle, so a refusal
        // that changes through toggling can't alter what OneMore was given to choose from.
        foreach (var offer in BonusBoard.OneMore([.. same.Where(offer => talents.Refusal(offer) is null)]))
            talents.Toggle(offer);

        Refresh();
    }
}
