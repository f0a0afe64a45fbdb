namespace Mistvale.World;

/// <summary>
/// What the hero does hour by hour: each step is a tick of the world's clock. It tells what happens, and adds up
/// what it brings and costs.
/// </summary>
public abstract class Pastime(Realm realm)
{
    /// <summary>What happened, line by line.</summary>
    public List<string> Log { get; } = [];

    /// <summary>What it has brought, or cost where it is below 0, by the id of its word: "style.sabre", "resource.lore".</summary>
    public Dictionary<string, int> Tally { get; } = [];

    /// <summary>Hours that it has taken.</summary>
    public int Hours { get; private set; }

    /// <summary>Hours that were agreed on beforehand.</summary>
    public int Limit { get; init; } = int.MaxValue;

    /// <summary>No more steps.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Somebody has come upon the hero, and wants a word with him.</summary>
    public bool IsBrokenOff { get; private set; }

    /// <summary>How near its end is, in words and as a bar: what is done fills it from 0 to 1, and a supply that it uses up empties it.</summary>
    public abstract (string Text, float Share) Outlook { get; }

    protected Realm Realm => realm;

    /// <summary>One hour.</summary>
    public void Step()
    {
        if (IsOver)
            return;

        SpendHour();
        if (Hours >= Limit && !IsOver)
            Leave();
    }

    /// <summary>The hero has had enough.</summary>
    public virtual void Leave() => Finish();

    /// <summary>Something else wants the hero at once. There is no time to say goodbye.</summary>
    public void Interrupt()
    {
        IsBrokenOff = true;
        Finish();
    }

    protected abstract void SpendHour();

    /// <summary>It is over, in whatever way.</summary>
    protected virtual void OnOver()
    {
    }

    /// <summary>How likely somebody comes upon the hero, in percent, where each hour counts once more on so many dice.</summary>
    protected static int RiskOf(int dice, int hours) =>
        (int)MathF.Round(100 * (1 - Enumerable.Range(1, Math.Max(0, hours)).Aggregate(1f, (quiet, hour) => quiet * Math.Max(0, 1 - ((float)hour / dice)))));

    protected void PassHour()
    {
        realm.AdvanceTick();
        Hours++;
    }

    /// <summary>Adds a line to the log. Where there are several to choose from, they take turns.</summary>
    protected void Tell(string lines, params ReadOnlySpan<object> values) =>
        Log.Add(string.Format(null, realm.Wording.InTurn(lines), values));

    protected void Count(string word, int amount) => Tally[word] = Tally.GetValueOrDefault(word) + amount;

    protected void End(string why)
    {
        Log.Add(why);
        Finish();
    }

    protected void BreakOff(string why)
    {
        Log.Add(why);
        Interrupt();
    }

    private void Finish()
    {
        if (IsOver)
            return;

        IsOver = true;
        OnOver();
    }
}
