/*
 * Lists who may stay with the hero and lets the player change it: counters for juniors and seniors
 * above, named candidates below. Companions holds the rules and makes the changes, while the
 * retinue in Life.Progress holds the numbers shown. The controls are built from values read at
 * that moment, so each change to who stays runs through ThenRefresh, which builds them anew. Open
 * is the way in, because it checks for a refusal before it creates the panel.
 */
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Who of the hero's faction stays with him, and whether they come along into fights.</summary>
public sealed class FactionMembersLayout : BaseLayout
{
    private readonly Companions companions;
    private readonly Label places = new("", TextStyle.Name) { Fill = Fill.Width };
    private readonly Toggle joins;
    private readonly Column ordinary = new() { Fill = Fill.Width, Spacing = 4 };
    private readonly LongList<Unit> list;

    public FactionMembersLayout(MainHub hub)
        : base(hub)
    {
        companions = new Companions(Life);
        Format = PanelFormat.Page;
        Title = MemberTexts.Title;
        Seal = "menu.members";
        // The toggle starts from the retinue's flag and writes straight back to it, without a
        // refresh.
        joins = new Toggle(MemberTexts.Join, Life.Progress.Retinue.JoinBattles, on => Life.Progress.Retinue.JoinBattles = on);
        list = new(MakeRow)
        {
            WhenEmpty = Life.IsHeroFounder ? MemberTexts.NobodyAtYourFire : Life.IsHeroOutcast ? MemberTexts.NobodyInTheDark : MemberTexts.Nobody,
            DrawingWhenEmpty = "stills/sandals",
        };
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 8,
            Children = [new Row { Fill = Fill.Width, Children = [places, joins] }, new Label(Rules, TextStyle.Second) { Fill = Fill.Width }, ordinary, list],
        });
    }

    /// <summary>Ranks count where there are names to ask for, and not at a founder's fire.</summary>
    private string Rules => Life.IsHeroOutsider ? MemberTexts.AtOnce : $"{MemberTexts.WhoComes} {MemberTexts.AtOnce}";

    private Retinue Retinue => Life.Progress.Retinue;

    /// <summary>Opens the panel, or says why nobody would be on it.</summary>
    public static void Open(MainHub hub)
    {
        // The notice is cleared before the refusal is looked at, so it goes away even when the
        // player gets only a tip and no panel.
        hub.Life.Progress.Notices[NoticeSlot.Stayers] = false;
        if (new Companions(hub.Life).Refusal is { } why)
            hub.Tips.ShowTip(why);
        else
            hub.Show(new FactionMembersLayout(hub));
    }

    protected override void Refresh()
    {
        places.Text = string.Format(Life.IsHeroFounder ? MemberTexts.Guests : MemberTexts.Places, companions.PlacesTaken, companions.Places);
        // Counters keep the count and reasons they were made with. Without clearing, every refresh
        // would add another pair below the old ones.
        ordinary.Clear();
        ordinary.Add(
            new Counter(MemberTexts.Juniors, companions.PowerOfJuniors, Retinue.Juniors, companions.JuniorRefusal, ThenRefresh(companions.RemoveJunior), ThenRefresh(companions.AddJunior)),
            new Counter(MemberTexts.Seniors, companions.PowerOfSeniors, Retinue.Seniors, companions.SeniorRefusal, ThenRefresh(companions.RemoveSenior), ThenRefresh(companions.AddSenior)));
        list.Items = companions.Candidates;
    }

    private static string PowerText(int power) => string.Format(PartyScreenTexts.Power, power);

    /// <summary>
    /// Wraps a change so that the page is drawn again after it. The order matters: refreshed first,
    /// the page would still show the old counts and the old refusals.
    /// </summary>
    private Action ThenRefresh(Action change) => () =>
    {
        change();
        Refresh();
    };

    /// <summary>
    /// Expects a member who has a faction, since the rank title is looked up by it. Whether the
    /// member stays is read once here and decides the button's text and the row's mark.
    /// </summary>
    private PersonRow MakeRow(Unit member)
    {
        var stays = companions.IsStaying(member);
        return new PersonRow(
            member,
            $"{FactionCatalogue.RankTitle(member.Faction!, member.Rank)} · {PowerText(member.Power)}",
            () => Hub.ShowUnit(member),
            new Button(stays ? MemberTexts.SendHome : MemberTexts.Ask, ThenRefresh(() => companions.Toggle(member)))
            {
                // Sending somebody home gets no reason against it, and neither does asking at a
                // founder's fire. Only asking in other cases takes up FullRefusal.
                Width = 132,
                Height = 36,
                WhyNot = stays || Life.IsHeroFounder ? null : companions.FullRefusal,
            })
        {
            IsChosen = stays,
        };
    }

    private sealed class Counter : Row
    {
        /// <summary>
        /// The two actions must bring about a refresh themselves, as the number between the buttons
        /// is plain text that does not follow the count.
        /// </summary>
        public Counter(string name, int power, int count, string? whyNoMore, Action less, Action more)
        {
            Fill = Fill.Width;
            Spacing = 10;
            Add(
                new Column { Fill = Fill.Width, Children = [new Label(name), new Label(PowerText(power), TextStyle.Second)] },
                new Button("−", less) { Width = 44, Height = 36, IsQuiet = true, WhyNot = count > 0 ? null : "" },
                new Label($"{count}", TextStyle.Amount) { Width = 32, Align = Align.Centre },
                new Button("+", more) { Width = 44, Height = 36, IsQuiet = true, WhyNot = whyNoMore });
        }
    }
}
