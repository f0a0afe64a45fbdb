/*
 * Lists the opponent groups on one side and, for the chosen one, its land and members on the
 * other. Refresh fills the list and passes the remembered group to Show, which a press on a row
 * also calls. Show is the one place that changes the selection, and it brings the list, land and
 * people into line with it.
 */
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Who fights for which of the twelve halls.</summary>
public sealed class UnitCatalogueLayout : BaseLayout
{
    private readonly LongList<OpponentGroup> halls;
    private readonly Column people = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly LandView court;
    private OpponentGroup shown;

    public UnitCatalogueLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.People;
        Seal = "menu.members";
        // Expects at least one group in the catalogue.
        shown = Life.Catalogues.Opponents.Groups[0];
        halls = new(hall => new HallRow(this, hall)) { RowHeight = 46, Width = 280, Fill = Fill.Height };
        court = new LandView(hub) { Cut = LandCut.Strip };
        Content.Add(new ListAndPage(halls, new Column { Fill = Fill.Both, Spacing = 14, Children = [court, people] }));
    }

    protected override void Refresh()
    {
        halls.Items = Life.Catalogues.Opponents.Groups;
        Show(shown);
    }

    private void Show(OpponentGroup hall)
    {
        // Has to be set before the list is refreshed, since a row compares itself with it when
        // made.
        shown = hall;
        halls.Refresh();
        court.Land = Life.Party.LandOfHall(hall.Id);
        // Units are created anew at each showing, and the detail panel opens on the same unit as
        // the row.
        people.Children = [.. hall.Members.Select(id => Life.Units.CreateChallenger(id)).Select(unit => new PersonRow(unit, Life.RoleOf(unit), () => Hub.Show(new UnitDetailLayout(Hub, unit))))];
    }

    private sealed class HallRow : ListRow
    {
        private readonly string name;

        public HallRow(UnitCatalogueLayout layout, OpponentGroup hall)
        {
            name = FactionCatalogue.NameOf(hall.Id);
            Height = 46;
            IsChosen = hall == layout.shown;
            Clicked = () => layout.Show(hall);
            Add(new Label(name, TextStyle.Button) { Anchor = Anchor.Left, Margin = new(18, 0), MaxLines = 1 });
        }

        public override string Says => name;
    }
}
