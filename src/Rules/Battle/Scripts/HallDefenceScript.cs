using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The hero's own hall is besieged, and he goes out to those on the lawn. Everybody else watches from the windows.</summary>
public sealed class HallDefenceScript(BattleController battle) : SeatScript(battle)
{
    private const int BesiegersSide = 2;

    public override bool IsDecided => Battle.Sides.Count > BesiegersSide && Battle.Sides[BesiegersSide].IsBeaten;

    /// <summary>He is before his own door, and may go in.</summary>
    public override bool EndsWithVictory => true;

    protected override BattleSide Hosts => Battle.HeroSide;

    public override void OnSetUp(BattleData data)
    {
        base.OnSetUp(data);
        data.Crowd.Clear();
    }

    public override void OnDeploy()
    {
        Bring(Battle.HeroSide, 3, limit: 4);
        if (Battle.Sides.Count > BesiegersSide)
            Bring(Battle.Sides[BesiegersSide], 3, FactionBattleData.BesiegersAtOnce);
    }

    protected override void OnWon()
    {
        Battle.HomeGround = null;
        if (Seat.Siege == SiegeState.None)
            return;

        Realm.Prompts.Tip(SeatTexts.OwnSiegeBroken);
        CollectWhatIsLeft();
        EndSiege();
    }

    /// <summary>They have what they came for, and go home.</summary>
    protected override void OnLost(int healing) => EndSiege();

    protected override void Open()
    {
        Talk(SeatTexts.OwnOpening);
        TellOfGround();
    }
}
