namespace Mistvale.Screens;

/// <summary>How surely whoever presses somewhere means somebody. What one sees of him counts for more than the air around him.</summary>
public enum Aim
{
    Elsewhere,
    Beside,
    Body,
    Name,
}
