using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The card that offers a task. Its answers are those of any choice; the card may show more of the task.</summary>
public sealed class TaskOffer(GameEvent task) : DialogueChoice([EventTexts.Accept, EventTexts.Decline, EventTexts.Ask])
{
    public const int Accept = 0;
    public const int Decline = 1;
    public const int Ask = 2;

    public GameEvent Task => task;
}
