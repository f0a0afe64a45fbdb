using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Which script or mode a battle runs under.</summary>
internal static class BattleRules
{
    /// <summary>Special battles have a script.</summary>
    public static BattleScript? ScriptFor(BattleController battle) => battle.Data.Kind switch
    {
        BattleKind.FactionTask => new FactionTaskScript(battle),
        BattleKind.FactionAssault => new FactionAssaultScript(battle),
        BattleKind.DuelSeries or BattleKind.FreeForAll or BattleKind.MarkedUnit => battle.Realm.IsHeroFounder
            ? new OpenContestScript(battle)
            : new FactionContestScript(battle),
        BattleKind.Bounty => new BountyScript(battle),
        BattleKind.Guided => new GuidedBattleScript(battle),
        BattleKind.ProfileDuel => new ProfileDuelScript(battle, battle.Data.Profile!),
        BattleKind.Gauntlet => new GauntletScript(battle),
        BattleKind.MasterDuel => new MasterDuelScript(battle),
        BattleKind.OutcastsSeat => new OutcastsBattleScript(battle),
        BattleKind.Challenge => ChallengeScript.For(battle),
        _ => TownTaskScript.For(battle),
    };

    /// <summary>All others have a mode.</summary>
    public static BattleMode ModeFor(BattleController battle) => RivalFactionsMode.For(battle) ?? (BattleMode)(battle.Data.Kind switch
    {
        BattleKind.HeldPlace => new HeldPlaceMode(battle),
        BattleKind.ContestedPlace => new ContestedPlaceMode(battle),
        BattleKind.Ambush => new AmbushMode(battle),
        _ when battle.Data is FactionBattleData => new FactionHomeMode(battle),
        _ => new PlaceBattleMode(battle),
    });
}
