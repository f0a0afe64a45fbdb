/*
 * Names a task's three states; a field left unset is Open.
 */
namespace Mistvale.World;

public enum TaskState
{
    Open = 0,
    Done = 1,
    Claimed = 2,
}
