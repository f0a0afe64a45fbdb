/*
 * Shows one companion at a time, with faces to switch between them, exercises to train and the
 * skills carried. Look fixes the starting point for a person, namely the power so far and the
 * order of the exercises, while Refresh redraws everything from the live unit. Training therefore
 * calls only Refresh, and choosing a face calls Look and then Refresh. Keeping the two apart is
 * what lets gains add up on screen while the exercise buttons stay in place.
 */
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Those who travel together, one at a time: who it is, what the lessons of the road could make of him, and what he can do.</summary>
public sealed class UnitInfoLayout : PersonLayout
{
    private const int FacesInRow = 8;
    private const int RowsOfFaces = 2;
    private const float FaceSize = 54;
    /// <summary>
    /// The face itself and 31 more for the margin above it and the name below.
    /// </summary>
    private const float FaceHeight = FaceSize + 31;
    private const float FaceGap = 2;

    private readonly PartyTraining training;
    private readonly Grid faces = new() { Fill = Fill.Width, Columns = FacesInRow, Spacing = new(6, FaceGap) };

    /// <summary>In the order in which they stood when the panel opened: training changes it.</summary>
    private readonly Unit[] friends;
    private Unit shown;
    /// <summary>
    /// Power at the moment this person was chosen. Choosing a face again, even the same one, starts
    /// the count of gains afresh.
    /// </summary>
    private int powerBefore;

    /// <summary>In the order in which they stood when this one was chosen, so that nothing moves under the hand.</summary>
    private PartyExercise[] exercises = [];

    /// <param name="first">Whom to show first; none for whoever leads.</param>
    public UnitInfoLayout(MainHub hub, Unit? first = null)
        : base(hub)
    {
        training = new PartyTraining(Life.Party);
        friends = [.. Life.Party.Friends];
        // With nobody given, there has to be at least one friend.
        shown = first ?? friends[0];
        Look(shown);
        Title = PartyScreenTexts.Training;
        Seal = "menu.training";
        Values.Width = 430;
        Values.Spacing = 8;
        Others.Visible = true;
        // Rounds up to whole rows, then stops at two: 8 friends need one row, 9 need two, and 17
        // would need three but get two and scroll.
        var rows = Math.Min(RowsOfFaces, (friends.Length + FacesInRow - 1) / FacesInRow);
        // The last row needs no gap below it, so one is taken off: two rows give 2 * 87 - 2 = 172.
        Others.Add(new ScrollView(faces) { Fill = Fill.Width, Height = (rows * (FaceHeight + FaceGap)) - FaceGap });
        RefreshOn<HeroChanged>();
    }

    private Team Team => Life.Party.Team;

    protected override void Refresh()
    {
        // Has to come first: apart from the faces, nothing below empties what it fills, and the
        // count of skills further down relies on starting from none.
        base.Refresh();
        faces.Clear();
        foreach (var unit in friends)
            faces.Add(new Face(this, unit));

        Person.Add(
            FaceOf(shown),
            new Label(shown.DisplayName, TextStyle.Name) { Fill = Fill.Width, Align = Align.Centre, MaxLines = 1 },
            new Label(Life.RoleOf(shown), TextStyle.Second) { Fill = Fill.Width, Align = Align.Centre, Visible = Life.RoleOf(shown) != "" },
            SkillButton(PartyScreenTexts.ChooseMoves, SkillCategory.Move),
            SkillButton(PartyScreenTexts.ChooseHabits, SkillCategory.Temper));
        ShowTraining();
        Skills.Add(Heading(PersonTexts.TheyCarry, isFirst: true));
        foreach (var skill in UnitWords.CarriedBy(shown))
            Skills.Add(new SkillLine(skill, rule: SkillWords.RuleOnTheRoad(skill)));

        // One child means that only the heading is there, so no skill was carried.
        if (Skills.Children.Count == 1)
            Skills.Add(new Label(PersonTexts.GoodWillOnly, TextStyle.Note));

        ShowFactionGift(shown);
    }

    private Button SkillButton(string name, SkillCategory kind) => new(name, () => Hub.Show(new SkillLayout(Hub, kind, owner: shown))) { Fill = Fill.Width };

