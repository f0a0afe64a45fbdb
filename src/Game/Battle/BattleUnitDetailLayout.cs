/*
 * Fills a panel about one unit of a fight from its current state: face, health and threat in one
 * column, values and statuses in another, skills in a third. Refresh runs the steps in order and
 * stops after the first for units under a cover and for objects, which get the smaller note
 * format. Two questions steer the rest: whether there is little to tell at all, and whether the
 * unit's identity and worth may be told. A scripted unit that is not covered therefore still shows
 * values and skills, but no level or power.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Somebody on the field, with everything that works on them now.</summary>
public sealed class BattleUnitDetailLayout : PersonLayout
{
    private readonly BattleUnit fighter;
    private readonly Button things;

    public BattleUnitDetailLayout(MainHub hub, BattleUnit unit)
        : base(hub)
    {
        // The properties used below read this field, so it must be set before them.
        fighter = unit;
        Seal = "menu.battle";
        if (HasLittleToTell)
            Format = PanelFormat.Note;

        // The title and the carried things are read at the press, not when the panel is built.
        things = new Button(PersonTexts.Things, () => hub.Show(new ItemListLayout(string.Format(PersonTexts.ThingsOf, Unit.DisplayName), fighter.Carried)));
        Footer.Add(things);
    }

    private Unit Unit => fighter.Unit;

    private bool IsPerson => Unit.Kind == UnitKind.Person;

    /// <summary>Nobody knows more, or there is no more to know.</summary>
    private bool HasLittleToTell => fighter.IsCovered || Unit.IsObject;

    /// <summary>Bosses of tales and people under a cover keep to themselves who they are, and what they are worth.</summary>
    private bool IsKnown => !Unit.Scripted && !fighter.IsCovered;

    protected override void Refresh()
    {
        base.Refresh();
        Title = fighter.IsCovered ? PersonTexts.Somebody : Unit.DisplayName;
        // The button is gone for the hero, covered units and objects. For others who are no person
        // it stays, with the reason why it can't be used.
        things.Visible = !HasLittleToTell && !fighter.IsHero;
        things.WhyNot = IsPerson ? null : PersonTexts.NoPockets;
        ShowPerson();
        if (HasLittleToTell)
            return;

        ShowValues();
        ShowSkills();
    }

    private void ShowPerson()
    {
        // A covered unit gets an unknown face in place of its own.
        Person.Add(FaceOf(Unit, fighter.IsCovered ? UnknownFace(Unit) : null));
        if (fighter.IsCovered)
        {
            Say(PersonTexts.UnderACover);
            // Leaving here keeps the health, level and expected blow of a covered unit off the
            // panel.
            return;
        }

        if (Unit.Kind == UnitKind.Beast)
            Person.Add(RoleLabel(PersonTexts.OfTheMist));
        else if (IsPerson && IsKnown)
            Person.Add(RoleLabel(Unit));

        // Things have nothing but a purpose.
        if (!IsPerson && Unit.Line is { } line)
            Say(line);

        if (IsKnown && !Unit.IsObject)
            Person.Add(new Label(string.Format(PersonTexts.Level, Unit.Level), TextStyle.Second) { Fill = Fill.Width, Align = Align.Centre });

        // The gauge turns red below the same share of health that the field view counts as badly
        // hurt.
        Person.Add(new Gauge(Words.Name("attribute.hit-points"), $"{fighter.Hp:N0} / {fighter.MaxHp:N0}", fighter.HpRatio, fighter.HpRatio < FieldView.BadlyHurt ? Palette.Red : null));
        // Zero stands for no threat: an ally, an object, or a hero who is absent or down. A
        // forecast of 1 is left out too.
        if (CostOfABlow is > 1 and var cost)
            Person.Add(new Label(string.Format(PersonTexts.BlowTakes, cost, fighter.ForeseeCommands()), TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre, Colour = Palette.Red });
    }

    /// <summary>What the hero would lose to a plain blow, if that is somebody who strikes him.</summary>
    private int CostOfABlow =>
        fighter.Battle.HeroUnit is { IsDown: false } hero && !hero.IsAllyOf(fighter) && !Unit.IsObject ? BlowForecast.About(fighter.ForeseePlain(hero)) : 0;

    private void Say(string line)
    {
        // With little to tell, Refresh never reaches ShowValues, so the line goes where the values
        // would have stood.
        if (HasLittleToTell)
            Values.Add(new Label(line, TextStyle.Talk) { Fill = Fill.Width });
        else
            Person.Add(new Label(line, TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre });
    }

    private void ShowValues()
    {
        Values.Add(Heading(PersonTexts.Strength, isFirst: true));
        if (IsKnown && !fighter.IsHero)
            Values.Add(UnitWords.PowerLine(Unit));

        // These four show the value now and, where it differs from the base, by how much: 120 now
        // against a base of 100 is told as raised by 20.
        ShowChanged("attribute.attack", fighter.Attack, fighter.BaseAttack);
        ShowChanged("attribute.defence", fighter.Defence, fighter.BaseDefence);
        ShowChanged("attribute.agility", fighter.Agility, fighter.BaseAgility);
        ShowChanged("attribute.spirit", fighter.Spirit, fighter.BaseSpirit);
        ShowRating("value.accuracy", fighter.Accuracy);
        ShowRating("value.evasion", fighter.Evasion);
        // A chance above 100 is shown as 100, so 130 reads 100%.
        ShowRating("value.critical-chance", Math.Min(100, fighter.CritChance), "%");
        ShowRating("value.defence-ignored", fighter.DefenceIgnore, "%");
        ShowRating("value.penetration", fighter.Penetration);
        if (IsPerson && IsKnown && !fighter.IsHero)
            Values.Add(new ValueLine("value.charm", $"{Life.Factions.CharmOf(Unit)}"));

        Values.Add(Heading(fighter.IsHero ? PersonTexts.WorksOnYou : PersonTexts.WorksOnThem), new StatusList(fighter.Status));
    }

    private void ShowSkills()
    {
        Skills.Add(Heading(fighter.IsHero ? PersonTexts.Carried : PersonTexts.TheyCarry, isFirst: true));
        // Temper and habit count as one each when present, so a unit with no moves but a temper
        // still gets the note, and one with nothing does not.
        if (!fighter.IsHero && fighter.Moves.Count + (fighter.Temper is null ? 0 : 1) + (fighter.Habit is null ? 0 : 1) > 0)
            Skills.Add(new Label(PersonTexts.WhoYouIs, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk });

        // Moves come first, the worthiest on top, then temper and habit. OfType drops whichever of
        // those two is null.
        foreach (var skill in fighter.Moves.OrderByDescending(move => move.Skill.Worth).Concat<FieldSkill?>([fighter.Temper, fighter.Habit]).OfType<FieldSkill>())
        {
            // The skill is rebuilt at its effective level, so that the line and its rule both tell
            // the level that counts in this fight.
            var known = new Skill(skill.Skill.Row, skill.EffectiveLevel);
            Skills.Add(new SkillLine(known, rule: SkillWords.RuleFor(Unit, known)));
        }

        if (IsPerson && IsKnown)
            ShowFactionGift(Unit);
    }

    /// <summary>What the fight added or took stands beside it.</summary>
    private void ShowChanged(string id, int now, int before) => Values.Add(now == before
        ? new ValueLine(id, $"{now:N0}")
        : new ValueLine(id, $"{now:N0}", string.Format(now > before ? PersonTexts.RaisedHere : PersonTexts.LoweredHere, Math.Abs(now - before))) { IsRaised = now > before });

    /// <summary>
    /// Ratings of zero or less are left out, unlike the four attributes, which are always listed.
    /// </summary>
    private void ShowRating(string id, int value, string unit = "")
    {
        if (value > 0)
            Values.Add(new ValueLine(id, $"{value:N0}{unit}"));
    }
}
