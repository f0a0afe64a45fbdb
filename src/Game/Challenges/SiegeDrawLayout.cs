/*
 * Shows which place is besieged and for how long, and draws the next one at a press. Refresh fills
 * the panel from Life on opening, after StockChanged or Ranked, and when another panel has closed
 * above it. Draw takes the result from Life.Sieges, keeps its id in drawn and starts the show in
 * SealHat; from then on Refresh leaves scene and news alone. While nothing is besieged, the same
 * SealHat stands there unmoved.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Draws the seat that is besieged next, and compares how often others have drawn.</summary>
public sealed class SiegeDrawLayout : BaseLayout
{
    private readonly Node scene = new() { Fill = Fill.Both };
    private readonly Label news = new("", TextStyle.Name) { Width = 760, Align = Align.Centre };
    private readonly Label rules;
    private readonly Label next = new("", TextStyle.Note);
    private readonly AmountTag amber = new(Icons.Of(Stock.Amber), "", ChallengeTexts.Amber) { Anchor = Anchor.TopRight, Margin = new(0, -50, 60, 0) };
    private readonly Button way;
    private readonly Button draw;
    private readonly LongList<RankingEntry> ranking;
    /// <summary>
    /// Null until this panel has drawn. Nothing sets it back, so the result stays up for as long as
    /// this instance is used.
    /// </summary>
    private string? drawn;
    private readonly Column comparison;

    public SiegeDrawLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.SiegeTitle;
        Seal = "menu.siege";
        rules = new Label(Life.IsHeroOutcast ? ChallengeTexts.SiegeNoteForTheUnlit : ChallengeTexts.SiegeNote) { Width = 760, Align = Align.Centre };
        // The place is looked up at the press. The ! relies on Refresh, which shows this button
        // only while something is besieged.
        way = new Button(ChallengeTexts.SiegeWay, () => hub.GoTo(Life.Territory.BesiegedPlace!.Id));
        draw = new Button(ChallengeTexts.SiegeDraw, Draw) { IsMain = true, IsDeliberate = true };
        ranking = new(MakeRow) { Fill = Fill.Both, RowHeight = 46 };
        comparison = new Column { Width = 400, Fill = Fill.Height, Spacing = 10, Children = [new Label(ChallengeTexts.SiegeRanking, TextStyle.Name), ranking] };
        Content.Add(amber, new Row
        {
            Fill = Fill.Both,
            Spacing = 34,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Fill = Fill.Both,
                    Spacing = 12,
                    Align = Align.Centre,
                    Children = [scene, news, rules, next],
                },
                comparison,
            ],
        });
        Footer.Add(new Button(ChallengeTexts.Gear, () => hub.Show(new GearLayout(hub))), new Button(ChallengeTexts.SiegeAsk, Life.Sieges.AskRanking), draw, way);
        RefreshOn<StockChanged>();
    }

    protected override void Refresh()
    {
        var siege = Life.Territory.BesiegedPlace;
        if (drawn is null)
        {
            scene.Clear();
            if (siege is null)
                ShowHat();
            else
                scene.Add(new LandView(Hub, Life.Catalogues.Places.LandOf(siege.Id)) { Cut = LandCut.Strip });

            news.Text = siege is null
                ? ChallengeTexts.SiegeNone
                : string.Format(ChallengeTexts.SiegeNow, FactionCatalogue.NameOf(siege.Id), Calendar.DurationText(siege.SiegeTicksLeft));
        }

        rules.Visible = drawn is null;
        way.Visible = way.IsMain = siege is not null && !Life.IsHeroOutcast;
        draw.IsMain = !way.IsMain;
        next.Text = string.Format(ChallengeTexts.SiegeNext, Life.Sieges.Draws);
        next.Visible = Life.Sieges.Draws > 0;
        amber.Text = AmountTag.TextOf(Stock.Amber, Life.Progress.Stocks.Amber);
        draw.WhyNot = Life.Sieges.Refusal;
        ranking.Items = Life.Sieges.Ranking;
        comparison.Visible = ranking.Items.Count > 0;
    }

    /// <summary>It stands in the yard at home.</summary>
    private SealHat ShowHat()
    {
        var hat = new SealHat(Hub) { Lighting = Light.Plain };
        scene.Add(new LandView(Hub, Life.Catalogues.Places.LandOf(Life.Hero.Faction ?? PlaceIds.PracticeYard)) { Cut = LandCut.Yard, Children = [hat] });
        return hat;
    }

    /// <summary>The hat is shaken, and everybody sees what comes out of it.</summary>
    private void Draw()
    {
        // Must come before BesiegedPlace is read, since the seal shown has to be that of the place
        // besieged after the draw.
        news.Text = Life.Sieges.Draw();
        news.Opacity = 0;
        if (Life.Territory.BesiegedPlace is { } siege)
        {
            // Has to be set before Refresh below, which would otherwise clear the scene and put
            // the plain words over the result.
            drawn = siege.Id;
            scene.Clear();
            ShowHat().Draw(siege.Id);
        }

        // Fading from 0 to 0 is only a wait: the words stay hidden for 1.3 seconds, then appear
        // within .3, so they don't tell the result before the hat does.
        news.FadeTo(0, SealHat.SecondsToDraw).Then().FadeTo(1, .3f);
        Refresh();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Taken off again in OnClose; otherwise Ranked would go on refreshing a closed panel, and
        // twice over once it is reopened.
        Life.Sieges.Ranked += Refresh;
    }

    protected override void OnClose()
    {
        Life.Sieges.Ranked -= Refresh;
        base.OnClose();
    }

    private ListRow MakeRow(RankingEntry entry)
    {
        // Counts from 1, by position in ranking.Items; entries that compare equal get the place of
        // the first.
        var place = ranking.Items.ToList().IndexOf(entry) + 1;
        return new ListRow
        {
            IsChosen = entry.Name == Life.Duels.Name,
            Children =
            [
                new Row
                {
                    Fill = Fill.Both,
                    Padding = new(14, 0),
                    Spacing = 14,
                    Children =
                    [
                        new Label($"{place}", TextStyle.Amount) { Width = 26 },
                        new Label(entry.Name, TextStyle.Name) { Width = 150, MaxLines = 1, IsPlain = true },
                        new Label(entry.Faction, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1, IsPlain = true },
                        new Label(string.Format(ChallengeTexts.SiegeRow, entry.Draws), TextStyle.SmallAmount),
                    ],
                },
            ],
        };
    }

    /// <summary>Every hall throws in its seal, and two see to it that nobody looks.</summary>
    private sealed class SealHat : Node
    {
        public const float SecondsToDraw = 1.3f;

        private const float SecondsToFall = .4f;
        private const float Mouth = 70;
        private const float Ground = 152;
        private const float Aside = 170;
        private const float OnPeople = .7f;

        private static readonly Vector2 HatSize = new(210, 158);

        private readonly MainHub hub;
        private readonly Dictionary<string, Picture> seals = [];
        private readonly Node witnesses = new() { Fill = Fill.Both };
        /// <summary>
        /// The centre lies at 152 + 8 - 79 = 81, so the lower edge is at 160, just below the
        /// witnesses' feet. The pivot at the bottom middle lets it rock on its foot.
        /// </summary>
        private readonly Picture hat = new("stills/hat") { Size = HatSize, Anchor = Anchor.Centre, Position = new(0, Ground + 8 - (HatSize.Y / 2)), Pivot = new(.5f, 1) };

        public SealHat(MainHub hub)
        {
            this.hub = hub;
            Fill = Fill.Both;
            Add(witnesses);
            var life = hub.Life;
            AddWitness(life.Hero, -Aside);
            if (life.Hero.Faction is { } home && life.Factions.MembersOf(home).LastOrDefault() is { } member)
                AddWitness(member, Aside).LooksLeft = true;

            foreach (var (place, faction) in FactionIds.Main.Index())
            {
                // Steps from the middle, by whole-number division: seven halls would run from -3
                // to 3. The outermost then hang at -98 and the middle one at -134, in an arc that
                // is highest in the middle.
                var aside = place - (FactionIds.Main.Count / 2);
                seals[faction] = Add(new Picture("seals/" + faction) { Size = new(60), Anchor = Anchor.Centre, Position = new(aside * 74, (aside * aside * 4) - 134), Rotation = aside * .08f });
            }

            // Added after the seals so that it covers them once they have dropped to Mouth.
            Add(hat);
        }

        /// <summary>All of them fall in, and one comes out again.</summary>
        public void Draw(string faction)
        {
            foreach (var seal in seals.Values)
                seal.MoveTo(0, Mouth, SecondsToFall).RotateTo(0, SecondsToFall).Then().FadeTo(0, .1f);

            // The move by nothing waits .4 seconds for the seals to fall. The rocking takes .15 +
            // .3 + .15, so the hat is upright again after 1 second.
            hat.MoveBy(0, 0, SecondsToFall).Then().RotateTo(.1f, .15f).Then().RotateTo(-.1f, .3f).Then().RotateTo(0, .15f);
            // The drawn seal comes back at 1.3 - .3 = 1 second, just as the hat stands still; it
            // had faded out by .5. An id without a seal leaves only the shaking.
            if (seals.TryGetValue(faction, out var one))
                After(SecondsToDraw - .3f, () => one.FadeTo(1, .1f).MoveTo(0, -100, .5f).ScaleTo(2, .5f));
        }

        protected override void OnFrame(float seconds) => witnesses.Lighting = hat.Lighting = hub.Daylight.Now.InPlaces.Weakened(OnPeople);

        private Idler AddWitness(Unit unit, float x)
        {
            var witness = new Idler(hub, unit) { Anchor = Anchor.Centre, Scale = new(1.25f) };
            // Turns the spot where the feet should stand into the position of the node's centre,
            // as Anchor.Centre needs it.
            witness.Position = new Vector2(x, Ground) - Idler.Feet + (witness.Size / 2);
            return witnesses.Add(witness);
        }
    }
}
