using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The hero left to himself, and when he hands his turn back.</summary>
public sealed class Auto(BattleController battle)
{
    /// <summary>Below this share of his health he would rather not be alone with it.</summary>
    private const float TimeToCall = 1 / 3f;

    /// <summary>Seconds until what just hit him has been read.</summary>
    private const float TimeToBreathe = 0.8f;

    private bool hasCalled;
    private bool hasFoundJar;

    /// <summary>The player leaves this fight to the hero.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Lets the hero fight alone, or takes over again. Works in the middle of anything.</summary>
    public void Set(bool on)
    {
        if (battle.HeroUnit is not { IsDown: false } hero)
            return;

        if (hero.Claim.IsOn)
        {
            if (!on)
                battle.Realm.Prompts.Confirm(BattleTexts.StopClaimingQuestion, () => hero.Claim.End());

            return;
        }

        if (on && battle.IsFieldClear)
            return;

        var waited = battle.AwaitsCommand;
        hero.Ai.AutoPlay = IsOn = on;
        if (on && waited)
            hero.Ai.TakeTurn();
    }

    /// <summary>Another fight: he may hand his turn back again.</summary>
    internal void BeginFight() => hasCalled = hasFoundJar = false;

    /// <summary>Nobody is left to fight. Whoever claims the place goes on with that.</summary>
    internal void Rest(BattleUnit hero)
    {
        hero.Ai.AutoPlay = hero.Claim.IsOn;
        IsOn = false;
    }

    /// <summary>It is his turn, and there may be something that the player should decide.</summary>
    internal void ConsiderHandingBack(BattleUnit hero)
    {
        if (hero.Claim.IsOn)
            return;

        FindTheJar(hero);
        CallForHelp(hero);
    }

    /// <summary>
    /// A jar has more time than anybody: whoever strikes at it all day should have decided to. The hero says once a fight
    /// that it is all that is left.
    /// </summary>
    private void FindTheJar(BattleUnit hero)
    {
        if (hasFoundJar || !battle.Field.IsOnlyAJarLeft)
            return;

        hasFoundJar = true;
        HandBack(hero);
        battle.Tell(new BattleEvent.UnitSpoke(hero, battle.Realm.Wording.OneOf(BattleTexts.OnlyAJar)));
    }

    /// <summary>Once a fight he calls, while there is still something to decide.</summary>
    private void CallForHelp(BattleUnit hero)
    {
        if (hasCalled || !IsOn || hero.HpRatio >= TimeToCall || battle.IsFieldClear)
            return;

        hasCalled = true;
        HandBack(hero);
        Call(hero, BattleTexts.CallsForHelp);
    }

    private void Call(BattleUnit hero, string words)
    {
        var said = battle.Realm.Wording.OneOf(words);
        battle.Tell(new BattleEvent.HeroCalled(hero));
        battle.Clock.After(TimeToBreathe, () => battle.Tell(new BattleEvent.UnitSpoke(hero, said)));
    }

    private void HandBack(BattleUnit hero) => hero.Ai.AutoPlay = IsOn = false;
}
