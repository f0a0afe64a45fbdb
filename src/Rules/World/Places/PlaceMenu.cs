using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>What the gate of a place offers and asks: entering, fees, news, and collecting what a held place has gathered.</summary>
public sealed class PlaceMenu(Realm realm, WorldMapPlace place)
{
    private const int PriceForOutcasts = 10;
    private const int PriceOfBounties = 5;

    private PlaceState State => place.State;

    private FactionStanding Standing => realm.Progress.Standings[place.Id];

    /// <summary>Nobody has to think twice before he goes in there.</summary>
    private bool IsHome => place.Id == realm.Hero.Faction || place.Kind == PlaceKind.Town;

    private bool IsOwnGround => IsHome || State.IsHeldBy(realm.Hero.Faction);

    /// <summary>Safe-Conducts that the hero pays to visit a seat as a guest; 0 for friends and for whoever has all seven seats behind him.</summary>
    public int GuestFee => this switch
    {
        _ when realm.IsHeroOutcast => PriceForOutcasts,
        _ when Standing.IsFriendly || realm.Progress.Milestones.Victory => 0,
        _ => Math.Clamp((650 - Standing.Relation) / 100, 1, 15),
    };

    /// <summary>Who holds the place, in words; empty when nobody does.</summary>
    public string HolderCaption => State switch
    {
        { Owner: null } => "",
        { Attacker: { } attacker } when State.IsHeldBy(realm.Hero.Faction) => string.Format(PlaceTexts.OwnContested, Name(attacker)),
        { Attacker: { } attacker } => string.Format(PlaceTexts.Contested, Name(State.Owner), Name(attacker)),
        _ when State.IsHeldBy(realm.Hero.Faction) => PlaceTexts.OwnHolder,
        _ => string.Format(PlaceTexts.Holder, Name(State.Owner)),
    };

    /// <summary>What the people of a seat think of the hero; none where nobody keeps count.</summary>
    public FactionStanding? Regard => place.Kind == PlaceKind.Seat && place.Id != realm.Hero.Faction && !realm.IsHeroOutsider ? Standing : null;

    /// <summary>The same in words, with their sworn enemy.</summary>
    public string RegardCaption =>
        string.Format(PlaceTexts.RelationText, Standing.Relation, GameConstants.FriendlyRelation, Name(realm.Factions.FindFaction(place.Id)!.Rival!));

    /// <summary>Shows the menu, or the reason why there is none.</summary>
    public void Open()
    {
        if (place.IsShut)
            realm.Prompts.Tip(string.Format(PlaceTexts.LevelTooLow, place.RequiredLevel));
        else if ((IsHome && State.Siege != SiegeState.Running) || place.Kind == PlaceKind.Contest)
            Enter();
        else if (IsOwnGround)
            ShowStandardMenu();
        else if (place.Kind == PlaceKind.Deep)
            ShowDeepGate();
        else if (place.Kind == PlaceKind.Seat)
            ShowSeatMenu();
        else if (place.Kind == PlaceKind.Bounty)
            ShowBarn();
        else
            ShowStandardMenu();
    }

    /// <summary>What one hears about the place, and how much is there at the moment; in a hall, what its people learn.</summary>
    public void ShowInfo() => realm.Prompts.Tip(place.Kind switch
    {
        PlaceKind.Site => string.Format(
            State.IsHeldBy(realm.Hero.Faction) ? PlaceTexts.OwnPlaceInfo : PlaceTexts.PlaceInfo,
            place.Row.CrowdNote,
            place.Row.FindsNote,
            place.Row.Note,
            State.Treasures,
            State.Defenders) + LeavingsNote(),
        PlaceKind.Seat => $"{place.Row.Note}\n{string.Format(FactionTexts.GiftInFull, new FactionTrait(place.Id, GameConstants.TopRank + 1, realm.Progress.Lineage.Terms.HasAdvancedTraits).Description)}",
        _ => place.Row.Note,
    });

