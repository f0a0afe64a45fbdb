using Mistvale.Texts;

namespace Mistvale.Battle;

/// <content>The hero left to himself.</content>
public sealed partial class BattleController
{
    /// <summary>Below this share of his health he would rather not be alone with it.</summary>
    private const float TimeToCall = 1 / 3f;

    /// <summary>Seconds until what just hit him has been read.</summary>
    private const float TimeToBreathe = 0.8f;

    /// <summary>The player leaves this fight to the hero.</summary>
    public bool IsLeftAlone => fight.IsLeftAlone;

    /// <summary>Lets the hero fight alone, or takes over again. Works in the middle of anything.</summary>
    public void SetAuto(bool on)
    {
        if (HeroUnit is not { IsDown: false } hero)
            return;

        if (hero.Claim.IsOn)
        {
            if (!on)
                Realm.Prompts.Confirm(BattleTexts.StopClaimingQuestion, () => hero.Claim.End());

            return;
        }

        if (on && IsFieldClear)
            return;

        var waited = AwaitsCommand;
        hero.Ai.AutoPlay = fight.IsLeftAlone = on;
        if (on && waited)
            hero.Ai.TakeTurn();
    }

    /// <summary>Who fights on has nobody left before him but a jar.</summary>
    internal bool IsOnlyAJarLeft => HeroUnit is { } hero
        && FoesWaiting == 0
        && Script is not { HasMoreToCome: true }
        && Units.Exists(unit => unit.IsTreasureBearer)
        && Units.TrueForAll(unit => unit.IsTreasureBearer || unit.IsAllyOf(hero));

    /// <summary>
    /// A jar has more time than anybody: whoever strikes at it all day should have decided to. The hero says once that it
    /// is all that is left, and takes his turn back.
    /// </summary>
    private void FindTheJar(BattleUnit hero)
    {
        if (fight.HasFoundJar || hero.Claim.IsOn || !IsOnlyAJarLeft)
            return;

        fight.HasFoundJar = true;
        hero.Ai.AutoPlay = fight.IsLeftAlone = false;
        Tell(new BattleEvent.UnitSpoke(hero, BattleTexts.OnlyAJar));
    }

    /// <summary>
    /// A task was done in the middle of the fight: the scroll says it again. With a step of the story he has what he came
    /// for, and whoever was left alone takes his turn back: the others needn't fall for it, and neither need he.
    /// </summary>
    public void NoteDone(string done, bool isStory)
    {
        Ending.NoteResult(done);
        if (!isStory || !fight.IsLeftAlone || HeroUnit is not { IsDown: false, Claim.IsOn: false } hero)
            return;

        hero.Ai.AutoPlay = fight.IsLeftAlone = false;
        Call(hero, BattleTexts.HasWhatHeCameFor);
    }

    /// <summary>Once a fight a hero who was left alone hands his turn back, while there is still something to decide.</summary>
    private void CallForHelp(BattleUnit hero)
    {
        if (fight.HasCalled || !fight.IsLeftAlone || hero.Claim.IsOn || hero.HpRatio >= TimeToCall || IsFieldClear)
            return;

        fight.HasCalled = true;
        hero.Ai.AutoPlay = fight.IsLeftAlone = false;
        Call(hero, BattleTexts.CallsForHelp);
    }

    private void Call(BattleUnit hero, string words)
    {
        Tell(new BattleEvent.HeroCalled(hero));
        Clock.After(TimeToBreathe, () => Tell(new BattleEvent.UnitSpoke(hero, words)));
    }
}
