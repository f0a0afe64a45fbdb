using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a thief has just taken out of the hero's stores. It stays over him, so that one sees whom to strike.</summary>
public sealed class StolenThing : FloatingText
{
    public StolenThing(Realm realm, Portion what)
        : base(34, 2.4f, Show(realm, what)) => TakesItsTime = GoesAlong = true;

    private static Row Show(Realm realm, Portion what) => new()
    {
        Spacing = 6,
        Children =
        [
            new Picture(Icons.Of(realm, what)) { Size = new(30) },
            new Label(string.Format(BattleScreenTexts.Steals, realm.Catalogues.Items.TextOf(what)), TextStyle.Button) { Colour = Palette.Red, Outline = Palette.LightText },
        ],
    };
}
