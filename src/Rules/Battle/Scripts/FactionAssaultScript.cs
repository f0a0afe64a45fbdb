/*
 * Runs the assault on another faction's seat, from the opening talk to the prize. OnSetUp puts a
 * breath stone at the head of the defenders; once it falls, the home ground is gone. OnWon settles
 * a siege first and then counts the conquest, choosing between Subdue for a first victory and
 * TakePrize for a later one. TellVictory picks its words from hasWonSeat and the raised Conquest,
 * so it has to come after OnWon.
 */
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// The hero storms the seat of another faction, alone or with those who besiege it: to make it promise oil, or to try
/// again what was won before.
/// </summary>
public sealed class FactionAssaultScript(BattleController battle) : SeatScript(battle)
{
    private const string BreathStone = "unit.breath-stone";
    private const int ConquestOfAVictory = 100;
    private const int Regard = 20000;

    private bool hasWonSeat;

    /// <summary>The stone alone is left to resist, if that.</summary>
    public override bool IsDecided => Hosts.IsBeaten || (Battle.HomeGround is not null && Hosts.UnitsLeft < 2);

    protected override BattleSide Hosts => Battle.CrowdSide;

    private FactionStanding Standing => Realm.Progress.Standings[Faction];

    /// <summary>
    /// Meant to be read after OnWon has added its 100: a first win goes from 0 to 100 and passes, a
    /// second goes to 200 and does not. Before that addition, a seat won once would still pass.
    /// </summary>
    private bool IsFirstVictory => Standing.Conquest <= ConquestOfAVictory;

    /// <summary>All seats have promised oil now, and one house is still dark.</summary>
    private bool IsLast => IsFirstVictory && Realm.Factions.AllSubdued && !Realm.Progress.Milestones.SeatBattleWon;

    public override void OnSetUp(BattleData data)
    {
        base.OnSetUp(data);
        // The crowd is shuffled before the stone goes in, so the stone keeps the first place.
        Realm.Random.Shuffle(data.Crowd);
        var stone = Realm.Units.Create(BreathStone);
        // Both values grow with Life up to a cap: at Life 1 the stone has 55000 health and 2500
        // attack; attack stops growing at Life 36 and health at Life 90.
        stone.SetCoreStats(stone.Core with { MaxHp = Math.Min(50000 + (5000 * Life), 500000), Attack = Math.Min(2000 + (500 * Life), 20000) });
        data.Crowd.Insert(0, stone);
    }

    public override void OnDeploy()
    {
        Bring(Hosts, 1, FactionBattleData.DefendersAtOnce);
        Bring(Battle.HeroSide, 2, limit: 3);
        Bring(Hosts, 3, FactionBattleData.DefendersAtOnce);
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.Unit.TemplateId != BreathStone || Battle.IsHeroDown)
            return;

