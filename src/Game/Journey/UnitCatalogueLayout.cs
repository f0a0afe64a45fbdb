using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Who fights for which of the twelve halls.</summary>
public sealed class UnitCatalogueLayout : BaseLayout
{
    private readonly LongList<OpponentGroup> halls;
    private readonly LongList<Unit> people;
    private OpponentGroup shown;

    public UnitCatalogueLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.People;
        Seal = "menu.members";
        shown = Life.Catalogues.Opponents.Groups[0];
        halls = new(hall => new HallRow(this, hall)) { RowHeight = 46, Width = 280, Fill = Fill.Height };
        people = new(unit => new PersonRow(unit, Life.RoleOf(unit), () => Hub.Show(new UnitDetailLayout(Hub, unit))));
        Content.Add(new Row { Fill = Fill.Both, Spacing = 24, Align = Align.Start, Children = [halls, people] });
    }

    protected override void Refresh()
    {
        halls.Items = Life.Catalogues.Opponents.Groups;
        Show(shown);
    }

    private void Show(OpponentGroup hall)
    {
        shown = hall;
        halls.Refresh();
        people.Offset = default;
        people.Items = [.. hall.Members.Select(id => Life.Units.CreateChallenger(id))];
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
