using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>Everything that is settled before a life begins: who, where, with which gifts. Then it makes the world.</summary>
public sealed class HeroCreation
{
    public const int RedrawPrice = 100;
    public const int LongestName = 16;

    private const string HeroTemplate = "unit.vey";

    /// <summary>Points that a new hero's growth is made of, and those that an heir adds to what he was born with.</summary>
    private const int NewPoints = 31;
    private const int HeirPoints = 10;

    /// <summary>Lives up to this one may be had with half the growth.</summary>
    private const int LastFreeChoice = 4;

    private const int StartLots = 30;
    private const int GearSalt = 43;

    private readonly LifeHost host;
    private readonly SuccessionState? succession;
    private readonly RandomSource dice;
    private readonly Heritage heritage;

    /// <param name="seed">Makes this life repeatable; without one, it is drawn.</param>
    public HeroCreation(LifeHost host, SuccessionState? succession = null, int? seed = null)
    {
        this.host = host;
        this.succession = succession;
        heritage = succession is null ? Heritage.Founded(host, seed) : Heritage.From(host, succession);
        dice = RandomSource.From(heritage.Seed, heritage.Lineage.RunCount);
        Name = heritage.Heir is { } heir ? NameOf(heir) : LifeTexts.HeroName;
        FullGrowth |= heritage.Lineage.RunCount > LastFreeChoice;
        DrawTalents();
        RollGrowth();
    }

    /// <summary>Whose child it is; empty for the first of a line.</summary>
    public string Caption => succession?.Caption ?? "";

    /// <summary>Children have faces of their own, and grow into another. Whoever chose the child is told so.</summary>
    public string Likeness => heritage.Heir is not { } heir ? "" : heir.Gender == Gender.Woman ? LifeTexts.HerMothersFace : LifeTexts.HisFathersFace;

    /// <summary>Which life of the line it will be.</summary>
    public int LifeNumber => heritage.Lineage.RunCount + 1;

    /// <summary>"The third lamp of the Vey".</summary>
    public string LampName => string.Format(LifeTexts.LampOfLine, EventWords.Ordinal(LifeNumber), heritage.FamilyName);

    public string Name { get; private set; }

    public string Faction { get; set; } = FactionIds.Main[0];

    public string Portrait => heritage.Heir?.Portrait ?? host.Catalogues.Units.Find(HeroTemplate)!.Portrait;

    /// <summary>Members of the halls grow fully, or by half.</summary>
    public bool FullGrowth
    {
        get => heritage.Lineage.FullGrowth;
        set => heritage.Lineage.FullGrowth = value;
    }

    /// <summary>More to do between the steps of the story.</summary>
    public bool TakesLongRoad { get; set; }

    public BonusBoard Talents { get; } = new();

    public int TalentLimit => BonusBoard.MostChosen(host.Profile.ReturnCount);

    /// <summary>What each level will bring by nature; the hall adds its own.</summary>
    public CoreStats Growth { get; private set; }

    /// <summary>What each level will bring in the chosen hall.</summary>
    public CoreStats GrowthInHall => Growth + GrowthFrom(Faction);

    private LifeTerms Terms => heritage.Lineage.Terms with { RunCount = LifeNumber };

    /// <summary>What a hall adds to each level.</summary>
    public CoreStats GrowthFrom(string faction) => FactionTrait.GrowthOf(faction, Terms.HasAdvancedTraits);

    /// <summary>What a hall's gift does for those who have risen to its top.</summary>
    public string GiftOf(string faction) => new FactionTrait(faction, GameConstants.TopRank + 1, Terms.HasAdvancedTraits).Description;

    /// <summary>Whoever is sent to the door when somebody knocks: the youngest of the hall.</summary>
    public UnitTemplate DoorkeeperOf(string faction) => host.Catalogues.Units.Find(host.Catalogues.Factions[faction].MemberTemplate!)!;

