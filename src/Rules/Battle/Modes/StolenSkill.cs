using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>A skill that the hero has seen in a foreign hall and carries home in his head. Once nobody is after it, it is part of the save.</summary>
internal sealed class StolenSkill(Realm realm)
{
    private Means Means => realm.Progress.Means;

    /// <summary>Nobody has noticed, or nobody is left who has.</summary>
    public void Secure(Skill skill) => Means.SkillInHead = skill.TextId;

    /// <summary>Somebody has knocked it out of him.</summary>
    public void Forget() => Means.SkillInHead = null;

    /// <summary>It is written down for his hall, or for himself if he has none.</summary>
    public void TakeHome()
    {
        var seen = Means.SkillInHead;
        Forget();
        if (seen is null || !realm.Catalogues.Skills.TryFind(seen, out var skill))
            return;

        if (realm.IsHeroOutsider)
        {
            Means.PrizeSkillCount++;
            realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, SkillBook.BookOf(seen));
            return;
        }

        var tier = realm.Factions.AddToPlayerLibrary(skill.Id);
        realm.Prompts.Tip(string.Format(HallTexts.SkillForTheHall, skill.Name, tier));
    }
}
