/*
 * Lists the lessons in order of urgency, each with the condition under which it is due. LessonSlip
 * takes the first whose Id is not in LessonsHeard and whose Matters holds, and goes on asking
 * Matters while the slip is on show, to take it away early if the moment has passed. OnMap,
 * InPeace and InFight put a scene in front of a lesson's own condition. Ids are the names of the
 * texts: under a new name, a lesson already heard would count as unheard.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Something that a newcomer is told once, at the moment when it first matters.</summary>
public sealed record Lesson(string Id, string Text, Func<MainHub, bool> Matters)
{
    private const int Hurt = 3;
    /// <summary>
    /// The third round is the first in which it is told, and then only if the fight is not on auto
    /// and the hero is not hurt.
    /// </summary>
    private const int RoundsUntilAuto = 3;

    /// <summary>The most pressing first. Those of one scene follow each other with a pause.</summary>
    public static IReadOnlyList<Lesson> All { get; } =
    [
        InFight(nameof(LessonTexts.Hurt), LessonTexts.Hurt, hub => IsHurt(hub) && hub.Life.Battle.Visit.CanWalkOut),
        InFight(nameof(LessonTexts.Fight), LessonTexts.Fight, _ => true),
        InFight(nameof(LessonTexts.Auto), LessonTexts.Auto, hub => !hub.Life.Battle.Auto.IsOn && hub.Life.Battle.RoundOfFight >= RoundsUntilAuto && !IsHurt(hub)),
        new(nameof(LessonTexts.Who), LessonTexts.Who, hub => hub.Place is not null && !hub.Life.Progress.Milestones.UnitInfoSeen && HasFought(hub)),
        InPeace(nameof(LessonTexts.Home), LessonTexts.Home, IsAtHome),
        OnMap(nameof(LessonTexts.Map), LessonTexts.Map, _ => true),

        // Before he spends it all on the training ground.
        new(nameof(LessonTexts.Lore), LessonTexts.Lore, hub => hub.Place is null or { IsPeaceful: true } && HasRaisedNone(hub) && CanRaiseSkill(hub)),
        InPeace(nameof(LessonTexts.Yard), LessonTexts.Yard, IsAtHome),
        InPeace(nameof(LessonTexts.Search), LessonTexts.Search, hub => IsInTheWild(hub) && hub.Life.Battle.Visit.ThingsLeft > 0),
        OnMap(nameof(LessonTexts.Tasks), LessonTexts.Tasks, hub => hub.Life.Progress.Tasks.Active.Count > 0),
        OnMap(nameof(LessonTexts.Book), LessonTexts.Book, hub => hub.Life.Hero.Inventory.SkillBooks.OfType<SkillBook>().Any(book => CanLearn(hub.Life, book))),
        OnMap(nameof(LessonTexts.Companions), LessonTexts.Companions, hub => new Companions(hub.Life) is { Waiting: > 0, PlacesTaken: 0 }),
        OnMap(nameof(LessonTexts.Gear), LessonTexts.Gear, hub => hub.NewsOf(NoticeSlot.Gear) > 0),
        OnMap(nameof(LessonTexts.Weapons), LessonTexts.Weapons, hub => HasFought(hub) && hub.Life.Hero.Inventory.Store.Exists(item => item is Weapon)),
        OnMap(nameof(LessonTexts.Collect), LessonTexts.Collect, HasRipePlace),
        OnMap(nameof(LessonTexts.Workshop), LessonTexts.Workshop, HasFought),
        OnMap(nameof(LessonTexts.Treasure), LessonTexts.Treasure, HasFought),
        OnMap(nameof(LessonTexts.Friends), LessonTexts.Friends, hub => hub.Life.Factions.Friends.Count > 0),
    ];

    /// <summary>
    /// The scene is tested first, so `matters` is not even asked while the hero is inside a place.
    /// </summary>
    private static Lesson OnMap(string id, string text, Func<MainHub, bool> matters) =>
        new(id, text, hub => hub.Place is null && matters(hub));

    /// <summary>
    /// Conditions that read the place from Life.Battle, such as IsAtHome and IsInTheWild, are used
    /// behind this test, and so are asked only inside a peaceful place.
    /// </summary>
    private static Lesson InPeace(string id, string text, Func<MainHub, bool> matters) =>
        new(id, text, hub => hub.Place is { IsPeaceful: true } && matters(hub));

    /// <summary>The practice yard has a teacher of its own.</summary>
    private static Lesson InFight(string id, string text, Func<MainHub, bool> matters) =>
        new(id, text, hub => hub.Place is { IsPeaceful: false } && hub.Life.Battle.Data.Kind != BattleKind.Guided && matters(hub));

    /// <summary>
    /// Whole numbers: with a maximum of 100 the limit is 33, so 32 is hurt and 33 is not.
    /// </summary>
    private static bool IsHurt(MainHub hub) => hub.Life.Hero.Hp < hub.Life.Hero.MaxHp / Hurt;

    private static bool IsInTheWild(MainHub hub) => hub.Life.Territory.IsOrdinaryPlace(hub.Life.Battle.Data.PlaceId);

    /// <summary>
    /// Home is the place whose id is the same as that of the hero's faction.
    /// </summary>
    private static bool IsAtHome(MainHub hub) => hub.Life.Battle.Data.PlaceId == hub.Life.Hero.Faction;

    /// <summary>
    /// Judged by level alone: at level 1 he counts as not having fought, whatever he has been
    /// through.
    /// </summary>
    private static bool HasFought(MainHub hub) => hub.Life.Hero.Level > 1;

    /// <summary>
    /// Both calls answer null when nothing is in the way: the book may be learned, and its price
    /// can be paid.
    /// </summary>
    private static bool CanLearn(Playthrough life, SkillBook book) =>
        new HeroPack(life).LearnRefusal(book) is null && life.MissingFor(HeroPack.PriceOf(book)) is null;

    /// <summary>
    /// True for an empty list as well, but CanRaiseSkill, asked next to it, still needs an equipped
    /// skill. One skill at level 2 ends the lesson.
    /// </summary>
    private static bool HasRaisedNone(MainHub hub) => hub.Life.Hero.AllLearned.All(skill => skill.Level == 1);

    private static bool CanRaiseSkill(MainHub hub)
    {
        // One and the same skill has to pass all three tests; one that may be raised and another
        // that could be paid for are not enough.
        var skills = new HeroSkills(hub.Life);
        return hub.Life.Hero.Equipped.Any(slot => slot.Exists(skill =>
            skills.NotInHand(skill) is null && skills.RaiseRefusal(skill) is null && hub.Life.MissingFor(skills.PriceOf(skill)) is null));
    }

    /// <summary>
    /// Again a single place must meet all of it: ordinary, held by the hero's faction, and ripe.
    /// </summary>
    private static bool HasRipePlace(MainHub hub) =>
        hub.Life.Map.Places.Any(place => hub.Life.Territory.IsOrdinaryPlace(place.Id) && place.State.IsHeldBy(hub.Life.Hero.Faction) && PlaceHarvest.IsRipe(place.State));
}
