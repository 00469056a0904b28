namespace Vornhale.Engine;

/// <summary>The player's files, by plain name. A file is replaced whole or not at all.</summary>
public static class DataFolder
{
    const string LockFile = "game.lock", OwnerFile = "game.process";

    static readonly FileFolder s_folder = new(static () => Runtime.Platform.System.DataPath);

    [SurvivesRestart] static FileStream? s_lock;

    public static bool Exists(string name) => s_folder.Exists(name);

    /// <inheritdoc cref="FileFolder.Read(string)"/>
    public static byte[]? Read(string name) => s_folder.Read(name);

    /// <inheritdoc cref="FileFolder.Read(string, out bool)"/>
    public static byte[]? Read(string name, out bool isOutOfReach) => s_folder.Read(name, out isOutOfReach);

    /// <inheritdoc cref="FileFolder.Read(string, out bool, out bool)"/>
    public static byte[]? Read(string name, out bool isOutOfReach, out bool isDamaged) => s_folder.Read(name, out isOutOfReach, out isDamaged);

    /// <inheritdoc cref="FileFolder.IsOutOfReach"/>
    public static bool IsOutOfReach(string name) => s_folder.IsOutOfReach(name);

    /// <inheritdoc cref="FileFolder.Write"/>
    public static bool Write(string name, ReadOnlySpan<byte> bytes) => s_folder.Write(name, bytes);

    /// <inheritdoc cref="FileFolder.WriteLater"/>
    public static FileWriting WriteLater(string name, Func<byte[]> make) => s_folder.WriteLater(name, make);

    /// <inheritdoc cref="FileFolder.Later"/>
    public static FileWriting Later(string name, Func<bool> work) => s_folder.Later(name, work);

    /// <summary>Waits until all pending work on files is done.</summary>
    public static void Finish() => FileWriter.WaitForAll();

    /// <summary>Whether the disk refused a file when that was last tried, for example for lack of room.</summary>
    public static bool CannotWrite => FileFolder.CannotWrite;

    /// <inheritdoc cref="FileFolder.Delete"/>
    public static bool Delete(string name) => s_folder.Delete(name);

    /// <inheritdoc cref="FileFolder.Rename"/>
    public static bool Rename(string from, string to, bool replace = false) => s_folder.Rename(from, to, replace);

    /// <inheritdoc cref="FileFolder.SetAside"/>
    public static bool SetAside(string name, byte[]? bytes) => s_folder.SetAside(name, bytes);

    /// <inheritdoc cref="FileFolder.Names"/>
    public static IReadOnlyList<string> Names => s_folder.Names;

    /// <summary>Opens a folder inside the data folder.</summary>
    public static FileFolder Open(string name) => s_folder.Open(name);

    /// <summary>
    /// Reserves a data folder for this process until it ends, however it ends. False if another running game has it: two would overwrite each other's progress.
    /// Called before there is a platform, and so before a window opens.
    /// </summary>
    /// <param name="path">The folder.</param>
    /// <param name="owner">The process that has it; 0 when unknown.</param>
    public static bool TryLock(string path, out int owner)
    {
        owner = Environment.ProcessId;
        if (s_lock is not null) return true;
        var ownerPath = Path.Combine(path, OwnerFile);
        try
        {
            Directory.CreateDirectory(path);
            s_lock = new FileStream(Path.Combine(path, LockFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

            // The process id goes into a file beside the lock, as another game cannot read the lock itself.
            File.WriteAllText(ownerPath, owner.ToString());
            return true;
        }
        catch (IOException e) when (s_lock is null && Disk.IsHeldByAnother(e))
        {
            owner = ReadOwner(ownerPath);
            return false;
        }
        catch (Exception e) when (Disk.IsFault(e))
        {
            // No lock is needed if the folder cannot be written to or the disk is full: a second game could not overwrite anything either.
            return true;
        }
    }

    static int ReadOwner(string path)
    {
        try { return int.TryParse(File.ReadAllText(path), out var owner) ? owner : 0; }
        catch (Exception e) when (Disk.IsFault(e)) { return 0; }
    }
}
