/*
 * Checks that a world survives being written and read again, and that a damaged or older save
 * costs as little as possible. Most tests change the peopled life, write it, perhaps edit the
 * JSON, and compare what Read brings back. Two of them complement each other: the first compares
 * two saves, which can't show a value that was never written, while the second compares the
 * objects. For that one, ChangeAll and Change move values away from their defaults by reflection,
 * and Describe turns the result into text.
 */
using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Life;

public class WorldSaveTests
{
    private readonly Playthrough life = TestWorld.Peopled();

    /// <summary>Also what is owed, for whoever gives away his last purse of jade may be short of some; and the road on which he was waylaid.</summary>
    [Fact]
    public void ASavedWorldReadsBackAsItWas()
    {
        life.Progress.Stocks.Add(Stock.Jade, -19);
        life.Progress.IsBeforeFight = true;
        life.Map.Traveller.PlaceAt(life.Map.RoadPoints.First());
        var saved = life.Write();

        // Writing what was read must give the same bytes. They are compared as text so that a
        // failure shows where they part.
        Assert.Equal(Encoding.UTF8.GetString(saved), Encoding.UTF8.GetString(Read(saved).Write()));
    }

    /// <summary>Whoever adds a value to the progress and forgets to save it hears of it here.</summary>
    [Fact]
    public void EveryValueOfTheProgressIsSaved()
    {
        // These are set first because the loop below hands each part that isn't plain to
        // ChangeAll, which can't take null.
        life.Progress.LostFight = new LostFight { Herbs = 5 };
        life.Progress.Naming = new Naming { ChildId = "unit.vey-child-1", Names = ["Dew", "Gate"] };
        life.Progress.Contests.TaleGift = new TaleGift { Tale = Tales.TwoLamps, Difficulty = 2, HasLearnt = true };
        foreach (var part in typeof(SaveData).GetProperties().Where(property => property.Name != nameof(SaveData.Hero)))
        {
            // Plain values of the progress are changed directly. For the other parts the change
            // goes one level down, to their own plain values and lists of strings.
            if (part.CanWrite && IsPlain(part.PropertyType))
                Change(life.Progress, part);
            else
                ChangeAll(part.GetValue(life.Progress)!);
        }

        life.Progress.Party.Team = new Team();
        ChangeAll(life.Progress.Party.Team);
        life.Progress.Party.Team.Label = "";
        life.Progress.Tasks.Goals[0].State = (GoalState)2;
        // ChangeAll doesn't fill lists or dictionaries of objects, so they get entries by hand.
        // The errand comes from the catalogue because the reader leaves out tasks with unknown
        // ids.
        life.Progress.Tasks.Active.Add(new GameEvent { Id = TestWorld.Catalogues.Events.Errands[0] });
        life.Progress.Map.Places["site.soup"] = new PlaceState { Id = "site.soup", Owner = FactionIds.SaffronHive };
        life.Progress.Gear.Pieces.Add(GearFactory.Roll(2, life.Random));
        life.Tell(new News("Somebody has moved the mountain.") { Badge = NoticeSlot.Friends, Place = "site.soup", IsAlarm = true });

        var again = Read(life.Write()).Progress;

        Assert.Equal(Describe(life.Progress), Describe(again));
    }

    [Fact]
    public void ABadEntryCostsNobodyButItself()
    {
        // The first text has no closing quote, so longer ids that begin the same way are renamed
        // too. The second puts a word where a number belongs.
        var saved = Encoding.UTF8.GetString(life.Write())
            .Replace("\"unit.borrack", "\"unit.nobody-ever", StringComparison.Ordinal)
            .Replace("\"relation\":100", "\"relation\":\"soup\"", StringComparison.Ordinal);

        var again = Read(Encoding.UTF8.GetBytes(saved));

        // Summed over the halls, so that a loss beyond the bad entries would show.
        Assert.InRange(again.Factions.Factions.Sum(faction => faction.Members.Count), 100, 104);
    }

    /// <summary>The day somebody changes how a thing is kept, older saves lose that thing and nothing else.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("null")]
    [InlineData("\"soup\"")]
    [InlineData("[[7]]")]
    [InlineData("{\"victory\":7,\"team\":[]}")]
    public void NoPartIsSoDearThatALifeIsRefusedForIt(string? spoilt)
    {
        // The 7 is a mark: it has to come back from each save, except when the stocks themselves
        // are spoilt and start again at 0.
        life.Progress.Stocks.Add(Stock.Merit, 7);
        life.Progress.Party.Team = new Team();
        // The names come from a real save, so a part added later is tested without a change here.
        // The count below guards against a loop over next to nothing.
        var parts = JsonNode.Parse(life.Write())!.AsObject().Select(part => part.Key).Where(name => name is not ("hero" or "version" or "owner")).ToList();
        Assert.True(parts.Count > 20);
        foreach (var part in parts)
        {
            var saved = JsonNode.Parse(life.Write())!.AsObject();
            // Removed in each case, so that without a replacement the part is missing altogether,
            // which is not the same as being there as null.
            saved.Remove(part);
            if (spoilt is not null)
                saved[part] = JsonNode.Parse(spoilt);

            var again = Read(Encoding.UTF8.GetBytes(saved.ToJsonString()));
            Assert.Equal((life.Hero.Id, part == "stocks" ? 0 : 7), (again.Hero.Id, again.Progress.Stocks.Merit));
            // What was rescued has to be fit for saving and loading once more.
            Read(again.Write());
        }
    }

