using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>Makes the hero's child: half of what both parents have, give or take.</summary>
internal sealed class Birth
{
    private const string Template = "unit.vey-child";
    private const int MostElixirs = 80;
    private const int MostVigour = 100;
    private const int MostCharm = 110;

    /// <summary>Some halls have very plain people. A few generations of them, and nobody would take a present from the heir.</summary>
    private const int LeastCharm = 30;

    /// <summary>Beyond this sum the parents were masters; their children are merely gifted.</summary>
    private const int MasterParents = 303;

    private const int OtherNames = 2;

    private readonly Realm realm;
    private readonly Unit partner;
    private readonly RandomSource stars;
    private readonly GivenNamePool mornings;

    public Birth(Realm realm, Unit partner)
    {
        this.realm = realm;
        this.partner = partner;
        var growth = GrowthOf(partner);
        stars = new RandomSource(
            growth.MaxHp + (growth.Attack * 2) + (growth.Defence * 3) + (growth.Agility * 4) + (growth.Spirit * 5)
            + partner.Power + (realm.Progress.Calendar.TicksElapsed / 36));
        mornings = new GivenNamePool(stars);
        Child = Make();
        Names = [Child.GivenName!, .. Enumerable.Range(0, OtherNames).Select(_ => DrawName(Child.Gender))];
    }

    public Unit Child { get; }

    /// <summary>What was to be seen that morning. The first is the child's name, unless somebody saw something else first.</summary>
    public IReadOnlyList<string> Names { get; }

    private static CoreStats GrowthOf(Unit parent) => parent.Growth ?? new CoreStats(10, 1, 1, 1, 1);

    private Unit Make()
    {
        var hero = realm.Hero;
        var child = realm.Units.Create($"{Template}-{NextNumber()}");
        child.Gender = stars.Next(10) > 4 ? Gender.Woman : Gender.Man;

        var (first, second) = (GrowthOf(hero), GrowthOf(partner));
        child.Growth = new CoreStats(
            Half(first.MaxHp, second.MaxHp),
            Half(first.Attack, second.Attack),
            Half(first.Defence, second.Defence),
            Half(first.Agility, second.Agility),
            Half(first.Spirit, second.Spirit));

        var lives = Math.Min(realm.Progress.Lineage.RebirthRank, 10);
        var least = partner.Grade * ((lives / 2) + 1);
        child.ElixirLimit = Math.Min(MostElixirs, stars.Next(least, least + lives + 3) + 20);
        child.Vigour = Math.Min(MostVigour, Half(hero.Vigour, partner.GradeRoll));
        child.BaseCharm = Math.Clamp(Share(partner.BaseCharm + hero.BaseCharm), LeastCharm, MostCharm);

        foreach (var style in (ReadOnlySpan<FightingStyle>)[FightingStyle.Maul, FightingStyle.Sabre, FightingStyle.Lance, FightingStyle.Chain, FightingStyle.Fan, FightingStyle.Bow])
            child.BornMasteries = child.BornMasteries.With(style, Inherit(hero.BornMasteries[style] + partner.BornMasteries[style]));

        child.Masteries = child.BornMasteries;
        child.ParentId = partner.Id;
        child.Portrait = Resemble(child);
        child.GivenName = DrawName(child.Gender);
        return child;
    }

    /// <summary>A little more than half of what both have together.</summary>
    private int Half(int one, int other) => (int)((0.5f + (realm.Random.NextFloat() * 0.05f)) * (one + other));

    private int Share(int sum) => (int)(stars.Next(45, 56) / 100f * sum);

    private int Inherit(int sum)
    {
        var share = Share(sum);
        return share < MasterParents ? share / 3 : stars.Next(80, 101);
    }

    /// <summary>Takes after the parent of the same sex, and after the hero if both are.</summary>
    private string? Resemble(Unit child)
    {
        if (realm.Hero.Gender == child.Gender)
            return realm.Hero.Portrait;

        return partner.Gender == child.Gender ? partner.Portrait : child.Portrait;
    }

    /// <summary>Named for the first thing that was to be seen that morning. No two of a house saw the same.</summary>
    private string DrawName(Gender gender)
    {
        var name = mornings.Draw(gender);
        while (realm.Factions.Children.Exists(sibling => sibling.GivenName == name))
            name = mornings.Draw(gender);

        return name;
    }

    /// <summary>Heroes and forebears were children of the house once, and keep their numbers.</summary>
    private int NextNumber()
    {
        var number = 1;
        while (realm.FindPerson($"{Template}-{number}") is not null)
            number++;

        return number;
    }
}
