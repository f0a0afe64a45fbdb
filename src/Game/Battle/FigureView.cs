using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Somebody on the field. The rules say where they stand and run; how they lean, flinch and fall is ours, and whom they look at (<see cref="FigureGaze"/>).</summary>
public sealed class FigureView : Pressable
{
    /// <summary>From the feet of a person to the top of the head.</summary>
    public const float BodyHeight = 156;

    private const float Wide = 100;
    private const float HalfRingHeight = 260;
    private const int StepsOfABlow = 14;
    private const int StepsOfTheLastBlow = 60;
    private const float SecondsToTopple = .42f;
    private const float LyingDown = 1.45f;
    private const float Flatter = .3f;
    private const float BeforeFeet = 58;
    private const float LengthOfABeast = 154;
    private const float LeadersRing = 1.24f;

    private readonly BattleScene scene;
    private readonly Node air;
    private readonly FigureBody body;
    private readonly FigureGaze gaze;
    private readonly FigureFlight flight;
    private readonly float height;
    private readonly Color robe;
    private int blowEnd;
    private Vector2 push;
    private float lean;
    private float pale;
    private float toppled;
    private bool isLeaving;

    public FigureView(BattleScene scene, BattleUnit unit, Node air)
    {
        this.scene = scene;
        Unit = unit;
        this.air = air;
        gaze = new FigureGaze(scene, unit);
        flight = new FigureFlight(scene.Battle.Clock, unit);
        height = (unit.Unit.FigureOffset > 0 ? unit.Unit.FigureOffset : BodyHeight) * unit.Unit.FigureScale * Build.Of(unit.Unit).Tall;
        robe = FactionColours.RobeOf(scene.Hub.Life, unit.Unit);
        body = new FigureBody(unit.Unit, scene.Hub.Game.Settings.MotionOn, unit.IsCovered ? Figure.Covered : null);
        Name = unit.IsCovered ? BattleScreenTexts.Stranger : unit.Unit.DisplayName;
        Size = new(Wide, BodyHeight + 10);
        Pivot = new(.5f, BodyHeight / (BodyHeight + 10));
        CanFocus = false;
        Sound = null;
        Clicked = () => scene.Press(unit);
        Held = () => scene.ShowUnit(unit);
        Add(body);
        Place();
        Plate = new UnitPlate(scene, this);
    }

    public BattleUnit Unit { get; }

    /// <summary>Where it stands in this moment, in units of the field.</summary>
    public Vector2 Feet { get; private set; }

    /// <summary>The point above its head, for marks and words, also where it falls.</summary>
    public Vector2 Top => Feet + (new Vector2(MathF.Sin(Rotation), -MathF.Cos(Rotation)) * height * Scale.Y);

    public Vector2 Chest => Feet - new Vector2(0, height * .55f * Scale.Y);

    /// <summary>What nobody may cover, if one is to see who it is. Beasts carry their heads before them.</summary>
    public Box Face
    {
        get
        {
            var size = new Vector2(Wide * .5f, Math.Min(height * .4f, Wide * .6f)) * Scale;
            var aside = Unit.Unit.Kind == UnitKind.Beast ? BeforeFeet * Unit.Unit.FigureScale * Scale.X * Forward : 0;
            return new(new Vector2(Top.X + aside - (size.X / 2), Top.Y), size);
        }
    }

    public Color Side => Unit.IsTreasureBearer ? Palette.NeutralSide : scene.Battle.HeroUnit is { } hero && !hero.IsAllyOf(Unit) ? Palette.FoeSide : Palette.OwnSide;

    public bool IsGone => isLeaving || !IsOnStage;

    /// <summary>The middle of whoever has fallen on his back.</summary>
    public float LiesAt => Feet.X - (Forward * height / 2 * Scale.Y);

    /// <summary>People go down where they are struck, and lie there until the turn is over.</summary>
    public bool LiesDown { get; private set; }

    /// <summary>Name and health, which lie above everybody.</summary>
    public UnitPlate Plate { get; }

    private Color Banner => Unit.Unit.IsObject || Unit.Side.FactionName is not { } faction ? Palette.NeutralSide : FactionColours.Of(faction);

