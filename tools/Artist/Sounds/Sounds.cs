/*
 * Lists each sound as a name, a peak in decibels below full scale and a recipe of instruments
 * layered with Tone.With. Works strings the four groups into one sequence, which Atelier offers as
 * its sounds room. Building the lists plays nothing: a recipe runs when Sound.Make calls Play,
 * which then cuts the faint tail and scales the whole mix to the peak. The name becomes the file
 * name under sounds, so no two entries may share one.
 */
using static Mistvale.Artist.Instruments;

namespace Mistvale.Artist;

/// <summary>Every sound that the game plays. Whoever hears two of them in a row should know which was which.</summary>
internal static class Sounds
{
    public static IEnumerable<Work> Works =>
    [
        .. Panels, .. Journeys, .. Strikes, .. Battles,
    ];

    /// <summary>
    /// With scales the added layer so that its loudest moment equals the given strength, while the
    /// first layer keeps its raw level; the peak only sets the finished mix. In "reward" the whole
    /// numbers are places in the scale, plucked at 0, .14, .28 and .42 seconds.
    /// </summary>
    private static IEnumerable<Sound> Panels =>
    [
        new("press", -9, () => Block()),
        new("panel-open", -14, () => Paper()),
        new("panel-close", -14, () => Paper(.22, opening: false)),
        new("notice", -15, () => Pluck(2)),
        new("refusal", -10, () => Block(430).With(Block(360), .12)),
        new("reward", -8, () => Phrase(.14, 0, 2, 3, 5)),
        new("trade", -12, () => Steel(1.5, .3).With(Steel(1.8, .35), .07).With(Steel(1.65, .4), .13, .7)),
        new("learn", -9, () => Paper(.3).With(Phrase(.1, 3, 5, 7), .16)),
        new("rise", -8, () => Drum().With(Phrase(.11, 0, 1, 2, 3, 5, 7), .1, .8)),
    ];

    private static IEnumerable<Sound> Journeys =>
    [
        new("step", -20, () => Block(300)),
        new("arrive", -13, () => Block(260).With(Block(330), .1).With(Pluck(0, .5, 1, .98), .12, .6)),
        new("treasure", -10, () => Block(520).With(Phrase(.08, 5, 6, 7), .1)),
        new("lamp", -11, () => Swish(.6, .3).With(Bell(), .16)),
        new("alarm", -8, () => Bell(880).With(Bell(880), .22).With(Bell(740), .44)),
    ];

    /// <summary>One for each fighting style, at the moment of the hit.</summary>
    private static IEnumerable<Sound> Strikes =>
    [
        new("palm", -7, () => Swish().With(Drum(), .12)),
        new("sabre", -9, () => Swish().With(Steel(), .12)),
        new("maul", -5, () => Drum(.8).With(Paper(), .04, .5)),
        new("chain", -9, () => Steel(.8).With(Pluck(2), .1, .7).With(Pluck(0), .24, .7)),
        new("fan", -10, () => Paper().With(Pluck(3), .1, .7).With(Pluck(5), .22, .7)),
        new("lance", -9, () => Swish(1.5, .14).With(Steel(1.25, .7), .08, .7)),
        new("bow", -9, () => Pluck(0, .5, .8, .965).With(Swish(), .05, .6)),
        new("dart", -10, () => Swish(1.6, .16).With(Block(1200), .15, .8)),
        new("impact", -8, () => Drum(1.5).With(Block(240), 0, .8)),
    ];

    /// <summary>
    /// A layer that outlasts the sound so far lengthens it: the gong of "battle-begins" starts at
    /// .84 and lasts 4.5 seconds, so the mix is 5.34 seconds long before its tail is cut.
    /// </summary>
    private static IEnumerable<Sound> Battles =>
    [
        new("battle-begins", -5, () => Drum().With(Drum(), .28).With(Drum(), .56, 1.2).With(Gong(), .84)),
        new("throw", -14, () => Swish(1.2, .3)),
        new("jump", -14, () => Swish(.8, .26).With(Drum(1.8), .24, .5)),
        new("enter", -12, () => Swish(.7, .34).With(Drum(1.2), .3, .8)),
        new("landing", -6, () => Drum(.6).With(Paper(.3, opening: false), .03, .4)),
        new("dodge", -16, () => Swish(2, .14)),
        new("guard", -10, () => Block(380).With(Steel(.6, .35), .005, .5)),
        new("critical", -7, () => Steel(1.1).With(Drum(1.1), .01).With(Pluck(7), .05, .5)),
        new("heal", -12, () => Drops(rising: true).With(Pluck(5), .2, .5)),
        new("ailment", -12, () => Drops(rising: false)),
        new("fall", -9, () => Swish(.5, .35).With(Drum(.7), .28)),
        new("victory", -6, () => Gong().With(Phrase(.14, 0, 1, 2, 3, 5, 7), .3)),
        new("defeat", -7, () => Gong(97.5)),
    ];
}
