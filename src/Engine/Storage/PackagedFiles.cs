namespace Vornhale.Engine;

/// <summary>Read-only files that come with the game, such as "Config/services.json".</summary>
public static class PackagedFiles
{
    /// <summary>Null if there is no such file, or it cannot be read.</summary>
    public static byte[]? Read(string path)
    {
        if (Path.IsPathRooted(path) || path.Contains("..", StringComparison.Ordinal) || path.Contains(':'))
            throw new ArgumentException($"\"{path}\" leads out of the game's files.", nameof(path));
        var full = Path.Combine(Runtime.Platform.System.PackagePath, path);
        try { return File.Exists(full) ? File.ReadAllBytes(full) : null; }
        catch (Exception e) when (Disk.IsFault(e))
        {
            Log.Warning($"{path} cannot be read: {e.Message}");
            return null;
        }
    }
}
