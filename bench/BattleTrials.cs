/*
 * Plays seeded battles between two random teams of three and counts wins by style, faction and
 * skill. Run calls Fight for one seed after another, then Report, and returns 1 if some battle did
 * not end. Fight builds both teams with MakeTeam, steps a CaptainsBattle until it ends or reaches
 * the round limit, and Note files the result under the captains' traits. Prepare gives other
 * benches a similar battle, not yet stepped. One RandomSource per battle feeds its draws, so their
 * order is part of what a seed means.
 */
using System.Diagnostics;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>
/// The computer plays both sides of many battles. Two captains of equal strength, each with two friends, differ in
/// weapon, moves, temper, habit and faction; whose captain falls first has lost. Says what wins too often.
/// </summary>
internal sealed class BattleTrials
{
    /// <summary>
    /// A battle that reaches this round unfinished goes into the endless list and gives nobody a
    /// win or a loss.
    /// </summary>
    private const int TooManyRounds = 200;
    private const int TooManyWins = 70;
    /// <summary>
    /// Records with fewer battles than this are left out of the report, since a few lucky wins
    /// would look like strength.
    /// </summary>
    private const int FewestBattles = 30;
    private const int StepsPerSecond = 50;

    private static readonly FightingStyle[] Styles =
    [
        FightingStyle.Sabre, FightingStyle.Maul, FightingStyle.Chain, FightingStyle.Fan, FightingStyle.Lance, FightingStyle.Bow, FightingStyle.Dart,
    ];

    private static readonly string[] Factions =
        [.. FactionIds.Main, FactionIds.Outcasts, FactionIds.Founded, "hall.old-slippers"];

    private readonly Catalogues tables = Catalogues.Load();
    private readonly Dictionary<string, (int Won, int Fought)> records = [];
    private readonly List<string> endless = [];
    private long steps;
    private long rounds;

    public static int Run(int count)
    {
        var trials = new BattleTrials();
        var start = Stopwatch.GetTimestamp();
        for (var seed = 0; seed < count; seed++)
            trials.Fight(seed);

        trials.Report(count, Stopwatch.GetElapsedTime(start));
        // Endless battles decide the exit code; a trait that wins too often is marked in the
        // report and does not change it.
        return trials.endless.Count > 0 ? 1 : 0;
    }

    /// <summary>A battle that is ready to go on step by step.</summary>
    public static BattleController Prepare(Catalogues tables, long seed, int friends, int foes)
    {
        var random = new RandomSource(seed);
        // Seeds 0 to 3 give levels 10, 40, 70 and 100, then it starts again: seed 5 gives 40.
        // MakeFighter's weapon tiers rest on these four levels.
        var level = 10 + (seed % 4 * 30);
        return new CaptainsBattle(tables, random, MakeTeam(tables, random, (int)level, friends), MakeTeam(tables, random, (int)level, foes)).Controller;
    }

    private static List<Unit> MakeTeam(Catalogues tables, RandomSource random, int level, int size)
    {
        // Style and faction are drawn once for the team and shared by its members, while gender,
        // skills and weapon are drawn for each fighter.
        var style = random.Pick(Styles);
        var faction = random.Pick(Factions);
        return [.. Enumerable.Range(0, size).Select(_ => MakeFighter(tables, random, level, style, faction!))];
    }

    private static Unit MakeFighter(Catalogues tables, RandomSource random, int level, FightingStyle style, string faction)
    {
        var unit = new Unit { Id = $"unit.trial-{random.Next(int.MaxValue)}", TemplateId = "unit.trial", Faction = faction, Rank = level / 25, Grade = 4, Gender = random.Pick(Enum.GetValues<Gender>()) };
        var attribute = 160 + (5 * level);
        unit.SetCoreStats(new CoreStats(1000 + (40 * level), attribute, attribute, attribute, attribute));
        unit.Masteries = Masteries.All(100);
        unit.RaiseLevel(level);
        // The same numbers are put back after RaiseLevel, so whatever it does to them is undone
        // and fighters of one level start with equal stats: at level 40, 2600 and four times 360.
        unit.SetCoreStats(new CoreStats(1000 + (40 * level), attribute, attribute, attribute, attribute));

        // Two separate draws from the same moves, so both can hit the same one.
        Learn(tables.Skills.MovesOf(style));
        Learn(tables.Skills.MovesOf(style));
        Learn(tables.Skills.MovesOf(FightingStyle.Hand));
        Learn(tables.Skills.Rows.Where(row => row.Category == SkillCategory.Temper));
        Learn(tables.Skills.Rows.Where(row => row.Category == SkillCategory.Habit));

        var weapons = tables.Items.Weapons.Where(item => item.Kind == (ItemKind)style).ToArray();
        // Levels 10, 40, 70 and 100 give tiers 0 to 3, and a tier covers two neighbouring weapons:
        // level 70 picks index 4 or 5. This needs at least eight weapons for each style but Dart,
        // in rising order of tier; with fewer the index runs out of range. Darts are picked from
        // their whole list.
        var tier = Math.Min(level / 30, 3);
        var weapon = style == FightingStyle.Dart ? random.Pick(weapons)! : weapons[(tier * 2) + random.Next(2)];
        // The weapon has to be the first thing in the bag: Note reads the style from Bag[0], and
        // Describe its Id.
        unit.Inventory.Bag.Add(weapon.Copy(style == FightingStyle.Dart ? 200 : 1));
        return unit;

        // Nobody gets what he would not be taught yet.
        void Learn(IEnumerable<SkillRow> rows) =>
            unit.LearnSkill(new Skill(random.Pick(rows.Where(row => row.RequiredLevel <= level).ToArray()) ?? rows.First(), 1 + (level / 10)));
    }