    /// <summary>Who comes when the hero fights here; none where nobody would.</summary>
    public Opposition? Opposition => place.Kind switch
    {
        PlaceKind.Town => null,
        PlaceKind.Bounty => WantedFaces.OppositionOf(realm),
        PlaceKind.Contest => new ContestBench(realm, place.Id).Opposition,
        PlaceKind.Seat when realm.Factions.IsPlayerFaction(place.Id) => State.Siege == SiegeState.Running ? FactionBattleData.BesiegersOf(realm).MetInCompany(realm, realm.Factions.Ancestors) : null,
        PlaceKind.Seat when IsExpected => Opposition.Of([UninvitedGuest.MakeGuest(realm), .. UninvitedGuest.HostsOf(realm, place.Id)], UninvitedGuest.AtOnce).MetInCompany(realm),
        PlaceKind.Seat => AssaultText() == "" ? null : FactionBattleData.DefendersOf(realm, place.Id).MetInCompany(realm, realm.Factions.Ancestors),
        _ => new PlaceForces(realm, State).Opposition,
    };

    /// <summary>That would be a fight for a seat, on ground that helps whoever lives there.</summary>
    public bool IsForSeat => place.Kind == PlaceKind.Seat && !IsExpected && !realm.Factions.IsPlayerFaction(place.Id) && AssaultText() != "";

    private bool IsExpected => realm.Events.UninvitedGuestTask?.Place == place.Id;

    /// <summary>Nobody pays for handing something in.</summary>
    private bool HasLetter => realm.Events.Active.Any(task => task.Place == place.Id && realm.Events.DeedOf(task) == Deed.Arrived);

    private string LeavingsNote() => place.Row.Leavings.Count == 0 ? "" : "\n" + string.Format(
        PlaceTexts.Leavings,
        string.Join(", ", place.Row.Leavings.Select(id => realm.Catalogues.Items.Find(id)!.Name)));

    private static string Name(string faction) => FactionCatalogue.NameOf(faction);

    private void ShowStandardMenu() => realm.Prompts.ChooseAt(
        place.Id,
        NoteAtTheGate(),
        [
            PlaceTexts.Enter,
            State.IsOrdinary && IsOwnGround ? PlaceTexts.Collect : "",
            State.Siege == SiegeState.Running ? PlaceTexts.BreakOwnSiege : "",
            PlaceTexts.Leave,
        ],
        leave: 3,
        chosen: option =>
        {
            if (option == 0)
                Enter();
            else if (option == 1)
                new PlaceHarvest(realm, place).Offer();
            else if (option == 2)
                SallyForth();

            return true;
        });

    /// <summary>Whoever besieges the own hall is met before its door.</summary>
    private void SallyForth()
    {
        var rival = realm.Factions.RandomOtherFaction();
        BattleData.StartBattle(realm, place.Id, BattleKind.FactionAssault, BattleParty.WithStayers, teams: [realm.Factions.MembersOf(rival)]);
    }

    /// <summary>Nobody goes to his first fight alone. Larger places are meant for later lives: nobody is kept from trying, and whoever is sent there, finds nobody, or is stronger than all of them, is not warned off.</summary>
    private string NoteAtTheGate() => (place.SizeClass, realm.Progress.Lineage.RunCount) switch
    {
        _ when realm.Events.IsFirstFightAt(place.Id) => PlaceTexts.NotAlone,
        _ when realm.Events.Listed.Any(task => realm.Events.PlacesOf(task).Contains(place.Id)) => "",
        _ when Opposition is not { } foes || foes.Strongest < realm.Hero.Power => "",
        (2, < 3) => PlaceTexts.MiddleSizeNote,
        (3, < 5) => PlaceTexts.GreatSizeNote,
        _ => "",
    };

    private void ShowDeepGate()
    {
        if (realm.Progress.Lineage.SpecialStage < Pantry.StageOfDeepPlaces)
        {
            realm.Prompts.Tip(string.Format(PlaceTexts.DeepPlaceLocked, MenuConsumable.ExchangeSet));
            return;
        }

        realm.Prompts.ChooseAt(place.Id, "", [PlaceTexts.Enter, PlaceTexts.Leave], leave: 1, chosen: option =>
        {
            if (option == 0)
                Enter();

            return true;
        });
    }

    /// <summary>Nobody storms a hall alone by mistake.</summary>
    private string CompanyNote() =>
        realm.Hero.Rank >= GameConstants.TopRank && AssaultText() != "" && new Companions(realm).Waiting is > 0 and var waiting
            ? string.Format(PlaceTexts.CompanyWaits, waiting)
            : "";

