using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>
/// Anyone who lives in the valley or stands on a field: hero, member, foe, child, beast, door.
/// This file tells who it is; its neighbours tell what it can do.
/// </summary>
public sealed partial class Unit
{
    /// <summary>Identity in every list.</summary>
    public required string Id { get; init; }

    /// <summary>Row of the unit table that it was made from.</summary>
    public required string TemplateId { get; init; }

    /// <summary>It keeps the strength and the skills of its row, whatever its level.</summary>
    internal bool IsFixed { get; init; }

    /// <summary>The player's own figure.</summary>
    public bool IsHero { get; set; }

    /// <summary>What runs through this life of the valley and shapes how people grow.</summary>
    public LifeTerms Terms { get; init; } = new();

    /// <summary>What it is called while nobody gave it a name of its own.</summary>
    public string? KindName { get; init; }

    /// <summary>Family name, trade, or what stands for one; it comes before the given name.</summary>
    public string? Title { get; init; }

    /// <summary>The name that it was given, drawn or typed.</summary>
    public string? GivenName { get; set; }

    /// <summary>The name that everybody reads and says.</summary>
    public string DisplayName => (Title, GivenName) switch
    {
        (_, null) => KindName ?? Id,
        (null, _) => GivenName,
        _ => $"{Title} {GivenName}",
    };

    /// <summary>What people add after the name of somebody they look up to.</summary>
    public string? Epithet { get; init; }

    /// <summary>"Kessack Rook, who never ran": what leaders and well-known people are called on paper.</summary>
    public string FullName => Epithet is null || (Title is not null && Rank < 4) ? DisplayName : $"{DisplayName}, {Epithet}";

    /// <summary>Its picture among the portraits.</summary>
    public string? Portrait { get; set; }

    /// <summary>Its picture on the field, where that isn't the usual one of its style.</summary>
    public string? FigurePicture { get; set; }

    public float FigureScale { get; set; } = 1;

    /// <summary>Counts as a beast in a fight, and is drawn as a person all the same.</summary>
    public bool LooksHuman { get; set; }

    /// <summary>How high its head is drawn before it is scaled; 0 for as high as a person's.</summary>
    public float FigureOffset { get; set; }

    public Gender Gender { get; set; }

    public UnitKind Kind { get; set; }

    /// <summary>Stones, doors and jars: no status effect holds, no remedy helps.</summary>
    public bool IsObject => Kind > UnitKind.Beast;

    /// <summary>How far it notices opponents on the field.</summary>
    public int Reach { get; set; } = 280;

    /// <summary>Picture that its blows leave on whom they strike.</summary>
    public string? StrikeEffect { get; set; }

    /// <summary>What it leaves behind when beaten; one of these is drawn.</summary>
    public IReadOnlyList<string> Drops { get; set; } = [];

    /// <summary>Which gifts please it.</summary>
    public GiftTaste? GiftTaste { get; set; }

    /// <summary>What its figure says when spoken to.</summary>
    public string? Line { get; set; }

    /// <summary>Goes into the next fight of the journey.</summary>
    public bool IsFielded { get; set; }

    /// <summary>Boss of a tale: the screens show no numbers of it.</summary>
    public bool Scripted { get; set; }

    /// <summary>Grows level by level like the hero, and keeps the hero standing in a fight.</summary>
    public bool IsAncestor { get; set; }

    /// <summary>An ancestor to whom all the halls had promised oil.</summary>
    public bool IsKeeper { get; set; }

    /// <summary>The child that will take over the lamp.</summary>
    public bool IsHeir { get; set; }

    public string? ParentId { get; set; }

    /// <summary>Tick until which it is away on an errand of its own; 0 when it is free.</summary>
    public int BusyUntil
    {
        get;
        set => field = Math.Max(0, value);
    }

    public Inventory Inventory { get; init; } = new();

    /// <summary>Whether it can be asked now; one whose time is up is free from here on.</summary>
    public bool ReleaseIfDue(int now)
    {
        if (now < BusyUntil)
            return false;

        BusyUntil = 0;
        return true;
    }

    public override string ToString() => DisplayName;
}
