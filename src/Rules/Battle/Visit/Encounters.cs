using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Who has something to say when the hero comes in: a jar of savings among the crowd, neighbours with errands,
/// somebody who would like company. The same place on the same day draws the same.
/// </summary>
internal sealed class Encounters(BattleController battle)
{
    private const int TicksPerJar = 120;
    private const int MostErrands = 3;

    private Realm Realm => battle.Realm;

    private PlaceState State => battle.Data.State;

    private int Clock => Realm.Progress.Calendar.TicksElapsed;

    private bool IsTown => Realm.Territory.IsTown(battle.Data.PlaceId);

    private bool IsAtHome => battle.Data.PlaceId == Realm.Hero.Faction;

    /// <param name="homecoming">The first evening at home: everybody has something to say.</param>
    public void Roll(bool homecoming)
    {
        if (Realm.Map.FindPlace(battle.Data.PlaceId) is not { } place)
            return;

        var seed = State.EncountersHad + (Clock / TicksPerJar) + State.EncountersLeft + Realm.Progress.Seed + place.Point.X + place.Point.Y;
        if (State.EncountersLeft > 0)
            MeetSomething(RandomSource.From(seed));
        if (!State.IsOrdinary)
            GiveErrands(RandomSource.From(seed, State.JobsLeft, Clock / 60), homecoming);
        if (!homecoming && !Realm.IsHeroOutcast && (IsTown || battle.Data is FactionBattleData))
            LookForCompany();
    }

    private void MeetSomething(RandomSource random)
    {
        if (IsTown)
        {
            if (random.Next(10) < 5)
                InterruptStroll(random);
        }
        else if (State.IsOrdinary && random.Next(24) < (State.EncountersLeft * 4) + 4)
        {
            battle.CrowdSide.AddToReserve(MakeJar(), 0);
        }
    }

    /// <summary>A neighbour steps up before the hero has looked around, unless he was carried in.</summary>
    private void InterruptStroll(RandomSource random)
    {
        if (Realm.Progress.LostFight is not null || random.Pick(battle.Visit.Tokens) is not { Unit.Rank: < 1, OfferedEvent: null } token
            || random.Pick(Realm.Events.RandomEvents) is not { } errand)
        {
            return;
        }

        State.EncountersHad++;
        token.SteppedUp = true;
        Realm.Dialogue.AddLine(null, VisitTexts.SomebodyStepsUp);
        token.TellErrand(errand);
    }

    /// <summary>The greater the place, the thicker the jar.</summary>
    private Unit MakeJar()
    {
        var jar = Realm.Units.Create(FigureIds.TreasureJar);
        var size = State.SizeClass;
        var hp = (((size * 2000) + 10000) * size) - 8500;
        var defence = (((size * 70) + 500) * size) - (State.EncountersLeft * 130) + 200;
        jar.SetCoreStats(new CoreStats(hp, 0, defence, 0, 0));
        return jar;
    }

    private void GiveErrands(RandomSource random, bool homecoming)
    {
        for (var errands = homecoming ? MostErrands : random.Next(40) / 10; errands > 0; errands--)
        {
            if (random.Pick(battle.Visit.Tokens) is { } token && ((IsAtHome && (homecoming || State.JobsLeft > 0)) || HasWishes(token.Unit)))
                token.HasErrand = true;
        }
    }

    private bool HasWishes(Unit unit) => Realm.Events.WishesOf(unit).Any();

    /// <summary>Every other day somebody would like to be asked, and one of them says so.</summary>
    private void LookForCompany()
    {
        const int QuietDays = 51;
        if (RandomSource.From(Realm.Progress.Seed, Clock / GameConstants.TicksPerDay).Percent() < QuietDays)
            return;

        var random = RandomSource.From(Clock / 5, Realm.Progress.Seed);
        var willing = battle.Visit.Tokens.Where(token => IsWilling(token.Unit, random)).ToArray();
        if (random.Pick(willing) is not { } caller)
            return;

        caller.WantsCompany = true;
        Realm.Mention(string.Format(VisitTexts.SomebodyWaves, caller.Unit.DisplayName));
    }

    private bool IsWilling(Unit unit, RandomSource random)
    {
        const int GreatLead = 20;
        var hero = Realm.Hero;
        var (charm, othersCharm) = (Realm.Factions.CharmOf(hero), Realm.Factions.CharmOf(unit));
        var chance = CompanyRequest.ChanceOf(charm, othersCharm, GreatLead, random);
        return Realm.Keeps(unit) && unit.Gender != hero.Gender && othersCharm < charm
            && unit.ReleaseIfDue(Clock) && random.Percent() < chance + unit.GoodwillPercent;
    }
}
