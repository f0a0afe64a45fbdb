using System.Globalization;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Outside the Halfway Inn waits the master who holds the lost book, has read it, and fights by it. Whoever wins gets
/// the book; the master is as before.
/// </summary>
public sealed class MasterDuelScript(BattleController battle) : BattleScript(battle)
{
    private const int Moves = 3;

    private readonly PendingDuel? duel = battle.Realm.Progress.Contests.PendingDuel;
    private readonly Unit? master = battle.Realm.Factions.FindUnit(battle.Realm.Progress.Contests.PendingDuel?.MasterId);
    private Action takeBackLesson = () => { };

    /// <summary>The own leader, who has had the book from the first day.</summary>
    private bool IsHard => duel!.Strength > 1;

    public override void OnSetUp(BattleData data) => Realm.IsClockHeld = true;

    public override bool OnStart(BattleData data)
    {
        if (duel is null || master is null || Realm.Catalogues.Items.Find(duel.BookId) is not SkillBook book)
        {
            Realm.Prompts.Tip(DuelTexts.NobodyWaits);
            Battle.EndBattle(lost: false, goHome: false);
            return true;
        }

        SetStrength(master, Math.Max(1, duel.Strength));
        Teach(master, book);
        Battle.CrowdSide.AddToReserve(master);
        Talk(IsHard ? DuelTexts.OwnMasterOpening : DuelTexts.MasterOpening, () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy() => Battle.CrowdSide.DeployUpTo(animate: true, limit: 1);

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.Unit != master || Battle.IsHeroDown)
            return;

        Talk(IsHard ? DuelTexts.OwnMasterBeaten : DuelTexts.MasterBeaten, TakeBook);
        Realm.Dialogue.Show();
    }

    public override bool OnEnd()
    {
        Realm.IsClockHeld = false;
        takeBackLesson();
        if (master is not null)
            SetStrength(master, 1);

        return true;
    }

    private static void SetStrength(Unit unit, int strength)
    {
        unit.MaxHpFactor = unit.AttributeFactor = unit.MasteryFactor = strength;
        unit.HealFraction(1);
    }

    private void TakeBook()
    {
        Realm.Hero.Inventory.AddWithTip(Realm.Catalogues.Items, Realm.Prompts, duel!.BookId);
        Realm.Progress.Contests.PendingDuel = null;
        Battle.EndBattle(lost: false, goHome: false);
    }

    /// <summary>What the book teaches takes the place of the master's own temper, habit or plainest move.</summary>
    private void Teach(Unit unit, SkillBook book)
    {
        var (moves, temper, habit) = (unit.Equipped[0].ToArray(), unit.Temper, unit.Habit);
        takeBackLesson = () =>
        {
            unit.Equipped[0].Clear();
            unit.Equipped[0].AddRange(moves);
            unit.Temper = temper;
            unit.Habit = habit;
        };

        var lesson = new Skill(book.Skill.Row, GameConstants.MaxSkillLevel / (Realm.Progress.Lineage.FullGrowth ? 1 : 2));
        switch (lesson.Category)
        {
            case SkillCategory.BattleFirst:
                unit.Temper = lesson;
                break;
            case SkillCategory.BattleSecond:
                unit.Habit = lesson;
                break;
            case SkillCategory.Action when !moves.Any(move => move.Id == lesson.Id):
                if (moves.Length >= Moves)
                    unit.Equipped[0].Remove(moves.MinBy(move => move.Grade)!);

                unit.Equipped[0].Add(lesson);
                break;
        }
    }

    private void Talk(string script, Action dismissed) => Realm.Dialogue.AddTalk(
        string.Format(CultureInfo.InvariantCulture, script, master!.DisplayName, FactionCatalogue.RankTitle(master.Faction, GameConstants.TopRank)),
        new Cast { { "hero", Realm.Hero.Id }, { "master", master.Id } },
        dismissed);
}
