using Mistvale.Core;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>A wounded hero may lose grain besides. Nobody else carries any, and nobody on the journey.</summary>
public class PillageSkill(Skill skill) : BattleSkill(skill)
{
    protected virtual Stock Loot => Stock.Grain;

    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (!hit.Target.IsHero || Battle is not { Rehearsal: null, Script.IsApart: false } || !Rolls(Chance))
            return;

        var stocks = Battle.Realm.Progress.Stocks;
        var loot = Loot;
        var taken = Math.Min(Battle.Random.Next(AmountA, AmountB + 1), stocks[loot]);
        if (taken < 1)
            return;

        stocks.Add(loot, -taken);
        Battle.Scroll.NotePlunder(loot, taken);
        var notice = loot switch
        {
            Stock.Grain => BattleSkillTexts.LostGrain,
            Stock.Silver => BattleSkillTexts.LostSilver,
            _ => BattleSkillTexts.LostIron,
        };
        hit.Target.ShowText(string.Format(notice, taken), TextTone.Damage);
    }
}
