/*
 * Keeps the plate in step with hub.Life.Hero, which is read anew at each use. OnFrame sets the
 * health bar at every frame, but rewrites face, name and second line only when name, faction or
 * level differs from `shown`. A risen level puts its gain in the faction line; PassTime then
 * counts `left` down, and ShowFaction brings the usual words back.
 */
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero in the corner: face, name, faction, health. A press opens everything about them.</summary>
public sealed class HeroPlate : Pressable
{
    private const float SecondsToSee = 6;

    private readonly MainHub hub;
    private readonly Portrait face = new("") { Size = new(88), Position = new(12, 8) };
    private readonly Label name = new("", TextStyle.Name) { Position = new(112, 13), Width = 226, MaxLines = 1 };
    private readonly Label faction = new("", TextStyle.Second) { Position = new(112, 38), Width = 226, MaxLines = 1 };
    private readonly ProgressBar health = new() { Position = new(112, 66), Width = 226 };
    private (string Name, string? Faction, int Level) shown;
    private int maxHp;
    private float left;

    public HeroPlate(MainHub hub)
    {
        this.hub = hub;
        Name = "hero";
        Size = new(352, 100);
        Clicked = () => hub.ShowUnit(hub.Life.Hero);
        Add(face, name, faction, health);
    }

    private Unit Hero => hub.Life.Hero;

    protected override HoverTip? TipNow => new(Hero.DisplayName, string.Format(HubTexts.HealthTip, Hero.Hp, Hero.MaxHp));

    protected override void OnFrame(float seconds)
    {
        health.Value = Hero.HpRatio;
        health.Colour = Hero.HpRatio < FieldView.BadlyHurt ? Palette.Red : Palette.Jade;
        var now = (Hero.DisplayName, Hero.Faction, Hero.Level);
        if (now == shown)
        {
            PassTime(seconds);
            return;
        }

        // A fresh `shown` has level 0, so the first frame fills the plate and announces nothing.
        // From 4 to 5 is a rise, from 5 to 1 is none.
        var hasRisen = shown.Level > 0 && Hero.Level > shown.Level;
        shown = now;
        face.Id = Hero.Portrait ?? "";
        face.Frame = FactionColours.Of(Hero.Faction);
        name.Text = Hero.DisplayName;
        ShowFaction();
        if (!hasRisen)
            return;

        // `maxHp` still holds the value from before the rise: 120 then and 135 now make 15.
        faction.Text = string.Format(HubTexts.LevelBrings, Hero.Level, Hero.MaxHp - maxHp);
        faction.Colour = Palette.Blue;
        left = SecondsToSee;
    }

    /// <summary>What a level has brought stands there until it could be read.</summary>
    private void PassTime(float seconds)
    {
        // The maximum is followed only while no gain is on show, so a second level within that
        // time is counted from before the first. An open panel stops the clock.
        if (left <= 0)
            maxHp = Hero.MaxHp;
        else if (Stage.Panels.Top is null && (left -= seconds) <= 0)
            ShowFaction();
    }

    private void ShowFaction()
    {
        faction.Text = string.Format(HubTexts.FactionAndLevel, FactionCatalogue.NameOf(Hero.Faction!), Hero.Level);
        faction.Colour = null;
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, new(104, 10, 246, 70));
}
