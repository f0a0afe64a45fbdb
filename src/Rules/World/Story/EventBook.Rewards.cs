using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>What is paid for tasks, and what each day brings.</content>
public sealed partial class EventBook
{
    private const int BaseIncome = 50;

    /// <summary>What the task pays, in words.</summary>
    public string RewardText(GameEvent task)
    {
        if (Catalogue.Find(task.Id)?.ScaledReward is { Count: > 0 } prizes)
        {
            // The story pays for a victory, and for nothing else.
            var kinds = TextList.Join([.. prizes.Select(NameOf)]);
            return task.IsStory ? kinds : string.Format(EventTexts.PaysByPlace, kinds);
        }

        if (Catalogue.RowOf(task.Id)?.Yields is { } good)
            return string.Format(EventTexts.PaysYield, NameOf(good));

        return PayOf(task) is { Count: > 0 } pay ? TextList.Join([.. pay.Select(RewardText)]) : EventTexts.PaysNothing;
    }

    /// <summary>Whoever stands at the top is paid no step towards the next rank.</summary>
    private IReadOnlyList<Reward> PayOf(GameEvent task) =>
        new Promotion(realm).IsAhead ? task.Rewards : [.. task.Rewards.Where(reward => reward.Kind != RewardKind.FactionTask)];

    /// <summary>
    /// Says what was done, pays, and takes the task out of its list; after a step of the story the way leads home.
    /// A task that is no longer in its list is not paid again.
    /// </summary>
    public void Complete(GameEvent task, Action? closed = null)
    {
        if (HoldCompletions || !RemoveEvent(task))
            return;

        if (task is { IsStory: false, IsCommission: false })
            Log.Granted[task.Id] = realm.Progress.Calendar.TicksElapsed;

        Pay(() => task.Rewards.ForEach(Grant));
        Tell(task, RewardText(task), closed);
    }

    /// <summary>Pays the contest of a task; <paramref name="multiplier"/> grows with the places won.</summary>
    public void PaySpecialReward(GameEvent task, int multiplier)
    {
        if (!RemoveEvent(task))
            return;

        var paid = "";
        Pay(() => paid = GrantContest(Catalogue.Find(task.Id)?.ScaledReward ?? [], multiplier));
        Tell(task, paid, closed: null);
    }

    /// <summary>Pays a contest by its success and answers what it came to.</summary>
    public string GrantContest(IReadOnlyList<RewardKind> kinds, int multiplier)
    {
        var amount = (int)(((realm.Hero.Rank * 0.25f) + 1) * (multiplier * 400));
        var paid = new List<string>();
        foreach (var kind in kinds)
        {
            if (kind == RewardKind.Prizes)
            {
                paid.AddRange(GrantPrizes(multiplier));
                continue;
            }

            var reward = new Reward(kind, amount).For(realm.Progress.Bonuses, inFull: true);
            Grant(reward);
            paid.Add(RewardText(reward));
        }

        return TextList.Join(paid);
    }

    /// <summary>
    /// What the next dusk brings: of lore by the size of the house, of grain, silver, iron and herbs also by the jobs that are
    /// left to others. The one that the hero is at pays him when it is done, and only then.
    /// </summary>
    public int Income(Stock stock) => IncomeIn(realm.Progress.Calendar.HoursToDusk, stock);

    private int IncomeIn(int hours, Stock stock)
    {
        if (stock == Stock.Lore)
            return ((3 * realm.Progress.Stocks.EstateLevel) + 49) * (realm.Hero.Rank + 1);

        var sum = BaseIncome;
        foreach (var job in Log.Commissions.Values.Where(job => IsLeftToOthers(job) && job.TicksLeft >= hours))
            sum += job.Rewards.Where(reward => (int)reward.Kind == (int)stock).Sum(reward => reward.Amount);

        return ShareOf(sum);
    }

    /// <summary>What others bring the house at dusk, in words, once the hero has left them to it. Whatever is over by then brings nothing.</summary>
    public string ShareText(GameEvent job) => job.TicksLeft < realm.Progress.Calendar.HoursToDusk
        ? ""
        : TextList.Join([.. job.Rewards.Where(reward => reward.Kind < RewardKind.Lore).Select(reward => RewardText(reward with { Amount = ShareOf(reward.Amount) }))]);

