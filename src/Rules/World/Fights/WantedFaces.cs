using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The four from the posters in the Bounty Barn, who have kept up with the hero, and the friends who look in on them.</summary>
public static class WantedFaces
{
    public const string Face = "unit.bristle-boar";

    private const int Count = 4;

    /// <summary>What each blow of a friend is harder by. Half of it is Attack, which counts twice.</summary>
    private const int StrengthPerLevel = 15;

    /// <summary>With the first friend, who is there already.</summary>
    public static Opposition OppositionOf(Realm realm)
    {
        var friends = realm.Catalogues.Places.Find(PlaceIds.BountyBarn)!.Crowd.Distinct().Select(kind => realm.Units.Create(kind)).ToList();
        friends.ForEach(friend => Harden(realm, friend));
        return Opposition.Of([.. Make(realm), friends.MaxBy(friend => friend.Power)!], GameConstants.FieldLimit);
    }

    public static List<Unit> Make(Realm realm)
    {
        var wanted = Enumerable.Range(0, Count).Select(_ => realm.Units.Create(Face)).ToList();
        wanted.ForEach(unit => unit.RaiseLevel(realm.Hero.Level));
        return wanted;
    }

    public static void Harden(Realm realm, Unit friend)
    {
        friend.LevelUpTo(realm.Hero.Level);
        friend.AddBaseAttack(StrengthPerLevel * friend.Level / 2);
    }
}
