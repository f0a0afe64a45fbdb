namespace Mistvale.World;

/// <summary>
/// The six tales that Odd Ladle tells after supper. Whoever hears one to its end may hear the next;
/// an old one can be heard again, as hard as one likes.
/// </summary>
public sealed class Tales(Realm realm)
{
    public const string KingsBirthday = "tale.kings-birthday";
    public const string LastPerformance = "tale.last-performance";
    public const string SameManThrice = "tale.same-man-thrice";
    public const string LeakingTower = "tale.leaking-tower";
    public const string TwoLamps = "tale.two-lamps";
    public const string Lakebottom = "tale.lakebottom";

    private static readonly string[] Order =
        [KingsBirthday, LastPerformance, SameManThrice, LeakingTower, TwoLamps, Lakebottom];

    /// <summary>In the order in which they are told.</summary>
    public static IReadOnlyList<string> All => Order;

    private Dictionary<string, int> Told => realm.Progress.Contests.TaleStages;

    /// <summary>How hard it was the last time; none for a tale whose end the hero doesn't know.</summary>
    public int? LastTime(string tale) => Told.TryGetValue(tale, out var difficulty) ? difficulty : null;

    /// <summary>The first one is for everybody.</summary>
    public bool IsOpen(string tale) => Array.IndexOf(Order, tale) is var place && (place == 0 || Told.ContainsKey(Order[place - 1]));

    /// <summary>The whole truth; 0 is the gentlest telling.</summary>
    public const int HardestTelling = 2;

    /// <summary>Everybody hears a tale alone, but for the last one, which is too large for that.</summary>
    public void Begin(string tale, int difficulty) => BattleData.StartBattle(
        realm,
        tale,
        BattleKind.Challenge,
        tale == Lakebottom ? BattleParty.WithStayers : BattleParty.HeroAlone,
        difficulty);

    public void NoteEnd(string tale, int difficulty) => Told[tale] = difficulty;
}