    /// <summary>The hero already holds what the player has chosen.</summary>
    private FightingStyle InHand =>
        Unit is { IsHero: true, Weapon: null } && scene.Orders.Item is Weapon chosen ? chosen.Style : Unit.HeldStyle;

    private int Steps => scene.Battle.Clock.Steps;

    private int Forward => gaze.LooksRight ? 1 : -1;

    /// <summary>Over the foe for a breath, also when the blow did nothing.</summary>
    private bool IsStriking => Steps < blowEnd || Unit is { Motion: MotionState.Return, IsReturning: false };

    /// <summary>How surely a press there is for him, as long as nobody else is asked.</summary>
    public Aim AimAt(Vector2 place) =>
        Plate.Shows(Plate.FromStage(place)) ? Aim.Name
        : body.IsDrawnAt(body.FromStage(place)) ? Aim.Body
        : IsBeside(FromStage(place)) ? Aim.Beside
        : Aim.Elsewhere;

    public void DropIn(bool isAnimated)
    {
        if (!isAnimated || !IsOnStage)
            return;

        flight.Drop();
        Opacity = 0;
        FadeTo(1, .2f);
        PlaySound("enter");
    }

    public void Leap(Vector2 from) => flight.Leap(from);

    /// <summary>The blow itself, or the throw.</summary>
    public void Strike()
    {
        push = new(Forward * 12, 0);
        blowEnd = Steps + StepsOfABlow;
    }

    /// <summary>The blow that decided it: he stands in it until everybody has seen it.</summary>
    public void HoldBlow() => blowEnd = Steps + StepsOfTheLastBlow;

    public void Dodge() => push = new(Forward * -18, 0);

    public void Flinch()
    {
        pale = 1;
        if (scene.Hub.Game.Settings.MotionOn)
            Run(Shake());
    }

    /// <summary>Gone from the field: whoever lies there already fades, the others lean, sink and are gone.</summary>
    public void Fall()
    {
        isLeaving = true;
        TakesPointer = false;
        GoDown();
        if (LiesDown)
        {
            Animate().Wait(SecondsToTopple).FadeTo(0, .5f).Then(Remove);
            return;
        }

        body.IsStriking = false;
        RotateTo(Forward * -.21f, .5f).MoveBy(0, 10, .5f).FadeTo(0, .5f).Then(Remove);
    }

    /// <summary>Nobody takes him away: the last look is his.</summary>
    public void StayDown()
    {
        GoDown();
        isLeaving = true;
        TakesPointer = false;
    }

    public void Fade()
    {
        isLeaving = true;
        TakesPointer = false;
        FadeTo(0, .3f).Then(Remove);
    }

    protected override bool IsAt(Vector2 point) => scene.Field.IsMeant(this, ToStage(point));

    protected override void OnTouchChanged()
    {
        if (IsHovered)
            scene.PointedAt = Unit;
        else if (scene.PointedAt == Unit)
            scene.PointedAt = null;
    }

    protected override void OnEnter()
    {
        body.Prepare(Stage.Services.Pictures, Unit.HeldStyle);
        foreach (var weapon in Unit.Carried.OfType<Weapon>())
            body.Prepare(Stage.Services.Pictures, weapon.Style);
    }

    protected override void OnFrame(float seconds)
    {
        if (LiesDown)
        {
            Topple(seconds);
            return;
        }

        if (isLeaving)
            return;

        if (Unit.IsDown)
            GoDown();
        if (LiesDown)
            return;

        var isRunning = Unit.Motion is MotionState.Approach or MotionState.BounceOff;
        lean += ((isRunning ? .08f : 0) - lean) * Math.Min(1, seconds * 12);
        pale = Math.Max(0, pale - (seconds / .15f));
        push *= Math.Max(0, 1 - (seconds * 9));
        var wasUp = flight.IsInTheAir;
        flight.Sink(seconds * Stage.StepSpeed);
        Place();
        if (wasUp && !flight.IsInTheAir)
            air.Add(Scraps.Dust(Feet));

        gaze.Turn(flight.IsInTheAir);
        body.Style = InHand;
        body.IsStriking = IsStriking;
        body.IsAtEase = scene.IsPeaceful;
        body.LooksLeft = !gaze.LooksRight;
        body.Cloth = scene.IsPeaceful ? robe : Side;
        body.Rotation = lean * Forward;
        body.Lift = flight.Lift;
        body.Opacity = 1 - (.55f * pale);
    }

