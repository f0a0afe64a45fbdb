namespace Mistvale.Battle;

/// <summary>What a blow will most likely do, before anybody strikes it.</summary>
/// <param name="Move">The move that it would use up; the plain one when none is ready.</param>
/// <param name="Chance">That it is struck at all, and hits, in percent.</param>
/// <param name="Damage">What one strike that hits takes from the target.</param>
/// <param name="Strikes">How many follow each other at most; 0 where luck alone decides.</param>
/// <param name="Others">Everybody else whom it reaches, and what it takes from them.</param>
public sealed record BlowForecast(ActionSkill Move, int Chance, int Damage, int Strikes, IReadOnlyDictionary<BattleUnit, int> Others)
{
    /// <summary>That a hobbling striker stumbles instead, in percent.</summary>
    public int StumbleChance { get; init; }

    /// <summary>What an arrow takes that misses.</summary>
    public int Graze { get; init; }

    /// <summary>It ends the fight for the target if it hits, whatever luck has to say.</summary>
    public bool IsEnough { get; init; }

    /// <summary>What the striker loses by it himself, for some hit back even as they fall.</summary>
    public int Answer { get; init; }

    /// <summary>The name of whatever does most of that.</summary>
    public string? AnswerWith { get; init; }

    /// <summary>It will rather be a perfect blow than not.</summary>
    public bool IsCritical { get; init; }

    /// <summary>What of the target's takes something off it.</summary>
    public IReadOnlyCollection<string> Softeners { get; init; } = [];

    /// <summary>What else of the target's would, if the target is lucky.</summary>
    public IReadOnlyCollection<string> LuckySofteners { get; init; } = [];

    /// <summary>What the weapon does besides, in a few words; none for a bare hand.</summary>
    public string? SideEffect { get; init; }

    /// <summary>Nobody promises more than two digits.</summary>
    public static int About(int loss) => loss switch
    {
        < 100 => loss,
        < 1000 => (loss + 5) / 10 * 10,
        _ => (loss + 50) / 100 * 100,
    };
}
