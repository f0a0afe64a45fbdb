using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody whom the hero hasn't met yet.</summary>
internal sealed class Stranger(BattleController battle, Unit stranger)
{
    /// <summary>What a plain blow of his would take from the hero on such ground. In thought nobody else is there.</summary>
    public int CostOfABlow(Terrain ground)
    {
        var realm = battle.Realm;
        if (stranger.IsObject || realm.Units.Load(realm.Units.Save(stranger), realm.Log) is not { } likeHim)
            return 0;

        (likeHim.MaxHpFactor, likeHim.AttributeFactor, likeHim.MasteryFactor) = (stranger.MaxHpFactor, stranger.AttributeFactor, stranger.MasteryFactor);
        return battle.OnAnEmptyField(() => Strike(likeHim, realm.Hero, ground));
    }

    private int Strike(Unit likeHim, Unit hero, Terrain ground)
    {
        battle.Field.FormSides([[]], []);
        var entrance = battle.Realm.Catalogues.Arenas.Entrance;
        var (struck, striker) = (new BattleUnit(battle, hero, battle.HeroSide), new BattleUnit(battle, likeHim, battle.CrowdSide));
        battle.Field.HeroUnit = struck;
        battle.Units.AddRange([struck, striker]);
        new BattleArea(entrance, new ArenaArea { At = entrance.Id, Terrain = ground }).Place(struck);
        return striker.ForeseePlain(struck);
    }
}
