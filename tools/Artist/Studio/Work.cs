namespace Mistvale.Artist;

/// <summary>Something to be made: a picture or a sound, and the file that it goes to, named from the assets folder.</summary>
internal abstract record Work(string File)
{
    /// <summary>The finished files: the work itself and any smaller copies of it.</summary>
    public abstract IEnumerable<(string File, byte[] Content)> Make();

    /// <summary>Every file that <see cref="Make"/> will give.</summary>
    public virtual IEnumerable<string> Files => [File];

    protected int Seed => SeedOf(Path.GetFileNameWithoutExtension(File));

    /// <summary>The same for the same name on every machine.</summary>
    public static int SeedOf(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)(hash & 0x7FFFFFFF);
    }
}
