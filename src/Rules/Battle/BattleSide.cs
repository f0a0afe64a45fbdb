using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>One force: who waits to enter, in order, and who stands on the field.</summary>
public sealed class BattleSide
{
    /// <summary>Tag of the one whom everybody wants.</summary>
    public const string FocusTag = "focus";

    /// <summary>Tag of everybody else then.</summary>
    public const string ChaseTag = "chase";

    private const float FocusGuard = 0.5f;

    private int deployed;
    private int lastFocus = -1;

    public BattleSide(BattleController battle, IEnumerable<Unit> units, string sideTag)
    {
        Battle = battle;
        SideTag = sideTag;
        Reserve = [.. units];
        FactionName = Reserve.FirstOrDefault()?.Faction;
        RemainingCount = Reserve.Count;
        CountAncestors();
    }

    public BattleController Battle { get; }

    /// <summary>Units with the same tag are allies. A script may give one side the tag of another.</summary>
    public string SideTag { get; set; }

    public string? FactionName { get; set; }

    /// <summary>Waiting; the first enters next.</summary>
    public List<Unit> Reserve { get; }

    public List<BattleUnit> FieldUnits { get; } = [];

    /// <summary>Everyone fights for themselves, and the field limit does not count.</summary>
    public bool SeparateTags { get; set; }

    /// <summary>Members of the halls who come with the Unlit don't want to be known.</summary>
    public bool HidesFaces { get; set; }

    /// <summary>Enters between the areas.</summary>
    public bool UsesLinkAreas { get; set; }

    /// <summary>Starting size less the fallen.</summary>
    public int RemainingCount { get; set; }

    /// <summary>Those of the hero who still stand by him, or wait.</summary>
    public int AncestorCount { get; private set; }

    public bool IsBeaten => Reserve.Count == 0 && FieldUnits.Count == 0;

    public int UnitsLeft => Reserve.Count + FieldUnits.Count;

    private bool IsCrowd => Battle.Sides.Count > 0 && Battle.CrowdSide == this;

    private int Limit => IsCrowd ? GameConstants.FieldLimitPerSide + 1 : GameConstants.FieldLimitPerSide;

    /// <summary>Counts the ancestors among those who wait and those who stand.</summary>
    public void CountAncestors() => AncestorCount = Reserve.Count(unit => unit.IsAncestor) + FieldUnits.Count(unit => unit.Unit.IsAncestor);

    /// <summary>
    /// Appends when the index is −1 or past the end. Whoever waits here already only changes places, and whoever waited
    /// on another side is missed there.
    /// </summary>
    public void AddToReserve(Unit unit, int index = -1)
    {
        foreach (var side in Battle.Sides.Where(side => side != this))
            side.Reserve.Remove(unit);

        if (!Reserve.Remove(unit))
            RemainingCount++;

        if (index < 0 || index >= Reserve.Count)
            Reserve.Add(unit);
        else
            Reserve.Insert(index, unit);
    }

    /// <summary>Brings the next of the reserve onto the field; nobody when nobody waits or the field is full.</summary>
    public BattleUnit? DeployNext(bool animate, bool respectLimit = true, BattleArea? area = null) =>
        respectLimit && !SeparateTags && FieldUnits.Count >= Limit ? null : Deploy(animate, area);

    /// <summary>The same with a limit of its own.</summary>
    public BattleUnit? DeployUpTo(bool animate, int limit) =>
        !SeparateTags && FieldUnits.Count >= limit ? null : Deploy(animate, null);

    /// <summary>One more fighter, who drops in under a tag of its own.</summary>
    public BattleUnit PlaceExtraUnit(Unit unit, string? tagBase = null)
    {
        Reserve.Remove(unit);
        return Place(unit, null, animate: true, tagBase);
    }

    /// <summary>Takes a unit off the field that has not fallen.</summary>
    public void Withdraw(BattleUnit unit)
    {
        Recall(unit);
        Battle.CheckFieldClear();
    }

    /// <summary>Everybody leaves, and nobody waits any more.</summary>
    public void Clear()
    {
        foreach (var unit in FieldUnits.ToArray())
            Leave(unit);

        Reserve.Clear();
    }

    /// <summary>Marks the unit that all others fight. The mark protects a little.</summary>
    public void ChooseFocus()
    {
        if (FieldUnits.Count < 2)
            return;

        var pick = Battle.Random.Next(FieldUnits.Count);
        if (pick == lastFocus)
            pick = Battle.Random.Next(FieldUnits.Count);

        lastFocus = Battle.Random.Next(10) < 7 ? pick : 0;
        for (var i = 0; i < FieldUnits.Count; i++)
        {
            var isFocus = i == lastFocus;
            FieldUnits[i].SideTag = isFocus ? FocusTag : ChaseTag;
            FieldUnits[i].DamageTakenFactor = isFocus ? FocusGuard : 1;
        }

        Battle.Tell(new BattleEvent.SidesChanged());
    }

