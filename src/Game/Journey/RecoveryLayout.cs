using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A quiet hour with soup and bandages. It takes half as many provisions as a hurried one before a fight.</summary>
public sealed class RecoveryLayout : BaseLayout
{
    private readonly PartySoup care;

    /// <summary>Whoever was hurt most when the page was opened comes first; nobody moves while he is tended.</summary>
    private readonly Unit[] friends;
    private readonly PartyList people;
    private readonly Label gain = new("", TextStyle.Note) { Fill = Fill.Width };
    private readonly Button all;

    public RecoveryLayout(MainHub hub)
        : base(hub)
    {
        care = new PartySoup(Life.Party);
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.SoupTitle;
        Seal = "menu.recovery";
        friends = [.. Life.Party.Friends.OrderBy(unit => PartySoup.IsWhole(unit) ? 1 : unit.HpRatio)];
        people = new PartyList(friends.Length, unit => PartyRow.Of(Hub, unit, care, Refresh));
        Content.Add(new Column { Fill = Fill.Both, Spacing = 12, Children = [gain, people] });
        all = new Button("", () => care.TendAll(Refresh)) { IsMain = true };
        Footer.Add(all);
        RefreshOn<PartyProvisionsChanged>();
    }

    protected override void Refresh()
    {
        all.Text = string.Format(PartyScreenTexts.TendAll, care.CostForAll);
        all.WhyNot = care.Refusal;
        gain.Text = string.Format(PartyScreenTexts.SoupGives, care.HpPerProvision, Life.Party.Team.Provisions);
        people.People = friends;
    }
}
