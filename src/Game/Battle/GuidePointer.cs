using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// Teaches somebody's first fight: a red arrow at the very thing to press, and a line that says why. Whoever skipped the
/// lesson is told at least what the golden bars are, until he has spent one, and then that no ring is like another.
/// </summary>
public sealed class GuidePointer : Node
{
    private const float ArrowWide = 44;
    private const float ArrowHigh = 56;

    /// <summary>Among what a newcomer has heard.</summary>
    private const string Bars = "Bars";
    private const string Ground = "Ground";

    private const float SecondsToRead = 2;

    /// <summary>Whoever has pointed at no ring by then knows at least that he could.</summary>
    private const float SecondsAtMost = 8;

    private readonly BattleScene scene;
    private readonly FightBar bar;
    private readonly Button leave;
    private readonly Node arrow = new Picture("effects/pointer") { Size = new(ArrowWide, ArrowHigh) };
    private readonly HintStrip strip = new();
    private bool wereBarsShown;
    private float secondsOfRings;

    public GuidePointer(BattleScene scene, FightBar bar, Button leave)
    {
        this.scene = scene;
        this.bar = bar;
        this.leave = leave;
        Fill = Fill.Both;
        Add(strip, arrow);
    }

    /// <summary>A hint of the lesson is on show.</summary>
    public bool IsSpeaking => Hint != 0 && strip.Visible;

    /// <summary>1 teaches to leap, 2 to strike, 3 to leave, 4 what moves are, 5 to change weapons; 0 says nothing.</summary>
    public int Hint { get; set; }

    protected override void OnFrame(float seconds)
    {
        var (at, words) = Stage.Panels.Top is null ? Find() : default;
        strip.Visible = arrow.Visible = at is not null;
        if (at is not { } point)
            return;

        strip.Text = words;
        secondsOfRings += words == BattleScreenTexts.HintRings ? seconds : 0;
        var bob = 5 * MathF.Sin((float)Stage.Time * 5);
        arrow.Position = new(point.X - (ArrowWide / 2), point.Y - ArrowHigh - 6 + bob);
        arrow.Rotation = 0;
        strip.Position = new(
            Math.Clamp(point.X - (strip.Area.Width / 2), 12, Math.Max(12, Bounds.Width - strip.Area.Width - 12)),
            point.Y - ArrowHigh - 20 - strip.Area.Height);
        if (Hint == 4 && words == HintOf(scene.Battle.HeroUnit!.Moves[0]))
            PointFromTheRight(bar.FirstMove, bob);
    }

    /// <summary>Above a move hang the weapons, and would seem to be meant.</summary>
    private void PointFromTheRight(Node node, float bob)
    {
        var edge = FromStage(node.ToStage(new(node.Bounds.Width, node.Bounds.Height / 2)));
        arrow.Position = new(edge.X + 6 + bob + ((ArrowHigh - ArrowWide) / 2), edge.Y - (ArrowHigh / 2));
        arrow.Rotation = MathF.PI / 2;
    }

    private (Vector2? At, string Words) Find()
    {
        var orders = scene.Orders;
        if (Hint == 3 && scene.IsPeaceful)
            return (Above(leave), BattleScreenTexts.HintLeave);

        // What is said on the field is more important than what one could know.
        if (Hint == 0 && scene.Field.IsAnybodySpeaking)
            return default;

        if (Hint == 0 && IsNewTo(Bars))
            return ShowBars();

        if (Hint == 0 && IsNewTo(Ground))
            return ShowRings();

        if (Hint is 0 or 3 || !orders.IsAwaited || scene.Battle.HeroUnit is not { } hero)
            return default;

        if (Hint == 1)
            return (Above(hero.ReachableAreas[0]), BattleScreenTexts.HintLeap);

        if (scene.Battle.Units.Find(unit => !unit.IsAllyOf(hero)) is not { } foe || scene.Field.Of(foe) is not { } figure)
            return (Above(bar.EndTurn), BattleScreenTexts.HintEndTurn);

        if (Hint == 4)
            return (Above(bar.FirstMove), HintOf(hero.Moves[0]));

        if (Hint == 5)
            return (Above(bar.SecondItem), BattleScreenTexts.HintWeapon);

        if (scene.PointedAt == foe)
            return default;

        if (orders.CanUseOn(foe))
            return (Above(figure), BattleScreenTexts.HintStrike);

        return (Above(hero.ReachableAreas.MinBy(foe.Area!.StepsTo)!), BattleScreenTexts.HintLeapCloser);
    }

    /// <summary>Not every move goes with what lies in the hand first.</summary>
    private static string HintOf(ActionSkill move)
    {
        var weapon = move.Bearer.Carried.OfType<Weapon>().FirstOrDefault(weapon => move.Fits(weapon.Style)) ?? move.Bearer.BareHand;
        return string.Format(BattleScreenTexts.HintMove, weapon.Style.Label().ToLowerInvariant());
    }

    /// <summary>Heirs know it from their parents.</summary>
    private bool IsNewTo(string lesson) =>
        !scene.IsPeaceful && scene.Hub.Life.Progress is { Lineage.RunCount: <= 1, Milestones.LessonsHeard: { } heard } && !heard.Contains(lesson);

    private (Vector2? At, string Words) ShowBars()
    {
        if (scene.Orders.IsAwaited)
        {
            wereBarsShown = true;
            return (Above(bar.Points), BattleScreenTexts.HintBars);
        }

        if (wereBarsShown)
            scene.Hub.Life.Progress.Milestones.LessonsHeard.Add(Bars);

        return default;
    }

    /// <summary>Points at the ring that does most for a blow, until the player has pointed at one himself.</summary>
    private (Vector2? At, string Words) ShowRings()
    {
        if (!scene.Orders.IsAwaited || scene.Battle.HeroUnit?.ReachableAreas.MaxBy(area => area.Ground.Attack) is not { } best)
            return default;

        if (secondsOfRings > (scene.PointedGround is null ? SecondsAtMost : SecondsToRead))
        {
            scene.Hub.Life.Progress.Milestones.LessonsHeard.Add(Ground);
            return default;
        }

        return (Above(best), BattleScreenTexts.HintRings);
    }

    private Vector2 Above(BattleArea area) => FromStage(scene.Field.ToStage(area.Centre - new Vector2(0, 14)));

    private Vector2 Above(Node node) => FromStage(node.ToStage(new(node.Bounds.Width / 2, 0)));

    private sealed class HintStrip : Row
    {
        private readonly Label label = new("", TextStyle.Button);

        public HintStrip()
        {
            Padding = new(22, 9);
            Add(label);
        }

        public string Text
        {
            set => label.Text = value;
        }

        protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
    }
}
