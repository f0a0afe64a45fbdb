/*
 * Draws a score and its played sound as one picture and saves it as a PNG in a screenshots folder
 * beside the assets. X and Y turn beats and pitches into pixels, and the layers go down from back
 * to front: themes, section lines, notes, then a strip of loudness at the foot. One paint is
 * shared, and Box leaves its colour behind for whatever is drawn next.
 */
using Mistvale.Core;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A piece to look at: who plays which note when, the theme in yellow, and below how loud that is.</summary>
internal static class PieceSheet
{
    private const float Width = 1600;
    private const float Left = 40;
    private const float Top = 60;
    private const float Height = 430;
    private const float Foot = 140;

    /// <summary>
    /// One ink a voice, taken by its place in the score, so a score can have at most six voices.
    /// </summary>
    private static readonly SKColor[] Inks =
        [.. new[] { "#A93226", "#35607A", "#4E7F6A", "#B8892F", "#6B3A75", "#2A2522" }.Select(ink => SKColor.Parse(ink))];

    public static void Make(Score score, Stereo piece, Listener listener)
    {
        using var sheet = new SKBitmap((int)Width, (int)(Top + Height + Foot));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 15);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear(SKColor.Parse("#F7EFDD"));

        var pitches = score.Voices.Where(voice => voice.Instrument != "drum").SelectMany(voice => voice.Notes).Select(note => note.Pitch).ToArray();
        // The margins keep notes off the edges and the span at five or more, so Y never divides by
        // zero. A score without pitched notes throws here.
        var (low, high) = (pitches.Min() - 3, pitches.Max() + 2);
        float X(double beat) => Left + ((float)(beat / (score.Bars * score.Beats)) * (Width - (2 * Left)));
        float Y(int pitch) => Top + Height - ((pitch - low) / (float)(high - low) * Height);

        foreach (var theme in listener.Themes())
            Box(X(theme.Start), Top, X(theme.End) - X(theme.Start), Height, SKColor.Parse("#E2B13C").WithAlpha(70));

        foreach (var (bar, section) in score.Plan)
        {
            Box(X(bar * score.Beats), Top - 20, 1.5f, Height + Foot, SKColors.Gray);
            canvas.DrawText(section.Name, X(bar * score.Beats) + 5, Top - 6, SKTextAlign.Left, font, paint);
        }

        foreach (var (i, voice) in score.Voices.Index())
        {
            foreach (var note in voice.Notes)
            {
                // Full ink down to about -0.8 dB, then paler: -9 gives .49, and from -12 downwards
                // it stays at .3.
                var ink = Inks[i].WithAlpha((byte)(255 * Math.Clamp(1.05 + (note.Loudness / 16), .3, 1)));
                if (voice.Instrument == "drum")
                    Box(X(note.Start), Top + Height - (note.Pitch * 7), 4, 6, ink);
                else
                    Box(X(note.Start), Y(note.Pitch) - 4, Math.Max(3, X(note.End) - X(note.Start) - 1.5f), 8, ink);
            }

            paint.Color = Inks[i];
            canvas.DrawText(voice.Name, Left + (i * 130), 22, SKTextAlign.Left, font, paint);
        }

        var loudness = Ear.Loudness(piece);
        var moments = Ear.Moments(piece, .5);
        for (var i = 0; i < moments.Length; i++)
        {
            // A moment 26 dB or more under the piece's loudness has no height, and one 8 dB over
            // it fills the strip; at the loudness itself it is 26 / 34 of 120, about 92 pixels.
            var tall = (float)Math.Clamp((Ear.Decibels(moments[i]) - loudness + 26) / 34, 0, 1) * (Foot - 20);
            Box(Left + (i * (Width - (2 * Left)) / moments.Length), Top + Height + Foot - tall, (Width - (2 * Left)) / moments.Length, tall, SKColor.Parse("#5E8F7B"));
        }

        var folder = Path.Combine(Path.GetDirectoryName(AssetFolder.Path)!, "screenshots", "artist");
        Directory.CreateDirectory(folder);
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(folder, $"music-{score.Name}.png"), data.ToArray());

        void Box(float x, float y, float width, float height, SKColor ink)
        {
            paint.Color = ink;
            canvas.DrawRect(x, y, width, height, paint);
        }
    }
}
