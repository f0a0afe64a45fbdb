using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;

namespace Mistvale.Engine;

/// <summary>
/// The pictures by id. They are read beside the main thread, so a picture may appear a moment late but never holds up a frame.
/// </summary>
public sealed class PictureStore
{
    private static readonly TimeSpan Overture = TimeSpan.FromSeconds(.5);

    // What the graphics device is handed at most, in pixels: little enough for a common frame not to notice. Where frames take
    // longer there are fewer of them, and a land must not take many times as long to come.
    private const int PixelsPerFrame = 1 << 20;
    private const int PixelsPerSecond = 60 * PixelsPerFrame;
    private const double LongestFrame = .25;

    private readonly string? folder;
    private readonly Action<string> log;
    private readonly long mostBytes;
    private readonly Dictionary<string, Entry> entries = [];
    private readonly ConcurrentQueue<Entry> decoded = new();
    private readonly SemaphoreSlim readers = new(Math.Max(1, Environment.ProcessorCount / 2));
    private volatile int reading;
    private Entry? uploading;
    private long bytes;
    private long frame;
    private long lastUpload = Stopwatch.GetTimestamp();

    /// <param name="folder">Where the pictures lie; without it all are plain.</param>
    /// <param name="log">Hears of each that is missing.</param>
    /// <param name="mostBytes">What may lie on the graphics device. Beyond it, whatever was seen longest ago goes.</param>
    public PictureStore(string? folder = null, Action<string>? log = null, long mostBytes = 150 << 20)
    {
        this.mostBytes = mostBytes;
        this.folder = folder;
        this.log = log ?? (_ => { });
    }

    /// <summary>Whether something that was asked for is still on its way.</summary>
    public bool IsBusy => reading > 0 || uploading is not null || !decoded.IsEmpty;

    /// <summary>Starts to read pictures that will soon be shown. Until then others are forgotten before them.</summary>
    public void Prepare(params ReadOnlySpan<string> ids)
    {
        foreach (var id in ids)
            Request(id).LastSeen = frame;
    }

    /// <summary>Whether there is no such picture, or none that can be read. It was logged.</summary>
    public bool IsMissing(string id) => Request(id).State == State.Missing;

    /// <summary>Whether there is nothing more to wait for: it can be shown, or never will be. Asking for it has it read.</summary>
    public bool IsSettled(string id)
    {
        // Whoever waits for a picture can't have drawn it yet, and it must not be forgotten meanwhile.
        var entry = Request(id);
        entry.LastSeen = frame;
        return entry.State is State.Ready or State.Missing;
    }

    /// <summary>The first if it can be had already, or at all; else the second, which shows the same and is small.</summary>
    public string BestOf(string fine, string small) => IsSettled(fine) && !IsMissing(fine) ? fine : small;

    /// <summary>Its natural size in canvas units. Asks the file's head alone.</summary>
    public Vector2 SizeOf(string id)
    {
        var entry = Get(id);
        return entry.Size ??= ReadSize(entry) / Painter.PicturePixels;
    }

    /// <summary>Whether something of it is drawn there, and not only air. Nothing is before it has been read.</summary>
    /// <param name="place">From 0 to 1, across and down.</param>
    public bool IsDrawnAt(string id, Vector2 place) => Request(id).Shape?.Covers(place) == true;

    /// <summary>Seconds may pass until it is there.</summary>
    internal Texture2D? Find(string id)
    {
        var entry = Request(id);
        entry.LastSeen = frame;
        return entry.State == State.Ready ? entry.Texture : null;
    }

    /// <summary>Hands what was read to the graphics device, a little in each frame. Without one it only takes its room.</summary>
    internal void Upload(GraphicsDevice? device)
    {
        var seconds = Math.Min(Stopwatch.GetElapsedTime(lastUpload).TotalSeconds, LongestFrame);
        lastUpload = Stopwatch.GetTimestamp();
        var budget = Math.Max(PixelsPerFrame, (int)(seconds * PixelsPerSecond));
        if (frame++ == 0)
        {
            // Before the curtain rises there is no frame to hold up, and it should rise on a whole scene.
            SpinWait.SpinUntil(() => reading == 0, Overture);
            budget = int.MaxValue;
        }

        while (budget > 0 && (uploading is not null || decoded.TryDequeue(out uploading)))
        {
            if (uploading.Upload(device, ref budget))
            {
                bytes += uploading.Bytes;
                uploading = null;
            }
        }

        if (bytes > mostBytes)
            ForgetUnseen();
    }

