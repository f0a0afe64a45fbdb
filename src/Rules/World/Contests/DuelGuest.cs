using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A hero who came with the game, for whoever knows nobody yet who could send one.</summary>
/// <param name="Power">What he and his friends are worth.</param>
/// <param name="Friends">Ids of the rows that they are made from.</param>
/// <param name="Hero">As a save keeps him, but without a name.</param>
public sealed record DuelGuest(string Id, int Power, IReadOnlyList<string> Friends, JsonElement Hero)
{
    private const string File = "guests.json";

    private static readonly TableTexts Texts = new("Guests");

    /// <summary>The same text that players send each other.</summary>
    public string Text
    {
        get
        {
            var hero = JsonObject.Create(Hero)!;
            hero["givenName"] = Texts.Get(Id, "hero");
            var text = DuelProfile.Write(Texts.Get(Id, "name"), hero.ToJsonString(), Friends, stake: 0, Power);
            text["line"] = Texts.Get(Id, "line");
            return text.ToJsonString();
        }
    }

    /// <summary>Reads assets/data/guests.json.</summary>
    public static IReadOnlyList<DuelGuest> Load()
    {
        var guests = Table.Read(File, WorldTables.Default.DuelGuestArray);
        Texts.RefuseStrays(Table.Index(File, guests, guest => guest.Id).Keys.ToHashSet());
        foreach (var guest in guests)
            _ = guest.Text;

        return guests;
    }
}
