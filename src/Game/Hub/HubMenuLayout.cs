/*
 * Shows the entries it is given as a grid of buttons, asking the function for them again at each
 * Refresh, so that doors which have appeared or gone since are noticed.
 */
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Everything that the party's strip has no room for.</summary>
public sealed class HubMenuLayout : BaseLayout
{
    private readonly Func<IReadOnlyList<HubMenuEntry>> entries;
    private readonly Grid grid = new() { Columns = 5, Spacing = new(8, 14) };

    public HubMenuLayout(MainHub hub, Func<IReadOnlyList<HubMenuEntry>> entries)
        : base(hub)
    {
        this.entries = entries;
        Title = HubTexts.More;
        Seal = "menu.more";
        Content.Add(grid);
    }

    protected override void Refresh()
    {
        grid.Clear();
        foreach (var entry in entries().Where(entry => entry.IsShown()))
        {
            grid.Add(new MenuButton(entry with
            {
                Open = () =>
                {
                    // Closed first, so that Close can't come after a panel the entry has opened.
                    // `entry` is still the unchanged one here, so its own Open runs and not this
                    // one again.
                    Close();
                    entry.Open();
                },
            }));
        }
    }
}
