using System.Numerics;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// Something that a watcher of the battle will want to see. The rules go on without an answer; where a
/// unit or a missile is at the moment stands in its own position.
/// </summary>
public abstract record BattleEvent
{
    public sealed record RoundStarted(int Round) : BattleEvent;

    public sealed record TurnStarted(BattleUnit Unit) : BattleEvent;

    /// <summary>The hero waits for the player's command; it comes again after each action that leaves points.</summary>
    public sealed record CommandAwaited(BattleUnit Hero) : BattleEvent;

    /// <summary>The hero was left to himself, and hands the turn back before it is too late.</summary>
    public sealed record HeroCalled(BattleUnit Hero) : BattleEvent;

    public sealed record TurnEnded(BattleUnit? Unit) : BattleEvent;

    /// <summary>Drops in from above, or simply stands there.</summary>
    public sealed record UnitEntered(BattleUnit Unit, bool IsAnimated) : BattleEvent;

    public sealed record UnitFell(BattleUnit Unit) : BattleEvent;

    /// <summary>Left the field without a fall.</summary>
    public sealed record UnitWithdrawn(BattleUnit Unit) : BattleEvent;

    /// <summary>Leaps to its new home position, which takes <see cref="BattleClock.JumpSeconds"/>.</summary>
    public sealed record UnitJumped(BattleUnit Unit, Vector2 From) : BattleEvent;

    /// <summary>A move or another skill is named over its bearer.</summary>
    public sealed record SkillNamed(BattleUnit Unit, Skill Skill) : BattleEvent;

    /// <summary>Somebody lifts a hand against somebody: what the last blow did has been seen by now.</summary>
    public sealed record BlowBegan(BattleUnit Attacker, BattleUnit Target) : BattleEvent;

    public sealed record MissileLaunched(BattleUnit Unit, Missile Missile) : BattleEvent;

    /// <summary>A blow of this style did damage. Mauls come down whether they hurt or not; their side blow is the weaker picture.</summary>
    public sealed record BlowLanded(BattleUnit Attacker, BattleUnit Target, FightingStyle Style, bool IsSideBlow = false) : BattleEvent;

    /// <summary>The target was not there when the blow arrived.</summary>
    public sealed record Dodged(BattleUnit Attacker, BattleUnit Target) : BattleEvent;

    /// <summary>A number over the unit: lost points are negative, 0 is a blow that did nothing.</summary>
    public sealed record HpChanged(BattleUnit Unit, int Amount, bool IsPierced = false, bool IsCritical = false) : BattleEvent;

    /// <summary>A short line that rises over the unit.</summary>
    public sealed record TextRisen(BattleUnit Unit, string Text, TextTone Tone) : BattleEvent;

    public sealed record EffectShown(BattleUnit Unit, BattleEffect Effect) : BattleEvent;

    /// <summary>With this blow the hero has reached another level, or several.</summary>
    public sealed record HeroRose(BattleUnit Hero, int Levels) : BattleEvent;

    /// <summary>The unit says something, for some two seconds.</summary>
    public sealed record UnitSpoke(BattleUnit Unit, string Text) : BattleEvent;

    /// <summary>Something came into the hero's hands: he looked for it, or somebody dropped it.</summary>
    public sealed record Found(Portion What) : BattleEvent;

    /// <summary>He looked in vain, and has something to say about it.</summary>
    public sealed record FoundNothing(string Remark) : BattleEvent;

    /// <summary>A foe has helped himself to the hero's stores.</summary>
    public sealed record Stolen(BattleUnit Thief, Portion What) : BattleEvent;

    /// <summary>A line for the battle's log.</summary>
    public sealed record Logged(string Text) : BattleEvent;

    /// <summary>The sides changed: who is there, who is whose ally, whether anybody opposes the hero.</summary>
    public sealed record SidesChanged : BattleEvent;

    /// <summary>The guided battle shows this hint; 0 hides them all.</summary>
    public sealed record HintShown(int Hint) : BattleEvent;

    /// <summary>The fight goes on, but what it was about is settled and will not be fought for again.</summary>
    public sealed record StakeWon : BattleEvent;

    /// <summary>
    /// A fight is decided with this blow. For a second nobody moves; then <see cref="FightDecided"/> tells how it ended.
    /// </summary>
    public sealed record LastBlowFell(bool IsWon) : BattleEvent;

    /// <summary>Victory or defeat, with all that there is to tell. What a watcher opens now holds back the talk that follows.</summary>
    public sealed record FightDecided(Outcome Outcome) : BattleEvent;

    /// <summary>Lost, left, or else won; a visit without a fight is over as well.</summary>
    public sealed record Ended(bool IsLost, bool IsLeft) : BattleEvent;
}
