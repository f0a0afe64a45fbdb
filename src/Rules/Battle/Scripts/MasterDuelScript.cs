using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Outside the Halfway Inn waits the master who holds the lost book, has read it, and fights by it. What the book does
/// to a master lasts for this fight only, so a copy of him goes into it.
/// </summary>
public sealed class MasterDuelScript(BattleController battle) : BattleScript(battle)
{
    private const int Moves = 3;

    private readonly PendingDuel duel = battle.Realm.Progress.Contests.PendingDuel!;
    private Unit? master;
    private bool isBeaten;

    public override bool HoldsClock => true;

    public override bool IsDecided => isBeaten;

    public override bool EndsWithVictory => true;

    /// <summary>Somebody of the own hall, who has had the book from the first day.</summary>
    private bool IsHard => duel.Strength > 1;

    public override bool OnStart(BattleData data)
    {
        master = MakeMaster(Realm);
        if (master is null)
        {
            Realm.Prompts.Tip(DuelTexts.NobodyWaits);
            Battle.EndBattle(WayOut.Left);
            return true;
        }

        Battle.CrowdSide.AddToReserve(master);
        Talk(IsAgain ? DuelTexts.MasterAgain : IsHard ? DuelTexts.OwnMasterOpening : DuelTexts.MasterOpening, () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy() => Battle.CrowdSide.DeployUpTo(animate: true, limit: 1);

    public override void OnUnitFallen(BattleUnit unit) => isBeaten |= unit.Unit == master;

    protected override void OnWon()
    {
        Realm.Hero.Inventory.AddWithTip(Realm.Catalogues.Items, Realm.Prompts, duel.BookId);
        Realm.Progress.Contests.PendingDuel = null;
    }

    protected override void TellVictory() => Talk(IsHard ? DuelTexts.OwnMasterBeaten : DuelTexts.MasterBeaten);

    /// <summary>The master as he fights with the book in his head; none when nobody waits.</summary>
    public static Unit? MakeMaster(Realm realm)
    {
        if (realm.Progress.Contests.PendingDuel is not { } duel
            || realm.Factions.FindUnit(duel.MasterId) is not { } reader
            || realm.Catalogues.Items.Find(duel.BookId) is not SkillBook book)
        {
            return null;
        }

        var master = realm.Units.Load(realm.Units.Save(reader), realm.Log)!;
        master.MaxHpFactor = master.AttributeFactor = master.MasteryFactor = Math.Max(1, duel.Strength);
        Teach(master, new Skill(book.Skill.Row, GameConstants.MaxSkillLevel / (realm.Progress.Lineage.FullGrowth ? 1 : 2)));
        return master;
    }

    /// <summary>What the book teaches takes the place of the master's own temper, habit or plainest move.</summary>
    private static void Teach(Unit master, Skill lesson)
    {
        var moves = master.Equipped[0];
        switch (lesson.Category)
        {
            case SkillCategory.Temper:
                master.Temper = lesson;
                break;
            case SkillCategory.Habit:
                master.Habit = lesson;
                break;
            case SkillCategory.Move when !moves.Exists(move => move.Id == lesson.Id):
                if (moves.Count >= Moves)
                    moves.Remove(moves.MinBy(move => move.Grade)!);

                moves.Add(lesson);
                break;
        }
    }

    private void Talk(string script, Action? dismissed = null) =>
        Realm.Talk(string.Format(script, master!.DisplayName, FactionCatalogue.RankTitle(master.Faction, master.Rank)), master, dismissed);
}