    /// <summary>
    /// Does not redraw; the caller refreshes afterwards. Calling it after each training step would
    /// reorder the exercises under the hand and set the shown gain back to nothing.
    /// </summary>
    private void Look(Unit unit)
    {
        shown = unit;
        powerBefore = unit.Power;
        exercises = [.. PartyTraining.BestFirst(unit)];
    }

    private void ShowTraining()
    {
        Values.Add(
            Heading(string.Format(PartyScreenTexts.LessonsLeft, Team.TrainingPoints), isFirst: true),
            new Label(PartyScreenTexts.BestFirst, TextStyle.Note) { Fill = Fill.Width });
        foreach (var exercise in exercises)
            Values.Add(TrainingLine(exercise));

        Values.Add(
            new ValueLine("attribute.spirit", $"{shown.Spirit:N0}"),
            PowerLine());
    }

    /// <summary>How strong, and how much of it is new.</summary>
    private ValueLine PowerLine()
    {
        // A person chosen at power 100 who now has 130 shows a gain of 30, however many steps it
        // took. With no difference the usual line is shown.
        var gain = shown.Power - powerBefore;
        return gain == 0 ? UnitWords.PowerLine(shown)
            : new("value.power", string.Format(PartyScreenTexts.PowerGained, shown.Power, gain), icon: "menu.battle") { IsRaised = true };
    }

    /// <summary>One step for so many lessons, or as many steps as one likes.</summary>
    private Row TrainingLine(PartyExercise exercise)
    {
        // Price and refusal are worked out for the person shown at this moment, and both buttons
        // share the refusal. They stay right only because each training ends in a Refresh that
        // builds the line again.
        var (name, price, refusal) = (Core.Words.Name(exercise.Id), PartyTraining.PriceOf(shown, exercise), training.Refusal(shown, exercise));
        return new Row
        {
            Fill = Fill.Width,
            Spacing = 8,
            Children =
            [
                new ValueLine(exercise.Id, $"{exercise.Of(shown):N0}"),
                new Button(string.Format(PartyScreenTexts.StepForLessons, exercise.Size, price), () => Do(() => training.Train(shown, exercise)))
                {
                    // The caption tells only step and price, so the name says which exercise it
                    // is.
                    Name = name,
                    Width = 150,
                    WhyNot = refusal,
                    Tip = new HoverTip(name, string.Format(PartyScreenTexts.TrainTip, shown.PowerOf(exercise.Gain))),
                },
                new Button(PartyScreenTexts.Several, () => training.TrainLong(shown, exercise, Refresh)) { Name = string.Format(PartyScreenTexts.TrainLong, name.ToLowerInvariant()), Width = 86, WhyNot = refusal, Tip = PartyScreenTexts.TrainLongTip },
            ],
        };
    }

    /// <summary>
    /// The step's answer is not looked at: the panel is redrawn whether or not the training took
    /// place.
    /// </summary>
    private void Do(Func<bool> step)
    {
        step();
        Refresh();
    }

    private sealed class Face : Pressable
    {
        private readonly UnitInfoLayout layout;
        private readonly Unit unit;

        public Face(UnitInfoLayout layout, Unit unit)
        {
            this.layout = layout;
            this.unit = unit;
            Fill = Fill.Width;
            Height = FaceHeight;
            Tip = unit.DisplayName;
            Add(
                new Portrait(unit.Portrait ?? "") { Size = new(FaceSize), Anchor = Anchor.Top, Margin = new(0, 5, 0, 0), Frame = FactionColours.Of(unit.Faction) },
                new Label(unit.DisplayName, TextStyle.Second) { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, 2), MaxLines = 1 });
            Clicked = () =>
            {
                layout.Look(unit);
                layout.Refresh();
            };
        }

        public override string Says => unit.DisplayName;

        protected override void Draw(Painter painter)
        {
            // Asked at each drawing, so the mark follows the selection by itself.
            if (unit == layout.shown)
                painter.Part(Kit.RowChosen, Bounds);
        }
    }
}
