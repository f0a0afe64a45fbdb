using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Somebody saw the hero take a skill home in his head. He can beat the guards, or hold out until the gate opens.</summary>
internal sealed class PrizeGuards(BattleController battle, int tier) : HallFight(battle)
{
    private const int Guards = 3;
    private const int MostRounds = 26;
    private const float AttackScale = 1000;

    private int rounds;
    private int lastRound;

    public override string? WhyNotLeave => Battle.Round < lastRound
        ? string.Format(HallTexts.HoldOut, rounds, lastRound - Battle.Round + Battle.RoundOfFight)
        : null;

    public override void Begin()
    {
        var guards = Realm.Factions.MembersUpToRank(Battle.Data.PlaceId, tier + 1, Guards);
        Say(HallTexts.SkillNoticed, guards[0], () => Enter(guards));
    }

    public override void Deploy() => Deploy(Guards, limit: Guards);

    public override void TellVictory() => Say(HallTexts.WonGuards);

    /// <summary>The harder the hero hits, the sooner the gate opens.</summary>
    private void Enter(List<Unit> guards)
    {
        var attack = Realm.Hero.Attack;
        rounds = (int)((1 - (attack / (attack + AttackScale))) * MostRounds);
        lastRound = Battle.Round + rounds;
        Side = Battle.Field.AddSide(guards);
        Battle.Turns.CallReinforcements();
    }
}
