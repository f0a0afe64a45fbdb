/*
 * Runs a town task in which a guard, followers and a band of recruits stand against the hero.
 * OnStart fills the hosts' reserve and asks whether to begin; until IsRunning is true, OnDeploy
 * brings in nobody, no fall counts here and the battle is not decided. A win takes one guard off
 * SeatGuardsLeft and completes the task.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// A guard of the Night Lamp, whoever of note sides with the Unlit, and ten recruits, in a town at dusk. Each stand that
/// is held sends one guard home.
/// </summary>
public sealed class LastStandScript(BattleController battle, GameEvent task) : TownTaskScript(battle, task)
{
    private const int RecruitLevel = 60;

    /// <summary>They came for the soup, and have learnt less than others of their level.</summary>
    private static readonly CoreStats GrowthOfRecruits = new(60, 7, 5, 6, 6);

    private Unit guard = null!;

    public override bool IsDecided => IsRunning && Hosts.IsBeaten;

    public override bool OnStart(BattleData data)
    {
        guard = LastStand.MakeGuard(Realm, Task);
        Hosts.FactionName = FactionIds.Outcasts;
        Hosts.HidesFaces = true;
        Hosts.AddToReserve(guard);
        // Followers who are in the hero's reserve are left out, so nobody stands on both sides.
        // The list is complete before the first of them is added.
        foreach (var follower in new Whispers(Realm).Followers.Except(Battle.HeroSide.Reserve).ToList())
            Hosts.AddToReserve(follower);

        for (var i = 0; i < LastStand.Recruits; i++)
        {
            var recruit = Realm.Factions.MakeRandomOrdinaryMember();
            // Set before LevelUpTo, so that it is in place when the levels are gained.
            recruit.Growth = GrowthOfRecruits;
            recruit.LevelUpTo(RecruitLevel);
            Hosts.AddToReserve(recruit);
        }

        Talk((IsAgain ? TownTaskTexts.StandAgain : Opening()) + Strengths(LastStand.OppositionIn(Realm, Task)), guard, null, Realm.Progress.Calendar.Greeting);
        AskToBegin(() => Battle.Resume());
        return true;
    }

    public override void OnDeploy()
    {
        if (!IsRunning)
            return;

        for (var i = 0; i < 2; i++)
            Battle.HeroSide.DeployUpTo(animate: true, LastStand.AtOnce);
        for (var i = 0; i < 4; i++)
            Hosts.DeployUpTo(animate: true, LastStand.AtOnce);
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        // Once the hero is down a fall counts for nothing: nobody is retired and no lesson is
        // granted.
        if (!IsRunning || Battle.IsHeroDown)
            return;

        if (unit.Side == Hosts)
            new Whispers(Realm).Retire(unit.Unit);
        if (unit.Unit == guard)
            GrantLesson(guard);
    }

    protected override void OnWon()
    {
        // Stops at 0, so a further win leaves no negative count.
        Realm.Progress.Lineage.SeatGuardsLeft = Math.Max(0, Realm.Progress.Lineage.SeatGuardsLeft - 1);
        Realm.Events.Complete(Task);
    }

    protected override void TellVictory() => Talk(Parting(), guard);

    /// <summary>
    /// Ages 1 to 3 have their own words; every other value gets the fourth opening. Parting follows
    /// the same rule.
    /// </summary>
    private string Opening() => Realm.Events.Words.Age switch
    {
        1 => TownTaskTexts.StandOpening1,
        2 => TownTaskTexts.StandOpening2,
        3 => TownTaskTexts.StandOpening3,
        _ => TownTaskTexts.StandOpening4,
    };

    private string Parting() => Realm.Events.Words.Age switch
    {
        1 => TownTaskTexts.StandWon1,
        2 => TownTaskTexts.StandWon2,
        3 => TownTaskTexts.StandWon3,
        _ => TownTaskTexts.StandWon4,
    };
}
