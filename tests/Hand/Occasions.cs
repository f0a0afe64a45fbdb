using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Hand;

/// <summary>
/// What comes about once or twice in a life, and a hand that presses at random would hardly ever come to. It is brought
/// about as the game does it, in a life where it can be.
/// </summary>
internal sealed class Occasions(Playthrough life, RandomSource dice)
{
    private const int HoursOfASiege = 36;

    private (string Name, bool CanBe, Action Bring)[] All =>
    [
        ("a trial in the Snuffed Hall", life.IsHeroOutcast, () => Start(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat)),
        ("the lamps of the Snuffed Hall", Progress.Milestones.Victory, () => Start(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat)),
        ("a seat to storm", Storms, () => Enter(Other, BattleKind.FactionAssault)),
        ("the last seat", Storms && !Progress.Milestones.Victory, StormTheLastSeat),
        ("a siege of the own seat", IsMember || (life.IsHeroFounder && HasSeat), DefendTheHall),
        ("a siege of another seat", Storms, JoinASiege),
        ("a contest", !life.IsHeroOutcast && (life.Hero.Rank > 0 || life.IsHeroFounder), GoToAContest),
        ("a tale", true, () => new Tales(life).Begin(dice.Pick(Tales.All)!, dice.Next(Tales.HardestTelling + 1))),
        ("the Twenty Steps", !life.IsHeroOutcast, Climb),
        ("the master of a lost book", Progress.Milestones.Victory, CallOutTheMaster),
        ("a held place", true, () => EnterHeld(owner: Other, attacker: null)),
        ("an own place that others want", IsMember || life.IsHeroFounder, () => EnterHeld(owner: life.Hero.Faction!, attacker: Other)),
        ("a place that two others want", true, () => EnterHeld(owner: Other, attacker: Other)),
        ("a step of the story", HearsTheStory, TakeAStep),
        ("a guest nobody has asked", HearsTheStory, () => Meet(EventIds.UninvitedGuest, BattleKind.FactionTask)),
        ("the hall of others", true, () => Enter(Other, BattleKind.FactionVisit)),
        ("the own hall, with a rank in reach", IsMember && life.Hero.Rank < GameConstants.TopRank, AskForARank),
        ("the Bounty Barn", true, () => Start(PlaceIds.BountyBarn, BattleKind.Bounty)),
        ("an ambush", true, BeAmbushed),
        ("captives in question", life.IsHeroOutcast, AskAboutCaptives),
        ("a raid of the Unlit", !life.IsHeroOutcast && Progress.Whispers.Count > 0, () => BeRaided(FactionIds.Outcasts)),
        ("the Long Table", life.IsHeroFounder && !Progress.Milestones.Victory, () => BeRaided(AnnouncedVisit.LongTable)),
        ("a deep place", true, EnterTheDeep),
        ("the last evening", life.Factions.Children.Count > 0, HandOnTheLamp),
    ];

    private SaveData Progress => life.Progress;

    private bool IsMember => FactionIds.Main.Contains(life.Hero.Faction);

    /// <summary>It has begun, and nobody is telling the next step just now.</summary>
    private bool HearsTheStory => IsMember && Progress is { Milestones.OpeningStoryPending: false, Tasks.OpenStep: null } && life.Dialogue.IsEmpty;

    private bool Storms => !life.IsHeroOutcast && life.Hero.Rank >= GameConstants.TopRank;

    private bool HasSeat => life.Map.FindPlace(life.Hero.Faction) is not null;

    private string Other => dice.Pick([.. FactionIds.Main.Where(faction => faction != life.Hero.Faction)])!;

    /// <summary>Any that can be in this life.</summary>
    /// <returns>What to call it.</returns>
    public string Bring()
    {
        var (name, _, bring) = dice.Pick([.. All.Where(occasion => occasion.CanBe)]);
        bring();
        return name;
    }

    private void Start(string place, BattleKind kind) => BattleData.StartBattle(life, place, kind);

    private void Enter(string place, BattleKind kind)
    {
        life.Map.PendingVisit = new PendingVisit(place, kind);
        life.Map.Enter(new EnterPlace(place));
    }

    private void StormTheLastSeat()
    {
        var last = Other;
        foreach (var faction in FactionIds.Main.Where(faction => faction != last && faction != life.Hero.Faction))
            Progress.Standings[faction].Conquest = Math.Max(100, Progress.Standings[faction].Conquest);

        Progress.Standings[last].Conquest = 0;
        Enter(last, BattleKind.FactionAssault);
    }

    private void DefendTheHall()
    {
        Besiege(life.Hero.Faction!);
        var seat = life.Map.FindPlace(life.Hero.Faction)!;
        life.Map.Traveller.PlaceAt(seat);
        new PlaceMenu(life, seat).Open();
    }

    private void JoinASiege()
    {
        var besieged = Other;
        Besiege(besieged);
        if (dice.Next(4) == 0)
            (life.Territory.StateOf(besieged).Siege, life.Territory.StateOf(besieged).SiegeTicksLeft) = (SiegeState.Lost, 0);

        Enter(besieged, BattleKind.FactionAssault);
    }

