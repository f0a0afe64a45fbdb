using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Somebody on the field, with everything that works on them now.</summary>
public sealed class BattleUnitDetailLayout : BaseLayout
{
    private readonly BattleUnit unit;
    private readonly Label values = new() { Fill = Fill.Width };

    public BattleUnitDetailLayout(MainHub hub, BattleUnit unit)
        : base(hub)
    {
        this.unit = unit;
        StandAtRight();
        Content.Add(values);
    }

    protected override void Refresh()
    {
        Title = unit.Unit.DisplayName;
        values.Text = $"{unit.Hp} / {unit.MaxHp}";
    }
}
