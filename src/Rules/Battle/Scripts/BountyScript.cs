using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Four wanted faces in a barn, with friends. Each is paid in amber.</summary>
public sealed class BountyScript(BattleController battle) : BattleScript(battle)
{
    private const int RoundsBetweenFriends = 4;

    public override bool HoldsClock => true;

    /// <summary>The wanted stay together as a side, also when none of them is left.</summary>
    public override bool RemovesBeatenSides => false;

    /// <summary>Friends who are still on their way turn round when there is nobody left to visit.</summary>
    public override bool IsDecided => WantedSide.IsBeaten && Battle.Units.TrueForAll(unit => unit.Side == Battle.HeroSide);

    public override bool EndsWithVictory => true;

    private BattleSide WantedSide => Battle.Sides[^1];

    public override void OnSetUp(BattleData data)
    {
        data.Crowd.ForEach(friend => WantedFaces.Harden(Realm, friend));
        data.AddTeam(WantedFaces.Make(Realm));
    }

    public override bool OnStart(BattleData data)
    {
        Realm.Dialogue.AddTalk(ContestTexts.BountyWelcome, [], () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        WantedSide.SideTag = Battle.CrowdSide.SideTag;
        while (WantedSide.DeployNext(animate: false, respectLimit: false) is not null)
        {
        }

        if (Battle.Round % RoundsBetweenFriends == 1)
            Battle.CrowdSide.DeployNext(animate: true);
    }

    /// <summary>The poster names twice the sum. It always does.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.Unit.TemplateId != WantedFaces.Face)
            return;

        var bounty = unit.Unit.Power;
        Battle.Log(string.Format(ContestTexts.BountyPaid, 2 * bounty));
        Realm.Progress.Stocks.Add(Stock.Amber, bounty);
    }
}
