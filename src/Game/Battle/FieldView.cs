/*
 * Shows a fight, or the peaceful visit around it, as layers of nodes, and turns the battle's
 * events into movement, words, marks and sounds. The figures dictionary ties each unit on the
 * field to its view: Enter fills it, Dismiss empties it, and most reactions start by looking the
 * unit up there, so whoever has no figure is passed over. Events come in through Hear, changes
 * between peace and fight through Refresh, and scale and opacity are followed in OnFrame. Other
 * nodes ask here, in units of the field, what is free, what is covered and whom a press means.
 */
using Mistvale.Battle;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// The ground with everybody on it. Where they are is a rule; a lean, a shake or a rising number, which nobody waits
/// for, is added here.
/// </summary>
public sealed class FieldView : Node
{
    /// <summary>With a smaller share of his hit points somebody is shown in red.</summary>
    internal const float BadlyHurt = .35f;

    /// <summary>
    /// Stands in for the lower edge of the banner, in stage units, while no banner is visible.
    /// </summary>
    private const float BelowTurnStrip = 82;

    private readonly BattleScene scene;
    private readonly BattleController battle;
    private readonly Node floor = new() { Fill = Fill.Both };
    /// <summary>
    /// Holds figures and bystanders together, so whoever walks through it has to ask for the type.
    /// </summary>
    private readonly Node people = new() { Fill = Fill.Both };
    private readonly Node plates = new() { Fill = Fill.Both };
    private readonly Node signs = new() { Fill = Fill.Both };
    /// <summary>
    /// Each figure gets this layer too, and adds its own dust to it.
    /// </summary>
    private readonly Node air = new() { Fill = Fill.Both };
    private readonly FloatingTexts texts;
    private readonly ForecastPlate forecast;
    private readonly CrowdTalk crowd;
    /// <summary>
    /// By the time this is set he is no longer in figures, so this is the only way back to the body
    /// that stays on the ground.
    /// </summary>
    private FigureView? fallenHero;
    /// <summary>
    /// Set by each blow that lands, and read when the last one has decided the fight.
    /// </summary>
    private BattleUnit? lastStriker;
    private LevelSign? level;
    private readonly Dictionary<BattleUnit, FigureView> figures = [];

    public FieldView(BattleScene scene)
    {
        this.scene = scene;
        battle = scene.Battle;
        Anchor = Anchor.Centre;
        Size = new(1280, 720);
        texts = new FloatingTexts(this);
        forecast = new ForecastPlate(scene);
        crowd = new CrowdTalk(scene, Say);
        // The order of adding is the order of the layers: rings and ink under the people, names
        // and health above them.
        Add(new FieldPaths(battle.Areas), floor, people, plates, signs, air, texts, forecast);
        foreach (var area in battle.Areas)
        {
            floor.Add(new AreaRing(scene, area));
            if (battle.Visit.Offers(area.Service))
                signs.Add(new ServiceSign(scene, area));
        }

        // These were there before the view was, so they simply stand in place and don't drop in.
        foreach (var unit in battle.Units)
            Enter(unit);

        ShowBystanders();
    }

    /// <summary>More than two parties: then everybody shows whose they are.</summary>
    public bool ShowsBanners { get; private set; }

    /// <summary>Others stand with the hero, and lose with him.</summary>
    public bool HasLeader { get; private set; }

    /// <summary>What lies above belongs to the order of turns.</summary>
    public float Ceiling => Window.Y;

    /// <summary>What one sees of the field below that, in its own units.</summary>
    public Box Window
    {
        get
        {
            // The foot of the banner is a point in the banner's own units, so it goes to the stage
            // first and from there, with the far corner, into the field. Taking the size from two
            // converted corners keeps it right at whatever scale the field has.
            var top = scene.Hub.Frame.Banner is { Visible: true } banner ? banner.ToStage(new(0, banner.Bounds.Height)).Y : BelowTurnStrip;
            var (from, to) = (FromStage(new(0, top)), FromStage(Stage.Size));
            return new(from, to - from);
        }
    }

    /// <summary>Where a sheet doesn't cover the hero, whether he stands or lies.</summary>
    public Anchor SideAwayFromHero
    {
        get
        {
            // A fallen hero goes first, measured at the middle of his lying body. On a field 1280
            // wide, 400 answers Right and 640 already answers Left; with no hero at all it is
            // Centre.
            var middle = fallenHero is { IsOnStage: true } fallen ? fallen.LiesAt : Of(battle.HeroUnit)?.Feet.X;
            return middle is null ? Anchor.Centre : middle < Width / 2 ? Anchor.Right : Anchor.Left;
        }
    }

