using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// For the leader's chair, against those who sit nearest to it. A leader who had one of the Twelve Lost Books takes it
/// along when he goes.
/// </summary>
internal sealed class ChairFight(BattleController battle, IReadOnlyList<Unit> opponents) : RankFight(battle, opponents)
{
    private const int Hurt = -3000;

    private Unit? oldLeader;
    private Unit? master;
    private bool hasLeft;

    public override string WhyNotLeave => HallTexts.NoLeaveChair;

    public override string LostText => HallTexts.LostChair;

    private string Own => Realm.Hero.Faction!;

    public override void Deploy() => Deploy(LeadersChair.AtOnce, limit: LeadersChair.AtOnce);

    /// <summary>Whoever has the book and sat in this hall packs it, and goes.</summary>
    public override void TellVictory()
    {
        if (master is null)
            return;

        var title = FactionCatalogue.RankTitle(Own, GameConstants.TopRank);
        if (hasLeft)
            Say(string.Format(HallTexts.MasterLeaves, master.DisplayName, title), master);
        else
            Say(string.Format(HallTexts.MasterIsAway, master.DisplayName, title, FactionCatalogue.NameOf(master.Faction!)), oldLeader);
    }

    protected override void Rise(string title)
    {
        oldLeader = Realm.Factions.FirstOfRank(GameConstants.TopRank, Own);
        Realm.Factions.RerankPlayerFactionAsLeader();
        Tip(HallTexts.WonChair, title);
        Realm.Events.ForgetTheImpossible();
        master = Realm.Factions.FindUnit(Realm.Progress.Contests.PendingDuel?.MasterId);
        hasLeft = master?.Faction == Own;
        if (hasLeft)
            SeeOff(master!);
    }

    private void SeeOff(Unit master)
    {
        if (master.Goodwill > 0)
            master.Goodwill = Hurt;

        Realm.Factions.Friends.Remove(master);
        var goal = Realm.Factions.SendAway(master);
        Realm.Progress.Whispers.RemoveAll(whisper => whisper.UnitId == master.Id);
        Realm.Prompts.Tip(string.Format(HallTexts.MasterGone, master.DisplayName, FactionCatalogue.NameOf(Own), FactionCatalogue.NameOf(goal)));
    }
}
