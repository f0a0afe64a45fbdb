using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Another player's hero with friends, at home: as long as he stands, the art of his faction is in force. What counts
/// in the end is how many of the own people are still on their feet.
/// </summary>
public sealed class ProfileDuelScript(BattleController battle, DuelProfile guest) : BattleScript(battle)
{
    private const int GuestsAtOnce = 4;
    private const int OwnAtOnce = 3;
    private const int RoundsToThink = 2;

    /// <summary>For each of the own people who still stands, when the guests are of middle strength and the hero is unhurt.</summary>
    private const int PointsPerHead = 4600;

    /// <summary>How much of their strength the others bring, and what beating them is worth.</summary>
    private static readonly (float Strength, float Worth)[] Grades = [(0.3f, 0.5f), (0.5f, 1), (1, 2.5f)];

    /// <summary>How people of the halls grow with each level, on the whole. Of his friends only the names travel.</summary>
    private static readonly CoreStats GrowthOfFriends = new(70, 7, 7, 7, 7);

    private readonly (float Strength, float Worth) grade = Grades[battle.Data.Difficulty];
    private int standing;
    private int score;

    public override bool HoldsClock => true;

    public override bool RemovesBeatenSides => false;

    public override bool IsDecided => Battle.CrowdSide.IsBeaten;

    public override bool EndsWithVictory => true;

    /// <summary>Two rounds to think again.</summary>
    public override bool ShutsBelongings => Battle.Round > RoundsToThink;

    public override string? Hint => Battle.HomeGround is null ? null : GroundWords;

    private string GroundWords => string.Format(
        DuelTexts.GuestGround,
        guest.Hero.DisplayName,
        FactionCatalogue.NameOf(guest.Hero.Faction!),
        HomeGround.ArtOf(guest.Hero.Faction));

    public override void OnSetUp(BattleData data)
    {
        standing = data.Teams[0].Count;
        data.Crowd.Add(Weakened(guest.Hero));
        var names = new GivenNamePool(new RandomSource(guest.Power));
        foreach (var id in guest.Friends)
        {
            var friend = Realm.Units.Create(id, guest.Hero.Faction);
            if (friend.Title is not null)
                friend.GivenName = names.Draw(friend.Gender);

            friend.Growth ??= GrowthOfFriends;
            while (friend.Power < guest.PowerOfFriend && friend.Level < GameConstants.MaxLevel)
                friend.LevelUpTo(friend.Level + 1);

            data.Crowd.Add(Weakened(friend));
        }
    }

    public override bool OnStart(BattleData data)
    {
        Battle.RemediesAllowed = false;
        Battle.HomeGround = new HomeGround(guest.Hero.Faction, Battle.CrowdSide.SideTag) { Cause = DuelTexts.TheGround };
        Realm.Dialogue.AddLine(null, GroundWords, () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        for (var i = 0; i < GuestsAtOnce; i++)
            Battle.CrowdSide.DeployUpTo(animate: true, GuestsAtOnce);
        for (var i = 0; i < OwnAtOnce; i++)
            Battle.HeroSide.DeployUpTo(animate: true, OwnAtOnce);
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.Unit == guest.Hero)
        {
            Battle.HomeGround = null;
            Battle.Log(string.Format(DuelTexts.GuestFell, guest.Hero.DisplayName));
        }
        else if (unit.Side == Battle.HeroSide)
        {
            standing = Math.Max(0, standing - 1);
            Battle.Log(string.Format(DuelTexts.StillStanding, standing));
        }
    }

    protected override void OnWon()
    {
        score = (int)(grade.Worth * PointsPerHead * standing * Battle.HeroUnit!.HpRatio);
        Realm.Messages.Broadcast(new ProfileDuelWon(score, Battle.Data.Difficulty));
    }

    protected override void TellVictory() =>
        Realm.Dialogue.AddLine(null, string.Format(DuelTexts.GuestBeaten, guest.Name, score));

    /// <summary>Whoever has won wants to see the list.</summary>
    public override void OnEnd()
    {
        if (Battle.IsWon)
            Realm.Messages.Broadcast(new ProfileDuelEnded());
    }

    private Unit Weakened(Unit unit)
    {
        unit.ScaleCoreStats(grade.Strength);
        unit.Masteries = unit.Masteries.Scaled(grade.Strength);
        foreach (var skill in unit.AllLearned)
            skill.Level = Math.Max(1, (int)(skill.Level * grade.Strength));

        return unit;
    }
}
