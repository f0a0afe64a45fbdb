using System.Diagnostics.CodeAnalysis;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>What beasts fight with, and everybody who has nothing else. It is never lost, and nobody sells it.</summary>
public sealed class BareHand : Weapon
{
    [SetsRequiredMembers]
    public BareHand() => (Id, Count) = (ItemIds.BareHand, 1);

    public override string Name => BattleTexts.BareHand;

    protected override IEnumerable<string> Describe() => [BattleTexts.BareHandDescription];
}
