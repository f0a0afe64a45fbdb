using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>A visit that is announced and counts down: a raid of the Unlit, or the Long Table.</summary>
public sealed class AnnouncedVisit(string id, int ticksLeft)
{
    /// <summary>The Long Table, at which all the factions come together.</summary>
    public const string LongTable = "event.long-table";

    /// <summary>The faction that comes, or <see cref="LongTable"/>.</summary>
    public string Id => id;

    /// <summary>"Unlit", "Long Table".</summary>
    public static string TitleOf(string id) => id == LongTable ? VisitorTexts.LongTable : FactionCatalogue.NameOf(id);

    public int TicksLeft { get; set; } = ticksLeft;

    public bool IsStarted { get; set; }

    /// <summary>They were fought once, and are still about.</summary>
    public bool IsBack { get; set; }

    /// <summary>They stand before the hero, who has not answered yet.</summary>
    public bool IsAtTheDoor { get; set; }

    public List<Unit> Units { get; } = [];
}
