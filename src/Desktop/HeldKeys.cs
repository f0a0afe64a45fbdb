using Microsoft.Xna.Framework.Input;

namespace Mistvale.Desktop;

/// <summary>
/// The system tells of a key that is kept down again and again. That is right for moving and erasing; whatever ends a turn,
/// reads on or fills the screen does it once.
/// </summary>
internal sealed class HeldKeys
{
    private readonly HashSet<Keys> down = [];

    /// <summary>Whether this press is to be heard.</summary>
    public bool Press(Keys key) => down.Add(key) || key is Keys.Left or Keys.Right or Keys.Up or Keys.Down or Keys.Tab or Keys.Back or Keys.Delete;

    public void Release(Keys key) => down.Remove(key);
}
