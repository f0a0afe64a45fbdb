using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>A battle at a faction's seat: its crowd and bystanders are the members.</summary>
public sealed class FactionBattleData(Faction faction, BattleKind kind) : BattleData(faction.Id, kind)
{
    public Faction Faction => faction;

    /// <summary>Foes of the brawl that a promotion ends with.</summary>
    public IReadOnlyList<Unit> PromotionOpponents(Realm realm) => throw new NotImplementedException();
}
