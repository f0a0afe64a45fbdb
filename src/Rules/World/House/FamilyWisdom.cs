using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>What the heroes of a line went on learning at their last level, kept for whoever comes after them.</summary>
public sealed class FamilyWisdom(Realm realm)
{
    public int Amount => realm.Progress.Lineage.Wisdom;

    /// <summary>Why the hero can't take any in; none when he can.</summary>
    public string? Refusal => realm.Hero switch
    {
        { Level: >= GameConstants.MaxLevel } => HouseTexts.WisdomFull,
        _ when Amount < 1 => HouseTexts.WisdomNone,
        { Hp: < 1 } => HouseTexts.WisdomWounded,
        _ => null,
    };

    /// <summary>The hero learns all of it, or as much as leads to the last level.</summary>
    public void TakeIn()
    {
        if (realm.Refuses(Refusal))
            return;

        var taken = realm.Hero.ExpForLevels(Amount);
        realm.Progress.Lineage.Wisdom -= taken;
        realm.Hero.AddExp(taken);
        realm.SaveSoon();
        realm.Prompts.Tip(string.Format(HouseTexts.WisdomTaken, taken, realm.Hero.Level));
    }
}
