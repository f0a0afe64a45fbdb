namespace Mistvale.Core;

/// <summary>Where the pictures, sounds and tables lie: beside the program, or in the project it was built from.</summary>
public static class AssetFolder
{
    private static readonly Lazy<string> Found = new(Find);

    /// <exception cref="DirectoryNotFoundException">There are none.</exception>
    public static string Path => Found.Value;

    /// <summary>Path of one file or folder among them.</summary>
    public static string At(params ReadOnlySpan<string> parts) => System.IO.Path.Combine([Path, .. parts]);

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var assets = System.IO.Path.Combine(folder.FullName, "assets");
            if (Directory.Exists(System.IO.Path.Combine(assets, "data")))
                return assets;
        }

        throw new DirectoryNotFoundException("The folder 'assets' is missing. It belongs beside the program.");
    }
}
