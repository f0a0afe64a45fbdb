using System.Text.Json;
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>The player's one saved game, as the title screen knows it.</summary>
public sealed class SaveSlot(LifeHost host)
{
    private readonly SaveStore saves = host.Saves ?? throw new ArgumentException("There is nowhere to save.", nameof(host));

    public bool HasSave => saves.HasSave;

    public bool HasBackup => saves.HasBackup;

    /// <summary>Goes on with the saved life; none is told by the state, never by a new game.</summary>
    public (Playthrough? Life, SlotState State) Load() => Open(saves.Read());

    /// <summary>Whose life waits, and on which day; none when that can't be read. Changes nothing on the disk.</summary>
    public SaveData? Peek()
    {
        if (saves.Peek() is not { } content)
            return null;

        try
        {
            using var document = JsonDocument.Parse(content);
            return new WorldReader(host, document.RootElement).ReadProgress();
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            // Whoever wants to go on will be told.
            return null;
        }
    }

    public (Playthrough? Life, SlotState State) RestoreBackup() => Open(saves.RestoreBackup());

    /// <summary>Deletes the game with its backup. Whoever calls has asked twice.</summary>
    public void Delete() => saves.Delete();

    private (Playthrough? Life, SlotState State) Open(SaveReading reading)
    {
        if (reading.Content is null)
            return (null, reading.HasBackup ? SlotState.BackupLeft : reading.IsDamaged ? SlotState.Lost : SlotState.Empty);

        try
        {
            using var document = JsonDocument.Parse(reading.Content);
            var root = document.RootElement;
            if (root.GetProperty("version").GetInt32() > WorldWriter.Version)
                return (null, SlotState.FromNewerGame);

            var owner = root.GetProperty("owner").GetString();
            host.Profile.EnsureAccount(owner);
            if (owner != host.Profile.AccountId)
                return (null, SlotState.SomebodyElses);

            return (new WorldReader(host, root).Read(), SlotState.Ready);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            host.Log.Write($"The saved game makes no sense: {fault.Message}");
            saves.SetAside();
            return (null, reading.HasBackup ? SlotState.BackupLeft : SlotState.Lost);
        }
    }
}
