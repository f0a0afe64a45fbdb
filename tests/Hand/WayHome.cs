using Mistvale.Core;
using Mistvale.Screens;
using Mistvale.Texts;

namespace Mistvale.Hand;

/// <summary>Escape, Auto and Leave lead from everywhere back to the free map; an answer here and there helps.</summary>
public sealed class WayHome(Sitting sitting, RandomSource dice, Action<string> note)
{
    private const int MostSteps = 1500;

    // Whoever says no so often tries another answer.
    private const int StepsOfHabit = 12;
    private const float SecondsInFight = 3;

    // Whoever is lost goes round in circles, and what was done before that matters more.
    private const int StepsTold = 10;

    private int stepsTold;

    private StageDriver Player => sitting.Player;

    private Stage Stage => Player.Stage;

    /// <summary>Rounds after which he would rather leave. Two who heal faster than they strike go on for ever.</summary>
    public int Patience { get; init; } = 150;

    public void Go()
    {
        for (var step = 0; step < MostSteps; step++)
        {
            // What comes up by itself has a moment to do so.
            if (sitting.IsFree)
                Player.Wait(.7f);
            if (sitting.IsFree)
                return;

            Step(isStubborn: step % (2 * StepsOfHabit) < StepsOfHabit);
        }

        throw new InvalidOperationException($"No way leads back to the map from {sitting.Fight}. There is: {string.Join(" | ", Player.Texts.Distinct().TakeLast(20))}");
    }

    private void Step(bool isStubborn)
    {
        if (Stage.Panels.Top is { } panel)
            PutAway(panel, isStubborn);
        else if (Stage.Scene is not MainHub hub)
            FindALife();
        else if (hub.Place is { } place)
            Leave(place);
        else if (hub.Journey is not null)
            Press(PartyScreenTexts.Back);
        else
            Player.Wait(.2f);
    }

    private void PutAway(Panel panel, bool isStubborn)
    {
        if (panel is ChapterDialogView { AwaitsAnswer: false })
        {
            PressKey(Keys.Enter);
            return;
        }

        // The heir of an old line is let in by nothing but a full-grown valley.
        if (Stage.Scene is HeroCreationLayout && Player.All<Toggle>().FirstOrDefault(toggle => !toggle.IsOn) is { } option)
        {
            Press(option);
            return;
        }

        // To stay is an answer as well, so a question that comes again is not walked away from.
        if (panel.CanClose && (isStubborn || panel is not (QuestionPanel or ChoicePrompt)))
        {
            PressKey(Keys.Escape);
            return;
        }

        // The last answer mostly means "not now". Where none is written down, something has to be picked.
        var able = Player.Able();
        var answers = able.Where(node => node is AnswerRow or Button { IsEnabled: true }).ToList();
        if (answers.Count > 0)
            Press(isStubborn && dice.Next(4) > 0 ? answers[^1] : dice.Pick(answers)!);
        else if (able.Count > 0)
            Press(dice.Pick(able)!);
        else
            Player.Wait(.3f);
    }

    private void Leave(BattleScene place)
    {
        var hasHadEnough = place.IsPeaceful || (place.Battle.Round > Patience && dice.Next(2) == 0);
        if (hasHadEnough && Player.Has(BattleScreenTexts.Leave))
            Press(BattleScreenTexts.Leave);
        else if (!place.IsPeaceful && Player.Has(BattleScreenTexts.Auto))
            Press(BattleScreenTexts.Auto);

        Player.Wait(place.IsPeaceful ? .5f : SecondsInFight);
    }

    private void FindALife()
    {
        if (Stage.Scene is TitleScreen && Player.Has(FrameTexts.Continue))
            Press(FrameTexts.Continue);
        else if (Player.All<TextBox>().FirstOrDefault() is { HasFocus: false } name && dice.Next(4) == 0)
            Rename(name);
        else if (Player.Able() is { Count: > 0 } able)
            Press(dice.Pick(able.Where(node => node is not Button { Text: "Quit" }).ToList())!);

        Player.Wait(.5f);
    }

    /// <summary>Whatever stands there, this is a name.</summary>
    private void Rename(TextBox name)
    {
        Press(name);
        Stage.Keyboard.Press(Keys.A, control: true);
        Stage.Keyboard.Type("Vey");
    }

    private void Press(string says) => Press(Player.Find(says));

    private void Press(Node node)
    {
        Note($"press {Habituation.Describe(node)}");
        sitting.Tap(node);
        Player.Wait(.1f);
    }

    private void PressKey(Keys key)
    {
        Note($"press the key {key}");
        Player.PressKey(key);
        Player.Wait(.1f);
    }

    private void Note(string step)
    {
        if (stepsTold++ < StepsTold)
            note("  " + step);
    }
}
