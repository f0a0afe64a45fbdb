using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Story;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A quiet hour with soup and bandages. It takes half as many provisions as a hurried one before a fight.</summary>
public sealed class RecoveryLayout : BaseLayout
{
    private readonly PartyCare care;
    private readonly Column people = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly Button all;

    public RecoveryLayout(MainHub hub)
        : base(hub)
    {
        care = new PartyCare(Life.Party, PartyCare.AtRest);
        Size = new(640, 560);
        Title = PartyScreenTexts.SoupTitle;
        Seal = "menu.recovery";
        Content.Add(new ScrollView(people));
        all = new Button(PartyScreenTexts.TendAll, care.TendAll) { IsMain = true };
        Footer.Add(all);
        RefreshOn<PartyProvisionsChanged>();
    }

    protected override void Refresh()
    {
        all.WhyNot = care.Refusal;
        people.Clear();
        foreach (var unit in Life.Party.Team.Members)
            people.Add(PartyRow.Of(Hub, unit, care, Refresh));
    }
}
