using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>How far the next rank is: levels and tasks for the hall. The player hears when it comes within reach, and is asked once at home.</summary>
public sealed class Promotion(Realm realm)
{
    /// <summary>The level that he has yet to reach for it; 0 if he has.</summary>
    public int LevelMissing => realm.Hero.Level < LevelFrom(realm.Hero.Rank) ? LevelFrom(realm.Hero.Rank) : 0;

    /// <summary>How many tasks for the hall he has yet to do.</summary>
    public int TasksMissing => Math.Max(0, TasksFrom(realm.Hero.Rank) - realm.Progress.Means.FactionTasksDone);

    /// <summary>The level that the hero needs to rise from this rank.</summary>
    public static int LevelFrom(int rank) => (15 * rank) + 10;

    /// <summary>The faction tasks that he must have done to rise from it.</summary>
    public static int TasksFrom(int rank) => (2 * rank) + 2;

    /// <summary>He belongs to a hall, and there is somebody above him.</summary>
    public bool IsAhead => !realm.IsHeroOutsider && realm.Hero.Rank < GameConstants.TopRank;

    /// <summary>Level and tasks suffice; the rest is a fight.</summary>
    public bool IsWithinReach => IsAhead && LevelMissing == 0 && TasksMissing == 0;

    public string NextTitle => FactionCatalogue.RankTitle(realm.Hero.Faction, realm.Hero.Rank + 1);

    /// <summary>Called after each level and each task for the hall: says so when he may rise.</summary>
    public void Consider()
    {
        var means = realm.Progress.Means;
        if (means.PromotionPrompt != PromotionPrompt.None || !IsWithinReach)
            return;

        means.PromotionPrompt = PromotionPrompt.Due;
        realm.Tell(new News(string.Format(HouseTexts.RankWithinReach, NextTitle)) { Place = realm.Hero.Faction, Subject = nameof(Promotion) });
    }

    /// <summary>He rises, or leaves the hall: nobody tells him any more that he may rise in it.</summary>
    public void Forget()
    {
        realm.Progress.Means.PromotionPrompt = PromotionPrompt.None;
        realm.Untell(nameof(Promotion));
    }

    /// <summary>The hero is at home: now, or later?</summary>
    public void AskAtHome(Action ask)
    {
        var means = realm.Progress.Means;
        if (means.PromotionPrompt != PromotionPrompt.Due || !IsWithinReach)
            return;

        means.PromotionPrompt = PromotionPrompt.Hidden;
        ask();
    }
}
