using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>A place that factions fight for. Whoever wipes out all that hold it has freed it.</summary>
public abstract class FeudMode(BattleController battle) : PlaceBattleMode(battle)
{
    private readonly List<string> targets = [];

    /// <summary>It is a fight for the place, and not for a walk through it.</summary>
    protected bool HasTargets => targets.Count > 0;

    protected PlaceState State => Battle.Data.State;

    /// <summary>Whom the factions send.</summary>
    protected PlaceForces Forces { get; } = new(battle.Realm, battle.Data.State);

    protected Captives Captives { get; } = new(battle);

    public override void OnUnitFallen(BattleUnit unit)
    {
        base.OnUnitFallen(unit);
        if (Battle.IsHeroDown)
            return;

        Captives.Consider(unit);
        if (!HasTargets || !unit.Side.IsBeaten || unit.Side.FactionName is not { } faction)
            return;

        targets.Remove(faction);
        if (HasTargets)
            return;

        OnAllBeaten();
        Captives.Offer();
        Battle.Tell(new BattleEvent.StakeWon());
    }

    /// <summary>Prisoners who nobody has spoken to yet are not forgotten by accident.</summary>
    public override bool HoldsHimBack() => Captives.AskBeforeLeaving();

    /// <summary>Everybody who had to go is gone.</summary>
    protected abstract void OnAllBeaten();

    /// <summary>The hero has taken sides: these have to go.</summary>
    protected void BeginAgainst(params ReadOnlySpan<string> factions)
    {
        targets.AddRange(factions);
        Battle.Resume();
    }

    protected void Free()
    {
        (State.Owner, State.Attacker) = (null, null);
        Realm.Map.TellOfNewHolders();
        Realm.Events.Report(Deed.FreedPlace, Battle.Data.PlaceId);
    }
}
