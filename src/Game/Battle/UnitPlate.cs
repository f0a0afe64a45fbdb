using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Name, health and ailments under somebody's feet, and before a blow how much of the health it would take.</summary>
public sealed class UnitPlate : Node
{
    /// <summary>How much lower the name hangs of whoever stands second in an area, so that two names never meet.</summary>
    public const float LineHeight = 19;

    private const float Wide = 340;
    private const float NameWidth = 138;
    private const float BarWidth = 84;
    private const float BarHeight = 9;
    private const float IconSize = 20;
    private const float SealSize = 22;
    private const float NearHome = 40;

    private readonly BattleScene scene;
    private readonly FigureView figure;
    private readonly BattleUnit unit;
    private readonly Label name;
    private readonly ClaimLamp lamp = new() { Size = new(BarWidth, BarHeight), Visible = false };
    private float shownHealth;
    private float lossAhead;
    private bool standsLower;

    public UnitPlate(BattleScene scene, FigureView figure)
    {
        this.scene = scene;
        this.figure = figure;
        unit = figure.Unit;
        shownHealth = unit.HpRatio;
        Size = new(Wide, 52);
        name = new Label(unit.IsCovered ? BattleScreenTexts.Stranger : unit.Unit.DisplayName, TextStyle.Second)
        {
            Width = NameWidth,
            Align = Align.Centre,
            Outline = Palette.MapPaper,
            Colour = Palette.Ink,
            MaxLines = 1,
        };
        Add(name, lamp);
    }

    /// <summary>What hangs below somebody of this size, in his own units, and belongs to him and not to the ground: his health, his name, and what lies between.</summary>
    public static bool HangsAt(Vector2 point, Vector2 figure, StandingSpot? spot) =>
        new Box((figure.X - BarWidth) / 2, figure.Y, BarWidth, LineHeight).Contains(point)
        || new Box((figure.X - NameWidth) / 2, figure.Y + (spot is { IsSecond: true } ? LineHeight : 0), NameWidth, BarHeight + LineHeight).Contains(point);

    /// <summary>Where the name and the health are to be read.</summary>
    public Box Covers => new(Position.X + name.Position.X, Position.Y, NameWidth, name.Position.Y + LineHeight);

    /// <summary>The letters of the name, or the health, are to be seen there.</summary>
    public bool Shows(Vector2 point) =>
        !IsAway && (name.Letters.Shrink(-2).Contains(point - name.Position) || (HasBar && Bar.Contains(point)));

    protected override void OnFrame(float seconds)
    {
        if (figure.IsGone)
        {
            Remove();
            return;
        }

        // Whoever runs up to somebody leaves his name at home, and the other's can be read.
        Opacity += ((IsAway ? 0 : 1) - Opacity) * Math.Min(1, seconds * 14);

        // What a blow took drains away a little later, so that one sees how much it was.
        shownHealth += (unit.HpRatio - shownHealth) * Math.Min(1, seconds * 3.5f);
        standsLower = unit.Area?.SpotOf(unit) is { IsSecond: true };
        Position = new(figure.Feet.X - (Wide / 2), figure.Feet.Y + (10 * figure.Scale.Y));
        name.Position = new((Wide - NameWidth) / 2, (HasBar ? BarHeight : 0) + (standsLower ? LineHeight : 0));
        (lamp.Visible, lamp.Value) = (unit.Claim.IsOn, unit.Claim.Ratio);
        lamp.Position = new((Wide - BarWidth) / 2, figure.Top.Y - Position.Y - 20);
        lossAhead = scene.Field.LossAhead(unit) / (float)Math.Max(1, unit.MaxHp);
    }

    private static Box Bar => new((Wide - BarWidth) / 2, 0, BarWidth, BarHeight);

    private bool IsAway => unit.Motion != MotionState.Idle && Vector2.DistanceSquared(unit.Position, unit.HomePosition) > NearHome * NearHome;

    private bool HasBar => !unit.IsCovered && !(scene.IsPeaceful && unit.HpRatio >= 1);

    protected override void Draw(Painter painter)
    {
        if (!HasBar)
            return;

        var bar = Bar;
        painter.Part(Kit.BarFrame, bar);
        var health = Math.Clamp(unit.HpRatio, 0, 1);
        DrawPart(painter, bar, health, Math.Max(health, shownHealth), Palette.Gold);
        DrawPart(painter, bar, 0, health, unit.IsTreasureBearer ? figure.Side : figure.Side == Palette.OwnSide ? Palette.Jade : Palette.Red);
        if (lossAhead > 0)
            DrawPart(painter, bar, Math.Max(0, health - lossAhead), health, Palette.LightText * (.55f + (.35f * MathF.Sin((float)Stage.Time * 6))));

        DrawAilments(painter);
        if (scene.Field.ShowsBanners && !unit.Unit.IsObject && unit.Side.FactionName is { } faction)
            painter.Picture("seals/" + faction, new(bar.X - 14, (bar.Height - SealSize) / 2, SealSize, SealSize));

        if (lossAhead > 0 && scene.PointedAt != unit)
            NewsBob.Draw(painter, Icons.Of(scene.Orders.Style), Wide / 2, figure.Top.Y - Position.Y, (float)Stage.Time);

        // The one whom all of this is about.
        if (unit.SideTag == BattleSide.FocusTag || unit.CarriedToken is not null)
            NewsBob.Draw(painter, "icons/sign.star", Wide / 2, figure.Top.Y - Position.Y, (float)Stage.Time);
    }

    private static void DrawPart(Painter painter, Box bar, float from, float to, Color colour)
    {
        if (to <= from)
            return;

        var inner = bar.Shrink(1);
        painter.Picture(Kit.BarFill, inner with { X = inner.X + (inner.Width * from), Width = inner.Width * (to - from) }, new(from, 0, to, 1), colour);
    }

    private void DrawAilments(Painter painter)
    {
        // Whoever shares the ring has a row of his own right beside it.
        var count = 0;
        foreach (var effect in unit.Status.All)
            count += effect.IsActive ? 1 : 0;

        var (at, step) = ((Wide - BarWidth) / 2, Math.Min(IconSize, BarWidth / Math.Max(1, count)));
        foreach (var effect in unit.Status.All)
        {
            if (!effect.IsActive)
                continue;

            painter.Picture(Icons.Of(effect.Kind), new(at, -IconSize - 2, IconSize, IconSize));
            at += step;
        }
    }
}
