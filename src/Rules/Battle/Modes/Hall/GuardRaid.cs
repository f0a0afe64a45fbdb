/*
 * Opens with a talk, and only its end puts the guards on a side of their own and calls them in.
 */
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The hero was found where he had no business to be.</summary>
internal sealed class GuardRaid(BattleController battle, IReadOnlyList<Unit> guards, string excuse) : HallFight(battle)
{
    private const int Guards = 6;

    public override string WhyNotLeave => HallTexts.NoLeaveRaid;

    /// <summary>
    /// Needs at least one guard, who does the talking. Until the talk is dismissed Side is null, so
    /// Deploy brings nobody.
    /// </summary>
    public override void Begin() => Say(excuse, guards[0], () =>
    {
        Side = Battle.Field.AddSide(guards);
        Battle.Turns.CallReinforcements();
    });

    public override void Deploy() => Deploy(Guards, limit: Guards);

    public override void TellVictory() => Say(HallTexts.WonRaid);
}
