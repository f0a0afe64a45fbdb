/*
 * Hands the command line to Atelier.Run and exits with its result.
 */
using Mistvale.Artist;

return Atelier.Run(args);
