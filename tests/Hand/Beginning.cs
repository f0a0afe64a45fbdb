using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Hand;

/// <summary>The life that a hand finds: who the hero is, and in what straits.</summary>
internal static class Beginning
{
    public const string Newcomer = "newcomer";

    private const int TopLevel = GameConstants.MaxLevel;
    private const int MostLives = 6;
    private const int StrengthOfLegends = 20_000;

    private static readonly (string Name, Action<Playthrough> Become)[] Heroes =
    [
        ("member", ReadOn),
        ("leader", Lead),
        ("founder", life => Join(life, FactionIds.Founded, rank: life.Random.Next(2, GameConstants.TopRank + 1), EventIds.SevenPromises)),
        ("one of the Unlit", BeUnlit),
        ("late heir", BeLate),
        ("heir", _ => { }),
    ];

    private static readonly (string Name, Action<Playthrough> Come)[] Straits =
    [
        ("at ease", _ => { }),
        ("under siege", Besiege),
        ("about to hand on the lamp", life => life.Progress.Milestones.SuccessionPaid = true),
        ("in the middle of the journey", Travel),
        ("between two bouts of a hall on the journey", ChallengeAHall),
        ("in the arena of the journey", GoToTheArena),
        ("after the victory", life => life.Progress.Milestones.Victory = true),
        ("stronger than anybody", BeStrong),
        ("before the last door", StandBeforeTheEnd),
    ];

    private static readonly (string Name, Action<Playthrough> Pack)[] Packs =
    [
        ("his own things", _ => { }),
        ("nothing at all", EmptyStores),
        ("three of everything", FillBags),
    ];

    /// <summary>Every eighth hand is a newcomer's: it finds nothing at all, or a hero on his first evening.</summary>
    /// <returns>What to call that life.</returns>
    public static string Write(string folder, Catalogues tables, int seed)
    {
        var dice = RandomSource.From(seed, Heroes.Length);
        if (seed % 16 == 0)
            SetOut(folder, SampleLife.HostOf(folder, tables, new ScriptedPlayer()), succession: null, dice, _ => { });

        if (seed % 8 == 0)
            return Newcomer;

        var (who, become) = Heroes[seed % Heroes.Length];
        var (how, come) = dice.Pick(Straits);
        var (what, pack) = dice.Pick(Packs);
        var level = dice.Next(3, TopLevel + 1);
        var life = SampleLife.Write(folder, tables, dice.Pick(FactionIds.Main)!, seed, level, Prepare);
        for (var lives = who == "heir" ? dice.Next(1, MostLives) : 0; lives > 0; lives--)
            life = HandOn(folder, tables, dice, lives == 1 ? Prepare : _ => { });

        return $"{who} of level {life.Hero.Level} {how}, with {what}";

        void Prepare(Playthrough life)
        {
            life.Progress.CurrentPlace = dice.Pick(life.Map.Places)!.Id;
            become(life);
            come(life);
            pack(life);
            life.Progress.Calendar.TicksElapsed += dice.Next(GameConstants.TicksPerYear);
        }
    }

    /// <summary>Somebody takes the lamp, as the game has it, and finds what was left to him.</summary>
    private static Playthrough HandOn(string folder, Catalogues tables, RandomSource dice, Action<Playthrough> prepare)
    {
        var player = new ScriptedPlayer();
        var host = SampleLife.HostOf(folder, tables, player);
        var life = new SaveSlot(host).Load().Life!;
        if (life.Factions.Children.Count == 0)
            life.Factions.AddChild(new Birth(life, dice.Pick(life.Factions.Factions[0].Members)!).Child);

        SuccessionState? heritage = null;
        life.HandedOver += state => heritage = state;
        (life.Progress.Milestones.SuccessionEarned, life.Progress.Milestones.SuccessionPaid) = (true, life.RankToHandOver is not null);
        life.BeginSuccession();
        player.Listen(life.Dialogue);

        return SetOut(folder, host, heritage, dice, heir =>
        {
            heir.Progress.Milestones.OpeningStoryPending = dice.Next(2) == 0;
            heir.Hero.LevelUpTo(dice.Next(1, TopLevel));
            heir.Hero.Rank = dice.Next(GameConstants.TopRank);
            if (!heir.Progress.Milestones.OpeningStoryPending)
                ReadOn(heir);

            prepare(heir);
        });
    }

    private static Playthrough SetOut(string folder, LifeHost host, SuccessionState? succession, RandomSource dice, Action<Playthrough> prepare)
    {
        var creation = new HeroCreation(host, succession, dice.Next(1 << 20)) { Faction = dice.Pick(FactionIds.Main)!, FullGrowth = true };
        creation.Toggle(creation.Talents.Offers[0]);
        var life = creation.Begin()!;
        prepare(life);
        life.Close();
        host.Profile.Save(folder, host.Log);
        return life;
    }

