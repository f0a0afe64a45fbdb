namespace Mistvale.Artist;

/// <summary>A piece of music, played from its score.</summary>
internal sealed record Piece(string Name) : Work($"music/{Name}.opus")
{
    private const string Scores = "Scores.";

    /// <summary>The shortest first: whoever wants to know whether the band plays the same twice hears it twice.</summary>
    public static IEnumerable<Piece> Works =>
        from resource in typeof(Piece).Assembly.GetManifestResourceNames()
        where resource.StartsWith(Scores, StringComparison.Ordinal)
        let piece = new Piece(resource[Scores.Length..])
        orderby piece.Read().Seconds
        select piece;

    public Score Read()
    {
        using var reader = new StreamReader(typeof(Piece).Assembly.GetManifestResourceStream(Scores + Name)!);
        return Score.Read(Name, reader.ReadToEnd().Split('\n'));
    }

    /// <summary>Draws the piece, and tells what an ear would notice.</summary>
    public string Show()
    {
        var score = Read();
        var sound = Band.Play(score);
        var listener = new Listener(score, sound);
        PieceSheet.Make(score, sound, listener);
        return listener.Tell();
    }

    public override IEnumerable<(string File, byte[] Content)> Make()
    {
        var score = Read();
        yield return (File, OpusFile.Write(Band.Play(score), [.. score.Plan.Select(part => (score.SecondsAt(part.Bar * score.Beats), part.Section.Name))]));
    }
}
