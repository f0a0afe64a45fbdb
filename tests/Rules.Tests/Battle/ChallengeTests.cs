/*
 * Plays whole tales from the opening talk to the end and checks rewards, defeats, leaving early
 * and the turns particular to some of them. Hear begins a tale and lets the scripted player
 * answer; after that FellUntil or RunUntil drives the battle, with the hero playing by himself,
 * until a condition holds. Whom FellUntil fells decides the outcome: everybody but the hero for a
 * victory, the hero for a defeat. The test runner makes a new instance for each case, so valley
 * and tales start afresh, while several tales heard within one test share their life.
 */
using Mistvale.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>The six tales of Odd Ladle.</summary>
public sealed class ChallengeTests
{
    private readonly BattlingLife valley = new();
    private readonly Tales tales;

    /// <summary>
    /// Built here because a field initialiser cannot refer to another field of the instance.
    /// </summary>
    public ChallengeTests() => tales = new Tales(valley.Life);

    private BattleController Battle => valley.Battle;

    /// <summary>
    /// The query runs anew whenever it is enumerated, so conditions and checks in a running battle
    /// see who stands on the field at that moment.
    /// </summary>
    private IEnumerable<string> Foes => Battle.Sides[2].FieldUnits.Select(unit => unit.Unit.TemplateId);

    [Theory]
    [InlineData(Tales.KingsBirthday, 0, 1, 500)]
    [InlineData(Tales.LastPerformance, 0, 1, 750)]
    [InlineData(Tales.SameManThrice, 1, 3, 1500)]
    [InlineData(Tales.LeakingTower, 2, 4, 2250)]
    [InlineData(Tales.TwoLamps, 2, 7, 3750)]
    [InlineData(Tales.Lakebottom, 1, 6, 3200)]
    public void TheFirstTimeATalePaysAndOpensTheNext(string tale, int difficulty, int lots, int jade)
    {
        var stocks = valley.Life.Progress.Stocks;
        // The numbers are taken before the tale, because stocks goes on changing with the life.
        var (hadLots, hadJade, hadAttributes, hadThings) = (stocks.Lots, stocks.Jade, valley.Life.Hero.Core, Things());
        Hear(tale, difficulty);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);

        Assert.Equal((hadLots + lots, hadJade + jade), (stocks.Lots, stocks.Jade));
        Assert.NotEqual(hadAttributes, valley.Life.Hero.Core);
        // One thing for the easiest telling and one more per step of difficulty: TwoLamps at 2
        // brings three.
        Assert.Equal(hadThings + difficulty + 1, Things());
        Assert.Equal(difficulty, tales.LastTime(tale));
        // Take(1) leaves only the tale that follows; after the last one the sequence is empty and
        // the check passes.
        Assert.All(Tales.All.SkipWhile(other => other != tale).Skip(1).Take(1), next => Assert.True(tales.IsOpen(next)));

        Hear(tale, 0);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
        // Still the totals of the first victory, so hearing it again adds neither lots nor jade.
        Assert.Equal((hadLots + lots, hadJade + jade), (stocks.Lots, stocks.Jade));
        // LastTime follows the latest telling and not the hardest: after a victory at 2 and one at
        // 0 it says 0.
        Assert.Equal(0, tales.LastTime(tale));
        Assert.False(valley.Life.IsClockHeld);

