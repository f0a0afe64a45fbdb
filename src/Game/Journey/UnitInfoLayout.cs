using Mistvale.Engine;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Those who travel together, one at a time: who it is, what the lessons of the road could make of him, and what he can do.</summary>
public sealed class UnitInfoLayout : PersonLayout
{
    private const float FaceSize = 58;

    /// <summary>Three rows of faces, and the edge of a fourth that says there are more.</summary>
    private const float FacesHeight = 214;

    private readonly PartyTraining training;

    /// <summary>In the order in which they stood when the panel opened: training changes it.</summary>
    private readonly Unit[] friends;
    private Unit shown;

    /// <param name="first">Whom to show first; none for whoever leads.</param>
    public UnitInfoLayout(MainHub hub, Unit? first = null)
        : base(hub)
    {
        training = new PartyTraining(Life.Party);
        friends = [.. Life.Party.Friends];
        shown = first ?? Life.Party.Team.Members[0];
        Seal = "menu.training";
        Values.Width = 440;
        Values.Spacing = 8;
        RefreshOn<HeroChanged>();
    }

    private Team Team => Life.Party.Team;

    protected override void Refresh()
    {
        base.Refresh();
        Title = shown.FullName;
        var faces = new Grid { Columns = 3, Spacing = new(6, 8) };
        foreach (var unit in friends)
            faces.Add(new Face(this, unit));

        Person.Add(FaceOf(shown), RoleLabel(Life.RoleOf(shown)), new ScrollView(faces) { Fill = Fill.Width, Height = FacesHeight });
        ShowTraining();
        Skills.Add(Heading(PersonTexts.TheyCarry, isFirst: true));
        foreach (var skill in UnitWords.CarriedBy(shown))
            Skills.Add(new SkillLine(skill));

        if (Skills.Children.Count == 1)
            Skills.Add(new Label(PersonTexts.GoodWillOnly, TextStyle.Note));

        Skills.Add(new Row
        {
            Spacing = 10,
            Margin = new(0, 12, 0, 0),
            Children = [SkillButton(PartyScreenTexts.ChooseMoves, SkillCategory.Action), SkillButton(PartyScreenTexts.ChooseHabits, SkillCategory.BattleFirst)],
        });
    }

    private Button SkillButton(string name, SkillCategory kind) => new(name, () => Hub.Show(new SkillLayout(Hub, kind, owner: shown)));

    private void ShowTraining()
    {
        Values.Add(Heading(PartyScreenTexts.Training, isFirst: true));
        foreach (var exercise in PartyExercise.All)
            Values.Add(TrainingLine(exercise));

        Values.Add(
            new ValueLine("attribute.spirit", $"{shown.Spirit:N0}"),
            UnitWords.PowerLine(shown),
            new Label(string.Format(PartyScreenTexts.LessonsLeft, Team.TrainingPoints), TextStyle.Note) { Fill = Fill.Width, Margin = new(0, 10, 0, 0) });
    }

    /// <summary>One step for so many lessons, or as many steps as one likes.</summary>
    private Row TrainingLine(PartyExercise exercise)
    {
        var (name, price, refusal) = (Core.Words.Name(exercise.Id), PartyTraining.PriceOf(shown, exercise), training.Refusal(shown, exercise));
        return new Row
        {
            Fill = Fill.Width,
            Spacing = 8,
            Children =
            [
                new ValueLine(exercise.Id, $"{exercise.Of(shown):N0}"),
                new Button(string.Format(PartyScreenTexts.LessonsPrice, price), () => Do(() => training.Train(shown, exercise)))
                {
                    Name = name,
                    Width = 122,
                    WhyNot = refusal,
                    Tip = new HoverTip(name, PartyScreenTexts.TrainTip),
                },
                new Button("", () => training.TrainLong(shown, exercise, Refresh)) { Name = string.Format(PartyScreenTexts.TrainLong, name), Icon = "icons/sign.plus", Width = 46, WhyNot = refusal, Tip = PartyScreenTexts.TrainLongTip },
            ],
        };
    }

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
            Size = new(FaceSize);
            Tip = unit.DisplayName;
            Add(new Portrait(unit.Portrait ?? "") { Size = new(FaceSize), Frame = unit == layout.shown ? Palette.Red : FactionColours.Of(unit.Faction) });
            Clicked = () =>
            {
                layout.shown = unit;
                layout.Refresh();
            };
        }

        public override string Says => unit.DisplayName;

        protected override void Draw(Painter painter)
        {
            if (unit == layout.shown)
                painter.Part(Kit.RowChosen, Bounds.Shrink(-4));
        }
    }
}
