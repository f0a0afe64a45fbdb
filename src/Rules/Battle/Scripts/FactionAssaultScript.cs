using System.Globalization;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// A fight at the seat of a faction: to make it promise oil, to try again what was won before, or to defend the own
/// hall. While the breath stone of the seat hums, its people are stronger.
/// </summary>
public sealed class FactionAssaultScript(BattleController battle) : BattleScript(battle)
{
    private const string BreathStone = "unit.breath-stone";
    private const int ConquestOfAVictory = 100;
    private const int Regard = 20000;
    private const int DrawsPerSet = 40;

    private bool isWon;

    public override bool RemovesBeatenSides => false;

    private string Faction => Battle.Data.BattleName;

    private bool IsOwnSeat => Realm.Factions.IsPlayerFaction(Faction);

    private int Life => Realm.Progress.Lineage.RunCount;

    private FactionStanding Standing => Realm.Progress.Standings[Faction];

    /// <summary>At home those who came are beaten, elsewhere those who live there: only the stone is left to resist, if that.</summary>
    private bool AreOpponentsBeaten => IsOwnSeat
        ? Battle.Sides.Count > 2 && Battle.Sides[2].IsBeaten
        : Battle.CrowdSide.IsBeaten || (Battle.HomeGround is not null && Battle.CrowdSide.UnitsLeft < 2);

    private Unit Host => Battle.Data.LeadUnit ?? Realm.Factions.FirstOfRank(GameConstants.TopRank, Faction);

    public override void OnSetUp(BattleData data)
    {
        Realm.IsClockHeld = true;
        var team = data.Teams[0];
        foreach (var ancestor in Realm.Factions.Ancestors)
        {
            ancestor.IsKey = true;
            team.Insert(Math.Min(1, team.Count), ancestor);
        }

        // At home everybody but the hero's own people watches from the windows.
        if (IsOwnSeat)
        {
            data.Crowd.Clear();
            return;
        }

        Realm.Random.Shuffle(data.Crowd);
        var stone = Realm.Units.Create(BreathStone);
        stone.SetCoreStats(new CoreStats(Math.Min(50000 + (5000 * Life), 500000), 0, Math.Min(2000 + (500 * Life), 20000), 0, 0));
        data.Crowd.Insert(0, stone);
    }

    public override bool OnStart(BattleData data)
    {
        Battle.HomeGround = new HomeGround(Faction, (IsOwnSeat ? Battle.HeroSide : Battle.CrowdSide).SideTag)
        {
            HostGuard = Math.Min(0.2f + (0.01f * Life), 0.8f),
            HostPower = Math.Min(0.5f + (0.02f * Life), 1.5f),
            Description = GroundText(SeatTexts.GroundInfo),
        };

        if (IsOwnSeat)
        {
            Talk(SeatTexts.OwnOpening, null);
            TellOfGround();
        }
        else if (Standing.IsSubdued)
        {
            Talk(SeatTexts.AgainOpening, WarnOfFullRack, Standing.Conquest / ConquestOfAVictory);
            TellOfGround();
        }
        else if (Realm.IsHeroFounder || Realm.IsHeroOutcast)
        {
            new SeatBargain(Battle, Host, TellOfGround).Open();
        }
        else
        {
            Talk(SeatTexts.AssaultOpening, null, FactionCatalogue.NameOf(Faction), FactionCatalogue.NameOf(Realm.Hero.Faction!));
            TellOfGround();
        }

        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        if (IsOwnSeat)
        {
            Bring(Battle.HeroSide, 3, limit: 4);
            if (Battle.Sides.Count > 2)
                Bring(Battle.Sides[2], 3, limit: 3);
            return;
        }

        Bring(Battle.CrowdSide, 1, limit: 4);
        Bring(Battle.HeroSide, 2, limit: 3);
        Bring(Battle.CrowdSide, 3, limit: 4);
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.IsHero)
        {
            if (IsOwnSeat)
                EndSiege();
            return;
        }

        if (unit.Unit.TemplateId == BreathStone && Battle.HomeGround is not null)
        {
            Battle.HomeGround = null;
            Realm.Prompts.Tip(SeatTexts.StoneSilent);
        }

        if (isWon || !AreOpponentsBeaten)
            return;

