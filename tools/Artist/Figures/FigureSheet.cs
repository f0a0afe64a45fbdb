namespace Mistvale.Artist;

/// <summary>What a body is put together from, the lowest first.</summary>
internal enum FigureSheet
{
    Cloth,
    Coat,
    Ink,
}