    /// <summary>The higher the rank, the more of it finds its way home.</summary>
    private int ShareOf(int earnings) => (int)((1 + (0.2f * realm.Hero.Rank)) * earnings);

    private static string RewardText(Reward reward) => reward.Kind == RewardKind.FactionTask
        ? EventTexts.FactionTask
        : string.Format(EventTexts.Amount, reward.Amount, NameOf(reward.Kind));

    public static string NameOf(RewardKind kind) => kind switch
    {
        RewardKind.Grain => EventTexts.Grain,
        RewardKind.Silver => EventTexts.Silver,
        RewardKind.Iron => EventTexts.Iron,
        RewardKind.Herbs => EventTexts.Herbs,
        RewardKind.Lore => EventTexts.Lore,
        RewardKind.Merit => EventTexts.Merit,
        RewardKind.Experience => EventTexts.Experience,
        RewardKind.FactionTask => EventTexts.FactionTask,
        RewardKind.Prizes => EventTexts.Prizes,
    };

    private void Tell(GameEvent task, string paid, Action? closed)
    {
        var text = string.Format(EventTexts.Done, EventWords.TitleOf(task), paid);
        if (Words.TryGet(task, "done") is { } done)
            text = $"{text}\n\n{done}";

        string? advice = null;
        if (task.IsStory)
        {
            var wayHome = Build(EventIds.WayHome, fileDirectly: true)!;
            (wayHome.After, wayHome.AfterVariant) = (task.Id, task.Variant);

            // Whoever has a lost book in his hands may yet give up his home for it.
            if (realm.Progress.CurrentPlace != realm.Hero.Faction && realm.Progress.Contests.PendingDuel is not { IsInHand: true })
                advice = Words.HeardOf(wayHome) is null ? EventTexts.GoHomeForMore : EventTexts.GoHome;
        }

        var ending = new News(text) { WantsReading = true, Subject = task.Id, Advice = advice };

        // Who is still fighting has no hand free for it.
        if (closed is null && realm.Scene is { IsFightOpen: true } scene)
        {
            if (!scene.NoteDone(string.Format(EventTexts.DoneMeanwhile, EventWords.TitleOf(task)), task.IsStory))
                realm.Mention(string.Format(EventTexts.DoneInAFight, EventWords.TitleOf(task)));
            realm.Tell(ending);
            return;
        }

        // The sheet about the work has the sums already.
        if (task.IsCommission)
        {
            closed?.Invoke();
            return;
        }

        realm.Prompts.Tip(ending.InFull, () =>
        {
            closed?.Invoke();
            if (task.IsStory && realm.Scene is { } here && realm.Progress.CurrentPlace == realm.Hero.Faction)
                TellNext(here.Host);
        });
    }

    /// <summary>The sums stand in the word of thanks, and not among what a fight has brought.</summary>
    private void Pay(Action pay)
    {
        if (realm.Scene is { } scene)
            scene.LeaveOut(pay);
        else
            pay();
    }

    private void Grant(Reward reward)
    {
        var means = realm.Progress.Means;
        switch (reward.Kind)
        {
            case RewardKind.FactionTask:
                means.FactionTasksDone++;
                new Promotion(realm).Consider();
                break;
            case RewardKind.Experience:
                realm.GrantExperience(reward.Amount);
                break;
            case RewardKind.Prizes:
                GrantPrizes(reward.Amount);
                break;
            default:
                realm.Progress.Stocks.Add((Stock)reward.Kind, reward.Amount, ignoreCap: true);
                break;
        }
    }

    private List<string> GrantPrizes(int count)
    {
        var drawn = new List<string>();
        for (var i = 0; i < count; i++)
            drawn.Add(realm.Random.Pick(Catalogue.Prizes)!);

        var told = new List<string>();
        foreach (var item in drawn.CountBy(id => id))
        {
            if (realm.Hero.Inventory.AddById(realm.Catalogues.Items, item.Key, item.Value) is not null)
                told.Add(realm.Catalogues.Items.TextOf(new Portion(item.Key, item.Value)));
        }

        return told;
    }
}
