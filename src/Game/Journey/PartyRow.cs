using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Rows for those who travel together: how they are, and a hand for whoever needs one.</summary>
public static class PartyRow
{
    private const float Wounded = .5f;
    private const float ButtonWidth = 80;

    public static PersonRow Of(MainHub hub, Unit unit, PartySoup care, Action refresh, params ReadOnlySpan<Node> more) =>
        new(unit, PowerOf(unit), () => hub.Show(new UnitDetailLayout(hub, unit)), [HealthOf(unit), PartySoup.IsWhole(unit) ? new Node { Width = ButtonWidth } : TendButton(unit, care, refresh), .. more]);

    /// <summary>Who fights better than whom. The hall can be told by the frame.</summary>
    public static string PowerOf(Unit unit) => string.Format(PartyScreenTexts.Power, unit.Power);

    private static Column HealthOf(Unit unit) => new()
    {
        Width = 96,
        Spacing = 4,
        Children =
        [
            new ProgressBar(unit.HpRatio) { Fill = Fill.Width, Height = 10, Colour = unit.HpRatio < Wounded ? Palette.Red : Palette.Jade },
            new Label($"{unit.Hp} / {unit.MaxHp}", TextStyle.SmallAmount) { Fill = Fill.Width, Align = Align.Centre },
        ],
    };

    private static Button TendButton(Unit unit, PartySoup care, Action refresh) => new($"{care.CostFor(unit):N0}", () => care.Tend(unit, refresh))
    {
        Name = string.Format(PartyScreenTexts.TendOne, unit.DisplayName),

        // Three digits need its room.
        Icon = care.CostFor(unit) < 100 ? "icons/menu.recovery" : null,
        Width = ButtonWidth,
        WhyNot = care.RefusalFor(unit),
        Tip = string.Format(PartyScreenTexts.TendTip, care.CostFor(unit)),
    };
}
