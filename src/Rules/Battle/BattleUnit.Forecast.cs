using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <content>What may be asked before it happens.</content>
public sealed partial class BattleUnit
{
    /// <summary>What a blow with this weapon will most likely do.</summary>
    public BlowForecast Foresee(Weapon weapon, BattleUnit target) => Foresee(weapon, MoveFor(weapon), target);

    /// <summary>What a blow without any art takes from somebody, with what the unit usually holds. A guard, or a gift that wears out, would help against one, and not against the next.</summary>
    public int ForeseePlain(BattleUnit target)
    {
        var (guard, getGiftBack) = (target.GuardMeter, target.Trait?.Remember());
        target.GuardMeter = 0;
        target.Trait?.WearOut();
        var loss = Rehearsal.Of(this, Carried.OfType<Weapon>().FirstOrDefault() ?? BareHand, PlainMove, target, RandomSource.Even).LossOf(target);
        target.GuardMeter = guard;
        getGiftBack?.Invoke();
        return loss;
    }

    /// <summary>For how many commands its next turn has room, as things stand.</summary>
    public int ForeseeCommands()
    {
        var points = ActionPoints;
        GatherPoints();
        var commands = ActionPoints / ActionCost;
        ActionPoints = points;
        return commands;
    }

    /// <summary>How many of its hit points the remedy would bring back.</summary>
    public int Foresee(Remedy remedy) => Battle.Turns.RoundsOutOfBreath > 0 ? 0 : HitResolver.Hobble(this, remedy.HealingFor(LostHp));

    /// <summary>Whether it would be good for anything now.</summary>
    public bool GainsBy(Remedy remedy) => remedy switch
    {
        { HealPercent: > 0 } => Foresee(remedy) > 0,
        { BringsFrenzy: true } => Status.Frenzy.Strength < remedy.Strength,
        _ => true,
    };

    /// <summary>Plain blows that it takes until an empty move is ready.</summary>
    internal int BlowsToFill(ActionSkill move) => (int)MathF.Ceiling((float)move.ChargeNeeded / ChargeGain(1));

    /// <summary>Remembers all that a blow can change about the unit. The answer makes it as it was.</summary>
    internal Action Remember()
    {
        var values = (attack, defence, agility, spirit, accuracy, penetration, critChance, critDamage);
        var state = (Unit.Hp, ActionPoints, GuardMeter, CloakCharge, HitTally, Weapon, Missed, IsPiercing, SkipsTemper);
        var last = (CurrentTarget, LastAttacker, LastAttackerSide);
        Action goBack = () =>
        {
            (attack, defence, agility, spirit, accuracy, penetration, critChance, critDamage) = values;
            (Unit.Hp, ActionPoints, GuardMeter, CloakCharge, HitTally, Weapon, Missed, IsPiercing, SkipsTemper) = state;
            (CurrentTarget, LastAttacker, LastAttackerSide) = last;
        };
        goBack += Status.Remember() + Trait?.Remember() + PlainMove.Remember();
        foreach (var skill in Moves.Concat<FieldSkill>(Slots))
            goBack += skill.Remember();

        return goBack;
    }

    private BlowForecast Foresee(Weapon weapon, ActionSkill move, BattleUnit target)
    {
        var blow = Rehearsal.Of(this, weapon, move, target, RandomSource.Even);
        var others = Battle.Units.Where(unit => unit != target && !unit.IsAllyOf(this) && blow.LossOf(unit) > 0);
        return new BlowForecast(move, blow.Chance * (100 - Status.MoveFailChance) / 100, blow.LossOf(target), blow.Strikes, others.ToDictionary(unit => unit, blow.LossOf))
        {
            IsEnough = blow.LossOf(target) >= target.Hp && FellsWhateverHappens(weapon, move, target),
            Answer = blow.LossOf(this),
            AnswerWith = blow.Blows.On(this).MaxBy(answer => answer.Damage)?.With,
            IsCritical = blow.IsCritical,
            StumbleChance = Status.MoveFailChance,
            Softeners = blow.Softeners,
            LuckySofteners = [.. Rehearsal.Of(this, weapon, move, target, RandomSource.Kind).Softeners.Where(what => what != BattleTexts.AGuard && !blow.Softeners.Contains(what))],
            SideEffect = blow.Promise,
            Graze = weapon.Kind == ItemKind.Bow ? Rehearsal.Of(this, weapon, move, target, RandomSource.Even, lands: false).LossOf(target) : 0,
        };
    }

    /// <summary>Strikes once for each way in which the dice can fall, for whoever reads that a blow is enough relies on it.</summary>
    private bool FellsWhateverHappens(Weapon weapon, ActionSkill move, BattleUnit target)
    {
        const int MostDraws = 8;
        for (uint luck = 0, ways = 1; luck < ways; luck++)
        {
            var dice = RandomSource.Loaded(luck);
            if (Rehearsal.Of(this, weapon, move, target, dice).LossOf(target) < target.Hp)
                return false;

            ways = Math.Max(ways, 1u << Math.Min(dice.Draws, MostDraws));
        }

        return true;
    }
}
