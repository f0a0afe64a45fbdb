using Mistvale.Engine;
using Mistvale.Journey;

namespace Mistvale.Screens;

/// <summary>What it looks like where the party stands: the land in the middle of the ring, with mist around it.</summary>
public sealed class StopGround : Node
{
    private const string Mist = "light/clearing";
    private const float SecondsToCome = .4f;

    private static readonly Vector4 Seen = new(.093f, .056f, .907f, .739f);

    private readonly PartyJourney game;
    private string picture = "";

    public StopGround(PartyJourney game)
    {
        this.game = game;
        Size = new(880, 410);
        Opacity = 0;
    }

    protected override void OnFrame(float seconds)
    {
        var here = ArenaGround.PictureOf(game.LandHere);
        if (here != picture)
            (picture, Opacity) = (here, 0);

        var pictures = Stage.Services.Pictures;
        if (pictures.IsSettled(Mist) && pictures.IsSettled(picture))
            Opacity = Math.Min(1, Opacity + (seconds / SecondsToCome));
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture(picture, new(90, 82, 700, 246), Seen);
        painter.Picture(Mist, Bounds);
    }
}
