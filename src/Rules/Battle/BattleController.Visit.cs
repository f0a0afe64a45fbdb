namespace Mistvale.Battle;

/// <summary>What a place is when nobody fights there: bystanders, and whoever comes to meet the hero.</summary>
public sealed partial class BattleController
{
    /// <summary>Bystanders on the field.</summary>
    public List<UnitToken> Tokens { get; } = [];

    internal void Search(BattleArea area) => new AreaSearch(this).Search(area);

    private void PlaceBystanders()
    {
    }

    private void RollEncounters(bool forced)
    {
        _ = forced;
    }

    private bool TellOpeningScene() => false;
}