    protected override void Draw(Painter painter)
    {
        if (isLeaving || Unit.IsDown)
            return;

        var isTarget = scene.Orders.CanUseOn(Unit);
        var isActing = scene.Battle.ActingUnit == Unit;
        var ringSize = new Vector2(148, 54) / (1 + (flight.Lift / HalfRingHeight));
        var ring = new Box(new Vector2(Wide / 2, BodyHeight) - (ringSize / 2), ringSize);
        var colour = isTarget && !Unit.IsTreasureBearer ? Side == Palette.OwnSide ? Rings.Help : Rings.Target : isActing ? Rings.Acting : Side;
        if (scene.Field.ShowsBanners)
            painter.Picture(Rings.Fill, ring, Banner * .85f);
        else
            painter.Picture(Rings.Fill, ring, colour * (isTarget || isActing ? .55f : .3f));

        if (Unit.IsHero && scene.Field.HasLeader)
            painter.Picture(Rings.Plain, new(ring.Centre - (ringSize * LeadersRing / 2), ringSize * LeadersRing), Palette.Gold);

        var beat = isTarget || (isActing && scene.Orders.IsAwaited) ? .7f + (.3f * MathF.Sin((float)Stage.Time * 5)) : .9f;
        painter.Picture(isTarget || isActing ? Rings.Strong : Rings.Plain, ring, colour * (scene.PointedAt == Unit ? 1 : beat));
    }

    /// <summary>
    /// Whoever misses somebody by a little, or presses between the legs of a beast, still means him. Beside the hero he
    /// rather means the ground, and so he does beside a giant, who hides enough of it.
    /// </summary>
    private bool IsBeside(Vector2 point)
    {
        var wide = Unit.IsHero ? Wide / 2 : Unit.Unit.Kind == UnitKind.Beast ? LengthOfABeast : Wide;
        return new Box((Wide - wide) / 2, BodyHeight - height, wide, height).Contains(point)
            || (!Unit.IsHero && Bounds.Contains(point))
            || UnitPlate.HangsAt(point, Size, Unit.Area?.SpotOf(Unit));
    }

    private void Place()
    {
        var at = Feet = flight.Place();
        Scale = new(ScaleAt(at.Y));
        body.Push = push;
        at -= new Vector2(Wide / 2, BodyHeight);
        if (Position != at)
            Position = at;

        // Nearer ones stand before those behind them; a step or two makes no difference.
        Order = (int)(Feet.Y / 8);
    }

    /// <summary>Beasts and things stay as they are until they are taken away.</summary>
    private void GoDown()
    {
        if (LiesDown || Unit.Unit.Kind != UnitKind.Person)
            return;

        LiesDown = true;
        body.IsStriking = false;
        body.LiesDown = true;
        body.Push = Vector2.Zero;
        body.Lift = 0;
        body.Opacity = 1;
        PlaySound("fall");
    }

    /// <summary>Sways for a moment, and falls on his back, faster and faster.</summary>
    private void Topple(float seconds)
    {
        if (toppled >= 1)
            return;

        toppled += seconds / SecondsToTopple;
        var fallen = Math.Min(1, toppled * toppled * toppled);
        Rotation = Forward * -LyingDown * fallen;

        // Seen from a little above, whoever lies there is flatter than he was broad.
        Scale = new Vector2(1 - (Flatter * fallen), 1) * ScaleAt(Feet.Y);
        if (toppled >= 1)
            air.Add(Scraps.Dust(Feet));
    }

    /// <summary>Figures grow as they come nearer, in line with the three rows of areas.</summary>
    private static float ScaleAt(float y) => Math.Clamp(.84f + ((y - 336) / 1050), .8f, 1.05f);

    private IEnumerable<float> Shake()
    {
        for (var swing = 7f; MathF.Abs(swing) > 1; swing *= -.6f)
        {
            push = new(swing, 0);
            yield return .045f;
        }
    }
}
