using Mistvale.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the ground does where the player points. It stands in the sky, for a tip would lie over the very thing it tells about.</summary>
public sealed class GroundNote : Column
{
    private const float Delay = .35f;
    private const float Wide = 540;
    private const float BelowBanner = 8;
    private const float BesideLesson = 12;

    private readonly BattleScene scene;
    private readonly GuidePointer guide;
    private readonly Label text = new("", TextStyle.Second) { Colour = Palette.Ink, Align = Align.Centre };
    private readonly Label use = new("", TextStyle.Note) { Colour = Palette.Blue, Align = Align.Centre };
    private readonly Attention attention = new();
    private BattleArea? shown;
    private float rested;

    public GroundNote(BattleScene scene, GuidePointer guide)
    {
        this.scene = scene;
        this.guide = guide;
        Anchor = Anchor.Top;
        Margin = new(0, 84, 0, 0);
        Padding = new(18, 5, 18, 7);
        Align = Align.Centre;
        Width = Wide;
        Opacity = 0;
        text.Fill = Fill.Width;
        Add(text, use);
    }

    /// <summary>In peace the signs of the houses hang there, and nobody asks what the ground does to a blow.</summary>
    private bool IsUnderSigns => scene.IsPeaceful && scene.Battle.Areas.Any(area => area.Service != AreaService.None);

    /// <summary>What has just happened is read first: it goes by, and the ground stays.</summary>
    private bool IsUnderNotice => Stage.Notices.Children.Any(notice => notice.ToStage(Vector2.Zero).Y < ToStage(Bounds.Size).Y);

    /// <summary>Whoever lets the hero fight alone watches, and wants the field to himself.</summary>
    private bool IsOnlyWatched => !scene.IsPeaceful && scene.Battle.Auto.IsOn;

    /// <summary>A newcomer reads both: what he is taught, and why he can't leap there.</summary>
    private float RoomForLesson => !scene.IsPeaceful && scene.Hub.Frame.Tray.Lesson is { IsSpeaking: true } lesson
        ? Math.Max(0, ((Stage.Size.X + Wide) / 2) + BesideLesson - lesson.ToStage(Vector2.Zero).X)
        : 0;

    /// <summary>What draws near is told in one line or two.</summary>
    private float RoomForBanner => scene.Hub.Frame.Banner is { Visible: true } banner
        ? Math.Max(0, banner.ToStage(banner.Bounds.Size).Y + BelowBanner - Margin.Top)
        : 0;

    protected override void OnFrame(float seconds)
    {
        var now = !attention.IsOn(scene.PointedGround, Stage.Pointer) || guide.IsSpeaking || IsUnderSigns || IsUnderNotice || IsOnlyWatched ? null : scene.PointedGround;
        if (now != shown)
        {
            shown = now;
            rested = 0;
            if (now is not null)
                text.Text = $"[b]{now.Ground.Name}.[/] {now.Ground.Description}";
        }

        rested += seconds;
        if (now is not null && rested >= Delay)
            use.Text = UseOf(now);

        // Its left end stays where it is, for beside it stands what happens in the fight.
        Width = Wide - RoomForLesson;
        Position = new(-RoomForLesson / 2, RoomForBanner);
        Opacity = Math.Clamp(Opacity + ((now is not null && rested >= Delay ? seconds : -seconds) * 8), 0, 1);
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Plate, Bounds);

    private string UseOf(BattleArea area) =>
        scene.Battle.HeroUnit?.Area == area ? BattleScreenTexts.StandsHere
        : scene.IsPeaceful ? BattleScreenTexts.WalkHere
        : !scene.Orders.IsAwaited ? BattleScreenTexts.NotYourTurn
        : scene.Orders.CanLeapTo(area) ? LeapOf(scene.Battle.HeroUnit!.Status)
        : area.IsFull ? BattleScreenTexts.NoRoom
        : WhoBars(area) is { } guard ? string.Format(BattleScreenTexts.BarsTheWay, guard.IsCovered ? BattleScreenTexts.Stranger : guard.Unit.DisplayName)
        : BattleScreenTexts.TooFarToLeap;

    /// <summary>Whoever hobbles or is confused can't rely on his feet.</summary>
    private static string LeapOf(StatusEffects leaper) => BattleScreenTexts.LeapHere
        + (leaper.MoveFailChance > 0 ? ' ' + string.Format(BattleScreenTexts.MayStumble, leaper.MoveFailChance) : "")
        + (leaper.StrayChance > 0 ? ' ' + string.Format(BattleScreenTexts.MayStray, leaper.StrayChance) : "");

    /// <summary>The foe between the hero and ground that is near enough.</summary>
    private BattleUnit? WhoBars(BattleArea area) =>
        scene.Battle.HeroUnit is { Area: { } from } hero && from.StepsTo(area) == 2
            ? from.Neighbours.Where(link => link.IsLink && link.Neighbours.Contains(area)).SelectMany(link => link.Units).FirstOrDefault(unit => !unit.IsAllyOf(hero))
            : null;
}
