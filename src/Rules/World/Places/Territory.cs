using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Who holds which place: waves of conquest, sieges, and how places grow back.</summary>
public sealed class Territory(Realm realm)
{
    /// <summary>The first month is quiet for a hero without a rank.</summary>
    private const int QuietTicks = GameConstants.TicksPerMonth;

    /// <summary>From this stage on the factions draw lots for sieges and conquer nothing else. It stays so in later lives.</summary>
    public const int StageOfSieges = 3;

    /// <summary>A place that the map should show when a battle is over.</summary>
    public string? FocusPlace { get; set; }

    /// <summary>The siege that the player watches.</summary>
    public PlaceState? BesiegedPlace => Map.Places.Values.FirstOrDefault(state => state.Siege == SiegeState.Running);

    /// <summary>The factions still march for places. Later they only draw lots for sieges, and in the end they keep the peace.</summary>
    public bool HasWaves => !realm.Progress.Milestones.Victory && realm.Progress.Lineage.SpecialStage < StageOfSieges;

    private MapState Map => realm.Progress.Map;

    private IReadOnlyList<string> Towns => realm.Catalogues.Places.Towns;

    /// <summary>Nobody marches while a newcomer finds his way.</summary>
    public bool IsQuiet => realm.Progress.Calendar.TicksElapsed < QuietTicks && realm.Hero.Rank <= 0;

    /// <summary>Can be owned: no seat, no town, no special place.</summary>
    public bool IsOrdinaryPlace(string id) => realm.Map.FindPlace(id)?.Kind == PlaceKind.Site;

    /// <summary>One of the seven towns that belong to nobody.</summary>
    public bool IsTown(string id) => Towns.Contains(id);

    /// <summary>A band that follows the hero may join a fight there.</summary>
    public bool AllowsArrivals(string id) =>
        id != PlaceIds.OldLampHouse
        && realm.Map.FindPlace(id)?.Kind is not (PlaceKind.Seat or PlaceKind.Contest or PlaceKind.Bounty);

    /// <summary>The banner may count down while the hero is there.</summary>
    public bool ShowsCountdown(string id) =>
        id == PlaceIds.Roadside || (AllowsArrivals(id) && realm.Catalogues.Places.Find(id) is not { Kind: PlaceKind.Hidden });

    /// <summary>Places that a member's hall may hold for him. A leader's holds as many as he likes.</summary>
    public static int PlacesAllowed(int rank) => (2 * rank) + 1;

    /// <summary>The hero's hall may hold one more for him.</summary>
    public bool MayHoldAnother => realm.Hero.Rank >= GameConstants.TopRank || realm.Map.CountOwnSites() < PlacesAllowed(realm.Hero.Rank);

    /// <summary>The state of a place, made when it is first asked for.</summary>
    public PlaceState StateOf(string id)
    {
        if (Map.Places.TryGetValue(id, out var state) && state.Place is not null)
            return state;

        var row = realm.Map.FindPlace(id)?.Row ?? realm.Catalogues.Places.Find(id);
        if (state is null)
            Map.Places.Add(id, state = PlaceState.Untouched(id, row));

        state.Place = row;
        return state;
    }

    /// <summary>The hero's faction holds it or fights for it.</summary>
    public bool IsOwnedByPlayer(string id) =>
        realm.Hero.Faction is { } faction && StateOf(id) is var state && (state.Owner == faction || state.Attacker == faction);

    /// <summary>Ids of the sites of one size, 1 to 3.</summary>
    public IReadOnlyList<string> SitesOfSize(int size) =>
        [.. realm.Catalogues.Places.Places.Where(place => place.Kind == PlaceKind.Site && place.Size == size).Select(place => place.Id)];

    public string RandomTown() => realm.Random.Pick(Towns)!;

    public string RandomOtherTown(params string?[] exclude) =>
        realm.Random.Pick([.. Towns.Except(exclude)])!;

    /// <summary>One of the three towns farthest from the place; the same for three days.</summary>
    public string FarTown(string? from)
    {
        var start = realm.Map.FindPlace(from)?.Point ?? default;
        var far = Towns
            .Where(town => town != from)
            .OrderByDescending(town => realm.Map.FindPlace(town)!.Point.DistanceTo(start))
            .Take(3)
            .ToList();
        return realm.PeriodRandom(2).Pick(far)!;
    }

    /// <summary>A main faction that lives near the place, other than the hero's.</summary>
    public string? NearbyFaction(string id, RandomSource random)
    {
        var here = realm.Map.FindPlace(id)?.Point ?? default;
        var nearest = realm.Map.Places
            .Where(place => place.Faction is { } faction && faction != realm.Hero.Faction)
            .OrderBy(place => place.Point.DistanceTo(here))
            .Take(2)
            .ToList();
        return random.Pick(nearest)?.Faction;
    }

