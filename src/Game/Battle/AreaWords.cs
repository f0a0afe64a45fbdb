using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero does at each kind of service.</summary>
public static class AreaWords
{
    public static string UseOf(AreaService service) => service switch
    {
        AreaService.PromotionHall => BattleScreenTexts.Rise,
        AreaService.FactionHall => BattleScreenTexts.Hall,
        AreaService.TrainingGround => BattleScreenTexts.Train,
        _ => BattleScreenTexts.Shop,
    };
}
