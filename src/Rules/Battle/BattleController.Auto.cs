using Mistvale.Texts;

namespace Mistvale.Battle;

/// <content>The hero left to himself.</content>
public sealed partial class BattleController
{
    /// <summary>Lets the hero fight alone, or takes over again. Works in the middle of anything.</summary>
    public void SetAuto(bool on)
    {
        if (HeroUnit is not { } hero)
            return;

        if (hero.IsChannelling)
        {
            if (!on)
                Realm.Prompts.Confirm(BattleTexts.StopClaimingQuestion, () => hero.SetChannelling(false));

            return;
        }

        if (on && IsFieldClear)
            return;

        var waited = AwaitsCommand;
        hero.Ai.AutoPlay = on;
        if (on && waited)
            hero.Ai.TakeTurn();
    }
}
