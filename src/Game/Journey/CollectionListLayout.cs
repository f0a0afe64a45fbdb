using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The twelve halls, and which of them the party has beaten on this round. Pressing one asks to go there.</summary>
public sealed class CollectionListLayout : BaseLayout
{
    private readonly Column halls = new() { Fill = Fill.Width, Spacing = 5 };

    public CollectionListLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Page;
        Title = PartyScreenTexts.Halls;
        Seal = "menu.collection";
        Content.Add(new ScrollView(halls));
    }

    protected override void Refresh()
    {
        halls.Clear();
        foreach (var stop in Life.Party.Stops.Where(stop => stop.Hall is not null).OrderBy(stop => stop.Hall!.Merit))
            halls.Add(new HallRow(this, stop));
    }

    private sealed class HallRow : ListRow
    {
        private readonly RouteStop stop;

        public HallRow(CollectionListLayout layout, RouteStop stop)
        {
            this.stop = stop;
            var party = layout.Life.Party;
            var isBeaten = party.Progress.ClearedGroups.Contains(stop.Id);
            Height = 46;
            IsChosen = isBeaten;
            Clicked = () =>
            {
                layout.Close();
                party.AskToTravel(stop);
            };
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(18, 0),
                Spacing = 12,
                Children =
                [
                    new Label(stop.Name, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 },
                    new Label(string.Format(PartyScreenTexts.Strength, stop.Hall!.Tier), TextStyle.Note) { Width = 130, Colour = Palette.SoftInk },
                    new Label(isBeaten ? PartyScreenTexts.Beaten : string.Format(PartyScreenTexts.OpensAt, stop.Hall.Merit, party.Team.Merit), TextStyle.Note) { Colour = isBeaten ? Palette.Red : Palette.SoftInk },
                    new Picture("icons/sign.tick") { Size = new(24), Tint = Palette.Red, Visible = isBeaten },
                ],
            });
        }

        public override string Says => stop.Name;
    }
}
