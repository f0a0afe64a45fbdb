/*
 * Handles the fall of a unit of the Outcasts: it may raise the recorded peak power of that
 * faction, and then curses the last attacker. Speak decides whether either happens, and Strike
 * carries the curse out.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>One of the Unlit does not go without a word to whoever snuffed him.</summary>
internal sealed class UnlitCurse(BattleController battle)
{
    private const float Share = 0.6f;

    public void Speak(BattleUnit fallen)
    {
        if (fallen.Side.FactionName != FactionIds.Outcasts || battle.Script is { IsApart: true } || battle.Data.Kind is BattleKind.Challenge or BattleKind.ProfileDuel)
            return;

        // Needs a ranked unit felled by the hero's side; with no hero or no last attacker nothing
        // is recorded. The peak can rise but not sink.
        if (fallen.Unit.Rank > 0 && battle.HeroUnit is { } hero && fallen.LastAttacker?.IsAllyOf(hero) == true)
        {
            var standing = battle.Realm.Progress.Standings[FactionIds.Outcasts];
            standing.PeakPower = Math.Max(standing.PeakPower, fallen.Unit.Power);
        }

        if (fallen.LastAttacker is { IsDown: false } slayer && battle.Units.Count > 2)
            Strike(slayer, fallen);
    }

    private static void Strike(BattleUnit slayer, BattleUnit fallen)
    {
        slayer.ShowText(BattleTexts.UnlitCurse, TextTone.Damage);
        if (fallen.Unit.Gender == Gender.Woman)
        {
            slayer.AddAttack(-(int)(Share * fallen.Attack));
            slayer.AddDefence(-(int)(Share * fallen.Defence));
            slayer.AddAgility(-(int)(Share * fallen.Agility));
            slayer.AddSpirit(-(int)(Share * fallen.Spirit));
        }
        else
        {
            // No attacker is passed, so the blow belongs to nobody. With 500 maximum health it
            // carries 300.
            slayer.TakeHit(null, (int)(Share * fallen.MaxHp), source: HitSource.Splash, cause: BattleTexts.TheCurse);
        }
    }
}
