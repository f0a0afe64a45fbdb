using System.Globalization;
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

    public override string WhyNotLeave => HallTexts.NoLeaveRaid;

    public override void Begin()
    {
        Side = Battle.AddSide([opponent]);
        Battle.CallReinforcements();
    }

    public override void Deploy()
    {
        if (Side!.DeployNext(animate: true) is { } entered)
            entered.Unit.Heal(-(int)(missingHealth * entered.MaxHp));
    }

    public override void Win(BattleUnit fallen) => Say(
        string.Format(CultureInfo.InvariantCulture, HallTexts.WonHandicap, opponent.DisplayName), null, TakeStrength);

    private void TakeStrength()
    {
        var fellows = Realm.Factions.MembersOf(opponent.Faction).Where(member => member != opponent).ToList();
        Realm.Factions.AbsorbUnit(opponent, isStrong: true);
        if (Battle.Round <= QuietRounds || fellows.Count == 0)
            return;

        Realm.Random.Shuffle(fellows);
        Say(HallTexts.RevengeComes, null, () => goOn(new RevengeRaid(Battle, fellows)));
    }
}
