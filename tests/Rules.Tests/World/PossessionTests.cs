/*
 * Checks what the hero owns and what he may do with it: gear, jars, prizes, skills, books and
 * things for sale. Each test sets up stocks or bags in its own playthrough, acts through a counter
 * class such as GearBench, Pantry or HeroPack, and then compares counts in the stocks, the
 * inventory and the hero. The counters are built around the same playthrough, so what one changes
 * is seen through life at once. Questions go to the scripted player, and what he was shown is
 * looked up in his Read list.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class PossessionTests
{
    /// <summary>
    /// Answers every question for a quantity with the highest number offered, so one call to Refine
    /// or Use goes as far as stocks and limits allow. The expected counts in these tests rest on
    /// that.
    /// </summary>
    private readonly ScriptedPlayer player = new() { Quantity = most => most };
    private readonly Playthrough life;

    public PossessionTests() => life = TestWorld.Peopled(host: TestWorld.Host(player));

    private Stocks Stocks => life.Progress.Stocks;

    private Inventory Bags => life.Hero.Inventory;

    [Fact]
    public void RefiningTakesAmberAndAWornPieceHelpsAtOnce()
    {
        // The fixed seed gives the same piece in each run, and the piece is worn before it is
        // refined, so its growth has to reach the hero without being put on again.
        var bench = new GearBench(life);
        var piece = GearFactory.Roll(2, new RandomSource(5));
        life.Progress.AddGear(piece);
        bench.Wear(piece);
        // Adds the difference, so that exactly 300 amber is there whatever the playthrough began
        // with.
        Stocks.Add(Stock.Amber, 300 - Stocks.Amber);
        // Adds up the hero's totals for just those stats the piece has, since the gain must show
        // on him and not only on the piece.
        var before = piece.Stats.Sum(bonus => life.Hero.GearTotal[bonus.Stat]);

        bench.Refine(piece);
        bench.Refine(piece);

        // The first refining costs all that there is, the second is refused.
        Assert.Equal((0, 12), (Stocks.Amber, piece.RefinesLeft));
        Assert.True(piece.Stats.Sum(bonus => life.Hero.GearTotal[bonus.Stat]) > before);

        // One question is enough for several: 500 and 700 amber.
        Stocks.Add(Stock.Amber, 1250);
        bench.Refine(piece);
        Assert.Equal((50, 10), (Stocks.Amber, piece.RefinesLeft));
        // Empties the amber again, so that the 900 at the end can only come from breaking up.
        Stocks.Add(Stock.Amber, -50);

        // A worn piece can't be broken up; once it is off, the smith takes as much iron as amber comes out.
        Stocks.Add(Stock.Iron, 2000);
        // The first BreakUp has to leave the piece alone because it is worn. After TakeOff the
        // second one removes it, and 900 iron goes for 900 amber.
        var iron = Stocks.Iron;
        bench.BreakUp(piece);
        Assert.Contains(piece, life.Progress.Gear.Pieces);
        life.Hero.TakeOff(piece);
        bench.BreakUp(piece);
        Assert.Equal((900, iron - 900, 0), (Stocks.Amber, Stocks.Iron, life.Progress.Gear.Pieces.Count));
    }

    /// <summary>Not even at home, where nobody fights.</summary>
    [Fact]
    public void NobodyChangesWhatHeWearsInFrontOfPeople()
    {
        var (bench, piece) = (new GearBench(life), GearFactory.Roll(2, new RandomSource(5)));
        life.Progress.AddGear(piece);
        BattleData.StartBattle(life, life.Hero.Faction!, BattleKind.PlaceVisit);

        // Both ways are refused in different forms: Wear returns false, while RefineRefusal
        // returns the text of the reason.
        Assert.Equal((false, PackTexts.GearNotInAFight), (bench.Wear(piece), bench.RefineRefusal(piece)));
    }

    [Fact]
    public void ABodyTakesOnlySoManyJars()
    {
        // Leaves room for exactly three jars while five lie in the bag. The first Use takes three,
        // which leaves 2 jars and brings 3 * 8 = 24 attack; the second finds no room and must
        // change nothing.
        life.Hero.ElixirsTaken = life.Hero.ElixirLimit - 3;
        var attack = life.Hero.Attack;
        var jar = (MenuConsumable)Bags.AddById(life.Catalogues.Items, "item.jar-of-pickled-plums", 5)!;

        new Pantry(life).Use(jar);
        new Pantry(life).Use(jar);

        Assert.Equal((2, attack + 24), (jar.Count, life.Hero.Attack));
        Assert.Contains($"{string.Format(PackTexts.JarsInThisLife, life.Hero.ElixirLimit, life.Hero.ElixirLimit)}\n{PackTexts.LastJar}", player.Read);
    }

    /// <summary>
    /// With a single jar the highest quantity is one, and still the question has to be put before
    /// it is opened.
    /// </summary>
    [Fact]
    public void NobodyOpensHisOnlyJarByASlip()
    {
        var jar = (MenuConsumable)Bags.AddById(life.Catalogues.Items, "item.jar-of-pickled-plums")!;

        new Pantry(life).Use(jar);

        Assert.Contains(string.Format(PackTexts.UseHowMany, jar.Name), player.Read);
    }

    [Fact]
    public void ASetOfPrizesOpensTheDeepestPlacesAndTokensAreNeverWasted()
    {
        // 71 is one short, so nothing is taken and the stage stays at 0. From 80 a single Use
        // takes 72, leaves 8 and moves the stage from 0 to 2.
        var prizes = (MenuConsumable)Bags.AddById(life.Catalogues.Items, ItemIds.WickTrimmer, 71)!;
        var pantry = new Pantry(life);
        pantry.Use(prizes);
        Assert.Equal((71, 0), (prizes.Count, life.Progress.Lineage.SpecialStage));

        prizes.Count = 80;
        pantry.Use(prizes);
        Assert.Equal((8, 2), (prizes.Count, life.Progress.Lineage.SpecialStage));

        // Whoever has learnt everything leaves them to his heir.
        prizes.Count = 80;
        life.Hero.LevelUpTo(GameConstants.MaxLevel);
        pantry.Use(prizes);
        Assert.Equal(80, prizes.Count);

        // The same holds for a reading slip: at the highest level it isn't used up.
        var slip = (MenuConsumable)Bags.AddById(life.Catalogues.Items, ItemIds.ReadingSlip)!;
        pantry.Use(slip);
        Assert.Equal(1, slip.Count);
    }

    /// <summary>A famous piece may be worth less than a plain one, and nobody has to wear it to find out.</summary>
    [Fact]
    public void WhatAPieceWouldChangeIsKnownBeforeItIsWorn()
    {
        var hero = life.Hero;
        var famous = new GearPiece { Grade = 4, Stats = [new(GearStat.LanceWard, 25), new(GearStat.Attack, 10)] };
        hero.Wear(new GearPiece { Stats = [new(GearStat.HitPoints, 400)] });
        // Heals to the full after the piece with 400 hit points is on. Only then does now.Hp equal
        // the highest value, which the last comparison needs.
        hero.Heal(hero.MaxHp);
        var now = (hero.Power, hero.Hp);

        // WorthWith works out power and highest hit points as if the piece were worn. The hero
        // must come out of it with the same power and the same current hit points.
        var worth = hero.WorthWith(famous);

        Assert.Equal(now, (hero.Power, hero.Hp));
        hero.Wear(famous);
        Assert.Equal((hero.Power, hero.MaxHp), worth);
        // The famous piece takes the place of the other one, so the 400 hit points are lost with
        // it.
        Assert.Equal(400, now.Hp - worth.MaxHp);
    }

    [Fact]
    public void WhoeverLearnsMoreMovesThanHeCarriesIsTold()
    {
        life.Hero.ClearSkills();
        // Four moves are taught one after another. The first three fit and set no notice; with the
        // fourth LearnedCount is 4, so the notice and the ending of the message must both appear.
        foreach (var move in life.Catalogues.Skills.Rows.Where(row => row.Category == SkillCategory.Move).Take(4).Select(row => life.Catalogues.Skills.MakeSkill(row.Id)))
        {
            life.Teach(move);
            var isLeftBehind = life.Hero.LearnedCount > 3;
            Assert.Equal(isLeftBehind, life.Progress.Notices[NoticeSlot.SpareMoves]);
            Assert.Equal(isLeftBehind, SkillNotices.Learned(move, life.Hero.Carries(move)).EndsWith(SkillsTexts.LeftBehind));
        }
    }

    [Fact]
    public void ABookIsReadToPieces()
    {
        // Picks a move for level 1 that he doesn't know yet, so that neither his level nor his
        // knowledge stands in the way of the book.
        var skill = life.Catalogues.Skills.Rows.First(row => row is { Category: SkillCategory.Move, RequiredLevel: 1 } && !life.Hero.Knows(row.Id));
        var book = (SkillBook)Bags.AddById(life.Catalogues.Items, SkillBook.BookOf(skill.TextId))!;
        // Sets the lore to exactly a tenth of the skill's price, so that 0 is left after reading.
        // The cap is ignored because the store might be too small for it.
        Stocks.Add(Stock.Lore, (skill.Price / 10) - Stocks.Lore, ignoreCap: true);

        new HeroPack(life).Learn(book);

        Assert.True(life.Hero.Knows(skill.Id));
        Assert.Equal((0, 0), (Stocks.Lore, Bags.SkillBooks.Count));
        Assert.True(life.Progress.Notices[NoticeSlot.Manuals]);
    }

    [Fact]
    public void WhatIsNotNeededIsSoldButNotTheLastWeapon()
    {
        // Starts from empty bags and no silver, so the sabre is the only weapon he carries and any
        // silver at the end comes from a sale.
        Bags.Clear();
        Stocks.Add(Stock.Silver, -Stocks.Silver);
        var sabre = Bags.AddById(life.Catalogues.Items, "item.duckford-sabre")!;
        var bow = Bags.AddById(life.Catalogues.Items, "item.hedge-bow")!;
        Bags.MoveToStore(bow);
        var pack = new HeroPack(life);

        // The bow in the store doesn't make up for the sabre in the bag, so this sale is refused.
        // The bow itself can be sold from the store, for half its price.
        pack.Sell(sabre);
        Assert.Equal((1, 0), (sabre.Count, Stocks.Silver));

        pack.Sell(bow);
        Assert.Equal((0, bow.Price / 2), (Bags.Store.Count, Stocks.Silver));
    }
}
