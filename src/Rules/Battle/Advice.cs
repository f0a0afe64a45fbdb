using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Whoever loses the same fight again and again hears what would help: something that he has and hasn't used.</summary>
internal sealed class Advice(BattleController battle)
{
    private const int Patience = 2;

    private Realm Realm => battle.Realm;

    /// <summary>Counts the defeat. From the second on there is something to say, and each time something else.</summary>
    public string? AfterAnotherDefeat(string stake)
    {
        var defeats = Realm.Progress.Contests.Defeats;
        var lost = defeats[stake] = defeats.GetValueOrDefault(stake) + 1;
        if (lost < Patience)
            return null;

        string[] ideas = [.. Ideas()];
        return ideas.Length == 0 ? BattleTexts.AdviceToWait : ideas[(lost - Patience) % ideas.Length];
    }

    private IEnumerable<string> Ideas()
    {
        var skills = new HeroSkills(Realm);
        var move = Realm.Hero.Equipped[0].Find(skill => skills.RaiseRefusal(skill) is null && Realm.MissingFor(skills.PriceOf(skill)) is null);
        if (move is not null)
            yield return string.Format(BattleTexts.AdviceToRaise, move.Name);

        if (battle.RemediesAllowed)
        {
            yield return battle.HeroUnit?.Carried.OfType<Remedy>().FirstOrDefault(remedy => remedy.HealPercent > 0) is { } left
                ? string.Format(BattleTexts.AdviceToDrink, left.Name)
                : BattleTexts.AdviceToBuy;
        }

        if (battle is { Data.WelcomesCompany: true, Script.IsFoughtAlone: false } && new Companions(Realm).Waiting is > 0 and var waiting)
            yield return string.Format(BattleTexts.AdviceToAsk, waiting);
    }
}
