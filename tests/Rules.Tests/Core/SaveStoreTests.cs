/*
 * Checks SaveStore against real files in a temporary folder, made for each test and deleted by
 * Dispose. Save writes through a new store and calls Finish, and most tests then read through
 * another store, so that they see what lies on disk and not what the writer remembers. Two kinds
 * of SaveFolder bring the trouble: UnreliableFolder throws after a set number of steps, and
 * HeldFolder refuses renames for a while. The tests rely on the names world.save,
 * world.save.backup, world.save.new and world.damaged-1 upward.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public sealed class SaveStoreTests : IDisposable
{
    private static readonly byte[] Key = [.. Enumerable.Range(0, 32).Select(i => (byte)i)];

    /// <summary>
    /// Offset of the format byte. A raised value here reads as a save from a newer game, while a
    /// change to another byte reads as damage.
    /// </summary>
    private const int FormatAt = 4;

    private readonly string path = Directory.CreateTempSubdirectory("mistvale-saves-").FullName;

    public void Dispose() => Directory.Delete(path, recursive: true);

    [Fact]
    public void APowerCutAtAnyStepLeavesTheOldSaveOrTheNewOne()
    {
        // The third save is cut after 0, 1, 2 and more steps until a run ends without a fault. So
        // each point where the write can break off is tried without knowing beforehand how many
        // there are.
        var steps = 0;
        for (var isThrough = false; !isThrough; steps++)
        {
            // Without this, a backup or a file set aside in the last round could hide a loss in
            // this one.
            Clear();
            Save("first");
            Save("second");

            var folder = new UnreliableFolder(path, steps);
            var store = new SaveStore(folder, Key, new NoLog());
            store.Write("third"u8.ToArray());
            store.Finish();
            isThrough = store.Fault is null;

            // Whatever was left behind, the next start reads it and goes on saving, also through a second cut.
            for (var next = 0; next < 6; next++)
            {
                // The cut now falls into the start or the reading, after 0 to 5 steps. Whether it
                // comes at all does not matter, only that the undisturbed read after it finds a
                // whole save.
                Breaks(() => new SaveStore(new UnreliableFolder(path, next), Key, new NoLog()).Read());
                var reading = new SaveStore(path, Key, new NoLog()).Read();
                // A write that was cut may already have put the new save in place, so both texts
                // will do then. After a finished write only the third will.
                Assert.Contains(Text(reading.Content), isThrough ? ["third"] : new[] { "second", "third" });
            }
        }

        // The loop raises steps once more after the run that got through, so a write of n steps
        // ends with n + 1. More than 4 therefore means at least four steps: three for writing a
        // file and one for something else, such as a rename.
        Assert.True(steps > 4, "The write has fewer steps than it should.");
    }

    [Fact]
    public void ASaveWithOneChangedByteIsSetAsideAndTheBackupOffered()
    {
        Save("first");
        Save("second");
        var whole = File.ReadAllBytes(Path.Combine(path, "world.save"));
        // Each round puts a changed copy in place again, because reading a damaged save moves it
        // away.
        for (var at = 0; at < whole.Length; at++)
        {
            var changed = whole.ToArray();
            changed[at] ^= 0x10;
            File.WriteAllBytes(Path.Combine(path, "world.save"), changed);

            var reading = new SaveStore(path, Key, new NoLog()).Read();

            // What seems to come from a newer game stays where a newer game would look for it.
            Assert.Null(reading.Content);
            Assert.Equal((at == FormatAt ? SaveCondition.FromNewerGame : SaveCondition.Damaged, true), (reading.Condition, reading.HasBackup));
            Assert.Equal(at == FormatAt, File.Exists(Path.Combine(path, "world.save")));
        }

        // Each damaged copy gets a name of its own, so none replaces an earlier one. The copy
        // changed at FormatAt was not moved, hence one fewer than there are bytes.
        Assert.Equal(whole.Length - 1, Directory.GetFiles(path, "world.damaged-*").Length);
        Assert.Equal("first", Text(new SaveStore(path, Key, new NoLog()).RestoreBackup().Content));
    }

    /// <summary>A scanner or a backup lets go after a moment. Until then the disk says so.</summary>
    [Fact]
    public void WhoeverReadsTheSaveForAMomentIsWaitedFor()
    {
        Save("first");
        // Counts refused renames: held-- > 0 holds for 3, 2 and 1, and the fourth try goes
        // through.
        var held = 3;
        var store = new SaveStore(new HeldFolder(path, () => held-- > 0), Key, new NoLog());
        store.Write("second"u8.ToArray());
        store.Finish();

        Assert.Null(store.Fault);
        Assert.Equal("second", Text(new SaveStore(path, Key, new NoLog()).Read().Content));
    }

    [Fact]
    public void ACutOrMissingSaveIsNeverTakenForANewGame()
    {
        Save("first");
        Save("second");
        File.WriteAllBytes(Path.Combine(path, "world.save"), []);
        Assert.True(new SaveStore(path, Key, new NoLog()).Read() is { Condition: SaveCondition.Damaged, HasBackup: true });

        // A broken backup is not offered, but the answer stays Damaged: Missing would look like a
        // new game.
        File.WriteAllBytes(Path.Combine(path, "world.save.backup"), [1, 2, 3]);
        Assert.True(new SaveStore(path, Key, new NoLog()).Read() is { Condition: SaveCondition.Damaged, HasBackup: false });
    }

    [Fact]
    public void RestoringKeepsTheNewerSaveAsTheBackup()
    {
        Save("first");
        var store = Save("second");

        // Restoring swaps the two. The first call brings back "first" and leaves "second" as the
        // backup, which the next call brings back in turn.
        Assert.Equal("first", Text(store.RestoreBackup().Content));
        Assert.Equal("second", Text(store.RestoreBackup().Content));
    }

    [Fact]
    public void ADeletedGameStaysDeleted()
    {
        Save("first");
        Save("second").Delete();

        // The backup has to go as well, or the reading would still offer it.
        Assert.Equal(new SaveReading(null, SaveCondition.Missing, false), new SaveStore(path, Key, new NoLog()).Read());
    }

    /// <summary>Somebody may want it back, if only in a newer game.</summary>
    [Fact]
    public void WhatCannotBeReadIsNeverSavedOver()
    {
        Save("first");
        Save("second");
        var file = Path.Combine(path, "world.save");
        var newer = File.ReadAllBytes(file);
        newer[FormatAt]++;
        File.WriteAllBytes(file, newer);

        // This save finds the newer file in its place and sets it aside unchanged as
        // world.damaged-1. The one after it makes "third" the backup as usual.
        Save("third");
        var store = Save("fourth");

        Assert.Equal(newer, File.ReadAllBytes(Path.Combine(path, "world.damaged-1")));
        Assert.Equal("fourth", Text(store.Read().Content));
        Assert.Equal("third", Text(store.RestoreBackup().Content));
    }

    /// <summary>A player who has been told need not hear it with every save.</summary>
    [Fact]
    public void AFullDiskIsToldOnceAndTheFirstSaveAfterItLiesThere()
    {
        var folder = new UnreliableFolder(path, 0) { Failure = () => new IOException("The disk is full.") };
        var store = new SaveStore(folder, Key, new NoLog());
        Write("first");
        // TakeFault hands a fault out once. Further failures in the same row give nothing new to
        // take, though Fault stays set until a save succeeds.
        Assert.Equal("The disk is full.", store.TakeFault()?.Message);
        Write("second");
        Assert.Null(store.TakeFault());
        Assert.NotNull(store.Fault);

        folder.Steps = 99;
        Write("third");
        Assert.Null(store.Fault);
        Assert.Equal("third", Text(new SaveStore(path, Key, new NoLog()).Read().Content));

        // The save before this one went through, so a new failure is news again and can be taken.
        folder.Steps = 0;
        Write("fourth");
        Assert.NotNull(store.TakeFault());

        void Write(string text)
        {
            store.Write(System.Text.Encoding.UTF8.GetBytes(text));
            store.Finish();
        }
    }

    /// <summary>Where nothing may be renamed or written, whatever is whole can still be played.</summary>
    [Theory]
    [InlineData("damaged")]
    [InlineData("half-swapped")]
    [InlineData("a folder")]
    public void AFolderThatRefusesEverythingIsStillRead(string what)
    {
        Save("first");
        Save("second");
        var save = Path.Combine(path, "world.save");
        // Either three meaningless bytes lie in the save's place, or the whole save still waits
        // under its .new name, or a folder has taken the name world.save.
        if (what == "half-swapped")
            File.Move(save, save + ".new");
        else
            File.Delete(save);
        if (what == "damaged")
            File.WriteAllBytes(save, [1, 2, 3]);
        if (what == "a folder")
            Directory.CreateDirectory(save);

        var refusing = new UnreliableFolder(path, 0) { Failure = () => new UnauthorizedAccessException("Not yours.") };
        var store = new SaveStore(refusing, Key, new NoLog());
        var reading = store.Read();
        // Only the half-swapped save is whole, and it must be read from where it lies, since it
        // cannot be renamed. In the other cases the content is null, which Text turns into "".
        Assert.Equal(what == "half-swapped" ? "second" : "", Text(reading.Content));
        Assert.Equal("first", Text(store.RestoreBackup().Content));
        Assert.False(store.Delete());

        // Once the folder gives way, the same store must put the restored save on disk, where a
        // new store finds it.
        refusing.Steps = 99;
        Assert.Equal("first", Text(store.RestoreBackup().Content));
        Assert.Equal("first", Text(new SaveStore(path, Key, new NoLog()).Read().Content));
    }

    private static string Text(byte[]? content) => System.Text.Encoding.UTF8.GetString(content ?? []);

    /// <summary>
    /// The cut arrives bare or as the inner exception of an AggregateException. Anything else is a
    /// real failure and passes through to the test.
    /// </summary>
    private static bool Breaks(Action action)
    {
        try
        {
            action();
            return false;
        }
        catch (Exception cut) when (cut is PowerCut or AggregateException { InnerException: PowerCut })
        {
            return true;
        }
    }

    private SaveStore Save(string text)
    {
        var store = new SaveStore(path, Key, new NoLog());
        store.Write(System.Text.Encoding.UTF8.GetBytes(text));
        store.Finish();
        return store;
    }

    private void Clear()
    {
        foreach (var file in Directory.GetFiles(path))
            File.Delete(file);
    }

    private sealed class PowerCut : Exception;

    private sealed class HeldFolder(string path, Func<bool> isHeld) : SaveFolder(path)
    {
        /// <summary>
        /// The HRESULT for Windows error 32. It needs unchecked because the value is too large for
        /// a positive int.
        /// </summary>
        private const int SharingViolation = unchecked((int)0x80070020);

        protected override void Move(string name, string newName)
        {
            if (isHeld())
                throw new IOException("Somebody reads it.", SharingViolation);

            base.Move(name, newName);
        }
    }

    /// <summary>Fails after so many steps; a write counts as three and breaks off at its start, its middle or its end.</summary>
    private sealed class UnreliableFolder(string path, int steps) : SaveFolder(path)
    {
        public int Steps { get; set; } = steps;

        public Func<Exception> Failure { get; init; } = () => new PowerCut();

        /// <summary>
        /// With one step left, half the content lies on disk when the second Step throws. With two
        /// left, all of it does, and the caller is still told that the write failed.
        /// </summary>
        public override void Write(string name, byte[] content)
        {
            Step();
            base.Write(name, content[..(content.Length / 2)]);
            Step();
            base.Write(name, content);
            Step();
        }

        protected override void Move(string name, string newName)
        {
            Step();
            base.Move(name, newName);
        }

        public override void Delete(string name)
        {
            Step();
            base.Delete(name);
        }

        private void Step()
        {
            // Steps goes on falling below zero after a failure, so each later step fails too until
            // a test sets it anew. Nothing gets done after a power cut.
            if (Steps-- <= 0)
                throw Failure();
        }
    }
}
