using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// What the hero can be told just now: the thing in his hand, whom it reaches, where a leap leads. The rules are asked
/// once after something happened; rings and figures ask here at every frame.
/// </summary>
public sealed class HeroOrders(MainHub hub)
{
    private readonly BattleController battle = hub.Life.Battle;
    private readonly HashSet<BattleUnit> targets = [];
    private readonly HashSet<BattleUnit> inRange = [];
    private readonly HashSet<BattleArea> leaps = [];
    private readonly HashSet<BattleArea> ways = [];
    private BattleUnit? lookedAt;
    private BattleArea? destination;
    private Action? wish;
    private (BattleUnit? Unit, BlowForecast? Blow) foreseen;

    /// <summary>What he was lent for this fight, or only tries in the practice yard, and took up last: it is forgotten with it.</summary>
    private string? triedWeapon;

    /// <summary>The player has the word: it is the hero's turn, and nothing of it is under way.</summary>
    public bool IsAwaited => battle.AwaitsCommand && !hub.IsTalking;

    /// <summary>The weapon or remedy that a press on somebody will use.</summary>
    public Item? Item { get; private set; }

    /// <summary>Somebody who was out of reach when he was pressed.</summary>
    public BattleUnit? OutOfReach { get; private set; }

    /// <summary>The move that the next blow will use; the plain one when none is ready for this weapon.</summary>
    public ActionSkill? NextMove { get; private set; }

    /// <summary>It goes with what he holds; a hero who is left to himself takes up whatever it needs, if he carries that.</summary>
    public bool HasWeaponFor(ActionSkill move) => Hero is { } hero
        && (hero.Ai.AutoPlay ? hero.Carried.OfType<Weapon>().Append(hero.BareHand).Any(weapon => move.Fits(weapon.Style)) : move.Fits(Style));

    /// <summary>How the thing in hand strikes.</summary>
    public FightingStyle Style => Item is Weapon weapon ? weapon.Style : FightingStyle.Hand;

    private BattleUnit? Hero => battle.HeroUnit;

    /// <summary>What he took up last. The party has a bag of its own, and remembers for itself.</summary>
    private string? WeaponInHand
    {
        get => hub.Journey is null ? triedWeapon ?? hub.Life.Progress.Means.WeaponInHand : hub.Life.Progress.Party.WeaponInHand;
        set
        {
            if (hub.Journey is not null)
                hub.Life.Progress.Party.WeaponInHand = value;
            else if (battle.Script is GuidedBattleScript || Hero?.Carried != Hero?.Unit.Inventory.Bag)
                triedWeapon = value;
            else
                hub.Life.Progress.Means.WeaponInHand = value;
        }
    }

    /// <summary>A fight begins: whatever he had in his hand, he draws his weapon, which may be a new one.</summary>
    public void Draw() => Item = UsualWeapon();

    /// <summary>Takes it into the hand. A remedy that is there already is drunk.</summary>
    public void Take(Item item)
    {
        if (item is Remedy && item == Item && Hero is { } hero && CanUseOn(hero))
        {
            UseOn(hero);
            return;
        }

        Item = item;
        if (item is Weapon)
            WeaponInHand = item.Id;

        Refresh();
    }

    /// <summary>Something is wiser than to rest: a blow with anything that he carries, a leap that leads to one, or a sip for whoever can hardly stand.</summary>
    public bool HasMoreToDo { get; private set; }

    public bool CanUseOn(BattleUnit unit) => IsAwaited && targets.Contains(unit);

    public bool CanLeapTo(BattleArea area) => IsAwaited && leaps.Contains(area);

    /// <summary>From there whoever is out of reach can be struck, or given a sip, or it is a step towards it.</summary>
    public bool LeadsCloser(BattleArea area) => IsAwaited && ways.Contains(area);

    /// <summary>One leap is not enough for that.</summary>
    public bool IsLongWay { get; private set; }

