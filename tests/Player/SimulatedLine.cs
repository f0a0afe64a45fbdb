using Mistvale.Core;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Player;

/// <summary>A line of heroes without a window: each lives like <see cref="SimulatedLife"/>, and the heir goes on in another hall.</summary>
public sealed class SimulatedLine
{
    private const int LivesOfLearning = 4;

    private readonly LifeHost host;
    private readonly int seed;
    private readonly ScriptedPlayer player = new();

    private readonly bool takesLongRoad;

    public SimulatedLine(Catalogues catalogues, int seed, bool takesLongRoad = false)
    {
        (this.seed, this.takesLongRoad) = (seed, takesLongRoad);
        host = new LifeHost { Catalogues = catalogues, Prompts = player };
        Hero = Begin(null);
    }

    /// <summary>Whoever has the lamp, or has just handed it on.</summary>
    public SimulatedLife Hero { get; private set; }

    public Playthrough Life => Hero.Life;

    public LifeRecord Record { get; } = new();

    /// <summary>The heir goes on; answers no when nobody has the lamp in hand yet.</summary>
    public bool GoOn()
    {
        if (Hero.Succession is not { } succession)
            return false;

        Hero = Begin(succession);
        return true;
    }

    /// <summary>Goes on until so many ticks have passed since the line began.</summary>
    public void LiveUntil(int tick) => LiveUntil(_ => false, tick);

    /// <summary>Goes on until a hero has come so far, or until so many ticks have passed; answers whether he has.</summary>
    public bool LiveUntil(Func<Playthrough, bool> reached, int tick)
    {
        while (!reached(Life))
        {
            if (Life.Progress.Calendar.TicksTotal >= tick)
                return false;

            GoOn();
            Hero.LiveOn();
        }

        return true;
    }

    /// <summary>From the third life on, the valley is full-grown.</summary>
    private SimulatedLife Begin(SuccessionState? succession)
    {
        var creation = new HeroCreation(host, succession, seed);
        creation.TakesLongRoad = takesLongRoad;
        creation.FullGrowth = creation.LifeNumber > LivesOfLearning;
        creation.Faction = FactionIds.Main[(seed + creation.LifeNumber - 1) % FactionIds.Main.Count];
        foreach (var talent in creation.Talents.Offers.OrderByDescending(talent => SimulatedLife.WorthOf(talent.Kind)).Take(creation.TalentLimit).ToList())
            creation.Toggle(talent);

        var life = creation.Begin()!;
        var next = new SimulatedLife(life, player, Record);
        life.BeginStory();
        return next;
    }
}
