using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Those who come for the hero and say so beforehand. One visit at a time counts down, and the player answers it.</summary>
public sealed class Visitors(Realm realm)
{
    private const int MostAtTheLongTable = 10;

    private AnnouncedVisit? current;

    /// <summary>The visit that is announced or under way. One that was saved comes back with the ticks it had left.</summary>
    public AnnouncedVisit? Current => current ??= Log.VisitorsId is (AnnouncedVisit.LongTable or FactionIds.Outcasts) and { } id ? new AnnouncedVisit(id, Log.TicksToVisit) : null;

    /// <summary>The line at the top of the screen; empty when there is nothing to say.</summary>
    public string Banner { get; private set; } = "";

    /// <summary>Safe-Conducts that send the visitors away again.</summary>
    public int DismissalPrice => realm.IsHeroFounder ? 20 : 5;

    /// <summary>Somebody has come for the hero: he is being asked, or fights already.</summary>
    public bool AreHere => Current is { IsAtTheDoor: true } or { IsStarted: true };

    private TaskLog Log => realm.Progress.Tasks;

    private bool MayShowHere => realm.Scene is not { } scene || realm.Territory.ShowsCountdown(scene.PlaceId);

    public void Tick()
    {
        if (!MayShowHere || realm.IsHeroOutcast)
            return;

        if (Current is { Id: FactionIds.Outcasts, IsStarted: false } && new Whispers(realm).IsOver)
            Clear();

        // Nobody thinks of the next visit while this one lasts.
        if (Current is null && realm.Scene is not { IsFightOpen: true })
            AnnounceByChance();

        if (Current is not { } visit)
            return;

        Log.TicksToVisit = --visit.TicksLeft;
        RefreshBanner();
        if (visit is { TicksLeft: < 1, IsStarted: false })
            realm.Messages.Broadcast(new VisitorsAtTheDoor());
    }

    public void Announce(string id, int ticks)
    {
        current = null;
        Log.VisitorsId = id;
        Log.TicksToVisit = ticks;
        RefreshBanner();
    }

    /// <summary>Writes the line anew, also over what others have put there.</summary>
    public void RefreshBanner()
    {
        Banner = BannerText();
        realm.Messages.Broadcast(new BannerChanged($"{realm.Territory.SiegeLine}\n{Banner}".Trim()));
    }

    /// <summary>
    /// The visitors stand before the hero: fight them, send them away with Safe-Conducts, or have somebody talk to them.
    /// Nothing happens where they can't come; they ask again at the next tick. Nobody asks twice at once.
    /// </summary>
    public void OfferChoice()
    {
        if (Current is not { IsStarted: false, IsAtTheDoor: false } visit)
            return;

        if (!(realm.Scene?.AdmitsBand(visit.Id) ?? (realm.Map.Traveller.Node is RoadPoint && realm.Events.CompanyTask is null)))
            return;

        // Whoever stands before the hero while he thinks is who fights him.
        visit.Units.Clear();
        visit.Units.AddRange(Candidates(visit.Id));
        if (visit.Units.Count == 0)
        {
            Clear();
            return;
        }

        if (realm.Scene is null)
            realm.Map.Traveller.RequestStop();

        if (realm.Scene is { IsHeroClaiming: true })
        {
            Fight(visit);
            return;
        }

        Ask(visit);
    }

    private void Ask(AnnouncedVisit visit)
    {
        var question = $"{string.Format(VisitorTexts.Question, AnnouncedVisit.TitleOf(visit.Id), DismissalPrice)}\n\n{Opposition.Of(visit.Units, GameConstants.FieldLimitPerSide).MetInCompany(realm).Against(realm)}";
        visit.IsAtTheDoor = true;
        string[] answers = [VisitorTexts.Fight, VisitorTexts.Pay, VisitorTexts.HaveThemTalkedTo];
        realm.Prompts.Choose(question, answers, answer => Answer(visit, answer));
    }

    /// <summary>They got away, or the hero did; they are still about.</summary>
    public void MarkResumed()
    {
        if (Current is not { } visit)
            return;

        (visit.IsStarted, visit.IsBack) = (false, true);
        RefreshBanner();
    }

