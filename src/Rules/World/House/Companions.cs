using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Who of the hero's faction stays with him and fights along. His rank tells how many may.</summary>
public sealed class Companions(Realm realm)
{
    /// <summary>Seniors stand half as high as the hero, but never below this.</summary>
    private const int SeniorLevel = 20;

    private const int RankOfSeniors = 2;

    /// <summary>What each level since they were juniors has brought them. It is less than the hero learns.</summary>
    private static readonly CoreStats GrowthOfSeniors = new(60, 7, 5, 6, 6);

    private Retinue Retinue => realm.Progress.Retinue;

    public int Places => PlacesAt(realm.Hero.Rank);

    /// <summary>How many members stay with a hero of this rank.</summary>
    public static int PlacesAt(int rank) => rank is >= 1 and <= GameConstants.TopRank ? 2 * rank : 0;

    public int PlacesTaken => Retinue.Stayers.Count + Retinue.Juniors + Retinue.Seniors;

    /// <summary>Members who would come if they were asked, and all who stay already, however high they have risen.</summary>
    public IReadOnlyList<Unit> Candidates =>
        [.. Retinue.Stayers.Select(realm.Factions.FindUnit).OfType<Unit>().Union(realm.Factions.JuniorsOf(realm.Hero)).OrderByDescending(member => member.RawPower)];

    /// <summary>How many more would come along. A founder has no others than those whom he knows by name.</summary>
    public int Waiting => Math.Max(0, (realm.IsHeroFounder ? Candidates.Count : Places) - (Retinue.JoinBattles ? PlacesTaken : 0));

    /// <summary>What each of them is worth in a fight, whoever it is.</summary>
    public int PowerOfJuniors => MakeJunior().Power;

    public int PowerOfSeniors => MakeSenior().Power;

    /// <summary>What all who fight along are worth together, with those who join them there.</summary>
    public int PowerWith(IEnumerable<Unit> guests) =>
        (Retinue.JoinBattles ? Gather() : []).Union(guests).Sum(friend => friend.Power);

    /// <summary>Why nobody stays with the hero yet; none when somebody may.</summary>
    public string? Refusal => Places > 0 ? null : HouseTexts.NoCompanions;

    /// <summary>Why there is no room for another; none when there is.</summary>
    public string? FullRefusal => PlacesTaken < Places ? null : string.Format(HouseTexts.CompanionsFull, Places);

    /// <summary>A founder's guests have no juniors to lend.</summary>
    public string? JuniorRefusal => realm.IsHeroFounder ? HouseTexts.NoJuniorsYet : FullRefusal;

    public string? SeniorRefusal =>
        realm.IsHeroFounder ? HouseTexts.NoSeniorsYet : FullRefusal ?? (realm.Hero.Rank < RankOfSeniors ? string.Format(HouseTexts.SeniorsNeedRank, FactionCatalogue.RankTitle(realm.Hero.Faction, RankOfSeniors)) : null);

    public bool IsStaying(Unit member) => Retinue.Stayers.Contains(member.Id);

    /// <summary>Asks a member to stay, or lets it go home. A founder may have as many as will come.</summary>
    public void Toggle(Unit member)
    {
        if (Retinue.Stayers.Remove(member.Id))
            realm.SaveSoon();
        else if (!realm.IsHeroFounder && FullRefusal is { } why)
            realm.Prompts.Tip(why);
        else
            Change(() => Retinue.Stayers.Add(member.Id));
    }

    public void AddJunior() => AddUnless(JuniorRefusal, () => Retinue.Juniors++);

    public void AddSenior() => AddUnless(SeniorRefusal, () => Retinue.Seniors++);

    public void RemoveJunior() => Change(() => Retinue.Juniors = Math.Max(0, Retinue.Juniors - 1));

    public void RemoveSenior() => Change(() => Retinue.Seniors = Math.Max(0, Retinue.Seniors - 1));

    /// <summary>All of them, ready to go.</summary>
    internal IEnumerable<Unit> Gather() =>
    [
        .. Retinue.Stayers.Select(realm.Factions.FindUnit).OfType<Unit>(),
        .. Enumerable.Range(0, Retinue.Seniors).Select(_ => MakeSenior()),
        .. Enumerable.Range(0, Retinue.Juniors).Select(_ => MakeJunior()),
    ];

    private Unit MakeJunior() => realm.Factions.MakeOrdinaryMember(realm.Hero.Faction!);

    private Unit MakeSenior()
    {
        var senior = MakeJunior();
        senior.Rank = RankOfSeniors;
        senior.Growth = GrowthOfSeniors;
        senior.LevelUpTo(Math.Max(SeniorLevel, realm.Hero.Level / 2), announce: true);
        return senior;
    }

    private void AddUnless(string? refusal, Action add)
    {
        if (refusal is null)
            Change(add);
        else
            realm.Prompts.Tip(refusal);
    }

    private void Change(Action what)
    {
        what();
        realm.SaveSoon();
    }
}
