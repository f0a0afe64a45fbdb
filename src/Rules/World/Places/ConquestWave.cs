using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// Factions march. First every place that was fought over is settled, then up to four factions
/// go for new ones, while they still march. Each marches once in a wave, and the player's never does by itself.
/// </summary>
internal sealed class ConquestWave(Realm realm)
{
    private const int MostMarches = 4;

    private readonly List<string> busy = [];
    private readonly List<(string Line, PlaceState State)> news = [];
    private bool hasAnybodyMarched;

    /// <summary>Hours until the factions march again: 15 to 30 days.</summary>
    public static int PauseAfter(RandomSource random) => GameConstants.TicksPerDay * random.Next(15, 31);

    private string? HeroFaction => realm.Hero.Faction;

    /// <summary>Answers whether anybody marched, or anything changed hands.</summary>
    public bool Run()
    {
        var targets = realm.Territory.HasWaves ? DrawTargets() : [];
        foreach (var place in realm.Map.Places.Where(place => place.State.IsContested && place.Id != Battlefield))
            Settle(place);

        realm.Random.Shuffle(targets);
        var attacker = PickAttacker();
        foreach (var target in targets.Take(MostMarches))
        {
            if (attacker is null)
                break;

            if (!March(attacker, realm.Map.FindPlace(target)!))
                continue;

            busy.Add(attacker);
            attacker = PickAttacker();
        }

        if (news.Count > 0)
        {
            realm.Untell(nameof(ConquestWave));
            realm.Tell(new News(string.Join('\n', news.Select(told => told.Line))) { Subject = nameof(ConquestWave), Holdings = [.. news.Select(told => told.State.Holding)] });
        }

        realm.Map.TellOfNewHolders();
        return hasAnybodyMarched;
    }

    /// <summary>Nothing changes hands over the head of somebody who fights there.</summary>
    private string? Battlefield => realm.Scene?.PlaceId;

    /// <summary>The higher the hero has risen, the larger the places that factions dare to want.</summary>
    private List<string> DrawTargets()
    {
        var level = realm.Hero.Level;
        var targets = new List<string>();
        Draw(size: 3, count: level > 79 ? 3 : 0);
        Draw(size: 2, count: level > 39 ? 3 : 0);
        Draw(size: 1, count: 5);
        targets.RemoveAll(target => target == Battlefield);
        return targets;

        void Draw(int size, int count)
        {
            var sites = realm.Territory.SitesOfSize(size);
            for (; count > 0; count--)
                targets.Add(realm.Random.Pick(sites)!);
        }
    }

    private void Settle(WorldMapPlace place)
    {
        var state = place.State;
        var attacker = state.Attacker!;
        busy.Add(attacker);
        var isOurs = state.IsHeldBy(HeroFaction);
        if (isOurs && WeHoldOut())
            return;

        Tell(isOurs ? PlaceTexts.WaveLost : PlaceTexts.WaveSettled, attacker, place, state.Owner);
        (state.Owner, state.Attacker) = (attacker, null);
    }

    private string? PickAttacker() =>
        realm.Factions.PickOtherFactions(1, [.. busy, HeroFaction ?? ""]).FirstOrDefault();

    /// <summary>Whether the faction set out at all.</summary>
    private bool March(string attacker, WorldMapPlace place)
    {
        var state = place.State;
        if (state.IsContested || state.Owner == attacker)
            return false;

        if (state.Owner is null)
        {
            Tell(PlaceTexts.WaveTaken, attacker, place);
            state.Owner = attacker;
            return true;
        }

        var isOurs = state.IsHeldBy(HeroFaction);
        if (isOurs && !DaresToAttackUs(attacker))
            return false;

        // Nobody waits for a founder to come and defend what is his.
        if (realm.IsHeroFounder)
        {
            if (isOurs && WeHoldOut())
                return false;

            Tell(isOurs ? PlaceTexts.WaveOverranUs : PlaceTexts.WaveSettled, attacker, place, state.Owner);
            state.Owner = attacker;
        }
        else
        {
            Tell(isOurs ? PlaceTexts.WaveAgainstUs : PlaceTexts.WaveAgainst, attacker, place, state.Owner);
            state.Attacker = attacker;
        }

        return true;
    }

    /// <summary>Close friends and the beaten stay at home, and a hero may keep a few places that nobody touches.</summary>
    private bool DaresToAttackUs(string attacker) =>
        realm.Progress.Standings[attacker] is { Relation: <= 999, IsSubdued: false }
        && realm.Map.CountOwnSites() > realm.Progress.Bonuses.Total(BonusKind.SafePlaces);

    private bool WeHoldOut() => realm.Progress.Bonuses.Total(BonusKind.HoldChance) > realm.Random.Percent();

    /// <summary>What concerns the hero's own places is told by itself, all the rest in one breath.</summary>
    private void Tell(string text, string attacker, WorldMapPlace place, string? owner = null)
    {
        hasAnybodyMarched = true;
        var line = string.Format(realm.Wording.OneOf(text), FactionCatalogue.NameOf(attacker), place.Name, owner is null ? "" : FactionCatalogue.NameOf(owner));
        if (!place.State.IsHeldBy(HeroFaction))
        {
            news.Add((line, place.State));
            return;
        }

        // Whoever is in by now is no longer on his way.
        realm.Untell(place.Id);
        realm.Tell(new News(line) { Place = place.Id, Subject = place.Id, IsAlarm = true });
    }
}