    private void ShowSeatMenu() => realm.Prompts.ChooseAt(
        place.Id,
        CompanyNote(),
        [
            HasLetter ? PlaceTexts.HandIn : IsExpected ? PlaceTexts.Errand : "",
            PlaceTexts.EnterAsGuest,
            AssaultText(),
            PlaceTexts.Leave,
        ],
        leave: 3,
        whyNot: option => option switch
        {
            1 => ConductsMissing(GuestFee),
            2 => AssaultRefusal,
            _ => null,
        },
        chosen: option =>
        {
            switch (option)
            {
                case 0 when HasLetter:
                    realm.Events.Report(Deed.Arrived, place.Id);
                    return true;
                case 0:
                    Begin(BattleKind.FactionTask);
                    return true;
                case 1:
                    return EnterAsGuest();
                case 2 when realm.Refuses(AssaultRefusal):
                    return false;
                case 2:
                    Begin(BattleKind.FactionAssault);
                    return true;
                default:
                    return true;
            }
        });

    private void ShowBarn()
    {
        if (realm.Progress.Map.PaidDoor == place.Id)
        {
            GoIn();
            return;
        }

        realm.Prompts.ChooseAt(
            place.Id,
            string.Format(PlaceTexts.BountyQuestion, PriceOfBounties, ConductsHeld),
            [PlaceTexts.Enter, PlaceTexts.Leave],
            leave: 1,
            whyNot: option => option == 0 ? ConductsMissing(PriceOfBounties) : null,
            chosen: option => option == 1 || PayAtDoor(PriceOfBounties, GoIn));

        void GoIn() => BattleData.StartBattle(realm, place.Id, BattleKind.Bounty, BattleParty.HeroAlone);
    }

    /// <summary>What fighting here would be about; empty when it isn't to be had.</summary>
    private string AssaultText() => State.Siege switch
    {
        _ when realm.IsHeroOutcast => "",
        SiegeState.Running => PlaceTexts.JoinSiege,
        SiegeState.Lost => PlaceTexts.TakeBack,
        _ => Standing.IsSubdued ? "" : PlaceTexts.Assault,
    };

    /// <summary>Why the hero may not fight for a seat yet; none when he may.</summary>
    private string? AssaultRefusal => realm.Hero.Rank >= GameConstants.TopRank
        ? null
        : string.Format(realm.IsHeroFounder ? PlaceTexts.AssaultNeedsFame : PlaceTexts.AssaultNeedsRank, FactionCatalogue.RankTitle(realm.Hero.Faction!, GameConstants.TopRank));

    /// <summary>The menu stays behind the question about the fee.</summary>
    private bool EnterAsGuest()
    {
        if (GuestFee == 0)
        {
            Begin(BattleKind.FactionVisit);
            return true;
        }

        Pay(GuestFee, realm.IsHeroOutcast ? PlaceTexts.OutcastFee : PlaceTexts.GuestFee, () => Begin(BattleKind.FactionVisit));
        return false;
    }

    /// <summary>Whoever was called away in the middle of a visit has paid for it already.</summary>
    private void Pay(int conducts, string question, Action paid)
    {
        if (realm.Progress.Map.PaidDoor == place.Id)
        {
            paid();
            return;
        }

        // Nobody is asked to sign for what he doesn't have.
        if (!realm.Refuses(ConductsMissing(conducts)))
            realm.Prompts.Confirm(string.Format(question, conducts, ConductsHeld), () => PayAtDoor(conducts, paid));
    }

    private bool PayAtDoor(int conducts, Action paid)
    {
        if (realm.Refuses(ConductsMissing(conducts)))
            return false;

        realm.Hero.Inventory.Remove(ItemIds.SafeConduct, conducts);
        realm.Progress.Map.PaidDoor = place.Id;
        paid();
        return true;
    }

    private int ConductsHeld => realm.Held(new Portion(ItemIds.SafeConduct, 1));

    /// <summary>How many are wanted, when there are too few, and where he gets more; none when there are enough, or he has paid at this door already.</summary>
    private string? ConductsMissing(int wanted) => ConductsHeld >= wanted || realm.Progress.Map.PaidDoor == place.Id
        ? null
        : string.Format(PlaceTexts.TooFewConducts, wanted, ConductsHeld, realm.IsHeroOutsider ? PlaceTexts.ConductsInTown : PlaceTexts.ConductsAtHome);

    private void Begin(BattleKind kind)
    {
        realm.Map.PendingVisit = new PendingVisit(place.Id, kind);
        Enter();
    }

    private void Enter() => realm.Map.Enter(new EnterPlace(place.Id));
}
