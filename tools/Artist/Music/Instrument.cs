using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Everything that the valley makes music on: wood, gut, breath and a little bronze.</summary>
internal abstract class Instrument
{
    /// <summary>Samples a second, as the music is stored.</summary>
    public const int Rate = 48000;

    private static readonly Dictionary<string, Func<Instrument>> Shelf = new()
    {
        ["zither"] = () => new PluckedString(ring: 4.6, softness: .45),
        ["lute"] = () => new PluckedString(ring: 3, softness: .8),
        ["bass"] = () => new PluckedString(ring: 3.4, softness: 1),
        ["flute"] = () => new Flute(),
        ["bow"] = () => new Fiddles(),
        ["bell"] = () => new SmallBell(),
        ["drum"] = () => new FrameDrum(),
    };

    /// <summary>One breath or one stroke of the bow carries several notes.</summary>
    public virtual bool Sings => false;

    /// <summary>How far a hand misses the beat, beside the others.</summary>
    public virtual double Looseness => 1;

    public static Instrument Take(string name) =>
        Shelf.TryGetValue(name, out var make) ? make() : throw new FormatException($"Nobody built a {name}.");

    /// <summary>Notes that belong together: one for whoever strikes, all of a breath for whoever sings.</summary>
    public abstract float[] Play(IReadOnlyList<Touch> notes, RandomSource dice);

    /// <summary>The share by which a value follows another in each sample, so that it keeps what lies below a pitch.</summary>
    public static double Below(double hertz) => 1 - Math.Exp(-Math.Tau * hertz / Rate);

    /// <summary>How much is left after a number of samples of what dies away in so many seconds.</summary>
    protected static double Left(double samples, double seconds) => Math.Pow(10, -3 * samples / (Rate * seconds));
}
