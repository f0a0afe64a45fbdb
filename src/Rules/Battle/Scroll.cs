using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What the scroll will say when the fight is over: what the hero has more of by then, and what was settled on the way.</summary>
public sealed class Scroll(BattleController battle)
{
    /// <summary>More of them are counted, and not named; so are those who are called alike.</summary>
    private const int MostNames = 3;

    private const int MostBlows = 4;

    private readonly List<string> results = [];
    private readonly List<string> fallenFriends = [];

    private Spoils? spoils;

    /// <summary>Somebody stands against the hero, or has until now.</summary>
    public bool IsBegun => spoils is not null;

    /// <summary>Those of whom nothing else is said.</summary>
    private IEnumerable<string> FallenFriends
    {
        get
        {
            var names = fallenFriends.FindAll(name => !results.Exists(result => result.Contains(name, StringComparison.Ordinal)));
            return names.Count switch
            {
                0 => [],
                <= MostNames when names.Distinct().Count() == names.Count => [string.Format(BattleTexts.FriendsFell, TextList.Join(names))],
                var count => [string.Format(BattleTexts.ManyFriendsFell, count)],
            };
        }
    }

    /// <summary>Whoever sees his friends on their feet wonders.</summary>
    private IEnumerable<string> WhyItIsOver(FightEnd end) =>
        end == FightEnd.Lost && battle.Units.Exists(unit => !unit.IsDown && IsFriend(unit)) ? [BattleTexts.OverWithTheHero] : [];

    /// <summary>Whoever spars with the hero has come from his side, and doesn't count.</summary>
    private bool IsFriend(BattleUnit unit) => unit is { IsHero: false, Unit.Kind: UnitKind.Person } && unit.SideTag == battle.HeroSide.SideTag;

    /// <summary>Something that was fought for is settled. It is said at once, and here again, however long the fight goes on.</summary>
    public void Announce(string result)
    {
        Note(result);
        battle.Realm.Prompts.Tip(result);
    }

    /// <summary>With this fall all was in vain. It is said by itself, and the scroll needn't miss anybody.</summary>
    /// <param name="words">What there is to say; {0} is the fallen.</param>
    public void TellOfFall(BattleUnit unit, string words)
    {
        fallenFriends.Remove(unit.Unit.DisplayName);
        battle.Realm.Prompts.Tip(string.Format(words, unit.Unit.DisplayName));
    }

    /// <summary>Something came of this fight, and the player has heard it, or will.</summary>
    public void Note(string result) => results.Add(result);

    /// <summary>Somebody has helped himself to the hero's stores in the middle of the fight.</summary>
    public void NotePlunder(Stock stock, int amount) => spoils?.Plunder(stock, amount);

    /// <summary>Whoever came along is missed when it is over, and the player may have looked elsewhere.</summary>
    internal void NoteFall(BattleUnit unit)
    {
        if (IsFriend(unit) && battle.Script is { IsApart: false })
            fallenFriends.Add(unit.Unit.DisplayName);
    }

    /// <summary>What comes in meanwhile was not fought for.</summary>
    public void LeaveOut(Action meanwhile)
    {
        if (spoils is not null)
            spoils.LeaveOut(meanwhile);
        else
            meanwhile();
    }

    internal void Begin() => spoils = new Spoils(battle.Realm);

    internal Outcome Read(FightEnd end, IEnumerable<string> news) => new(
        end,
        spoils,
        [.. WhyItIsOver(end), .. results.Union(news), .. FallenFriends, .. spoils?.Missing ?? []],
        end == FightEnd.Lost && battle.HeroUnit is { } hero ? [.. battle.Blows.On(hero).TakeLast(MostBlows)] : []);

    internal void Clear()
    {
        spoils = null;
        results.Clear();
        fallenFriends.Clear();
    }
}
