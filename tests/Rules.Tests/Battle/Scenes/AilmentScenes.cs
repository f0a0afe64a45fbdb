/*
 * Plays the same short fight once for each ailment and once without any, and compares the tellings
 * with the kept lines in ailments.txt. Setup, dice and orders are the same each time, so a line
 * can differ from the healthy one only through the ailment.
 */
using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Two against each other for three rounds, while the rest looks on. Something else ails the fighter each time, or drives him.</summary>
public class AilmentScenes
{
    /// <summary>
    /// The kinds after Frenzy in the enum are left out. The healthy fight comes first, as the one
    /// to compare with.
    /// </summary>
    [Fact]
    public void WhateverAilsSomebodyIsFelt() => KeptLines.Compare("ailments.txt",
        Enum.GetValues<StatusKind>().Where(kind => kind <= StatusKind.Frenzy).Select(kind => $"{kind}: {Play(kind)}").Prepend($"Healthy: {Play(null)}"));

    private static string Play(StatusKind? kind)
    {
        var scene = new Scene(TestField.Knowing(TestField.Somebody(20000, 600, 300, 400, 1000), SkillId.HeavyPot), round: 3);
        Action<int, bool> inflict = kind switch
        {
            StatusKind.Cripple => scene.Fighter.Status.InflictCripple,
            StatusKind.Poison => scene.Fighter.Status.InflictPoison,
            StatusKind.Weakness => scene.Fighter.Status.InflictWeakness,
            StatusKind.Confusion => scene.Fighter.Status.InflictConfusion,
            StatusKind.Exposure => scene.Fighter.Status.InflictExposure,
            StatusKind.Frenzy => scene.Fighter.Status.GrantFrenzy,
            _ => (_, _) => { }
            ,
        };
        // Inflicted before the fight begins, so it is felt from the first of the three rounds. For
        // null this does nothing.
        inflict(12, false);

        scene.Begin(Scene.FindDice(low: true));
        scene.PlayRounds(3, unit => unit == scene.Fighter ? (scene.Near, Weapon("item.open-purse")) : unit == scene.Near ? (scene.Fighter, Weapon("item.well-chain")) : null);
        return scene.Tell();
    }

    private static Weapon Weapon(string id) => (Weapon)TestWorld.Catalogues.Items.Make(id)!;
}
