using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero in the corner: face, name, faction, health. A press opens everything about them.</summary>
public sealed class HeroPlate : Pressable
{
    private readonly MainHub hub;
    private readonly Portrait face = new("") { Size = new(88), Position = new(12, 8) };
    private readonly Label name = new("", TextStyle.Name) { Position = new(112, 13), Width = 226, MaxLines = 1 };
    private readonly Label faction = new("", TextStyle.Second) { Position = new(112, 38), Width = 226, MaxLines = 1 };
    private readonly ProgressBar health = new() { Position = new(112, 66), Width = 226 };

    public HeroPlate(MainHub hub)
    {
        this.hub = hub;
        Name = "hero";
        Size = new(352, 100);
        Clicked = () => hub.ShowUnit(hub.Life.Hero);
        Add(face, name, faction, health);
    }

    protected override void OnFrame(float seconds)
    {
        var hero = hub.Life.Hero;
        face.Id = hero.Portrait ?? "";
        face.Frame = FactionColours.Of(hero.Faction);
        name.Text = hero.DisplayName;
        faction.Text = string.Format(HubTexts.FactionAndLevel, FactionCatalogue.NameOf(hero.Faction!), hero.Level);
        health.Value = hero.HpRatio;
        health.Colour = hero.HpRatio < .35f ? Palette.Red : Palette.Jade;
        Tip = new HoverTip(hero.DisplayName, string.Format(HubTexts.HealthTip, hero.Hp, hero.MaxHp));
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, new(104, 10, 246, 70));
}
