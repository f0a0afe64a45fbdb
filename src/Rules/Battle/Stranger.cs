using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody whom the hero hasn't met yet.</summary>
internal sealed class Stranger(BattleController battle, Unit stranger)
{
    /// <summary>What a plain blow of his would take from the hero. In thought they meet where the hero comes in, on open ground.</summary>
    public int CostOfABlow()
    {
        var realm = battle.Realm;
        if (stranger.IsObject || realm.Units.Load(realm.Units.Save(stranger), realm.Log) is not { } likeHim)
            return 0;

        (likeHim.MaxHpFactor, likeHim.AttributeFactor, likeHim.MasteryFactor) = (stranger.MaxHpFactor, stranger.AttributeFactor, stranger.MasteryFactor);
        return battle.OnAnEmptyField(() => Strike(likeHim, realm.Hero));
    }

    private int Strike(Unit likeHim, Unit hero)
    {
        battle.Field.FormSides([[]], []);
        var (struck, striker) = (new BattleUnit(battle, hero, battle.HeroSide), new BattleUnit(battle, likeHim, battle.CrowdSide));
        battle.Field.HeroUnit = struck;
        battle.Units.AddRange([struck, striker]);
        var entrance = battle.Realm.Catalogues.Arenas.Board.First(area => area.IsHeroStart);
        var ground = new BattleArea(entrance, new ArenaArea { At = entrance.Id, Terrain = Terrain.OpenGround });
        battle.Units.ForEach(unit => ground.Place(unit));
        return striker.ForeseePlain(struck);
    }
}
