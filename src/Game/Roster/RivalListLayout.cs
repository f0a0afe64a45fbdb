using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>"Whispers": members of note whom the Unlit have been to see, as far as the hero knows them.</summary>
public sealed class RivalListLayout : BaseLayout
{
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
        var shown = whispers.People;
        people.Clear();
        foreach (var (whisper, unit) in shown)
            people.Add(new Card(this, whisper, unit));

        quiet.Text = whispers.IsOver ? WhisperTexts.Over : WhisperTexts.Nobody;
        quiet.Visible = shown.Count == 0;
    }

    /// <summary>
    /// A face, how far the Unlit have got with it, and the way there. Whoever has not been met comes covered, and a press
    /// leads to their hall.
    /// </summary>
    private sealed class Card : ListRow
    {
        private readonly string name;

        public Card(RivalListLayout layout, Whisper whisper, Unit unit)
        {
            var isKnown = whisper.State == WhisperState.Known;
            var keepsOut = Whispers.KeepsOut(whisper, unit);
            var doubts = Whispers.DoubtsLeft(whisper);
            name = isKnown ? unit.DisplayName : WhisperTexts.Somebody;
            Height = 0;
            Tip = new HoverTip(layout.Life.RoleOf(unit), isKnown ? WhisperTexts.DoubtsTip : WhisperTexts.NotMet);
            Clicked = () =>
            {
                if (isKnown)
                    layout.Hub.ShowUnit(unit);
                else
                    layout.Hub.GoTo(unit.Faction!);
            };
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
                            new Portrait(isKnown ? unit.Portrait ?? "" : PersonLayout.UnknownFace(unit)) { Size = new(76), Frame = FactionColours.Of(unit.Faction), Opacity = keepsOut ? .6f : 1 },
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
}
