namespace Mistvale.Tests;

public class PanelTests
{
    [Fact]
    public void A_button_is_pressed_by_what_it_says_and_time_passes()
    {
        var label = new Label("Nobody has trained yet.");
        var panel = new Panel { Title = "Training", Size = new(560, 400), Content = { Children = [label] } };
        panel.Footer.Add(new Button("Train", () => panel.After(1.5f, () => label.Text = "Vey Rowan has learned to fall.")) { IsMain = true });
        var player = new StageDriver(panel);

        player.Press("Train");
        player.Wait(1);
        Assert.True(player.Shows("Nobody has trained yet."));

        player.Wait(1);
        Assert.Equal(["Training", "Vey Rowan has learned to fall.", "Train"], player.Texts);
    }
}
