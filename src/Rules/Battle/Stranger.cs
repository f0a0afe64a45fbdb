using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody whom the hero hasn't met yet.</summary>
internal sealed class Stranger(BattleController battle, Unit stranger)
{
    /// <summary>What a plain blow of his would take from the hero on such ground. In thought nobody else is there.</summary>
    /// <param name="ground">What the hero stands on.</param>
    /// <param name="from">What the stranger strikes from, unless he strikes or shoots from anywhere.</param>
    public int CostOfABlow(Terrain ground, Terrain from)
    {
        var realm = battle.Realm;
        if (stranger.IsObject || realm.Units.Load(realm.Units.Save(stranger), realm.Log) is not { } likeHim)
            return 0;

        (likeHim.MaxHpFactor, likeHim.AttributeFactor, likeHim.MasteryFactor) = (stranger.MaxHpFactor, stranger.AttributeFactor, stranger.MasteryFactor);
        return battle.OnAnEmptyField(() => Strike(likeHim, realm.Hero, ground, from));
    }

    private int Strike(Unit likeHim, Unit hero, Terrain ground, Terrain from)
    {
        // Nobody knows what he will have in his bag by then. Whoever asks twice is told the same.
        battle.Realm.Random.State = new RandomSource(0).State;
        battle.Field.FormSides([[]], []);
        var (struck, striker) = (new BattleUnit(battle, hero, battle.HeroSide), new BattleUnit(battle, likeHim, battle.CrowdSide));
        battle.Field.HeroUnit = struck;
        battle.Units.AddRange([struck, striker]);
        AreaOf(ground).Place(struck);
        if (!striker.HasEndlessReach && !striker.HeldStyle.IsRangedKind())
            AreaOf(from).Place(striker);

        return striker.ForeseePlain(struck);
    }

    private BattleArea AreaOf(Terrain ground)
    {
        var entrance = battle.Realm.Catalogues.Arenas.Entrance;
        return new BattleArea(entrance, new ArenaArea { At = entrance.Id, Terrain = ground });
    }
}
