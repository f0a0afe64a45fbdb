/*
 * Chooses the script from the battle's kind, and for some kinds also from who owns the place or
 * whether the hero is a founder. Kinds without an arm of their own are offered to a town task,
 * then to rival factions, and only when both decline do they get an ordinary mode.
 */
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Which script a battle runs under.</summary>
internal static class BattleRules
{
    /// <summary>
    /// The guarded assault arm has to stand before the plain one: an assault on the player's own
    /// faction gives the hall defence, any other the faction assault. An Ambush reaches AmbushMode
    /// only if both For calls in the last arm return null. A ProfileDuel needs Data.Profile set
    /// beforehand.
    /// </summary>
    public static BattleScript ScriptFor(BattleController battle) => battle.Data.Kind switch
    {
        BattleKind.FactionTask => new FactionTaskScript(battle),
        BattleKind.FactionAssault when battle.Realm.Factions.IsPlayerFaction(battle.Data.PlaceId) => new HallDefenceScript(battle),
        BattleKind.FactionAssault => new FactionAssaultScript(battle),
        BattleKind.DuelSeries or BattleKind.FreeForAll or BattleKind.MarkedUnit => battle.Realm.IsHeroFounder
            ? new OpenContestScript(battle)
            : new FactionContestScript(battle),
        BattleKind.Bounty => new BountyScript(battle),
        BattleKind.Guided => new GuidedBattleScript(battle),
        BattleKind.ProfileDuel => new ProfileDuelScript(battle, battle.Data.Profile!),
        BattleKind.Gauntlet => new GauntletScript(battle),
        BattleKind.MasterDuel => new MasterDuelScript(battle),
        BattleKind.OutcastsSeat => SnuffedHallScript.For(battle),
        BattleKind.Challenge => ChallengeScript.For(battle),
        _ => TownTaskScript.For(battle) ?? (BattleScript?)RivalFactionsMode.For(battle) ?? ModeFor(battle),
    };

    /// <summary>Ordinary places, and what may be going on there.</summary>
    private static BattleMode ModeFor(BattleController battle) => battle.Data.Kind switch
    {
        BattleKind.HeldPlace => new HeldPlaceMode(battle),
        BattleKind.ContestedPlace => new ContestedPlaceMode(battle),
        BattleKind.Ambush => new AmbushMode(battle),
        _ when battle.Data is FactionBattleData => new FactionHomeMode(battle),
        _ => new PlaceBattleMode(battle),
    };
}
