using Mistvale.Engine;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A quiet hour with soup and bandages. It takes half as many provisions as a hurried one before a fight.</summary>
public sealed class RecoveryLayout : BaseLayout
{
    private readonly PartySoup care;
    private readonly PartyList people;
    private readonly List<Unit> friends;
    private readonly Label gain = new("", TextStyle.Note) { Fill = Fill.Width };
    private readonly Button all;

    public RecoveryLayout(MainHub hub)
        : base(hub)
    {
        care = new PartySoup(Life.Party, PartySoup.AtRest);
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.SoupTitle;
        Seal = "menu.recovery";

        // Whoever needs it most comes first, and nobody changes places while soup is ladled out.
        friends = [.. Life.Party.Friends.OrderBy(unit => care.RefusalFor(unit) is not null).ThenBy(unit => unit.HpRatio)];
        people = new PartyList(friends.Count, unit => PartyRow.Of(Hub, unit, care, Refresh));
        Content.Add(new Column { Fill = Fill.Both, Spacing = 12, Children = [gain, people] });
        all = new Button("", () => care.TendAll(Refresh)) { IsMain = true };
        Footer.Add(all);
        RefreshOn<PartyProvisionsChanged>();
    }

    protected override void Refresh()
    {
        all.Text = string.Format(PartyScreenTexts.TendAll, care.CostForAll);
        all.WhyNot = care.Refusal;
        gain.Text = string.Format(PartyScreenTexts.SoupGives, care.HpPerProvision);
        people.People = friends;
    }
}
