/*
 * Kinds of beard; BeardHairs draws nothing for None or Stubble.
 */
namespace Mistvale.Artist;

internal enum Beard
{
    None,
    Stubble,
    Moustache,
    Goatee,
    Three,
    Full,
    Long,
    Trimmed,
}
