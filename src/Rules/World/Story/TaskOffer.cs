using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The card that offers a task. It tells all there is to know, so that there is nothing to ask back.</summary>
public sealed class TaskOffer : DialogueChoice
{
    public const int Accept = 0;
    public const int Decline = 1;

    public TaskOffer(GameEvent task)
        : base([EventTexts.Accept, EventTexts.Decline])
    {
        Task = task;
        Leave = Decline;
    }

    public GameEvent Task { get; }
}
