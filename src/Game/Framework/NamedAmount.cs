namespace Mistvale.Screens;

/// <summary>How many there are of something that a strip always shows: picture, number and name.</summary>
public sealed class NamedAmount : Node
{
    public const float High = 40;

    public NamedAmount(string icon, string name, Func<int> amount)
    {
        Fill = Fill.Both;
        Add(
            new Picture(icon) { Size = new(28), Position = new(0, 6) },
            new LiveAmount(amount) { Position = new(36, 0) },
            new Label(name, TextStyle.Second) { TextScale = .85f, Position = new(36, 20) });
    }
}
