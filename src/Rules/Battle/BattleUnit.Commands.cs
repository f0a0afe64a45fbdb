using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <content>What the player may tell the hero to do with what he carries, and whom that reaches.</content>
public sealed partial class BattleUnit
{
    private const int EndlessReach = 500;

    /// <summary>Strikes opponents wherever they stand.</summary>
    public bool HasEndlessReach => Unit.Reach > EndlessReach;

    /// <summary>Why the player can't look after its things now; none when he can.</summary>
    public string? WhyNoPause => Battle.HasEnded ? null
        : Battle.Script is { ShutsBelongings: true } ? BattleTexts.BelongingsShut
        : Ai.AutoPlay ? BattleTexts.NoPauseInAuto
        : IsBusy ? VisitTexts.HeroIsBusy
        : null;

    /// <summary>The style of the weapon in hand, or of the first one carried.</summary>
    public FightingStyle HeldStyle => (Weapon ?? Carried.Find(static item => item is Weapon) as Weapon) is { } weapon ? weapon.Style : FightingStyle.Hand;

    /// <summary>Whether the item reaches that unit: weapons opponents, remedies one's own side nearby.</summary>
    public bool CanUseOn(Item item, BattleUnit target) => item switch
    {
        Weapon weapon => !target.IsAllyOf(this) && !target.IsDown && Reaches(weapon, target),
        Remedy => Battle.RemediesAllowed && target.IsAllyOf(this) && (target == this || UnitsInNeighbourAreas.Contains(target)),
        _ => false,
    };

    public bool UseOn(Item item, BattleUnit target) => item switch
    {
        _ when !CanUseOn(item, target) => false,
        Weapon weapon => StartAction(target, weapon),
        Remedy remedy => target.GainsBy(remedy) && UseRemedy(remedy, target),
        _ => false,
    };

    /// <summary>The move that the next blow with this weapon will use.</summary>
    public ActionSkill MoveFor(Weapon weapon) => ChooseMove(weapon.Style);

    /// <summary>Areas with room from which a close weapon reaches that unit.</summary>
    public IEnumerable<BattleArea> AreasBeside(BattleUnit target) =>
        Battle.Areas.Where(area => !area.IsFull && (area == target.Area || area.Neighbours.Contains(target.Area)));

    private bool Reaches(Weapon weapon, BattleUnit target) =>
        HasEndlessReach || weapon.Kind is ItemKind.Bow or ItemKind.Thrown || UnitsInNeighbourAreas.Contains(target);
}