        int Things() => valley.Life.Hero.Inventory.Bag.Concat(valley.Life.Hero.Inventory.Store).Sum(item => item.Count);
    }

    /// <summary>Between two chapters, or while the magpies choose, nobody is to be seen, and yet nobody has won.</summary>
    [Theory]
    [InlineData(Tales.LastPerformance, BattleKind.Challenge)]
    [InlineData(Tales.LeakingTower, BattleKind.Challenge)]
    [InlineData(Tales.TwoLamps, BattleKind.Challenge)]
    [InlineData(PlaceIds.MagpieWood, BattleKind.MarkedUnit)]
    public void APauseIsNoPeace(string place, BattleKind kind)
    {
        var pauses = 0;
        // Looks at the battle with every event that it reports, since an empty field between two
        // chapters may be gone again by the next step. The hero must be there, or the moments
        // before he enters would count.
        Battle.Happened += _ => pauses += Battle is { HeroUnit: not null, IsFieldClear: true, IsWon: false } ? 1 : 0;
        if (kind == BattleKind.Challenge)
            Hear(place);
        else
            valley.StartAt(place, kind);

        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
        Assert.Equal(0, pauses);
    }

    [Fact]
    public void WhoLosesWakesUpAtTheTable()
    {
        Hear(Tales.KingsBirthday);
        valley.FellUntil(() => Battle.HasEnded, unit => unit.IsHero);

        // The text is read out by paragraphs, so the last line heard is compared with its parts.
        Assert.Contains(valley.Read[^1], TaleTexts.Lost.Split("\n\n"));
        Assert.Equal(1, valley.Life.Hero.HpRatio);
        Assert.False(tales.IsOpen(Tales.LastPerformance));
        Assert.False(valley.Life.IsClockHeld);

        // He knows how it begins, and the second time somebody says what would help.
        valley.Read.Clear();
        Hear(Tales.KingsBirthday);
        // The line read is only the end of the longer text, hence EndsWith is asked of the text
        // and not of the line.
        Assert.Single(valley.Read, line => TaleTexts.KingsBirthdayAgain.EndsWith(line));
        valley.FellUntil(() => Battle.HasEnded, unit => unit.IsHero);
        Assert.Contains(valley.Read, line => line.Contains("more than once"));

        Hear(Tales.KingsBirthday);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
        // Two defeats were counted by now; the victory must wipe them out.
        Assert.Empty(valley.Life.Progress.Contests.Defeats);
    }

    /// <summary>Nobody was ever carried out of a tale, and a victory costs no more than a defeat.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WoundsOfATaleNeedNoHerbs(bool isHeardToTheEnd)
    {
        var herbs = valley.Life.Progress.Stocks.Herbs;
        Hear(Tales.KingsBirthday);
        // Waits for the hero's own turn, so that he is wounded in the middle of a battle that is
        // under way.
        valley.RunUntil(() => Battle.ActingUnit is { IsHero: true });
        valley.Life.Hero.Wound(5000);
        if (isHeardToTheEnd)
            valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
        else
            Battle.Visit.RequestLeave();

        Assert.Equal((true, herbs, 1), (Battle.HasEnded, valley.Life.Progress.Stocks.Herbs, valley.Life.Hero.HpRatio));
    }

    [Fact]
    public void WhoGetsUpHasHeardNothing()
    {
        Hear(Tales.SameManThrice);
        valley.RunUntil(() => Battle.ActingUnit is { IsHero: true });
        Battle.Visit.RequestLeave();

        Assert.True(Battle.HasEnded);
        // Null means never heard to the end, as opposed to 0, which is a victory at the lowest
        // difficulty.
        Assert.Null(tales.LastTime(Tales.SameManThrice));
        Assert.False(valley.Life.IsClockHeld);
    }

    [Fact]
    public void TheKingHasFourOfHisPartyOutAtOnce()
    {
        Hear(Tales.KingsBirthday);
        // The limit of four is checked before every step and not just at the end, so a crowd that
        // thins out again would be noticed.
        valley.RunUntil(() => Battle.Round == 3, () => Assert.InRange(Foes.Count(), 0, 4));
        Assert.Contains("unit.king-of-all-ditches", Foes);
    }

    [Fact]
    public void TheOldLeadDoesNotWaitForTheUnderstudy()
    {
        Hear(Tales.LastPerformance);
        // The understudy is spared on purpose: the old lead has to appear while he still stands.
        valley.FellUntil(() => Foes.Contains("unit.old-lead"), unit => unit.Unit.TemplateId is "unit.usher" or "unit.stagehand");
        Assert.Contains("unit.understudy", Foes);
        Assert.NotNull(Battle.HomeGround);

        valley.FellUntil(() => !Foes.Contains("unit.understudy"), unit => unit.Unit.TemplateId == "unit.understudy");
        Assert.Null(Battle.HomeGround);
        // The old lead is still on the field, so the understudy's fall ends the home ground but
        // not the battle.
        Assert.False(Battle.HasEnded);
    }

    [Fact]
    public void TheSameManComesOutInThreeRounds()
    {
        Hear(Tales.SameManThrice);
        var came = new List<int>();
        // Subscribed after Hear, which is early enough: the entry in round 1 is still among those
        // recorded.
        Battle.Happened += told =>
        {
            if (told is BattleEvent.UnitEntered { Unit.IsHero: false })
                came.Add(Battle.Round);
        };
        valley.RunUntil(() => Battle.Round == 9);

        Assert.Equal([1, 4, 8], came);
        Assert.False(Battle.RemediesAllowed);
    }

    [Fact]
    public void TheNightwatchComplainsAfterTenRounds()
    {
        Hear(Tales.LeakingTower);
        // Healing the foes before every step keeps the hero from winning early, so that only the
        // passing of ten rounds can bring the nightwatch.
        valley.RunUntil(() => Foes.Contains("unit.woken-nightwatch"), () => Battle.Sides[2].FieldUnits.ForEach(foe => foe.Unit.HealFraction(1)));
        Assert.Equal(11, Battle.Round);
        Assert.Contains("unit.upstairs", Foes);

        // One foe left means the nightwatch alone, since the other two are the ones felled.
        valley.FellUntil(() => Foes.Count() == 1, unit => unit.Unit.TemplateId is "unit.upstairs" or "unit.downstairs");
        Assert.NotNull(Battle.HomeGround);
        valley.FellUntil(() => Foes.Contains("unit.old-tenant"), unit => unit.Unit.TemplateId == "unit.woken-nightwatch");
        Assert.Equal(3, Foes.Count());
        Assert.Null(Battle.HomeGround);
    }

    /// <summary>
    /// The talk has to be listened to before the battle is driven on, so tests begin a tale through
    /// here and not through tales directly.
    /// </summary>
    private void Hear(string tale, int difficulty = 0)
    {
        tales.Begin(tale, difficulty);
        valley.Player.Listen(valley.Life.Dialogue);
    }
}
