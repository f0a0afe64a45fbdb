/*
 * Checks the reading of music on a real piece from the assets folder, which is loaded once and
 * shared by the tests. Read draws samples from a MusicStream and keeps those of the left side.
 * Loudness is the root of the mean square, and Difference is the same for the gap between two
 * sounds, so the limits can be given as fractions of the piece's own loudness.
 */
namespace Mistvale.Tests;

public class MusicTests
{
    // One bar of the piece is quiet; the rest is loud enough to tell one place from another.
    private static readonly MusicFile Won = MusicFile.Read(Path.Combine(ProjectFolder(), "assets", "music", "won.opus"));

    [Fact]
    public void APieceGoesRoundWithoutASeam()
    {
        var rounds = Read(new(Won, 0, endless: true), Won.Length * 2);

        Assert.True(Loudness(rounds) > 50);
        Assert.True(Difference(rounds[..Won.Length], rounds[Won.Length..]) < Loudness(rounds) / 100);
        // The step from the last sample of one round to the first of the next has to be small, or
        // it would be heard as a click.
        Assert.True(Math.Abs(rounds[Won.Length] - rounds[Won.Length - 1]) < Loudness(rounds) / 4);
    }

    [Fact]
    public void WhoeverBeginsInTheMiddleHearsWhatBelongsThere()
    {
        const int Middle = 100_003;
        var whole = Read(new(Won, 0, endless: false), Won.Length);
        // A single round is a full length wherever it begins. Started at Middle, it runs to the
        // end of the piece and goes on from its beginning, so its last Middle samples are cut off
        // before the comparison.
        var fromTheMiddle = Read(new(Won, Middle, endless: false), Won.Length);

        Assert.True(Difference(whole[Middle..], fromTheMiddle[..^Middle]) < Loudness(whole) / 20);
    }

    [Fact]
    public void OneRoundIsAsLongAsThePiece()
    {
        var stream = new MusicStream(Won, 5, endless: false);

        // Length counts the samples of one side, and Read returns those of both. The buffer has
        // room for 1000 more on each side, which must stay unused.
        Assert.Equal(Won.Length * 2, stream.Read(new short[(Won.Length + 1000) * 2]));
        Assert.Equal(0, stream.Read(new short[10]));
    }

    [Fact]
    public void TheLastNotesOfAFightEndInSilence()
    {
        const int Moment = MusicFile.Rate / 20;
        var once = Read(new(Won, 0, endless: false), Won.Length);

        // Compares the last twentieth of a second with the whole.
        Assert.True(Loudness(once[^Moment..]) < Loudness(once) / 50);
    }

    /// <summary>
    /// Nothing at all, too few bytes, and the signature of an Ogg page with hardly anything behind
    /// it.
    /// </summary>
    [Theory]
    [InlineData(new byte[0])]
    [InlineData(new byte[] { 1, 2, 3 })]
    [InlineData(new byte[] { (byte)'O', (byte)'g', (byte)'g', (byte)'S', 0, 0 })]
    public void WhatIsNoMusicIsToldApart(byte[] content)
    {
        var path = Path.GetTempFileName();
        File.WriteAllBytes(path, content);

        Assert.Throws<InvalidDataException>(() => MusicFile.Read(path));
        File.Delete(path);
    }

    /// <summary>The left side.</summary>
    private static short[] Read(MusicStream stream, int length)
    {
        var samples = new short[length * 2];
        // The count is checked because a short read would leave zeros at the end and pass for
        // silence.
        Assert.Equal(samples.Length, stream.Read(samples));
        return [.. samples.Where((_, i) => i % 2 == 0)];
    }

    private static double Loudness(short[] sound) => Math.Sqrt(sound.Average(sample => (double)sample * sample));

    private static double Difference(short[] one, short[] other) => Math.Sqrt(one.Zip(other, (a, b) => Math.Pow(a - b, 2)).Average());

    private static string ProjectFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "assets")))
            folder = folder.Parent!;

        return folder.FullName;
    }
}
