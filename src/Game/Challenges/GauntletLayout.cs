/*
 * Shows the ladder as a list with its door on top, and beside it whoever stands on the chosen step
 * or the bargains at the door. Steps are counted from 0, and the number Gauntlet.Steps itself
 * means the door. Refresh fetches the challengers, goes to the next step and fills the list, and
 * Describe then builds the right side from the chosen number. A click on a row passes through
 * Choose and changes only what is shown.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The Twenty Steps, the highest on top, and who stands on them.</summary>
public sealed class GauntletLayout : BaseLayout
{
    private readonly Gauntlet ladder;
    private readonly LongList<int> list;
    private readonly Column detail = new() { Fill = Fill.Width, Spacing = 12, Padding = new(0, 0, 18, 0) };
    private readonly YardView yard;
    private readonly Button climb;
    /// <summary>
    /// The index is the step, so the list needs an entry for each number below Gauntlet.Steps.
    /// Empty means that there is nobody to show, and then neither rows nor a description are made.
    /// </summary>
    private IReadOnlyList<Unit> challengers = [];
    /// <summary>
    /// Runs from 0 to Gauntlet.Steps, and the highest value is the door, for which there is no
    /// challenger.
    /// </summary>
    private int chosen;

    public GauntletLayout(MainHub hub)
        : base(hub)
    {
        ladder = new Gauntlet(Life);
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.StepsTitle;
        Seal = "menu.gauntlet";
        list = new(MakeRow) { Width = 500, Fill = Fill.Height };
        // Climb is given no step: the ladder itself knows where the hero stands, and the row
        // chosen in the list makes no difference to it.
        climb = new Button("", () =>
        {
            Close();
            ladder.Climb();
        })
        { IsMain = true };
        yard = new YardView(hub) { Land = Life.Catalogues.Places.LandOf(PlaceIds.TwentySteps) };
        Content.Add(new ListAndPage(list, new Column { Fill = Fill.Both, Spacing = 14, Children = [detail, yard] }));
        Footer.Add(climb);
    }

    /// <summary>The step that the hero stands before.</summary>
    private int Next => Math.Min(ladder.Won, Gauntlet.Steps);

    protected override void Refresh()
    {
        challengers = ladder.Challengers;
        // Each refresh goes back to the step before the hero and forgets a row chosen earlier. It
        // has to happen before the list is filled, as the rows take their mark from it.
        chosen = Next;
        // One number more than there are steps, for the door, and turned round so that it comes
        // first: three steps would give 3, 2, 1, 0. Without challengers the list stays empty,
        // because MakeRow looks each step up among them.
        list.Items = challengers.Count == 0 ? [] : [.. Enumerable.Range(0, Gauntlet.Steps + 1).Reverse()];
        climb.Text = ladder.IsAtTheDoor ? ChallengeTexts.OpenDoor : ChallengeTexts.Climb;
        climb.WhyNot = ladder.Refusal;
        Describe();
    }

    /// <summary>Once the list knows how high it is, it shows the step that comes next.</summary>
    protected override void OnOpen()
    {
        base.OnOpen();
        After(.1f, () => list.ShowItem(Next));
    }

    private void Choose(int step)
    {
        chosen = step;
        // The rows compare themselves with the chosen step when they are made, so the list is
        // refreshed after the field has changed.
        list.Refresh();
        Describe();
    }

    private void Describe()
    {
        detail.Clear();
        // Emptied before the two early returns, so that nobody from the step shown before is left
        // standing there when the door is chosen.
        yard.Empty();
        if (challengers.Count == 0)
            return;

        // The door has to be dealt with before the challengers are looked up, since its number
        // lies one beyond the last of them.
        if (chosen == Gauntlet.Steps)
        {
            detail.Add(
                new Label(ChallengeTexts.DoorName, TextStyle.Speaker),
                new Label(ChallengeTexts.DoorNote) { Fill = Fill.Width },
                new Label($"{ladder.OppositionOn(chosen).Against(Life)} {string.Format(ChallengeTexts.DoorPower, ladder.PowerBehindTheDoor)}") { Fill = Fill.Width },
                new Label(ladder.IsDone ? ChallengeTexts.DoorIsWon : ChallengeTexts.DoorPays) { Fill = Fill.Width });
            // Once the door is won there is nothing left to bargain for, and the line above says
            // so.
            if (!ladder.IsDone)
                detail.Add(new Column { Fill = Fill.Width, Spacing = 4, Children = [.. DoorBargain.All.Select(MakeBargain)] });

            return;
        }

        var unit = challengers[chosen];
        yard.Show(unit, picture: null, blow: null);
        detail.Add(
            new Row
            {
                Fill = Fill.Width,
                Spacing = 18,
                Children =
                [
                    new Portrait(unit.Portrait ?? "") { Size = new(150), Frame = FactionColours.Of(unit.Faction) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Spacing = 6,
                        Children =
                        [
                            new Label(string.Format(ChallengeTexts.StepOf, chosen + 1), TextStyle.Speaker),
                            new Label(unit.FullName, TextStyle.Name) { Fill = Fill.Width },
                            new Label(Life.RoleOf(unit), TextStyle.Second) { Fill = Fill.Width },
                        ],
                    },
                ],
            },
            new Label(ladder.OppositionOn(chosen).Against(Life)) { Fill = Fill.Width });
        // With five steps won, 0 to 4 end here without a word about pay. Step 5 is next and shows
        // what it pays, and from 6 on the pay is shown together with a note that the step is still
        // far.
        if (chosen < ladder.Won)
        {
            detail.Add(new Label(ChallengeTexts.StepIsWon, TextStyle.Note) { Fill = Fill.Width });
            return;
        }

        detail.Add(new Label(ChallengeTexts.StepPays) { Fill = Fill.Width }, new Row
        {
            Spacing = 24,
            Children =
            [
                TagOf(new Portion(ItemIds.WickTrimmer, Gauntlet.TrimmersFor(chosen))),
                TagOf(new Portion(Stock.Lore, Gauntlet.LoreFor(chosen))),
            ],
        });
        if (chosen > ladder.Won)
            detail.Add(new Label(ChallengeTexts.StepIsFar, TextStyle.Note) { Fill = Fill.Width });
    }

    /// <summary>
    /// A strength below 1 is told in percent, .75 as 75. It is rounded before the cast, which would
    /// otherwise cut a product just under a whole number down to the one below. From 1 upwards the
    /// words for a hero as he is are used.
    /// </summary>
    private Row MakeBargain(DoorBargain bargain) => new()
    {
        Fill = Fill.Width,
        Spacing = 12,
        Children =
        [
            new Label(bargain.Strength < 1 ? string.Format(ChallengeTexts.DoorHandicap, (int)MathF.Round(100 * bargain.Strength)) : ChallengeTexts.DoorAsYouAre) { Width = 204 },
            TagOf(new Portion(Stock.Jade, bargain.Jade), width: 118),
            TagOf(new Portion(ItemIds.WickTrimmer, bargain.Trimmers)),
        ],
    };

    private AmountTag TagOf(Portion pay, float width = 0) => new(Icons.Of(Life, pay), Life.Catalogues.Items.TextOf(pay), Life.NameOf(pay)) { Width = width };

    private ListRow MakeRow(int step)
    {
        // Steps already won are asked for first, then the one that comes next. Those above it get
        // an empty note.
        var note = new Label(step < ladder.Won ? ChallengeTexts.StepWonNote : step == Next ? ChallengeTexts.NextNote : "", TextStyle.Note)
        {
            Colour = step == Next ? Palette.Red : Palette.SoftInk,
        };
        if (step < Gauntlet.Steps)
        {
            // The number shown is one higher than the step, so step 0 reads as 1. Each challenger
            // must have a faction, as its name is looked up unchecked.
            return new PersonRow(
                challengers[step],
                string.Format(ChallengeTexts.StepOfFaction, step + 1, FactionCatalogue.NameOf(challengers[step].Faction!)),
                () => Choose(step),
                note)
            { IsChosen = step == chosen };
        }

        // Nobody stands at the door, so its row is put together here with a lock in place of a
        // face. The click and the mark work as they do for the steps.
        return new ListRow
        {
            IsChosen = step == chosen,
            Clicked = () => Choose(step),
            Children =
            [
                new Row
                {
                    Fill = Fill.Both,
                    Padding = new(12, 0),
                    Spacing = 14,
                    Children =
                    [
                        new Picture("icons/sign.locked") { Size = new(36), Margin = new(10, 0), Tint = Palette.SoftInk },
                        new Label(ChallengeTexts.DoorName, TextStyle.Name) { Fill = Fill.Width },
                        note,
                    ],
                },
            ],
        };
    }
}
