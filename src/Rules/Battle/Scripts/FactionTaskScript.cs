/*
 * Stages a fight in a faction's house that turns on one guest. OnSetUp makes him and puts him
 * first in the crowd, OnStart talks and resumes the battle when the talk is dismissed, and
 * OnUnitFallen watches for him. His fall alone decides the battle, however many of the crowd still
 * stand.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The guest of another faction has talked too much. When he is beaten, the rest of the house is glad.</summary>
public sealed class FactionTaskScript(BattleController battle) : BattleScript(battle)
{
    private Unit? guest;
    private bool isGone;

    public override bool HoldsClock => true;

    public override bool RemovesBeatenSides => false;

    public override bool IsDecided => isGone;

    public override bool EndsWithVictory => true;

    public override void OnSetUp(BattleData data)
    {
        guest = UninvitedGuest.MakeGuest(Realm);
        data.Crowd.Insert(0, guest);
    }

    public override bool OnStart(BattleData data)
    {
        var opening = string.Format(IsAgain ? SeatTexts.GuestAgain : SeatTexts.GuestOpening, FactionCatalogue.NameOf(data.PlaceId));
        Realm.Talk(opening, Realm.Factions.FirstOfRank(GameConstants.TopRank, data.PlaceId), () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        Battle.CrowdSide.DeployUpTo(animate: false, UninvitedGuest.AtOnce);
        Battle.HeroSide.DeployUpTo(animate: true, 2);
        // The crowd is topped up after the hero's side is in; AtOnce caps it, however often this
        // is called.
        for (var i = 0; i < 4; i++)
            Battle.CrowdSide.DeployUpTo(animate: true, UninvitedGuest.AtOnce);
    }

    /// <summary>
    /// Or-ed in, so that the later fall of somebody else does not undo it.
    /// </summary>
    public override void OnUnitFallen(BattleUnit unit) => isGone |= unit.Unit == guest;

    protected override void OnWon()
    {
        Realm.Prompts.Tip(SeatTexts.GuestGone);
        Realm.Events.Report(Deed.BeatGuest, Battle.Data.PlaceId);
    }
}
