/*
 * Runs either a bout against a single challenger or the fight at the door against everybody on the
 * ladder. isAtTheDoor chooses between them at each stage: who is set up, what is said, how hard
 * opponents hit and what is paid. At the door the hero first picks a bargain; its index is kept in
 * handicap for the payment and the closing words, and its strength becomes his attribute factor
 * until OnEnd sets that back to 1.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>One of the Twenty Steps, or what waits behind them: everybody, as many at a time as there is room for.</summary>
public sealed class GauntletScript(BattleController battle) : BattleScript(battle)
{
    /// <summary>No bout is held without a witness, and somebody has to carry the hat.</summary>
    private const string Witness = "unit.pole-minnow";

    private readonly Gauntlet ladder = new(battle.Realm);
    /// <summary>
    /// Taken once at the start, so paying a step in OnWon cannot change what TellVictory says. A
    /// second Gauntlet is made because a field initializer cannot read ladder.
    /// </summary>
    private readonly bool isAtTheDoor = new Gauntlet(battle.Realm).IsAtTheDoor;
    private Unit? challenger;
    private int handicap;

    public override bool HoldsClock => true;

    public override bool RemovesBeatenSides => false;

    public override bool IsDecided => Battle.CrowdSide.IsBeaten;

    public override bool EndsWithVictory => true;

    public override void OnSetUp(BattleData data)
    {
        if (!isAtTheDoor)
        {
            // Won serves as a zero-based index: at 0 the first challenger comes, at 3 the fourth.
            challenger = ladder.Challengers[ladder.Won];
            data.Crowd.Add(challenger);
            return;
        }

        data.Crowd.AddRange(ladder.Everybody);
        Realm.Random.Shuffle(data.Crowd);
    }

    public override bool OnStart(BattleData data)
    {
        if (isAtTheDoor)
        {
            Talk(GauntletTexts.Door);
            if (!ladder.IsDone)
                Realm.Dialogue.AddLine(Witness, GauntletTexts.DoorPaysOnce);

            string[] answers = [GauntletTexts.AsYouAre, GauntletTexts.OneHand, GauntletTexts.HalfAsleep];
            // The answers, DoorBargain.All and HandicapText share one order, so an index must mean
            // the same in all three.
            Realm.Dialogue.AddChoice([.. answers.Zip(DoorBargain.All, AnswerFor)]).Chosen += answer =>
            {
                handicap = answer;
                Realm.Hero.AttributeFactor = DoorBargain.All[answer].Strength;
                Realm.Dialogue.Resume();
            };
            Talk(string.Format(GauntletTexts.DoorGreeting, Realm.Progress.Calendar.Greeting), () => Battle.Resume());
        }
        else
        {
            Talk(TextList.Paragraphs(GauntletTexts.Greetings)[ladder.Won], () => Battle.Resume());
        }

        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        // Runs until nobody more can enter, which DeployUpTo tells by returning null.
        while (Battle.CrowdSide.DeployUpTo(animate: true, Gauntlet.OpponentsAtOnce) is { } entered)
        {
            if (isAtTheDoor)
                entered.DamageDealtFactor = ladder.PowerBehindTheDoor;
        }
    }

    protected override void OnWon()
    {
        if (isAtTheDoor)
            ladder.PayDoor(DoorBargain.All[handicap]);
        else
            ladder.PayStep();
    }

    protected override void TellVictory() => Talk(isAtTheDoor
        ? string.Format(GauntletTexts.DoorWon, Realm.Progress.Lineage.RunCount, Battle.Round, HandicapText)
        : GauntletTexts.StepWon);

    public override void OnEnd() => Realm.Hero.AttributeFactor = 1;

    /// <summary>What it takes, and what it brings where the hat is still to be passed round.</summary>
    private string AnswerFor(string answer, DoorBargain bargain)
    {
        // A Strength of 0.5 is shown as 50. With Strength 1 and a finished ladder both parts are
        // empty, and TrimEnd takes off the line break that would be left.
        var costs = bargain.Strength < 1 ? string.Format(GauntletTexts.Handicap, (int)MathF.Round(100 * bargain.Strength)) : "";
        var pays = ladder.IsDone ? "" : string.Format(GauntletTexts.HatHolds, bargain.Jade, bargain.Trimmers);
        var terms = $"{costs} {pays}".Trim();
        return $"{answer}\n{terms}".TrimEnd();
    }

    private string HandicapText => handicap switch
    {
        0 => GauntletTexts.WonAsYouAre,
        1 => GauntletTexts.WonWithOneHand,
        _ => GauntletTexts.WonHalfAsleep,
    };

    private void Talk(string script, Action? dismissed = null) => Realm.Talk(script, challenger, dismissed);
}
