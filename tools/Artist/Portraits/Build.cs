/*
 * Settles the proportions of one face in the constructor and keeps them fixed for whoever draws
 * it. Apart from HalfWidth, which follows the facts alone, each value takes one roll from the
 * brush, with fixed corrections for children and for some measures of women. The rolls come in the
 * order of the lines, so a new one in between shifts those after it.
 */
namespace Mistvale.Artist;

/// <summary>What makes one face differ from the next of the same kind.</summary>
internal sealed class Build
{
    public Build(Brush brush, Face face)
    {
        var isChild = face.Age == AgeGroup.Child;
        // At breadth 1 a man gets 84 and a girl 84 × .94 × 1.1, about 86.9.
        HalfWidth = 84 * face.Breadth * (face.IsWoman ? .94f : 1) * (isChild ? 1.1f : 1);
        HalfHeight = (face.IsWoman ? 112 : 118) * (1 + brush.Sway(.02f)) * (isChild ? .88f : 1);
        EyeWidth = (1 + brush.Sway(.2f)) * (isChild ? 1.22f : 1);
        Lids = (1 + brush.Sway(.36f)) * (isChild ? 1.2f : 1);
        BrowHeight = brush.Sway(.035f);
        NoseLength = brush.Sway(.05f) - (isChild ? .06f : 0);
        NoseWidth = 1.1f + brush.Sway(.6f);
        MouthWidth = (1 + brush.Sway(.26f)) * (isChild ? .8f : 1);
        MouthHeight = brush.Sway(.03f) - (isChild ? .02f : 0);
        Lips = 1 + brush.Sway(.45f);
        Chin = brush.Sway(.075f) - (isChild ? .08f : 0);
        Cheeks = brush.Sway(.09f) + (isChild ? .1f : 0);
        Gaze = brush.Sway(.035f);
        Tilt = brush.Sway(5);
        Shoulders = (1 + brush.Sway(.07f)) * (face.IsWoman ? .84f : 1) * (isChild ? .7f : 1);
        Slope = brush.Sway(14);
    }

    public float HalfWidth { get; }

    public float HalfHeight { get; }

    public float EyeWidth { get; }

    public float Lids { get; }

    public float BrowHeight { get; }

    public float NoseLength { get; }

    public float NoseWidth { get; }

    public float MouthWidth { get; }

    public float MouthHeight { get; }

    public float Lips { get; }

    public float Chin { get; }

    public float Cheeks { get; }

    public float Gaze { get; }

    /// <summary>Degrees by which the head leans.</summary>
    public float Tilt { get; }

    public float Shoulders { get; }

    /// <summary>
    /// Above zero the shoulders drop outwards, below zero they rise.
    /// </summary>
    public float Slope { get; }
}
