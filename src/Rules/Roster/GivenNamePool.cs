using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Given names, drawn without putting back until all are taken. Then the valley starts over.</summary>
public sealed class GivenNamePool(RandomSource random)
{
    internal const string TextId = "given-names";

    private static readonly TableTexts Texts = new("Units");

    private readonly List<string> men = [];
    private readonly List<string> women = [];

    public string Draw(Gender gender)
    {
        var names = gender == Gender.Woman ? women : men;
        if (names.Count == 0)
            names.AddRange(TextList.Words(Texts.Get(TextId, gender == Gender.Woman ? "women" : "men")));

        return random.Take(names)!;
    }
}
