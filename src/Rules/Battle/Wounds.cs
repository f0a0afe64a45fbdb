using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What healing takes. Wounds that the hero brings out of a place on his feet are dressed from the loft, if it comes to that on a little credit.</summary>
internal sealed class Wounds(Realm realm)
{
    private const float HealingShare = 0.8f;
    private const int FreeHealing = 2;

    /// <summary>Hit points that somebody has to make good for; the rest heals by itself.</summary>
    public static int HealingFor(int lost) => (int)(HealingShare * lost);

    private static string OwedFor(int herbs) => herbs < 0 ? string.Format(BattleTexts.HerbsOwed, -herbs) : "";

    public void Dress()
    {
        var healing = HealingFor(realm.Hero.MaxHp - realm.Hero.Hp);
        realm.Hero.HealFraction(1);
        realm.Untell(nameof(Wounds));
        if (healing > FreeHealing && realm.Progress.Stocks.TakeOnCredit(Stock.Herbs, healing / 3) is > 0 and var herbs)
            realm.Tell(new News($"{string.Format(realm.Wording.OneOf(BattleTexts.WoundsDressed), realm.Catalogues.Items.TextOf(new Portion(Stock.Herbs, herbs)))} {OwedFor(realm.Progress.Stocks.Herbs)}".TrimEnd()) { Subject = nameof(Wounds) });
    }
}
