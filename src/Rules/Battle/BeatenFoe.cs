using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What a defeated enemy leaves to the hero: a lesson, goods, and the regard of others.</summary>
internal sealed class BeatenFoe(BattleController battle)
{
    private const int ChanceOfAFind = 40;
    private const int ChanceOfLore = 49;
    private const int LeastGrain = 10;

    private Realm Realm => battle.Realm;

    private Stocks Stocks => Realm.Progress.Stocks;

    /// <summary>What the fight taught; a bonus of the hero adds to it.</summary>
    public int ExperienceFor(Unit enemy) => (int)((1 + Realm.Progress.Bonuses.Total(BonusKind.DefeatExperience)) * enemy.Power);

    public void Pay(BattleUnit fallen, int experience)
    {
        var enemy = fallen.Unit;
        var grain = enemy.Kind == UnitKind.Beast && Rolls(ChanceOfAFind) ? Math.Max(LeastGrain, enemy.Power / 10) : 0;
        Stocks.Add(Stock.Grain, grain, ignoreCap: true);
        var finds = enemy.Drops.Count > 0 && Rolls(ChanceOfAFind);
        if (finds)
            Find(Realm.Random.Pick(enemy.Drops)!);

        Realm.GrantExperience(experience);
        battle.Log(grain > 0
            ? string.Format(BattleTexts.LessonAndGrain, experience, grain)
            : string.Format(BattleTexts.Lesson, experience));

        if (!finds && (enemy.Drops.Count > 0 || (enemy.Kind == UnitKind.Beast && Rolls(ChanceOfLore))))
            GainLore(experience / 2);
    }

    /// <summary>The jar is broken, and whatever was in it belongs to nobody now.</summary>
    public void OpenJar()
    {
        var find = Realm.Catalogues.Treasures.Draw(battle.Data.State.SizeClass, Realm.Random);
        Realm.Hero.Inventory.AddById(Realm.Catalogues.Items, find.ItemId!, find.Count);
        battle.Tell(new BattleEvent.Found(find));
        battle.Log(string.Format(BattleTexts.FoundInTheJar, Realm.Catalogues.Items.Find(find.ItemId!)!.Name, find.Count));
    }

    /// <summary>The fallen one's faction thinks less of the hero, and its enemies think more.</summary>
    public void Judge(Unit enemy)
    {
        if (enemy.Kind != UnitKind.Person || enemy.Faction is not { } faction || faction == Realm.Hero.Faction)
            return;

        var weight = ((enemy.Rank * 15) + 10) / 2;
        var standings = Realm.Progress.Standings;
        if (!Realm.Progress.Milestones.Victory)
            standings[faction].Relation -= weight;

        foreach (var other in Realm.Factions.Factions)
        {
            if (other.Id != faction && other.Id != Realm.Hero.Faction && (other.Rival == faction || Realm.Factions.IsPlayerFaction(other.Rival)))
                standings[other.Id].Relation += weight;
        }
    }

    private void GainLore(int amount)
    {
        Stocks.Add(Stock.Lore, amount, ignoreCap: true);
        battle.Log(string.Format(BattleTexts.LoreGained, amount));
    }

    /// <summary>A task that looks for it takes it; otherwise it is the hero's.</summary>
    private void Find(string id)
    {
        var item = Realm.Catalogues.Items.Find(id)!;
        battle.Tell(new BattleEvent.Found(new Portion(id, 1)));
        var task = Realm.Events.TaskFor(id, battle.Data.PlaceId);
        if (Realm.Events.OfferItem(battle.Data.PlaceId, id, 1) < 1)
        {
            battle.Log(string.Format(BattleTexts.FoundForATask, item.Name, EventWords.TitleOf(task!)));
            return;
        }

        Realm.Hero.Inventory.Add(item);
        battle.Log(string.Format(BattleTexts.Found, item.Name));
    }

    private bool Rolls(int chance) => Realm.Random.Percent() < chance;
}
