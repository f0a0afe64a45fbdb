using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// A skill that acts by itself. Each hook below is a moment of the battle; a skill overrides those
/// that it waits for. The temper is served before the habit and hands its result on.
/// </summary>
public class BattleSkill(Skill skill) : FieldSkill(skill)
{
    /// <summary>The bearer strikes; before the other may dodge. Answers the damage that goes on.</summary>
    public virtual int AdjustDamageDealt(Hit hit, int damage) => damage;

    /// <summary>The bearer is struck and did not dodge. Answers the damage that goes on.</summary>
    public virtual int AdjustDamageTaken(Hit hit, int damage) => damage;

    /// <summary>Any change of the bearer's hit points, lost ones being negative. Answers what is left of it.</summary>
    public virtual int FilterHpChange(int amount) => amount;

    /// <summary>The bearer's blow did damage.</summary>
    public virtual void AfterDamageDealt(Hit hit, int damage)
    {
    }

    /// <summary>A blow with an attacker did damage to the bearer.</summary>
    public virtual void AfterDamageTaken(Hit hit, int damage)
    {
    }

    /// <summary>The turn of any unit begins, the bearer's own included.</summary>
    public virtual void OnTurnStart(BattleUnit starter)
    {
    }

    /// <summary>The bearer's own turn begins.</summary>
    public virtual void OnOwnTurnStart()
    {
    }

    /// <summary>The bearer's whole turn is over, however often it acted.</summary>
    public virtual void OnOwnTurnEnd()
    {
    }

    /// <summary>The bearer lifts a hand, whatever weapon is in it.</summary>
    public virtual void BeforeAction()
    {
    }

    /// <summary>What the bearer adds to its chance of a perfect blow.</summary>
    public virtual int CriticalBonus => 0;

    /// <summary>Whoever trades plain blows with the bearer learns nothing from this one.</summary>
    public virtual bool KeepsOthersFromCharging() => false;

    /// <summary>Something is about to ail the bearer, or to drive it. Answers the strength that is left.</summary>
    public virtual int FilterAilment(StatusKind kind, int strength) => strength;

    /// <summary>Somebody else on the field was wounded.</summary>
    public virtual void OnOtherWounded(int damage)
    {
    }

    /// <summary>Poison has bitten a foe.</summary>
    public virtual void OnFoePoisoned(int loss)
    {
    }

    /// <summary>The bearer is taken off the field.</summary>
    public virtual void OnDefeated(BattleUnit? lastAttacker)
    {
    }

    protected bool IsBearersTurn => Battle.ActingUnit == Bearer;

    /// <summary>Moves up to this much of each attribute from a foe to the bearer.</summary>
    protected void TakeAttributes(BattleUnit from, int most)
    {
        Take(from.Defence, from.AddDefence, Bearer.AddDefence);
        Take(from.Attack, from.AddAttack, Bearer.AddAttack);
        Take(from.Agility, from.AddAgility, Bearer.AddAgility);
        Take(from.Spirit, from.AddSpirit, Bearer.AddSpirit);

        void Take(int there, Action<int> lose, Action<int> gain)
        {
            var taken = Math.Min(most, there);
            lose(-taken);
            gain(taken);
        }
    }

    /// <summary>Tells the player that this skill just acted.</summary>
    protected void ShowName() => Battle.Tell(new BattleEvent.SkillNamed(Bearer, Skill));

    /// <summary>A line that rises from a unit, in the colour of skills.</summary>
    protected static void ShowNotice(BattleUnit unit, string text) => unit.ShowText(text, TextTone.Skill);

    protected void ShowEffect(BattleUnit unit, BattleEffect effect) => Battle.Tell(new BattleEvent.EffectShown(unit, effect));
}
