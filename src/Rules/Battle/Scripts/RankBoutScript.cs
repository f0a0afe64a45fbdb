/*
 * Runs a duel of limited length against the holder of a rank, with a menu before it that also lets
 * the hero refuse or leave his faction. Accept puts the opponent into the hosts' reserve and
 * resumes the battle, after which OnDeploy sends him in. His fall in time sets isBeaten and
 * decides the fight; if the rounds run out first, isTimeUp is set and the task moves to another
 * town. OnWon records the win and what it unlocks, and TellVictory speaks from the count it
 * stored.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// A bout for a rank, against the fellow member who wears it, over soup. The other way out is to leave the faction
/// and become one of the Unlit.
/// </summary>
public sealed class RankBoutScript(BattleController battle, GameEvent task) : TownTaskScript(battle, task)
{
    private const int Rounds = 15;
    private const int LastLifeOfShortBouts = 6;
    private const int Friendship = 20000;

    /// <summary>What is left of somebody who forgets all that a hall has taught.</summary>
    private static readonly CoreStats Unlearned = new(5000, 500, 500, 500, 500);

    private Unit opponent = null!;
    /// <summary>
    /// The number of duels won before this one. It is 0 until OnWon sets it, so IsLastBout means
    /// something only from then on.
    /// </summary>
    private int wonBefore;
    private bool isTimeUp;
    private bool isBeaten;

    /// <summary>
    /// Goes by the flag and not by the state of the hosts' side, which has no opponent in it before
    /// Accept and loses him again when time runs out.
    /// </summary>
    public override bool IsDecided => isBeaten;

    public override bool IsFoughtAlone => true;

    public override bool OnStart(BattleData data)
    {
        opponent = RankBout.OpponentOf(Realm, Task);
        Talk((IsAgain ? TownTaskTexts.DuelAgain : TownTaskTexts.DuelOpening) + Strengths(Opposition.Of([opponent], 1)), opponent);
        new Menu()
            .Add(TownTaskTexts.DuelFight, Accept)
            .AddOpen(TownTaskTexts.DuelLeave, AskToLeave, when: RankBout.MayLeaveHall(Realm))
            .Add(TownTaskTexts.NotNow, GoAway)
            .Offer(Realm.Dialogue);
        return true;
    }

    public override void OnDeploy()
    {
        // Nobody is sent in during the last round or later, so an opponent who has not entered by
        // round 14 stays out.
        if (IsRunning && !isBeaten && !isTimeUp && Battle.Round < Rounds)
            Hosts.DeployNext(animate: true);
    }

    public override void OnRoundStart()
    {
        // Round 15 is still fought; time is up when round 16 begins. Setting isTimeUp first makes
        // this happen once, and from then on OnDeploy sends nobody and a fall no longer counts.
        if (isBeaten || isTimeUp || !IsRunning || Battle.Round <= Rounds)
            return;

        isTimeUp = true;
        // Comes before the talk, because TellWhere reads Task.Place when the talk is dismissed and
        // has to name the new town.
        MoveToOtherTown();
        Talk(TownTaskTexts.DuelTimeUp, opponent, TellWhere);
        Realm.Dialogue.Show();
        if (Hosts.FieldUnits.FirstOrDefault() is { } host)
            Hosts.Withdraw(host);
    }

    public override void OnUnitFallen(BattleUnit unit) => isBeaten |= unit.Unit == opponent && IsRunning && !isTimeUp;

    /// <summary>With three friends at his table the hero is no longer visited, and may hand on the lamp.</summary>
    protected override void OnWon()
    {
        GrantLesson(opponent);
        opponent.Goodwill += Friendship;
        Realm.Progress.Whispers.RemoveAll(whisper => whisper.UnitId == opponent.Id);
        var mayBecomeFriend = opponent.Gender != Realm.Hero.Gender && !Realm.Factions.Friends.Contains(opponent);
        Realm.Prompts.Tip(string.Format(mayBecomeFriend ? TownTaskTexts.Befriended : TownTaskTexts.WellThoughtOf, opponent.DisplayName));
        // The old count is kept while the stored one goes up: at the first win wonBefore is 0 and
        // TownDuelsWon becomes 1. IsLastBout below and WonTalk later both depend on the old value.
        wonBefore = Realm.Progress.Contests.TownDuelsWon++;
        Realm.Events.Complete(Task);
        if (!IsLastBout)
            return;

        Realm.Progress.Milestones.UnlitStayAway = true;
        Realm.Visitors.Clear();
        if (!MayHandOn)
            return;

        Realm.Progress.Milestones.SuccessionEarned = true;
        Realm.Progress.Notices[NoticeSlot.Succession] = true;
        Realm.Prompts.Tip(TownTaskTexts.MayHandOn);
    }

    protected override void TellVictory()
    {
        Talk(WonTalk(wonBefore), opponent, null, opponent.DisplayName);
        Talk(IsLastBout ? TownTaskTexts.UnlitStayAway : TownTaskTexts.WalkHome, opponent);
        if (IsLastBout && MayHandOn)
            Talk(TownTaskTexts.CouldHandOn, opponent);
    }

    private bool IsLastBout => wonBefore == RankBout.Bouts - 1;

    private bool MayHandOn => Realm.Progress.Lineage.RunCount <= LastLifeOfShortBouts;

    private void Accept()
    {
        Hosts.FactionName = FactionIds.Outcasts;
        Hosts.AddToReserve(opponent);
        Talk(TownTaskTexts.DuelAccepted, opponent, () => Battle.Resume(), Rounds);
    }

    /// <summary>Until the answer is yes, the choice stays.</summary>
    private bool AskToLeave()
    {
        // The warning takes its figures from the same Unlearned stats that LeaveFaction applies,
        // so a change there reaches both.
        var question = string.Format(
            TownTaskTexts.LeaveQuestion,
            (int)(FactionRegistry.AbsorbShare * 100),
            Means.StartAbsorbCharges,
            Unlearned.MaxHp,
            Unlearned.Attack);
        if (Realm.Factions.Children.Count == 0)
            question += $"\n\n{TownTaskTexts.LeaveWithoutHeir}";

        Realm.Prompts.Confirm(question, () =>
        {
            Talk(TownTaskTexts.LeaveTalk, opponent, LeaveFaction);
            Realm.Dialogue.Resume();
        });
        // Returned before the player has confirmed anything. Only the callback above moves the
        // dialogue on, so a refusal leads back to the menu.
        return false;
    }

    private void LeaveFaction()
    {
        var hero = Realm.Hero;
        new Promotion(Realm).Forget();
        Realm.Factions.Friends.Clear();
        Realm.Progress.Retinue.Dismiss();
        hero.ClearSkills();
        hero.SetCoreStats(Unlearned);
        // The old faction gets its new rival before TransferMember moves the hero out of it. A
        // hero without a faction skips this step.
        if (Realm.Factions.PlayerFaction is { } old)
            old.Rival = Realm.Factions.RandomOtherFaction();

        // Makes sure there is a faction to move into; the transfer on the next line depends on it.
        Realm.Factions.EnsureFaction(FactionIds.Outcasts);
        Realm.Factions.TransferMember(hero, FactionIds.Outcasts);
        hero.Rank = 1;

        Realm.Events.RemoveEvent(Task);
        Realm.Events.ForgetTheImpossible();
        Realm.Events.Build(EventIds.WithoutALamp, fileDirectly: true);
        Realm.Visitors.Clear();
        Realm.Messages.Broadcast(new PlacesChanged());
        Realm.Prompts.Tip(TownTaskTexts.LeftTheHall);
        Realm.Goals.Report(GoalKind.Rank, 1);
        Battle.Resume();
    }

    private void MoveToOtherTown()
    {
        Task.Place = Realm.Territory.RandomOtherTown(Battle.Data.PlaceId);
        Realm.Progress.Notices[NoticeSlot.StoryTasks] = true;
        Realm.Messages.Broadcast(new PlacesChanged());
        Realm.SaveSoon();
    }

    private void TellWhere() => Realm.Prompts.Tip(string.Format(TownTaskTexts.DuelMoved, Realm.Map.FindPlace(Task.Place)?.Name));

    private string WonTalk(int won)
    {
        var isFirstLife = Realm.Progress.Lineage.RunCount < 2;
        return won switch
        {
            0 => isFirstLife ? TownTaskTexts.RankWonFirst : TownTaskTexts.RankWonFirstAgain,
            1 => isFirstLife ? TownTaskTexts.RankWonSecond : TownTaskTexts.RankWonSecondAgain,
            _ => isFirstLife ? TownTaskTexts.RankWonThird : TownTaskTexts.RankWonThirdAgain,
        };
    }
}
