using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Where one is. A press tells what one hears about the place.</summary>
public sealed class PlaceTitle : Pressable
{
    private readonly Label name;

    public PlaceTitle(BattleScene scene)
    {
        var data = scene.Battle.Data;
        var place = scene.Hub.Life.Map.FindPlace(data.BattleName);
        CanFocus = false;
        name = new Label(NameOf(scene, place), TextStyle.PlaceName) { Outline = Palette.MapPaper, MaxLines = 1 };
        Add(name);
        if (place is not null)
        {
            Tip = BattleScreenTexts.AboutThePlace;
            Clicked = () => new PlaceMenu(scene.Hub.Life, place).ShowInfo();
        }
    }

    /// <summary>In peace the hero's plate has the corner, and the date the other one.</summary>
    public void Stand(bool isPeaceful)
    {
        Anchor = isPeaceful ? Anchor.TopRight : Anchor.TopLeft;
        Margin = isPeaceful ? new(0, 62, 26, 0) : new(20, 18, 0, 0);
    }

    private static string NameOf(BattleScene scene, WorldMapPlace? place)
    {
        var life = scene.Hub.Life;
        if (scene.Battle.Script is { IsApart: true })
            return life.Party.Stop.Name;

        return place?.Name ?? life.Catalogues.Places.Find(scene.Battle.Data.BattleName)?.Name ?? "";
    }
}