    /// <summary>It is over, one way or another.</summary>
    public void Clear()
    {
        current?.IsAtTheDoor = false;
        current = null;
        Log.VisitorsId = null;
        Log.TicksToVisit = 0;
        RefreshBanner();
    }

    /// <summary>Whom a faction, or the Long Table, sends. Power 0 takes what the faction dares.</summary>
    public IReadOnlyList<Unit> Candidates(string id, int power = 0)
    {
        if (id != AnnouncedVisit.LongTable)
        {
            var standing = realm.Progress.Standings[id];
            return realm.Factions.Opponents(id, power == 0 ? standing.PeakPower : power, FactionStanding.PartySize(realm.Hero.Rank));
        }

        var hero = realm.Hero;
        var lowest = hero.Rank < GameConstants.TopRank ? hero.Rank : hero.Rank - 1;
        var guests = FactionIds.Main
            .Where(faction => !realm.Progress.Standings[faction].IsSubdued)
            .SelectMany(realm.Factions.MembersOf)
            .Where(member => member.Rank >= lowest)
            .ToList();
        while (guests.Count > MostAtTheLongTable)
            realm.Random.Take(guests);

        return guests;
    }

    /// <summary>A founder is visited by all the factions together, anybody else by the Unlit, once they know the name.</summary>
    private void AnnounceByChance()
    {
        var milestones = realm.Progress.Milestones;
        if (realm.IsHeroFounder)
        {
            if (!milestones.Victory)
                Announce(AnnouncedVisit.LongTable, GameConstants.TicksPerDay * realm.Random.Next(9, 21));
        }
        else if (!new Whispers(realm).IsOver && realm.Hero.Rank > 1 && realm.Progress.Whispers.Count > 0
            && realm.Progress.Lineage.RunCount > 1)
        {
            Announce(FactionIds.Outcasts, GameConstants.TicksPerDay * realm.Random.Next(10, 26));
        }
    }

    private string BannerText()
    {
        if (Current is not { } visit || !MayShowHere)
            return "";

        if (visit.IsStarted)
            return visit.Id == FactionIds.Outcasts ? VisitorTexts.RaidUnderWay : VisitorTexts.VisitUnderWay;

        return visit.TicksLeft < 1
            ? string.Format(visit.IsBack ? VisitorTexts.StillAbout : VisitorTexts.Now, AnnouncedVisit.TitleOf(visit.Id))
            : string.Format(VisitorTexts.Coming, AnnouncedVisit.TitleOf(visit.Id), Calendar.DurationText(visit.TicksLeft));
    }

    private bool Answer(AnnouncedVisit visit, int answer)
    {
        if (!visit.IsAtTheDoor)
            return true;

        switch (answer)
        {
            case 0:
                Fight(visit);
                return true;
            case 1 when realm.Hero.Inventory.Remove(ItemIds.SafeConduct, DismissalPrice):
                End();
                return true;
            case 1:
                realm.Prompts.Tip(string.Format(VisitorTexts.TooFewConducts, DismissalPrice));
                return false;
            default:
                realm.Prompts.Confirm(VisitorTexts.TalkQuestion, HaveThemTalkedTo, () => Ask(visit));
                return true;
        }
    }

    private void HaveThemTalkedTo() => realm.RewardOffers.Ask(() =>
    {
        realm.Prompts.Tip(VisitorTexts.TalkedTo);
        End();
    });

    private void End()
    {
        Clear();
        if (realm.Scene is null)
            realm.Map.Traveller.Resume();
    }

    private void Fight(AnnouncedVisit visit)
    {
        // Whoever takes the fight back has seen nobody come out for it.
        realm.KeepBeforePrice();
        new Whispers(realm).NoteRaid(visit.Units);
        (visit.IsStarted, visit.IsAtTheDoor) = (true, false);
        RefreshBanner();
        if (realm.Scene is null)
            BattleData.StartBattle(realm, PlaceIds.Roadside, BattleKind.PlaceVisit);

        realm.Messages.Broadcast(new BandJoined(visit.Units, visit.Id));
    }
}
