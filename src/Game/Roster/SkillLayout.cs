/*
 * Shows the skills of the hero, or of a friend on the road, one kind to a tab, and lets the player
 * forget, carry or raise the chosen one. HeroSkills carries out these deeds and gives the reasons
 * against them; this page asks it and sets its buttons accordingly. Refresh builds the list and
 * settles the choice, then ShowDetail writes the right side, which is also all that a click on a
 * row needs besides new rows. Two fields steer it: chosen, and slot, the place to be filled, which
 * changes what is chosen first, when Carry is offered and whether the page closes afterwards.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Everything that the hero knows, kind by kind: what it does, what the next level brings, what is carried into fights.</summary>
public sealed class SkillLayout : BaseLayout
{
    /// <summary>
    /// A tab number is an index into this array, while the constructor casts a category straight to
    /// a tab number. Both agree only as long as the values of SkillCategory run from 0 without
    /// gaps.
    /// </summary>
    private static readonly SkillCategory[] Kinds = Enum.GetValues<SkillCategory>();

    private readonly HeroSkills skills;
    private readonly Tabs tabs;
    private readonly LongList<Skill> list;
    private readonly Label room = new("", TextStyle.Note) { Anchor = Anchor.TopRight, Margin = new(0, 4), Colour = Palette.SoftInk };
    private readonly Column detail = new() { Fill = Fill.Width, Spacing = 8 };
    private readonly YardView yard;
    private readonly Label inUse = new(SkillScreenTexts.InUse, TextStyle.Note) { Anchor = Anchor.BottomLeft, Margin = new(32, 0, 0, 28), Colour = Palette.SoftInk };
    private readonly Button forget;
    private readonly Button carry;
    private readonly Button raise;
    /// <summary>
    /// Counts from 0. Null while the player only looks around, and after any change of tab.
    /// </summary>
    private int? slot;
    /// <summary>
    /// Null when the kind has no skills. The three footer buttons are hidden then, which is why
    /// their handlers use it without a check.
    /// </summary>
    private Skill? chosen;

    /// <param name="slot">The place that the player wants to fill anew; none when he only looks around.</param>
    /// <param name="owner">A friend on the road, whose skills only change places; none for the hero.</param>
    public SkillLayout(MainHub hub, SkillCategory category = SkillCategory.Move, int? slot = null, Unit? owner = null)
        : base(hub)
    {
        this.slot = slot;
        skills = new HeroSkills(Life, owner);
        Format = PanelFormat.Spread;
        Title = SkillScreenTexts.Title;
        Seal = "menu.skills";
        tabs = new Tabs(_ => ChangeKind()) { Chosen = (int)category };
        list = new(skill => new KnownSkill(this, skill)) { Width = 470, Fill = Fill.Height };
        yard = new YardView(hub) { Land = PlaceIds.PracticeYard };
        // Neither this handler nor the one for raising refreshes the page; that is left to the
        // messages registered at the end of the constructor.
        forget = new Button(SkillScreenTexts.Forget, () => skills.Forget(chosen!));
        carry = new Button(SkillScreenTexts.Carry, Carry);
        raise = new Button(PersonTexts.Raise, () => skills.Raise(chosen!)) { IsMain = true };
        Content.Add(
            tabs,
            room,
            new ListAndPage(list, new Column { Fill = Fill.Both, Spacing = 14, Children = [detail, yard] }) { Margin = new(0, 44, 0, 0) });
        Footer.Add(forget, carry, raise);
        Add(inUse);
        RefreshOn<HeroChanged>();
        RefreshOn<StockChanged>();
    }

    private SkillCategory Kind => Kinds[tabs.Chosen];

    /// <summary>
    /// The person whose skills are shown, which may be a friend. Life.Hero is the hero himself, and
    /// comparing the two tells which case it is.
    /// </summary>
    private Unit Hero => skills.Hero;

    /// <summary>Skills rise by what the valley's house has in store.</summary>
    private bool CanRaise => Hero == Life.Hero;

    /// <summary>
    /// Learnings are not carried, so Equipped is not asked about that kind.
    /// </summary>
    private List<Skill> Carried => Kind == SkillCategory.Learning ? [] : Hero.Equipped[(int)Kind];

    protected override void Refresh()
    {
        tabs.Words = [.. Kinds.Select(kind => string.Format(SkillScreenTexts.Tab, SkillWords.NameOf(kind), Hero.Learned[(int)kind].Count))];
        if (Hero == Life.Hero)
            MarkNews();

        room.Text = string.Format(SkillScreenTexts.Room, Hero.LearnedCount, Hero.SkillCapacity);

        // What goes along into fights comes first.
        var known = Hero.Learned[(int)Kind];
        // With A, B, C and D known and C and A carried, the list reads C, A, B, D. The carried
        // ones keep their order, so their position in the list is also their place.
        var shown = Carried.Concat(known.Except(Carried)).ToList();
        // A choice that is still in the list stays. Otherwise the wanted place decides: in the
        // example above slot 1 picks A, which is there now, and the free slot 2 picks B, the first
        // skill not yet carried. Past the end of the list the first skill is taken, and an empty
        // list gives null.
        if (chosen is null || !shown.Contains(chosen))
            chosen = shown.ElementAtOrDefault(slot ?? 0) ?? shown.FirstOrDefault();

        list.WhenEmpty = Kind == SkillCategory.Learning ? SkillScreenTexts.NoLearnings : PersonTexts.EmptySlotTip;
        list.Items = shown;
        ShowDetail();
    }

    /// <summary>They are all about him, and none of them about his friends on the road.</summary>
    private void MarkNews()
    {
        // The open kind counts as seen, so its notice goes out before the marks are set.
        Life.Progress.Notices[Notices.SlotOf(Kind)] = false;
        foreach (var (tab, kind) in tabs.Children.Zip(Kinds))
            NewsMark.On(tab, Hub, Notices.SlotOf(kind));
    }

    /// <summary>
    /// A wanted place belongs to the kind it was asked for, so it is dropped together with the
    /// choice, and Carry then acts as if the player only looked around.
    /// </summary>
    private void ChangeKind()
    {
        (slot, chosen) = (null, null);
        // Before the page is open a change of tab draws nothing; the list and the buttons may not
        // have been made by then.
        if (IsOpen)
            Refresh();
    }

    private void Choose(Skill skill)
    {
        chosen = skill;
        list.Refresh();
        ShowDetail();
    }

    private void ShowDetail()
    {
        // Visibility is settled for all the buttons before the early return, so that none is left
        // over from the skill shown before.
        detail.Clear();
        yard.Visible = chosen is not null;
        forget.Visible = inUse.Visible = false;
        raise.Visible = chosen is not null && CanRaise;
        carry.Visible = chosen is not null && Kind != SkillCategory.Learning;
        if (chosen is null)
            return;

        // On the road he belongs to no hall, and wears the coat of his own.
        yard.Show(Hero.IsHero ? Life.Hero : Hero, "figures/unit.straw-man", Kind == SkillCategory.Move ? chosen.Style : null, isReading: Kind == SkillCategory.Learning);
        var price = skills.PriceOf(chosen);
        var refusal = skills.RaiseRefusal(chosen);

        // What goes along already is only told how to put it down.
        inUse.Visible = skills.ForgetRefusal(chosen) is not null;
        // The note and the button exclude each other: a reason against forgetting shows the note
        // in its stead.
        forget.Visible = !inUse.Visible;
        // Only narrows what was set above. A skill not yet carried can be taken along; a carried
        // one only if the wanted place is taken by another. With C and A carried and slot 0
        // wanted, A offers it and C does not. Without a slot the comparison is false, and the
        // button hides for carried skills.
        carry.Visible &= !Carried.Contains(chosen) || (slot < Carried.Count && Carried.IndexOf(chosen) != slot);
        // A refusal by rule goes before a lack in the stores, so the player isn't sent looking for
        // goods that would not help.
        raise.WhyNot = refusal ?? Life.MissingFor(price);

        // Empty for a friend, which hides its line.
        var use = CanRaise ? SkillWords.UseFor(Life, chosen, isRising: !chosen.IsMastered) : "";
        detail.Add(
            new Label(chosen.Name, TextStyle.Speaker) { Fill = Fill.Width },
            new Label(string.Format(SkillScreenTexts.LevelOf, SkillWords.KindAndLevel(Kind, chosen), GameConstants.MaxSkillLevel), TextStyle.Second),
            new Label(use) { Fill = Fill.Width, Visible = use != "" },
            new Label(CanRaise ? SkillWords.DescriptionOf(chosen) : SkillWords.RuleOnTheRoad(chosen)) { Fill = Fill.Width, Margin = new(0, 0, 0, 8) });
        // A friend's skills cannot rise here, so neither prices nor reasons follow.
        if (!CanRaise)
            return;

        if (chosen.IsMastered)
        {
            // Relies on RaiseRefusal giving a reason for a mastered skill. The return keeps prices
            // for levels that do not exist off the page.
            detail.Add(new Label(refusal!, TextStyle.Note) { Fill = Fill.Width });
            return;
        }

        // A skill at level 3 shows the price of level 4 and, if OilAfter has an answer for one
        // level further on, that of level 5 as well.
        ShowPrice(chosen.Level + 1, price);
        if (skills.OilAfter(chosen, levels: 1) is { } oil)
            ShowPrice(chosen.Level + 2, oil);
        if (raise.WhyNot is { } why)
            detail.Add(new Label(why, TextStyle.Note) { Fill = Fill.Width });
    }

    /// <summary>
    /// Adds a button for finding the goods only when FindButton has one to give for this price.
    /// </summary>
    private void ShowPrice(int level, Portion price)
    {
        var row = detail.Add(new Row
        {
            Spacing = 12,
            Align = Align.Centre,
            Children = [new Label(string.Format(SkillScreenTexts.NextLevel, level), TextStyle.Name), new PriceTag(Life, price, isNamed: true)],
        });
        if (FindButton.For(Hub, price) is { } find)
            row.Add(find);
    }

    /// <summary>Into the place that was asked for, or a free one, or wherever the player says.</summary>
    private void Carry()
    {
        // A wanted place goes first. Without one, two skills in three places lead to place 2, the
        // next one free; a single skill in a single place is replaced at 0. Only when several
        // places are all taken is the player asked, and his answer comes back through CarryAt.
        if (slot is { } wanted)
            CarryAt(wanted);
        else if (Carried.Count < Unit.SlotsOf(Kind) || Carried.Count == 1)
            CarryAt(Carried.Count < Unit.SlotsOf(Kind) ? Carried.Count : 0);
        else
            Hub.Show(new ChoiceLayout(SkillScreenTexts.InPlaceOf, "", [.. Carried.Select(skill => skill.Name)], CarryAt, sign: "icons/menu.skills"));
    }

    private bool CarryAt(int place)
    {
        // Closes only if the skill was placed and a place had been asked for; otherwise the page
        // stays open for more. The result is true in either case, also for ChoiceLayout, which
        // gets this method as its callback.
        if (skills.Carry(chosen!, place) && slot is not null)
            Close();

        return true;
    }

    /// <summary>One line of the list. An arrow tells from afar that it can rise now.</summary>
    private sealed class KnownSkill : ListRow
    {
        private readonly Skill skill;

        public KnownSkill(SkillLayout layout, Skill skill)
        {
            this.skill = skill;
            // Fixed when the row is made, so Choose has to refresh the list for the mark to move.
            IsChosen = layout.chosen == skill;
            Clicked = () => layout.Choose(skill);
            // The arrow needs all three: the hero's own skill, no refusal by rule, and nothing
            // missing for the price. These are the checks behind the raise button, so arrow and
            // button agree.
            var canRise = layout.CanRaise && layout.skills.RaiseRefusal(skill) is null && layout.Life.MissingFor(layout.skills.PriceOf(skill)) is null;
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(14, 0),
                Spacing = 12,
                Children =
                [
                    new Picture(SkillWords.IconOf(skill)) { Size = new(34), Tint = Palette.Ink, Tip = SkillWords.KindOf(skill) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Row
                            {
                                Fill = Fill.Width,
                                Spacing = 10,
                                Children =
                                [
                                    new Label(skill.Name, TextStyle.Button) { MaxLines = 1 },
                                    new Label(string.Format(PersonTexts.SkillLevel, skill.Level), TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 },
                                    new Label(SkillScreenTexts.CarriedMark, TextStyle.Note) { Visible = layout.Carried.Contains(skill), Colour = Palette.SoftInk },
                                    new Picture("icons/sign.up") { Size = new(26), Tint = Palette.Jade, Visible = canRise, Tip = SkillScreenTexts.CanRise },
                                ],
                            },
                            new Label(skill.Gist, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1, Colour = Palette.Ink },
                        ],
                    },
                ],
            });
        }

        public override string Says => skill.Name;
    }
}
