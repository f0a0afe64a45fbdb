/*
 * Looks for fights that never end, by sending a fresh hero into a random kind of battle for each
 * seed. Run goes through the seeds one after the other with one host and one scripted player for
 * all. For each, Visit lets NewLife make the hero and his world, lets Choose pick and prepare the
 * place, and steps the battle under automatic command until it is over or has taken too many
 * steps. Endless fights are collected and reported at the end, but an exception stops the whole
 * run.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>
/// Heroes of all levels and factions go to any place of the valley for any kind of fight, and are left to themselves
/// until they have lost, won or seen enough.
/// </summary>
internal sealed class VisitTrials(LifeHost host, ScriptedPlayer player)
{
    /// <summary>
    /// Counted in rounds: a fight that gets past round 40 is left and is no fault. The limit on
    /// steps catches those whose rounds stop advancing.
    /// </summary>
    private const int Enough = 40;
    private const int TooManySteps = 200_000;

    private static readonly BattleKind[] Kinds =
    [
        BattleKind.PlaceVisit, BattleKind.HeldPlace, BattleKind.ContestedPlace, BattleKind.Ambush, BattleKind.FactionAssault,
        BattleKind.DuelSeries, BattleKind.FreeForAll, BattleKind.MarkedUnit, BattleKind.Bounty, BattleKind.OutcastsSeat, BattleKind.Guided,
    ];

    private readonly List<string> faults = [];

    public static int Run(int count)
    {
        var player = new ScriptedPlayer();
        var trials = new VisitTrials(new LifeHost { Catalogues = Catalogues.Load(), Prompts = player }, player);
        // Seeds run from 0, so a larger count repeats the smaller run and adds to it.
        for (var seed = 0; seed < count; seed++)
            trials.Visit(seed);

        Console.WriteLine($"{count} visits all over the valley, {trials.faults.Count} of them without an end.");
        trials.faults.ForEach(Console.WriteLine);
        return trials.faults.Count > 0 ? 1 : 0;
    }

    private void Visit(int seed)
    {
        var random = new RandomSource(seed);
        var life = NewLife(random, seed);
        var (place, kind) = Choose(life, random);
        life.Progress.CurrentPlace = place;
        // Put together before the battle starts, so that a fault at any later point can name the
        // seed, the kind and the place.
        var what = $"seed {seed}: {kind} at {place}, rank {life.Hero.Rank} of {life.Hero.Faction}";
        try
        {
            BattleData.StartBattle(life, place, kind);
            var battle = life.Battle.Data;
            // A visit is also over when other battle data has taken the place of what it began
            // with, or when the field is clear and the battle waits for a command. Nobody here
            // would give that command, so the loop leaves and ends the battle itself.
            bool IsOver() => life.Battle.Data != battle || life.Battle.HasEnded || life.Battle.Round > Enough
                || (life.Battle.IsFieldClear && life.Battle.AwaitsCommand);
            for (var step = 0; !IsOver(); step++)
            {
                if (step > TooManySteps)
                {
                    faults.Add(what);
                    return;
                }

                player.Listen(life.Dialogue);
                life.Battle.Step();
                life.Battle.SetAuto(true);
            }

            life.Battle.EndBattle();
        }
        catch (Exception fault)
        {
            // The wrapper adds the seed to the message, which is what one needs to see the same
            // visit again; the cause stays inside.
            throw new InvalidOperationException(what, fault);
        }
    }

    private Playthrough NewLife(RandomSource random, int seed)
    {
        var faction = random.Pick<string>([.. FactionIds.Main, FactionIds.Outcasts, FactionIds.Founded])!;
        // The hero is created in a main faction even when he is meant for the outcasts or the
        // founded one. He changes over below, once the factions have been generated.
        var home = FactionRegistry.IsMainFaction(faction) ? faction : FactionIds.CopperToll;
        var hero = host.Catalogues.UnitsFor(new LifeTerms()).Create("unit.vey", home);
        hero.IsHero = true;
        hero.LevelUpTo(random.Next(1, GameConstants.MaxLevel + 1));
        var life = new Playthrough(host, new SaveData { Hero = hero, Seed = seed }, new RandomSource(seed));
        new FactionGenerator(life).Generate();
        life.Factions.BuildAllLibraries();
        if (home != faction)
            life.Factions.TransferMember(hero, faction);

        // Set after the transfer, so the drawn rank is the one he goes into battle with.
        hero.Rank = random.Next(GameConstants.TopRank + 1);
        return life;
    }

    private static (string Place, BattleKind Kind) Choose(Playthrough life, RandomSource random)
    {
        var kind = random.Pick(Kinds);
        string Site() => random.Pick([.. life.Map.Places.Where(place => place.Kind == PlaceKind.Site)])!.Id;
        // Leaves out the hero's own faction. For a hero outside the main factions, any of them can
        // be the rival.
        string Rival() => random.Pick([.. FactionIds.Main.Where(faction => faction != life.Hero.Faction)])!;

        // For an assault the place is the id of a faction, not that of a place on the map.
        var place = kind switch
        {
            BattleKind.PlaceVisit => random.Pick([.. life.Map.Places])!.Id,
            BattleKind.HeldPlace or BattleKind.ContestedPlace => Site(),
            BattleKind.FactionAssault => Rival(),
            BattleKind.DuelSeries => PlaceIds.NoonStone,
            BattleKind.FreeForAll => PlaceIds.AnvilFair,
            BattleKind.MarkedUnit => PlaceIds.MagpieWood,
            BattleKind.Bounty => PlaceIds.BountyBarn,
            BattleKind.OutcastsSeat => PlaceIds.SnuffedHall,
            BattleKind.Guided => PlaceIds.PracticeYard,
            _ => PlaceIds.Roadside,
        };

        // Only held and contested places are changed. Their owner is never the hero's faction, but
        // the attacker, who merely has to differ from the owner, may be.
        var state = life.Territory.StateOf(place);
        if (kind is BattleKind.HeldPlace or BattleKind.ContestedPlace)
            state.Owner = Rival();
        if (kind == BattleKind.ContestedPlace)
            state.Attacker = random.Pick([.. FactionIds.Main.Where(faction => faction != state.Owner)]);

        return (place, kind);
    }
}
