using Mistvale.Engine;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Everything that can be known of somebody else.</summary>
public sealed class UnitDetailLayout : BaseLayout
{
    private readonly Unit unit;
    private readonly Label values = new() { Fill = Fill.Width };

    public UnitDetailLayout(MainHub hub, Unit unit)
        : base(hub)
    {
        this.unit = unit;
        StandAtRight();
        Content.Add(values);
    }

    protected override void Refresh()
    {
        Title = unit.DisplayName;
        values.Text = $"{unit.Hp} / {unit.MaxHp}";
    }
}
