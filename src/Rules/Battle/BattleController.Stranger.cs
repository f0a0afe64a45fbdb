using Mistvale.Roster;

namespace Mistvale.Battle;

/// <content>Somebody whom the hero hasn't met yet.</content>
public sealed partial class BattleController
{
    /// <summary>
    /// What a plain blow of somebody would take from the hero. In thought both stand on an empty field, and when it is over everybody
    /// is as he was.
    /// </summary>
    public int CostOfABlow(Unit stranger)
    {
        if (stranger.IsObject || Realm.Units.Load(Realm.Units.Save(stranger), Realm.Log) is not { } likeHim)
            return 0;

        var (hero, running, dice) = (Realm.Hero, fight, Realm.Random.State);
        var (health, gift) = (hero.Hp, (hero.FactionTrait?.ChargesLeft, hero.FactionTrait?.Accumulated));
        try
        {
            (likeHim.MaxHpFactor, likeHim.AttributeFactor, likeHim.MasteryFactor) = (stranger.MaxHpFactor, stranger.AttributeFactor, stranger.MasteryFactor);
            fight = new Fight(this);
            Field.FormSides([[]], []);
            var (struck, striker) = (new BattleUnit(this, hero, HeroSide), new BattleUnit(this, likeHim, CrowdSide));
            Field.HeroUnit = struck;
            Units.AddRange([struck, striker]);
            return striker.ForeseePlain(struck);
        }
        finally
        {
            (fight, Realm.Random.State) = (running, dice);
            hero.Hp = health;
            if (hero.FactionTrait is { } trait)
                (trait.ChargesLeft, trait.Accumulated) = (gift.ChargesLeft!.Value, gift.Accumulated!.Value);
        }
    }
}
