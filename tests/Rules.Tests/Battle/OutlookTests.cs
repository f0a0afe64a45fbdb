/*
 * Compares what the game foretells with what then happens: Foresee against a blow, a run of
 * attempted actions and a remedy, and Spoils against what the realm gained after it was created.
 * Forecasts are read after the terrain, wounds and ailments are set, since they have to describe
 * the state the deed meets. xUnit builds a new instance for each test, so the seeded field starts
 * afresh and the dice fall the same way on each run.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>What the player is told before a blow and after a fight.</summary>
public sealed class OutlookTests
{
    private readonly TestField field = new(seed: 4);

    [Fact]
    public void ABlowComesToWhatWasForetold()
    {
        var hero = field.Hero;
        var foe = field.AddFoe(TestField.Somebody(hp: 3000, defence: 300));
        field.Stand(hero, Terrain.Water);
        field.Stand(foe, Terrain.Water);

        var forecast = hero.Foresee(hero.BareHand, foe);
        Assert.Equal((84, 1, 3000), (forecast.Chance, forecast.Strikes, foe.Hp));
        // The blow below uses the hero's own attack value, which matches a bare-handed forecast
        // only while he has no weapon drawn.
        Assert.Null(hero.Weapon);
        // A blow may stray a tenth to either side: a forecast of 200 allows 180 to 220.
        Assert.InRange(foe.TakeHit(hero, hero.AttackValue, skill: hero.PlainMove), forecast.Damage * 0.9f, forecast.Damage * 1.1f);
    }

    /// <summary>Whoever stumbles has struck nobody, and the player counts on the chance that he read.</summary>
    [Fact]
    public void AHobblingHeroStrikesAsOftenAsWasForetold()
    {
        const int Blows = 400;
        var hero = field.Hero;
        var foe = field.AddFoe(TestField.Somebody(hp: 3000));
        field.Stand(hero, Terrain.Water);
        field.Stand(foe, Terrain.Water);
        var sound = hero.Foresee(hero.BareHand, foe).Chance;
        hero.Status.InflictCripple(30);

        var forecast = hero.Foresee(hero.BareHand, foe);
        var stumbled = 0;
        for (var blow = 0; blow < Blows; blow++)
        {
            // One action's worth of points is paid in before each blow, so that the hero can
            // afford to start it. A stumble shows as an action that was started but leaves him not
            // busy, and EndAction clears the way for the next try.
            hero.AddActionPoints(BattleUnit.ActionCost);
            Assert.True(hero.StartAction(foe, hero.BareHand));
            if (!hero.IsBusy)
                stumbled++;
            hero.EndAction();
        }

        // Over 400 blows the share of stumbles has a standard deviation of at most 2.5 points, so
        // a margin of 8 leaves room for luck and still catches a wrong chance.
        Assert.InRange(stumbled * 100f / Blows, forecast.StumbleChance - 8, forecast.StumbleChance + 8);
        // Only a blow without a stumble can hit: a sound chance of 80 with a stumble chance of 25
        // gives 80 * 75 / 100 = 60.
        Assert.Equal(sound * (100 - forecast.StumbleChance) / 100, forecast.Chance);
    }

    [Fact]
    public void ARemedyGivesWhatWasForetold()
    {
        var hero = field.Hero;
        var broth = (Remedy)field.Realm.Catalogues.Items.Make("item.onion-broth")!;
        // The wound brings him down to 1000, from which the sum below starts. Wound and cripple
        // both come before Foresee, so the forecast and the drink meet the same hero.
        hero.Unit.Wound(2000);
        hero.Status.InflictCripple(10);
        var foretold = hero.Foresee(broth);
        hero.Carried.Add(broth);
        Assert.True(hero.UseRemedy(broth, hero));
        Assert.Equal(1000 + foretold, hero.Hp);

        // Where nothing is foretold, nothing is drunk.
        hero.Unit.HealFraction(1);
        // He was healed fully just before, so the broth has nothing to give. UseOn then refuses,
        // and the stack stays at 2.
        var spare = (Remedy)field.Realm.Catalogues.Items.Make("item.goose-broth", 2)!;
        hero.Carried.Add(spare);
        Assert.False(hero.UseOn(spare, hero));
        Assert.Equal(2, spare.Count);

        // His health is full by now, so what the second spirit offers can't be healing. The first
        // has nothing to add for someone already in a frenzy.
        hero.Status.GrantFrenzy(5);
        Assert.False(hero.GainsBy((Remedy)field.Realm.Catalogues.Items.Make("item.apple-spirit")!));
        Assert.True(hero.GainsBy((Remedy)field.Realm.Catalogues.Items.Make("item.pepper-spirit")!));
    }

    [Fact]
    public void OnlyWhatCameSinceCountsAsSpoils()
    {
        var realm = field.Realm;
        realm.Hero.Level = 3;
        realm.Hero.Experience = 200;
        realm.Progress.Stocks.Add(Stock.Lore, 40);
        realm.Hero.Inventory.AddById(realm.Catalogues.Items, "item.onion-broth", 2);
        // Spoils measures from the moment it is created, so the 200 experience, 40 lore and 2
        // broths from before must not turn up in the result.
        var spoils = new Spoils(realm);

        realm.GrantExperience(1000);
        realm.Progress.Stocks.Add(Stock.Lore, 60);
        realm.Progress.Stocks.Add(Stock.Grain, -10);
        realm.Hero.Inventory.AddById(realm.Catalogues.Items, "item.onion-broth", 3);

        // The thieves brought some silver, and took more.
        realm.Progress.Stocks.Add(Stock.Silver, 22 - 70);
        // The silver fell by 48 on balance. Adding back the 70 that were taken leaves the 22 that
        // the thieves brought, as expected below.
        spoils.Plunder(Stock.Silver, 70);

        Assert.Equal((1000, 2), (spoils.Experience, spoils.Levels));
        // The grain that went down by 10 is missing here, because a loss is no spoil.
        Assert.Equal([new(Stock.Silver, 22), new(Stock.Lore, 60), new("item.onion-broth", 3)], spoils.Goods);
    }
}
