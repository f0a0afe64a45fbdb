/*
 * Maps each kind of service to the three texts that go with it. ServiceSign puts the name on its
 * board and the name and purpose into its tip, so a change here shows there.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What hangs on the board of each house, what the hero does inside, and what it is good for.</summary>
public sealed record ServiceWords(string Name, string Use, string Purpose)
{
    /// <summary>
    /// A service without an arm of its own falls to the last one, which has no name but still a use
    /// and a purpose. A new service therefore needs its arm here, or its board stays blank without
    /// any error. The four counters share one text for their use.
    /// </summary>
    public static ServiceWords Of(AreaService service) => service switch
    {
        AreaService.PromotionHall => new(BattleScreenTexts.PromotionHall, BattleScreenTexts.AskToRise, BattleScreenTexts.PromotionHallTip),
        AreaService.FactionHall => new(BattleScreenTexts.Library, BattleScreenTexts.GoIn, BattleScreenTexts.LibraryTip),
        AreaService.TrainingGround => new(BattleScreenTexts.TrainingGround, BattleScreenTexts.Train, BattleScreenTexts.TrainingGroundTip),
        AreaService.WeaponCounter => new(BattleScreenTexts.Weapons, BattleScreenTexts.SeeTheGoods, BattleScreenTexts.WeaponsTip),
        AreaService.DearCounter => new(BattleScreenTexts.DearThings, BattleScreenTexts.SeeTheGoods, BattleScreenTexts.DearThingsTip),
        AreaService.GoodsCounter => new(BattleScreenTexts.Goods, BattleScreenTexts.SeeTheGoods, BattleScreenTexts.GoodsTip),
        AreaService.MaterialCounter => new(BattleScreenTexts.Materials, BattleScreenTexts.SeeTheGoods, BattleScreenTexts.MaterialsTip),
        _ => new("", BattleScreenTexts.LookAround, BattleScreenTexts.LookAroundTip),
    };
}
