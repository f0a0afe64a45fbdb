/*
 * Builds a tab for each word and keeps the index of the chosen one. A click on a tab sets Chosen,
 * which starts the sweep of that tab and then runs Changed. Each tab compares its own index with
 * the shared one, so the old tab needs no message.
 */
namespace Mistvale.Engine;

/// <summary>Words in a row, one of them chosen: it stands white on a black brush stroke.</summary>
public class Tabs : Row
{
    private int chosen;

    public Tabs(Action<int>? changed = null, params IReadOnlyList<string> words)
    {
        Changed = changed;
        Spacing = 6;
        Height = 32;
        Words = words;
    }

    public Action<int>? Changed { get; set; }

    /// <summary>Of each tab, so that short words stand as far apart as long ones.</summary>
    public float LeastWidth { get; init; } = 116;

    /// <summary>Setting them again, say with a new count, keeps the choice.</summary>
    public IReadOnlyList<string> Words
    {
        get => [.. Children.Select(tab => tab.Says)];
        set => Children = [.. value.Select((word, index) => new Tab(this, word, index))];
    }

    public int Chosen
    {
        get => chosen;
        set
        {
            if (chosen == value)
                return;
            chosen = value;
            // An index beyond the last tab is kept and reported though no tab shows it. Off stage
            // there is no sweep.
            if (IsOnStage && value < Children.Count)
                ((Tab)Children[value]).Sweep();
            Changed?.Invoke(value);
        }
    }

    private sealed class Tab : Pressable
    {
        private const float SweepSeconds = .12f;

        private readonly Tabs tabs;
        private readonly int index;
        private readonly Label label;
        /// <summary>
        /// The share of the stroke that is painted. It starts whole, so a tab chosen from the
        /// beginning doesn't sweep.
        /// </summary>
        private float swept = 1;

        public Tab(Tabs tabs, string word, int index)
        {
            this.tabs = tabs;
            this.index = index;
            Height = 32;
            label = Add(new Label(word, TextStyle.Tab) { Anchor = Anchor.Centre, MaxLines = 1 });
            Clicked = () => tabs.Chosen = index;
        }

        public override string Says => label.Says;

        private bool IsChosen => tabs.chosen == index;

        public void Sweep() => swept = 0;

        /// <summary>
        /// LeastWidth is read here and not in the constructor, because an initializer sets it only
        /// after the first tabs are built.
        /// </summary>
        protected override Vector2 MeasureContent(Vector2 room) => new(Math.Max(tabs.LeastWidth, label.MeasureTight(room).X + 28), 32);

        protected override void OnFrame(float seconds) => swept = Math.Min(1, swept + seconds / SweepSeconds);

        protected override void Draw(Painter painter)
        {
            label.Colour = IsChosen ? Palette.LightText : IsHovered ? Palette.Ink : null;
            // At least 40 wide from the first moment: a tab of 116 shows 40 at a quarter of the
            // sweep and 58 at half.
            if (IsChosen)
                painter.Part(Kit.ChosenTab, Bounds with { Width = Math.Max(40, Bounds.Width * swept) });
        }
    }
}
