using Mistvale.Core;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes for silver and iron, whichever comes to hand.</summary>
public sealed class RaidSkill(Skill skill) : PillageSkill(skill)
{
    protected override Stock Loot => Battle.Random.Percent() > 50 ? Stock.Silver : Stock.Iron;
}
