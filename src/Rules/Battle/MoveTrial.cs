using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What a move does in the hero's hand to somebody with the same attributes as he, before he ever learns it.</summary>
/// <param name="Weapon">What he would use it with: what he draws first, or else the first thing in his bag that goes with it.</param>
/// <param name="Damage">All of its strikes together, if they hit.</param>
/// <param name="PlainDamage">A plain blow with the same weapon.</param>
/// <param name="BlowsToFill">Plain blows until it is ready.</param>
public sealed record MoveTrial(Weapon Weapon, int Damage, int PlainDamage, int BlowsToFill)
{
    internal static MoveTrial? Of(BattleController battle, Skill skill) => battle.OnAnEmptyField(() =>
    {
        battle.Field.FormSides([[]], []);
        var other = new Unit { Id = "", TemplateId = "" };
        other.SetCoreStats(battle.Realm.Hero.Stats);
        var (striker, struck) = (new BattleUnit(battle, battle.Realm.Hero, battle.HeroSide), new BattleUnit(battle, other, battle.CrowdSide));
        struck.Carried.Clear();
        (striker.SideTag, struck.SideTag) = ("one", "other");
        striker.Unit.Hp = striker.MaxHp;
        battle.Field.HeroUnit = striker;
        battle.Units.AddRange([striker, struck]);

        var move = MoveTable.Make(skill);
        move.BindTo(striker);
        var drawn = new HeroSkills(battle.Realm).InHand;
        var weapon = striker.Carried.OfType<Weapon>().OrderBy(weapon => weapon != drawn).FirstOrDefault(weapon => move.Fits(weapon.Style));
        return weapon is null ? null : new MoveTrial(weapon, DamageOf(move), DamageOf(striker.PlainMove), striker.BlowsToFill(move));

        int DamageOf(ActionSkill way) => BlowForecast.About(Rehearsal.Of(striker, weapon, way, struck, RandomSource.Even, isWhole: true).LossOf(struck));
    });
}
