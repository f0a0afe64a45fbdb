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
    /// <param name="fromAnybody">Takes over a life that was saved under another profile.</param>
    public SlotOpening Load(bool fromAnybody = false) => Open(saves.Read(), fromAnybody);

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
        catch (Exception fault) when (IsNonsense(fault))
        {
            // Whoever wants to go on will be told.
            return null;
        }
    }

    public SlotOpening RestoreBackup() => Open(saves.RestoreBackup(), fromAnybody: false);

    /// <summary>Deletes the game with its backup; answers no when the disk refuses. Whoever calls has asked twice.</summary>
    public bool Delete() => saves.Delete();

    private SlotOpening Open(SaveReading reading, bool fromAnybody)
    {
        if (reading.Content is null)
            return new(null, StateOf(reading), reading.Why);

        try
        {
            using var document = JsonDocument.Parse(reading.Content);
            var root = document.RootElement;
            if (root.GetProperty("version").GetInt32() > WorldWriter.Version)
                return new(null, SlotState.FromNewerGame);

            var owner = root.GetProperty("owner").GetString();
            host.Profile.EnsureAccount(owner);
            if (!fromAnybody && !host.Profile.Owns(owner))
                return new(null, SlotState.SomebodyElses);

            var life = new WorldReader(host, root).Read();

            // Whoever was waylaid sets out again when he is ready, and not into the next ones at once.
            if (life.Progress.IsBeforeFight)
                life.Map.Traveller.TurnBack();

            return new(life, SlotState.Ready);
        }
        catch (Exception fault) when (IsNonsense(fault))
        {
            host.Log.Write($"The saved game makes no sense: {fault.Message}");
            saves.SetAside();
            return new(null, reading.HasBackup ? SlotState.BackupLeft : SlotState.Lost);
        }
    }

    private static SlotState StateOf(SaveReading reading) => reading.Condition switch
    {
        SaveCondition.FromNewerGame => SlotState.FromNewerGame,
        SaveCondition.Unreadable => SlotState.Unreadable,
        _ when reading.HasBackup => SlotState.BackupLeft,
        SaveCondition.Missing => SlotState.Empty,
        _ => SlotState.Lost,
    };

    /// <summary>The tables were checked when the game began, so whatever stops a life now is the save's fault. The backup may do better.</summary>
    private static bool IsNonsense(Exception fault) => fault is not OutOfMemoryException;
}
