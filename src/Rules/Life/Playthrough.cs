using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>One running life of the world. A new game, a loaded one and a successor's each make a fresh one.</summary>
public sealed class Playthrough(Catalogues catalogues, SaveData progress, RandomSource random, IPrompts prompts)
    : Realm(catalogues, progress, random, prompts)
{
    public override void AdvanceTick()
    {
        if (IsClockHeld)
            return;

        Progress.Calendar.Advance();
    }
}
