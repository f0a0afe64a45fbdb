/*
 * Lays out the hub's lasting entries in five columns, each wrapped so that this panel closes
 * before the entry opens.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What stands at the foot of the map, for the middle of a fight.</summary>
public sealed class FightMenuLayout : Panel
{
    public FightMenuLayout(BattleScene scene)
    {
        Title = BattleScreenTexts.Menu;
        Seal = "menu.more";
        var grid = new Grid { Columns = 5, Spacing = new(8, 14) };
        foreach (var entry in HubMenuEntry.Always(scene.Hub))
        {
            // The copy changes only Open; entry.Open inside it is still the hub's own, so it
            // doesn't call itself.
            grid.Add(new MenuButton(entry with
            {
                Open = () =>
                {
                    Close();
                    if (entry.MayBeShut)
                        scene.Pause(entry.Open);
                    else
                        entry.Open();
                },
            }));
        }

        Content.Add(grid);
    }
}
