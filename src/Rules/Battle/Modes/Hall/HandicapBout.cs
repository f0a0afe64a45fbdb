using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>
/// One of the Unlit against somebody who likes him and leaves some health at home. The beaten gives up his strength; if
/// it took too long, his fellows have come to see what the noise was.
/// </summary>
internal sealed class HandicapBout(BattleController battle, Unit opponent, float missingHealth, Action<HallFight> goOn) : HallFight(battle)
{
    private const int QuietRounds = 20;

    private readonly List<Unit> fellows = [];
    private bool isAbsorbed;

    public override string WhyNotLeave => HallTexts.NoLeaveRaid;

    public override void Begin()
    {
        Side = Battle.Field.AddSide([opponent]);
        Battle.Turns.CallReinforcements();
    }

    public override void Deploy()
    {
        if (Side!.DeployNext(animate: true) is { } entered)
            entered.Unit.Wound((int)(missingHealth * entered.MaxHp));
    }

    public override void Win()
    {
        if (Battle.RoundOfFight > QuietRounds)
            fellows.AddRange(Realm.Factions.MembersOf(opponent.Faction).Where(member => member != opponent));

        Realm.Random.Shuffle(fellows);
        isAbsorbed = Realm.Factions.AbsorbUnit(opponent, isStrong: true);
    }

    public override void TellVictory()
    {
        Say(missingHealth > 0 ? HallTexts.WentEasy : HallTexts.WentFairly);
        Say(string.Format(isAbsorbed ? HallTexts.WonHandicap : HallTexts.WonHandicapInVain, opponent.DisplayName));
        if (fellows.Count > 0)
            Say(HallTexts.RevengeComes, null, () => goOn(new RevengeRaid(Battle, fellows)));
    }
}
