/*
 * Runs a fight over a book between the hero, the crowd of the place and champions who each have a
 * side of their own. The constructor takes the champions and the book from a BookSighting, and
 * OnDeploy brings them in and hands out the book. OnUnitFallen then counts fallen champions and
 * passes the book on, until championsLeft reaches zero and IsDecided holds. OnWon and OnLost
 * record the outcome according to whether the book is real, and TellVictory and TellDefeat put it
 * into words.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Four champions of four factions fight for a lost book, with whoever lives at the place. Whoever holds the book is
/// stronger for it. When the champions are down the book is opened: mostly it is a copy.
/// </summary>
public sealed class RivalFactionsMode : BattleScript
{
    private const float HolderGuard = 0.7f;
    private const float HolderPower = 2;

    private readonly BookSighting sighting;
    private readonly GameEvent task;
    private int championsLeft;
    private Unit? leader;
    private Unit? holder;

    public RivalFactionsMode(BattleController battle, GameEvent task)
        : base(battle)
    {
        this.task = task;
        sighting = new BookSighting(battle.Realm);
        championsLeft = sighting.Champions.Count;
        // A duel already pending is kept, with its own BookId. BookId and BookName read from it,
        // so it must exist before either is used.
        Contests.PendingDuel ??= new PendingDuel { BookId = sighting.BookId };
    }

    /// <summary>The champions' places in the order of the sides decide who holds the book first.</summary>
    public override bool RemovesBeatenSides => false;

    public override DefeatKind Defeat => DefeatKind.TheWayHome;

    public override bool HasMoreToCome => !Battle.IsWon;

    public override bool IsFoughtAlone => true;

    /// <summary>
    /// Only the champions count here; hosts may still be standing when the fight is decided.
    /// </summary>
    public override bool IsDecided => championsLeft < 1;

    public override bool EndsWithVictory => true;

    private Contests Contests => Realm.Progress.Contests;

    private string BookId => Contests.PendingDuel!.BookId;

    private string BookName => Realm.Catalogues.Items.Find(BookId)!.Name;

    /// <summary>The mode of a place where a lost book was seen; none elsewhere.</summary>
    public static RivalFactionsMode? For(BattleController battle) =>
        battle.Realm.Events.StoryEvent is { Id: EventIds.LostBook } task && task.Place == battle.Data.PlaceId
            ? new RivalFactionsMode(battle, task)
            : null;

    public override void OnSetUp(BattleData data)
    {
        // One team for each champion, never a shared one: OnDeploy finds them by side index.
        foreach (var champion in sighting.Champions)
            data.AddTeam([champion]);
    }

    public override bool OnStart(BattleData data)
    {
        // The battle resumes only when the opening talk is dismissed.
        Talk(LostBookTexts.Opening, null, () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override bool HoldsEverybody => true;

    public override bool OnLeaveRequest()
    {
        Realm.Prompts.Tip(LostBookTexts.NobodyLeaves);
        return true;
    }

    public override void OnDeploy()
    {
        Battle.CrowdSide.DeployUpTo(animate: true, BookSighting.HostsAtOnce);
        Battle.CrowdSide.DeployUpTo(animate: true, BookSighting.HostsAtOnce);
        // Champions' sides start at index 2, so four of them take 2 to 5. Only the unit deployed
        // from side 2 is given the book, which is why beaten sides must keep their places.
        for (var i = 2; i < Battle.Sides.Count && i < 2 + sighting.Champions.Count; i++)
        {
            if (Battle.Sides[i].DeployUpTo(animate: true, 1) is { } champion && i == 2)
                GiveBook(champion);
        }
    }

    /// <summary>Nobody is paid for these falls. The book is what counts.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        // Once the hero is down nothing is counted or passed on, so the book stays with its
        // carrier for HallOfTheHolder to find.
        if (Battle.IsHeroDown || unit.IsHero)
            return;

        if (unit.IsDown && unit.Unit.Kind == UnitKind.Person && FactionIds.Main.Contains(unit.Unit.Faction))
            championsLeft--;

        // Checked after the count has gone down: when the last champion falls the fight is decided
        // and the book isn't passed on. Any fallen carrier counts here, beasts included.
        if (championsLeft > 0 && unit.CarriedToken is not null)
            PassBook(unit);
    }

    /// <summary>A real book wants a decision; after a copy one goes on looking.</summary>
    protected override void OnWon()
    {
        // Only a real book leaves the duel open for a decision; a copy just adds to the number of
        // books sought.
        if (sighting.IsReal)
            Contests.PendingDuel!.IsInHand = true;
        else
            Contests.LostBooksSought++;

        Realm.Events.Complete(task);
    }

    protected override void TellVictory()
    {
        if (sighting.IsReal)
        {
            Talk(LostBookTexts.FoundReal, null, null, Battle.PlaceName, BookName);
            new BookInHand(Realm).Ask();
            return;
        }

        var content = sighting.Random.Pick([LostBookTexts.CopyBlank, LostBookTexts.CopyCookery, LostBookTexts.CopyPrices]);
        Talk(LostBookTexts.FoundCopy, null, null, Battle.PlaceName, BookName, content);
    }

    /// <summary>A lost copy is forgiven, a lost book will be heard of.</summary>
    protected override void OnLost(int healing)
    {
        // TellDefeat uses leader and holder, so this has to run before it. Holder stays null for a
        // copy, and that is how TellDefeat tells the two cases apart.
        leader = Realm.Events.Fellow(GameConstants.TopRank);
        if (sighting.IsReal)
        {
            // The rival is the top-ranking member of the carrier's faction. If nobody carries the
            // book, or the carrier is of the hero's own or no main faction, a random main faction
            // other than the hero's takes it.
            holder = Realm.Factions.FirstOfRank(GameConstants.TopRank, HallOfTheHolder ?? Realm.Factions.RandomMainFactionExcept(Realm.Hero.Faction));
            Contests.PendingDuel!.MasterId = holder.Id;
        }
        else
        {
            Contests.LostBooksSought++;
        }

        Realm.Events.RemoveEvent(task);
        Realm.Events.Build(EventIds.WayHome, fileDirectly: true);
    }

    protected override void TellDefeat()
    {
        var title = FactionCatalogue.RankTitle(Realm.Hero.Faction!, GameConstants.TopRank);
        if (holder is { Faction: { } rival })
            Talk(Realm.IsHeroLeader ? LostBookTexts.LostRealAsLeader : LostBookTexts.LostReal, leader, null, title, FactionCatalogue.RankTitle(rival, GameConstants.TopRank), FactionCatalogue.NameOf(rival));
        else
            Talk(Realm.IsHeroLeader ? LostBookTexts.LostCopyAsLeader : LostBookTexts.LostCopy, leader, null, title);

        Realm.Dialogue.Show();
    }

    /// <summary>
    /// The parameter hides the field of the same name, which is a roster unit set only on defeat. A
    /// beast carries the token but gets neither the notice nor the two factors.
    /// </summary>
    private void GiveBook(BattleUnit holder)
    {
        holder.CarriedToken = BookId;
        if (holder.Unit.Kind == UnitKind.Beast)
            return;

        holder.ShowText(LostBookTexts.BookShown, TextTone.Notice);
        holder.DamageTakenFactor = HolderGuard;
        holder.DamageDealtFactor = HolderPower;
    }

    private void PassBook(BattleUnit fallen)
    {
        fallen.CarriedToken = null;
        var others = Battle.Units.Where(unit => unit != fallen && !unit.IsDown).ToList();
        // The last attacker takes the book if he still stands, otherwise a random unit still
        // standing does, and that may be the hero. If neither yields anybody, the token is already
        // cleared and nobody carries it.
        if ((fallen.LastAttacker is { IsDown: false } attacker ? attacker : Battle.Random.Pick(others)) is not { } holder)
            return;

        GiveBook(holder);
        Battle.Log(holder switch
        {
            { Unit.Kind: UnitKind.Beast } => LostBookTexts.BeastHasBook,
            { IsHero: true } => LostBookTexts.HeroHasBook,
            _ => string.Format(LostBookTexts.OtherHasBook, holder.Unit.DisplayName),
        });
    }

    /// <summary>Whoever stood there with the book at the end takes it home.</summary>
    private string? HallOfTheHolder =>
        Battle.Units.Find(unit => unit.CarriedToken is not null)?.Unit.Faction is { } hall && hall != Realm.Hero.Faction && FactionIds.Main.Contains(hall)
            ? hall
            : null;

    /// <summary>
    /// The place name fills in only when no words are given; otherwise callers must pass it
    /// themselves, as TellVictory does.
    /// </summary>
    private void Talk(string script, Unit? other, Action? dismissed, params ReadOnlySpan<object?> words) =>
        Realm.Talk(string.Format(script, words.IsEmpty ? [Battle.PlaceName] : words), other, dismissed);
}
