using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>
/// People who travel and fight together, with purse, bags and place on the road.
/// A group of opponents is one too, and uses no more of it than members and label.
/// </summary>
/// <param name="messages">Hears of every change of the purse; opponents need none.</param>
public sealed class Team(MessageBus? messages = null)
{
    public const int MostMoney = 999_999_999;

    private const int StartMoney = 200;
    private const int StartProvisions = 30;
    private const int StartMorale = 60;

    public List<Unit> Members { get; } = [];

    /// <summary>Name of the group, if it has one.</summary>
    public string Label { get; set; } = "";

    public Inventory Inventory { get; init; } = new();

    /// <summary>Who travels under the player's own name.</summary>
    public Unit? Leader => Members.Find(unit => unit.IsHero);

    public IEnumerable<Unit> Fielded => Members.Where(unit => unit.IsFielded);

    public int Money { get; set; } = StartMoney;

    /// <summary>Food and bandages.</summary>
    public int Provisions { get; set; } = StartProvisions;

    public int Merit { get; set; }

    /// <summary>In percent; good spirits earn more.</summary>
    public int Morale { get; set; } = StartMorale;

    public int TrainingPoints { get; set; }

    /// <summary>Place of the road where it stands.</summary>
    public int PlaceIndex { get; set; }

    public string? PlaceName { get; set; }

    /// <summary>How far the visit has come.</summary>
    public int PlaceProgress { get; set; }

    /// <summary>Steps since it last arrived anywhere.</summary>
    public int StepCount { get; set; }

    /// <summary>It takes part in what happens at its place.</summary>
    public bool HasJoined { get; set; }

    public Unit? Find(string id) => Members.Find(unit => unit.Id == id);

    public bool Has(string id) => Find(id) is not null;

    /// <summary>Takes somebody along; nobody joins twice.</summary>
    public bool AddMember(Unit unit)
    {
        if (Has(unit.Id))
            return false;

        Members.Add(unit);
        messages?.Broadcast(new RosterChanged());
        return true;
    }

    /// <summary>Money can run into debt.</summary>
    public int AddMoney(int amount)
    {
        Money = Math.Min(MostMoney, Money + amount);
        messages?.Broadcast(new PartyMoneyChanged(Money));
        return Money;
    }

    public int AddProvisions(int amount)
    {
        Provisions = Math.Clamp(Provisions + amount, 0, MostMoney);
        messages?.Broadcast(new PartyProvisionsChanged(Provisions));
        return Provisions;
    }

    public int AddMerit(int amount)
    {
        Merit = Math.Max(0, Merit + amount);
        messages?.Broadcast(new PartyMeritChanged(Merit));
        return Merit;
    }

    public int AddMorale(int amount)
    {
        Morale += amount;
        messages?.Broadcast(new PartyMoraleChanged(Morale));
        return Morale;
    }

    public int AddTrainingPoints(int amount) => TrainingPoints = Math.Max(0, TrainingPoints + amount);

    /// <summary>Gives every member this share of its hit points.</summary>
    public void HealAll(float share)
    {
        foreach (var unit in Members)
            unit.Heal((int)(unit.MaxHp * share));
    }
}