    /// <summary>The style that a hall teaches; none teaches a little of each.</summary>
    public FightingStyle? WeaponOf(string faction) =>
        host.Catalogues.Factions[faction].Schools is [var style, ..] ? style : null;

    /// <summary>Letters, spaces, hyphens and apostrophes, sixteen at most.</summary>
    public static bool IsValidName(string name) =>
        name.Length is > 0 and <= LongestName && name.Any(char.IsLetter)
        && name.All(letter => char.IsLetter(letter) || letter is ' ' or '-' or '\'' or '’');

    public bool TryRename(string name)
    {
        name = name.Trim();
        if (!IsValidName(name))
        {
            host.Prompts.Tip(string.Format(LifeTexts.NameRefused, LongestName));
            return false;
        }

        Name = name;
        return true;
    }

    public void RollGrowth()
    {
        var born = heritage.Heir?.Growth;
        var shares = new int[5];
        Array.Fill(shares, 1);
        for (var left = born is null ? NewPoints : HeirPoints; left > 0; left--)
            shares[dice.Next(shares.Length)]++;

        var rolled = new CoreStats(10 * shares[0], shares[1], shares[2], shares[3], shares[4]);
        Growth = born is { } own ? rolled + Fade(own) : rolled;
    }

    /// <summary>Takes a talent or gives it up again.</summary>
    public void Toggle(BonusOffer talent)
    {
        if (!talent.IsChosen && Talents.ChosenCount >= TalentLimit)
            host.Prompts.Tip(string.Format(LifeTexts.TalentLimit, TalentLimit));
        else
            talent.IsChosen = !talent.IsChosen;
    }

    /// <summary>Offers other talents, and says so once they are there. It is free for the first hero of a line.</summary>
    public void RedrawTalents(Action drawn)
    {
        if (succession is null)
        {
            Draw();
            return;
        }

        if (heritage.Stocks.Jade < RedrawPrice)
        {
            host.Prompts.Tip(string.Format(LifeTexts.JadeShort, RedrawPrice, heritage.Stocks.Jade));
            return;
        }

        host.Prompts.Confirm(string.Format(LifeTexts.RedrawQuestion, RedrawPrice), () =>
        {
            if (heritage.Stocks.Pay(Stock.Jade, RedrawPrice))
                Draw();
        });

        void Draw()
        {
            DrawTalents();
            drawn();
        }
    }

    /// <summary>Makes the hero and the world; none, with a word why, when something is still to be chosen.</summary>
    public Playthrough? Begin()
    {
        if (Talents.ChosenCount == 0)
        {
            host.Prompts.Tip(LifeTexts.ChooseTalent);
            return null;
        }

        if (!FullGrowth && heritage.Lineage.RunCount > LastFreeChoice)
        {
            host.Prompts.Tip(LifeTexts.FullGrowthNeeded);
            return null;
        }

        heritage.Lineage.RunCount++;
        var hero = MakeHero();
        var life = new Playthrough(host, heritage.ToProgress(hero, Talents), RandomSource.From(heritage.Seed, heritage.Lineage.RunCount));
        life.Progress.Tasks.TakesLongRoad = TakesLongRoad;
        if (succession is null)
            GiveBelongings(life);

        heritage.LoadTeam(life);
        Arm(hero.Inventory);
        Settle(life);
        TellOfInheritance(life);
        hero.HealFraction(1);
        life.Save();
        return life;
    }

    /// <summary>A part of what the heir was born with stays behind.</summary>
    private static CoreStats Fade(CoreStats born) => new(
        Math.Max(1, born.MaxHp - 30),
        Math.Max(1, born.Attack - 3),
        Math.Max(1, born.Defence - 3),
        Math.Max(1, born.Agility - 3),
        Math.Max(1, born.Spirit - 3));

    /// <summary>"Vey Pebble": the child's own name behind that of the line, if both fit.</summary>
    private string NameOf(Unit heir)
    {
        var name = $"{heritage.FamilyName} {heir.GivenName}";
        return heir.GivenName is null ? heir.Gender == Gender.Woman ? LifeTexts.HeroineName : LifeTexts.HeroName
            : name.Length <= LongestName ? name
            : heir.GivenName;
    }

