/*
 * Keeps faction records in a list searched from the front by id, where even a read may append a
 * record.
 */
using System.Collections;

namespace Mistvale.World;

/// <summary>One record a faction, made when it is first asked for.</summary>
public sealed class Standings : IEnumerable<FactionStanding>
{
    private readonly List<FactionStanding> records = [];

    public int Count => records.Count;

    public FactionStanding this[string faction]
    {
        get
        {
            foreach (var known in records)
            {
                if (known.Faction == faction)
                    return known;
            }

            var first = new FactionStanding { Faction = faction };
            // Asking for an unknown id while looping over these records therefore makes the loop's
            // next step throw.
            records.Add(first);
            return first;
        }
    }

    /// <summary>
    /// Doesn't check for duplicates: of two records for one faction, the indexer finds only the
    /// earlier.
    /// </summary>
    public void Add(FactionStanding record) => records.Add(record);

    public IEnumerator<FactionStanding> GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
