/*
 * Fills one fixed column of labels from a task and hides those that have nothing to say. Show may
 * be called again and again on the same card, so it sets text and visibility anew each time and
 * leaves nothing of the former task. What it tells depends on whether the task is promised, a
 * commission or part of the story. The pay is handed to RewardIcons, whose tags then decide
 * whether the heading above them is shown.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>All about one task: who asks, what for, where, what is still to be done, and what it pays.</summary>
public sealed class TaskCard : Column
{
    private readonly MainHub hub;
    private readonly Label title = new("", TextStyle.Name) { Fill = Fill.Width };
    private readonly Label giver = new("", TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 };
    private readonly Label place = new("", TextStyle.Second) { MaxLines = 1 };
    private readonly Row where;
    private readonly Label description = new() { Fill = Fill.Width };
    private readonly Label level = new("", TextStyle.Button) { Fill = Fill.Width, Colour = Palette.Red };
    private readonly Label known = new("", TextStyle.Second) { Fill = Fill.Width };
    private readonly Label toDoHeading = new(TaskScreenTexts.StillToDo, TextStyle.Note) { Margin = new(0, 6, 0, 0) };
    private readonly Label toDo = new("", TextStyle.Button) { Fill = Fill.Width };
    private readonly Label foes = new("", TextStyle.Second) { Fill = Fill.Width };
    private readonly Label pays = new("", TextStyle.Note) { Margin = new(0, 6, 0, 0) };
    private readonly RewardIcons rewards = new();

    public TaskCard(MainHub hub)
    {
        this.hub = hub;
        Spacing = 6;
        where = new Row { Spacing = 6, Children = [new Picture("icons/menu.place") { Size = new(20), Tint = Palette.SoftInk }, place] };
        Add(title, giver, where, level, description, known, toDoHeading, toDo, foes, pays, rewards);
    }

    /// <summary>How many rewards stand side by side before the next row begins.</summary>
    public int RewardsInRow
    {
        // The grid is made by a field initializer, so it is there before an object initializer
        // sets this.
        init => rewards.Columns = value;
    }

    /// <param name="wasExplained">Whoever asks has just named the terms of the job.</param>
    public void Show(GameEvent task, bool wasExplained = false)
    {
        var events = hub.Life.Events;
        title.Text = EventWords.TitleOf(task);
        // A task without a giver, or with one whose speaker isn't found, gets an empty text, and
        // the next line hides it.
        giver.Text = Speaker.Find(hub.Life, task.Giver?.Speaker) is { } asks ? string.Format(TaskScreenTexts.AskedBy, asks.Name) : "";
        giver.Visible = giver.Text != "";
        place.Text = TaskWords.PlaceOf(hub.Life, task);
        where.Visible = place.Text != "";
        // Above 0 it is the level that the hero still lacks the right to set out without; 0 or
        // less hides the warning.
        var missing = events.LevelToSetOut(task);
        level.Text = string.Format(TaskScreenTexts.NeedsLevel, missing);
        level.Visible = missing > 0;
        // Promised means that the task is among those listed in the hero's book. Only then are the
        // steps left and the foes shown.
        var isPromised = events.Listed.Contains(task);
        // A promised task tells what was asked for. A commission whose terms were just spoken
        // tells only what goes beyond the pay, so nothing is said twice. Anything else gets the
        // full description.
        description.Text = isPromised ? events.Words.AskedFor(task) : wasExplained && task.IsCommission ? events.Words.BesidesPay(task) : events.Words.Describe(task);
        description.Visible = description.Text != "";
        known.Text = task.IsStory ? string.Join('\n', events.Words.StorySoFar(task)) : "";
        known.Visible = task.IsStory;
        toDo.Text = isPromised ? string.Join('\n', events.Words.LeftToDo(task)) : "";
        // The heading goes with its list, so it never stands above nothing.
        toDo.Visible = toDoHeading.Visible = toDo.Text != "";
        foes.Text = isPromised ? events.Words.FoesOf(task) ?? "" : "";
        foes.Visible = foes.Text != "";
        var paid = events.RewardsOf(task);
        // The tags must be in place before the visibility below is worked out, as that counts the
        // children of this grid. An amount of 0 in the same list makes the heading of an errand
        // say that it pays by place.
        rewards.Show(paid);

        // The story pays for a victory, and for nothing else.
        pays.Text = task.IsCommission ? TaskScreenTexts.PaysAtTheEnd : !task.IsStory && paid.Any(reward => reward.Amount == 0) ? TaskScreenTexts.PaysByPlace : TaskScreenTexts.Pays;

        // Whoever offers a job names its pay.
        rewards.Visible = pays.Visible = rewards.Children.Count > 0 && (!task.IsCommission || events.IsLeftToOthers(task));
    }
}
