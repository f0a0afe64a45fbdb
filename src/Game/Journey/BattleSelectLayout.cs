/*
 * Lets the player choose who is fielded and tend the wounded, whether or not a fight is waiting.
 * Refresh reads all of it from the party: Fight decides the title, the foes, the yield button and
 * what the main button says, Team.Fielded fills the fighters and the figures on the strip of land,
 * and the remaining friends go to the watchers. The buttons for moving and tending change the
 * party and lead back to Refresh, while the main button closes the panel and then starts the fight
 * or saves.
 */
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// Who fights, up to three, and who holds the coats. When somebody waits to fight the party, he is shown above, and the
/// button at the foot leads onto the field; otherwise it only says that everybody has understood.
/// </summary>
public sealed class BattleSelectLayout : BaseLayout
{
    private readonly PartySoup care;
    private readonly Row foes = new() { Fill = Fill.Width, Spacing = 10, Height = 64 };
    private readonly Column fighters = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly LongList<Unit> others;
    private readonly Row standing = new() { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, 6), Spacing = 20 };
    private readonly Button tendAll;
    private readonly Button yield;
    private readonly Button start;

    public BattleSelectLayout(MainHub hub)
        : base(hub)
    {
        care = new PartySoup(Game);
        var ground = new LandView(hub, Game.LandHere) { Cut = LandCut.Strip, LeastHeight = PartyFigure.Tall, Children = [standing] };
        others = new(MakeRow) { WhenEmpty = PartyScreenTexts.NobodyWatches, DrawingWhenEmpty = "stills/pegs" };
        Format = PanelFormat.Spread;
        Seal = "menu.battle";
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 12,
            Children =
            [
                foes,
                new Row { Fill = Fill.Both, Spacing = 24, Align = Align.Start, Children = [Side(PartyScreenTexts.Fighters, new Column { Fill = Fill.Both, Spacing = 10, Children = [fighters, ground] }), Side(PartyScreenTexts.Watchers, others)] },
            ],
        });
        // Made without a text, as is the start button: both texts depend on the state of the party
        // and are set in Refresh.
        tendAll = new Button("", () => care.TendAll(Refresh));
        // Close is only handed over here, so it is YieldFight that decides when the panel goes.
        yield = new Button(PartyScreenTexts.Yield, () => Game.YieldFight(Close)) { Tip = PartyScreenTexts.YieldTip };
        start = new Button("", Start) { IsMain = true };
        Footer.Add(tendAll, yield, start);
    }

    private PartyJourney Game => Life.Party;

    protected override void Refresh()
    {
        var fight = Game.Fight;
        Title = fight is null ? PartyScreenTexts.Friends : fight.MostFighters == 1 ? PartyScreenTexts.Duel : PartyScreenTexts.TeamFight;
        foes.Visible = yield.Visible = fight is not null;
        start.Text = fight is null ? FrameTexts.Done : PartyScreenTexts.ToTheField;
        // Without a fight the button merely closes the panel, so nothing may hold it back.
        start.WhyNot = fight is null ? null : Game.WhyNotFight;
        tendAll.Text = string.Format(PartyScreenTexts.TendAll, care.CostForAll);
        tendAll.WhyNot = care.Refusal;
        tendAll.Tip = string.Format(PartyScreenTexts.SoupGives, care.HpPerProvision, Game.Team.Provisions);

        foes.Clear();
        if (fight is not null)
        {
            foes.Add(new Label(PartyScreenTexts.Against, TextStyle.Name));
            foreach (var foe in fight.Foes.Members)
                foes.Add(new Row { Spacing = 8, Children = [new Portrait(foe.Portrait ?? "") { Size = new(56), Frame = Palette.FoeSide }, new Column { Children = [new Label(foe.DisplayName, TextStyle.Button), new Label(PartyRow.PowerOf(foe), TextStyle.Second)] }] });
        }

        fighters.Clear();
        standing.Clear();
        // The figures at index 0 and 1 don't look left, and the third, at index 2, does, so it
        // faces the other two.
        foreach (var (i, unit) in Game.Team.Fielded.Index())
            standing.Add(new PartyFigure(Hub, unit, looksLeft: i > 1, tellsHealth: false));

        foreach (var unit in Game.Team.Fielded)
            fighters.Add(MakeRow(unit));

        // Leaves out the fielded, who already have a row among the fighters.
        others.Items = [.. Game.Friends.Where(unit => !unit.IsFielded)];

        // The first of the fielded leads. With nobody fielded there is no leader, and the note is
        // left out.
        if (Game.Team.Fielded.FirstOrDefault() is { } leader)
            fighters.Add(new Label(string.Format(PartyScreenTexts.Leads, leader.DisplayName, LeadingHp(leader)), TextStyle.Note) { Fill = Fill.Width, Margin = new(12, 8) });
    }

    /// <summary>
    /// Reads MaxHp from the copy that is made of the unit as a leader, not from the unit itself, so
    /// the number shown is the one that goes with leading.
    /// </summary>
    private int LeadingHp(Unit unit) => RoadFightScript.Copy(Life, unit, leads: true).MaxHp;

    private static Column Side(string heading, Node people) =>
        new() { Fill = Fill.Both, Spacing = 8, Children = [new Label(heading, TextStyle.Name), people] };

    private PersonRow MakeRow(Unit unit) => PartyRow.Of(Hub, unit, care, Refresh, MoveButton(unit));

    /// <summary>
    /// Name, picture and tip are picked by IsFielded while the button is built. After the toggle
    /// the rows must therefore be made anew, or the button would go on offering the move just made.
    /// </summary>
    private Button MoveButton(Unit unit) => new("", () =>
    {
        Game.ToggleFielded(unit);
        Refresh();
    })
    {
        Name = string.Format(unit.IsFielded ? PartyScreenTexts.LetRest : PartyScreenTexts.LetFight, unit.DisplayName),
        Icon = unit.IsFielded ? "icons/sign.right" : "icons/sign.left",
        Width = 48,
        Tip = unit.IsFielded ? PartyScreenTexts.RestTip : string.Format(PartyScreenTexts.FightTip, LeadingHp(unit)),
    };

    private void Start()
    {
        // Closing comes first either way, so the panel is gone before the fight starts. Without a
        // fight only the new line-up is left to be saved.
        Close();
        if (Game.Fight is null)
            Life.SaveSoon();
        else
            Game.StartFight();
    }
}
