namespace Vornhale.Engine;

/// <summary>Files in one folder, by plain name. A file is replaced whole or not at all.</summary>
public sealed class FileFolder
{
    const string NewFileEnding = ".new";

    /// <summary>Longer files are not read. This is many times as much as the longest file of the game.</summary>
    const int MostBytes = 64 << 20;

    const int TooLong = unchecked((int)0x800700DF);

    /// <summary>Error code of Linux and macOS for a disk that cannot read what it holds.</summary>
    internal const int DiskError = 5;

    /// <summary>In milliseconds. Tests have less patience than the game.</summary>
    internal static int PauseBetweenTries { get; set; } = Disk.MillisecondsBetweenTries;

    // Path of a file that could not be written when it was last tried. It stays here even if other files can be written.
    static volatile string? s_unwritten;

    readonly Func<string> m_path;

    internal FileFolder(Func<string> path) => m_path = path;

    internal static bool CannotWrite => s_unwritten is not null;

    /// <summary>Called before each step of writing, renaming or deleting a file. Tests let the game or the disk fail there.</summary>
    internal static Action? Changing { get; set; }

    /// <summary>Called with the path of every file that is about to be read. Tests let the disk fail there.</summary>
    internal static Action<string>? Reading { get; set; }

    /// <summary>A folder inside this one.</summary>
    public FileFolder Open(string name)
    {
        CheckName(name);
        return new FileFolder(() => Path.Combine(m_path(), name));
    }

    public bool Exists(string name) => File.Exists(GetPath(name));

    /// <summary>Null if there is no such file, or it cannot be read.</summary>
    public byte[]? Read(string name) => Read(name, out _);

    /// <param name="name">Its name.</param>
    /// <param name="isOutOfReach">
    /// True if the file may be whole, but cannot be read for now, so that it must not be written over. False if it is damaged, as waiting would not help.
    /// </param>
    public byte[]? Read(string name, out bool isOutOfReach) => Read(name, out isOutOfReach, out _);

