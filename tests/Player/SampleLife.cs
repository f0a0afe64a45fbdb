/*
 * Builds a playthrough that looks long lived and saves it into a data folder, so that screens have
 * something to show. The short Write fixes faction and seed and hands the long one a callback for
 * place and hour. The long Write creates a hero on a host that answers without a screen, then lets
 * private steps fill the same Playthrough in turn, nearly all amounts scaling with the level. The
 * steps share life.Random, so adding, dropping or reordering a draw changes what later ones roll.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Player;

/// <summary>A later life with full hands, to look at screens with.</summary>
public static class SampleLife
{
    private const int LevelsPerRank = 15;

    /// <summary>
    /// The length of this list sets how many children Befriend makes; another name also needs a
    /// unit template with the next number, such as unit.vey-child-4.
    /// </summary>
    private static readonly string[] ChildrensNames = ["Pebble", "Sorrel", "Wick"];

    /// <summary>Writes its save into a data folder.</summary>
    /// <param name="hour">From midnight; every life begins at the ninth.</param>
    public static int Write(string folder, int level, string place, int hour)
    {
        var life = Write(folder, Catalogues.Load(), FactionIds.QuietLedger, seed: 7, level, life =>
        {
            life.Progress.CurrentPlace = place;
            // The remainder keeps the clock within a single day, so a late hour wraps round
            // instead of running into the next one.
            life.Progress.Calendar.TicksElapsed = (hour + 3) % GameConstants.TicksPerDay;
        });
        Console.WriteLine($"{life.Hero}, level {life.Hero.Level}, waits in {folder}");
        return 0;
    }

    /// <param name="prepare">Gives it what else it needs before it is saved.</param>
    public static Playthrough Write(string folder, Catalogues tables, string faction, int seed, int level, Action<Playthrough> prepare)
    {
        var player = new ScriptedPlayer();
        var host = HostOf(folder, tables, player);
        var creation = new HeroCreation(host, seed: seed) { Faction = faction };
        creation.Toggle(creation.Talents.Offers[0]);
        var life = creation.Begin()!;
        // Growing up comes before Promise, which chooses its jobs by the hero's rank.
        GrowUp(life, level);
        Pack(life, level);
        Befriend(life);
        Promise(life, player);
        Compete(life, level);
        Travel(life, level);
        life.Progress.Milestones.OpeningStoryPending = false;
        // The callback runs after all the steps, so its values win over theirs, and before Close
        // and Save, so that they are kept.
        prepare(life);
        life.Close();
        host.Profile.Save(folder, host.Log);
        return life;
    }

    /// <summary>Whoever plays with this data folder, and answers without a screen.</summary>
    public static LifeHost HostOf(string folder, Catalogues tables, ScriptedPlayer player)
    {
        var log = new NoLog();
        var profile = Profile.Load(folder, log);
        profile.EnsureAccount(null);
        return new LifeHost
        {
            Catalogues = tables,
            Prompts = player,
            Profile = profile,
            Saves = new SaveStore(Path.Combine(folder, "saves"), Configuration.Load().SaveKey, log),
        };
    }

    /// <summary>The party has been on the road for as long as the hero has been in the valley.</summary>
    private static void Travel(Playthrough life, int level)
    {
        var (party, progress) = (life.Party, life.Progress.Party);
        party.Team.AddMoney(level * 400);
        party.Team.AddProvisions(level * 5);
        party.Team.AddTrainingPoints(level * 20);
        party.Team.AddMerit(level);
        progress.AddCoins(level * 20);
        progress.AddTickets(2);
        // One hall counts as cleared for each ten levels begun after the first ten: none at level
        // 10, one at 11, seven at 80.
        progress.ClearedGroups.AddRange(life.Catalogues.Route.Halls.Take((level - 1) / 10).Select(hall => hall.Id));

        // Only these ever come along: two from the first evening on, the others out of the halls.
        var won = life.Catalogues.Route.Halls.SelectMany(hall => hall.Prizes).Where(prize => prize.IsPerson).Select(prize => prize.Id);
        // The later Prepend ends up in front, so the order is fiddler, cooper, then the halls'
        // people. One joins per five levels: nobody at level 4, the fiddler at 5, both at 10.
        foreach (var id in won.Prepend("unit.cooper-hoop").Prepend("unit.fiddler-squeak").Take(level / 5))
            party.Join(id);
        foreach (var id in life.Catalogues.PartyGoods.Finds)
            party.Team.Inventory.AddById(life.Catalogues.Items, id, life.Random.Next(1, 5));
        foreach (var friend in party.Team.Members.Take(2))
            friend.Wound(friend.MaxHp / 3);
    }

    private static void GrowUp(Playthrough life, int level)
    {
        var hero = life.Hero;
        hero.LevelUpTo(level);
        // Whole division gives rank 0 below level 15 and rank 5 at level 80, unless TopRank is
        // lower.
        hero.Rank = Math.Min(GameConstants.TopRank, level / LevelsPerRank);
        foreach (var goal in life.Goals.Entries.Where(goal => goal.Kind == GoalKind.Rank && goal.Level < hero.Rank))
            goal.State = GoalState.Claimed;

        // Only goals below the present rank were marked as claimed above; the present one goes
        // through Report instead.
        life.Goals.Report(GoalKind.Rank, hero.Rank);

        var skills = life.Catalogues.Skills.Rows.Where(row => row.IsListed).ToList();
        life.Random.Shuffle(skills);
        // At level 80 this asks for 4 + 10 = 14 skills, but two places stay free whatever the
        // level.
        foreach (var row in skills.Take(Math.Min(hero.SkillCapacity - 2, 4 + (level / 8))))
            hero.LearnSkill(life.Catalogues.Skills.MakeSkill(row.Id, 1 + life.Random.Next(8)));

        foreach (var style in (ReadOnlySpan<FightingStyle>)[FightingStyle.Maul, FightingStyle.Sabre, FightingStyle.Lance, FightingStyle.Chain, FightingStyle.Fan, FightingStyle.Bow])
            hero.TrainMastery(style, life.Random.Next(level * 2));
    }

    private static void Pack(Playthrough life, int level)
    {
        var stocks = life.Progress.Stocks;
        foreach (var stock in Enum.GetValues<Stock>())
        {
            // The limit is tested in the loop condition, so stocks without one skip the raising
            // altogether. Stores grow before anything is put into them.
            for (var store = 0; store < level / 3 && Stocks.IsLimited(stock); store++)
                stocks.RaiseStore(stock);

            // The comparison goes by the numeric order of Stock, so moving a member across Merit
            // changes its amount. At level 80 those after Merit get 960, the others 10,600 or
            // more.
            stocks.Add(stock, stock > Stock.Merit ? level * 12 : (level * life.Random.Next(100, 500)) + 2600);
        }

        // ToList makes a list of its own, so the shuffle leaves the catalogue's order alone.
        var items = life.Catalogues.Items.All.ToList();
        life.Random.Shuffle(items);
        foreach (var item in items.Take(30 + level))
            life.Hero.Inventory.Add(item, life.Random.Next(1, item is Weapon or Shield ? 4 : 30));

        // These are taken in catalogue order, unlike the shuffled skills in GrowUp, so a book may
        // teach what the hero already knows.
        foreach (var skill in life.Catalogues.Skills.Rows.Where(row => row.IsListed).Take(level / 4))
            life.Hero.Inventory.AddById(life.Catalogues.Items, SkillBook.BookOf(skill.TextId));

        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.ReadingSlip, level * 5);
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.SafeConduct, level);
        // Pieces already owned count towards the goal, 26 at level 80, and two places stay free.
        // The loop ends only because AddGear raises the count.
        while (life.Progress.Gear.Pieces.Count < Math.Min(life.Progress.Gear.Capacity - 2, level / 3))
            life.Progress.AddGear(GearFactory.Roll(life.Random.Next(1, 5), life.Random));
    }

    private static void Befriend(Playthrough life)
    {
        foreach (var faction in life.Factions.Factions.Take(5))
        {
            var friend = life.Random.Pick(faction.Members)!;
            // A hero is passed over without another draw, so there may be fewer than five friends.
            if (friend.IsHero)
                continue;

            friend.Goodwill = life.Random.Next(200, 3000);
            life.Factions.Friends.Add(friend);
        }

        for (var age = 1; age <= ChildrensNames.Length; age++)
        {
            // The first friend becomes the parent of all the children, so the loop above must have
            // added at least one.
            var child = life.Units.Create($"unit.vey-child-{age}");
            (child.GivenName, child.ParentId, child.Growth) = (ChildrensNames[age - 1], life.Factions.Friends[0].Id, new(30 * age, 2 + age, 3, 4, 2));
            child.Gender = (Gender)(age % 2);
            life.Factions.AddChild(child);
            // The age serves as faction index too, so ancestors come from the second faction
            // onwards, and there must be more factions than children.
            life.Factions.AddAncestor(life.Units.Create(life.Random.Pick(life.Factions.Factions[age].Members)!.TemplateId));
        }

        life.Progress.Notices[NoticeSlot.Children] = true;
        foreach (var standing in life.Factions.Factions.Select(faction => life.Progress.Standings[faction.Id]))
            standing.Relation = life.Random.Next(50, 900);
    }

    /// <summary>Some tales heard, some steps climbed, and from level 80 on everything that the hub's menu can offer.</summary>
    private static void Compete(Playthrough life, int level)
    {
        var tales = new Tales(life);
        foreach (var tale in Tales.All.Take(level / 30))
            tales.NoteEnd(tale, life.Random.Next(3));

        life.Progress.Contests.GauntletStep = level / 12;
        if (level < 80)
            return;

        life.Progress.Lineage.SpecialStage = Territory.StageOfSieges;
        life.Progress.Contests.PlaceDraws = 6;
        foreach (var (index, whisper) in life.Progress.Whispers.Index())
        {
            // Remainders of 3 and 7 run out of step, so the first 21 whispers all differ in their
            // pair of state and raids; index 7 gets state 1 and no raids.
            whisper.State = (WhisperState)(index % 3);
            whisper.Raids = index % 7;
        }

        life.Progress.Contests.PendingDuel = new PendingDuel
        {
            BookId = life.Random.Pick(life.Catalogues.Events.LostBooks)!,
            MasterId = life.Factions.FirstOfRank(GameConstants.TopRank, FactionIds.CopperToll).Id,
        };
    }

    private static void Promise(Playthrough life, ScriptedPlayer player)
    {
        life.Events.Build(life.Events.NextStoryEvent(), fileDirectly: true);
        foreach (var id in life.Events.RandomEvents.Take(6))
            life.Events.Build(id, fileDirectly: true);

        // Whoever says yes to three jobs has three jobs.
        foreach (var id in life.Catalogues.Events.JobsOf(life.Hero.Rank).Take(3))
            life.Events.Build(id);

        // Answers whatever the events have queued until the dialogue is empty, taking the first
        // option shown that does not end a fight.
        player.Listen(life.Dialogue);
    }
}
