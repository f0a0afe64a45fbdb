/*
 * Names five stages of life, from childhood to old age.
 */
namespace Mistvale.Artist;

internal enum Age
{
    Child,
    Young,
    Grown,
    Ripe,
    Old,
}
