using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A row of <c>cast.json</c>: what was chosen by hand for somebody whom the game names.</summary>
internal sealed record Facts(
    string Id,
    AgeGroup Age,
    Hair Hair,
    Hat Hat = Hat.None,
    Beard Beard = Beard.None,
    Extras Extras = Extras.None,
    float Mood = 0,
    float Breadth = 1,
    float Jaw = .5f,
    float Eyes = .5f,
    float Brows = .5f,
    string? Skin = null,
    string? Robe = null,
    string? Collar = null)
{
    /// <summary>What tells people of one faction apart from afar; under a hat, the way of the hair does not show.</summary>
    public (Hair Hair, Hat Hat, Beard Beard) Silhouette => (Hat is Hat.None or Hat.Veil || Hair == Hair.Bald ? Hair : Hair.Knot, Hat, Beard);

    public Face ToFace(bool isWoman, Dress dress, Brush brush)
    {
        var robe = Robe is null ? dress.Shaded(dress.Robe, brush) : Palette.Of(Robe);
        var collar = Collar is null ? dress.Shaded(dress.Collar, brush) : Palette.Of(Collar);

        // One in five has washed it often. Nobody wears another colour than on the field.
        if (Robe is null && brush.Chance() < .2f)
            robe = robe.Mix(Palette.White, .12f);

        return new Face(isWoman, Age, Hair, Hat, Beard)
        {
            Robe = robe,
            Collar = collar,
            Ground = dress.Ground,
            Skin = SKColor.Parse(Skin ?? brush.Pick("#F6DDC3", "#F1D3B2", "#EBC7A2", "#E2B68E", "#D8AB80", "#CF9A70")),
            Extras = Extras,
            Breadth = Breadth == 1 ? brush.Between(.95f, isWoman ? 1.05f : 1.08f) : Breadth,
            Jaw = Jaw,
            Eyes = Eyes == .5f ? brush.Between(.25f, .8f) : Eyes,
            Brows = Brows == .5f ? brush.Chance() : Brows,
            Mood = Mood,
        };
    }
}
