/*
 * Tests how a life begins and how it is handed to an heir. The usual path is to earn or pay for
 * the succession, add a child, call BeginSuccession and listen to the dialogue, upon which
 * HandedOver delivers a SuccessionState. HeroCreation takes that state, a talent is chosen, and
 * Begin returns the next life, or null if it refuses. The tests then compare the two lives: what
 * is carried over, what starts anew, and who hangs among the ancestors. HandedOver has to be
 * subscribed to before the dialogue is played, or the state is missed.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Life;

public class LifeTests
{
    [Fact]
    public void ANewLifeBeginsAtHomeWithAllThatItWasPromised()
    {
        var life = TestWorld.NewLife(faction: FactionIds.SaffronHive);

        Assert.Equal(FactionIds.SaffronHive, life.Map.CurrentPlace?.Faction);
        Assert.Equal("hearth.barleydown", life.Map.CurrentPlace?.Row.Id);
        // Counts distinct home places, so two factions sharing one would lower the number.
        Assert.Equal(7, life.Factions.Factions.DistinctBy(faction => faction.HomePlace).Count());
        Assert.Equal(6, life.Factions.Factions.Count(faction => faction.Rival is not null));
        Assert.Contains(life.Hero.Inventory.Bag, item => item.Id == "item.straw-fan");
        Assert.Contains(life.Hero.Inventory.Store, item => item.Id == "item.bean-lance");
        Assert.Equal((0, 1, 30), (life.Hero.Rank, life.Progress.Lineage.RunCount, life.Progress.Stocks.Lots));
        Assert.Single(life.Hero.Gear);
        Assert.Equal(1, life.Progress.Bonuses.ChosenCount);
    }

    [Fact]
    public void WhoeverSaysHisNameIsCalledByIt()
    {
        var creation = new HeroCreation(TestWorld.Host(), seed: 1);
        Assert.True(creation.TryRename("Wyn Sedge"));
        // A talent is picked before Begin here and in the tests below, as a player would do on the
        // way to a new life.
        creation.Toggle(creation.Talents.Offers[0]);

        Assert.Equal("Wyn Sedge", creation.Begin()!.Hero.DisplayName);
    }

    [Fact]
    public void AnHeirTakesTheLampAndWhatTheHouseKept()
    {
        var host = TestWorld.Host();
        var life = TestWorld.NewLife(host: host);
        var hero = life.Hero;
        // From here on the old life is given values that differ from those of a fresh one, such as
        // stamina 3 and a calendar moved on by one, so that the assertions at the end can tell
        // carried over from begun anew.
        life.Progress.Stocks.RaiseStore(Stock.Grain);
        life.Progress.Means.Stamina = 3;
        life.Progress.Milestones.SuccessionEarned = true;
        life.Progress.Calendar.Advance();
        life.Party.Team.AddMoney(77);
        life.Messages.Broadcast(new ProfileDuelWon(6000, Difficulty: 0));
        life.Duels.Claim(0);
        // Read after the reward is claimed, so that any coppers it paid are already in the number
        // compared later.
        var coppers = life.Party.Team.Money;
        hero.Inventory.AddById(host.Catalogues.Items, "item.safe-conduct", 4);
        // Every item is looked for again in the heir's inventory, so a kind that the handover
        // forgets shows up by its id.
        string[] oneOfEachKind = ["item.duckford-sabre", "item.kiln-coat", "item.onion-broth", "item.jar-of-pickled-plums", "item.barleydown-apples", "book.flat-note"];
        Array.ForEach(oneOfEachKind, id => hero.Inventory.AddById(host.Catalogues.Items, id));
        var child = life.Units.Create("unit.vey-child-1");
        child.Growth = new CoreStats(50, 10, 2, 3, 4);
        child.GivenName = "Pebble";
        life.Factions.AddChild(child);
        SuccessionState? succession = null;
        life.HandedOver += state => succession = state;

        life.BeginSuccession();
        // BeginSuccession by itself hands nothing over; the state arrives while the dialogue is
        // being listened to.
        Assert.Null(succession);
        ((ScriptedPlayer)host.Prompts).Listen(life.Dialogue);
        var creation = new HeroCreation(host, succession) { Faction = FactionIds.AshenReed };
        Assert.Equal(("The second lamp of the Vey", "Son of Vey Rowan, Doorstop of the Copper Toll"), (creation.LampName, creation.Caption));
        // The kinds are copied into a list, because the redraw below changes what Offers holds.
        var (jade, offered) = (life.Progress.Stocks.Jade, creation.Talents.Offers.Select(talent => talent.Kind).ToList());
        // The callback takes the price off the expected jade, and the next life must start with
        // exactly that sum. The redraw is therefore paid from what was inherited.
        creation.RedrawTalents(() => jade -= HeroCreation.RedrawPrice);
        Assert.NotEqual(offered, creation.Talents.Offers.Select(talent => talent.Kind));
        creation.Toggle(creation.Talents.Offers[3]);
        var next = creation.Begin()!;

        Assert.Equal(jade, next.Progress.Stocks.Jade);
        Assert.Equal("Vey Pebble", next.Hero.DisplayName);
        Assert.Equal((2, 2), (next.Progress.Lineage.RunCount, next.Progress.Lineage.RebirthRank));
        // The heir is the child itself, with the same id, now marked as hero and at rank 0.
        Assert.Equal((child.Id, true, 0), (next.Hero.Id, next.Hero.IsHero, next.Hero.Rank));
        Assert.InRange(next.Hero.Growth!.Value.MaxHp, 30, 130);
        Assert.Equal([hero.Id], next.Factions.Ancestors.Select(unit => unit.Id));
        // The old hero moves to the ancestors and must lose both the mark of the hero and his bag,
        // which has gone to the heir.
        Assert.False(next.Factions.Ancestors[0].IsHero);
        Assert.Empty(next.Factions.Ancestors[0].Inventory.Bag);
        Assert.NotEmpty(next.Hero.Inventory.Bag);
        // The heir already bears a child's id, so the numbering of births in the new life has to
        // pass over it, or two units would share one id.
        Assert.NotEqual(next.Hero.Id, new Birth(next, next.Factions.Factions[0].Members[0]).Child.Id);
        Assert.Equal(1, next.Progress.Stocks.StoreLevel(Stock.Grain));
        Assert.Equal(coppers, next.Party.Team.Money);
        Assert.True(next.Duels.IsClaimed(0));
        Assert.NotNull(next.Hero.Inventory.Find("item.safe-conduct", 4));
        Assert.All(oneOfEachKind, id => Assert.NotNull(next.Hero.Inventory.Find(id)));
        // The count of this life goes back to 0, while the total keeps the one advance made
        // before.
        Assert.Equal((0, 1), (next.Progress.Calendar.TicksElapsed, next.Progress.Calendar.TicksTotal));
        Assert.Equal(Means.StartStamina, next.Progress.Means.Stamina);
        Assert.Equal(105, next.Factions.Factions.Sum(faction => faction.Members.Count));
    }

    /// <summary>The best of an inheritance lies at home, where somebody new would look last.</summary>
    [Theory]
    [InlineData(FactionIds.AshenReed, "item.rain-at-a-distance")]
    [InlineData(FactionIds.QuietLedger, "item.noise-itself")]
    public void AnHeirSetsOutWithTheBestWeaponOfTheHallAndHearsOfTheJars(string faction, string weapon)
    {
        var host = TestWorld.Host();
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.SuccessionEarned = true;
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        var things = life.Hero.Inventory;
        // Fills the bag with remedies up to its limit. Were there room left, the weapon could lie
        // in the bag from the start and the test would prove nothing.
        foreach (var remedy in host.Catalogues.Items.All.OfType<Remedy>())
            things.Add(remedy);
        Assert.Equal(GameConstants.BagLimit, things.Bag.Count);
        foreach (var id in (string[])[weapon, "item.jar-of-pickled-plums"])
            things.AddById(host.Catalogues.Items, id);
        SuccessionState? succession = null;
        life.HandedOver += state => succession = state;
        life.BeginSuccession();
        ((ScriptedPlayer)host.Prompts).Listen(life.Dialogue);
        var creation = new HeroCreation(host, succession) { Faction = faction };
        creation.Toggle(creation.Talents.Offers[0]);
        var heir = creation.Begin()!;

        // The weapon has to come first while the count stays at the limit, so something else must
        // have made way for it.
        Assert.Equal((weapon, GameConstants.BagLimit), (heir.Hero.Inventory.Bag[0].Id, heir.Hero.Inventory.Bag.Count));
        Assert.Contains(heir.Progress.Untold, news => news.Badge == NoticeSlot.Consumables);
    }

    [Fact]
    public void WhoeverHasPaidHangsNowhereWhateverHeEarnsAfterThat()
    {
        var player = new ScriptedPlayer();
        var life = TestWorld.NewLife(host: TestWorld.Host(player));
        (life.Progress.Milestones.SuccessionPaid, life.Progress.Milestones.SuccessionEarned) = (true, true);
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        SuccessionState? succession = null;
        life.HandedOver += state => succession = state;
        life.BeginSuccession();
        player.Listen(life.Dialogue);

        Assert.True(succession!.IsPaid);
        Assert.Empty(life.Factions.Ancestors);
    }

    [Fact]
    public void TheKeeperOfTheValleyHangsOnTheWallAsOne()
    {
        var host = TestWorld.Host();
        var life = TestWorld.NewLife(host: host);
        (life.Progress.Milestones.SuccessionEarned, life.Progress.Milestones.Victory) = (true, true);
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        SuccessionState? succession = null;
        life.HandedOver += state => succession = state;
        // The title is taken while the old hero still bears it. Afterwards it must belong to his
        // portrait and not to the heir, who has not won anything yet.
        var title = life.RoleOf(life.Hero);
        life.BeginSuccession();
        ((ScriptedPlayer)host.Prompts).Listen(life.Dialogue);
        var creation = new HeroCreation(host, succession);
        creation.Toggle(creation.Talents.Offers[0]);
        var next = creation.Begin()!;

        Assert.Equal(title, next.RoleOf(next.Factions.Ancestors[0]));
        Assert.NotEqual(title, next.RoleOf(next.Hero));
    }

    /// <summary>The promises of a life are spoken of in the next, and not once more after somebody who has left no portrait.</summary>
    [Fact]
    public void AnHeirHearsOfTheLifeBeforeHisOwn()
    {
        var player = new ScriptedPlayer();
        var host = TestWorld.Host(player);
        var life = TestWorld.NewLife(host: host);
        (life.Progress.Milestones.SuccessionEarned, life.Progress.Milestones.Victory) = (true, true);
        // The helper puts the heir's life into the variable life, so the second call below starts
        // from that heir and not from the first hero. It must be called in this order.
        Assert.Contains("All seven halls had promised", FirstEveningOfTheHeir());

        // This marks the second life as paid, which leaves no portrait, and so its heir must not
        // hear the promises again.
        life.Progress.Milestones.SuccessionPaid = true;
        Assert.DoesNotContain("All seven halls had promised", FirstEveningOfTheHeir());

        string FirstEveningOfTheHeir()
        {
            SuccessionState? succession = null;
            life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
            life.HandedOver += state => succession = state;
            life.BeginSuccession();
            player.Listen(life.Dialogue);
            var creation = new HeroCreation(host, succession);
            creation.Toggle(creation.Talents.Offers[0]);
            life = creation.Begin()!;
            // Forgets what was read during the succession and creation, so that the returned text
            // holds the evening's event alone.
            player.Read.Clear();
            life.Events.Build(EventIds.SameLamp);
            player.Listen(life.Dialogue);
            return string.Join('\n', player.Read);
        }
    }

    [Fact]
    public void WhoeverLeavesSomethingAmongTheGoalsHearsThatItStaysBehind()
    {
        // The player declines, so the life goes on and the same question can be asked twice. The
        // last text read is that question.
        var player = new ScriptedPlayer { Agree = _ => false };
        var life = TestWorld.NewLife(host: TestWorld.Host(player));
        life.Progress.Milestones.SuccessionEarned = true;
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        life.BeginSuccession();
        Assert.DoesNotContain(LifeTexts.GoalsStayBehind, player.Read[^1]);

        // Reaching a rank puts something among the goals that would be lost, and only then may the
        // warning appear.
        life.Goals.Report(GoalKind.Rank, 1);
        life.BeginSuccession();
        Assert.Contains(LifeTexts.GoalsStayBehind, player.Read[^1]);
    }

    [Fact]
    public void WhoeverHasNotEarnedItPaysInJade()
    {
        var player = new ScriptedPlayer();
        var life = TestWorld.NewLife(host: TestWorld.Host(player));
        var isOver = false;
        life.HandedOver += _ => isOver = true;
        // A new life has 200 jade, which makes 5200. There is no child yet, so nothing may be
        // taken.
        life.Progress.Stocks.Add(Stock.Jade, 5000);
        life.BeginSuccession();
        Assert.Equal((5200, false), (life.Progress.Stocks.Jade, life.Progress.Milestones.SuccessionPaid));

        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        // Now there is a child but only the 200 are left, too little for the price, and again
        // nothing may be taken.
        life.Progress.Stocks.Add(Stock.Jade, -5000);
        life.BeginSuccession();
        Assert.Equal((200, false), (life.Progress.Stocks.Jade, life.Progress.Milestones.SuccessionPaid));

        life.Progress.Stocks.Add(Stock.Jade, 5000);
        // Kept before paying, because the price rises with the payment and the old one is what was
        // charged.
        var price = life.SuccessionPrice;
        life.BeginSuccession();
        Assert.Equal(5200 - price, life.Progress.Stocks.Jade);
        Assert.True(life.SuccessionPrice > price);
        // Paying does not end the life yet. The succession has to be begun once more and its
        // dialogue heard.
        Assert.False(isOver);

        life.BeginSuccession();
        player.Listen(life.Dialogue);
        Assert.True(isOver);
        Assert.Empty(life.Factions.Ancestors);
    }

    /// <summary>
    /// The heir's life counts one more than lives: after 4 he lives the fifth and may still choose
    /// a valley that is not full grown, after 5 he lives the sixth and may not.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void AnOldLineSetsOutOnlyIntoAFullGrownValley(int lives, bool setsOut)
    {
        var player = new ScriptedPlayer();
        var host = TestWorld.Host(player);
        var life = TestWorld.NewLife(host: host);
        life.Progress.Lineage.RunCount = lives;
        life.Progress.Milestones.SuccessionEarned = true;
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        SuccessionState? succession = null;
        life.HandedOver += state => succession = state;
        life.BeginSuccession();
        player.Listen(life.Dialogue);

        var creation = new HeroCreation(host, succession) { FullGrowth = false };
        creation.Toggle(creation.Talents.Offers[0]);
        // A refusal shows in two ways that must agree: Begin returns null, and the player has read
        // why.
        Assert.Equal(setsOut, creation.Begin() is not null);
        Assert.Equal(setsOut, !player.Read.Contains(LifeTexts.FullGrowthNeeded));
    }
}
