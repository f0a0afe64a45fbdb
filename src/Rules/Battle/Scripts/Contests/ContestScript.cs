using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// A contest of the factions. What is fought for and how stands in its <see cref="ContestForm"/>; who comes, and what
/// it brings, depends on whether the hero belongs to one of the seven. The calendar waits meanwhile.
/// </summary>
public abstract class ContestScript : BattleScript
{
    protected ContestScript(BattleController battle)
        : base(battle)
    {
        Bench = new ContestBench(battle.Realm, battle.Data.PlaceId);
        Form = battle.Data.Kind switch
        {
            BattleKind.FreeForAll => new FreeForAllForm(battle),
            BattleKind.MarkedUnit => new MarkedUnitForm(battle),
            _ => new DuelSeriesForm(battle),
        };
    }

    public override bool HoldsClock => true;

    public override bool RemovesBeatenSides => false;

    /// <summary>Who fights whom changes all the time; nobody rests because nobody is against him just now.</summary>
    public override bool KeepsAllies => true;

    public override bool HasMoreToCome => !Battle.IsWon;

    public override bool IsDecided => Form.IsDecided;

    public override bool EndsWithVictory => true;

    public override bool ShutsBelongings => true;

    public override DefeatKind Defeat => DefeatKind.TheWayHome;

    public override string Hint => Form.Rules;

    public override string LeaveWarning => Form.KeepsGearOutside ? ContestTexts.LeaveWarningWithGear : ContestTexts.LeaveWarning;

    internal ContestForm Form { get; }

    protected ContestBench Bench { get; }

    protected IReadOnlyList<Unit> Opponents { get; private set; } = [];

    /// <summary>Opponents who fell while the hero stood.</summary>
    protected int Wins { get; private set; }

    public override List<Item>? GearFor(Unit unit) => Form.GearFor(unit);

    public override void OnSetUp(BattleData data)
    {
        var teams = Bench.Send();
        Opponents = [.. teams.SelectMany(team => team)];
        if (!Form.EachFactionForItself)
            teams = [InOrder([.. Opponents])];

        Form.Enter(data, teams);
    }

    public override bool OnStart(BattleData data)
    {
        Form.Begin();
        Realm.Dialogue.AddTalk(Welcome, []);
        Realm.Dialogue.AddLine(null, Form.Rules, () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy() => Form.Deploy();

    public override void OnUnitPlaced(BattleUnit unit) => Form.OnUnitPlaced(unit);

    public override void OnRoundStart() => Form.OnRoundStart();

    public override void OnUnitFallen(BattleUnit unit)
    {
        Form.OnUnitFallen(unit);
        if (Battle.IsHeroDown)
            return;

        Wins++;
        Caption(string.Format(ContestTexts.Wins, Wins));
    }

    protected override void OnWon()
    {
        Realm.Prompts.Tip(Form.Victory);
        ReportGoals(Form.Goal);
        Settle();
    }

    protected override void OnLost(int healing) => Settle();

    protected abstract string Welcome { get; }

    /// <summary>The order in which they enter when they all come together.</summary>
    protected abstract List<Unit> InOrder(List<Unit> units);

    protected abstract void ReportGoals(GoalKind kind);

    /// <summary>What the contest brings, won or lost.</summary>
    protected abstract void Settle();

    protected void NoteAsHeld()
    {
        var contests = Realm.Progress.Contests;
        switch (Form.Goal)
        {
            case GoalKind.DuelSeries:
                contests.DuelSeriesHeld = true;
                break;
            case GoalKind.FreeForAll:
                contests.FreeForAllHeld = true;
                Realm.Progress.Lineage.FreeForAllCount++;
                break;
            default:
                contests.MarkedUnitHeld = true;
                break;
        }
    }

    /// <summary>A leader who has been to all three has seen what there is to see.</summary>
    protected void CloseInvitations()
    {
        if (Realm.Hero.Rank == GameConstants.TopRank
            && Realm.Progress.Contests.Missed.Count == 0
            && Realm.Events.FindEvent(EventIds.ThreeInvitations) is { } invitations)
        {
            Realm.Events.RemoveEvent(invitations);
        }
    }

    private void Caption(string text) => Realm.Messages.Broadcast(new BannerChanged(text));
}
