using Mistvale.Texts;

namespace Mistvale.Battle;

/// <content>What a watcher may ask before it happens.</content>
public sealed partial class BattleController
{
    /// <summary>Who still has a turn in this round, whoever has it now first. Doors and stones act in passing.</summary>
    public IEnumerable<BattleUnit> TurnsLeft => TurnOrder
        .Where(unit => unit == ActingUnit || !unit.ActedThisRound)
        .OrderByDescending(unit => unit == ActingUnit);

    /// <summary>One whole round, as quick as everybody is now.</summary>
    public IEnumerable<BattleUnit> TurnOrder =>
        Units.Where(unit => !unit.IsDown && !unit.Unit.IsObject).OrderByDescending(unit => unit.Agility);

    /// <summary>Opponents who have not entered yet.</summary>
    public int FoesWaiting => HeroUnit is not { } hero ? 0 : Sides.Where(side => side != hero.Side && side.SideTag != hero.SideTag).Sum(side => side.Reserve.Count);

    /// <summary>Why the hero can't look after his things now; none when he can.</summary>
    public string? WhyNoPause => HeroUnit is not { } hero || HasEnded
        ? null
        : Script is { ShutsBelongings: true } ? BattleTexts.BelongingsShut
        : hero.Ai.AutoPlay ? BattleTexts.NoPauseInAuto
        : hero.IsBusy ? VisitTexts.HeroIsBusy
        : null;
}
