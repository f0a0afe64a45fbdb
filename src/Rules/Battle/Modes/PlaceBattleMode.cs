using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// An ordinary place: those who live there, and whoever comes by in the middle of it. A band that was announced may
/// turn up here. Nobody goes to his first fight alone, and whoever lost a junior here comes along to fetch him.
/// </summary>
public class PlaceBattleMode(BattleController battle) : BattleMode(battle)
{
    private Unit? companion;

    /// <summary>Whoever came for the hero, and not for the place.</summary>
    protected BattleSide? Visitors { get; set; }

    /// <summary>The hero's side brings one more than chance allows.</summary>
    protected virtual bool HurriesToHelp => false;

    protected virtual string VisitorsBeaten => PlaceFightTexts.BandBeaten;

    /// <summary>Somebody is still up a tree here.</summary>
    private GameEvent? Rescue => StoryHere is { Id: EventIds.LostJunior } task ? task : null;

    private bool IsFirstFight => Realm.Events.IsFirstFightAt(Battle.Data.PlaceId);

    private GameEvent? StoryHere => Realm.Events.StoryEvent is { } task && task.Place == Battle.Data.PlaceId ? task : null;

    private bool AreVisitorsAnnounced => Visitors is not null && Realm.Visitors.Current is { IsStarted: true };

    public override void OnMessage(Message message)
    {
        if (message is BandJoined band)
            Receive(band);
    }

    /// <summary>Whoever comes along says so first.</summary>
    public override void OnResume()
    {
        if (companion is not null || Realm.Events.GuestAt(Battle.Data.PlaceId) is not { } fellow)
            return;

        companion = fellow;
        Battle.Halt();
        Talk(IsFirstFight ? PlaceFightTexts.FirstFight : PlaceFightTexts.CompanionWaits, fellow, () =>
        {
            // Right behind the hero, before all whom he has brought along.
            Battle.HeroSide.AddToReserve(fellow, Battle.HeroUnit is null ? 1 : 0);
            Battle.ResumeAtOnce();
        }, fellow.DisplayName);
        Realm.Dialogue.Show();
    }

    /// <summary>Whoever has what he came for sees the fight through, and then goes ahead.</summary>
    public override void OnDeploy()
    {
        if (companion is not null && Battle.IsFieldClear && Rescue is null && !IsFirstFight)
            Battle.HeroSide.Reserve.Remove(companion);

        if (!Battle.IsFieldClear)
        {
            if (HurriesToHelp)
                Battle.HeroSide.DeployNext(animate: true);
            if (companion is not null)
                Battle.HeroSide.DeployNext(animate: true, respectLimit: Battle.HeroSide.Reserve.FirstOrDefault() != companion);
        }

        base.OnDeploy();
    }

    public override bool HoldsEverybody => Visitors is not null;

    public override bool OnLeaveRequest()
    {
        if (!HoldsEverybody)
            return false;

        new LeaveQuestion(Battle).OfferToGiveUp();
        return true;
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        base.OnUnitFallen(unit);
        SettleVisit();
        if (unit.Unit != companion || Rescue is null)
            return;

        Battle.Scroll.TellOfFall(unit, PlaceFightTexts.CompanionHurt);
        Battle.EndBattle(WayOut.Home);
    }

    /// <summary>Visitors who are left standing will be back, unless they have had what they came for.</summary>
    public override void OnEnd()
    {
        if (AreVisitorsAnnounced)
            Realm.Visitors.MarkResumed();
    }

    protected override void OnLost(int healing)
    {
        if (AreVisitorsAnnounced)
            Realm.Visitors.Clear();
    }

    /// <summary>What the visitors sent is remembered: the next ones are no weaker.</summary>
    protected override void OnEnemyDefeated(BattleUnit unit)
    {
        if (Visitors is null || unit.Side.FactionName is not { } faction)
            return;

        var standing = Realm.Progress.Standings[faction];
        standing.PeakPower = Math.Max(standing.PeakPower, unit.Unit.Power);
    }

    /// <summary>Queues a talk of the hero with somebody, in one of its forms; {0} is the place, then come the given words.</summary>
    protected void Talk(string script, Unit? other, Action? dismissed = null, params ReadOnlySpan<object?> words) =>
        Realm.Talk(string.Format(Realm.Wording.OneOf(script), [Battle.PlaceName, .. words]), other, dismissed);

    private void Receive(BandJoined band)
    {
        Visitors = Battle.Field.AddSide(band.Units);
        Visitors.UsesLinkAreas = true;
        if (band.Faction == FactionIds.Outcasts)
        {
            Visitors.FactionName = band.Faction;
            Visitors.HidesFaces = true;
        }

        CallOver(Visitors);
        Battle.Log(string.Format(PlaceFightTexts.BandJoins, AnnouncedVisit.TitleOf(band.Faction)));
    }

    /// <summary>Nobody stands on two sides: who comes with a band is missed by his own, and whoever fights already was never with it.</summary>
    private void CallOver(BattleSide band)
    {
        foreach (var side in Battle.Sides.Where(side => side != band))
        {
            for (var i = side.Reserve.Count - 1; i >= 0; i--)
            {
                var unit = side.Reserve[i];
                if (!band.Reserve.Contains(unit))
                    continue;

                side.Reserve.RemoveAt(i);
                if (side != Battle.HeroSide)
                    side.Reserve.Insert(i, StandInFor(unit));
            }
        }

        foreach (var fighter in Battle.Units)
        {
            var index = band.Reserve.IndexOf(fighter.Unit);
            if (index >= 0)
                band.Reserve[index] = StandInFor(fighter.Unit);
        }
    }

    private Unit StandInFor(Unit unit) => Realm.Factions.MakeOrdinaryMember(unit.Faction!);

    /// <summary>A raid of the Unlit counts as answered with the first of them who falls.</summary>
    private void SettleVisit()
    {
        if (Visitors is not { } visitors)
            return;

        if (visitors.IsBeaten)
        {
            Battle.Scroll.Announce(VisitorsBeaten);
            if (AreVisitorsAnnounced)
                Realm.Visitors.Clear();

            Visitors = null;
        }
        else if (visitors.FactionName == FactionIds.Outcasts)
        {
            Realm.Visitors.Clear();
        }
    }
}
