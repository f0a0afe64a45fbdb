using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Claiming a place: for 30 own turns the unit only stands there and bleeds. Then it belongs to the hero's faction.</summary>
public sealed class Claim(BattleUnit unit)
{
    public const int Turns = 30;

    private const int MeritPerSize = 300;
    private const int LeastMerit = 200;
    private const float SilverPerMerit = 1.5f;

    /// <summary>Where the hero was going when he began.</summary>
    private string? wayAhead;

    public bool IsOn { get; private set; }

    public int TurnsLeft { get; private set; }

    /// <summary>How far it has come with that, 0 to 1.</summary>
    public float Ratio => IsOn ? 1 - ((float)TurnsLeft / Turns) : 0;

    /// <summary>The running turn is over, and the next ones are taken.</summary>
    /// <param name="next">Where the hero goes from here as soon as the place is won.</param>
    public void Begin(string? next = null)
    {
        wayAhead = next;
        Take(Turns);
    }

    /// <summary>Done, or given up. The running turn is over either way.</summary>
    public void End() => Take(0);

    /// <summary>He has a hand free again. Whoever has given it up, or is not alone here, may think again.</summary>
    internal void GoOnFromHere()
    {
        var next = wayAhead;
        wayAhead = null;
        if (next is not null && unit.Battle.IsFieldClear && unit.Battle.Data.State.Owner == unit.Battle.Realm.Hero.Faction)
            unit.Battle.Visit.RequestLeave(next);
    }

    /// <summary>One more turn of it. Answers whether the place is won with that.</summary>
    internal bool Ripen()
    {
        if (!IsOn || --TurnsLeft > 0)
            return false;

        Win();
        End();
        return true;
    }

    /// <summary>The battle goes on.</summary>
    internal void Win()
    {
        var (realm, place) = (unit.Battle.Realm, unit.Battle.Data.PlaceId);
        var state = unit.Battle.Data.State;
        var merit = (state.SizeClass * MeritPerSize) + LeastMerit;
        var silver = (int)(merit * SilverPerMerit);
        var wasHeld = state.Owner is not null;
        state.Owner = realm.Hero.Faction;
        state.Attacker = null;
        realm.Progress.Stocks.Add(Stock.Merit, merit, ignoreCap: true);
        realm.Progress.Stocks.Add(Stock.Silver, silver, ignoreCap: true);
        unit.Battle.Tell(new BattleEvent.EffectShown(unit, BattleEffect.Promoted));
        realm.Prompts.Tip(string.Format(realm.Wording.OneOf(BattleTexts.PlaceClaimed), unit.Battle.PlaceName, merit, silver));
        realm.Map.TellOfNewHolders();
        if (realm.Map.CountOwnSites(state.SizeClass) >= GoalBoard.PlacesWanted)
            realm.Goals.Report(GoalKind.Places, state.SizeClass);

        realm.Events.Report(Deed.ClaimedPlace, place);
        if (wasHeld)
            realm.Events.Report(Deed.FreedPlace, place);
    }

    private void Take(int turns)
    {
        IsOn = turns > 0;
        TurnsLeft = turns;
        unit.Ai.AutoPlay = IsOn || !unit.IsHero;
        if (unit.Battle.ActingUnit == unit)
            unit.EndTurn();
    }
}
