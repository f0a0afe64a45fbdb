using Mistvale.Screens;

namespace Mistvale.Tests;

public sealed class ChoiceTests
{
    [Theory]
    [InlineData(2, 2)]
    [InlineData(null, null)]
    public void Walking_away_is_an_answer_or_impossible(int? leave, int? answered)
    {
        var stage = new Stage();
        var prompts = new ScreenPrompts(stage, new TipLayout(stage));
        int? answer = null;
        prompts.Choose(
            "Soup?",
            ["Yes", "No", "What soup?"],
            leave: leave,
            chosen: number =>
            {
                answer = number;
                return true;
            });
        new StageDriver(stage).PressKey(Keys.Escape);
        Assert.Equal(answered, answer);
        Assert.Equal(leave is null, stage.Panels.Top is not null);
    }
}
