namespace Mistvale.Screens;

/// <summary>What draws near, a line each: a siege that runs out, a band on the road. A press folds it up, and back.</summary>
public sealed class HubBanner : Strip
{
    private const string Folded = "…";

    private readonly Label label = new("", TextStyle.Button) { MaxLines = 2, Align = Align.Centre };
    private string text = "";
    private bool isFolded;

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
            // What is new comes in large; what only counts down stays as the player left it.
            var isNew = text == "" && value != "";
            text = value;
            isFolded &= !isNew;
            Visible = value != "";
            Write();
            if (!isNew || !IsOnStage)
                return;

            Position = new(0, -40);
            MoveTo(0, 0, .3f);
        }
    }

    protected override void OnClick()
    {
        isFolded = !isFolded;
        Write();
    }

    private void Write()
    {
        label.Text = isFolded ? Folded : text;
        Tip = isFolded ? new HoverTip(text) : null;
    }
}
