using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Soup and bandages: each provision gives somebody a few hit points back.</summary>
public sealed class PartySoup(PartyJourney game)
{
    private const int BeforeFight = 5;
    private const int AtRest = 10;

    private Team Team => game.Team;

    /// <summary>What one provision gives back. In the last minute before a fight less comes of it than in a quiet hour.</summary>
    public int HpPerProvision => game.Fight is null ? AtRest : BeforeFight;

    /// <summary>Provisions that soup for everybody takes, as far as they last. Whoever has none reads how many he wants.</summary>
    public int CostForAll => AsFarAsTheyLast(Wounded.Sum(CostOf));

    /// <summary>Why nobody can be tended now; none when there is enough for somebody.</summary>
    public string? Refusal => game.IsHealingRefused ? PartyTexts.NoBandages : Team.Provisions < 1 ? PartyTexts.NoProvisions : null;

    /// <summary>Whoever has nothing worse than a scratch.</summary>
    public static bool IsWhole(Unit unit) => Missing(unit) < 2;

    /// <summary>Why this one isn't tended. A single scratch is left alone.</summary>
    public string? RefusalFor(Unit unit) => unit.Hp == 0 ? PartyTexts.OutCold : IsWhole(unit) ? PartyTexts.NothingToTend : Refusal;

    /// <summary>The same for one.</summary>
    public int CostFor(Unit unit) => AsFarAsTheyLast(CostOf(unit));

    public void Tend(Unit unit, Action done) => Tend(RefusalFor(unit), CostFor(unit), () => [unit], done);

    /// <summary>One after the other, until the pot is empty.</summary>
    public void TendAll(Action done) => Tend(Refusal, CostForAll, () => [.. Wounded], done);

    /// <summary>Asks before the pot is empty.</summary>
    private void Tend(string? refusal, int cost, Func<Unit[]> who, Action done)
    {
        if (refusal is not null)
            game.Realm.Prompts.Tip(refusal);
        else if (cost == Team.Provisions)
            game.Realm.Prompts.Confirm(string.Format(PartyTexts.LastSoupQuestion, Team.Provisions), TendThem);
        else
            TendThem();

        void TendThem()
        {
            var patients = who();
            Tell(patients.Sum(Spend), patients);
            done();
        }
    }

    private IEnumerable<Unit> Wounded => Team.Members.Where(unit => unit.Hp > 0 && Missing(unit) > 0);

    private int CostOf(Unit unit) => (Missing(unit) + HpPerProvision - 1) / HpPerProvision;

    private int AsFarAsTheyLast(int cost) => Team.Provisions < 1 ? cost : Math.Min(Team.Provisions, cost);

    private static int Missing(Unit unit) => Math.Max(0, unit.MaxHp - unit.Hp);

    private int Spend(Unit unit)
    {
        var cost = Math.Min(Team.Provisions, CostOf(unit));
        if (cost > 0)
        {
            Team.AddProvisions(-cost);
            unit.Heal(cost * HpPerProvision);
        }

        return cost;
    }

    private void Tell(int spent, Unit[] patients)
    {
        game.Realm.SaveSoon();
        game.Realm.Mention(spent == 0 ? PartyTexts.AllWell
            : patients.Length == 1 ? string.Format(PartyTexts.TendedOne, patients[0].DisplayName, spent)
            : string.Format(PartyTexts.Tended, spent));
    }
}