    public FigureView? Of(BattleUnit? unit) => unit is null ? null : figures.GetValueOrDefault(unit);

    /// <summary>About what the blow that the player thinks of would take from somebody: the one it is meant for, or another whom it reaches.</summary>
    public int LossAhead(BattleUnit unit) =>
        scene.PointedAt is { } target && scene.Orders.CanUseOn(target) && scene.Orders.Foresee(target) is { } blow
            ? target == unit ? blow.Damage : blow.Others.GetValueOrDefault(unit)
            : 0;

    /// <summary>A line said on the field is still to be read.</summary>
    public bool IsAnybodySpeaking
    {
        get
        {
            foreach (var node in air.Children)
            {
                if (node is SpeechBubble)
                    return true;
            }

            return false;
        }
    }

    /// <summary>Whether a press there is for him: nobody else is meant more surely. Of equals the one in front is.</summary>
    public bool IsMeant(FigureView figure, Vector2 place)
    {
        // Only a strictly surer aim takes the press away, so the figure needs no exception for
        // itself in the loop, and two with equal aims both answer true.
        var aim = figure.AimAt(place);
        if (aim == Aim.Elsewhere)
            return false;

        foreach (var other in figures.Values)
        {
            if (other.AimAt(place) > aim)
                return false;
        }

        return true;
    }

    /// <summary>Something is still being told over that head.</summary>
    public bool IsTelling(FigureView figure) => texts.AreOver(figure);

    /// <summary>How much would lie under something of what one wants to see: faces, names with their health, or a lesson.</summary>
    public float HiddenBy(Box box)
    {
        // Overlaps are added up one by one, so a spot covered by both a face and a plate counts
        // twice. It is a weight for comparing places, not an exact area.
        var lesson = scene.Hub.Frame.Tray.Lesson;
        var hidden = lesson.IsSpeaking ? BoxOf(lesson).Shared(box) : 0;
        foreach (var figure in figures.Values)
            hidden += figure.Face.Shared(box);

        // The cast holds because Enter alone fills this layer, and with plates only.
        foreach (var plate in plates.Children)
            hidden += ((UnitPlate)plate).Covers.Shared(box);

        return hidden;
    }

    /// <summary>Where something lies that belongs to the frame, in units of the field.</summary>
    private Box BoxOf(Node node)
    {
        var (from, to) = (FromStage(node.ToStage(Vector2.Zero)), FromStage(node.ToStage(node.Bounds.Size)));
        return new(from, to - from);
    }

    /// <summary>Somebody's name or health would lie under something.</summary>
    public bool HasPlateIn(Box box)
    {
        foreach (var plate in plates.Children)
        {
            if (((UnitPlate)plate).Covers.Touches(box))
                return true;
        }

        return false;
    }

    /// <summary>Houses close and bystanders go home while there is a fight.</summary>
    public void Refresh()
    {
        signs.Visible = scene.IsPeaceful;
        // Counts the different sides among those who are neither things nor the hero's allies. One
        // hostile side gives false, two give true, and without a hero it stays false.
        ShowsBanners = !scene.IsPeaceful && battle.HeroUnit is { } hero
            && battle.Units.Where(unit => !unit.Unit.IsObject && !unit.IsAllyOf(hero)).Select(unit => unit.SideTag).Distinct().Count() > 1;
        // One ally besides the hero is enough, as long as it isn't a thing. Warn and the golden
        // ring under the hero depend on this.
        HasLeader = !scene.IsPeaceful && battle.HeroUnit is { } leader && battle.Units.Exists(unit => unit != leader && !unit.Unit.IsObject && unit.IsAllyOf(leader));
        foreach (var node in people.Children)
        {
            if (node is TokenView bystander)
                bystander.Visible = scene.IsPeaceful;
        }

        if (signs.Visible)
        {
            foreach (var sign in signs.Children)
                ((ServiceSign)sign).Refresh();
        }
    }

