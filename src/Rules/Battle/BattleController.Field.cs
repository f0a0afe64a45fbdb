namespace Mistvale.Battle;

/// <summary>Who comes, who falls, and whether anybody is left to fight.</summary>
public sealed partial class BattleController
{
    /// <summary>Factions of which a side was wiped out.</summary>
    public IReadOnlyCollection<string> BeatenFactions => fight.BeatenFactions;

    /// <summary>Puts the hero back into the battle, in front of those who wait.</summary>
    public void ReviveHero()
    {
        HeroUnit = null;
        if (!Sides.Contains(HeroSide))
            Sides.Insert(1, HeroSide);

        HeroSide.AddToReserve(Realm.Hero, 0);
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
        if (HeroUnit is not null && Ending.BeginToCount())
        {
            fight.QuietRounds = Round - 1;
            fight.LastFall = Round;
            fight.HasCalled = fight.HasFoundJar = false;
            HeroUnit.Unit.FactionTrait?.Refill();
        }

        if (HeroUnit is { IsDown: false } hero && IsFieldClear && !Ending.HasAnybodyFallen && !IsConcluding && Script is not { KeepsAllies: true })
        {
            hero.Side.RecallAllies(hero);
            hero.Ai.AutoPlay = hero.Claim.IsOn;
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

        new UnlitCurse(this).Speak(unit);
        Ending.NoteFall(unit);
        CheckFieldClear();
        Script?.OnUnitFallen(unit);
    }

    /// <summary>Takes all who are down off the field, the last side first.</summary>
    internal void RemoveFallen()
    {
        // The last breath of one may fell another whose side was cleared already.
        var hasAnybodyGone = true;
        while (hasAnybodyGone)
        {
            hasAnybodyGone = false;
            foreach (var side in Sides.AsEnumerable().Reverse().ToArray())
                hasAnybodyGone |= side.RemoveFallen();
        }
    }
}
