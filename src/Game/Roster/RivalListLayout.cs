using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Members of note whom the Unlit have been to see, as far as the hero knows them.</summary>
public sealed class RivalListLayout : BaseLayout
{
    private readonly Whispers whispers;
    private readonly LongList<(Notable Notable, Unit Unit)> list;

    public RivalListLayout(MainHub hub)
        : base(hub)
    {
        whispers = new Whispers(hub.Life);
        Format = PanelFormat.Page;
        Title = RivalTexts.Title;
        Seal = "menu.visit";
        list = new(person => new PersonRow(this, person.Notable, person.Unit));
        Content.Add(new Column { Fill = Fill.Both, Spacing = 12, Children = [new Label(RivalTexts.Explanation, TextStyle.Second) { Fill = Fill.Width }, list] });
    }

    protected override void Refresh()
    {
        list.WhenEmpty = whispers.IsOver ? RivalTexts.Over : RivalTexts.Nobody;
        list.Items = whispers.People;
    }

    /// <summary>Whoever has not been met is a rank and a hall, and no face.</summary>
    private sealed class PersonRow : ListRow
    {
        private readonly string name;

        public PersonRow(RivalListLayout layout, Notable notable, Unit unit)
        {
            var isKnown = notable.State == NotableState.Known;
            var keepsOut = Whispers.KeepsOut(notable, unit);
            name = isKnown ? unit.DisplayName : RivalTexts.Somebody;
            CanFocus = false;
            Sound = null;
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(6, 0, 12, 0),
                Spacing = 12,
                Children =
                [
                    isKnown
                        ? new Portrait(unit.Portrait ?? "") { Frame = FactionColours.Of(unit.Faction) }
                        : new Picture(unit.Gender == Gender.Woman ? "icons/sign.woman" : "icons/sign.man") { Size = new(34), Margin = new(12, 0), Tint = Palette.SoftInk },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(name, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 },
                            new Label(layout.Life.RoleOf(unit), TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 },
                        ],
                    },
                    new Column
                    {
                        Align = Align.End,
                        TakesPointer = true,
                        Tip = RivalTexts.DoubtsTip,
                        Children =
                        [
                            new Label(StateOf(notable, keepsOut), TextStyle.Note) { Colour = Palette.SoftInk },
                            new Label(string.Format(RivalTexts.DoubtsLeft, Whispers.DoubtsLeft(notable)), TextStyle.Note) { Visible = !keepsOut },
                        ],
                    },
                    new Button(RivalTexts.Look, () => layout.Hub.ShowUnit(unit))
                    {
                        Visible = !keepsOut,
                        WhyNot = isKnown ? null : RivalTexts.NotMet,
                    },
                ],
            });
        }

        public override string Says => name;

        private static string StateOf(Notable notable, bool keepsOut) => notable switch
        {
            _ when keepsOut => RivalTexts.Retired,
            { Level: 0 } => RivalTexts.StayedAtHome,
            { Level: 1 } => RivalTexts.CameAlongOnce,
            _ => string.Format(RivalTexts.CameAlong, notable.Level),
        };
    }
}
