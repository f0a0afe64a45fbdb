using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Eats, opens and hands in what the hero keeps for home: cakes, jars, boxes and the prizes of the Twenty Steps.</summary>
public sealed class Pantry(Realm realm)
{
    /// <summary>A whole set of prizes shows the way to the deepest places.</summary>
    public const int StageOfDeepPlaces = 2;

    private Unit Hero => realm.Hero;

    /// <summary>Whether there is anything to be done with it at home; tokens are asked for by others.</summary>
    public static bool IsUsable(MenuConsumable item) => item.Effect != ConsumableEffect.None;

    /// <summary>Why none of it can be used now; none when some can.</summary>
    public string? Refusal(MenuConsumable item) => item switch
    {
        _ when !IsUsable(item) => PackTexts.NothingToUse,
        { Effect: ConsumableEffect.Exchange, Count: < MenuConsumable.ExchangeSet } =>
            string.Format(PackTexts.ExchangeNeeds, MenuConsumable.ExchangeSet, item.Count),
        { Effect: ConsumableEffect.Exchange } when Hero.Level >= GameConstants.MaxLevel && realm.Progress.Lineage.SpecialStage >= StageOfDeepPlaces => PackTexts.ExchangeForHeirs,
        { IsElixir: true } when Hero.ElixirsTaken >= Hero.ElixirLimit => string.Format(PackTexts.EnoughElixirs, Hero.ElixirLimit),
        _ => null,
    };

    /// <summary>Jars that have been opened in this life, and those that wait at home for it.</summary>
    private int JarsOfThisLife => Hero.ElixirsTaken + Hero.Inventory.Consumables.OfType<MenuConsumable>().Where(item => item.IsElixir).Sum(jar => jar.Count);

    /// <summary>How many jars a life has room for, told before one is paid for; none for anything else.</summary>
    public string? RoomFor(Item item) =>
        item is MenuConsumable { IsElixir: true } ? string.Format(PackTexts.RoomForJars, Hero.ElixirLimit, JarsOfThisLife) : null;

    /// <summary>What speaks against one more jar; none while this life has room for it.</summary>
    public string? Doubt(Item item) =>
        item is MenuConsumable { IsElixir: true } && JarsOfThisLife >= Hero.ElixirLimit ? string.Format(PackTexts.NoRoomForJar, Hero.ElixirLimit) : null;

    /// <summary>Asks how many, and uses them; or says why not.</summary>
    public void Use(MenuConsumable item, Action? done = null)
    {
        if (Refusal(item) is { } why)
        {
            realm.Prompts.Tip(why);
            return;
        }

        if (item.Effect == ConsumableEffect.Exchange)
        {
            HandIn(item);
            done?.Invoke();
            return;
        }

        var most = item.IsElixir ? Math.Min(item.Count, Hero.ElixirLimit - Hero.ElixirsTaken) : item.Count;
        realm.Prompts.PickQuantity(
            string.Format(PackTexts.UseHowMany, item.Name),
            most,
            count =>
            {
                if (Refusal(item) is null && Hero.Inventory.Remove(item, count))
                    Apply(item, count);

                done?.Invoke();
            },
            item.IsElixir ? JarsWith : null);
    }

    /// <summary>Whoever opens the last one hears that it is the last.</summary>
    private string JarsWith(int more)
    {
        var jars = string.Format(PackTexts.JarsInThisLife, Hero.ElixirsTaken + more, Hero.ElixirLimit);
        return Hero.ElixirsTaken + more < Hero.ElixirLimit ? jars : $"{jars}\n{PackTexts.LastJar}";
    }

    private void HandIn(MenuConsumable item)
    {
        Hero.Inventory.Remove(item, MenuConsumable.ExchangeSet);
        var text = realm.Progress.Lineage.SpecialStage < StageOfDeepPlaces ? PackTexts.HandedIn : PackTexts.HandedInAgain;
        realm.GrantExperience(MenuConsumable.ExchangeExperience);
        realm.Progress.Lineage.SpecialStage = Math.Max(StageOfDeepPlaces, realm.Progress.Lineage.SpecialStage);
        realm.Prompts.Tip(string.Format(text, MenuConsumable.ExchangeExperience));
        realm.SaveSoon();
    }

    private void Apply(MenuConsumable item, int count)
    {
        var gain = item.Gain * count;
        if (item.IsElixir)
        {
            Hero.ElixirsTaken += count;
            Strengthen(item, gain, count);
            realm.Messages.Broadcast(new HeroValuesChanged());
        }
        else
        {
            foreach (var stock in StocksOf(item.Effect))
                realm.Progress.Stocks.Add(stock, gain, ignoreCap: true);
        }

        realm.Mention(GainText(item, gain, count));
        realm.SaveSoon();
    }

    private static IEnumerable<Stock> StocksOf(ConsumableEffect effect) =>
        effect == ConsumableEffect.Grain ? [Stock.Grain] : [Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];

    private void Strengthen(MenuConsumable item, int gain, int count)
    {
        var effect = item.Effect;
        var isAll = effect == ConsumableEffect.AllAttributes;
        if (isAll || effect == ConsumableEffect.Attack)
            Hero.AddBaseAttack(gain);
        if (isAll || effect == ConsumableEffect.Defence)
            Hero.AddBaseDefence(gain);
        if (isAll || effect == ConsumableEffect.Agility)
            Hero.AddBaseAgility(gain);
        if (isAll || effect == ConsumableEffect.Spirit)
            Hero.AddBaseSpirit(gain);
        if (isAll || effect == ConsumableEffect.HitPoints)
            Hero.AddMaxHpBase(isAll ? item.HitPointGain * count : gain, fill: false);
    }

    private static string GainText(MenuConsumable item, int gain, int count) => item.Effect switch
    {
        ConsumableEffect.Grain => string.Format(ItemTexts.GivesGrain, gain),
        ConsumableEffect.AllStores => string.Format(PackTexts.Unpacked, gain),
        ConsumableEffect.Attack => string.Format(ItemTexts.RaisesAttack, gain),
        ConsumableEffect.Defence => string.Format(ItemTexts.RaisesDefence, gain),
        ConsumableEffect.Agility => string.Format(ItemTexts.RaisesAgility, gain),
        ConsumableEffect.Spirit => string.Format(ItemTexts.RaisesSpirit, gain),
        ConsumableEffect.HitPoints => string.Format(ItemTexts.RaisesHitPoints, gain),
        _ => string.Format(ItemTexts.RaisesAll, gain, item.HitPointGain * count),
    };
}
