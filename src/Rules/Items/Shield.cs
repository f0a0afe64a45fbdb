namespace Mistvale.Items;

/// <summary>Coat, cloak or buckler: the first one in the bag protects.</summary>
public sealed class Shield : Item
{
    public int DefencePerCopy { get; init; }

    public float Defence => Power + (Count * DefencePerCopy);

    protected override IEnumerable<string> Describe() =>
        [.. base.Describe(), ItemDescription.ShieldStyle(this), ItemDescription.ShieldDefence(this)];
}
