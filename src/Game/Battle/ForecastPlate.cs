/*
 * Foretell drives the plate: it takes the unit pointed at, asks the orders for a blow or a remedy,
 * and hides the plate when neither comes back or the field is telling something of that figure.
 * Otherwise it fills up to three labels and moves the plate to where it covers least. A blow goes
 * before a remedy, and a target out of reach gets advice instead of numbers. The words are written
 * again when the target, the forecast or the advice changes, but the place is sought on each
 * showing.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What would happen to the one whom the player points at: how likely a blow lands, about what it takes, and what else it does.</summary>
public sealed class ForecastPlate : Column
{
    private const float Gap = 6;
    private const float Widest = 250;

    private readonly BattleScene scene;
    private readonly Label first = new("", TextStyle.Button);
    private readonly Label second = new("", TextStyle.Note);
    private readonly Label third = new("", TextStyle.Second) { Align = Align.Centre };
    /// <summary>
    /// What the labels were last written for. Blow holds a forecast or a remedy as a plain object,
    /// so it is compared by reference: another object with equal numbers still causes a rewrite.
    /// </summary>
    private (BattleUnit? Unit, object? Blow, string Way) shown;

    public ForecastPlate(BattleScene scene)
    {
        this.scene = scene;
        Align = Align.Centre;
        Padding = new(12, 3, 12, 4);
        Visible = false;
        Add(first, second, third);
    }

    /// <summary>Looks anew at whom the player points, and stands where it hides nobody's face.</summary>
    public void Foretell()
    {
        var unit = scene.PointedAt;
        var figure = scene.Field.Of(unit);
        // Without a figure both blow and remedy stay null, so the plate hides. The figure! and
        // unit! further down rely on that.
        var blow = figure is null ? null : scene.Orders.Foresee(unit!);
        var isReached = unit is not null && scene.Orders.CanUseOn(unit);
        var remedy = figure is null ? null : scene.Orders.RemedyFor(unit!);
        Visible = (blow is not null || remedy is not null) && !scene.Field.IsTelling(figure!);
        if (!Visible)
            return;

        // The advice is part of the comparison, since spending a bar can change it while unit and
        // forecast stay the same.
        var now = (unit, (object?)blow ?? remedy, isReached ? "" : WayThere);
        if (now != shown)
        {
            shown = now;
            if (!isReached)
                Refuse(shown.Way, unit!);
            else if (blow is not null)
                Write(blow, unit!);
            else
                Write(unit!, remedy!);
        }

        // Done even when the words are unchanged, for the figure or its neighbours may have moved.
        Position = FindRoom(figure!);
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Plate, Bounds);

    /// <summary>
    /// The first case that fits wins, so being hemmed in outweighs the rest. The last bar counts
    /// only with a weapon in use; any other item falls through to the advice about leaping.
    /// </summary>
    private string WayThere =>
        scene.Orders.IsHemmedIn ? BattleScreenTexts.NoWayCloser
        : scene.Orders is { Item: Weapon, IsLastBar: true } ? WithTheLastBar(scene.PointedAt!)
        : scene.Orders.IsLongWay ? BattleScreenTexts.LeapTwice
        : BattleScreenTexts.LeapCloser;

    /// <summary>Whoever spends it on a leap is struck before he strikes: it is wiser to shoot, or to let them come, if they do.</summary>
    private string WithTheLastBar(BattleUnit foe) =>
        scene.Orders.IsInRange(foe) ? BattleScreenTexts.StrikeFromHere
        : HeroOrders.ComesByItself(foe) ? BattleScreenTexts.LetThemCome
        : BattleScreenTexts.LeapIntoTheirTurn;

    /// <summary>
    /// Serves blows and remedies alike, and leaves out chance and damage.
    /// </summary>
    private void Refuse(string way, BattleUnit unit)
    {
        first.Text = BattleScreenTexts.TooFar;
        Explain(way, unit.IsTreasureBearer ? BattleScreenTexts.Jar : "");
    }

    /// <summary>
    /// IsEnough is asked first. Without it, at 20 hp, a damage of 20 says it may be the end and
    /// gives the chance alone, while 19 gives the chance and about how much.
    /// </summary>
    private void Write(BlowForecast blow, BattleUnit unit)
    {
        var hp = unit.Hp;
        first.Text = blow.IsEnough ? string.Format(BattleScreenTexts.ForecastOfTheEnd, blow.Chance)
            : blow.Damage >= hp ? string.Format(BattleScreenTexts.MayBeTheEnd, blow.Chance)
            : string.Format(BattleScreenTexts.Forecast, blow.Chance, BlowForecast.About(blow.Damage));
        // For a treasure bearer the words about the jar replace all the others, answer and graze
        // included.
        Explain(WordsFor(blow), unit.IsTreasureBearer ? AboutTheJar(blow, hp) : BesidesOf(blow, hp));
    }

    /// <summary>
    /// A remedy with a HealPercent that heals shows the amount first and its name below. With
    /// HealPercent 0 the second line is hidden and the effect goes into the third.
    /// </summary>
    private void Write(BattleUnit unit, Remedy remedy)
    {
        var healing = unit.Foresee(remedy);
        first.Text = !unit.GainsBy(remedy) ? BattleScreenTexts.RemedyGivesNothing : healing > 0 ? string.Format(BattleScreenTexts.RemedyGives, healing) : remedy.Name;
        Explain(remedy.HealPercent == 0 ? "" : remedy.Name, remedy.HealPercent == 0 ? remedy.Effect : "");
    }

    /// <summary>
    /// An empty text hides its label. Besides of 31 characters gets the widest width, 30 does not.
    /// </summary>
    private void Explain(string note, string besides)
    {
        (second.Text, third.Text) = (note, besides);
        second.Visible = note != "";
        third.Visible = besides != "";
        third.Width = besides.Length > 30 ? Widest : 0;
    }

    /// <summary>Over the head where that is free, else as close by as can be.</summary>
    private Vector2 FindRoom(FigureView figure)
    {
        var size = Area.Size;
        // Side is half the face plus half the plate: with a face of 40 and a plate of 200 it is
        // 120, which puts the plate's near edge 20 from top.X, before the gap.
        var (top, feet, side) = (figure.Top, figure.Feet, (figure.Face.Width + size.X) / 2);
        // In order of preference. X is the middle of the plate, Y its upper edge.
        ReadOnlySpan<Vector2> places =
        [
            new(top.X, top.Y - size.Y - Gap),
            new(top.X + (size.X / 3), top.Y - size.Y - Gap),
            new(top.X - (size.X / 3), top.Y - size.Y - Gap),
            new(top.X + side + Gap, top.Y + Gap),
            new(top.X - side - Gap, top.Y + Gap),
            new(feet.X, feet.Y - (size.Y / 2)),
        ];
        var (best, least) = (Vector2.Zero, float.MaxValue);
        var window = scene.Field.Window;
        foreach (var place in places)
        {
            // Judged after it is pushed into the window, as that may shove it onto a face. The
            // plate must not be wider than the window, or Clamp throws.
            var box = new Box(new(Math.Clamp(place.X - (size.X / 2), window.X, window.Right - size.X), Math.Max(place.Y, window.Y)), size);
            var hidden = scene.Field.HiddenBy(box);
            // Strictly less, so the earlier place wins a tie.
            if (hidden < least)
                (best, least) = (box.Place, hidden);
        }

        return best;
    }

    /// <summary>
    /// An empty result for a blow without a move hides the second line.
    /// </summary>
    private static string WordsFor(BlowForecast forecast) =>
        forecast.Move.Id == SkillId.None ? ""
        : forecast.Strikes > 1 ? string.Format(BattleScreenTexts.WithMoveTimes, forecast.Move.Name, forecast.Strikes)
        : string.Format(BattleScreenTexts.WithMove, forecast.Move.Name);

    /// <summary>Whom else it hits, what may come between, and what the weapon is known for.</summary>
    private string BesidesOf(BlowForecast forecast, int hp)
    {
        // Listed in reading order. Among several others the count and the highest damage are told:
        // 4, 7 and 5 give 3 and about 7. A graze takes the place of the side effect.
        var parts = new List<string?>
        {
            AnswerTo(forecast),
            forecast.IsCritical ? BattleScreenTexts.LikelyPerfect : null,
            forecast.StumbleChance > 0 ? string.Format(BattleScreenTexts.MayStumble, forecast.StumbleChance) : null,
            forecast.Others.Count switch
            {
                0 => null,
                1 => string.Format(BattleScreenTexts.HitsOneMore, BlowForecast.About(forecast.Others.Values.First())),
                _ => string.Format(BattleScreenTexts.HitsMore, forecast.Others.Count, BlowForecast.About(forecast.Others.Values.Max())),
            },
            forecast.Softeners.Count > 0 ? string.Format(BattleScreenTexts.Softens, TextList.Join(forecast.Softeners)) : null,
            forecast.LuckySofteners.Count > 0 ? string.Format(BattleScreenTexts.MaySoften, TextList.Join(forecast.LuckySofteners)) : null,
            AfterAMiss(forecast, hp) ?? forecast.SideEffect,
        };
        // OfType drops the nulls, so they leave no stray spaces.
        return string.Join(' ', parts.OfType<string>());
    }

    /// <summary>It looks like one more foe, and takes longer than all of them.</summary>
    private static string AboutTheJar(BlowForecast forecast, int hp) => hp > 2 * forecast.Damage
        ? string.Format(BattleScreenTexts.JarTakesLong, hp / Math.Max(1, forecast.Damage))
        : BattleScreenTexts.Jar;

    /// <summary>Some strike back, and a few of them do so as they fall.</summary>
    private string? AnswerTo(BlowForecast forecast) => forecast.Answer switch
    {
        0 => null,
        var answer when answer >= scene.Battle.HeroUnit!.Hp => string.Format(BattleScreenTexts.AnswerFells, forecast.AnswerWith),
        var answer => string.Format(BattleScreenTexts.Answer, BlowForecast.About(answer), forecast.AnswerWith),
    };

    /// <summary>Nothing softens what an arrow scratches in passing.</summary>
    private static string? AfterAMiss(BlowForecast forecast, int hp) => forecast.Graze switch
    {
        0 => null,
        var graze when graze >= hp => BattleScreenTexts.GrazeEnds,
        var graze when graze > forecast.Damage => string.Format(BattleScreenTexts.GrazesPast, BlowForecast.About(graze)),
        var graze => string.Format(BattleScreenTexts.Grazes, BlowForecast.About(graze)),
    };
}
