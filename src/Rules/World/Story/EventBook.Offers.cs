using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>How events are offered, and what the player may answer.</content>
public sealed partial class EventBook
{
    /// <summary>Jobs that the hero can have taken on at a time.</summary>
    public const int MostCommissions = 100;

    /// <summary>
    /// Has the giver ask, and lets the player answer: accept or decline. Steps of the story are not declined; what they ask
    /// for stands plainly below the giver's words. Of all others a card beside the answers tells it.
    /// </summary>
    public void OfferTask(GameEvent task)
    {
        var dialogue = realm.Dialogue;
        if (task.IsStory)
        {
            dialogue.AddLine(SpeakerOf(task), $"{Words.OfferOf(task)}\n[blue]{Words.Describe(task)}[/]", highlighted: true);
            var answer = realm.Hero.Rank >= GameConstants.TopRank ? EventTexts.AcceptAsLeader : EventTexts.AcceptStory;
            dialogue.AddLine(realm.Hero.Id, Words.TryGet(task, "accept") ?? answer, () => TakeOn(task));
            return;
        }

        dialogue.AddLine(SpeakerOf(task), Words.OfferOf(task));
        if (task.Giver is { } giver)
            giver.OfferedEvent = task;

        var offer = new TaskOffer(task);
        offer.Chosen += answer => OnAnswer(task, answer);
        dialogue.Add(offer);
    }

    private void OnAnswer(GameEvent task, int answer)
    {
        if (answer == TaskOffer.Decline || Accept(task))
            realm.Dialogue.Resume();
    }

    /// <summary>Takes the task on, or says why not.</summary>
    private bool Accept(GameEvent task)
    {
        if (LevelMissing(task) is > 0 and var level)
            return Refuse(string.Format(EventTexts.LevelTooLow, level));

        if (task.IsCommission)
            return AcceptJob(task);

        if (HasEvent(task.Id))
            return Refuse(EventTexts.AlreadyTaken);

        TakeOn(task);
        return true;
    }

    /// <summary>A job that was left half done is taken up where it was left.</summary>
    private bool AcceptJob(GameEvent job)
    {
        if (WorkShift.Refusal(realm, Catalogue.RowOf(job.Id)!) is { } refusal)
            return Refuse(refusal);

        if (Log.Commissions.TryGetValue(job.Id, out var begun))
        {
            realm.Prompts.Tip(EventTexts.JobTakenUp);
            Leave(job);
            job = begun;
        }
        else if (Log.Commissions.Count >= MostCommissions)
        {
            return Refuse(string.Format(EventTexts.TooManyJobs, MostCommissions));
        }
        else
        {
            Log.Commissions[job.Id] = job;
            realm.Untell(nameof(Commissions));
            realm.Progress.Notices[NoticeSlot.Commissions] = false;
            Leave(job);
        }

        realm.Messages.Broadcast(new OpenCommission(job));
        return true;
    }

    private void TakeOn(GameEvent task)
    {
        AddEvent(task);
        realm.Progress.Notices[NoticeSlot.StoryTasks] = true;
        realm.SaveSoon();
        Leave(task);
    }

    private bool Refuse(string why)
    {
        realm.Prompts.Tip(why);
        return false;
    }

    private static void Leave(GameEvent task)
    {
        if (task.Giver is not { } giver)
            return;

        task.Giver = null;
        giver.OfferedEvent = null;
        giver.EventAccepted();
    }
}