        isWon = true;
        if (Battle.Data.State.Siege != Siege.None)
            BreakSiege();
        else if (!IsOwnSeat)
            WinSeat();
    }

    public override bool OnEnd()
    {
        Realm.Hero.AttributeFactor = 1;
        Realm.IsClockHeld = false;
        return !Battle.IsHeroDown;
    }

    private static void Bring(BattleSide side, int count, int limit)
    {
        for (var i = 0; i < count; i++)
            side.DeployUpTo(animate: true, limit);
    }

    private void TellOfGround() => Talk(GroundText(SeatTexts.Ground), () => Battle.Resume());

    private string GroundText(string text)
    {
        var ground = Battle.HomeGround;
        return string.Format(CultureInfo.InvariantCulture, text, Percent(ground?.HostGuard), Percent(ground?.HostPower), HomeGround.ArtOf(Faction));
    }

    private static int Percent(float? share) => (int)((share ?? 0) * 100);

    private void WarnOfFullRack()
    {
        if (Realm.Progress.Gear.IsFull)
            Realm.Prompts.Tip(SeatTexts.AgainNoRoom);
    }

    private void BreakSiege()
    {
        var place = Battle.Data.State;
        Realm.Prompts.Tip(place.Siege == Siege.Lost
            ? string.Format(CultureInfo.InvariantCulture, SeatTexts.SiegeRevenged, FactionCatalogue.NameOf(Faction))
            : SeatTexts.SiegeBroken);
        CollectWhatIsLeft();
        if (place.Siege == Siege.Lost)
            place.Siege = Siege.None;
        else
            EndSiege();
    }

    /// <summary>The more sieges there have been, the more people bring along and forget.</summary>
    private void CollectWhatIsLeft()
    {
        var left = new List<string>();
        foreach (var prize in Realm.Catalogues.Places.SiegePrizes)
        {
            var found = prize.Times(1 + (Realm.Progress.Contests.PlaceDraws / DrawsPerSet));
            Realm.Give(found);
            left.Add($"{Realm.NameOf(found)} × {found.Count}");
        }

        if (left.Count > 0)
            Realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, SeatTexts.SiegePrizes, string.Join(", ", left)));
    }

    private void EndSiege()
    {
        if (Realm.Territory.BesiegedPlace is not { } place)
            return;

        place.Siege = Siege.None;
        Realm.Progress.Contests.DrawReady = true;
        Realm.TimedEvents.RefreshBanner();
    }

    private void WinSeat()
    {
        var isFirst = Standing.Conquest == 0;
        Standing.Conquest += ConquestOfAVictory;
        if (!isFirst)
        {
            Talk(SeatTexts.AgainWon, TakePrize);
        }
        else if (Realm.IsHeroFounder || Realm.IsHeroOutcast)
        {
            Talk(SeatTexts.WonAlone, () => CloseIfAllAreWon(SeatTexts.AllSubduedAlone));
        }
        else
        {
            Talk(SeatTexts.Won, null);
            Talk(SeatTexts.WonRegard, RaiseRegard, FactionCatalogue.NameOf(Faction));
            Talk(SeatTexts.WonFarewell, () => CloseIfAllAreWon(SeatTexts.AllSubdued));
        }

        if (isFirst)
        {
            if (Realm.TimedEvents.Current?.Id == Faction)
                Realm.TimedEvents.Clear();
            Realm.Map.ReleaseHolder(Faction);
        }

        Realm.Dialogue.Show();
    }

    private void TakePrize()
    {
        if (Realm.Progress.Gear.IsFull)
            return;

        var piece = GearFactory.Roll(Math.Min(4, Realm.Random.Next(3, 7)), Realm.LifeRandom(Realm.Progress.Calendar.TicksElapsed));
        Realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, SeatTexts.AgainPrize, piece.Title));
        Realm.Progress.AddGear(piece);
    }

    /// <summary>Whoever of this faction had sided with the Unlit thinks again.</summary>
    private void RaiseRegard()
    {
        foreach (var notable in Realm.Progress.Notables.ToArray())
        {
            if (Realm.Factions.FindUnit(notable.UnitId) is not { } unit || unit.Faction != Faction)
                continue;

            unit.Goodwill += Regard;
            Realm.Progress.Notables.Remove(notable);
            Realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, SeatTexts.NewRegard, unit.DisplayName));
        }
    }

    private void CloseIfAllAreWon(string text)
    {
        if (!Realm.Factions.AllSubdued)
            return;

        Realm.TimedEvents.Clear();
        Realm.Progress.Milestones.Victory = true;
        Realm.Progress.Notices[NoticeSlot.Succession] = true;
        Realm.Prompts.Tip(text);
    }

    private void Talk(string script, Action? dismissed, params ReadOnlySpan<object?> words) => Realm.Dialogue.AddTalk(
        words.IsEmpty ? script : string.Format(CultureInfo.InvariantCulture, script, words),
        new Cast { { "hero", Realm.Hero.Id }, { "host", Host.Id } },
        dismissed);
}
