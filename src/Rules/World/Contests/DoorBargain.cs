namespace Mistvale.World;

/// <summary>How the hero meets everybody behind the door of the Twenty Steps, and what the hat then holds for him.</summary>
/// <param name="Strength">What is left of his attributes.</param>
public sealed record DoorBargain(float Strength, int Trimmers, int Jade)
{
    /// <summary>As he is, with one hand, half asleep.</summary>
    public static IReadOnlyList<DoorBargain> All { get; } = [new(1, 6, 1200), new(0.7f, 15, 3000), new(0.3f, 30, 6000)];
}
