using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>A step of the story that is settled in a neutral town. Nobody is kept there: the hero may leave at any time.</summary>
public abstract class TownTaskScript(BattleController battle, GameEvent task) : BattleScript(battle)
{
    public override string Stake => task.Id;

    protected GameEvent Task => task;

    /// <summary>The task may be done, or have moved on to another town, while the battle still runs.</summary>
    protected bool IsRunning => Realm.Events.StoryEvent == task && task.Place == Battle.Data.PlaceId;

    protected BattleSide Hosts => Battle.CrowdSide;

    /// <summary>The script of the task that waits in this town, if one does.</summary>
    public static TownTaskScript? For(BattleController battle)
    {
        var place = battle.Data.PlaceId;
        if (battle.Realm.Events.StoryEvent is not { } task || task.Place != place || !battle.Realm.Territory.IsTown(place))
            return null;

        return task.Id switch
        {
            EventIds.RankBout => new RankBoutScript(battle, task),
            EventIds.SafePassage => new SafePassageScript(battle, task),
            EventIds.LastStand => new LastStandScript(battle, task),
            _ => null,
        };
    }

    /// <summary>Queues a talk of the hero with somebody; {0} and {1} in it are the given names.</summary>
    protected void Talk(string script, Unit other, Action? dismissed = null, params ReadOnlySpan<object?> names) =>
        Realm.Talk(string.Format(script, names), other, dismissed);

    /// <summary>One more line of a talk: who stands there, and what the hero is worth beside them.</summary>
    protected string Strengths(Opposition foes) => $"\ntale: {foes.Against(Realm, ground: Battle.Field.GroundOfHero)}";

    /// <summary>Whoever has just heard how strong they are may still think better of it.</summary>
    protected void AskToBegin(Action begin) => new Menu()
        .Add(TownTaskTexts.Begin, begin)
        .Add(TownTaskTexts.NotNow, GoAway)
        .Offer(Realm.Dialogue);

    protected void GoAway() => Battle.EndBattle(WayOut.Left);

    protected void GrantLesson(Unit beaten)
    {
        var lesson = new BeatenFoe(Battle).ExperienceFor(beaten);
        Realm.GrantExperience(lesson);
        Battle.Log(string.Format(BattleTexts.Lesson, lesson));
    }
}
