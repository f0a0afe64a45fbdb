using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// Whom an invitation to a fight is about: what the strongest who may come is worth, how many there are, and how many
/// of them the hero meets at once. Whoever invites asks the rule that sends them.
/// </summary>
public sealed record Opposition(int Strongest, int Count, int AtOnce)
{
    /// <summary>Whoever is weaker than so many others hardly strikes harder than all of them.</summary>
    private const int MostChampions = 8;

    /// <summary>The strongest few, one of whom strikes hardest; none where nobody knows what they will strike with.</summary>
    public IReadOnlyList<Unit> Champions { get; init; } = [];

    /// <summary>What those are worth who come at once, if they are the strongest.</summary>
    public int Together { get; init; }

    /// <summary>They come one after the other, whether the last one has fallen by then or not.</summary>
    public bool IsStaggered { get; init; }

    /// <summary>What those are worth who come along with the hero.</summary>
    public int Company { get; init; }

    public static Opposition Of(IReadOnlyCollection<Unit> people, int atOnce) =>
        new(people.Max(unit => unit.Power), people.Count, Math.Min(atOnce, people.Count))
        {
            Champions = [.. people.DistinctBy(unit => (unit.TemplateId, unit.Power)).OrderByDescending(unit => unit.Power).Take(MostChampions)],
            Together = people.Select(unit => unit.Power).OrderDescending().Take(atOnce).Sum(),
        };

    /// <summary>Both come, and there is only so much room on a field.</summary>
    public static Opposition operator +(Opposition some, Opposition others) => new(
        Math.Max(some.Strongest, others.Strongest),
        some.Count + others.Count,
        Math.Min(some.AtOnce + others.AtOnce, GameConstants.FieldLimit - 1))
    {
        Champions = [.. some.Champions, .. others.Champions],
        Together = some.Together + others.Together,
    };

    /// <summary>The same, where the hero brings whoever stays with him, and others may join them.</summary>
    public Opposition MetInCompany(Realm realm, params IEnumerable<Unit> guests) => this with { Company = new Companions(realm).PowerWith(guests) };

    /// <summary>Who of them strikes hardest, and what a plain blow of his takes from the hero; nobody where there is no telling.</summary>
    /// <param name="realm">Where the hero lives.</param>
    /// <param name="ground">What he stands on.</param>
    /// <param name="from">What they strike from.</param>
    public (Unit? Striker, int Cost) HardestBlow(Realm realm, Terrain ground = Terrain.OpenGround, Terrain from = Terrain.OpenGround) =>
        Champions.Select(champion => (Striker: (Unit?)champion, Cost: realm.CostOfABlow(champion, ground, from))).DefaultIfEmpty().MaxBy(blow => blow.Cost);

    /// <summary>How many there are, in words; empty for one alone.</summary>
    public string Numbers => Count == 1 ? "" : string.Format(
        AtOnce == 1 ? OppositionTexts.OneByOne : IsStaggered ? OppositionTexts.Staggered : AtOnce == Count ? OppositionTexts.Together : OppositionTexts.SoManyAtOnce,
        Count,
        AtOnce);

    /// <summary>In words, with what the hero has to set against it, and what it would cost him to be struck.</summary>
    /// <param name="realm">Where the hero lives.</param>
    /// <param name="told">How many there are, where it stands beside this already.</param>
    /// <param name="ground">What he will stand on when it begins. All but the towns let him in on open ground.</param>
    public string Against(Realm realm, int told = 0, Terrain ground = Terrain.OpenGround)
    {
        var own = realm.Hero.Power + Company < Strongest ? $"[red]{realm.Hero.Power:N0}[/]" : $"{realm.Hero.Power:N0}";
        var worth = string.Format(Count == 1 ? OppositionTexts.One : OppositionTexts.Strongest, Strongest, own);
        var numbers = Count > 1 && Count == told ? string.Format(OppositionTexts.UpTo, AtOnce) : Numbers;
        var company = Company > 0 ? string.Format(OppositionTexts.Company, Company) : "";
        return string.Join(' ', new[] { worth, company, BlowAt(realm, ground), numbers, TogetherAgainst(realm) }.Where(part => part != ""));
    }

    /// <summary>Whoever is a match for each of them may not be one for all.</summary>
    private string TogetherAgainst(Realm realm) =>
        AtOnce > 1 && Together > realm.Hero.Power + Company ? string.Format(OppositionTexts.WorthTogether, Together) : "";

    /// <summary>Who may fall before his first turn hears that as well.</summary>
    private string BlowAt(Realm realm, Terrain ground)
    {
        // One alone comes to stand beside the hero. Of several, most strike from next to there, and that is mostly open ground.
        var from = AtOnce == 1 ? ground : Terrain.OpenGround;
        if (HardestBlow(realm, ground, from) is not ({ } striker, > 0 and var cost))
            return "";

        if (2 * cost < realm.Hero.MaxHp)
            return string.Format(OppositionTexts.Blow, $"{cost:N0}", realm.Hero.MaxHp);

        // The second one would fell him, and with him the fight is lost, whoever stands beside him.
        var blow = string.Format(OppositionTexts.Blow, $"[red]{cost:N0}[/]", realm.Hero.MaxHp);
        return cost < realm.Hero.MaxHp ? $"{blow} {OppositionTexts.Harder}"
            : striker.Agility > realm.Hero.Agility ? $"{blow} {OppositionTexts.Quicker}"
            : blow;
    }
}