    /// <summary>A site of the size that suits the hero's record against rival factions.</summary>
    public string RandomTierPlace()
    {
        var tier = (realm.Progress.Lineage.RunCount, realm.Progress.Contests.LostBooksSought) switch
        {
            ( < 2, _) => 0,
            (3 or 4, > 1) => 1,
            (_, var done) => Math.Clamp(done, 0, 2),
        };
        return realm.Random.Pick(SitesOfSize(tier + 1))!;
    }

    /// <summary>The fight for a place that others hold; none when nobody disputes it.</summary>
    public BattleData? HeldPlaceBattle(string id)
    {
        if (!Map.Places.ContainsKey(id) || StateOf(id) is not { Owner: not null } state)
            return null;
        if (state.IsHeldInPeaceBy(realm.Hero.Faction))
            return null;

        var battle = BattleData.Create(realm, id, state.IsContested ? BattleKind.ContestedPlace : BattleKind.HeldPlace);
        battle.AddHeroWithStayers(realm);
        return battle;
    }

    /// <summary>One tick.</summary>
    public void Step()
    {
        // Whoever stands before a gate or in a field when the marching ends packs up when his time is over.
        StepSiege();
        if (!HasWaves && !Map.Places.Values.Any(state => state.IsContested))
            return;

        if (IsQuiet)
        {
            Map.WaveCountdown = GameConstants.TicksPerDay;
            return;
        }

        if (--Map.WaveCountdown > 0)
            return;

        RunWave();
    }

    /// <summary>Asks, and lets the next wave come at once.</summary>
    public void ForceWave()
    {
        if (IsQuiet)
        {
            realm.Prompts.Tip(PlaceTexts.TooEarlyForWaves);
            return;
        }

        realm.Prompts.Confirm(realm.Map.CountOwnSites() > 0 ? PlaceTexts.WaveQuestion : PlaceTexts.WaveQuestionWithoutPlaces, () =>
        {
            if (!RunWave())
                realm.Prompts.Tip(PlaceTexts.NobodyMarches);
        });
    }

    /// <summary>Calls the next wave when no place is contested, or none held.</summary>
    public void ArmNextWave(bool anyOwner)
    {
        if (!Map.Places.Values.Any(state => anyOwner ? state.Owner is not null : state.IsContested))
            Map.WaveCountdown = 0;
    }

    /// <summary>What the player hears of the siege that he watches; empty while there is none, or he is in the middle of it.</summary>
    public string SiegeLine
    {
        get
        {
            if (BesiegedPlace is not { } siege || IsFoughtOut(siege))
                return "";

            var left = Calendar.DurationText(siege.SiegeTicksLeft);
            return siege.Id == realm.Hero.Faction
                ? string.Format(PlaceTexts.OwnSiege, left)
                : string.Format(PlaceTexts.Siege, FactionCatalogue.NameOf(siege.Id), left);
        }
    }

    /// <summary>Defenders and treasures of the places grow back; the longer the life, the slower.</summary>
    public void Grow()
    {
        var calendar = realm.Progress.Calendar;
        var period = (int)((1 - realm.Progress.Bonuses.Total(BonusKind.PlaceGrowth)) * ((calendar.MonthsElapsed * 4) + 12));
        if (period < 1 || calendar.GrowthTicks < period)
            return;

        (var steps, calendar.GrowthTicks) = Math.DivRem(calendar.GrowthTicks, period);
        foreach (var state in Map.Places.Keys.Select(StateOf).Where(state => state.IsOrdinary))
            state.Grow(steps);
    }

    /// <summary>Towns and halls that have run out of work find some.</summary>
    public void EndMonth()
    {
        foreach (var state in Map.Places.Keys.Select(StateOf))
            state.EndMonth();
    }

    /// <summary>While the hero is there, the siege doesn't end over his head.</summary>
    private bool IsFoughtOut(PlaceState siege) => realm.Scene?.PlaceId == siege.Id;

    private void StepSiege()
    {
        if (BesiegedPlace is not { } siege || IsFoughtOut(siege))
            return;

        if (--siege.SiegeTicksLeft < 1)
            EndSiege(siege);
        else
            realm.Visitors.RefreshBanner();
    }

    private bool RunWave()
    {
        Map.WaveCountdown = ConquestWave.PauseAfter(realm.Random);
        return new ConquestWave(realm).Run();
    }

    /// <summary>The own seat holds out; any other falls.</summary>
    private void EndSiege(PlaceState siege)
    {
        var isOurs = siege.Id == realm.Hero.Faction;
        siege.Siege = isOurs ? SiegeState.None : SiegeState.Lost;
        realm.Tell(new News(isOurs ? PlaceTexts.OwnSiegeOver : string.Format(PlaceTexts.SiegeOver, FactionCatalogue.NameOf(siege.Id))) { Place = siege.Id });
        realm.Messages.Broadcast(new PlacesChanged());
        realm.Visitors.RefreshBanner();
    }
}