    /// <summary>
    /// The order of the cases matters: the one that keeps skills quiet in peace must come before
    /// those that show them, and moves before other skills. A case whose condition fails hands the
    /// event on to the later ones.
    /// </summary>
    public void Hear(BattleEvent happened)
    {
        switch (happened)
        {
            case BattleEvent.UnitEntered entered:
                // Enter answers null for somebody who already stands here, so he doesn't drop in
                // twice, though he is still greeted.
                Enter(entered.Unit)?.DropIn(entered.IsAnimated);
                crowd.Greet(entered.Unit);
                break;
            case BattleEvent.HeroCalled:
                PlaySound("alarm");
                break;
            case BattleEvent.UnitFell fell:
                Fall(fell.Unit);
                break;
            case BattleEvent.UnitWithdrawn left:
                Dismiss(left.Unit)?.Fade();
                break;
            case BattleEvent.UnitJumped jumped:
                Of(jumped.Unit)?.Leap(jumped.From);
                PlaySound("jump");
                break;
            case BattleEvent.MissileLaunched launched:
                Of(launched.Unit)?.Strike();
                air.Add(new MissileView(launched.Unit, launched.Missile));
                PlaySound("throw");
                break;
            case BattleEvent.BlowBegan blow:
                // Older texts make way before Warn writes, so that the warning isn't among them.
                texts.MakeWay();
                Warn(blow);
                break;
            case BattleEvent.BlowLanded blow:
                Strike(blow);
                break;
            case BattleEvent.Dodged dodged:
                Of(dodged.Attacker)?.Strike();
                Of(dodged.Target)?.Dodge();
                Write(dodged.Target, BattleScreenTexts.Missed, TextTone.Miss);
                PlaySound("dodge");
                break;
            case BattleEvent.HpChanged change:
                ShowHpChange(change);
                break;
            // In peace this swallows skill names, texts in the tone of a skill and the mark of a
            // struck skill; other texts and effects go on to their cases below.
            case BattleEvent.SkillNamed or BattleEvent.TextRisen { Tone: TextTone.Skill } or BattleEvent.EffectShown { Effect: BattleEffect.SkillStruck } when scene.IsPeaceful:
                break;
            case BattleEvent.SkillNamed { Skill.Category: SkillCategory.Move } move:
                Show(move.Unit, FloatingText.Move(move.Skill.Name));
                break;
            case BattleEvent.SkillNamed named:
                Write(named.Unit, named.Skill.Name, TextTone.Skill);
                break;
            case BattleEvent.TextRisen text:
                Write(text.Unit, text.Text, text.Tone);
                break;
            case BattleEvent.EffectShown effect:
                ShowEffect(effect);
                break;
            case BattleEvent.HeroRose rose when Of(rose.Hero) is { } risen:
                Celebrate(risen);
                // A second rise takes the place of the first sign instead of lying over it.
                level?.Remove();
                level = Add(new LevelSign(this, risen, rose.Levels));
                PlaySound("rise");
                break;
            case BattleEvent.UnitSpoke spoke:
                Say(spoke.Unit, spoke.Text);
                break;
            case BattleEvent.Found found when battle.HeroUnit is { } finder:
                Show(finder, new FoundThing(scene.Hub.Life, found.What));
                PlaySound("treasure");
                break;
            case BattleEvent.FoundNothing nothing when battle.HeroUnit is { } seeker:
                Show(seeker, FloatingText.Remark(nothing.Remark));
                break;
            case BattleEvent.Stolen stolen:
                Show(stolen.Thief, new StolenThing(scene.Hub.Life, stolen.What));
                break;
            case BattleEvent.LastBlowFell { IsWon: true }:
                // Needs the BlowLanded before it, which named the striker. His pose is then held
                // for 60 steps from now instead of the usual 14.
                Of(lastStriker)?.HoldBlow();
                break;
            case BattleEvent.SidesChanged:
                ShowBystanders();
                break;
        }
    }

    protected override void OnFrame(float seconds)
    {
        // Set anew each frame, so the field follows a change in the size of the stage.
        Scale = new(ArenaGround.ScaleIn(Stage.Size));
        people.Lighting = scene.Ground.OnPeople;
        forecast.Foretell();
        signs.Opacity = plates.Opacity = scene.Hub.Frame.Shown;
        people.Opacity = floor.Opacity = scene.Ground.Visibility;
    }

    /// <summary>With a badly hurt leader the whole fight is at stake.</summary>
    private void Warn(BattleEvent.BlowBegan blow)
    {
        // The share must be below .35; at exactly .35 nothing is written. A covered attacker is
        // called a stranger here as on his figure, so the warning doesn't give him away.
        if (HasLeader && blow.Target is { IsHero: true, HpRatio: < BadlyHurt })
            Write(blow.Target, string.Format(BattleScreenTexts.AfterTheLeader, blow.Attacker.IsCovered ? BattleScreenTexts.Stranger : blow.Attacker.Unit.DisplayName), TextTone.Damage);
    }

    private void Strike(BattleEvent.BlowLanded blow)
    {
        // Noted before the target is looked up, so the striker is known, and lunges, even when the
        // target has no figure.
        lastStriker = blow.Attacker;
        Of(blow.Attacker)?.Strike();
        if (Of(blow.Target) is not { } target)
            return;

        air.Add(new BlowMark(blow.Attacker, target, blow.Style, blow.IsSideBlow));
        PlaySound(blow.IsSideBlow ? "impact" : Figure.WordOf(blow.Style));
    }

