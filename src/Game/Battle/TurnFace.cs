/*
 * A slot in the strip of turns that is filled anew by each call of Show, or hidden when there is
 * nobody for it. Press, tip and pointing all work on the unit it was last given. While pointed at,
 * it puts that unit into the scene's PointedAt, which all faces share.
 */
using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One face in the order of turns. Pointing at it shows on the field who that is.</summary>
public sealed class TurnFace : Pressable
{
    private const int MostBlows = 7;

    private readonly BattleScene scene;
    private readonly Portrait face = new("") { Anchor = Anchor.Centre };
    private BattleUnit? unit;
    private bool isNext;

    public TurnFace(BattleScene scene)
    {
        this.scene = scene;
        CanFocus = false;
        Sound = null;
        // Counts on a unit being there: Show hides the face whenever it has none.
        Clicked = Held = () => scene.ShowUnit(unit!);
        Add(face);
    }

    public void Show(BattleUnit? shown, bool isNextRound)
    {
        unit = shown;
        Visible = shown is not null;
        if (shown is null)
            return;

        // The acting unit can turn up again among the next round's faces; only its place in this
        // round is made larger.
        var acts = shown == scene.Battle.ActingUnit && !isNextRound;
        Size = face.Size = new(acts ? 54 : 44);
        face.Id = shown.IsCovered ? PersonLayout.UnknownFace(shown.Unit) : shown.Unit.Portrait ?? "";
        // Sides are seen from the hero. Without a hero unit, all but the acting one get the foes'
        // colour.
        face.Frame = acts ? Rings.Acting : scene.Battle.HeroUnit is { } hero && hero.IsAllyOf(shown) ? Palette.OwnSide : Palette.FoeSide;
        face.Opacity = isNextRound ? .5f : 1;
        isNext = isNextRound;
    }

    /// <summary>Who it is, and what has just happened to them.</summary>
    protected override HoverTip? TipNow => unit is null ? null : new(BlowWords.NameOf(unit), JustHappenedTo(unit), isNext ? BattleScreenTexts.NextRound : "");

    protected override void OnTouchChanged()
    {
        if (IsHovered)
            scene.PointedAt = unit;
        else if (scene.PointedAt == unit)
            scene.PointedAt = null;
    }

    private string JustHappenedTo(BattleUnit struck)
    {
        var blows = scene.Battle.Blows.On(struck).TakeLast(MostBlows).Select(BlowWords.Of).ToList();
        // Without blows the text stays empty, so the heading never stands alone.
        return blows.Count == 0 ? "" : string.Join('\n', blows.Prepend(BattleScreenTexts.StruckLately));
    }
}