    [Fact]
    public void ATaskThatNobodyKnowsIsLeftOut()
    {
        // A known errand goes in beside the unknown one, so the test can tell leaving out one
        // entry from dropping the list.
        life.Progress.Tasks.Active.AddRange([new GameEvent { Id = "task.of-tomorrow" }, new GameEvent { Id = TestWorld.Catalogues.Events.Errands[0] }]);
        life.Progress.Tasks.Commissions["job.of-tomorrow"] = new GameEvent { Id = "job.of-tomorrow", IsCommission = true };

        var tasks = Read(life.Write()).Progress.Tasks;

        Assert.Equal(TestWorld.Catalogues.Events.Errands[0], Assert.Single(tasks.Active).Id);
        Assert.Empty(tasks.Commissions);
    }

    /// <summary>Whoever has learnt it keeps it.</summary>
    [Fact]
    public void WhatNobodyTeachesAnyMoreIsOnNoShelfOfAnOlderSave()
    {
        life.Factions.Factions[0].Library.Add(SkillId.LightFingers);
        life.Hero.LearnSkill(TestWorld.Catalogues.Skills.MakeSkill(SkillId.LightFingers));

        var again = Read(life.Write());

        Assert.DoesNotContain(SkillId.LightFingers, again.Factions.Factions[0].Library);
        Assert.True(again.Hero.Knows(SkillId.LightFingers));
    }

    /// <summary>Earlier builds wrote less beside it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatNobodyHadReadYetIsStillTheSameNews(bool isOlderSave)
    {
        var news = new News("You may rise.");
        life.Tell(news);
        var saved = JsonNode.Parse(life.Write())!.AsObject();
        if (isOlderSave)
            saved["untold"] = new JsonArray(new JsonObject { ["text"] = news.Text });

        var again = Read(Encoding.UTF8.GetBytes(saved.ToJsonString()));
        // The news has to be still untold after this call. Contains compares by equality, so the
        // older entry, which has just a text, must read back equal to the news first told.
        again.Map.TellOfNewHolders();

        Assert.Contains(news, again.Progress.Untold);
    }

    /// <summary>It was kept when he rose above his equals, and a step of the story can't be dropped.</summary>
    [Fact]
    public void AStepThatCanNotBeDoneHoldsNobodyUpInAnOlderSave()
    {
        life.Progress.Milestones.OpeningStoryPending = false;
        life.Hero.Rank = GameConstants.TopRank;
        // Puts a step that asks for duties beside the top rank. After loading and beginning the
        // story, the step must have given way to the return home.
        life.Events.AddEvent(new GameEvent { Id = EventIds.HouseDuties, Count = 1 });

        var again = Read(life.Write());
        again.BeginStory();

        Assert.True(again.Events.StoryEvent!.IsReturnHome);
    }

    private static Playthrough Read(byte[] saved)
    {
        using var document = JsonDocument.Parse(saved);
        return new WorldReader(TestWorld.Host(), document.RootElement).Read();
    }

    /// <summary>
    /// Holds for a nullable number or flag, but not for a nullable enum, whose inner type is no
    /// primitive.
    /// </summary>
    private static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || (Nullable.GetUnderlyingType(type) is { } inner && inner.IsPrimitive);

    private static void ChangeAll(object part)
    {
        // Indexers are passed over because they can't be read without an index. A list of strings
        // gets the name of its property as a new entry.
        foreach (var property in part.GetType().GetProperties().Where(property => property.GetIndexParameters().Length == 0))
        {
            if (property.SetMethod is { IsPublic: true } && IsPlain(property.PropertyType))
                Change(part, property);
            else if (property.GetValue(part) is List<string> texts)
                texts.Add(property.Name);
        }
    }

    /// <summary>
    /// A number 3 becomes 10, a flag flips, an enum takes the value 1. Text becomes the name of its
    /// own property, so two values swapped on the way would be noticed.
    /// </summary>
    private static void Change(object part, PropertyInfo property) => property.SetValue(part, property.GetValue(part) switch
    {
        bool flag => !flag,
        int number => number + 7,
        long number => number + 7,
        Enum => Enum.ToObject(property.PropertyType, 1),
        _ => property.Name,
    });

    /// <summary>
    /// Plain values come first because a string is also a sequence and would be taken apart into
    /// letters. Below depth 6 a value is shown by its own ToString, which keeps objects that refer
    /// to each other from running on for ever.
    /// </summary>
    private static string Describe(object? value, int depth = 0)
    {
        if (value is null || IsPlain(value.GetType()) || depth > 6)
            return $"{value}";
        if (value is IEnumerable entries)
            return $"[{string.Join(", ", entries.Cast<object>().Select(entry => Describe(entry, depth + 1)))}]";

        var properties = value.GetType().GetProperties()
            .Where(property => property.GetIndexParameters().Length == 0 && property.SetMethod is not null)
            .Where(property => property.Name != nameof(SaveData.Hero));
        return $"{{{string.Join("; ", properties.Select(property => $"{property.Name}: {Describe(property.GetValue(value), depth + 1)}"))}}}\n";
    }
}
