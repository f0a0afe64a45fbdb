/*
 * Headwear of a face; Silhouette lets hair count under Veil.
 */
namespace Mistvale.Artist;

internal enum Hat
{
    None,
    Straw,
    Scarf,
    Scholar,
    Hood,
    Fur,
    Veil,
    Helmet,
    Beekeeper,
    Turban,
    Cap,
}
