using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>
/// A fight of the party, on a field without a crowd. The first of the chosen is led by the player, the others know
/// what to do. Copies go into it, so that nothing comes out of it but wounds.
/// </summary>
public sealed class RoadFightScript(BattleController battle, Team party, Team foes, Action<bool> settled, Action left) : BattleScript(battle)
{
    private const int AtOnce = 3;

    private readonly Dictionary<Unit, Unit> fighters = [];
    private bool isSettled;
    private BattleSide? opponents;

    /// <summary>The leader begins on his own.</summary>
    public bool IsLeftAlone { get; init; }

    public override bool IsApart => true;

    public override bool IsDecided => opponents is { IsBeaten: true };

    public override bool EndsWithVictory => true;

    public override bool ShutsBelongings => true;

    public override string LeaveWarning => JourneyTexts.LeaveFight;

    public override string Hint => JourneyTexts.FightHint;

    /// <summary>Somebody as they go into the fight. Whoever leads gains by all that they know.</summary>
    public static Unit Copy(Realm realm, Unit member, bool leads)
    {
        var copy = realm.Units.Load(realm.Units.Save(member), realm.Log)!;
        copy.IsHero = leads;
        return copy;
    }

    /// <summary>The one in front carries the party's bag.</summary>
    public override List<Item>? GearFor(Unit unit) => unit.IsHero ? party.Inventory.Bag : null;

    public override void OnSetUp(BattleData data)
    {
        foreach (var member in party.Fielded)
        {
            fighters.Add(Copy(Realm, member, leads: fighters.Count == 0), member);
        }

        data.AddTeam(fighters.Keys);
        data.AddTeam(foes.Members);
    }

    public override void OnDeploy()
    {
        opponents ??= Battle.Sides.First(side => side != Battle.HeroSide && side != Battle.CrowdSide);
        while (Battle.HeroSide.DeployUpTo(animate: true, AtOnce) is not null)
        {
        }

        while (opponents.DeployUpTo(animate: true, AtOnce) is not null)
        {
        }

        if (IsLeftAlone && Battle.Round == 1)
            Battle.SetAuto(true);
    }

    /// <summary>Nobody was bandaged on the way here.</summary>
    public override void OnUnitPlaced(BattleUnit unit)
    {
        if (fighters.TryGetValue(unit.Unit, out var member))
            unit.Unit.Hp = Math.Max(1, (int)(member.HpRatio * unit.Unit.MaxHp));
    }

    protected override void OnWon() => Settle(isWon: true);

    protected override void OnLost(int healing) => Settle(isWon: false);

    /// <summary>Whoever walked out has lost, too.</summary>
    public override void OnEnd()
    {
        if (!isSettled)
            Settle(isWon: false);
    }

    public override void OnFieldLeft() => left();

    /// <summary>The fallen get up again, more or less.</summary>
    private void Settle(bool isWon)
    {
        isSettled = true;
        foreach (var (copy, member) in fighters)
            member.Hp = Math.Max(1, (int)(copy.HpRatio * member.MaxHp));

        settled(isWon);
    }
}
