/*
 * Lists the people from Whispers in two ways, depending on whether the hero has met them. Refresh
 * reads the list once, gives those he has met a card each, and gathers the others by faction into
 * hall cards that tell only how many there are. A press on a person opens that unit's page, a
 * press on a hall goes to the place. When the list is empty, a note takes over and says whether it
 * is all over or merely quiet.
 */
using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>"Whispers": members of note whom the Unlit have been to see, as far as the hero knows them.</summary>
public sealed class RivalListLayout : BaseLayout
{
    /// <summary>
    /// Kept as long as the page; its People are asked for again at each refresh.
    /// </summary>
    private readonly Whispers whispers;
    private readonly Grid people = new() { Fill = Fill.Width, Columns = 4, Spacing = new(14, 12), Margin = new(0, 0, 6, 8) };
    private readonly EmptyNote quiet = new("stills/kettle");

    public RivalListLayout(MainHub hub)
        : base(hub)
    {
        whispers = new Whispers(hub.Life);
        Format = PanelFormat.Spread;
        Title = WhisperTexts.Title;
        Seal = "menu.visit";
        Content.Add(
            new Column { Fill = Fill.Both, Spacing = 14, Children = [new Label(WhisperTexts.Explanation, TextStyle.Second) { Fill = Fill.Width }, new ScrollView(people)] },
            quiet);
    }

    protected override void Refresh()
    {
        // Held in a local so that both loops and the check for emptiness work on the same list.
        var shown = whispers.People;
        people.Clear();
        // The grid fills in the order of adding, so people the hero has met stand before the
        // halls.
        foreach (var (whisper, unit) in shown.Where(person => IsMet(person.Whisper)))
            people.Add(new Card(this, whisper, unit));

        // Three strangers, two from one hall and one from another, give two cards with the counts
        // 2 and 1. The faction serves as key and leads to the hall's name and seal, so a stranger
        // here must have one.
        foreach (var hall in shown.Where(person => !IsMet(person.Whisper)).GroupBy(person => person.Unit.Faction!))
            people.Add(new HallCard(this, hall.Key, hall.Count()));

        quiet.Text = whispers.IsOver ? WhisperTexts.Over : WhisperTexts.Nobody;
        // Strangers count as well, since their halls fill the grid even when the hero has met
        // nobody.
        quiet.Visible = shown.Count == 0;
    }

    /// <summary>
    /// Any state but Unknown counts as met, so a person who keeps out still has a card.
    /// </summary>
    private static bool IsMet(Whisper whisper) => whisper.State != WhisperState.Unknown;

    /// <summary>A face, and how far the Unlit have got with it.</summary>
    private sealed class Card : ListRow
    {
        /// <summary>
        /// Kept for Says, which is asked after the constructor is done.
        /// </summary>
        private readonly string name;

        public Card(RivalListLayout layout, Whisper whisper, Unit unit)
        {
            // Decides three things at once: the portrait fades to .6, the bar of doubts
            // disappears, and the line below says so in place of the number.
            var keepsOut = Whispers.KeepsOut(whisper, unit);
            // Fills the bar as a share of MostDoubts, cast to float to keep the fraction. Below
            // half of MostDoubts the bar turns red, from there on it is jade.
            var doubts = Whispers.DoubtsLeft(whisper);
            name = unit.DisplayName;
            Height = 0;
            Clicked = () => layout.Hub.ShowUnit(unit);
            Add(new Column
            {
                Fill = Fill.Width,
                Padding = new(14, 10),
                Spacing = 6,
                Children =
                [
                    new Row
                    {
                        Fill = Fill.Width,
                        Spacing = 12,
                        Align = Align.Start,
                        Children =
                        [
                            new Portrait(unit.Portrait ?? "") { Size = new(76), Frame = FactionColours.Of(unit.Faction), Opacity = keepsOut ? .6f : 1 },
                            new Column
                            {
                                Fill = Fill.Width,
                                Children =
                                [
                                    new Label(name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                                    new Label(FactionCatalogue.RankTitle(unit.Faction, unit.Rank), TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 },
                                    new Picture("seals/" + unit.Faction) { Size = new(26) },
                                ],
                            },
                        ],
                    },
                    new ProgressBar(doubts / (float)Whispers.MostDoubts) { Fill = Fill.Width, Colour = doubts < Whispers.MostDoubts / 2 ? Palette.Red : Palette.Jade, Visible = !keepsOut },
                    new Label(keepsOut ? WhisperTexts.Retired : string.Format(WhisperTexts.DoubtsLeft, doubts), TextStyle.Note) { Colour = Palette.SoftInk },
                ],
            });
        }

        public override string Says => name;
    }

    /// <summary>A hall where the Unlit have been to see people whom the hero has not met. A press shows the way there.</summary>
    private sealed class HallCard : ListRow
    {
        private readonly string name;

        /// <summary>
        /// Gets the faction and a number but no units, so the card cannot give away who the
        /// strangers are.
        /// </summary>
        public HallCard(RivalListLayout layout, string faction, int count)
        {
            name = FactionCatalogue.NameOf(faction);
            Height = 0;
            // Leads to the hall and not to a person, whom the hero has yet to meet.
            Clicked = () => layout.Hub.GoTo(faction);
            Add(new Row
            {
                Fill = Fill.Width,
                Padding = new(14, 10),
                Spacing = 12,
                Children =
                [
                    new Picture("seals/" + faction) { Size = new(52) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                            new Label(string.Format(WhisperTexts.Strangers, count), TextStyle.Second) { Fill = Fill.Width },
                        ],
                    },
                ],
            });
        }

        public override string Says => name;
    }
}
