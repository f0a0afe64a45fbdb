using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Somebody on the field. Where they are is a rule; how they lean, flinch and fall is ours.</summary>
public sealed class FigureView : Pressable
{
    private const float Wide = 178;
    private const float High = 196;
    private const float FootLine = 182;

    private readonly BattleScene scene;
    private readonly BattleUnit unit;
    private readonly float phase;
    private readonly Node body = new() { Size = new(Wide, High) };
    private readonly Label name;
    private Vector2 push;
    private float pale;
    private float leap;
    private float tilt;
    private bool isLeaving;

    public FigureView(BattleScene scene, BattleUnit unit)
    {
        this.scene = scene;
        this.unit = unit;
        phase = (unit.Unit.Id.Length * 1.7f) % 2.4f;
        Name = unit.Unit.DisplayName;
        Size = new(120, High + 34);
        CanFocus = false;
        Sound = null;
        Clicked = () => scene.Press(unit);
        Held = () => scene.Hub.Show(new BattleUnitDetailLayout(scene.Hub, unit));
        name = new Label(unit.Unit.DisplayName, TextStyle.Second)
        {
            Anchor = Anchor.Bottom,
            Outline = Palette.MapPaper,
            Colour = Palette.Ink,
            MaxLines = 1,
            Align = Align.Centre,
        };
        Add(body, name);
    }

    private bool Shakes => scene.Hub.Game.Settings.MotionOn;

    private Color Side => scene.Battle.HeroUnit is { } hero
        ? hero.IsAllyOf(unit) ? Palette.OwnSide : Palette.FoeSide
        : unit.Side == scene.Battle.HeroSide ? Palette.OwnSide : Palette.FoeSide;

    public void DropIn()
    {
        Opacity = 0;
        if (IsOnStage)
            FadeTo(1, .3f);
    }

    public void Strike() => Push(new(unit.FacesRight ? 10 : -10, 0));

    public void Dodge() => Push(new(unit.FacesRight ? -16 : 16, 0));

    public void Flinch()
    {
        pale = 1;
        if (Shakes)
            Run(Shake());
    }

    public void Leap() => leap = 1;

    /// <summary>Leans, sinks and is gone.</summary>
    public void Fall()
    {
        isLeaving = true;
        tilt = unit.FacesRight ? -.21f : .21f;
        FadeTo(0, .5f).Then(Remove);
    }

    public void Fade()
    {
        isLeaving = true;
        FadeTo(0, .3f).Then(Remove);
    }

    protected override void OnFrame(float seconds)
    {
        leap = Math.Max(0, leap - (seconds * scene.Stage.StepSpeed / BattleClock.JumpSeconds));
        pale = Math.Max(0, pale - (seconds / .12f));
        push *= Math.Max(0, 1 - (seconds * 9));
        var scale = unit.Area?.Scale ?? 1;
        var at = unit.Position + push - new Vector2(0, 90 * 4 * leap * (1 - leap));
        Position = new(at.X - (Size.X / 2), at.Y - FootLine);
        Order = (int)unit.Position.Y;
        Scale = new(scale);
        name.Visible = !unit.IsCovered;
    }

    protected override void Draw(Painter painter)
    {
        var isTarget = !isLeaving && scene.IsTarget(unit);
        var ring = new Box((Size.X / 2) - 66, FootLine - 26, 132, 48);
        painter.Picture("field/shadow", ring);
        if (isTarget || scene.Battle.ActingUnit == unit)
        {
            var beat = .65f + (.35f * MathF.Sin((float)Stage.Time * 5));
            painter.Picture("field/ring", ring, isTarget ? Palette.Red * (IsHovered ? 1 : beat) : Palette.Hex(0xE2B13C));
        }

        var breath = 1 + (Shakes ? .012f * MathF.Sin(((float)Stage.Time + phase) * MathF.Tau / 2.4f) : 0);
        var height = High * breath * unit.Unit.FigureScale;
        var width = Wide * unit.Unit.FigureScale;
        var box = new Box(((Size.X - width) / 2) + (tilt * 40), FootLine - height + (tilt == 0 ? 0 : 10) + 14, width, height);
        Figures.Draw(painter, unit.Unit, box, Side, !unit.FacesRight, unit.HeldStyle);
        if (pale > 0)
            Figures.Draw(painter, unit.Unit, box, Color.White * pale, !unit.FacesRight, unit.HeldStyle);

        DrawHealth(painter);
    }

    private void DrawHealth(Painter painter)
    {
        if (unit.IsCovered || unit.Unit.Scripted)
            return;

        var bar = new Box((Size.X / 2) - 45, FootLine + 12, 90, 9);
        painter.Part(Kit.BarFrame, bar);
        var share = Math.Clamp(unit.HpRatio, 0, 1);
        if (share > 0)
            painter.Picture(Kit.BarFill, bar.Shrink(1) with { Width = (bar.Width - 2) * share }, new(0, 0, share, 1), Side == Palette.OwnSide ? Palette.Jade : Palette.Red);

        var at = bar.X;
        foreach (var effect in unit.Status.All.Where(effect => effect.IsActive))
        {
            painter.Picture(Icons.Of(effect.Kind), new(at, bar.Y - 20, 18, 18));
            at += 20;
        }
    }

    private void Push(Vector2 by) => push = by;

    private IEnumerable<float> Shake()
    {
        for (var swing = 7f; swing > 1; swing *= -.55f)
        {
            push = new(swing, 0);
            yield return .05f;
        }
    }
}