    private void Besiege(string faction)
    {
        Progress.Lineage.SpecialStage = Territory.StageOfSieges;
        foreach (var place in Progress.Map.Places.Values.Where(place => place.Siege == SiegeState.Running))
            (place.Siege, place.SiegeTicksLeft) = (SiegeState.None, 0);

        var seat = life.Territory.StateOf(faction);
        (seat.Siege, seat.SiegeTicksLeft) = (SiegeState.Running, dice.Next(1, HoursOfASiege + 1));
    }

    private void GoToAContest()
    {
        Progress.Contests.InviteAnew();
        var place = dice.Pick([PlaceIds.NoonStone, PlaceIds.AnvilFair, PlaceIds.MagpieWood])!;
        life.Map.Traveller.PlaceAt(life.Map.FindPlace(place)!);
        BattleData.StartBattle(life, place, ContestBench.KindAt(place), BattleParty.HeroAlone);
    }

    private void Climb()
    {
        Progress.Contests.GauntletStep = dice.Next(3) == 0 ? Gauntlet.Steps : dice.Next(Gauntlet.Steps + 2);
        new Gauntlet(life).Climb();
    }

    private void CallOutTheMaster()
    {
        // The book may still be on the road, or its reader gone.
        if (life.Factions.FindUnit(life.WaitingMaster) is null)
        {
            Progress.Contests.PendingDuel = new PendingDuel
            {
                BookId = dice.Pick(life.Catalogues.Events.LostBooks)!,
                MasterId = dice.Pick([.. life.Factions.Factions.SelectMany(hall => hall.Members).Where(unit => unit.Rank == GameConstants.TopRank)])!.Id,
            };
        }

        BattleData.StartBattle(life, PlaceIds.HalfwayInn, BattleKind.MasterDuel, BattleParty.HeroAlone);
    }

    private void EnterHeld(string owner, string? attacker)
    {
        var site = dice.Pick([.. life.Map.Places.Where(place => place.Kind == PlaceKind.Site && !place.IsShut)])!;
        var state = life.Territory.StateOf(site.Id);
        (state.Owner, state.Attacker) = (owner, attacker == owner ? null : attacker);
        life.Map.Enter(new EnterPlace(site.Id));
    }

    private void TakeAStep()
    {
        (Progress.Contests.TownDuelsWon, Progress.Contests.LostBooksSought) = (dice.Next(3), dice.Next(3));
        Meet(dice.Pick([EventIds.SafePassage, EventIds.RankBout, EventIds.LostBook, EventIds.LostJunior, EventIds.LastStand, EventIds.FenCrossing])!, BattleKind.PlaceVisit);
    }

    /// <summary>Takes a task on, and goes where it waits.</summary>
    private void Meet(string task, BattleKind kind)
    {
        if (life.Events.StoryEvent is { } step)
            life.Events.RemoveEvent(step);

        // Some are taken on only when their talk has been heard.
        var taken = life.Events.Build(task)!;
        life.Dialogue.Clear();
        if (!life.Events.HasEvent(task))
            life.Events.AddEvent(taken);

        if (taken.Place is { } place)
            Enter(place, kind);
    }

    private void AskForARank()
    {
        Progress.Means.FactionTasksDone = Math.Max(Progress.Means.FactionTasksDone, Promotion.TasksFrom(life.Hero.Rank));
        life.Hero.LevelUpTo(Math.Max(life.Hero.Level, Promotion.LevelFrom(life.Hero.Rank)));
        Progress.Means.PromotionPrompt = PromotionPrompt.Due;
        life.Map.Enter(new EnterPlace(life.Hero.Faction!));
    }

    private void BeAmbushed()
    {
        if (life.Events.CompanyTask is null)
            life.Events.Build(EventIds.Company, fileDirectly: true);

        life.Dialogue.Clear();
        BattleData.StartBattle(life, PlaceIds.Roadside, BattleKind.Ambush, BattleParty.WithStayers);
    }

    private void AskAboutCaptives()
    {
        Progress.Means.Captives.AddRange(life.Factions.MembersOf(Other).Take(dice.Next(1, 4)).Select(unit => unit.Id).Except(Progress.Means.Captives));
        new CaptiveQuestion(life).Ask();
        life.Dialogue.Show();
    }

    /// <summary>They find him on the road, or wait until he comes out.</summary>
    private void BeRaided(string who)
    {
        life.Visitors.Announce(who, 1);
        life.Map.Traveller.PlaceAt(dice.Pick([.. life.Map.RoadPoints])!);
        life.AdvanceTick();
    }

    private void EnterTheDeep()
    {
        Progress.Lineage.SpecialStage = Math.Max(2, Progress.Lineage.SpecialStage);
        if (dice.Pick([.. life.Map.Places.Where(place => place.Kind == PlaceKind.Deep)]) is { } place)
            life.Map.Enter(new EnterPlace(place.Id));
    }

    private void HandOnTheLamp()
    {
        Progress.Milestones.SuccessionPaid = dice.Next(2) == 0;
        Progress.Milestones.SuccessionEarned = true;
        life.BeginSuccession();
    }
}
