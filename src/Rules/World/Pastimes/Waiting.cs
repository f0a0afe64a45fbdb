namespace Mistvale.World;

/// <summary>Lets time pass until something may be done. The last step only opens the door: the clock moves once less than there are steps.</summary>
public sealed class Waiting(Realm realm, int steps, Action done)
{
    private readonly int steps = Math.Max(1, steps);
    private int taken;

    public bool IsOver => taken >= steps;

    /// <summary>From 0 to 1.</summary>
    public float Share => (float)taken / steps;

    public int TicksLeft => Math.Max(0, steps - Math.Max(1, taken));

    public void Step()
    {
        if (IsOver)
            return;

        if (taken > 0)
            realm.AdvanceTick();

        taken++;
        if (IsOver)
            done();
    }
}