    private void Fight(int seed)
    {
        var random = new RandomSource(seed);
        var level = 10 + (random.Next(4) * 30);
        var (ours, theirs) = (MakeTeam(tables, random, level, 3), MakeTeam(tables, random, level, 3));
        var battle = new CaptainsBattle(tables, random, ours, theirs);
        while (!battle.Controller.HasEnded && battle.Controller.Round < TooManyRounds)
        {
            battle.Controller.Step();
            steps++;
        }

        rounds += battle.Controller.Round;
        // Running into the round limit still adds to the rounds and steps, so the averages in the
        // report include such battles.
        if (!battle.Controller.HasEnded)
        {
            endless.Add($"seed {seed}: {Describe(ours[0])} against {Describe(theirs[0])}");
            return;
        }

        Note(ours, battle.HeroWon);
        Note(theirs, !battle.HeroWon);
    }

    private void Note(List<Unit> team, bool won)
    {
        // The captain alone is counted, because his fall decides the battle; his friends' skills
        // leave no record.
        var captain = team[0];
        Count($"style {((FightingStyle)captain.Inventory.Bag[0].Kind).Label()}", won);
        Count($"faction {captain.Faction}", won);
        foreach (var skill in captain.Equipped.SelectMany(list => list))
            Count($"{skill.Category.Label().ToLowerInvariant()} {skill.Name}", won);
    }

    private void Count(string what, bool won)
    {
        // A name not seen before comes back as (0, 0), so the first battle needs no case of its
        // own.
        var (victories, fought) = records.GetValueOrDefault(what);
        records[what] = (victories + (won ? 1 : 0), fought + 1);
    }

    private void Report(int count, TimeSpan time)
    {
        var seconds = steps / (double)StepsPerSecond;
        Console.WriteLine($"{count} battles, {rounds / (double)count:0.0} rounds and {seconds / count:0} seconds of the screen each.");
        Console.WriteLine($"{time.TotalSeconds:0.0} s in all: {seconds / time.TotalSeconds:0} times as fast as on the screen.");
        foreach (var battle in endless.Take(20))
            Console.WriteLine($"NO END: {battle}");

        // The first word of a key is its group: "style", "faction" or the label of a skill's
        // category. A new kind of record needs such a first word to get a block of its own.
        foreach (var group in records.Where(record => record.Value.Fought >= FewestBattles).GroupBy(record => record.Key.Split(' ')[0]))
        {
            Console.WriteLine();
            // The mark compares whole numbers to avoid rounding: 21 wins of 30 is 2100 against
            // 2100 and stays unmarked, 22 of 30 is marked.
            foreach (var (what, (won, fought)) in group.OrderByDescending(record => (double)record.Value.Won / record.Value.Fought))
                Console.WriteLine($"{what,-44} {100.0 * won / fought,5:0} of 100 {(100 * won > TooManyWins * fought ? "!" : "")}");
        }
    }

    private static string Describe(Unit unit) =>
        $"{unit.Inventory.Bag[0].Id}, {unit.Faction}, {string.Join(", ", unit.Equipped.SelectMany(list => list).Select(skill => skill.Id))}";

    /// <summary>Two forces, each decided by its captain. The first force has the hero.</summary>
    private sealed class CaptainsBattle
    {
        public CaptainsBattle(Catalogues tables, RandomSource random, List<Unit> ours, List<Unit> theirs)
        {
            // The mark has to be set before the realm takes this unit as its hero, and ours is
            // added as the first team, which OnDeploy relies on when it skips the first side.
            ours[0].IsHero = true;
            var realm = new Realm(tables, new SaveData { Hero = ours[0] }, random, new ScriptedPlayer());
            var place = random.Pick(tables.Places.Places)!.Id;
            var data = new BattleData(place, BattleKind.PlaceVisit);
            data.AddTeam(ours);
            data.AddTeam(theirs);
            Controller = new BattleController(realm);
            Controller.Start(data, battle => new Referee(battle, theirs[0], this));
        }

        public BattleController Controller { get; }

        public bool HeroWon { get; private set; }

        /// <summary>
        /// Decides who won. HeroWon starts as false and is set here alone, so a battle that ends in
        /// some other way counts as lost for the first team.
        /// </summary>
        private sealed class Referee(BattleController battle, Unit captain, CaptainsBattle result) : BattleScript(battle)
        {
            public override bool RemovesBeatenSides => false;

            public override bool KeepsAllies => true;

            public override DefeatKind Defeat => DefeatKind.None;

            public override void OnDeploy()
            {
                Battle.HeroUnit!.Ai.AutoPlay = true;
                foreach (var side in Battle.Sides.Skip(1))
                {
                    // The call in the condition does the work: it is repeated until it returns
                    // null, when nobody more comes onto the field.
                    while (side.DeployUpTo(animate: false, limit: 7) is not null)
                    {
                    }
                }
            }

            public override void OnUnitFallen(BattleUnit unit)
            {
                // The fall of anybody but the second captain is passed over, and so is his if the
                // hero is already down: then the hero's captaincy was lost first.
                if (unit.Unit != captain || Battle.HeroUnit!.IsDown)
                    return;

                result.HeroWon = true;
                Battle.EndBattle();
            }
        }
    }
}
