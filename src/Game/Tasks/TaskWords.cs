using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Short words for rows of tasks.</summary>
public static class TaskWords
{
    /// <summary>"Noon Stone, Anvil Fair, Magpie Wood"; empty when it does not matter where.</summary>
    public static string PlaceOf(Playthrough life, GameEvent task) =>
        string.Join(", ", life.Events.PlacesOf(task).Select(place => life.Map.FindPlace(place)?.Name));
}
