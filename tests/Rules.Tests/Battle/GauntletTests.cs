/*
 * Climbs the Gauntlet and fights the master's duel inside a BattlingLife, and checks what is won,
 * what is lost and what is put back afterwards. Climb starts a fight and has the player listen to
 * the talk around it; FellUntil then brings down whoever its second argument picks until its first
 * one holds. Progress is written straight into Contests before a fight starts, because the fight
 * is made up from it. The duel tests go through OfferMasterDuel, except the one that starts a
 * battle with nobody waiting.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>The Twenty Steps, and the master who has the lost book.</summary>
public sealed class LadderTests
{
    private readonly BattlingLife valley = new();
    private readonly Gauntlet ladder;

    /// <summary>
    /// The ladder needs the valley's Life, and a field initialiser can't read another instance
    /// field, so it is made here.
    /// </summary>
    public LadderTests() => ladder = new Gauntlet(valley.Life);

    private BattleController Battle => valley.Battle;

    private int Trimmers => valley.Life.Hero.Inventory.Find(ItemIds.WickTrimmer)?.Count ?? 0;

    [Theory]
    [InlineData(0, 4, 3000)]
    [InlineData(3, 7, 9000)]
    [InlineData(19, 23, 41000)]
    public void EachStepHasSomebodyStrongerOnItAndPaysMore(int won, int trimmers, int lore)
    {
        // The rows follow won + 4 trimmers and 3000 + 2000 × won lore: after 3 steps that makes 7
        // and 9000.
        valley.Life.Progress.Contests.GauntletStep = won;
        var (challenger, had) = (ladder.Challengers[won], valley.Life.Progress.Stocks.Lore);
        // The challengers are the last of Everybody, in the same order as the steps.
        Assert.Equal(won, ladder.Everybody.TakeLast(Gauntlet.Steps).ToList().IndexOf(challenger));

        Climb();
        Assert.Same(challenger, Assert.Single(Battle.CrowdSide.Reserve));
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);

        Assert.Equal((won + 1, trimmers, had + lore), (ladder.Won, Trimmers, valley.Life.Progress.Stocks.Lore));
    }

    /// <summary>The screen takes a line out of the queue to show it.</summary>
    [Fact]
    public void NobodyIsSentOffWhileHisLastLineIsRead()
    {
        Climb();
        var isRead = false;
        valley.Life.Dialogue.Shown += () =>
        {
            // This empties the queue as soon as a line is shown, so an empty queue alone must not
            // be taken as a sign that the line has been read and the battle may end.
            valley.Life.Dialogue.RemoveFirst();
            isRead = true;
        };
        for (var step = 0; step < 60000 && !isRead; step++)
        {
            foreach (var unit in Battle.Units.Where(unit => !unit.IsHero))
                unit.Unit.Hp = 0;

            if (Battle.AwaitsCommand)
                Battle.HeroUnit!.SkipTurn();

            Battle.Step();
        }

        Assert.True(isRead);
        Assert.False(Battle.HasEnded);
    }

    [Fact]
    public void WhoFallsOffWinsNothing()
    {
        Climb();
        // A fall is over when another kind of battle has taken the Gauntlet's place, so HasEnded
        // is not what to wait for here.
        valley.FellUntil(() => Battle.Data.Kind != BattleKind.Gauntlet, unit => unit.IsHero);

        Assert.Equal((0, 0), (ladder.Won, Trimmers));
        Assert.False(valley.Life.IsClockHeld);
    }

    [Fact]
    public void BehindTheDoorIsEverybodyAndTheHandicapIsGivenBack()
    {
        // With all the steps won, the next climb leads to everybody at once.
        valley.Life.Progress.Contests.GauntletStep = Gauntlet.Steps;
        var (attack, jade) = (valley.Life.Hero.Attack, valley.Life.Progress.Stocks.Jade);
        // The answer has to be set before Climb, which already lets the player listen and choose.
        valley.Player.WillChoose(2);
        Climb();
        Assert.Equal(ladder.Everybody.Count, Battle.CrowdSide.Reserve.Count);
        Assert.True(valley.Life.Hero.Attack < attack / 3);

        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
        Assert.Equal((attack, 30, jade + 6000), (valley.Life.Hero.Attack, Trimmers, valley.Life.Progress.Stocks.Jade));

        // The second time he leaves in the middle of the fight. His attack must come back all the
        // same, and the trimmers stay at 30 because nothing was won.
        valley.Player.WillChoose(1);
        Climb();
        valley.RunUntil(() => Battle.ActingUnit is { IsHero: true });
        Battle.Visit.RequestLeave();
        Assert.Equal((attack, 30), (valley.Life.Hero.Attack, Trimmers));
    }

    [Theory]
    [InlineData("skill.was-expecting-you", 1, true)]
    [InlineData("skill.opens-all-the-curtains", 2, true)]
    [InlineData("skill.heron-waits", 2, false)]
    public void TheMasterFightsByTheBookAndIsAfterwardsAsBefore(string skill, int strength, bool won)
    {
        var master = valley.Life.Factions.FirstOfRank(5, FactionIds.PatientClay);
        var before = Describe();
        valley.Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = SkillBook.BookOf(skill), MasterId = master.Id, Strength = strength };
        valley.Life.Progress.Milestones.Victory = true;
        valley.Life.OfferMasterDuel();
        valley.Player.Listen(valley.Life.Dialogue);
        valley.RunUntil(() => Battle.Units.Count == 2);
        Assert.Contains(Battle.Units.First(unit => !unit.IsHero).Unit.Equipped.SelectMany(list => list), known => known.TextId == skill && known.Level == 7);
        // The comparison picks the loser: with won true everybody but the hero falls, with won
        // false only the hero.
        valley.FellUntil(() => Battle.HasEnded || Battle.Data.Kind != BattleKind.MasterDuel, unit => unit.IsHero != won);

        Assert.Equal(before, Describe());
        Assert.Equal(won, valley.Life.WaitingMaster is null);
        Assert.Equal(won, valley.Life.Hero.Inventory.SkillBooks.Exists(book => book.Id == SkillBook.BookOf(skill)));

        // Health, attack, chain mastery and skills in one string, so that anything the duel lent
        // the master and didn't take back makes the two texts differ.
        string Describe() =>
            $"{master.MaxHp} {master.Attack} {master.Mastery(FightingStyle.Chain)} {string.Join(' ', master.Equipped.SelectMany(list => list).Select(known => known.Id))}";
    }

    [Fact]
    public void WhenItsMasterHasGoneTheBookFindsAnother()
    {
        var master = valley.Life.Factions.FirstOfRank(5, FactionIds.PatientClay);
        var duel = valley.Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = "book.heron-waits", MasterId = master.Id, Strength = 2 };
        valley.Join(FactionIds.Outcasts, 1);

        // Where the Unlit have taken everybody, nobody is left to read.
        foreach (var hall in FactionIds.Main.Except([FactionIds.PatientClay, FactionIds.WinterNeedle]))
            valley.Life.Factions.FindFaction(hall)!.Members.Clear();

        // Only two halls still have members. The book must pass to somebody of rank 5, and its
        // strength starts again at 1 instead of the 2 it had.
        valley.Life.Factions.AbsorbUnit(master);
        Assert.Equal((5, 1), (valley.Life.Factions.FindUnit(duel.MasterId)!.Rank, duel.Strength));

        // In older saves the book went to people whom nobody has heard of.
        duel.MasterId = "unit.nobody-knows";
        valley.Life.Progress.Milestones.Victory = true;
        valley.Life.OfferMasterDuel();
        valley.Player.Listen(valley.Life.Dialogue);
        valley.RunUntil(() => Battle.Units.Count == 2);
    }

    [Fact]
    public void WhereNobodyWaitsTheDuelIsOverAtOnce()
    {
        // No PendingDuel was set, so the battle has to end within StartBattle itself; not one step
        // is run.
        BattleData.StartBattle(valley.Life, PlaceIds.HalfwayInn, BattleKind.MasterDuel, BattleParty.HeroAlone);
        Assert.True(Battle.HasEnded);
        Assert.Contains(DuelTexts.NobodyWaits, valley.Read);
        Assert.False(valley.Life.IsClockHeld);
    }

    private void Climb()
    {
        ladder.Climb();
        valley.Player.Listen(valley.Life.Dialogue);
    }
}
