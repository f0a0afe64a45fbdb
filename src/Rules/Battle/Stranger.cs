using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>Somebody whom the hero hasn't met yet.</summary>
internal sealed class Stranger(BattleController battle, Unit stranger)
{
    /// <summary>
    /// What a plain blow of his would take from the hero. In thought both stand on an empty field, and when it is over everybody
    /// is as he was.
    /// </summary>
    public int CostOfABlow()
    {
        var realm = battle.Realm;
        if (stranger.IsObject || realm.Units.Load(realm.Units.Save(stranger), realm.Log) is not { } likeHim)
            return 0;

        var (hero, dice) = (realm.Hero, realm.Random.State);
        var (health, gift) = (hero.Hp, (hero.FactionTrait?.ChargesLeft, hero.FactionTrait?.Accumulated));
        try
        {
            (likeHim.MaxHpFactor, likeHim.AttributeFactor, likeHim.MasteryFactor) = (stranger.MaxHpFactor, stranger.AttributeFactor, stranger.MasteryFactor);
            return battle.OnAnEmptyField(() => Strike(likeHim, hero));
        }
        finally
        {
            realm.Random.State = dice;
            hero.Hp = health;
            if (hero.FactionTrait is { } trait)
                (trait.ChargesLeft, trait.Accumulated) = (gift.ChargesLeft!.Value, gift.Accumulated!.Value);
        }
    }

    private int Strike(Unit likeHim, Unit hero)
    {
        battle.Field.FormSides([[]], []);
        var (struck, striker) = (new BattleUnit(battle, hero, battle.HeroSide), new BattleUnit(battle, likeHim, battle.CrowdSide));
        battle.Field.HeroUnit = struck;
        battle.Units.AddRange([struck, striker]);
        return striker.ForeseePlain(struck);
    }
}
