/*
 * Measures how often a computer-played hero of a given level and life wins the tales, the
 * gauntlet's steps, the master duels and the Snuffed Hall. Run describes each fight by two
 * delegates, one that begins it and one that tells from the life whether it was won. Try makes a
 * new life for each attempt, begins the fight, steps the battle until it is over, and prints the
 * share of wins. The one ScriptedPlayer answers prompts and dialogue for all lives, so a choice
 * given to it must be set before the fight begins.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>The computer plays the fights that the hub's menu offers, with a hero of one level, and counts how often he wins.</summary>
internal static class HubFights
{
    /// <summary>
    /// Counted in steps of the battle, not in rounds. A fight that gets this far is given up and
    /// reported as endless.
    /// </summary>
    private const int LongestFight = 400000;

    private static readonly ScriptedPlayer Player = new();

    public static int Run(int level, int lives, int fights)
    {
        // This hero is only described, and never fights. He is made with seed 1, like the one in
        // the first attempt at each fight.
        var hero = MakeLife(level, lives, 1).Hero;
        Console.WriteLine($"Level {level}, life {lives}: {hero.MaxHp} hit points, {hero.Attack} {hero.Defence} {hero.Agility} {hero.Spirit}, power {hero.Power}");
        foreach (var tale in Tales.All)
        {
            for (var difficulty = 0; difficulty < 3; difficulty++)
                Try($"{tale} {difficulty}", life => new Tales(life).Begin(tale, difficulty), life => new Tales(life).LastTime(tale) is not null);
        }

        // Steps count from 0 in the life but from 1 in what is printed: 19 appears as "step 20". A
        // win is seen by the life's step having moved on.
        foreach (var step in (ReadOnlySpan<int>)[0, 5, 10, 15, 19, 20])
        {
            Try(
                $"step {step + 1}",
                life =>
                {
                    life.Progress.Contests.GauntletStep = step;
                    new Gauntlet(life).Climb();
                },
                life => life.Progress.Contests.GauntletStep > step);
        }

        for (var strength = 1; strength < 3; strength++)
        {
            Try(
                $"master duel {strength}",
                life =>
                {
                    var leader = life.Factions.FirstOfRank(GameConstants.TopRank, FactionIds.Main[life.Random.Next(7)]);
                    // The master is brought to the hero's level before the duel is offered, so
                    // that the strength makes the difference and not his own level.
                    leader.LevelUpTo(level);
                    life.Progress.Contests.PendingDuel = new PendingDuel { BookId = life.Random.Pick(Tables.Events.LostBooks)!, MasterId = leader.Id, Strength = strength };
                    life.OfferMasterDuel();
                },
                life => life.WaitingMaster is null);
        }

        for (var darkness = 0; darkness < 3; darkness++)
        {
            Try(
                $"Snuffed Hall {darkness}",
                life =>
                {
                    // Ancestors and remaining guards have to be in the life before the battle
                    // starts, and the player must know his choice before he is asked.
                    RememberAncestors(life);
                    Player.WillChoose(darkness);
                    BattleData.StartBattle(life, PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
                },
                life => life.Progress.Milestones.SeatBattleWon);
        }

        return 0;

        void Try(string what, Action<Playthrough> begin, Func<Playthrough, bool> isWon) =>
            HubFights.Try(what, fights, seed => MakeLife(level, lives, seed), begin, isWon);
    }

    /// <summary>
    /// Attempts are numbered from 1, and the number is the seed, so the lives differ from each
    /// other but are made from the same seeds for every kind of fight. At least one attempt is
    /// needed, since the results are divided by their number.
    /// </summary>
    private static void Try(string what, int fights, Func<int, Playthrough> make, Action<Playthrough> begin, Func<Playthrough, bool> isWon)
    {
        var (won, endless, rounds) = (0, 0, 0);
        for (var seed = 1; seed <= fights; seed++)
        {
            var life = make(seed);
            begin(life);
            Player.Listen(life.Dialogue);
            // Kept to notice when the life has gone on to another battle: then this fight is over,
            // even if the new one has not ended.
            var fight = life.Battle.Data;
            for (var step = 0; step < LongestFight && !life.Battle.HasEnded && life.Battle.Data == fight; step++)
            {
                // With the field clear there is nobody to fight, so the hero passes his turn.
                // Otherwise the computer takes over his moves, wherever it has not done so yet.
                if (life.Battle.IsFieldClear && life.Battle.AwaitsCommand)
                    life.Battle.HeroUnit!.SkipTurn();
                else if (life.Battle.HeroUnit is { Ai.AutoPlay: false })
                    life.Battle.SetAuto(true);

                life.Battle.Step();
                // Talk can come up in the middle of a fight, so the player listens after every
                // step, as he did once before the first.
                Player.Listen(life.Dialogue);
            }

            rounds += life.Battle.Round;
            // Endless is only what ran into the limit: the battle has not ended, and no other has
            // taken its place.
            endless += life.Battle.HasEnded || life.Battle.Data != fight ? 0 : 1;
            won += isWon(life) ? 1 : 0;
        }

        // Whole numbers, rounded down: 7 wins in 9 fights are printed as 77.
        Console.WriteLine($"{what,-30} won {100 * won / fights,3} of 100, {rounds / fights} rounds{(endless > 0 ? $", {endless} WITHOUT END" : "")}");
    }

    /// <summary>A hero who knows one style well, has trained for it, and has copies of good weapons.</summary>
    private static Playthrough MakeLife(int level, int lives, int seed)
    {
        var host = new LifeHost
        {
            Catalogues = Tables,
            Prompts = Player,
            Profile = new Profile { AccountId = "0123456789ab" },
            Clock = new ServerClock(TimeProvider.System),
        };
        // The seed picks one of seven factions, so seed 9 gives the one at index 2. From the fifth
        // life on the hero has full growth.
        var creation = new HeroCreation(host, seed: seed) { Faction = FactionIds.Main[seed % 7], FullGrowth = lives > 4 };
        creation.Toggle(creation.Talents.Offers[0]);
        var life = creation.Begin()!;
        // RememberAncestors reads this number later to know how many forebears there are.
        life.Progress.Lineage.RunCount = lives;
        life.Progress.Milestones.Victory = true;
        GrowUp(life, level, lives);
        Equip(life, level, lives);
        foreach (var friend in life.Factions.PlayerFaction!.Members.Where(unit => !unit.IsHero).TakeLast(5))
        {
            friend.LevelUpTo(level);
            life.Progress.Retinue.Stayers.Add(friend.Id);
        }

        life.Progress.Retinue.JoinBattles = true;
        return life;
    }

    /// <summary>Each handed on the lamp at about level 100, and sent one of the guards home.</summary>
    private static void RememberAncestors(Playthrough life)
    {
        var lineage = life.Progress.Lineage;
        // In the first life all guards are left, and each life after it takes one away, down to
        // none.
        lineage.SeatGuardsLeft = Math.Max(0, Lineage.SeatGuards - lineage.RunCount + 1);
        for (var lives = 1; lives < lineage.RunCount; lives++)
        {
            // Makes a whole life for each forebear, then carries its hero over by saving and
            // loading him through this life's units. The seed moves on with each, so they are not
            // all alike. A third life gets two of them.
            var ancestor = life.Units.Load(life.Units.Save(MakeLife(100, lives, life.Progress.Seed + lives).Hero), life.Log)!;
            ancestor.IsHero = false;
            ancestor.Inventory.Clear();
            life.Factions.AddAncestor(ancestor);
        }
    }

    /// <summary>Children gain a little on their parents with each life, and learn more.</summary>
    private static void GrowUp(Playthrough life, int level, int lives)
    {
        var hero = life.Hero;
        // Life 1 gives 7, life 3 gives 9, and from life 14 on it stays at 20. The first figure of
        // the growth is ten times the others.
        var growth = Math.Min(20, 6 + lives);
        hero.Growth = new CoreStats(10 * growth, growth, growth, growth, growth);
        hero.ResetToLevel(level);
        hero.Rank = Math.Min(GameConstants.TopRank, level / 20);
        hero.Vigour = Math.Min(100, 30 + (7 * lives));
        hero.ClearSkills();
        // Level 100 in life 3 gives 40 + 50 + 15 = 105; nothing goes above 150.
        hero.Masteries = Masteries.All(Math.Min(150, 40 + (level / 2) + (5 * lives)));

        var skills = life.Catalogues.Skills;
        var style = StyleOf(life);
        // Level 60 in life 3 gives 2 + 3 + 1 = 6, since both divisions round down.
        var skillLevel = Math.Min(15, 2 + (level / 20) + (lives / 2));
        Learn(skills.MovesOf(style).OrderByDescending(row => row.Grade).Take(3));
        Learn(Pick(SkillCategory.Temper, 1));
        Learn(Pick(SkillCategory.Habit, 1));
        // Fills the places still free. It must come last, because the number is worked out from
        // what has been learned by then.
        Learn(Pick(null, hero.SkillCapacity - hero.LearnedCount));

        IEnumerable<SkillRow> Pick(SkillCategory? category, int count)
        {
            // A wanted category brings only listed skills above grade 3. Without a category every
            // listed skill may be drawn, whatever its grade.
            var rows = skills.Rows.Where(row => row.IsListed && (category is null || (row.Category == category && row.Grade > 3))).ToList();
            life.Random.Shuffle(rows);
            return rows.Take(count);
        }

        void Learn(IEnumerable<SkillRow> rows)
        {
            foreach (var row in rows)
                hero.LearnSkill(new Skill(row, skillLevel));
        }
    }

    private static void Equip(Playthrough life, int level, int lives)
    {
        var hero = life.Hero;
        hero.Inventory.Bag.Clear();
        // A new grade every 30 levels: 1 below level 30, 2 from there, and 4 from level 90 on.
        var grade = Math.Min(4, 1 + (level / 30));
        var things = life.Catalogues.Items.Weapons.Where(item => item.Grade == grade).ToArray();
        // StyleOf goes by the seed of the life, so the weapon fits the moves learned in GrowUp. In
        // life 3 the hero gets 7 copies, and never more than 30.
        hero.Inventory.Add(things.First(item => (FightingStyle)item.Kind == StyleOf(life)), Math.Min(30, 1 + (2 * lives)));
        hero.Inventory.Add(things.OfType<Shield>().First(), Math.Min(30, 1 + (2 * lives)));
        hero.Inventory.AddById(life.Catalogues.Items, "item.goose-broth", 20);
        foreach (var slot in Enum.GetValues<GearSlot>())
        {
            // The factory chooses the slot by itself, so pieces are rolled and thrown away until
            // one fits.
            GearPiece piece;
            do
                piece = GearFactory.Roll(grade, life.Random);
            while (piece.Slot != slot);
            hero.Wear(piece);
        }
    }

    /// <summary>One of the six weapons.</summary>
    private static FightingStyle StyleOf(Playthrough life) => FightingStyle.Sabre + (life.Progress.Seed % 6);

    private static Catalogues Tables { get; } = Catalogues.Load();
}
