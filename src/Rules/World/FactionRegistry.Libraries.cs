namespace Mistvale.World;

/// <content>What the halls teach.</content>
public sealed partial class FactionRegistry
{
    /// <summary>Skills that still find room in the library of the hero's faction.</summary>
    public int FreeLibrarySlots => throw new NotImplementedException();

    public void BuildAllLibraries() => throw new NotImplementedException();

    /// <summary>Fills the library anew; of the hero's faction when none is named.</summary>
    public void BuildLibrary(Faction? faction = null) => throw new NotImplementedException();

    /// <summary>Adds a skill to the hero's hall and answers the tier, 1 to 3, in which it is taught.</summary>
    public int AddToPlayerLibrary(string skillId) => throw new NotImplementedException();

    /// <summary>What the hero's hall offers in this tier, 1 to 3.</summary>
    public IReadOnlyList<SkillOffer> LibraryTier(int tier) => throw new NotImplementedException();

    /// <summary>Skills whose books are sold at the places of this faction.</summary>
    public IReadOnlyList<string> SkillBooksAt(string faction) => throw new NotImplementedException();
}
