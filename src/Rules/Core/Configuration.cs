using System.Text.Json;

namespace Mistvale.Core;

/// <summary>What the makers of a build decide: keys, and the addresses of services. An empty address means that the game gets by alone.</summary>
public sealed class Configuration
{
    /// <summary>Guards saved games. The same in every copy of the game, so that a save opens on every machine.</summary>
    public required byte[] SaveKey { get; init; }

    /// <summary>Enciphers the remembered sign-in.</summary>
    public required byte[] TextKey { get; init; }

    /// <summary>Key of the texts that players hand each other.</summary>
    public required byte[] PortableKey { get; init; }

    /// <summary>Shared with the server; ends what both sign.</summary>
    public string SigningText { get => field ?? ""; init; }

    /// <summary>Opens the archives in which a server keeps saved games.</summary>
    public string ArchivePassword { get => field ?? ""; init; }

    public string GuestPassword { get => field ?? ""; init; }

    /// <summary>By which way this build reached its players.</summary>
    public string Channel { get => field ?? ""; init; }

    public ServiceAddresses Addresses { get => field ??= new(); init; }

    public static Configuration Load()
    {
        const string file = "configuration.json";
        try
        {
            using var content = File.OpenRead(AssetFolder.At("data", file));
            return JsonSerializer.Deserialize(content, CoreJson.Default.Configuration)!;
        }
        catch (JsonException fault)
        {
            throw new TableException(file, fault.Path ?? "", fault.Message);
        }
    }
}
