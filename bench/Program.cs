using Mistvale.Bench;

// unit NAME...      prints people as the player reads them, "unit 20" twenty at random
// (nothing)         measures everything and says what is too slow
return args switch
{
    ["unit", .. var wanted] => UnitSheet.Print(wanted),
    _ => Measure.All(RosterTimes.All.Concat(WorldTimes.All)),
};
