namespace Mistvale.World;

/// <summary>The house that an area of a place stands for.</summary>
public enum AreaService
{
    /// <summary>No house: the area can be searched.</summary>
    None,
    PromotionHall,
    FactionHall,
    TrainingGround,
    WeaponCounter,

    /// <summary>Good things at twice their price.</summary>
    DearCounter,
    GoodsCounter,
    MaterialCounter,
}
