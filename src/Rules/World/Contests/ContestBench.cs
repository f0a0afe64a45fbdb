using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// Whom the other halls send to a contest: one of the hero's rank each. The founder of a faction has nobody of his rank to
/// meet, so he meets everybody.
/// </summary>
public sealed class ContestBench(Realm realm, string place)
{
    /// <summary>Defeats on behalf of the story after which the halls take pity, and how much weaker they send each time.</summary>
    private const int Patience = 2;
    private const float Pity = 0.8f;

    public BattleKind Kind { get; } = KindAt(place);

    /// <summary>The same for a whole month.</summary>
    public RandomSource Draws { get; } = new((((int)KindAt(place) + realm.Progress.Calendar.MonthsElapsed) * 100) + realm.Progress.Seed);

    /// <summary>The step of the story that sent the hero here. It asks for a victory, and nobody counts the rest.</summary>
    public GameEvent? StoryTask => realm.Events.StoryEvent is { } task && task.Place == place ? task : null;

    /// <summary>Nobody is held up for years by a bench that is too good for him.</summary>
    public bool IsPitied => !realm.IsHeroFounder && StoryTask is { Defeats: >= Patience };

    /// <summary>Why the hero may not take part; none when he may. Where the story asks for a contest, everybody is there once more.</summary>
    public string? Refusal => this switch
    {
        _ when realm.IsHeroOutcast => PlaceTexts.ContestNeedsFaction,
        _ when realm.Hero.Rank < 1 && !realm.IsHeroFounder => PlaceTexts.ContestNeedsRank,
        _ when StoryTask is not null || !realm.Progress.Contests.WasAt(place) => null,
        _ when realm.IsHeroFounder => PlaceTexts.ContestHeldByFounder,
        _ when realm.IsHeroLeader => PlaceTexts.ContestHeldByLeader,
        _ => PlaceTexts.ContestHeld,
    };

    /// <summary>Who would come today. Another bench is asked: whoever looks on makes none of the draws of this one.</summary>
    public Opposition Opposition
    {
        get
        {
            var those = Opposition.Of([.. new ContestBench(realm, place).Send().SelectMany(team => team)], MostOnTheField(Kind) - 1);

            return those with
            {
                Champions = Kind switch
                {
                    // Nobody can say how hard somebody strikes with what the magpies have hidden.
                    BattleKind.MarkedUnit => [],
                    BattleKind.FreeForAll => [.. those.Champions.Select(WithALoan)],
                    _ => those.Champions,
                },
            };
        }
    }

    public static BattleKind KindAt(string place) => place switch
    {
        PlaceIds.AnvilFair => BattleKind.FreeForAll,
        PlaceIds.MagpieWood => BattleKind.MarkedUnit,
        _ => BattleKind.DuelSeries,
    };

    /// <summary>With the hero.</summary>
    public static int MostOnTheField(BattleKind contest) => contest switch
    {
        BattleKind.DuelSeries => 2,
        BattleKind.MarkedUnit => 4,
        _ => GameConstants.FieldLimit,
    };

    /// <summary>Those of each faction.</summary>
    public List<List<Unit>> Send() => [.. FactionIds.Main.Where(faction => faction != realm.Hero.Faction).Select(Entrants)];

    /// <summary>The same with what the smiths lend him, who leaves his own outside.</summary>
    private Unit WithALoan(Unit entrant)
    {
        var lent = realm.Units.Load(realm.Units.Save(entrant), realm.Log)!;
        lent.Inventory.Clear();
        lent.Inventory.Bag.AddRange(new LootRules(realm.Catalogues.Items, realm.Progress.Lineage.RunCount, new RandomSource(0)).LoanFor(lent, FeaturedWeapon.Of(realm.Progress)));
        return lent;
    }

    private List<Unit> Entrants(string faction) => this switch
    {
        _ when realm.IsHeroFounder => [.. realm.Factions.MembersOf(faction)],
        { IsPitied: true } => [realm.Factions.StrongestBelow(faction, realm.Hero.Power * MathF.Pow(Pity, StoryTask!.Defeats - 1))],
        _ => [realm.Factions.RandomOfRank(faction, realm.Hero.Rank, Draws)],
    };
}