    /// <summary>Somewhere in the story of this age, on one road or the other, and with an errand for whoever asks.</summary>
    private static void ReadOn(Playthrough life)
    {
        ForgetStory(life);
        var (dice, tasks, events) = (life.Random, life.Progress.Tasks, life.Catalogues.Events);
        tasks.TakesLongRoad = dice.Next(2) == 0;
        tasks.StoryPosition = dice.Next(events.Story.For(StorySchedule.AgeOf(life.Progress.Lineage.RunCount), tasks.TakesLongRoad).Count);
        foreach (var tale in Tales.All.Take(dice.Next(Tales.All.Count)))
            new Tales(life).NoteEnd(tale, dice.Next(3));

        var player = new ScriptedPlayer();
        life.Events.Build(life.Events.NextStoryEvent(), fileDirectly: true);
        player.Listen(life.Dialogue);
        life.Events.Build(dice.Pick([.. events.Kinds.Where(kind => kind.Givers.Count > 0)])?.Id, fileDirectly: true);
        player.Listen(life.Dialogue);
    }

    private static void ForgetStory(Playthrough life)
    {
        if (life.Events.StoryEvent is { } step)
            life.Events.RemoveEvent(step);
    }

    private static void Lead(Playthrough life)
    {
        life.Hero.Rank = GameConstants.TopRank;
        life.Factions.RerankPlayerFactionAsLeader();
        ReadOn(life);
    }

    private static void Join(Playthrough life, string faction, int rank, string story)
    {
        ForgetStory(life);
        life.Factions.EnsureFaction(faction);
        life.Factions.TransferMember(life.Hero, faction);
        life.Hero.Rank = rank;
        life.Events.Build(story, fileDirectly: true);
        life.Dialogue.Clear();
    }

    /// <summary>Without friends, and with people tied up behind the cart.</summary>
    private static void BeUnlit(Playthrough life)
    {
        Join(life, FactionIds.Outcasts, rank: 1, EventIds.WithoutALamp);
        life.Factions.Friends.Clear();
        life.Progress.Means.Captives.AddRange(life.Factions.Factions[0].Members.Take(life.Progress.Seed % 3).Select(unit => unit.Id));
    }

    private static void BeLate(Playthrough life)
    {
        life.Progress.Lineage.RunCount = 9;
        life.Progress.Milestones.Victory = life.Progress.Seed % 2 == 0;
        ReadOn(life);
    }

    /// <summary>Somebody was telling of it when the game was closed, and a table of prizes is laid.</summary>
    private static void Travel(Playthrough life)
    {
        life.Progress.Party.IsBeingTold = true;
        life.Progress.Party.PrizeHall = life.Random.Pick(life.Catalogues.Route.Halls)!.Id;
    }

    private static void ChallengeAHall(Playthrough life)
    {
        var hall = life.Random.Pick(life.Catalogues.Route.Halls)!;
        (life.Progress.Party.IsBeingTold, life.Progress.Party.HallBout) = (true, life.Random.Next(1, hall.Bouts.Count + 1));
        life.Party.Team.PlaceName = hall.Id;
        life.Progress.Party.ClearedGroups.Remove(hall.Id);
    }

    private static void GoToTheArena(Playthrough life)
    {
        var party = life.Progress.Party;
        (party.IsBeingTold, party.BestSeriesStage, party.SeriesStage) = (true, life.Random.Next(12), life.Random.Next(2));
        party.AddCoins(life.Random.Next(5000));
        life.Party.Team.PlaceName = life.Catalogues.Route.Stops.First(stop => stop.Kind == RouteStopKind.Arena).Id;
    }

    private static void BeStrong(Playthrough life) =>
        life.Hero.SetCoreStats(new CoreStats(10 * StrengthOfLegends, StrengthOfLegends, StrengthOfLegends, 2000, 100));

    /// <summary>Nobody is left to guard the Snuffed Hall, and whoever goes there wins.</summary>
    private static void StandBeforeTheEnd(Playthrough life)
    {
        life.Progress.Milestones.Victory = true;
        life.Progress.Lineage.SeatGuardsLeft = 0;
        BeStrong(life);
    }

    private static void EmptyStores(Playthrough life)
    {
        foreach (var stock in Enum.GetValues<Stock>())
            life.Progress.Stocks.Add(stock, -life.Progress.Stocks[stock]);

        foreach (var list in (List<Items.Item>[])[life.Hero.Inventory.Bag, life.Hero.Inventory.Store, life.Hero.Inventory.Consumables])
            list.Clear();
    }

    private static void FillBags(Playthrough life)
    {
        var things = life.Catalogues.Items;
        foreach (var bags in (Items.Inventory[])[life.Hero.Inventory, life.Party.Team.Inventory])
        {
            foreach (var id in things.All.Select(item => item.Id).Concat(life.Catalogues.Events.LostBooks))
                bags.AddById(things, id, 3);
        }

        while (life.Progress.Gear.Pieces.Count < life.Progress.Gear.Capacity)
            life.Progress.AddGear(Items.GearFactory.Roll(life.Random.Next(1, 5), life.Random));
    }

    private static void Besiege(Playthrough life)
    {
        life.Progress.Lineage.SpecialStage = Territory.StageOfSieges;
        life.Sieges.Draw();
        life.Progress.CurrentPlace = life.Territory.BesiegedPlace?.Id ?? life.Progress.CurrentPlace;
    }
}
