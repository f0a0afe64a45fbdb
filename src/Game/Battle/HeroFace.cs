namespace Mistvale.Screens;

/// <summary>The hero's face in the bar. A press opens everything about them, when the fight allows it.</summary>
public sealed class HeroFace : Pressable
{
    public HeroFace(BattleScene scene)
    {
        var hero = scene.Battle.Hero;
        Size = new(94);
        CanFocus = false;
        Name = "hero";
        Tip = hero.DisplayName;
        Clicked = () => scene.Pause(() => scene.Hub.ShowUnit(hero));
        Add(new Portrait(hero.Portrait ?? "") { Size = new(94), Frame = FactionColours.Of(hero.Faction) });
    }
}
