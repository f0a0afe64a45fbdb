/*
 * Names the place of the battle and, in peace at home, adds a note on the hero's next rank. The
 * name and what a press does are settled once, in the constructor. Corner, margins and note come
 * from Stand, which has to be called again whenever peace turns to fighting or the rank's
 * conditions change.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Where one is. A press tells what one hears about the place.</summary>
public sealed class PlaceTitle : Pressable
{
    private readonly BattleScene scene;
    private readonly Label name;
    private readonly Label rise = new("", TextStyle.Second) { Margin = new(12, 3), MaxLines = 1 };
    private readonly Node note = new NinePatch(Kit.Plate) { Anchor = Anchor.TopRight, Margin = new(0, 32, 0, 0) };

    public PlaceTitle(BattleScene scene)
    {
        this.scene = scene;
        var data = scene.Battle.Data;
        // May be null: a place can be missing from the map and still be in the catalogue, which is
        // what the second branch below looks up.
        var place = scene.Hub.Life.Map.FindPlace(data.PlaceId);
        CanFocus = false;
        name = new Label(NameOf(scene, place), TextStyle.PlaceName) { Anchor = Anchor.TopRight, Outline = Palette.MapPaper, MaxLines = 1 };
        note.Add(rise);
        Add(name, note);
        if (place is not null)
            Clicked = new PlaceMenu(scene.Hub.Life, place).ShowInfo;
        else if (!IsOnTheRoad(scene) && scene.Hub.Life.Catalogues.Places.Find(data.PlaceId) is { } hidden)
            Clicked = () => scene.Hub.Tips.ShowTip(hidden.Note);

        // Has to follow the choice of Clicked above: line and tip appear only if a press does
        // something. On the road, at a place the map doesn't know, nothing is assigned.
        name.IsUnderlined = Clicked is not null;
        if (name.IsUnderlined)
            Tip = BattleScreenTexts.AboutThePlace;
    }

    /// <summary>In peace the hero's plate has the corner, and the date the other one.</summary>
    public void Stand(bool isPeaceful)
    {
        // An empty text also hides the plate, so that no bare frame is left under the name.
        rise.Text = isPeaceful ? NextRank() : "";
        note.Visible = rise.Text != "";
        Anchor = isPeaceful ? Anchor.TopRight : Anchor.TopLeft;
        Margin = isPeaceful ? new(0, 62, 26, 0) : new(20, 18, 0, 0);
    }

    /// <summary>How far the next rank is; only at home, and as long as there is one.</summary>
    private string NextRank()
    {
        // Gives "" away from the hero's own faction or with no rank ahead. If the rank can be had
        // now, a single sentence says so; otherwise the missing level and tasks are listed.
        var next = new Promotion(scene.Hub.Life);
        if (scene.Battle.Data.PlaceId != scene.Hub.Life.Hero.Faction || !next.IsAhead)
            return "";
        if (next.IsWithinReach)
            return string.Format(BattleScreenTexts.MayRise, next.NextTitle);

        var level = next.LevelMissing > 0 ? string.Format(BattleScreenTexts.NextRankLevel, next.LevelMissing) : "";
        var steps = next.TasksMissing > 0 ? string.Format(BattleScreenTexts.NextRankSteps, next.TasksMissing) : "";
        // Either part may be empty. With no level missing the inner text would begin with a blank,
        // and Trim takes it off.
        return $"{string.Format(BattleScreenTexts.NextRank, next.NextTitle)} {$"{level} {steps}".Trim()}";
    }

    private static bool IsOnTheRoad(BattleScene scene) => scene.Battle.Script is { IsApart: true };

    private static string NameOf(BattleScene scene, WorldMapPlace? place)
    {
        var life = scene.Hub.Life;
        if (IsOnTheRoad(scene))
            return life.Party.Stop.Name;

        // The road goes first, even if the map knows the place. After that the map's name counts,
        // then the catalogue's, and at last an empty one.
        return place?.Name ?? life.Catalogues.Places.Find(scene.Battle.Data.PlaceId)?.Name ?? "";
    }
}
