using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Who comes, who falls, and whether anybody is left to fight.</summary>
public sealed partial class BattleController
{
    private const float CurseShare = 0.6f;

    /// <summary>Factions of which a side was wiped out.</summary>
    public IReadOnlyCollection<string> BeatenFactions => fight.BeatenFactions;

    /// <summary>Puts the hero back into the battle, in front of those who wait.</summary>
    public void ReviveHero()
    {
        HeroUnit = null;
        if (!Sides.Contains(HeroSide))
            Sides.Insert(1, HeroSide);

        HeroSide.AddToReserve(Realm.Hero, 0);
        HasEnded = false;
        DeployHero();
    }

    /// <summary>Heals him and forgets what the fight did to him.</summary>
    public void RestoreHero()
    {
        HeroUnit?.ClearChanges();
        HeroUnit?.Status.ClearNegative();
        Realm.Hero.HealFraction(1);
    }

    /// <summary>
    /// Is anybody left to fight? When nobody is, the hero's allies rest and he walks the place freely. In the moment of a
    /// victory they still stand beside him.
    /// </summary>
    public void CheckFieldClear()
    {
        if (HeroUnit is not null && IsFightOpen && fight.Spoils is null)
        {
            fight.Spoils = new Spoils(Realm);
            fight.QuietRounds = Round - 1;
            fight.LastFall = Round;
            fight.HasCalled = fight.HasFoundJar = false;
            HeroUnit.Unit.FactionTrait?.Refill();
        }

        if (HeroUnit is { IsDown: false } hero && IsFieldClear && !fight.HasFallen && !IsConcluding && Script is not { KeepsAllies: true })
        {
            hero.Side.RecallAllies(hero);
            hero.Ai.AutoPlay = hero.IsClaiming;
            fight.IsLeftAlone = false;
            foreach (var token in Tokens)
                token.StepAside();
        }

        Tell(new BattleEvent.SidesChanged());
    }

    internal void Enter(BattleUnit unit, bool animate)
    {
        Units.Add(unit);
        if (animate)
        {
            fight.Arriving++;
            Clock.After(BattleClock.EntrySeconds, () => fight.Arriving--);
        }

        Tell(new BattleEvent.UnitEntered(unit, animate));
        Script?.OnUnitPlaced(unit);
        if (!unit.IsHero)
            CheckFieldClear();
    }

    internal void UnitFallen(BattleUnit unit)
    {
        Tell(new BattleEvent.UnitFell(unit));
        fight.LastFall = Round;
        if (unit.Side is { IsBeaten: true, FactionName: { } faction })
            fight.BeatenFactions.Add(faction);
        if (unit.Side.IsBeaten && unit.Side != CrowdSide && Script is { RemovesBeatenSides: true })
            Sides.Remove(unit.Side);

        Curse(unit);
        fight.HasFallen |= !unit.IsHero;
        CheckFieldClear();
        Script?.OnUnitFallen(unit);
    }

    /// <summary>Whatever ends the battle meanwhile waits until all who fell together have gone.</summary>
    private void RemoveFallen()
    {
        fight.IsClearingUp = true;
        fight.LastWords.AddRange(Realm.Settle(() =>
        {
            // The last breath of one may fell another whose side was cleared already.
            var hasAnybodyGone = true;
            while (hasAnybodyGone)
            {
                hasAnybodyGone = false;
                foreach (var side in Sides.AsEnumerable().Reverse().ToArray())
                    hasAnybodyGone |= side.RemoveFallen();
            }
        }));
        fight.IsClearingUp = false;
        if (fight.WayOut is not { } way)
            return;

        fight.WayOut = null;
        PatientNotice[] words = [.. fight.LastWords];
        fight.LastWords.Clear();
        EndBattle(way);
        foreach (var word in words)
            Realm.Prompts.Tip(word.Text, word.Closed);
    }

    /// <summary>One of the Unlit does not go without a word to whoever snuffed him.</summary>
    private void Curse(BattleUnit fallen)
    {
        if (fallen.Side.FactionName != FactionIds.Outcasts || Script is { IsApart: true } || Data.Kind is BattleKind.Challenge or BattleKind.ProfileDuel)
            return;

        if (fallen.Unit.Rank > 0 && HeroUnit is { } hero && fallen.LastAttacker?.IsAllyOf(hero) == true)
        {
            var standing = Realm.Progress.Standings[FactionIds.Outcasts];
            standing.PeakPower = Math.Max(standing.PeakPower, fallen.Unit.Power);
        }

        if (fallen.LastAttacker is not { IsDown: false } slayer || Units.Count <= 2)
            return;

        slayer.ShowText(BattleTexts.UnlitCurse, TextTone.Damage);
        if (fallen.Unit.Gender == Gender.Woman)
        {
            slayer.AddAttack(-(int)(CurseShare * fallen.Attack));
            slayer.AddDefence(-(int)(CurseShare * fallen.Defence));
            slayer.AddAgility(-(int)(CurseShare * fallen.Agility));
            slayer.AddSpirit(-(int)(CurseShare * fallen.Spirit));
        }
        else
        {
            slayer.TakeHit(null, (int)(CurseShare * fallen.MaxHp), source: HitSource.Splash, cause: BattleTexts.TheCurse);
        }
    }
}
