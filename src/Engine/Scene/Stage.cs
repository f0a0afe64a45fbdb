namespace Mistvale.Engine;

/// <summary>
/// Where everything is played: a canvas of at least 1280 × 720 units, a scene, the panels above it, and their time.
/// It is stepped by seconds and takes pointer and keys as values, with or without a window.
/// </summary>
public sealed class Stage
{
    /// <summary>The time between two fixed steps.</summary>
    public const float StepSeconds = .02f;

    private const float LeastWidth = 1280;
    private const float LeastHeight = 720;

    // After a hold-up the steps don't run on for longer than this to catch up.
    private const float LongestFrame = .25f;

    // Nobody has looked at anything while a picture took its time to come.
    private const float LongestGlance = .1f;

    private readonly Node root = new() { Name = "stage" };
    private readonly Node sceneLayer = new() { Fill = Fill.Both };
    private readonly Node panelLayer = new() { Fill = Fill.Both };
    private Node? scene;
    private float untilStep = StepSeconds;

    public Stage(Services? services = null)
    {
        Services = services ?? new();
        Pointer = new(this);
        Keyboard = new(this);
        Panels = new(this, panelLayer);
        Notices = new() { Fill = Fill.Both };
        root.Children = [sceneLayer, panelLayer, Notices, new HoverTipLayer(this)];
        root.EnterAsRoot(this);
        Resize((int)LeastWidth, (int)LeastHeight);
    }

    public Services Services { get; }

    public Pointer Pointer { get; }

    public Keyboard Keyboard { get; }

    public PanelStack Panels { get; }

    public Routines Routines { get; } = new();

    public Animations Animations { get; } = new();

    /// <summary>Lies above all panels and hears nothing: for rising notices and effects.</summary>
    public Node Notices { get; }

    /// <summary>The canvas in units.</summary>
    public Vector2 Size { get; private set; }

    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>How many times faster the fixed steps run. Frames and movements keep their pace.</summary>
    public float StepSpeed { get; set; } = 1;

    /// <summary>Seconds since the stage was set up.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds in which there was something to see.</summary>
    internal double Watched { get; private set; }

    /// <summary>What is played beneath the panels.</summary>
    public Node? Scene
    {
        get => scene;
        set
        {
            scene?.Remove();
            scene = value;
            if (value is null)
                return;

            sceneLayer.Add(value);
            value.ComeUp();
        }
    }

    /// <summary>The part that hears clicks and keys: the top panel, or the scene.</summary>
    public Node Listening => Panels.Top ?? sceneLayer;

    /// <summary>Takes the size of the window in pixels.</summary>
    public void Resize(int width, int height)
    {
        PixelsPerUnit = Math.Max(.1f, Math.Min(width / LeastWidth, height / LeastHeight));
        Size = new(width / PixelsPerUnit, height / PixelsPerUnit);
        root.Size = Size;
        LayOut();
    }

    public void Advance(float seconds)
    {
        Time += seconds;
        Watched += Math.Min(seconds, LongestGlance);
        untilStep -= Math.Min(seconds, LongestFrame) * StepSpeed;
        while (untilStep <= 0)
        {
            untilStep += StepSeconds;
            root.StepAll();
        }

        Routines.Advance(seconds);
        Animations.Advance(seconds);
        root.FrameAll(seconds);
        LayOut();
        Pointer.Advance(seconds);
        Services.Sounds.Advance(seconds);
        Services.Music.Advance(seconds);
    }

    public void Draw(Painter painter)
    {
        LayOut();
        root.Paint(painter);
    }

    /// <summary>Everything that the stage holds, from back to front.</summary>
    public IEnumerable<Node> Walk() => root.Walk();

    internal void LayOut()
    {
        // A list that makes its rows while it is laid out asks for a second round.
        for (var round = 0; round < 4 && root.NeedsLayout; round++)
            root.Arrange(Vector2.Zero, Size);
    }

    internal void Forget(Node node)
    {
        Animations.Stop(node);
        LetGo(node);
    }

    /// <summary>Neither pointer nor keys reach it any more.</summary>
    internal void LetGo(Node node)
    {
        Pointer.Forget(node);
        Keyboard.Forget(node);
    }
}
