using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// A blow in thought. It is struck by the same rules as any other, but nobody sees it, its dice always fall alike, and
/// when it is over everybody is as he was.
/// </summary>
internal sealed class Rehearsal
{
    private readonly BattleUnit target;
    private readonly bool lands;
    private Hit? aimed;
    private float chance = 1;

    private Rehearsal(BattleUnit target, RandomSource dice, bool lands)
    {
        (this.target, this.lands, Dice) = (target, lands, dice);
        Blows = new BlowLog(target.Battle);
    }

    public RandomSource Dice { get; }

    /// <summary>Who would lose how much.</summary>
    public BlowLog Blows { get; }

    /// <summary>That the first strike finds the target, in percent.</summary>
    public int Chance => Math.Min(100, (int)MathF.Round(chance * 100));

    /// <summary>Strikes at most, this one included; 0 where nobody can say.</summary>
    public int Strikes { get; private set; }

    public bool IsCritical { get; private set; }

    /// <summary>What the weapon does besides.</summary>
    public string? Promise { get; private set; }

    /// <summary>What of the target's took something off the blow.</summary>
    public HashSet<string> Softeners { get; } = [];

    /// <summary>The first strike of a move with that weapon, on the spot.</summary>
    /// <param name="attacker">Who strikes.</param>
    /// <param name="weapon">What he would take in his hand.</param>
    /// <param name="move">What he would do with it.</param>
    /// <param name="target">Whom it is meant for.</param>
    /// <param name="dice">How luck has it.</param>
    /// <param name="lands">Whether it finds whoever it is aimed at.</param>
    /// <param name="isWhole">All of its strikes, and each finds the target unhurt.</param>
    public static Rehearsal Of(BattleUnit attacker, Weapon weapon, ActionSkill move, BattleUnit target, RandomSource dice, bool lands = true, bool isWhole = false)
    {
        var battle = attacker.Battle;
        var rehearsal = new Rehearsal(target, dice, lands);
        Action[] waysBack = [.. battle.Units.Select(unit => unit.Remember())];
        battle.Rehearsal = rehearsal;
        try
        {
            // What is thrown in thought still lies in the bag.
            attacker.Weapon = weapon is ThrownWeapon ? (Weapon)weapon.Copy(weapon.Count - 1) : weapon;
            rehearsal.Play(UnitAction.Of(move.Skill.Style == FightingStyle.Palm ? FightingStyle.Palm : weapon.Style, attacker)!, move, isWhole);
        }
        finally
        {
            foreach (var goBack in waysBack)
                goBack();

            battle.Rehearsal = null;
        }

        return rehearsal;
    }

    /// <summary>All that the attacker's strike takes from somebody.</summary>
    public int LossOf(BattleUnit unit) => Blows.On(unit).Sum(blow => blow.Damage);

    internal void Soften(BattleUnit struck, string what)
    {
        if (struck == target)
            Softeners.Add(what);
    }

    /// <summary>Somebody rolls whether a blow lands. Whoever evades in two ways rolls twice.</summary>
    internal bool Lands(Hit hit, int percent)
    {
        if (hit.Target == target && (aimed is null || ReferenceEquals(aimed, hit)))
        {
            aimed = hit;
            chance *= Math.Min(1, (percent + 1) / 100f);
        }

        return lands;
    }

    private void Play(UnitAction action, ActionSkill move, bool isWhole)
    {
        action.Begin(move, target);
        (Strikes, Promise) = (move.MostStrikes, action.Promise);
        if (isWhole && move.HitsPerTarget > 0)
            target.HitTally = 1;

        action.StrikeOnce();
        IsCritical = action.IsCritical;
        while (isWhole && action.StrikeAgain(target))
        {
        }

        action.GiveBack();
    }
}
