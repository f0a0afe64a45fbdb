using System.Numerics;

namespace Mistvale.Battle;

/// <summary>One attack being carried out: approach, strike, bounce off, missile, way home. Each fighting style has its own.</summary>
public abstract class UnitAction(BattleUnit owner)
{
    public BattleUnit Owner => owner;

    /// <summary>Whom the next strike is for; a chain may change it.</summary>
    public BattleUnit Target { get; set; } = null!;

    public BattleUnit FirstTarget { get; private set; } = null!;

    public ActionSkill Skill { get; private set; } = null!;

    /// <summary>The missile in flight; none for those who run up themselves.</summary>
    public Missile? Missile { get; protected set; }

    public Vector2 Destination { get; set; }

    public void Start(ActionSkill skill, BattleUnit target) => throw new NotImplementedException();

    /// <summary>One fixed step of the clock.</summary>
    public void Tick() => throw new NotImplementedException();

    /// <summary>Breaks off and gives back what the run had lent.</summary>
    public void Cancel() => throw new NotImplementedException();
}