    private void ShowHpChange(BattleEvent.HpChanged change)
    {
        if (Of(change.Unit) is not { } figure)
            return;

        texts.Show(figure, new HitNumber(change.Amount, WordFor(change), change.IsCritical, battle.ActingUnit?.CurrentAction));
        if (change.Amount < 0)
            figure.Flinch();
        // Critical is asked first and rules out the petals. A plain loss of 40 gives a number and
        // a flinch, a critical one sparks as well, and a gain of 25 a number and petals.
        if (change.IsCritical)
            Strew(Scraps.Sparks(figure.Chest), "critical");
        else if (change.Amount > 0)
            Strew(Scraps.Petals(figure.Chest), "heal");
    }

    private void Strew(Scraps scraps, string sound)
    {
        air.Add(scraps);
        PlaySound(sound);
    }

    private static string WordFor(BattleEvent.HpChanged change) =>
        change.IsCritical ? BattleScreenTexts.Critical : change.IsPierced ? BattleScreenTexts.Pierced : "";

    private void ShowEffect(BattleEvent.EffectShown shown)
    {
        if (Of(shown.Unit) is not { } figure)
            return;

        // A promotion gets the glow and sparks of a new level in place of a mark, but its word and
        // sound, if it has any, still follow below.
        if (shown.Effect == BattleEffect.Promoted)
            Celebrate(figure);
        else
            air.Add(new EffectMark(figure, shown.Effect));

        if (EffectMark.WordFor(shown.Effect) is { Length: > 0 } word)
            texts.Show(figure, FloatingText.Line(word, TextTone.Notice));
        if (EffectMark.SoundOf(shown.Effect) is { } sound)
            PlaySound(sound);
    }

    private void Celebrate(FigureView figure)
    {
        floor.Add(new LevelGlow(figure));
        air.Add(Scraps.Sparks(figure.Chest));
    }

    private void Say(BattleUnit unit, string text)
    {
        if (Of(unit) is { } speaker)
            air.Add(new SpeechBubble(speaker, text, isStill: () => unit.IsHero && battle.AwaitsCommand));
    }

    private void Write(BattleUnit unit, string text, TextTone tone) => Show(unit, FloatingText.Line(text, tone));

    private void Show(BattleUnit unit, FloatingText text)
    {
        if (Of(unit) is { } figure)
            texts.Show(figure, text);
    }

    private FigureView? Enter(BattleUnit unit)
    {
        // A hero who comes back leaves no second body: the one that StayDown kept is sent away
        // here.
        if (unit.IsHero)
            fallenHero?.Fade();

        // Null tells the caller that nobody new came; a second figure would leave the first
        // without an entry.
        if (figures.ContainsKey(unit))
            return null;

        // The figure makes its own plate, but the plate goes into a layer of its own, or nearer
        // people would cover it.
        var figure = people.Add(figures[unit] = new FigureView(scene, unit, air));
        plates.Add(figure.Plate);
        return figure;
    }

    private void Fall(BattleUnit unit)
    {
        // Taking him out first means that a second report of the same fall finds nobody and does
        // nothing.
        if (Dismiss(unit) is not { } figure)
            return;

        if (unit.IsHero)
        {
            // The hero's body isn't removed and leaves no ink; fallenHero keeps it for
            // SideAwayFromHero and for his return.
            figure.StayDown();
            fallenHero = figure;
            return;
        }

        // Whoever already lies there made this sound on going down. Beasts and things never lie
        // down, so theirs comes from here.
        if (!figure.LiesDown)
            PlaySound("fall");

        figure.Fall();
        floor.Add(new InkBlot(figure.Feet));
    }

    /// <summary>
    /// Only the entry goes at once; the node stays among the people until its own farewell removes
    /// it, so the caller has to start that. From here on the unit counts neither for presses nor
    /// for hidden faces.
    /// </summary>
    private FigureView? Dismiss(BattleUnit unit) => figures.Remove(unit, out var figure) ? figure : null;

    private void ShowBystanders()
    {
        // A copy, because views may leave the layer and others join it below, and because it tells
        // which tokens already have a view.
        var shown = people.Children.OfType<TokenView>().ToList();
        foreach (var gone in shown.Where(view => !battle.Visit.Tokens.Contains(view.Token)))
            gone.GoAway();

        // Tokens without a spot have nowhere to stand and are left out. Those already shown are
        // skipped, so calling this again adds nobody twice.
        foreach (var token in battle.Visit.Tokens.Where(token => token.Spot is not null && !shown.Exists(view => view.Token == token)))
            people.Add(new TokenView(scene, token));
    }
}
