using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero has just picked up, held up for all to see.</summary>
public sealed class FoundThing : FloatingText
{
    public FoundThing(Realm realm, Portion what)
        : base(40, 2.2f, Show(realm, what)) => TakesItsTime = true;

    private static Row Show(Realm realm, Portion what) => new()
    {
        Spacing = 6,
        Children =
        [
            new Picture(Icons.Of(realm, what)) { Size = new(34) },
            new Label(what.Count > 1 ? $"{realm.NameOf(what)} × {what.Count}" : realm.NameOf(what), TextStyle.Button) { Outline = Palette.LightText },
        ],
    };
}
