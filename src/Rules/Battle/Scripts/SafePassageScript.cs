/*
 * Runs an escort fight in which the hero's side must beat the foes while the carrier stays on his
 * feet. OnStart fetches both and shows the odds, and Join puts those same units into the reserves
 * once the player agrees. Beating the foes completes the task; the carrier's fall ends the battle
 * early.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody carries something through a town, and another faction would like to have it.</summary>
public sealed class SafePassageScript(BattleController battle, GameEvent task) : TownTaskScript(battle, task)
{
    private const float HelpForBeginners = 0.7f;

    private readonly List<Unit> foes = [];
    private Unit carrier = null!;

    /// <summary>
    /// IsRunning matters here because the foes join the hosts only in Join.
    /// </summary>
    public override bool IsDecided => IsRunning && Hosts.IsBeaten;

    public override bool OnStart(BattleData data)
    {
        var foeFaction = Task.FoeFaction!;
        carrier = SafePassage.CarrierOf(Realm, Task);
        foes.AddRange(SafePassage.FoesOf(Realm, Task));

        Realm.Dialogue.AddTalk(
            string.Format(IsAgain ? TownTaskTexts.EscortAgain : TownTaskTexts.EscortOpening, carrier.DisplayName, FactionCatalogue.NameOf(foeFaction))
                + Strengths(Opposition.Of(foes, SafePassage.AtOnce).MetInCompany(Realm, [carrier])),
            new Cast { { "foe", foes[0].Id }, { "unit", carrier.Id } });
        AskToBegin(Join);
        return true;
    }

    public override void OnDeploy()
    {
        if (!IsRunning)
            return;

        var side = Battle.HeroSide;
        side.DeployUpTo(animate: true, SafePassage.AtOnce);
        side.DeployNext(animate: true);
        for (var i = 0; i < SafePassage.AtOnce; i++)
            Hosts.DeployUpTo(animate: true, SafePassage.AtOnce);

        // Help is given in the first two lives only. The factor is set to 0.7 and not multiplied,
        // so a later deployment does not lower it further.
        if (Realm.Progress.Lineage.RunCount > 2)
            return;

        // For the hero, and for whoever carries it.
        foreach (var unit in side.FieldUnits.Take(2))
            unit.DamageTakenFactor = HelpForBeginners;
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.Unit != carrier || !IsRunning || Battle.IsHeroDown)
            return;

        Battle.Scroll.TellOfFall(unit, TownTaskTexts.EscortLost);
        Battle.EndBattle();
    }

    protected override void OnWon() => Realm.Events.Complete(Task);

    private void Join()
    {
        // Index 1 puts him right behind the first in the reserve, so that the two can enter
        // together.
        Battle.HeroSide.AddToReserve(carrier, 1);
        Hosts.FactionName = Task.FoeFaction;
        foes.ForEach(foe => Hosts.AddToReserve(foe));
        Battle.ResumeAtOnce();
    }
}
