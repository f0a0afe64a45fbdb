/*
 * Tests the duel hall of a life: leaving a hero as sealed text in a folder, meeting guests read
 * from such texts, fighting them, and being paid in lots. The constructor builds a real
 * DuelService on a temporary folder and a life that uses it, and Dispose removes both client and
 * folder. Tests usually act on life.Duels, call Update, and then look at Guest, the stocks, the
 * files in the folder or what the scripted player has read. Texts from outside are made by
 * changing JSON and passing it through Seal and Receive.
 */
using System.Text.Json.Nodes;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Life;

/// <summary>Other players' heroes, and texts that say they are one.</summary>
public sealed class DuelHallTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-duels").FullName;
    private readonly ServiceClient client = new();
    private readonly ScriptedPlayer player = new();
    private readonly DuelService service;
    private readonly Playthrough life;

    public DuelHallTests()
    {
        service = new DuelService(client, Configuration.Load(), folder, new RandomSource(1));
        life = TestWorld.NewLife(host: new LifeHost
        {
            Catalogues = TestWorld.Catalogues,
            Prompts = player,
            Profile = new Profile { AccountId = "0123456789ab", PlayerName = "Larkspur" },
            Clock = new ServerClock(new HandTurnedTime()),
            Duels = service,
        });
        // Drops the talk a new life opens with, so that later listening hears what the test itself
        // brought about.
        life.Dialogue.Clear();
    }

    private Stocks Stocks => life.Progress.Stocks;

    public void Dispose()
    {
        client.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AHeroWhoWasLeftCanBeMet()
    {
        life.Hero.LearnSkill(TestWorld.Catalogues.Skills.MakeSkill(SkillId.HeronWaits, 5));
        var attack = life.Hero.Attack;
        life.Messages.Broadcast(new ProfileDuelWon(1200, Difficulty: 2));
        life.Duels.Update();
        // Which guest comes is left to chance, so up to 40 invitations are made until the hero
        // just left turns up. If he never does, the name in the first assertion below fails.
        for (var i = 0; i < 40 && life.Duels.Guest?.Name != "Larkspur"; i++)
            Invite();

        var guest = life.Duels.Guest!;
        Assert.Equal(("Larkspur", attack, 1200), (guest.Name, guest.Hero.Attack, life.Duels.GuestScore));
        // The hero was left as the player's own, yet as a guest he must not count as the hero, or
        // code that looks for IsHero would find two.
        Assert.False(guest.Hero.IsHero);
        Assert.True(guest.Hero.Knows(SkillId.HeronWaits));
    }

    [Fact]
    public void WhoeverKnowsNobodyMeetsHeroesOfHisOwnStrength()
    {
        var met = new List<DuelProfile>();
        for (var i = 0; i < 20; i++)
        {
            Invite();
            // In the first round met is empty and the left side is null, which no guest's name
            // equals. From then on it forbids the same name twice running.
            Assert.NotEqual(met.LastOrDefault()?.Name, life.Duels.Guest!.Name);
            met.Add(life.Duels.Guest);
        }

        Assert.All(met, guest => Assert.True(guest.Line != "" && guest.Hero.Inventory.Bag.Count > 0));
        var strongest = life.Catalogues.Guests.Max(guest => guest.Power);
        Assert.All(met, guest => Assert.True(guest.Power < strongest));
    }

    /// <summary>
    /// The hero is JSON held in a string inside the outer JSON, hence the doubled escapes. The
    /// cases go deeper step by step: no JSON at all, a hero that is a number, an unknown id, broken
    /// inner JSON, and a known id with a null among the skills.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Dry boots!")]
    [InlineData("{\"hero\": 7}")]
    [InlineData("{\"hero\": \"{\\\"id\\\": \\\"unit.somebody-else\\\"}\"}")]
    [InlineData("{\"hero\": \"{\\\"id\\\": [[[[\"}")]
    [InlineData("{\"hero\": \"{\\\"id\\\": \\\"unit.vey\\\", \\\"learned\\\": [null]}\"}")]
    public void ATextThatHoldsNoHeroChangesNothing(string text)
    {
        Assert.False(life.Duels.Receive(text));
        // Sealing the same text gets it past the envelope, so that the refusal has to come from
        // reading the contents.
        Assert.False(life.Duels.Receive(service.Seal(text)));
        Assert.False(life.Duels.Receive(new string('a', 3_000_000)));
        Assert.Null(life.Duels.Guest);
    }

    [Fact]
    public void NobodyIsStrongerThanPlayAllows()
    {
        // Each entry breaks a limit, and the assertions name what is left of it: 500 letters
        // become 16, rank 900 becomes 5, level 9999 becomes 120, and the made-up faction and
        // portrait give way to Outcasts and the unit's own id.
        var hero = new JsonObject
        {
            ["id"] = "unit.vey",
            ["givenName"] = new string('x', 500),
            ["faction"] = "faction.of-my-own",
            ["portrait"] = "../../secret",
            ["rank"] = 900,
            ["level"] = 9999,
            ["stats"] = new JsonArray(int.MaxValue, int.MaxValue, int.MaxValue, -5, 1),
            ["ratings"] = new JsonArray(int.MaxValue, int.MaxValue, 5000, 5000, int.MaxValue, int.MaxValue),
            ["learned"] = new JsonArray(new JsonObject { ["id"] = "skill.of-doom", ["level"] = 5 }, new JsonObject { ["id"] = "skill.heron-waits", ["level"] = 500 }),
        };
        // The control characters vanish from the name, a power that is no number counts as 0, and
        // of the roster only the known unit remains.
        var text = new JsonObject { ["name"] = "A\u0007\nB", ["hero"] = hero.ToJsonString(), ["roster"] = "[\"unit.borrack\", \"unit.x\", 5]", ["power"] = "much" };
        Assert.True(life.Duels.Receive(service.Seal(text.ToJsonString())));

        var guest = life.Duels.Guest!;
        Assert.Equal(("AB", 0), (guest.Name, guest.Power));
        Assert.Equal(["unit.borrack"], guest.Friends);
        Assert.InRange(guest.Hero.Attack, 0, 15000);
        Assert.InRange(guest.Hero.MaxHp, 1, 300000);
        Assert.Equal((16, 5, 120), (guest.Hero.GivenName!.Length, guest.Hero.Rank, guest.Hero.Level));
        Assert.Equal((FactionIds.Outcasts, "unit.vey"), (guest.Hero.Faction, guest.Hero.Portrait));
        // Single also proves that the unknown skill was dropped, since two were sent.
        Assert.InRange(Assert.Single(guest.Hero.AllLearned).Level, 1, 15);
    }

    [Fact]
    public void ADuelIsCountedByWhoIsLeftAndPaidOnceADay()
    {
        life.Hero.SetCoreStats(new CoreStats(1000000, 1000, 1000, 1000, 1000));
        // The hero meets his own likeness, so the test needs no second player.
        life.Duels.Receive(life.Duels.WriteOwn());
        var guestAttack = life.Duels.Guest!.Hero.Attack;
        life.Duels.Fight(difficulty: 2);
        player.Listen(life.Dialogue);
        for (var step = 0; step < 9000 && !life.Battle.HasEnded; step++)
        {
            // Fells everybody but the player's hero before each step, his friends included, so
            // that he alone is left standing. The guest falls too, because his copy does not carry
            // IsHero.
            foreach (var foe in life.Battle.Units.Where(unit => !unit.IsHero))
                foe.Unit.Hp = 0;

            life.Battle.Step();
            if (life.Battle.AwaitsCommand)
                life.Battle.HeroUnit!.SkipTurn();

            player.Listen(life.Dialogue);
        }

        Assert.True(life.Duels.IsReached(0));
        Assert.False(life.Duels.IsReached(1));
        // Felling the guest in battle must leave the profile he was made from as it was.
        Assert.Equal(guestAttack, life.Duels.Guest.Hero.Attack);
        Assert.False(life.IsClockHeld);

        // Only the victory is thanked, and only one hero of this life is left here however often he is.
        var lots = Stocks.Lots;
        life.Duels.Update();
        life.Duels.Claim(0);
        life.Duels.Claim(0);
        life.Duels.Claim(1);
        life.Messages.Broadcast(new ProfileDuelWon(1, Difficulty: 2));
        life.Duels.Update();
        // Three lots in all: the repeated claim of reward 0 and the claim of reward 1, which was
        // not reached, must not raise the sum.
        Assert.Equal(lots + 2 + 1, Stocks.Lots);
        Assert.Single(Directory.GetFiles(folder));
    }

    /// <summary>The answer comes with the last blow.</summary>
    [Fact]
    public void TheThanksForAVictoryHoldNothingUp()
    {
        var read = player.Read.Count;
        life.Messages.Broadcast(new ProfileDuelWon(1200, Difficulty: 2));
        life.Duels.Update();
        // Nothing new may be read out at once; the news waits in Untold instead.
        Assert.Equal(read, player.Read.Count);
        Assert.Contains(life.Progress.Untold, news => news.Text.StartsWith("Your hero is left here", StringComparison.Ordinal));
    }

    [Fact]
    public void WhoeverMeetsHimselfMeetsFriendsLikeHisOwn()
    {
        life.Hero.LevelUpTo(60);
        life.Hero.Rank = 3;
        var friends = new Companions(life);
        // One place is kept free for the junior added below. The candidates are copied first,
        // because toggling could change the list while it is walked.
        foreach (var member in friends.Candidates.Take(friends.Places - 1).ToArray())
            friends.Toggle(member);

        friends.AddJunior();
        life.Duels.Receive(life.Duels.WriteOwn());
        var told = life.Duels.Guest!.Strength;
        life.Duels.Fight(difficulty: 2);
        var own = life.Battle.Data.Teams[0].Sum(unit => unit.Power);
        // The strength told before the duel may differ by a twentieth from the power of the
        // player's own team, and the crowd that really appears by a tenth.
        Assert.InRange(told, own * 0.95, own * 1.05);
        Assert.InRange(life.Battle.Data.Crowd.Sum(unit => unit.Power), own * 0.9, own * 1.1);
    }

    /// <summary>As many as will may stay with him, and ten come along.</summary>
    [Fact]
    public void AFoundersFriendsAreNoStrongerForBeingFewer()
    {
        life.Factions.EnsureFaction(FactionIds.Founded);
        life.Factions.TransferMember(life.Hero, FactionIds.Founded);
        foreach (var guest in life.Factions.MembersOf(FactionIds.AshenReed).ToArray())
            life.Factions.TransferMember(guest, FactionIds.Founded);

        var friends = new Companions(life);
        foreach (var guest in friends.Candidates.ToArray())
            friends.Toggle(guest);

        life.Duels.Receive(life.Duels.WriteOwn());
        // The average is taken over all places filled, although the text names fewer friends.
        // PowerOfFriend has to match it, or a large following would be judged by the few who are
        // named.
        var each = friends.PowerWith([]) / friends.PlacesTaken;
        Assert.True(friends.PlacesTaken > life.Duels.Guest!.Friends.Count);
        Assert.InRange(life.Duels.Guest.PowerOfFriend, each * 0.95, each * 1.05);
    }

    [Fact]
    public void LeavingAHeroWithoutAFightPaysNothing()
    {
        var lots = Stocks.Lots;
        life.Duels.LeaveHero();
        life.Duels.Update();
        Assert.Equal((lots, 1), (Stocks.Lots, Directory.GetFiles(folder).Length));
    }

    [Fact]
    public void AFolderThatCannotBeReadIsToldAndNothingElse()
    {
        // A plain file in place of the folder makes reading and writing there fail.
        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "no folder at all");
        life.Duels.LeaveHero();
        life.Duels.Update();
        Assert.StartsWith("The house where heroes are left is locked.", player.Read[^1]);

        Invite();
        Assert.NotNull(life.Duels.Guest);
        // Dispose deletes a folder at this path and would throw if it found the file.
        File.Delete(folder);
        Directory.CreateDirectory(folder);
    }

    /// <summary>Whatever stands in a text from outside, it is refused or it can be fought.</summary>
    [Fact]
    public void NoTextEndsTheGame()
    {
        var whole = JsonNode.Parse(service.Open(life.Duels.WriteOwn())!)!.AsObject();
        var hero = whole["hero"]!.GetValue<string>();
        var entries = JsonNode.Parse(hero)!.AsObject().Select(entry => entry.Key).ToList();
        foreach (var entry in entries)
        {
            // Puts nine wrong values into each entry in turn. The hero is parsed afresh every
            // time, so just one entry is spoilt at once. Receive may refuse the text, but an
            // exception fails the test.
            foreach (var spoilt in (string[])["null", "[null]", "-1", "\"soup\"", "[]", "{}", "1e99", "[{\"id\":null,\"level\":-5}]", "{\"bag\":[null,{\"id\":\"item.fog-cloak\",\"count\":100000}]}"])
            {
                var changed = JsonNode.Parse(hero)!.AsObject();
                changed[entry] = JsonNode.Parse(spoilt);
                whole["hero"] = changed.ToJsonString();
                if (!life.Duels.Receive(service.Seal(whole.ToJsonString())))
                    continue;

                var guest = life.Duels.Guest!.Hero;
                // An overflow in the sum would show as a negative power.
                Assert.InRange(guest.Power, 0, int.MaxValue);
                Assert.All(guest.Inventory.Bag, item => Assert.InRange(item.Count, 1, 50));
            }
        }
    }

    [Fact]
    public void ADrawCostsALotAndGivesSixteenPages()
    {
        // Adds whatever brings the stock to exactly one lot, so the first draw can be paid and the
        // second cannot.
        Stocks.Add(Stock.Lots, 1 - Stocks.Lots);
        life.Duels.DrawPages();
        var drawn = player.Read[^1].Split('\n');
        Assert.InRange(drawn.Length, 1, 8);
        // Each line ends in a number after its last space, and these must add up to sixteen. Equal
        // pages can share a line, so there may be fewer lines than pages.
        Assert.Equal(16, drawn.Sum(line => int.Parse(line.Split(' ')[^1])));

        life.Duels.DrawPages();
        Assert.Equal(0, Stocks.Lots);
        Assert.StartsWith("A draw costs", player.Read[^1]);
    }

    private void Invite()
    {
        life.Duels.Invite();
        life.Duels.Update();
    }
}
