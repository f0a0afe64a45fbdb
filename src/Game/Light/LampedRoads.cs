/*
 * Draws drifting mist and lit lamps along the roads of the map. The constructor turns the roads
 * into two fixed arrays of points, and each draw fades them by the hour's light from the hub. Mist
 * goes down first, so the lamps shine over it.
 */
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// What dusk does to the roads of the map: the mist lies down on them, and a lamp at each shows that there is one.
/// The hero's own lamp keeps a little of it away.
/// </summary>
public sealed class LampedRoads : Node
{
    private const float FlameHeight = 17;
    private const float BankEvery = 48;
    private const float BankWidth = 210;
    private const float BankHeight = 92;
    private const float ClearAroundHero = 130;
    private const float Drift = 16;

    private readonly MainHub hub;
    private readonly Node hero;
    private readonly Vector2[] lamps;
    private readonly Vector2[] banks;

    public LampedRoads(MainHub hub, Node hero)
    {
        this.hub = hub;
        this.hero = hero;
        Fill = Fill.Both;
        var roads = hub.Life.Catalogues.Places.Roads;
        lamps = [.. roads.SelectMany(road => road.Lamps).Select(lamp => new Vector2(lamp.X, lamp.Y - FlameHeight))];
        banks = [.. roads.SelectMany(BanksOn)];
    }

    /// <summary>
    /// The 12 undoes the offset with which the token is placed, so this is the spot he stands on
    /// and not the lower edge of his picture.
    /// </summary>
    private Vector2 HeroAt => hero.Position + new Vector2(hero.Width / 2, hero.Height - 12);

    protected override void OnFrame(float seconds) => Lighting = hub.Daylight.Now.OnMist;

    protected override void Draw(Painter painter)
    {
        var light = hub.Daylight.Now;
        if (light.Mist > .01f)
            DrawMist(painter, light.Mist);

        if (light.Lamps < .01f)
            return;

        foreach (var lamp in lamps)
            Lamplight.Draw(painter, lamp, 1, light.Lamps);
    }

    private static IEnumerable<Vector2> BanksOn(Road road)
    {
        // Distance still to go to the next bank, carried over corners so that spacing stays even
        // along a bent road. On a first part 100 long, banks fall at 24 and 72; left is then 120,
        // and 20 remains for the next part.
        var left = BankEvery / 2;
        for (var i = 1; i < road.Line.Count; i++)
        {
            var from = new Vector2(road.Line[i - 1].X, road.Line[i - 1].Y);
            var way = new Vector2(road.Line[i].X, road.Line[i].Y) - from;
            var length = way.Length();
            for (; left < length; left += BankEvery)
                yield return from + (way * (left / length));

            left -= length;
        }
    }

    private void DrawMist(Painter painter, float strength)
    {
        var time = hub.Game.Settings.MotionOn ? (float)Stage.Time : 0;
        for (var i = 0; i < banks.Length; i++)
        {
            var bank = banks[i];
            // Nothing is drawn within about 45 units of the hero (.35 × 130), and full strength
            // returns at about 175.
            var near = Math.Clamp((Vector2.Distance(bank, HeroAt) / ClearAroundHero) - .35f, 0, 1);
            var size = new Vector2(BankWidth, BankHeight) * (.8f + (i % 5 * .1f));
            var at = bank + new Vector2(Drift * MathF.Sin((time * .3f) + (i * 1.9f)), 0) - (size / 2);
            painter.Picture("light/mist", new(at, size), Color.White * (strength * near));
        }
    }
}
