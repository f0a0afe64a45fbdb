using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Somebody of the party, standing in the middle of the ring, and how much of him is left. A press tells more.</summary>
public sealed class PartyFigure : Pressable
{
    /// <summary>Where he stands, below his upper edge.</summary>
    public const float Foot = High - 8;

    /// <summary>How high a picture has to be for him to stand in it.</summary>
    public const float Tall = High + 32;

    private const float Wide = 116;
    private const float High = 128;
    private const float Hurt = .5f;

    private readonly Unit unit;
    private readonly Figure figure;
    private readonly Color robe;
    private readonly bool looksLeft;
    private (int Hp, int MaxHp) shown;
    private readonly ProgressBar health = new(1) { Size = new(Wide - 28, 9), Position = new(14, High + 4) };
    private readonly Label left = new("", TextStyle.SmallAmount) { Width = Wide, Position = new(0, High + 14), Align = Align.Centre, Outline = Palette.MapPaper };

    /// <param name="tellsHealth">How much of him is left stands below him, and not somewhere beside.</param>
    public PartyFigure(MainHub hub, Unit unit, bool looksLeft, bool tellsHealth = true)
    {
        this.unit = unit;
        this.looksLeft = looksLeft;
        figure = new(unit) { IsAtEase = true };
        robe = FactionColours.RobeOf(hub.Life, unit);
        Size = new(Wide, Tall);
        CanFocus = false;
        Clicked = () => hub.Show(new UnitInfoLayout(hub, unit));
        Tip = unit.DisplayName;
        health.Visible = left.Visible = tellsHealth;
        Add(health, left);
    }

    public override string Says => unit.DisplayName;

    protected override void OnFrame(float seconds)
    {
        if ((unit.Hp, unit.MaxHp) == shown)
            return;

        shown = (unit.Hp, unit.MaxHp);
        health.Value = unit.HpRatio;
        health.Colour = unit.HpRatio < Hurt ? Palette.Red : Palette.Jade;
        left.Text = $"{unit.Hp:N0} / {unit.MaxHp:N0}";
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture("map/ring", new((Wide / 2) - 44, High - 26, 88, 28), IsHovered ? Palette.Red : Palette.OwnSide);
        figure.Draw(painter, new(0, 0, Wide, High), robe, looksLeft);
    }
}
