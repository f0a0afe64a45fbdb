/*
 * Plays whole scenes of the game through its screens and checks what the player sees and what
 * becomes of the fight. A HubFixture holds the life, the hub and a driver for hand and keys; its
 * callback arranges the life before the hub is used. Most tests then come to a place through Enter
 * or Fight, or start a battle directly through BattleData. Game time passes only as the tests let
 * it, so they wait with Until or ReadUntil for a state before they act on it. Orders tells whether
 * the hero's turn is awaited and what he has in hand, and Field finds the figure of a unit.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class BattleScreenTests
{
    private const string ScarecrowField = "site.scarecrow-field";

    [Fact]
    public void A_newcomer_learns_to_leap_to_strike_and_to_go_home()
    {
        using var game = new HubFixture(life => life.Progress.Milestones.OpeningStoryPending = true);
        var player = game.Player;
        player.Wait(1);
        game.ReadUntil(() => player.Shows(LifeTexts.Practise));
        player.Press(LifeTexts.Practise);
        game.ReadUntil(() => !game.Hub.IsTalking);
        Until(game, () => player.Shows(BattleScreenTexts.HintLeap));

        player.Press("mid-left");
        // Depending on where the leap ends, the straw man is within reach or one more leap is
        // advised.
        Until(game, () => player.Shows(BattleScreenTexts.HintStrike) || player.Shows(BattleScreenTexts.HintLeapCloser));
        for (var blow = 0; blow < 40 && !game.Hub.Place!.IsPeaceful; blow++)
        {
            // The last blow may end the fight instead of bringing another turn, so the wait ends
            // on either, and the next line asks again before it strikes. Forty blows are the
            // limit.
            Until(game, () => game.Hub.Place.Orders.IsAwaited || game.Hub.Place.IsPeaceful);
            if (!game.Hub.Place.IsPeaceful)
                player.Press("Straw Man");
        }

        Until(game, () => player.Shows(BattleScreenTexts.HintLeave));
        Assert.True(player.Shows(BattleScreenTexts.Victory));
        player.Press(BattleScreenTexts.Leave);
        player.Wait(.5f);
        // Leaving has taken him to the hall of his own faction, where somebody speaks to him at
        // once.
        Assert.Equal(game.Life.Hero.Faction, game.Life.Battle.Data.PlaceId);
        Assert.True(game.Hub.IsTalking);
    }

    [Fact]
    public void In_a_fight_one_leaps_strikes_drinks_lets_go_and_takes_over_again()
    {
        using var game = Fight();
        var (player, battle) = (game.Player, game.Life.Battle);
        var hero = battle.HeroUnit!;

        // A leap to the first ring that is open.
        var goal = hero.ReachableAreas[0];
        player.Press(goal.Id);
        // Arriving is not enough: the next order counts only once his turn is awaited again.
        Until(game, () => hero.Area == goal && game.Hub.Place!.Orders.IsAwaited);

        // A sip of broth, chosen with its number; afterwards the weapon is in hand again.
        hero.ChangeHp(-hero.MaxHp / 2);
        var health = hero.Hp;
        // Key 2 stands for the broth, the second thing in the bag that Fight packs. It only takes
        // the jar in hand; pressing the hero himself makes him drink.
        player.PressKey(Keys.D2);
        Assert.Equal("item.onion-broth", game.Hub.Place!.Orders.Item!.Id);
        player.Press(game.Life.Hero.DisplayName);
        Assert.True(hero.Hp > health);
        Until(game, () => game.Hub.Place.Orders.IsAwaited);
        Assert.Equal("item.duckford-sabre", game.Hub.Place.Orders.Item!.Id);

        // Pressed twice, it goes down without a glance at anybody. Whoever fights with bare hands goes on so.
        player.PressKey(Keys.D3);
        // Measured anew, since the first sip has already raised it and the foes may have had their
        // turn.
        health = hero.Hp;
        player.PressKey(Keys.D2);
        player.PressKey(Keys.D2);
        Assert.True(hero.Hp > health);
        Until(game, () => game.Hub.Place.Orders.IsAwaited);
        Assert.Same(hero.BareHand, game.Hub.Place.Orders.Item);

        // Where nobody may drink, the key says so.
        battle.RemediesAllowed = false;
        game.Hub.Tips.ShowTip("No drinking in here.");
        // Space closes the open notice first, so the answer to the next key has to show itself
        // after it.
        player.PressKey(Keys.Space);
        player.PressKey(Keys.D2);
        Assert.True(player.Shows(BattleScreenTexts.NoRemedies));
        battle.RemediesAllowed = true;

        // Whoever is out of reach shows the way; a step closer he is struck.
        var foe = StepBeside(game);
        player.Press(game.Hub.Place.Field.Of(foe)!);
        // The blow takes time. Either it has landed already or he is still busy with it.
        Assert.True(foe.Hp < foe.MaxHp || hero.IsBusy);

        // Alone in the middle of the blow, and back in the middle of the next.
        player.Press(BattleScreenTexts.Auto);
        player.Wait(4);
        Assert.True(player.Shows(BattleScreenTexts.FightsAlone));
        player.Press(BattleScreenTexts.TakeOver);
        Until(game, () => game.Hub.Place.Orders.IsAwaited);

        // The first press only asks, and the second, on the answer, really leaves.
        player.Press(BattleScreenTexts.Leave);
        player.Press(BattleTexts.Leave);
        player.Wait(1);
        Assert.Null(game.Hub.Place);
    }

    /// <summary>The last one may lie at home by now, or nobody remembers it.</summary>
    [Theory]
    [InlineData("item.fence-maul", SkillId.LateFee, "item.masons-maul")]
    [InlineData(null, SkillId.BigDrum, "item.masons-maul")]
    [InlineData(null, SkillId.ShutTheGate, "item.duckford-sabre")]
    public void A_new_fight_begins_with_a_weapon_like_the_last_one_or_one_for_his_moves(string? last, SkillId move, string drawn)
    {
        // The bag holds a sabre, a bow and a mason's maul, in this order. A fence maul remembered
        // but not carried leads to the other maul. With nothing remembered the only move he has
        // equipped decides: BigDrum draws the maul, ShutTheGate the sabre.
        using var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = ScarecrowField;
            life.Hero.Inventory.Bag.Clear();
            foreach (var weapon in (string[])["item.duckford-sabre", "item.hedge-bow", "item.masons-maul"])
                life.Hero.Inventory.AddById(life.Catalogues.Items, weapon);

            life.Hero.Equipped[0].Clear();
            life.Hero.Equipped[0].Add(life.Catalogues.Skills.MakeSkill(move));
        });
        // Must be set before he enters, because the first turn of the fight already finds a weapon
        // drawn.
        game.Hub.Life.Progress.Means.WeaponInHand = last;
        Enter(game);
        Until(game, () => game.Hub.Place!.Orders.IsAwaited);
        Assert.Equal(drawn, game.Hub.Place!.Orders.Item!.Id);
    }

    /// <summary>He has come with a poor one, and somebody in the hall sells him another before they fight.</summary>
    [Fact]
    public void What_was_bought_in_the_middle_of_a_visit_is_drawn_in_its_next_fight()
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = life.Hero.Faction;
            life.Hero.SetCoreStats(new CoreStats(1_000_000, 1000, 1000, 1000, 1000));
            life.Hero.Inventory.Bag.Clear();
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.fence-maul");
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.onion-broth");
        });
        Enter(game);
        var orders = game.Hub.Place!.Orders;
        // With a jar in hand, the new fight has to choose a weapon afresh. It must be the maul
        // just received, not the fence maul he came with.
        orders.Take(game.Life.Hero.Inventory.Find("item.onion-broth")!);
        game.Life.Receive("item.masons-maul");
        // Challenges the last member of his own hall, which turns the peaceful visit into a fight
        // without leaving the place. Orders therefore stays the same object.
        game.Life.Messages.Broadcast(new ChallengeUnit(game.Life.Factions.MembersOf(game.Life.Hero.Faction!)[^1]));
        game.ReadUntil(() => !game.Hub.Place.IsPeaceful);
        Assert.Equal("item.masons-maul", orders.Item!.Id);
    }

    /// <summary>Left to himself, he takes up whatever his move needs.</summary>
    [Fact]
    public void A_full_move_is_lit_only_where_he_can_use_it()
    {
        using var game = Fight();
        var (hero, orders) = (game.Life.Battle.HeroUnit!, game.Hub.Place!.Orders);
        hero.Carried.Add(game.Life.Catalogues.Items.Make("item.masons-maul")!);
        var move = new ActionSkill(game.Life.Catalogues.Skills.MakeSkill(SkillId.BigDrum));
        // The answer follows the weapon in hand while he is led by the player: no with the sabre,
        // yes with the maul. Under AutoPlay carrying the maul is enough, so taking it out of his
        // load turns the answer to no again.
        Assert.False(orders.HasWeaponFor(move));
        orders.Take(hero.Carried[^1]);
        Assert.True(orders.HasWeaponFor(move));
        orders.Take(hero.Carried[0]);
        hero.Ai.AutoPlay = true;
        Assert.True(orders.HasWeaponFor(move));
        hero.Carried.RemoveAt(hero.Carried.Count - 1);
        Assert.False(orders.HasWeaponFor(move));
    }

    /// <summary>It stays in hand after a sip, and the next fight begins with his own.</summary>
    [Theory]
    [InlineData(PlaceIds.MagpieWood, BattleKind.MarkedUnit)]
    [InlineData(PlaceIds.PracticeYard, BattleKind.Guided)]
    public void What_somebody_tries_or_is_lent_for_one_fight_is_forgotten_with_it(string place, BattleKind kind)
    {
        using var game = new HubFixture(life =>
        {
            life.Hero.SetCoreStats(new CoreStats(1_000_000, 1000, 1000, 1000, 1000));
            life.Progress.CurrentPlace = place;
        });
        // Sets the remembered weapon to bare hands and keeps its id for comparison. Whatever the
        // fight lends him must not overwrite it.
        var own = game.Hub.Life.Progress.Means.WeaponInHand = new BareHand().Id;
        BattleData.StartBattle(game.Life, place, kind);
        game.ReadUntil(() => game.Hub.Place is not null && !game.Hub.IsTalking);
        Until(game, () => game.Hub.Place!.Orders.IsAwaited);
        var (hero, orders) = (game.Life.Battle.HeroUnit!, game.Hub.Place!.Orders);
        hero.Carried.Add(game.Life.Catalogues.Items.Make("item.onion-broth")!);
        var lent = hero.Carried.OfType<Weapon>().First();
        // Three steps in this order: the lent weapon in hand, then a jar in its stead, then the
        // jar put away. That must bring back the lent weapon and not the remembered one.
        orders.Take(lent);
        orders.Take(hero.Carried.OfType<Remedy>().First());
        orders.PutRemedyAway();
        // The cast gives both tuples the same element types, so that they can be compared.
        Assert.Equal(((Item)lent, own), (orders.Item, game.Hub.Life.Progress.Means.WeaponInHand));
    }

    /// <summary>Badly hurt, he hands his turn back by himself, and "End turn" stands where "Take over" was.</summary>
    [Fact]
    public void Whoever_was_about_to_take_over_ends_no_turn()
    {
        using var game = Fight();
        var (battle, pointer) = (game.Life.Battle, game.Game.Stage.Pointer);
        game.Player.Press(BattleScreenTexts.Auto);
        Until(game, () => game.Player.Has(BattleScreenTexts.TakeOver) && !battle.HeroUnit!.IsBusy);
        HideSomethingHere(game);
        // The pointer has to rest on "Take over" before he is hurt, so that the buttons change
        // beneath a hand that doesn't move.
        game.Player.MoveOver(game.Player.Find(BattleScreenTexts.TakeOver));
        battle.HeroUnit!.Unit.Hp = battle.HeroUnit.MaxHp / 4;
        // Small steps of .02 seconds, up to a minute in all, so that little time is lost between
        // his turn coming back and the half second below.
        for (var frame = 0; frame < 3000 && !game.Hub.Place!.Orders.IsAwaited; frame++)
            game.Player.Wait(.02f);

        game.Player.Wait(.5f);
        Assert.Equal(BattleScreenTexts.EndTurn, pointer.Under!.Says);
        // A full press on what is now "End turn", by a hand that came for the other button. His
        // turn has to outlast it.
        pointer.Press();
        pointer.Release();
        Assert.True(game.Hub.Place!.Orders.IsAwaited);
    }

    [Fact]
    public void The_end_of_a_turn_is_red_once_nothing_better_is_left_to_do()
    {
        using var game = Fight();
        var (battle, hero) = (game.Life.Battle, game.Life.Battle.HeroUnit!);
        var foes = battle.Units.Where(unit => unit != hero).ToList();
        // Of all rings with room, takes the one whose nearest foe is farthest away. With foes 2
        // and 5 steps from one ring and 3 and 4 from another, the second wins, 3 against 2.
        battle.Areas.Where(area => !area.IsFull).MaxBy(area => foes.Min(foe => foe.Area!.StepsTo(area)))!.Place(hero);
        // Brings him to the cost of exactly one action, whatever he had before: with a cost of 10
        // and 25 points, it adds -15.
        hero.AddActionPoints(BattleUnit.ActionCost - hero.ActionPoints);
        Assert.True(IsRed());

        // He can shoot, or drink before it is too late, or leap and still strike.
        hero.Carried.Add(game.Life.Catalogues.Items.Make("item.hedge-bow")!);
        Assert.False(IsRed());
        hero.Carried.RemoveAt(hero.Carried.Count - 1);
        // A quarter of his health makes the broth in his load worth an action. Full health two
        // lines on takes that reason away again, so each cause is tried by itself.
        hero.Unit.Hp = hero.MaxHp / 4;
        Assert.False(IsRed());
        hero.Unit.Hp = hero.MaxHp;
        Assert.True(IsRed());
        // Now he has enough for three actions, and a leap would leave some for a strike.
        hero.AddActionPoints(2 * BattleUnit.ActionCost);
        Assert.False(IsRed());

        bool IsRed()
        {
            // The health, the load and the points were changed behind the back of the screen.
            // Orders has to look at them again, and a moment has to pass, before the button shows
            // it.
            game.Hub.Place!.Orders.Refresh();
            game.Player.Wait(.1f);
            return ((Button)game.Player.Find(BattleScreenTexts.EndTurn)).IsMain;
        }
    }

    [Fact]
    public void A_friend_who_gets_no_sip_shows_the_way_or_says_that_he_needs_none()
    {
        using var game = Fight();
        var (battle, orders) = (game.Life.Battle, game.Hub.Place!.Orders);
        var here = battle.HeroUnit!.Area!;
        // Needs a ring with room that is more than one step away, and from which some leap of the
        // hero would still shorten the way. Without the last condition there would be no ring to
        // mark.
        var outOfReach = battle.Areas.First(area => !area.IsFull && here.StepsTo(area) > 1 && battle.HeroUnit.ReachableAreas.Any(leap => leap.StepsTo(area) < here.StepsTo(area)));
        battle.HeroSide.AddToReserve(game.Life.Factions.MembersOf(game.Life.Hero.Faction!).First(member => !member.IsHero));
        // Puts the friend from the reserve straight into that ring, with no entrance to wait for
        // and no regard to the limit on numbers.
        var friend = battle.HeroSide.DeployNext(animate: false, respectLimit: false, outOfReach)!;
        game.Player.Wait(.1f);

        game.Player.PressKey(Keys.D2);
        game.Player.Press(game.Hub.Place.Field.Of(friend)!);
        // The press opens no page about the friend. With the broth in hand it asks for a sip, and
        // the rings that lead closer are marked instead.
        Assert.Null(game.Game.Stage.Panels.Top);
        Assert.Contains(battle.Areas, orders.LeadsCloser);

        // Moves him to the nearest ring with room, which is the hero's own if it has any. Distance
        // no longer stands in the way, and what remains is that he isn't hurt.
        battle.Areas.Where(area => !area.IsFull).MinBy(here.StepsTo)!.Place(friend);
        orders.Refresh();
        game.Player.Wait(.1f);
        game.Player.Press(game.Hub.Place.Field.Of(friend)!);
        Assert.Null(game.Game.Stage.Panels.Top);
        Assert.True(game.Player.Shows(BattleScreenTexts.RemedyGivesNothing));
    }

    [Fact]
    public void Words_over_heads_never_lie_on_each_other_or_on_the_order_of_turns()
    {
        using var game = Fight();
        var field = game.Hub.Place!.Field;
        // Five rounds over all units, with a number and a line of text each time, so that the
        // words pile up over every head within a single moment.
        foreach (var unit in Enumerable.Repeat(game.Life.Battle.Units, 5).SelectMany(units => units))
        {
            field.Hear(new BattleEvent.HpChanged(unit, -123456, IsCritical: true));
            field.Hear(new BattleEvent.TextRisen(unit, "Something longer than a name", TextTone.Notice));
        }

        var boxes = game.Player.All<FloatingText>().Select(text => text.Covers).ToList();
        Assert.NotEmpty(boxes);
        Assert.All(boxes, box => Assert.True(box.Y >= field.Ceiling));
        // Compares each box only with those after it, so each pair comes up once. Two boxes
        // overlap when they do so both across and down; edges that merely meet are allowed.
        Assert.All(
            boxes.SelectMany((box, i) => boxes.Skip(i + 1).Select(other => (box, other))),
            pair => Assert.False(pair.box.X < pair.other.Right && pair.other.X < pair.box.Right && pair.box.Y < pair.other.Bottom && pair.other.Y < pair.box.Bottom));
    }

    /// <summary>He steps into the place of the fallen, and one would take them for his own wounds.</summary>
    [Fact]
    public void The_victor_does_not_stand_under_the_numbers_of_the_fallen()
    {
        using var game = Fight();
        var (hero, field) = (game.Life.Battle.HeroUnit!, game.Hub.Place!.Field);
        var foe = StepBeside(game);
        // Kept before the blow, because the hero takes this very spot once the foe is gone. A
        // single point of health makes sure that one hit is enough.
        var place = foe.HomePosition;
        foe.Unit.Hp = 1;
        game.Player.Press(field.Of(foe)!);
        // Ends as soon as he stands there, after six seconds at most. The number has to be still
        // in the air when it is looked at shortly after.
        for (var frame = 0; frame < 300 && hero.HomePosition != place; frame++)
            game.Player.Wait(.02f);

        game.Player.Wait(.3f);
        var number = Assert.Single(game.Player.All<HitNumber>());
        Assert.Equal(place, hero.HomePosition);
        // His head must be farther from the middle of the number than half its width: for one 60
        // wide, more than 30 to either side.
        Assert.True(Math.Abs(number.Covers.Centre.X - field.Of(hero)!.Top.X) > number.Covers.Width / 2);
    }

    /// <summary>He falls on his back, and in a window that is not so wide his head lies beyond its edge.</summary>
    [Theory]
    [InlineData("west")]
    [InlineData("east")]
    public void What_felled_somebody_at_the_edge_of_the_field_is_read_whole(string ring)
    {
        using var game = Fight();
        game.Game.Stage.Resize(1680, 1050);
        var (battle, field) = (game.Life.Battle, game.Hub.Place!.Field);
        battle.HeroSide.AddToReserve(game.Life.Factions.MembersOf(game.Life.Hero.Faction!).First(member => !member.IsHero));
        // Places a friend in the outermost ring of the side under test; the hero is not needed
        // there.
        var friend = battle.HeroSide.DeployNext(animate: false, respectLimit: false, battle.Areas.First(area => area.Id == ring))!;
        game.Player.Wait(.5f);

        // Two strikes of one move add up.
        foreach (var damage in (int[])[9, 1225])
            game.Player.The<FloatingTexts>().Show(field.Of(friend)!, new HitNumber(-damage, "", isCritical: true, cause: battle));

        // The health is set directly, so the fall brings no number of its own. The two above make
        // one of 1234, and that is to be read.
        friend.Unit.Hp = 0;
        game.Player.Wait(.7f);
        var number = game.Player.The<HitNumber>().Walk().OfType<Label>().First();
        // Left and right edge of the label are both carried over to the stage, so its place there
        // counts and not the one within the number.
        Assert.True(number.ToStage(default).X >= 0 && number.ToStage(number.Bounds.Size).X <= game.Game.Stage.Size.X);
    }

    [Fact]
    public void A_defeat_is_seen_and_named_before_anybody_asks_and_late_clicks_meet_nobody()
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = ScarecrowField;
            life.Hero.SetCoreStats(new CoreStats(1, 1, 1, 1, 1));
        });
        Enter(game);
        Until(game, () => game.Life.Battle.HeroUnit is not null);
        var (scene, hero) = (game.Hub.Place!, game.Life.Battle.HeroUnit!);
        // Gives every turn away until he is down. The limit comes to 400 seconds of game time.
        for (var frame = 0; frame < 20_000 && !hero.IsDown; frame++)
        {
            if (scene.Orders.IsAwaited)
                hero.SkipTurn();
            game.Player.Wait(.02f);
        }

        // Both are kept while the battle still has them, to be pressed when it is long decided.
        var (foe, ground) = (game.Life.Battle.Units.First(unit => unit != hero), game.Life.Battle.Areas[0]);
        game.Player.Wait(.5f);
        // Half a second after the fall no page may have come up yet. The defeat is named first,
        // and only "Go on" leads to the question about the lost load.
        Assert.Null(game.Game.Stage.Panels.Top);
        Until(game, () => game.Player.Shows(BattleScreenTexts.Defeat));

        // Whoever looked away still finds there what did it.
        game.Player.Wait(30);
        Assert.True(game.Player.Shows(BattleScreenTexts.FelledBy));
        Assert.False(game.Player.Shows(BattleTexts.LostLoad));
        game.Player.Press(BattleScreenTexts.GoOn);
        Until(game, () => game.Player.Shows(BattleTexts.LostLoad));
        // These go past the pointer straight to the scene, as clicks do that arrive too late. The
        // question has to stay where it is.
        scene.Press(foe);
        scene.Press(ground);
        Assert.True(game.Player.Shows(BattleTexts.LostLoad));
    }

    [Fact]
    public void A_bystander_is_pressed_and_speaks()
    {
        // Nobody steps up before one has looked around.
        using var game = new HubFixture(life => life.Territory.StateOf(PlaceIds.Duckford).EncountersLeft = 0);
        Enter(game);
        // Picks somebody without errand, wish for company or event to offer, so that the press
        // leads to plain talk and nothing else.
        var somebody = game.Player.All<TokenView>().First(view => view.Token is { HasErrand: false, WantsCompany: false, OfferedEvent: null });
        game.Player.Press(somebody);
        game.Player.Wait(.3f);
        Assert.True(game.Hub.IsTalking);
        Assert.True(game.Player.Shows(somebody.Token.Unit.DisplayName));
    }

    /// <summary>His temper and his habit go on, and there is nobody to impress.</summary>
    [Fact]
    public void Whoever_strolls_through_a_town_has_no_words_over_his_head()
    {
        using var game = new HubFixture(life =>
        {
            foreach (var skill in (SkillId[])[SkillId.HotAndCold, SkillId.TossesACoinForYou])
                life.Hero.LearnSkill(life.Catalogues.Skills.MakeSkill(skill));
        });
        game.EnterTown();
        Until(game, () => game.Hub.Place!.Orders.IsAwaited);
        // A leap and the next turn give both skills an occasion to show themselves. No words and
        // no marks may come of it.
        game.Player.Press(game.Life.Battle.HeroUnit!.ReachableAreas[0].Id);
        Until(game, () => game.Hub.Place!.Orders.IsAwaited);
        Assert.Empty(game.Player.All<FloatingText>());
        Assert.Empty(game.Player.All<EffectMark>());
    }

    [Fact]
    public void A_lesson_hides_from_nobody_why_he_cant_leap()
    {
        using var game = Fight();
        // Forgetting that this lesson was heard makes it come up again in the running fight.
        game.Life.Progress.Milestones.LessonsHeard.Remove(nameof(LessonTexts.Fight));
        Until(game, () => game.Player.Shows(LessonTexts.Fight));

        var here = game.Life.Battle.HeroUnit!.Area!;
        // The farthest ring of all is surely no single leap away. The reason has to appear beside
        // the lesson, with neither driving out the other.
        game.Player.Press(game.Life.Battle.Areas.MaxBy(here.StepsTo)!.Id);
        game.Player.Wait(1);
        Assert.True(game.Player.Shows(LessonTexts.Fight));
        Assert.True(game.Player.Shows(BattleScreenTexts.TooFarToLeap));
    }

    /// <summary>Every few of them, one who comes in has something to say; and nobody is told anything else meanwhile.</summary>
    [Fact]
    public void A_crowd_has_something_to_say()
    {
        using var game = Fight();
        game.Life.Progress.Milestones.LessonsHeard.Remove(nameof(LessonTexts.Fight));
        game.Player.Press(BattleScreenTexts.Auto);
        Until(game, () => game.Player.All<SpeechBubble>().Count > 0);
        // At the moment when the first bubble is up, the lesson, though due again, must be silent.
        Assert.False(game.Hub.Frame.Tray.Lesson.IsSpeaking);
    }

    [Fact]
    public void What_the_ground_does_lies_on_no_other_notice()
    {
        using var game = Fight();
        game.Life.Progress.Milestones.LessonsHeard.Remove(nameof(LessonTexts.Fight));
        Until(game, () => game.Player.Shows(LessonTexts.Fight));
        // Two lines make the banner tall, and the lesson is open as well, so the note about the
        // ground has to find room between both.
        game.Hub.Frame.Banner.Text = "A siege that runs out\nA band on the road";
        game.Player.PointAt(game.Life.Battle.Areas[0].Id);
        game.Player.Wait(1);

        var note = game.Player.The<GroundNote>();
        Assert.Equal(1, note.Opacity);
        Assert.False(OnStage(note).Touches(OnStage(game.Hub.Frame.Banner)));
        Assert.False(OnStage(note).Touches(OnStage(game.Hub.Frame.Tray.Lesson)));

        // What rises over the field is read first.
        for (var line = 0; line < 6; line++)
            game.Hub.ShowNotice("Something has happened.");
        game.Player.Wait(.5f);
        // The note gives way entirely while notices rise, although the pointer still rests on the
        // ring.
        Assert.Equal(0, note.Opacity);
    }

    [Fact]
    public void Whoever_goes_to_the_title_in_a_fight_hears_first_what_that_undoes()
    {
        using var game = Fight();
        // Each button opens the page on which the next one is found, hence the half second after
        // each press.
        foreach (var button in (string[])["menu", HubTexts.Settings, HubTexts.ToTitle])
        {
            game.Player.Press(button);
            game.Player.Wait(.5f);
        }

        Assert.True(game.Player.Shows(BattleTexts.LeaveForNothing));
        game.Player.Press(FrameTexts.Yes);
        game.Player.Wait(.5f);
        Assert.IsType<TitleScreen>(game.Game.Stage.Scene);
    }

    /// <summary>Nobody is left to fight, and he is well: all that there is to see is how far it has come.</summary>
    [Fact]
    public void Whoever_claims_a_quiet_place_sees_its_lamp_catch_and_may_give_it_up()
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = ScarecrowField;
            var state = life.Territory.StateOf(ScarecrowField);
            // Taking away as many as there are leaves none. With no encounters left either, the
            // visit stays peaceful and the place can be claimed.
            state.AddDefenders(-state.Defenders);
            state.EncountersLeft = 0;
        });
        Enter(game);
        Until(game, () => game.Hub.Place!.Orders.IsAwaited);
        game.Player.Press(BattleScreenTexts.Leave);
        game.Player.Press(BattleTexts.Claim);
        game.Player.Wait(2);
        Assert.True(game.Player.The<ClaimLamp>().Value > 0);

        // While a claim is running, the same button asks whether to give it up. "Yes" puts out the
        // lamp but leaves him in the place, with his turn awaited.
        game.Player.Press(BattleScreenTexts.Leave);
        game.Player.Press(FrameTexts.Yes);
        game.Player.Wait(.5f);
        Assert.Empty(game.Player.All<ClaimLamp>());
        Assert.True(game.Hub.Place!.Orders.IsAwaited);
    }

    /// <summary>
    /// Only the corner is carried over to the stage, and the size is taken from the node's own
    /// Bounds. It makes boxes of nodes with different parents comparable.
    /// </summary>
    private static Box OnStage(Node node) => new(node.ToStage(Vector2.Zero), node.Bounds.Size);

    /// <summary>A strong hero in a field of thieves, with a sabre and a jar of broth.</summary>
    internal static HubFixture Fight(bool hasPictures = false)
    {
        // The order in the callback matters: he is healed after his stats are set, since they
        // decide how much health is full, and the bag is emptied before it is packed, so that
        // sabre and broth answer to keys 1 and 2. Whoever calls this owns the fixture and disposes
        // of it.
        var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = ScarecrowField;
            life.Hero.SetCoreStats(new CoreStats(9000, 60, 900, 10, 50));
            life.Hero.HealFraction(1);
            life.Hero.Inventory.Bag.Clear();
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.duckford-sabre");
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.onion-broth", 3);
        }, hasPictures: hasPictures);
        Enter(game);
        Until(game, () => game.Hub.Place!.Orders.IsAwaited);
        // A place that happened to be peaceful would let many tests pass or fail for the wrong
        // reason, so it is ruled out here.
        Assert.False(game.Hub.Place!.IsPeaceful);
        return game;
    }

    /// <summary>Then he may look around.</summary>
    internal static void HideSomethingHere(HubFixture game) =>
        game.Life.Battle.HeroUnit!.Area!.HiddenItems.Add(game.Life.Catalogues.Items.Make("item.onion-broth")!);

    /// <summary>
    /// Goes from the map into the current place and reads all talk to its end. Some places ask once
    /// more on a page of their own, and the second press is made only where that button is there.
    /// It doesn't wait for the hero's turn; callers do that with Until.
    /// </summary>
    private static void Enter(HubFixture game)
    {
        game.Player.Press(MapTexts.Enter);
        if (game.Player.Has(PlaceTexts.Enter))
            game.Player.Press(PlaceTexts.Enter);

        game.Player.Wait(.5f);
        game.ReadUntil(() => !game.Hub.IsTalking);
    }

    /// <summary>The last press that read the talk before a fight comes when nobody has seen the field yet.</summary>
    [Fact]
    public void Whoever_reads_a_talk_by_Space_keeps_his_turn()
    {
        using var game = Fight();
        game.Player.Wait(.6f);
        game.Player.PressKey(Keys.Space);
        Assert.True(game.Hub.Place!.Orders.IsAwaited);

        // The same where somebody speaks in the middle of a turn.
        game.Player.Wait(.6f);
        game.Life.Dialogue.AddLine(null, "Mind the bucket.");
        game.Life.Dialogue.Show();
        // The first press meets the line of talk, and the second comes .6 seconds later. Neither
        // may be taken for the end of his turn.
        foreach (var wait in new[] { 1, .6f })
        {
            game.Player.Wait(wait);
            game.Player.PressKey(Keys.Space);
        }

        Assert.Equal((false, true), (game.Hub.IsTalking, game.Hub.Place.Orders.IsAwaited));

        // It closes a notice, too, and a hand may press twice.
        game.Player.Wait(.6f);
        game.Hub.Tips.ShowTip("It is a large bucket.");
        game.Player.PressKey(Keys.Space);
        game.Player.PressKey(Keys.Space);
        Assert.Equal((false, true), (game.Hub.Tips.IsOpen, game.Hub.Place.Orders.IsAwaited));

        // The counterpart to all of the above: with nothing read or closed just before, Space does
        // end the turn. Without this, a key that did nothing at all would pass.
        game.Player.Wait(.6f);
        game.Player.PressKey(Keys.Space);
        Assert.False(game.Hub.Place.Orders.IsAwaited);
    }

    [Fact]
    public void Whoever_comes_into_a_life_sees_the_valley_from_afar_until_it_has_its_land()
    {
        // The fixture is told of the distant picture alone, and one distant view lies over the
        // map. The one without that argument has none.
        using (var game = new HubFixture(picture: WorldMapLayout.ValleyAfar))
            Assert.Single(game.Player.All<ViewFromAfar>());

        using (var game = new HubFixture())
            Assert.Empty(game.Player.All<ViewFromAfar>());
    }

    /// <summary>A small machine may not have the memory for it.</summary>
    [Fact]
    public void Where_the_fine_valley_cannot_be_read_the_small_one_stays()
    {
        using var game = new HubFixture(picture: WorldMapLayout.ValleyAfar);
        // Twelve seconds leave time for the fine picture to be tried and given up.
        game.Player.Wait(12);
        Assert.Contains(game.Player.All<Picture>(), picture => picture is { Id: WorldMapLayout.ValleyAfar });
    }

    [Fact]
    public void Nobody_sees_a_place_without_its_land_unless_that_never_comes()
    {
        using var game = new HubFixture(picture: ArenaGround.PictureOf(PlaceIds.Duckford));
        game.EnterTown();
        // After five seconds the place is still unseen and the map stays in view. After ten the
        // waiting is over, and the place appears though its ground is still not there.
        game.Player.Wait(5);
        Assert.Equal((false, 0, true), (game.Hub.Place!.Ground.IsThere, game.Hub.Place.Opacity, game.Hub.Map.Visible));

        game.Player.Wait(5);
        Assert.Equal((false, 1), (game.Hub.Place.Ground.IsThere, game.Hub.Place.Opacity));
    }

    /// <summary>Presses a foe; while he is too far away, follows the ring that this marks.</summary>
    private static BattleUnit StepBeside(HubFixture game)
    {
        // Returns a foe whom the thing now in hand can reach, without striking him; that is left
        // to the caller. It need not be the one who was pressed. At least one foe must be left,
        // and after twenty leaps it gives up with an exception.
        var orders = game.Hub.Place!.Orders;
        for (var leap = 0; leap < 20; leap++)
        {
            // Asked anew on each round, because foes may come, fall or move while he leaps.
            var foes = game.Life.Battle.Units.Where(unit => !unit.IsAllyOf(game.Life.Battle.HeroUnit!)).ToList();
            if (foes.Find(orders.CanUseOn) is { } near)
                return near;

            // A press on somebody out of reach only marks the rings that lead to him. The first of
            // these is then leapt to.
            game.Player.Press(game.Hub.Place.Field.Of(foes[0])!);
            game.Player.Press(game.Life.Battle.Areas.First(orders.LeadsCloser).Id);
            Until(game, () => orders.IsAwaited);
        }

        throw new InvalidOperationException("The marked rings lead nowhere.");
    }

    private static void Until(HubFixture game, Func<bool> holds)
    {
        // At most 600 steps of .1 seconds, one minute of game time. A condition that holds already
        // costs no time, and it may be asked once more after the loop, so it should change
        // nothing. States shorter than a step can slip through; tests that look for such use steps
        // of .02 themselves.
        for (var frame = 0; frame < 600 && !holds(); frame++)
            game.Player.Wait(.1f);

        Assert.True(holds(), "It did not come to that within a minute.");
    }

    [Fact]
    public void Whatever_a_search_says_is_read_whole()
    {
        // Each remark gets a stage of its own with nothing else on it, and stands in the assertion
        // as its message, so a failure names the text that was cut.
        foreach (var remark in TextList.Paragraphs(BattleTexts.FoundNothing))
            Assert.False(new StageDriver(FloatingText.Remark(remark)).The<Label>().IsCut, remark);
    }

    [Fact]
    public void What_works_on_somebody_is_read_whole()
    {
        using var game = Fight();
        var hero = game.Life.Battle.HeroUnit!;
        hero.Status.InflictWeakness(12);
        hero.Status.InflictExposure(12);
        hero.Status.GrantPoisonWard(12, turns: 3);
        var page = new BattleUnitDetailLayout(game.Hub, hero);
        game.Show(page);
        // Goes through the whole page, so the description of any of the three effects is found
        // wherever it is laid out.
        Assert.DoesNotContain(page.Walk(), part => part is Label { IsCut: true });
    }

    /// <summary>The last fight of the story has a page of its own, over the valley and not over the fight, and it lets go of whoever has read it.</summary>
    [Fact]
    public void Whoever_wins_in_the_Snuffed_Hall_sees_eight_lamps()
    {
        using var game = new HubFixture(life => life.Hero.SetCoreStats(new CoreStats(1_000_000, 1000, 1000, 1000, 1000)));
        BattleData.StartBattle(game.Life, PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        var panels = game.Game.Stage.Panels;
        // Half a second a round, 150 in all. Each round sets him to fight alone, fells whoever
        // stands and answers or skips what is said, until the page with the lamps is on top.
        for (var turn = 0; turn < 300 && panels.Top is not EightLampsLayout; turn++)
        {
            game.Life.Battle.SetAuto(true);
            // The array is made before the first hit, because hits may change the list of units
            // that is being read. Once the battle is concluding nobody is struck any more.
            foreach (var foe in game.Life.Battle.Units.Where(unit => unit is { IsHero: false, IsDown: false } && !game.Life.Battle.IsConcluding).ToArray())
                foe.TakeHit(game.Life.Battle.HeroUnit, 100_000_000, source: HitSource.Splash);

            // A question needs a choice, and the first answer is taken. Everything else is passed
            // with Enter.
            game.Player.PressKey(panels.Top is ChapterDialogView { AwaitsAnswer: true } ? Keys.D1 : Keys.Enter);
            game.Player.Wait(.5f);
        }

        Assert.IsType<EightLampsLayout>(panels.Top);
        // The page has to lie over the valley: the place of the fight is gone by then.
        Assert.Null(game.Hub.Place);
        game.Player.Press(ChallengeTexts.GoOn);
        game.Player.Wait(1);
        Assert.True(game.Life.Progress.Milestones.SeatBattleWon);
        // Reading on must also let the clock run again, or life would stand still after the story.
        Assert.False(game.Life.IsClockHeld);
        Assert.IsNotType<EightLampsLayout>(panels.Top);
    }

    /// <summary>His hall has the next task ready, and waits with it.</summary>
    [Fact]
    public void What_became_of_a_lost_book_is_told_to_its_end()
    {
        using var game = new HubFixture();
        var (life, task) = (game.Life, game.Life.Events.Build(EventIds.LostBook)!);
        // Whatever the new life had to say is dropped, so that only the words of this task are
        // read below.
        life.Dialogue.Clear();
        life.Events.AddEvent(task);
        BattleData.StartBattle(life, task.Place!, BattleKind.PlaceVisit);
        game.Player.Wait(1);
        while (game.Hub.IsTalking)
            game.Player.PressKey(Keys.Enter);

        // Ends the visit as a defeat without fighting it out. What follows is the tale of how the
        // book was lost.
        life.Battle.EndBattle(WayOut.Lost);
        game.Player.Wait(.5f);
        game.Player.Press("Go on");
        game.ReadUntil(() => game.Player.Shows("Thank you, Gatemaster. I think."));
        // The line was reached while the talk still held it, so it was read there and not cut
        // short by the next task.
        Assert.False(life.Dialogue.IsEmpty);
    }

    /// <summary>Whether anybody fights or not.</summary>
    [Fact]
    public void A_leap_ends_on_the_near_side_of_the_ring()
    {
        using var game = new HubFixture();
        game.Life.Territory.StateOf(PlaceIds.ScarecrowField).Defenders = 0;
        BattleData.StartBattle(game.Life, PlaceIds.ScarecrowField, BattleKind.PlaceVisit);
        game.Player.Wait(1.5f);
        var hero = game.Life.Battle.HeroUnit!;
        for (var leap = 0; leap < 12; leap++)
        {
            // The list changes with each leap, and the remainder keeps the index within it: with
            // five rings, leap 7 takes the third.
            var goal = hero.ReachableAreas[leap % hero.ReachableAreas.Count];
            // Asked before he sets out, because the answer depends on where he stands. Afterwards
            // he must occupy that same spot.
            var near = goal.FindFreeSpot(hero.Position);
            game.Hub.Place!.Orders.WalkTo(goal);
            game.Player.Wait(1.5f);
            Assert.Equal(near, goal.SpotOf(hero));
        }
    }

    /// <summary>Beasts carry their heads before them and their tails behind, and a name belongs to whoever stands above it. The ground behind either is a leap away.</summary>
    [Fact]
    public void Whoever_presses_a_head_a_tail_or_a_name_means_its_owner()
    {
        using var game = Fight(hasPictures: true);
        var wolf = game.Life.Battle.Field.AddSide([game.Life.Units.Create("unit.grey-wolf")]).DeployNext(animate: false)!;
        game.Player.Wait(.5f);
        var figure = game.Hub.Place!.Field.Of(wolf)!;
        var head = figure.Face.Centre;
        // The mirror image of the head across the feet: with feet at 500 and head at 540 it lies
        // at 460. The third point, 24 below the feet, is on the name.
        var hind = new Vector2((2 * figure.Feet.X) - head.X, figure.Feet.Y - 30);
        foreach (var point in (Vector2[])[head, hind, figure.Feet + new Vector2(0, 24)])
            Means(game, figure, point);
    }

    /// <summary>It reaches over him, and its name hangs below the end of his: he is struck, or given his broth, all the same.</summary>
    [Fact]
    public void Whoever_stands_beside_a_beast_is_pressed_himself()
    {
        using var game = Fight(hasPictures: true);
        var battle = game.Life.Battle;
        // Porter and giant share each of the two rings, with the porter placed first. The giant is
        // the one who reaches over.
        foreach (var ring in battle.Areas.Where(area => area.Id is "near-left" or "near-right"))
        {
            foreach (var id in (string[])["unit.toll-porter", "unit.paper-giant"])
                battle.Field.AddSide([game.Life.Units.Create(id)]).DeployNext(animate: false, area: ring);
        }

        game.Player.Wait(.5f);
        foreach (var porter in game.Player.All<FigureView>().Where(figure => figure.Unit.Unit.TemplateId == "unit.toll-porter"))
        {
            Means(game, porter, porter.Chest);
            // The two spots of a ring leave different parts of a name uncovered, so the point
            // tried depends on which of them the porter has.
            var isSecond = porter.Unit.Area!.SpotOf(porter.Unit)!.IsSecond;
            Means(game, porter, porter.Feet + (isSecond ? new Vector2(-40, 46) : new Vector2(40, 28)));
        }
    }

    /// <summary>He stands before half of the next ring. The other half is a leap away.</summary>
    [Fact]
    public void Whoever_presses_the_ground_beside_a_giant_leaps_there()
    {
        using var game = Fight();
        var middle = game.Life.Battle.Areas.First(area => area.Id == "mid-left");
        var giant = game.Life.Battle.Field.AddSide([game.Life.Units.Create("unit.paper-giant")]).DeployNext(animate: false, area: middle)!;
        game.Player.Wait(.5f);
        var field = game.Hub.Place!.Field;
        // The point is 112 to the left of the giant's feet and 80 above them, outside his body but
        // close to it. The ring behind has to answer.
        game.Game.Stage.Pointer.MoveTo(field.ToStage(field.Of(giant)!.Feet - new Vector2(112, 80)));
        Assert.Equal("far-left", game.Game.Stage.Pointer.Under?.Name);
    }

    /// <summary>Names lie above everybody, also above the head of whoever stands before their owner; and of two beasts side by side each has its own back.</summary>
    [Fact]
    public void In_a_crowd_a_press_on_a_name_or_a_back_means_its_owner()
    {
        using var game = Fight(hasPictures: true);
        var battle = game.Life.Battle;
        foreach (var ring in battle.Areas)
        {
            // Each boar takes a spot, so the loop ends when the ring has none left. All rings are
            // filled to have everybody crowded by neighbours.
            while (!ring.IsFull)
                battle.Field.AddSide([game.Life.Units.Create("unit.bristle-boar")]).DeployNext(animate: false, area: ring);
        }

        game.Player.Wait(.5f);
        foreach (var figure in game.Player.All<FigureView>())
        {
            var name = figure.Plate.Covers;
            Means(game, figure, new(name.Centre.X, name.Bottom - 9));
            // Backs are tried only in the near rings; names are tried on every figure.
            if (figure.Unit.Area!.Id.StartsWith("near", StringComparison.Ordinal))
                Means(game, figure, figure.Feet - new Vector2(0, 60));
        }
    }

    /// <summary>What is pressed is whatever one sees there.</summary>
    private static void Means(HubFixture game, FigureView figure, Vector2 place)
    {
        var pointer = game.Game.Stage.Pointer;
        // Tries for up to five seconds of real time, as no game time passes here, and moves the
        // pointer anew on each try so that it looks again at what lies there. The place is given
        // in the field's own measure. The assertion after it reports who was met instead.
        SpinWait.SpinUntil(IsUnder, TimeSpan.FromSeconds(5));
        Assert.Equal(figure, pointer.Under);

        bool IsUnder()
        {
            pointer.MoveTo(game.Hub.Place!.Field.ToStage(place));
            return pointer.Under == figure;
        }
    }
}
