using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>One line about what draws near: a band on the road, a siege that runs out.</summary>
public sealed class HubBanner : Row
{
    private readonly Label label = new("", TextStyle.Button) { MaxLines = 1 };

    public HubBanner()
    {
        Anchor = Anchor.Top;
        Margin = new(0, 66, 0, 0);
        Padding = new(22, 8);
        Visible = false;
        Add(label);
    }

    public string Text
    {
        set
        {
            var slides = label.Text != value && IsOnStage;
            label.Text = value;
            Visible = value != "";
            if (!slides || !Visible)
                return;

            Position = new(0, -40);
            MoveTo(0, 0, .3f);
        }
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