        // Without home ground, IsDecided no longer accepts a last host left standing, and the
        // hosts must be beaten outright.
        Battle.HomeGround = null;
        Realm.Prompts.Tip(SeatTexts.StoneSilent);
    }

    /// <summary>Whoever comes too late for a siege only takes back what was taken. With the besiegers he wins the seat as well.</summary>
    protected override void OnWon()
    {
        // A lost siege ends here: hasWonSeat stays false and Conquest is unchanged, so there is
        // neither promise nor prize, and TellVictory adds no talk.
        if (Seat.Siege == SiegeState.Lost)
        {
            Realm.Prompts.Tip(string.Format(SeatTexts.SiegeRevenged, FactionCatalogue.NameOf(Faction)));
            CollectWhatIsLeft();
            Seat.Siege = SiegeState.None;
            return;
        }

        if (Seat.Siege == SiegeState.Running)
        {
            Realm.Prompts.Tip(SeatTexts.SiegeBroken);
            CollectWhatIsLeft();
            EndSiege();
        }

        hasWonSeat = true;
        Standing.Conquest += ConquestOfAVictory;
        if (IsFirstVictory)
            Subdue();
        else
            TakePrize();
    }

    /// <summary>Nobody hums any more, and the hero may look around.</summary>
    protected override void TellVictory()
    {
        Battle.HomeGround = null;
        // The battle may be decided with the stone still standing, so whatever is left is
        // withdrawn. The loop walks over a copy, so Withdraw may change FieldUnits.
        foreach (var left in Hosts.FieldUnits.ToArray())
            Hosts.Withdraw(left);

        if (!hasWonSeat)
            return;

        if (!IsFirstVictory)
        {
            Talk(SeatTexts.AgainWon);
        }
        else if (Realm.IsHeroOutsider)
        {
            Talk(SeatTexts.WonAlone);
        }
        else
        {
            Talk(SeatTexts.Won);
            Talk(SeatTexts.WonRegard, null, FactionCatalogue.NameOf(Faction));
            if (!IsLast)
                Talk(SeatTexts.WonFarewell);
        }

        // Stands apart from the branches above, since the last seat may fall to an outsider as
        // well as to a member of a faction.
        if (IsLast)
        {
            Talk(SeatTexts.WonLast);
            Talk(Realm.IsHeroOutcast ? SeatTexts.WonLastAndLivesThere : SeatTexts.WonLastAndGoes);
        }
    }

    public override void OnEnd()
    {
        base.OnEnd();
        Realm.Hero.AttributeFactor = 1;
    }

    protected override void Open()
    {
        if (Standing.IsSubdued)
        {
            Talk(SeatTexts.AgainOpening, WarnOfFullRack, Standing.Conquest / ConquestOfAVictory);
        }
        else if (Realm.IsHeroOutsider)
        {
            // The bargain is handed TellOfGround, and the return keeps the ground from being told
            // here too.
            new SeatBargain(Battle, Host, TellOfGround).Open(isBesieged: Seat.Siege == SiegeState.Running);
            return;
        }
        else
        {
            Talk(
                Seat.Siege == SiegeState.Running
                    ? IsAgain ? SeatTexts.SiegeAgain : SeatTexts.SiegeOpening
                    : IsAgain ? SeatTexts.AssaultAgain : SeatTexts.AssaultOpening,
                null,
                FactionCatalogue.NameOf(Faction),
                FactionCatalogue.NameOf(Realm.Hero.Faction!));
        }

        TellOfGround();
    }

    private void WarnOfFullRack()
    {
        // Said before the fight, because TakePrize gives nothing when the rack is full.
        if (Realm.Progress.Gear.IsFull)
            Realm.Prompts.Tip(SeatTexts.AgainNoRoom);
    }

    /// <summary>The seat lends oil from now on, and holds nothing else any more.</summary>
    private void Subdue()
    {
        if (Realm.Visitors.Current?.Id == Faction)
            Realm.Visitors.Clear();

        Realm.Map.ReleaseHolder(Faction);
        if (Realm.Factions.AllSubdued)
            LightTheValley();
        else
            Realm.Prompts.Tip(string.Format(SeatTexts.Promised, FactionCatalogue.NameOf(Faction), Realm.Factions.SubduedCount, Realm.Factions.SeatsToSubdue));

        Realm.Events.ForgetTheImpossible();
        if (!Realm.IsHeroOutsider)
            RaiseRegard();
    }

    /// <summary>Nobody is left to ask.</summary>
    private void LightTheValley()
    {
        Realm.Visitors.Clear();
        Realm.Progress.Milestones.Victory = true;
        Realm.Progress.Notices[NoticeSlot.Succession] = true;
        if (Realm.IsHeroOutsider)
            Realm.Events.EndStory();

        Realm.Prompts.Tip(Realm.IsHeroOutsider ? SeatTexts.AllSubduedAlone : SeatTexts.AllSubdued);
    }

    private void TakePrize()
    {
        if (Realm.Progress.Gear.IsFull)
            return;

        // A roll of 3 stays 3 and anything higher becomes 4, so 4 comes up more often.
        var piece = GearFactory.Roll(Math.Min(4, Realm.Random.Next(3, 7)), Realm.LifeRandom(Realm.Progress.Calendar.TicksElapsed));
        Realm.Prompts.Tip(string.Format(SeatTexts.AgainPrize, piece.Title));
        Realm.Progress.AddGear(piece);
    }

    /// <summary>Whoever of this faction had sided with the Unlit thinks again.</summary>
    private void RaiseRegard()
    {
        var converts = new List<string>();
        // Walked over a copy, since converts are removed from Whispers on the way. Whispers of
        // units that are not found, or that belong to other factions, stay.
        foreach (var whisper in Realm.Progress.Whispers.ToArray())
        {
            if (Realm.Factions.FindUnit(whisper.UnitId) is not { } unit || unit.Faction != Faction)
                continue;

            unit.Goodwill += Regard;
            Realm.Progress.Whispers.Remove(whisper);
            converts.Add(unit.DisplayName);
        }

        if (converts.Count > 0)
            Realm.Prompts.Tip(string.Format(SeatTexts.NewRegard, string.Join(", ", converts)));
    }
}
