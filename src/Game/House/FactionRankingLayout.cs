/*
 * Lists the factions by power and shows one of them in detail, with its yard, its description and
 * two archives that are opened for a price. The field chosen drives the detail side: Choose sets
 * it and calls Refresh, which updates the ranking and ends in ShowArchive. ShowArchive fills one
 * node with the closed notice, the skills or the members. It also runs alone, from the tabs and as
 * the callback of ranking.Open, and then the rest of the page stays as it was.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The seven by their strength, what they think of the hero, and what their archives say.</summary>
public sealed class FactionRankingLayout : BaseLayout
{
    /// <summary>Four skills, whole.</summary>
    private const float ArchiveHeight = (4 * 68) - 6;

    private readonly FactionRanking ranking;
    private readonly LongList<FactionStanding> places;
    private readonly Label name = new("", TextStyle.Speaker) { Fill = Fill.Width, MaxLines = 1 };
    private readonly Label description = new("", TextStyle.Second) { Fill = Fill.Width, MaxLines = 2 };
    private readonly YardView yard;
    private readonly Tabs archives;
    private readonly Node archive = new() { Fill = Fill.Width, Height = ArchiveHeight };
    private readonly Label whyNoThanks = new("", TextStyle.Note) { Colour = Palette.SoftInk };
    private readonly Button claim;
    private string chosen;

    public FactionRankingLayout(MainHub hub)
        : base(hub)
    {
        ranking = new FactionRanking(Life);
        // Starts at the hero's own faction if that is a main one, otherwise at the first main
        // faction, so there is a choice before anybody has pressed a row.
        chosen = FactionRegistry.IsMainFaction(Life.Hero.Faction) ? Life.Hero.Faction! : FactionIds.Main[0];
        Format = PanelFormat.Spread;
        Title = RankingTexts.Title;
        Seal = "menu.ranking";
        places = new(standing => new PlaceRow(this, standing)) { Width = 450, Fill = Fill.Height };
        yard = new YardView(hub);
        // The captions must stand in the order of the FactionArchive values, because ShowArchive
        // casts the chosen tab's index to that type.
        archives = new Tabs(_ => ShowArchive(), RankingTexts.Skills, RankingTexts.Members);
        claim = new Button(RankingTexts.Claim, () =>
        {
            // This class subscribes to no event, so the claim is followed by a Refresh that brings
            // button and note up to date.
            ranking.ClaimReward();
            Refresh();
        })
        { IsMain = true };
        Content.Add(new Row
        {
            Fill = Fill.Both,
            Spacing = 28,
            Align = Align.Start,
            Children =
            [
                places,
                new Column
                {
                    Fill = Fill.Both,
                    Spacing = 8,
                    Children = [yard, new Row { Fill = Fill.Width, Children = [name, archives] }, description, archive],
                },
            ],
        });
        Footer.Add(whyNoThanks, claim);
    }

    protected override void Refresh()
    {
        places.Items = ranking.Update();
        // One refusal serves twice: its text blocks the button and is spelled out beside it, while
        // null leaves the button free and the note empty.
        claim.WhyNot = ranking.RewardRefusal;
        whyNoThanks.Text = ranking.RewardRefusal ?? "";
        name.Text = FactionCatalogue.NameOf(chosen);
        description.Text = FactionCatalogue.DescriptionOf(chosen);
        yard.Land = Life.Catalogues.Places.LandOf(chosen);
        // MembersOf below lists the members in reverse, so the last one taken here is the one at
        // the top of that list. A faction with no members left gets an empty yard.
        if (Life.Factions.MembersOf(chosen).LastOrDefault() is { } first)
            yard.Show(first, picture: null, blow: null);
        else
            yard.Empty();

        ShowArchive();
    }

    private void Choose(string faction)
    {
        // Has to be set before Refresh, since the rows, the yard, the texts and the archive are
        // all made from it.
        chosen = faction;
        Refresh();
    }

    private void ShowArchive()
    {
        archive.Clear();
        var shelf = (FactionArchive)archives.Chosen;
        if (!ranking.IsOpen(chosen, shelf))
            archive.Add(new ClosedArchive(this, shelf));
        else if (shelf == FactionArchive.Skills)
            archive.Add(SkillsOf(Life.Factions.FindFaction(chosen)));
        else
            archive.Add(MembersOf(chosen));
    }

    private LongList<Unit> MembersOf(string faction) => new(member => new PersonRow(member, Life.RoleOf(member), () => Hub.ShowUnit(member)))
    {
        // Four rows of 62 take 248 of the 266 in ArchiveHeight, which leaves 18 for the three gaps
        // between them. A new row height here or in SkillsOf needs a new ArchiveHeight.
        RowHeight = 62,
        WhenEmpty = RankingTexts.NobodyLeft,
        Items = [.. Life.Factions.MembersOf(faction).Reverse()],
    };

    /// <summary>
    /// The shelf isn't a property of the skill: ShelfOf works it out from the place in the library
    /// and the library's size. Reordering a library therefore changes the captions.
    /// </summary>
    private LongList<(Skill Skill, int Shelf)> SkillsOf(Faction? faction)
    {
        // A faction that isn't found counts as one with an empty library, so the list shows its
        // empty text instead of failing.
        var library = faction?.Library ?? [];
        return new(entry => new SkillLine(entry.Skill, string.Format(RankingTexts.Shelf, SkillWords.KindOf(entry.Skill), NameOf(entry.Shelf))))
        {
            RowHeight = 62,
            WhenEmpty = RankingTexts.NothingTaught,
            Items = [.. library.Select((id, index) => (Life.Catalogues.Skills.MakeSkill(id), FactionRanking.ShelfOf(index, library.Count)))],
        };
    }

    private static string NameOf(int shelf) => shelf switch
    {
        1 => RankingTexts.LowerShelf,
        2 => RankingTexts.MiddleShelf,
        _ => RankingTexts.UpperShelf,
    };

    /// <summary>
    /// The number shown is the count of main factions less PowerRank, so a higher rank gives a
    /// smaller number: with seven factions, rank 6 shows as 1 and rank 0 as 7.
    /// </summary>
    private sealed class PlaceRow : ListRow
    {
        private readonly FactionStanding standing;

        public PlaceRow(FactionRankingLayout layout, FactionStanding standing)
        {
            this.standing = standing;
            IsChosen = layout.chosen == standing.Faction;
            Clicked = () => layout.Choose(standing.Faction);
            var isOwn = layout.Life.Factions.IsPlayerFaction(standing.Faction);
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(14, 0),
                Spacing = 12,
                Children =
                [
                    new Label($"{GameConstants.MainFactionCount - standing.PowerRank}", TextStyle.Amount) { Width = 18 },
                    new Picture("seals/" + standing.Faction) { Size = new(40) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(Says, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                            new Label(isOwn ? RankingTexts.Own : RegardFor(layout.Life), TextStyle.Second)
                            {
                                Tip = isOwn || layout.Life.IsHeroOutcast ? null : new HoverTip(Words.Name("value.standing"), Words.Explain("value.standing")),
                            },
                        ],
                    },
                    new AmountTag("icons/menu.estate", $"{standing.Power:N0}", RankingTexts.Power),
                ],
            });
        }

        public override string Says => FactionCatalogue.NameOf(standing.Faction);

        /// <summary>
        /// The order of the cases matters: a subdued faction reads as promised even if it is
        /// friendly too. For an outcast, friendship is passed over and the plain relation is shown.
        /// </summary>
        private string RegardFor(Playthrough life) => string.Format(
            standing.IsSubdued ? RankingTexts.Promised : standing.IsFriendly && !life.IsHeroOutcast ? RankingTexts.Friend : RankingTexts.Relation,
            standing.Relation);
    }

    private sealed class ClosedArchive : Column
    {
        /// <summary>
        /// Price tag and refusal both use ArchivePrice, so what is shown is what is checked.
        /// ShowArchive goes along as the callback, to put the opened shelf in place of this notice.
        /// </summary>
        public ClosedArchive(FactionRankingLayout layout, FactionArchive shelf)
        {
            Anchor = Anchor.Centre;
            Width = 320;
            Spacing = 12;
            Align = Align.Centre;
            Add(
                new Picture("icons/sign.locked") { Size = new(48), Tint = Palette.SoftInk },
                new Label(RankingTexts.Closed, TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre },
                new PriceTag(layout.Life, FactionRanking.ArchivePrice, isNamed: true),
                new Button(RankingTexts.Open, () => layout.ranking.Open(layout.chosen, shelf, layout.ShowArchive)) { WhyNot = layout.Life.MissingFor(FactionRanking.ArchivePrice) });
        }
    }
}
