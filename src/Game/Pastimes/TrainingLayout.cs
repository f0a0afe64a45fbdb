using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero trains in a yard, or reads about it. The straw man takes either well.</summary>
public sealed class TrainingLayout : PastimeLayout
{
    private readonly bool byTheBook;
    private readonly Picture strawMan;
    private readonly Idler hero;

    public TrainingLayout(MainHub hub, Training training, bool byTheBook)
        : base(hub, training, byTheBook ? PastimeTexts.Reading : PastimeTexts.Training, "menu.training")
    {
        this.byTheBook = byTheBook;
        strawMan = Scene.Show("figures/unit.straw-man");
        hero = Scene.Show(hub.Life.Hero, HoursScene.Left);
        if (byTheBook)
            hero.Read();
    }

    protected override bool BringsMuch => true;

    /// <summary>Whoever reads only gets up for what he has understood.</summary>
    protected override void Act(string? gained)
    {
        if (byTheBook && gained is null)
            hero.Read();
        else
            hero.Strike(Array.Find(Enum.GetValues<FightingStyle>(), kind => kind.WordId() == gained), strawMan);
    }
}
