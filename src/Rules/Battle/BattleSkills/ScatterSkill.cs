/*
 * Throws nearby foes to random free spots in odd rounds and hurts them where they land.
 * OnOwnTurnStart calls Throw for each, and FlyTo calls Land back when a flight is over. The count
 * in inFlight ties them together: the turn is held open until the last foe has landed, and Land
 * then ends it. AdjustDamageTaken works apart from this, in every round.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// In odd rounds its bearer spends the turn on throwing everyone nearby across the field. At all times blows
/// from afar come in weaker.
/// </summary>
public sealed class ScatterSkill(Skill skill) : BattleSkill(skill)
{
    private int inFlight;

    public override void OnOwnTurnStart()
    {
        if (!IsOddRound)
            return;

        foreach (var enemy in Enemies.Where(IsNear))
            Throw(enemy);

        // With nobody near or no free spot, the bearer keeps its points and its turn goes on as
        // usual.
        if (inFlight == 0)
            return;

        ShowName();
        ShowEffect(Bearer, BattleEffect.Scatters);
        Bearer.AddActionPoints(-Bearer.ActionPoints);
    }

    public override int AdjustDamageTaken(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        // At distance 200 and FractionA 0.2, 40 percent is taken off; the cap at 1 keeps far blows
        // from turning negative.
        return hit.Attacker is { } attacker
            ? (int)(damage * (1 - Math.Min(1, Bearer.DistanceTo(attacker) / 100 * FractionA)))
            : damage;
    }

    private bool IsNear(BattleUnit unit) =>
        unit.Area is { } area && (area == Bearer.Area || Bearer.Area!.Neighbours.Contains(area));

    /// <summary>Nobody is thrown when there is nowhere to land.</summary>
    private void Throw(BattleUnit enemy)
    {
        var free = Battle.Areas.SelectMany(area => area.Spots).Where(spot => spot.IsFree).ToArray();
        if (Battle.Random.Pick(free) is not { } spot)
            return;

        // Defence and the number of foes are fixed at the throw, so what changes during the flight
        // doesn't alter the damage.
        var defence = Bearer.Defence;
        var enemies = Enemies.Count;
        inFlight++;
        Bearer.MayEndTurn = false;
        enemy.FlyTo(spot.Area, spot, () => Land(enemy, defence, enemies));
    }

    private void Land(BattleUnit enemy, int defence, int enemies)
    {
        inFlight--;
        ShowEffect(enemy, BattleEffect.Landed);
        var damage = (int)(enemy.DistanceTo(Bearer) * defence / enemies / AmountA);
        enemy.TakeHit(Bearer, damage, source: HitSource.Splash, skill: this);

        var loss = (int)(FractionC * defence);
        enemy.AddAgility(-loss);
        enemy.AddSpirit(-loss);

        // Only the last one to land may release the turn.
        if (inFlight > 0)
            return;

        Bearer.MayEndTurn = true;
        Bearer.EndAction();
    }
}
