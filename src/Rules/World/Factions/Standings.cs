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
            var known = records.Find(record => record.Faction == faction);
            if (known is null)
                records.Add(known = new FactionStanding { Faction = faction });

            return known;
        }
    }

    public void Add(FactionStanding record) => records.Add(record);

    public IEnumerator<FactionStanding> GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
