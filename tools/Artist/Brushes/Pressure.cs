namespace Mistvale.Artist;

/// <summary>How the hand presses from the start of a line to its end.</summary>
internal enum Pressure
{
    /// <summary>Presses in, runs thin: folds, hair, contours.</summary>
    Nail,

    /// <summary>Thin, thick, thin: faces, ridges, water.</summary>
    Taper,

    /// <summary>Full in the middle: closed contours.</summary>
    Swell,

    /// <summary>Steady, with short blunt ends: rules, poles, collars.</summary>
    Even,

    /// <summary>Thin start, heavy end: eyelids, straw.</summary>
    Tail,
}