    /// <summary>Whoever leaps now has nothing left to strike with.</summary>
    public bool IsLastBar => Hero is { ActionPoints: < 2 * BattleUnit.ActionCost };

    /// <summary>Some weapon that he carries reaches them from where he stands.</summary>
    public bool IsInRange(BattleUnit foe) => inRange.Contains(foe);

    /// <summary>Whoever has nothing to shoot or throw has to come and strike.</summary>
    public static bool ComesByItself(BattleUnit foe) =>
        foe.Unit is { IsObject: false, Reach: > 0 } && !foe.HasEndlessReach && !foe.Carried.Exists(item => item is Weapon { Kind: ItemKind.Bow or ItemKind.Thrown });

    /// <summary>No leap leads any closer: too many stand in the way.</summary>
    public bool IsHemmedIn => ways.Count == 0;

    /// <summary>The remedy in hand, for whoever may be given it; none for foes.</summary>
    public Remedy? RemedyFor(BattleUnit unit) => IsAwaited && !unit.IsDown && Hero!.IsAllyOf(unit) ? Item as Remedy : null;

    /// <summary>What the thing in hand would do to a foe; none where it can't be said.</summary>
    public BlowForecast? Foresee(BattleUnit unit)
    {
        if (!IsAwaited || Item is not Weapon weapon || Hero is not { } hero || hero.IsAllyOf(unit) || unit.IsDown)
            return null;

        if (foreseen.Unit != unit)
            foreseen = (unit, hero.Foresee(weapon, unit));

        return foreseen.Blow;
    }

    /// <summary>Strikes, or gives a sip. Whoever has no use for one keeps the flask full.</summary>
    public bool UseOn(BattleUnit unit)
    {
        if (!CanUseOn(unit) || Item is not { } item)
            return false;

        OutOfReach = null;
        if (!Hero!.UseOn(item, unit))
        {
            if (item is Remedy)
                hub.ShowNotice(BattleScreenTexts.RemedyGivesNothing);

            return false;
        }

        // After a sip the hand goes back to the weapon.
        if (item is Remedy)
            Item = UsualWeapon();

        return true;
    }

    /// <summary>Nobody gives broth to a foe: the hand goes back to the weapon. No when it holds one already.</summary>
    public bool PutRemedyAway()
    {
        if (Item is not Remedy)
            return false;

        Item = UsualWeapon();
        Refresh();
        return true;
    }

    /// <summary>Marks the rings from which this one can be reached.</summary>
    public void LookForAWay(BattleUnit unit)
    {
        OutOfReach = unit;
        Refresh();
        hub.Stage.Services.Sounds.Play("refusal");
    }

    /// <summary>Whoever is pointed at, and can't be reached, shows the rings from which he can.</summary>
    public void LookAt(BattleUnit? unit)
    {
        lookedAt = unit;
        FindWays();
    }

    public bool LeapTo(BattleArea area)
    {
        if (!CanLeapTo(area) || !Hero!.CanAct)
            return false;

        OutOfReach = null;
        return Leap(Hero, area);
    }

    /// <summary>Walks there in as many leaps as it takes, and then does something there. A fight ends it.</summary>
    public void WalkTo(BattleArea area, Action? andThen = null)
    {
        (destination, wish) = (area, andThen);
        GoOn(isPeaceful: true);
    }

    /// <summary>Does it as soon as the hero has a hand free: between two steps of a walk nobody should have to press twice.</summary>
    public void WhenFree(Action what)
    {
        (destination, wish) = (null, what);
        GoOn(isPeaceful: true);
    }

    /// <summary>The next leap of a walk, or what was to be done at its end.</summary>
    public void GoOn(bool isPeaceful)
    {
        if (!isPeaceful)
            (destination, wish) = (null, null);

        if (!IsAwaited || Hero is not { } hero)
            return;

        if (destination is { } goal && goal != hero.Area)
        {
            if (leaps.MinBy(goal.StepsTo) is not { } next || goal.StepsTo(next) >= goal.StepsTo(hero.Area!) || !Leap(hero, next))
                (destination, wish) = (null, null);

            return;
        }

        var last = wish;
        (destination, wish) = (null, null);
        last?.Invoke();
    }