    /// <summary>Takes the fallen off the field; answers whether there were any. When the hero is among them, only he goes.</summary>
    internal bool RemoveFallen()
    {
        var isHeroDown = Battle.HeroUnit is { IsDown: true } hero && hero.Side == this;
        var fallen = FieldUnits.Where(unit => unit.IsDown && (unit == Battle.HeroUnit || !isHeroDown)).Reverse().ToArray();
        foreach (var unit in fallen)
            Remove(unit);

        return fallen.Length > 0;
    }

    /// <summary>Nobody is left to fight: the hero's allies wait for the next call.</summary>
    internal void RecallAllies(BattleUnit hero)
    {
        foreach (var ally in Battle.Units.Where(unit => unit != hero && !unit.IsDown && unit.IsAllyOf(hero)).Reverse().ToArray())
        {
            ally.Side.Recall(ally);
            Reserve.Insert(0, ally.Unit);
        }
    }

    private BattleUnit? Deploy(bool animate, BattleArea? area)
    {
        if (Reserve.Count == 0)
            return null;

        var unit = LeaderOr(Reserve[0]);
        Reserve.RemoveAt(0);
        if (IsCrowd && Battle.Data is { State.IsOrdinary: true, Place: { } place })
            place.Harden(unit, Battle.Random);

        var entering = Place(unit, unit.IsHero ? Battle.Field.HeroArea : area, animate, null);
        Greet(entering);
        return entering;
    }

    /// <summary>A crowd with a leader never comes without one.</summary>
    private Unit LeaderOr(Unit next) =>
        IsCrowd && next.TemplateId != FigureIds.TreasureJar && Battle.Data.LeaderName is { } leader && !Battle.Units.Exists(unit => unit.Unit.TemplateId == leader)
            ? Battle.Realm.Units.Create(leader)
            : next;

    private BattleUnit Place(Unit unit, BattleArea? area, bool animate, string? tagBase)
    {
        deployed++;
        var entering = new BattleUnit(Battle, unit, this)
        {
            SideTag = SeparateTags || tagBase is not null ? $"{tagBase ?? SideTag}#{deployed}" : SideTag,
            IsCovered = HidesFaces && unit is { IsAncestor: false, Faction: { } home } && home != FactionName,
            FacesRight = Battle.Random.Next(10) > 5,
        };

        if (area is null or { IsFull: true })
            area = (UsesLinkAreas || unit.IsHero ? Battle.Field.AnyFreeLink() : null) ?? Battle.Field.AnyFreeArea();

        area?.Place(entering);
        entering.Position = entering.HomePosition;
        FieldUnits.Add(entering);
        Battle.Arrivals.Enter(entering, animate);
        if (unit.Goodwill < 0)
            Battle.Tell(new BattleEvent.UnitSpoke(entering, BattleTexts.BearsAGrudge));

        return entering;
    }

    /// <summary>A sworn friend lends the hero strength, also from the other side, and says something.</summary>
    private void Greet(BattleUnit friend)
    {
        const float LentShare = 0.4f;
        var realm = Battle.Realm;
        if (!realm.Factions.Friends.Contains(friend.Unit) || Battle.HeroUnit is not { } hero)
            return;

        hero.Unit.Heal((int)(LentShare * friend.MaxHp));
        var gift = (int)(LentShare * friend.BestAttribute);
        if (friend.BestAttribute == friend.Attack)
            hero.AddAttack(gift);
        else if (friend.BestAttribute == friend.Defence)
            hero.AddDefence(gift);
        else if (friend.BestAttribute == friend.Agility)
            hero.AddAgility(gift);
        else
            hero.AddSpirit(gift);

        if (!friend.IsAllyOf(hero))
        {
            Battle.Tell(new BattleEvent.UnitSpoke(friend, realm.Wording.OneOf(BattleTexts.FriendAgainstHim)));
            return;
        }

        hero.Links.Add(friend);
        friend.Links.Add(friend);
        friend.Links.Add(hero);
        Battle.Tell(new BattleEvent.UnitSpoke(friend, realm.Wording.OneOf(hero.Unit.Gender == Gender.Woman ? BattleTexts.FriendArrivesToHer : BattleTexts.FriendArrives)));
        Battle.Tell(new BattleEvent.UnitSpoke(hero, realm.Wording.OneOf(BattleTexts.FriendWelcome)));
    }

    private void Remove(BattleUnit unit)
    {
        Leave(unit);
        RemainingCount--;
        if (unit.Unit.IsAncestor)
            AncestorCount--;

        unit.Temper?.OnDefeated(unit.LastAttacker);
        unit.Habit?.OnDefeated(unit.LastAttacker);
        Battle.Field.NoteFall(unit);
    }

    private void Recall(BattleUnit unit)
    {
        Leave(unit);
        Battle.Tell(new BattleEvent.UnitWithdrawn(unit));
    }

    private void Leave(BattleUnit unit)
    {
        unit.Links.Clear();
        unit.Area?.Remove(unit);
        FieldUnits.Remove(unit);
        Battle.Units.Remove(unit);
    }
}
