/*
 * Shows a passing sign over a figure and gives the word and the sound that go with the same
 * effect. The sign needs a figure and removes itself once it has faded, while the word and the
 * sound can be asked for without making one.
 */
using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A sign at somebody that lasts for a moment: a guard, a buckler, a heavy landing.</summary>
public sealed class EffectMark : Node
{
    private readonly string picture;

    public EffectMark(FigureView figure, BattleEffect effect)
    {
        picture = PictureOf(effect);
        Size = new(160);
        Position = figure.Chest - (Size / 2);
    }

    /// <summary>Says in a word why a blow did less, or more.</summary>
    public static string WordFor(BattleEffect effect) => effect switch
    {
        BattleEffect.Guarded => BattleScreenTexts.Guarded,
        BattleEffect.ThrownBack => BattleScreenTexts.ThrownBack,
        BattleEffect.Weakened => BattleScreenTexts.Weakened,
        _ => "",
    };

    /// <summary>
    /// Null means that the effect has no sound, so callers must expect it.
    /// </summary>
    public static string? SoundOf(BattleEffect effect) => effect switch
    {
        BattleEffect.Guarded or BattleEffect.ThrownBack => "guard",
        BattleEffect.Weakened => "ailment",
        BattleEffect.GroundStruck or BattleEffect.SkillStruck => "impact",
        BattleEffect.Scatters => "throw",
        BattleEffect.Landed => "landing",
        BattleEffect.Promoted => "rise",
        _ => null,
    };

    protected override void OnEnter()
    {
        Scale = new(.7f);
        // Removal hangs on the end of this chain; without it, faded signs would stay in the tree.
        ScaleTo(1, .25f).FadeTo(0, .6f, Ease.CubicIn).Then(Remove);
    }

    protected override void Draw(Painter painter) => painter.Picture(picture, Bounds);

    /// <summary>
    /// The switch binds tighter than the plus, so the folder stands before each result. Effects
    /// without an arm, Landed among them, get the landed picture.
    /// </summary>
    private static string PictureOf(BattleEffect effect) => "effects/" + effect switch
    {
        BattleEffect.Guarded => "guarded",
        BattleEffect.ThrownBack => "thrown-back",
        BattleEffect.Weakened => "weakened",
        BattleEffect.GroundStruck => "ground-struck",
        BattleEffect.SkillStruck => "skill-struck",
        BattleEffect.Scatters => "scatters",
        _ => "landed",
    };
}