    /// <summary>Asks the rules again.</summary>
    public void Refresh()
    {
        targets.Clear();
        inRange.Clear();
        leaps.Clear();
        foreseen = default;
        if (Hero is not { } hero || !battle.AwaitsCommand)
        {
            ways.Clear();
            return;
        }

        NextMove = null;
        if (Item is null || (Item != hero.BareHand && !hero.Carried.Contains(Item)))
            Item = UsualWeapon();

        if (Item is Weapon weapon)
            NextMove = hero.MoveFor(weapon);

        foreach (var unit in battle.Units)
        {
            if (hero.CanUseOn(Item!, unit))
                targets.Add(unit);
            if (hero.Carried.Exists(item => item is Weapon && hero.CanUseOn(item, unit)))
                inRange.Add(unit);
        }

        leaps.UnionWith(hero.ReachableAreas);
        HasMoreToDo = targets.Count > 0 || battle.Units.Exists(unit => hero.IsAllyOf(unit) ? NeedsASip(unit) : !unit.IsTreasureBearer && (IsInRange(unit) || IsWorthALeap(unit)));
        if (OutOfReach is { IsDown: true } || (OutOfReach is { } pressed && targets.Contains(pressed)))
            OutOfReach = null;

        FindWays();
    }

    /// <summary>Comes down on the near side.</summary>
    private static bool Leap(BattleUnit hero, BattleArea area) => hero.Jump(area, area.FindFreeSpot(hero.Position));

    /// <summary>The last one, or else one of its kind: whoever puts his old maul away has a better one. Without either, one that his moves are for.</summary>
    private Item? UsualWeapon() => Hero is not { } hero ? null
        : FirstWeapon.Of([.. hero.Carried.OfType<Weapon>()], hero.Moves.Select(move => move.Skill), WeaponInHand, hub.Life.Catalogues.Items) ?? hero.BareHand;

    /// <summary>Weapons are meant for foes, remedies for friends.</summary>
    private bool IsOutOfReach(BattleUnit? unit) => unit is { IsDown: false } && !targets.Contains(unit) && Hero?.IsAllyOf(unit) == Item is Remedy;

    private bool NeedsASip(BattleUnit friend) =>
        friend.HpRatio < FieldView.BadlyHurt && Hero!.Carried.OfType<Remedy>().Any(remedy => remedy.HealPercent > 0 && Hero.CanUseOn(remedy, friend) && friend.GainsBy(remedy));

    /// <summary>A leap leads closer. Nobody spends his last bar on whoever comes by himself.</summary>
    private bool IsWorthALeap(BattleUnit foe) =>
        foe is { IsDown: false, Area: { } goal } && !(IsLastBar && ComesByItself(foe)) && leaps.Any(area => goal.StepsTo(area) < goal.StepsTo(Hero!.Area!));

    /// <summary>Leaps that bring somebody within reach; when none does, those that come closest to it.</summary>
    private void FindWays()
    {
        ways.Clear();
        var whom = IsOutOfReach(lookedAt) ? lookedAt : OutOfReach;
        if (!IsOutOfReach(whom) || whom is not { Area: { } goal } || Hero is not { Area: { } here } hero)
            return;

        ways.UnionWith(hero.AreasBeside(whom));
        ways.IntersectWith(leaps);
        IsLongWay = ways.Count == 0;
        var closer = leaps.Where(area => goal.StepsTo(area) < goal.StepsTo(here)).ToList();
        if (!IsLongWay || closer.Count == 0)
            return;

        var nearest = closer.Min(goal.StepsTo);
        ways.UnionWith(closer.Where(area => goal.StepsTo(area) == nearest));
    }
}
