/*
 * Starts with words from the top-ranking member of the place's faction; the callback given to Say
 * then adds the avengers as a side and calls reinforcements.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The whole hall comes for whoever has taken the strength of one of theirs.</summary>
internal sealed class RevengeRaid(BattleController battle, IReadOnlyList<Unit> avengers) : HallFight(battle)
{
    private const int AtATime = 6;

    public override string WhyNotLeave => HallTexts.NoLeaveRaid;

    public override void Begin()
    {
        var leader = Realm.Factions.FirstOfRank(GameConstants.TopRank, Battle.Data.PlaceId);
        Say(HallTexts.Revenge, leader, () =>
        {
            // Side is set inside the callback, before reinforcements are called, so nothing here
            // may count on it earlier.
            Side = Battle.Field.AddSide(avengers);
            Battle.Turns.CallReinforcements();
        });
    }

    public override void Deploy() => Deploy(AtATime, limit: AtATime);

    public override void TellVictory() => Say(HallTexts.WonRevenge, null, () => Battle.EndBattle());
}