    /// <param name="name">Its name.</param>
    /// <param name="isOutOfReach">True if the file may be whole, but cannot be read for now.</param>
    /// <param name="isDamaged">
    /// True if the file exists, but is far too long, or the disk has lost what it held. Checking afterwards whether the file exists is no substitute: its
    /// folder may have been out of reach, and be back by then, with the file whole.
    /// </param>
    public byte[]? Read(string name, out bool isOutOfReach, out bool isDamaged)
    {
        var path = GetPath(name);
        isOutOfReach = isDamaged = false;
        var isThere = false;
        var end = Environment.TickCount64 + Disk.Tries * Disk.MillisecondsBetweenTries;
        for (var tries = 1; ; tries++)
        {
            // If the file's folder cannot be reached, reading fails just as it does at a bad spot on the disk. The difference is that the file then does not
            // seem to exist.
            if (tries > 1) isThere = File.Exists(path);
            try { return ReadBytes(path); }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }

            // Tries again, as disks and networks can stumble. Some take seconds to report it, and are tried only once more.
            catch (IOException e) when (e.HResult != TooLong && tries <= Disk.Tries && (tries == 1 || Environment.TickCount64 < end))
            {
                Thread.Sleep(PauseBetweenTries);
            }
            catch (Exception e) when (Disk.IsFault(e))
            {
                Log.Warning($"{name} cannot be read: {e.Message}");
                isDamaged = e.HResult == TooLong || (isThere && IsDamage(e));
                isOutOfReach = !isDamaged;
                return null;
            }
        }
    }

    /// <summary>
    /// Whether there is a file of this name that cannot be read at this moment. Unlike <see cref="Read(string)"/>, this does not wait and try again.
    /// </summary>
    public bool IsOutOfReach(string name)
    {
        var path = MakePath(name);
        try
        {
            // Reads the whole file: some programs lock only a part of it, and a disk can have a single bad spot.
            ReadBytes(path);
            return false;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return false; }
        catch (Exception e) when (Disk.IsFault(e)) { return true; }
    }

    /// <summary>Reads only as many bytes as the file's length says, since a link may lead to a device, which never ends.</summary>
    static byte[] ReadBytes(string path)
    {
        Reading?.Invoke(path);
        using var file = File.OpenRead(path);
        var length = file.CanSeek ? file.Length : 0;
        if (length > MostBytes) throw new IOException("It is too long.", TooLong);
        var bytes = new byte[length];
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>
    /// Writes a file at once, so the caller has to wait: see <see cref="WriteLater"/>. False when it could not be written; the old file is then still there.
    /// </summary>
    public bool Write(string name, ReadOnlySpan<byte> bytes)
    {
        var path = GetPath(name);
        var hasRoom = false;
        try
        {
            Directory.CreateDirectory(m_path());
            // The new file is written beside the old one, and is on the disk before it takes the old one's place. After a power cut, one of the two is there.
            Changing?.Invoke();
            using (var file = new FileStream(path + NewFileEnding, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                Changing?.Invoke();
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            hasRoom = true;
            Move(path + NewFileEnding, path);
            if (s_unwritten == path) s_unwritten = null;
            return true;
        }
        catch (Exception e) when (hasRoom && Disk.IsFault(e))
        {
            Log.Warning($"{name} cannot be replaced: {e.Message}");
            return false;
        }
        catch (Exception e) when (Disk.IsFault(e))
        {
            // Logged once, not at every save.
            if (s_unwritten is null) Log.Warning($"Nothing can be saved in {m_path()}: {e.Message}");
            s_unwritten = path;

            // On a full disk, half a file takes up room that others need.
            Disk.TryDelete(path + NewFileEnding);
            return false;
        }
    }

    /// <summary>
    /// Writes the file on a background thread, after everything that was requested earlier. <paramref name="make"/> also runs on that thread, so slow work such
    /// as packing belongs in it. It may only use data that does not change any more.
    /// </summary>
    public FileWriting WriteLater(string name, Func<byte[]> make) => Later(name, () => Write(name, make()));

    /// <summary>
    /// Does other work on a file in the background, when its turn comes: for example, backing up the old file before the new one is written.
    /// <paramref name="work"/> returns whether it has succeeded.
    /// </summary>
    public FileWriting Later(string name, Func<bool> work) => FileWriter.Add(MakePath(name), work);

    static void Move(string from, string to)
    {
        Changing?.Invoke();
        Disk.Move(from, to, PauseBetweenTries);
    }

    /// <summary>True when the file is gone.</summary>
    public bool Delete(string name)
    {
        var path = GetPath(name);
        try
        {
            Changing?.Invoke();
            File.Delete(path);
            if (s_unwritten == path) s_unwritten = null;
            return true;
        }
        catch (DirectoryNotFoundException) { return true; }
        catch (Exception e) when (Disk.IsFault(e))
        {
            Log.Warning($"{name} cannot be deleted: {e.Message}");
            return false;
        }
    }

    /// <summary>
    /// Renames a file. False if that fails, if there is no such file, or if the new name is taken and must not be replaced. Replacing leaves no gap: a file
    /// with the new name exists at all times.
    /// </summary>
    public bool Rename(string from, string to, bool replace = false)
    {
        var (source, target) = (GetPath(from), GetPath(to));
        try
        {
            if (!File.Exists(source) || (!replace && File.Exists(target))) return false;
            Move(source, target);
            return true;
        }
        catch (Exception e) when (Disk.IsFault(e))
        {
            Log.Warning($"{from} cannot be renamed: {e.Message}");
            return false;
        }
    }

    /// <summary>Keeps a file under another name before it is replaced. Writes these bytes as a copy, or renames the file itself if they are null.</summary>
    public bool SetAside(string name, byte[]? bytes)
    {
        for (var i = 1; ; i++)
        {
            var other = i == 1 ? name + ".damaged" : $"{name}.damaged{i}";
            if (!Exists(other)) return bytes is null ? Rename(name, other) : Write(other, bytes);

            // The copy may be there already, if the game was interrupted right after making it.
            if (bytes is not null && Read(other).AsSpan().SequenceEqual(bytes)) return true;
        }
    }

    /// <summary>In UTC. <see cref="DateTime.MinValue"/> if there is no such file.</summary>
    public DateTime GetWriteTime(string name)
    {
        var path = GetPath(name);
        return File.Exists(path) ? File.GetLastWriteTimeUtc(path) : DateTime.MinValue;
    }

    /// <summary>In alphabetical order.</summary>
    public IReadOnlyList<string> Names
    {
        get
        {
            var names = new List<string>();
            FileWriter.WaitForAll();
            try
            {
                if (!Directory.Exists(m_path())) return names;
                foreach (var path in Directory.GetFiles(m_path()))
                    if (!path.EndsWith(NewFileEnding, StringComparison.Ordinal)) names.Add(Path.GetFileName(path));
            }
            catch (Exception e) when (Disk.IsFault(e)) { Log.Warning($"The files cannot be listed: {e.Message}"); }
            names.Sort(StringComparer.Ordinal);
            return names;
        }
    }

    string MakePath(string name)
    {
        CheckName(name);
        return Path.Combine(m_path(), name);
    }

    /// <summary>Returns the path of a file. If the file is still being written, waits until that is done.</summary>
    string GetPath(string name)
    {
        var path = MakePath(name);
        FileWriter.WaitFor(path);
        return path;
    }

    // Names can come from outside: a path must not lead out of the folder.
    static void CheckName(string name)
    {
        if (string.IsNullOrWhiteSpace(name) || name.StartsWith('.') || name.AsSpan().IndexOfAny("/\\:*?\"<>|\0") >= 0)
            throw new ArgumentException($"\"{name}\" is not a plain file name.", nameof(name));
    }

    // Error codes of Windows, Linux and macOS for bad spots on a disk, and for a damaged file system. All other faults may pass with time.
    static bool IsDamage(Exception e) =>
        e.HResult is unchecked((int)0x80070017) or unchecked((int)0x8007045D) or unchecked((int)0x80070570) or DiskError or 117;
}
