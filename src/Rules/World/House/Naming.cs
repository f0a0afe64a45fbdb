using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>A child that has no name of the hero's choice yet, and what was to be seen on its first morning.</summary>
public sealed class Naming
{
    public required string ChildId { get; init; }

    public required IReadOnlyList<string> Names { get; init; }

    /// <summary>Asks what the child shall be called, if one still waits for it. Whoever calls shows the dialogue.</summary>
    internal static void Ask(Realm realm)
    {
        if (realm.Progress.Naming is not { Names.Count: > 0 } naming || realm.Factions.Children.Find(born => born.Id == naming.ChildId) is not { } child)
            return;

        realm.Dialogue.AddLine(null, HouseTexts.MistLifts);
        realm.Dialogue.AddLine(child.ParentId, child.Gender == Gender.Woman ? HouseTexts.NameDaughter : HouseTexts.NameSon);
        realm.Dialogue.AddChoice(naming.Names).Chosen += answer =>
        {
            realm.Progress.Naming = null;
            child.GivenName = naming.Names[answer];
            realm.Dialogue.AddLine(child.Id, string.Format(HouseTexts.Named, child.GivenName));
            realm.Dialogue.Resume();
            realm.SaveSoon();
        };
    }
}
