/*
 * Rolls the looks of a person from dice, so the same run of numbers gives the same facts. Choices
 * build on one another: sex and age limit hair and beard, the faction limits the hat, and hair,
 * hat and age decide some extras. An entry repeated in a list becomes likelier.
 */
using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Facts for somebody whom nobody has described, within what their faction likes to wear.</summary>
internal static class Stranger
{
    /// <summary>
    /// Each draw moves the dice on, so adding or moving one changes the results that follow it.
    /// </summary>
    public static Facts Roll(string id, bool isWoman, string? faction, RandomSource dice)
    {
        var age = Pick(AgeGroup.Young, AgeGroup.Young, AgeGroup.Grown, AgeGroup.Grown, AgeGroup.Ripe);
        var hair = isWoman
            ? Pick(Hair.Bun, Hair.Loops, Hair.HalfUp, Hair.Braid, Hair.HighTail, Hair.TwinKnots, Hair.Bob, Hair.CrownBraid, Hair.Loose, Hair.Band)
            : Pick(Hair.Knot, Hair.Crowned, Hair.Loose, Hair.Band, Hair.Tail, Hair.Cropped, Hair.Bald);
        // Two in three go bareheaded and take no further draw here. A missing or unknown faction
        // falls to the last arm.
        var hat = dice.Next(3) > 0 ? Hat.None : faction switch
        {
            "faction.quiet-ledger" => Hat.Scholar,
            "faction.saffron-hive" => Pick(Hat.Turban, Hat.Scarf, Hat.Beekeeper),
            "faction.ashen-reed" => Pick(Hat.Straw, Hat.Hood, Hat.Scarf, Hat.Veil),
            "faction.copper-toll" => Pick(Hat.Helmet, Hat.Cap),
            "faction.winter-needle" => Pick(Hat.Fur, Hat.Scarf),
            "faction.patient-clay" => Pick(Hat.Cap, Hat.Scarf),
            "faction.unlit" => Pick(Hat.Hood, Hat.Veil),
            _ => Pick(Hat.Straw, Hat.Scarf, Hat.Turban),
        };
        var beard = isWoman || age == AgeGroup.Young
            ? Beard.None
            : Pick(Beard.None, Beard.Stubble, Beard.Moustache, Beard.Goatee, Beard.Full);
        var extras = Pick(Extras.None, Extras.Coat, Extras.RoundCollar, Extras.Shawl);
        // Extras are flags, joined to those already picked. Fringe or parting needs a bare head,
        // hair long enough to show it, and an age before Ripe in the enum's order.
        if (hat == Hat.None && hair is not (Hair.Bald or Hair.Band or Hair.Cropped) && age < AgeGroup.Ripe)
            extras |= Pick(Extras.None, Extras.Fringe, Extras.Parting);
        extras |= Pick(Extras.None, Extras.None, Extras.None, Extras.Mole, Extras.Freckles);
        return new Facts(id, age, hair, hat, beard, extras, dice.NextFloat() * 1.2f - .7f);

        T Pick<T>(params ReadOnlySpan<T> choices) => choices[dice.Next(choices.Length)];
    }
}
