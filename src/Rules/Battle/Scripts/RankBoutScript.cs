using System.Globalization;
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

    private const int Leave = 0;

    /// <summary>What is left of somebody who forgets all that a hall has taught.</summary>
    private static readonly CoreStats Unlearned = new(5000, 500, 500, 500, 500);

    private Unit opponent = null!;
    private bool isSettled;

    public override bool OnStart(BattleData data)
    {
        opponent = Realm.Events.Fellow(Task.Rank);
        Talk(TownTaskTexts.DuelOpening, opponent);
        Realm.Dialogue.AddChoice(TownTaskTexts.DuelLeave, TownTaskTexts.DuelFight).Chosen += OnChosen;
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        if (IsRunning && !isSettled && Battle.Round < Rounds)
            Hosts.DeployNext(animate: true);
    }

    public override void OnRoundStart()
    {
        if (isSettled || !IsRunning || Battle.Round <= Rounds)
            return;

        isSettled = true;
        Talk(TownTaskTexts.DuelTimeUp, opponent, MoveToOtherTown);
        Realm.Dialogue.Show();
        if (Hosts.FieldUnits.FirstOrDefault() is { } host)
            Hosts.Withdraw(host);
    }

    /// <summary>Whoever goes down together with the other has not won.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        if (isSettled || !IsRunning || unit.Unit != opponent || Battle.IsHeroDown)
            return;

        isSettled = true;
        GrantLesson(opponent);
        var won = Realm.Progress.Contests.TownDuelsWon;
        Talk(WonTalk(won), opponent, Befriend, opponent.DisplayName);
        if (won == RankBout.Bouts - 1)
            TellThatAllIsWon();
        else
            Talk(TownTaskTexts.WalkHome, opponent, Complete);

        Realm.Dialogue.Show();
    }

    private void OnChosen(int answer)
    {
        if (answer == Leave)
        {
            AskToLeave();
            return;
        }

        Hosts.FactionName = FactionIds.Outcasts;
        Hosts.AddToReserve(opponent);
        Talk(TownTaskTexts.DuelAccepted, opponent, () => Battle.Resume(), Rounds);
        Realm.Dialogue.Resume();
    }

    /// <summary>Until the answer is yes, the choice stays.</summary>
    private void AskToLeave()
    {
        if (Realm.Factions.Ancestors.Count == 0)
        {
            Realm.Prompts.Tip(TownTaskTexts.LeaveNeedsForebears);
            return;
        }

        var question = string.Format(
            CultureInfo.InvariantCulture,
            TownTaskTexts.LeaveQuestion,
            (int)(GameConstants.AbsorbShare * 100),
            GameConstants.StartAbsorbCharges);
        Realm.Prompts.Confirm(question, () =>
        {
            Talk(TownTaskTexts.LeaveTalk, opponent, LeaveFaction);
            Realm.Dialogue.Resume();
        });
    }

    private void LeaveFaction()
    {
        var hero = Realm.Hero;
        Realm.Factions.Friends.Clear();
        Realm.Progress.Retinue.Dismiss();
        hero.ClearSkills();
        hero.SetCoreStats(Unlearned);
        if (Realm.Factions.PlayerFaction is { } old)
            old.Rival = Realm.Factions.RandomOtherFaction();

        Realm.Factions.EnsureFaction(FactionIds.Outcasts);
        Realm.Factions.TransferMember(hero, FactionIds.Outcasts);
        hero.Rank = 1;

        Realm.Events.RemoveEvent(Task);
        Realm.Events.Build(EventIds.WithoutALamp, fileDirectly: true);
        Realm.TimedEvents.Clear();
        Realm.Messages.Broadcast(new PlacesChanged());
        Realm.Prompts.Tip(TownTaskTexts.LeftTheHall);
        Realm.Goals.ReportTask(TaskKind.Rank, 1);
        Battle.Resume();
    }

    private void MoveToOtherTown()
    {
        Task.Place = Realm.Territory.RandomOtherKeyPlace(Battle.Data.BattleName);
        Realm.Progress.Notices[NoticeSlot.StoryTasks] = true;
        Realm.Messages.Broadcast(new PlacesChanged());
        Realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, TownTaskTexts.DuelMoved, Realm.Map.FindPlace(Task.Place)?.Name));
    }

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

    private void Befriend()
    {
        opponent.Goodwill += Friendship;
        Realm.Progress.Notables.RemoveAll(notable => notable.UnitId == opponent.Id);
        Realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, TownTaskTexts.Befriended, opponent.DisplayName));
    }

    /// <summary>A bout counts when it has been talked over: whoever falls together with his opponent fights it again.</summary>
    private void Complete()
    {
        Realm.Progress.Contests.TownDuelsWon++;
        Realm.Events.Complete(Task);
    }

    /// <summary>With three friends at his table the hero is no longer visited, and may hand on the lamp.</summary>
    private void TellThatAllIsWon()
    {
        Talk(TownTaskTexts.UnlitStayAway, opponent, () =>
        {
            Complete();
            Realm.Progress.Milestones.TimedEventsBlocked = true;
            Realm.TimedEvents.Clear();
        });
        if (Realm.Progress.Lineage.RunCount > LastLifeOfShortBouts)
            return;

        Talk(TownTaskTexts.CouldHandOn, opponent, () =>
        {
            Realm.Progress.Milestones.SuccessionEarned = true;
            Realm.Progress.Notices[NoticeSlot.Succession] = true;
            Realm.Prompts.Tip(TownTaskTexts.MayHandOn);
        });
    }
}
