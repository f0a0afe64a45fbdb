/*
 * Ages of a face, which steer its proportions and beard colour.
 */
namespace Mistvale.Artist;

internal enum AgeGroup
{
    Child,
    Young,
    Grown,
    Ripe,
    Old,
}
