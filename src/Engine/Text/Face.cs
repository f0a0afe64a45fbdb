namespace Mistvale.Engine;

/// <summary>The seven faces of the game; each lies in a file of its name.</summary>
public enum Face
{
    Text,
    Bold,
    Italic,
    Capitals,
    Figures,
    BoldFigures,
    Brush,
}
