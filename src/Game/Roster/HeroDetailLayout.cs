using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Everything about the hero.</summary>
public sealed class HeroDetailLayout : BaseLayout
{
    private readonly Label values = new() { Fill = Fill.Width };

    public HeroDetailLayout(MainHub hub)
        : base(hub)
    {
        StandAtRight();
        Seal = "menu.hero";
        Content.Add(values);
    }

    protected override void Refresh()
    {
        var hero = Life.Hero;
        Title = hero.DisplayName;
        values.Text = $"{hero.Hp} / {hero.MaxHp}";
    }
}
