using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Puts on every foe's Defence, strikes them all, and returns the coats.</summary>
public sealed class BorrowedEveryonesCoat(Skill skill) : ActionSkill(skill)
{
    private readonly Dictionary<BattleUnit, int> coats = [];

    public override void OnBegin()
    {
        foreach (var enemy in Enemies)
        {
            var coat = Share(FractionA, enemy.Defence);
            coats[enemy] = coat;
            enemy.AddDefence(-coat);
            Bearer.AddAttack(coat);
        }
    }

    public override int Strike() => StrikeAll();

    public override void BeforeHit(BattleUnit unit)
    {
        if (unit.Defence < Bearer.Defence)
            Action.HitMode = HitMode.Pierced;
    }

    public override void GiveBack()
    {
        foreach (var (owner, coat) in coats)
        {
            owner.AddDefence(coat);
            Bearer.AddAttack(-coat);
        }

        coats.Clear();
        if (Bearer.Attack < Bearer.BaseAttack)
            Bearer.AddAttack(Bearer.BaseAttack - Bearer.Attack);
    }
}