    /// <summary>Where the halls only draw lots for sieges, nobody marches for the hero's places.</summary>
    private void DrawTalents() => Talents.Draw(dice, hallsMarch: heritage.Lineage.SpecialStage < Territory.StageOfSieges);

    private Unit MakeHero()
    {
        var units = host.Catalogues.UnitsFor(heritage.Lineage.Terms);
        var hero = heritage.MakeHeir(units) ?? units.Create(HeroTemplate);
        if (succession is null)
        {
            hero.ClearSkills();
            hero.SetMasteryGrowth(default);
        }
        else
        {
            hero.SetCoreStats(Unit.StandardStats);
        }

        hero.IsHero = true;
        hero.IsHeir = false;
        hero.GivenName = Name;
        hero.Faction = Faction;
        hero.HomeFactionIndex = Math.Max(0, FactionIds.Main.ToList().IndexOf(Faction));
        hero.Rank = 0;
        hero.Growth = Growth;
        hero.Calling = [];
        hero.LearnSkill(host.Catalogues.Skills.MakeSkill(SkillId.ShutTheGate));
        return hero;
    }

    private void GiveBelongings(Playthrough life)
    {
        life.Progress.Stocks.Add(Stock.Lots, StartLots);
        foreach (var (item, faction) in StartItems.All)
        {
            var stack = life.Hero.Inventory.AddById(host.Catalogues.Items, item, 1);
            if (stack is not null && faction is not null && faction != Faction)
                life.Hero.Inventory.MoveToStore(stack);
        }

        life.Hero.Inventory.AddById(host.Catalogues.Items, StartItems.ShieldOf(Faction), 1);

        // He has it on, so it is no news.
        var gear = GearFactory.Roll(1, life.LifeRandom(GearSalt));
        life.Progress.Gear.Pieces.Add(gear);
        life.Hero.Wear(gear);
    }

    /// <summary>
    /// What the hall teaches lies in the hand first, and the best of it that the house has. Where a little of each is
    /// taught, an heir has the strongest of all, and a stranger whatever lies on top.
    /// </summary>
    private void Arm(Inventory things)
    {
        var style = WeaponOf(Faction);
        if (style is null && succession is null)
            return;

        var best = things.Bag.Concat(things.Store).OfType<Weapon>()
            .Where(weapon => weapon is not ThrownWeapon && (style is null || weapon.Style == style))
            .MaxBy(weapon => weapon.AttackBonus);
        if (best is null)
            return;

        if (things.Store.Contains(best))
        {
            if (things.Bag.Count >= GameConstants.BagLimit)
                things.MoveToStore(things.Bag.OfType<Weapon>().Where(weapon => weapon is not ThrownWeapon).MinBy(weapon => weapon.AttackBonus) ?? things.Bag[^1]);

            things.MoveToBag(best);
        }

        things.Bag.Remove(best);
        things.Bag.Insert(0, best);
    }

    /// <summary>The best of what comes along stands in the pantry, where a newcomer would look last.</summary>
    private static void TellOfInheritance(Playthrough life)
    {
        if (life.Hero.Inventory.Consumables.Exists(item => item is MenuConsumable { IsElixir: true }))
            life.Tell(new News(LifeTexts.JarsComeAlong) { Badge = NoticeSlot.Consumables });
    }

    private void Settle(Playthrough life)
    {
        new FactionGenerator(life).Generate(heritage.Heir?.Portrait);
        life.Factions.BuildAllLibraries();
        life.Factions.Ancestors.AddRange(heritage.LoadAncestors(life.Units));
        life.Factions.AssignHomePlaces();
        life.Progress.CurrentPlace = Faction;
        life.Map.SpawnTreasures();
        life.Factions.PairRivals();
    }
}
