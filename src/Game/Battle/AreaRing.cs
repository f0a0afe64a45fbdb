using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One area of the ground: where it can be reached, what it hides, what it does to whoever stands there.</summary>
public sealed class AreaRing : Pressable
{
    private const float Wide = 184;
    private const float High = 66;
    private static readonly Color Free = Palette.Hex(0x6B6252);
    private static readonly Color Acting = Palette.Hex(0xE2B13C);

    private readonly BattleScene scene;
    private readonly BattleArea area;

    public AreaRing(BattleScene scene, BattleArea area)
    {
        this.scene = scene;
        this.area = area;
        Name = area.Id;
        Order = -1000;
        CanFocus = false;
        Sound = null;
        Size = new Vector2(Wide, High) * area.Scale * (area.Spots.Count > 1 ? 1.25f : 1);
        Position = area.Centre - (Size / 2);
        Clicked = () => scene.Press(area);
    }

    protected override HoverTip? TipNow => new(area.Ground.Name, area.Ground.Description, Use());

    private bool IsReachable =>
        scene.CanCommand && scene.Battle.HeroUnit is { CanAct: true } hero && hero.Area != area && hero.ReachableAreas.Contains(area);

    protected override void Draw(Painter painter)
    {
        var acts = area.Units.Contains(scene.Battle.ActingUnit);
        var colour = acts ? Acting : IsReachable ? Palette.OwnSide : Free;
        var strength = acts ? .95f : IsReachable ? (IsHovered ? 1 : .7f) : IsHovered ? .6f : .28f;
        painter.Picture("field/ring", Bounds, colour * strength);
        if (area.Service != AreaService.None)
            painter.Picture(Icons.Of(area.Service), new(Bounds.Centre - new Vector2(13), new Vector2(26)), Palette.Ink * .55f);
    }

    private string Use() => IsReachable ? BattleScreenTexts.JumpHere
        : scene.Battle.HeroUnit?.Area != area ? ""
        : area.Service != AreaService.None ? BattleScreenTexts.UseService
        : area.CanBeSearched ? BattleScreenTexts.SearchHere
        : "";
}
