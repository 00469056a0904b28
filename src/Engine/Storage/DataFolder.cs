namespace Vornhale.Engine;

/// <summary>Files of the player, by plain name. A file is replaced whole or not at all.</summary>
public static class DataFolder
{
    const string LockFile = "game.lock";

    static readonly FileFolder s_folder = new(static () => Runtime.Platform.System.DataPath);

    [SurvivesRestart] static FileStream? s_lock;

    /// <inheritdoc cref="FileFolder.Exists"/>
    public static bool Exists(string name) => s_folder.Exists(name);

    /// <inheritdoc cref="FileFolder.Read"/>
    public static byte[]? Read(string name) => s_folder.Read(name);

    /// <inheritdoc cref="FileFolder.ReadLater"/>
    public static FileReading ReadLater(string name) => s_folder.ReadLater(name);

    /// <inheritdoc cref="FileFolder.Write"/>
    public static bool Write(string name, ReadOnlySpan<byte> bytes) => s_folder.Write(name, bytes);

    /// <inheritdoc cref="FileFolder.Delete"/>
    public static bool Delete(string name) => s_folder.Delete(name);

    /// <inheritdoc cref="FileFolder.Rename"/>
    public static bool Rename(string from, string to) => s_folder.Rename(from, to);

    /// <inheritdoc cref="FileFolder.Names"/>
    public static IReadOnlyList<string> Names => s_folder.Names;

    /// <summary>A folder of its own for one kind of files.</summary>
    public static FileFolder Open(string name) => s_folder.Open(name);

    /// <summary>
    /// Keeps the folder for this process until it ends, however it ends. False when another game has it: two would overwrite each
    /// other's progress.
    /// </summary>
    public static bool TryLock()
    {
        if (s_lock is not null) return true;
        var path = Runtime.Platform.System.DataPath;
        try
        {
            Directory.CreateDirectory(path);
            s_lock = new FileStream(Path.Combine(path, LockFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException e) when (IsHeldByAnother(e))
        {
            return false;
        }
        catch (Exception e) when (FileFolder.IsFileFault(e))
        {
            // A folder that cannot be written, or a full disk, is safe from two writers.
            return true;
        }
    }

    // Windows, Linux and macOS each have a number of their own for it.
    static bool IsHeldByAnother(IOException e) => e.HResult is unchecked((int)0x80070020) or 11 or 35;
}
