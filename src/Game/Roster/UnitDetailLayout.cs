/*
 * Fills the page of a person or creature with face, values, skills and a yard to show it in.
 * Refresh lets the base class go first, then adds to the columns Person, Values and Skills. The
 * flag isUnknown runs through all of it: name, level, power, goodwill, hall gift and yard are held
 * back, while hit points, attributes and skills are still shown. Whoever isn't of the kind Person
 * leaves ShowValues and ShowSkills early, before the parts that only make sense for people.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Everything that can be known of somebody else.</summary>
public sealed class UnitDetailLayout : PersonLayout
{
    private readonly Unit unit;
    private readonly bool isUnknown;

    /// <param name="isUnknown">What it can do has been seen; who it is, nobody has found out yet.</param>
    public UnitDetailLayout(MainHub hub, Unit unit, bool isUnknown = false)
        : base(hub)
    {
        this.unit = unit;
        this.isUnknown = isUnknown;
        Seal = "menu.companions";
    }

    private bool IsPerson => unit.Kind == UnitKind.Person;

    protected override void Refresh()
    {
        base.Refresh();
        Title = isUnknown ? PersonTexts.Somebody : unit.FullName;
        Person.Add(
            FaceOf(unit, isUnknown ? UnknownFace(unit) : Faces.Of(Life, unit)),
            isUnknown ? RoleLabel(PersonTexts.FromSomewhere) : IsPerson ? RoleLabel(unit) : RoleLabel(PersonTexts.OfTheMist),
            new Label(isUnknown ? PersonTexts.LevelUnknown : string.Format(PersonTexts.Level, unit.Level), TextStyle.Second) { Fill = Fill.Width, Align = Align.Centre });
        // An unknown with a hall gets a button leading there, where others may have their own line
        // of text.
        if (isUnknown && unit.Faction is { } hall)
            Person.Add(new Button(TaskScreenTexts.Go, () => Hub.GoTo(hall)) { Fill = Fill.Width });
        else if (IsPerson && !unit.IsHero && unit.Line is { } line)
            Person.Add(new Label(line, TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre });

        ShowValues();
        ShowSkills();
        Yard.Visible = !isUnknown;
        // Without a faction the practice yard gives the land.
        Yard.Land = Life.Catalogues.Places.LandOf(unit.Faction ?? PlaceIds.PracticeYard);
        // CarriedBy puts the first slot in front, sorted by falling worth, so the style is that of
        // the first move in this order, or null if no move is carried.
        Yard.Show(unit, picture: null, UnitWords.CarriedBy(unit).FirstOrDefault(skill => skill.Category == SkillCategory.Move)?.Style);
    }

    private void ShowValues()
    {
        Values.Add(Heading(PersonTexts.Strength, isFirst: true));
        if (!isUnknown)
            Values.Add(UnitWords.PowerLine(unit));

        Values.Add(UnitWords.HitPointsLine(unit));
        foreach (var line in UnitWords.AttributeLines(unit))
            Values.Add(line);

        // The grid is built before it is known to be needed, as its children tell whether there
        // are gifts and so whether the heading belongs there.
        var gifts = new MasteryGrid(unit, onlyGifts: true);
        if (gifts.Children.Count > 0)
            Values.Add(Heading(PersonTexts.WeaponHand), gifts);

        if (!IsPerson)
            return;

        Values.Add(Heading(PersonTexts.Self), new ValueLine("value.charm", $"{Life.Factions.CharmOf(unit)}"));
        // Looking up the id must lead back to this very unit; one that merely shares an id with a
        // registered person gets no goodwill line.
        if (!isUnknown && Life.Factions.FindUnit(unit.Id) == unit)
            Values.Add(UnitWords.GoodwillLine(Life, unit));

        // Needs a rank above 0, a known growth, and either a main faction or the outcasts; if one
        // of these is missing, the line is left out.
        if (unit.Rank > 0 && unit.Growth is { } growth && (FactionRegistry.IsMainFaction(unit.Faction) || unit.Faction == FactionIds.Outcasts))
            Values.Add(new ValueLine("value.talent", $"{unit.GradeRoll}", UnitWords.GrowthText(growth)));
    }

    private void ShowSkills()
    {
        Skills.Add(Heading(PersonTexts.TheyCarry, isFirst: true));
        foreach (var skill in UnitWords.CarriedBy(unit))
            Skills.Add(new SkillLine(skill, rule: SkillWords.RuleFor(unit, skill)));

        // One child is the heading alone, so nothing is carried. This holds only if Skills was
        // empty when the method began; a further child added before the loop would break the test.
        if (Skills.Children.Count == 1)
            Skills.Add(new Label(PersonTexts.GoodWillOnly, TextStyle.Note));

        if (!IsPerson)
            return;

        if (UnitWords.HelpOf(Life, unit) is { } help)
            ShowNote(help.When, help.Text);

        if (!isUnknown)
            ShowFactionGift(unit);
    }
}
