/*
 * Shows people two to a row, as a plain grid or as a list that scrolls. The count given to the
 * constructor settles once which of the two is added; People, set afterwards, fills that one.
 */
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Everybody at a glance, in two columns. Only a crowd has to be scrolled.</summary>
public sealed class PartyList : Node
{
    private const int InARow = 2;
    private const int AtAGlance = 12;
    private const float Gap = 6;

    private readonly Func<Unit, PersonRow> makeRow;
    private readonly Grid few;
    private readonly LongList<Unit[]> crowd;

    public PartyList(int count, Func<Unit, PersonRow> makeRow)
    {
        this.makeRow = makeRow;
        few = MakeRow([]);
        crowd = new(MakeRow) { Spacing = Gap };
        // Twelve people still get the grid, thirteen the scrolling list.
        var isCrowd = count > AtAGlance;
        Fill = isCrowd ? Fill.Both : Fill.Width;
        Add<Node>(isCrowd ? crowd : few);
    }

    public IReadOnlyList<Unit> People
    {
        set
        {
            // Without a parent the crowd was never added, so the grid is the one on show.
            // Otherwise the people are cut into pairs: five make rows of 2, 2 and 1.
            if (crowd.Parent is null)
                few.Children = [.. value.Select(makeRow)];
            else
                crowd.Items = [.. value.Chunk(InARow)];
        }
    }

    private Grid MakeRow(Unit[] people) => new() { Fill = Fill.Width, Columns = InARow, Spacing = new(24, Gap), Children = [.. people.Select(makeRow)] };
}