    private Entry Get(string id)
    {
        if (!entries.TryGetValue(id, out var entry))
            entries.Add(id, entry = new(id));
        return entry;
    }

    private Entry Request(string id)
    {
        var entry = Get(id);
        if (entry.State == State.Unread)
            Read(entry);
        return entry;
    }

    private void Read(Entry entry)
    {
        if (PathOf(entry.Id) is { } path)
        {
            entry.State = State.Reading;
            Interlocked.Increment(ref reading);
            _ = Task.Run(() => ReadAsync(entry, path));
            return;
        }

        entry.State = State.Missing;
        if (folder is not null)
            log($"The picture '{entry.Id}' is missing.");
    }

    private async Task ReadAsync(Entry entry, string path)
    {
        await readers.WaitAsync();
        try
        {
            entry.Decode(await File.ReadAllBytesAsync(path));
            decoded.Enqueue(entry);
        }
        catch (Exception fault)
        {
            entry.State = State.Missing;
            log($"The picture '{entry.Id}' cannot be read: {fault.Message}");
        }
        finally
        {
            readers.Release();
            // Before the first frame the memory is about to be needed again.
            if (Interlocked.Decrement(ref reading) == 0 && frame > 0)
                SpareMemory.GiveBack();
        }
    }

    private void ForgetUnseen()
    {
        foreach (var entry in entries.Values.Where(entry => entry.State == State.Ready && entry.LastSeen < frame - 1).OrderBy(entry => entry.LastSeen).ToList())
        {
            bytes -= entry.Bytes;
            entry.Forget();
            if (bytes <= mostBytes)
                return;
        }
    }

    private Vector2 ReadSize(Entry entry)
    {
        if (PathOf(entry.Id) is not { } path)
            return Vector2.Zero;
        using var file = File.OpenRead(path);
        return ImageInfo.FromStream(file) is { } info ? new(info.Width, info.Height) : Vector2.Zero;
    }

    private string? PathOf(string id)
    {
        if (folder is null)
            return null;
        var path = Path.Combine(folder, id);
        return File.Exists(path + ".png") ? path + ".png" : File.Exists(path + ".jpg") ? path + ".jpg" : null;
    }

    private enum State
    {
        Unread,
        Reading,
        Ready,
        Missing,
    }

    private sealed class Entry(string id)
    {
        // Landscapes are never shown much smaller than they are, and a third more of them would be a lot.
        private const int MostPixelsToHalve = 1 << 19;

        private Halves? image;
        private int rowsDone;

        public string Id => id;

        public volatile State State;

        public Vector2? Size { get; set; }

        public Silhouette? Shape { get; private set; }

        public long LastSeen { get; set; }

        public Texture2D? Texture { get; private set; }

        public long Bytes { get; private set; }

        public void Decode(byte[] file)
        {
            var read = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            Premultiply(read.Data);
            Shape ??= new(read.Data, read.Width, read.Height);
            image = new(read.Data, read.Width, read.Height, read.Width * read.Height <= MostPixelsToHalve);
        }

        /// <summary>Answers whether all of it is there.</summary>
        public bool Upload(GraphicsDevice? device, ref int budget)
        {
            var (width, height) = (image!.Width, image.Height);
            Bytes = image.Bytes;
            if (device is not null)
                Texture ??= new(device, width, height, mipmap: image.Count > 1, SurfaceFormat.Color);

            var rows = Math.Min(height - rowsDone, Math.Max(1, budget / width));
            Texture?.SetData(0, new(0, rowsDone, width, rows), image[0], rowsDone * width * 4, rows * width * 4);
            budget -= rows * width;
            rowsDone += rows;
            if (rowsDone < height)
                return false;
            for (var level = 1; level < image.Count; level++)
                Texture?.SetData(level, null, image[level], 0, image[level].Length);
            image = null;
            State = State.Ready;
            return true;
        }

        public void Forget()
        {
            Texture?.Dispose();
            Texture = null;
            rowsDone = 0;
            State = State.Unread;
        }

        private static void Premultiply(byte[] pixels)
        {
            for (var i = 0; i < pixels.Length; i += 4)
            {
                var alpha = pixels[i + 3];
                if (alpha == 255)
                    continue;
                pixels[i] = (byte)((pixels[i] * alpha + 127) / 255);
                pixels[i + 1] = (byte)((pixels[i + 1] * alpha + 127) / 255);
                pixels[i + 2] = (byte)((pixels[i + 2] * alpha + 127) / 255);
            }
        }
    }
}
