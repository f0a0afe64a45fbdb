/*
 * Follows the hero's own pages, from his moves and the books about them to the bag and the shelf
 * at home. Most tests prepare a life before the hub opens, press their way through by the words on
 * the buttons, and then compare the life itself with what is shown. What was there before, such as
 * prices, places and names, has to be read before the pressing starts, since the presses change
 * it.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class HeroPageTests
{
    [Fact]
    public void The_hero_raises_a_move_on_his_own_page_and_pays_for_it()
    {
        using var game = new HubFixture(life =>
        {
            life.Hero.Level = 40;
            life.Progress.Stocks.Add(Stock.Lore, 3000, ignoreCap: true);
        });
        var move = game.Life.Hero.Equipped[0][0];
        // Asked before the raise, because afterwards the move is at level 2 and no longer the one
        // this price was for.
        var price = move.UpgradeCost();
        var lore = game.Life.Progress.Stocks.Lore;

        game.Player.Press("hero");
        game.Player.Press("Raise");
        game.Player.Press("Agreed");

        Assert.Equal((2, lore - price), (move.Level, game.Life.Progress.Stocks.Lore));
        Assert.True(game.Player.Shows("level 2"));
    }

    [Fact]
    public void A_skill_that_cannot_rise_says_why()
    {
        // Adds the whole store of lore as a negative amount, which leaves exactly 0, the number
        // the refusal has to name.
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Lore, -life.Progress.Stocks.Lore));
        game.Hub.Show(new SkillLayout(game.Hub));
        var move = game.Life.Hero.Equipped[0][0];

        game.Player.Press("Raise");

        Assert.Equal(1, move.Level);
        Assert.True(game.Player.Shows(" lore. You have 0."));
    }

    [Fact]
    public void A_move_is_carried_in_the_place_that_was_asked_for()
    {
        using var game = new HubFixture(life =>
        {
            foreach (var id in (SkillId[])[SkillId.LateFee, SkillId.MoneyBack, SkillId.ExactChange])
                life.Hero.LearnSkill(life.Catalogues.Skills.MakeSkill(id));
        });

        game.Player.Press("hero");
        game.Player.Press("Late Fee");
        game.Player.Press("Exact Change");
        game.Player.Press("Carry it");

        // The new move takes the very place of the one that was pressed: Late Fee stood second, so
        // Exact Change stands second now and its neighbours have not shifted.
        Assert.Equal(["Shut the Gate", "Exact Change", "Money Back"], game.Life.Hero.Equipped[0].Select(skill => skill.Name));
        Assert.True(game.Player.Shows("What you carry into a fight"));
    }

    [Fact]
    public void The_only_move_is_not_carried_twice()
    {
        using var game = new HubFixture();

        game.Player.Press("hero");
        game.Player.Press("Move");

        // The page for choosing has opened, but with the one move already carried there is nothing
        // to offer.
        Assert.True(game.Player.Shows("Room for"));
        Assert.False(game.Player.Has("Carry it"));
    }

    [Fact]
    public void The_bag_takes_eight_things_and_not_one_more()
    {
        using var game = new HubFixture(FillBag);
        game.Player.Press("Bag");
        var spare = game.Life.Hero.Inventory.Store[0];

        game.Player.Press(spare.Name);
        game.Player.Press("Take along");
        // Refused means left where it was: the thing must still be on the shelf and not lost
        // between the two.
        Assert.Contains(spare, game.Life.Hero.Inventory.Store);
        Assert.True(game.Player.Shows("Your bag is full"));

        // One place is made free, and the same press that was refused before must now succeed.
        game.Player.Press(game.Life.Hero.Inventory.Bag[^1].Name);
        game.Player.Press("Put away");
        game.Player.Press(spare.Name);
        game.Player.Press("Take along");
        Assert.Contains(spare, game.Life.Hero.Inventory.Bag);
    }

    /// <summary>Whoever packs in a hurry presses where something lay a moment ago.</summary>
    [Fact]
    public void Nothing_moves_while_one_packs()
    {
        // How far a thing may shift and still count as unmoved.
        const float ByAScrollBar = 12;
        using var game = new HubFixture(FillBag);
        game.Player.Press("Bag");
        game.Player.Wait(1);
        var things = game.Life.Hero.Inventory;
        // Things that are no weapons have a null bonus here and lose to any weapon, so the
        // strongest weapon on the shelf is taken along, if there is one. The neighbours are picked
        // apart from the two that move, for it is they who must stay put.
        var (first, last, atHome) = (things.Bag[0], things.Bag[^1].Name, things.Store.MaxBy(item => (item as Weapon)?.AttackBonus)!);
        var neighbour = things.Store.First(item => item != atHome).Name;
        var (inBag, onShelf) = (PlaceOf(last), PlaceOf(neighbour));

        game.Player.Press(first.Name);
        game.Player.Press("Put away");
        game.Player.Press(atHome.Name);
        game.Player.Press("Take along");

        Assert.Equal((true, true), (things.Store.Contains(first), things.Bag.Contains(atHome)));
        Assert.InRange((PlaceOf(last) - inBag).Length(), 0, ByAScrollBar);
        Assert.InRange((PlaceOf(neighbour) - onShelf).Length(), 0, ByAScrollBar);

        // Gives the corner of the thing as a point on the stage, so that two readings can be
        // compared even if its row was built anew.
        System.Numerics.Vector2 PlaceOf(string name) => game.Player.Find(name).ToStage(default);
    }

    [Fact]
    public void News_about_books_goes_once_they_were_seen()
    {
        using var game = new HubFixture(life => life.Hero.Inventory.AddById(life.Catalogues.Items, SkillBook.BookOf("skill.late-fee")));
        // The notice must be up to begin with, or its going out later would prove nothing.
        Assert.True(game.Life.Progress.Notices[NoticeSlot.Manuals]);

        game.Player.Press("Bag");
        game.Player.Press("Books");

        Assert.True(game.Player.Shows("Book of Late Fee"));
        Assert.False(game.Life.Progress.Notices[NoticeSlot.Manuals]);
    }

    /// <summary>The bag is opened from there, and lies above it.</summary>
    [Fact]
    public void Whoever_puts_a_weapon_away_reads_on_his_page_which_move_wants_it()
    {
        const string Warning = "You carry no sabre.";
        using var game = new HubFixture(life => life.Hero.LearnSkill(life.Catalogues.Skills.MakeSkill(SkillId.LateFee)));
        game.Player.Press("hero");
        // With the sabre still in the bag there is no warning, so the one at the end comes from
        // putting it away.
        Assert.False(game.Player.Shows(Warning));

        game.Player.Press("Bag");
        game.Player.Press("Duckford Sabre");
        game.Player.Press("Put away");
        // Closes the bag, and the hero's page beneath it has to have noticed the change by itself.
        game.Player.PressKey(Keys.Escape);
        game.Player.Wait(.3f);
        Assert.True(game.Player.Shows(Warning));
    }

    private static void FillBag(Playthrough life)
    {
        // One remedy more than the bag holds, so at least one has to go to the shelf, even from an
        // empty bag. This needs that many remedies in the catalogue; Take gives fewer without
        // complaint.
        var remedies = life.Catalogues.Items.All.OfType<Remedy>().Take(GameConstants.BagLimit + 1);
        foreach (var remedy in remedies)
            life.Hero.Inventory.Add(remedy);
    }
}
