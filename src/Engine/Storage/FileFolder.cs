namespace Vornhale.Engine;

/// <summary>Files in one folder, by plain name. A file is replaced whole or not at all.</summary>
public sealed class FileFolder
{
    const string NewFileEnding = ".new";

    /// <summary>Many times as much as the longest file of the game.</summary>
    const int MostBytes = 64 << 20;

    const int TooLong = unchecked((int)0x800700DF);

    /// <summary>What Linux and macOS say when a disk cannot read what it holds.</summary>
    internal const int DiskError = 5;

    /// <summary>Tests have less patience than the game.</summary>
    internal static int PauseBetweenTries { get; set; } = Disk.MillisecondsBetweenTries;

    // The file that could not be written when it was last tried. That others can be helps nobody.
    static volatile string? s_unwritten;

    readonly Func<string> m_path;

    internal FileFolder(Func<string> path) => m_path = path;

    internal static bool CannotWrite => s_unwritten is not null;

    /// <summary>Heard before every step that changes the disk. Tests end the game there.</summary>
    internal static Action? Changing { get; set; }

    /// <summary>Heard with the path of every file that is about to be read. Tests break the disk there.</summary>
    internal static Action<string>? Reading { get; set; }

    /// <summary>A folder inside this one.</summary>
    public FileFolder Open(string name)
    {
        CheckName(name);
        return new FileFolder(() => Path.Combine(m_path(), name));
    }

    public bool Exists(string name) => File.Exists(GetPath(name));

    /// <summary>Null when there is none or it cannot be read.</summary>
    public byte[]? Read(string name) => Read(name, out _);

    /// <param name="name">Its name.</param>
    /// <param name="isOutOfReach">There is one, perhaps whole, but it cannot be read for now: nobody may write over it. One that is damaged is not
    /// worth waiting for.</param>
    public byte[]? Read(string name, out bool isOutOfReach) => Read(name, out isOutOfReach, out _);

    /// <param name="name">Its name.</param>
    /// <param name="isOutOfReach">As above.</param>
    /// <param name="isDamaged">There is one, and the disk has lost what it held. Whoever asks afterwards whether it exists may see a whole one: its
    /// folder was away, and is back.</param>
    public byte[]? Read(string name, out bool isOutOfReach, out bool isDamaged)
    {
        var path = GetPath(name);
        isOutOfReach = isDamaged = false;
        var isThere = false;
        var end = Environment.TickCount64 + Disk.Tries * Disk.MillisecondsBetweenTries;
        for (var tries = 1; ; tries++)
        {
            // A folder that is away fails like a bad spot, but does not even say that the file exists.
            if (tries > 1) isThere = File.Exists(path);
            try { return ReadBytes(path); }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }

            // Disks and networks stumble, too. Some take seconds to notice: those are asked only once more.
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

    /// <summary>Whether there is one that cannot be read at this moment. Unlike <see cref="Read(string)"/> it waits for nobody.</summary>
    public bool IsOutOfReach(string name)
    {
        var path = MakePath(name);
        try
        {
            // To its end: some hold only a part, and a disk can have a single bad spot.
            ReadBytes(path);
            return false;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return false; }
        catch (Exception e) when (Disk.IsFault(e)) { return true; }
    }

    /// <summary>As long as the folder says it is, for a link to a device would never end.</summary>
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

    /// <summary>False when it could not be written; the old file then stands. Holds up the frame: see <see cref="WriteLater"/>.</summary>
    public bool Write(string name, ReadOnlySpan<byte> bytes)
    {
        var path = GetPath(name);
        var hasRoom = false;
        try
        {
            Directory.CreateDirectory(m_path());
            // Written beside the old file and on the disk before it takes that file's place: a power cut leaves one of the two.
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
            // Told once, not at every save.
            if (s_unwritten is null) Log.Warning($"Nothing can be saved in {m_path()}: {e.Message}");
            s_unwritten = path;

            // On a full disk half a file takes room from others.
            Disk.TryDelete(path + NewFileEnding);
            return false;
        }
    }

    /// <summary>
    /// Writes the file beside the game, after everything that was ordered before. <paramref name="make"/> runs there too, so slow work such
    /// as packing belongs into it; it may use only what nobody changes any more.
    /// </summary>
    public FileWriting WriteLater(string name, Func<byte[]> make) => Later(name, () => Write(name, make()));

    /// <summary>Does other work on a file when its turn comes, such as keeping the old one first. It says whether it worked.</summary>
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

    /// <summary>False when there is nothing to rename, or the new name is taken and shall not be replaced. There is a file of that name at every
    /// moment.</summary>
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

    /// <summary>Keeps what is about to be replaced under a name of its own: a copy, or the file itself when its bytes cannot be had.</summary>
    public bool SetAside(string name, byte[]? bytes)
    {
        for (var i = 1; ; i++)
        {
            var other = i == 1 ? name + ".damaged" : $"{name}.damaged{i}";
            if (!Exists(other)) return bytes is null ? Rename(name, other) : Write(other, bytes);

            // Whoever was interrupted after this step has done it already.
            if (bytes is not null && Read(other).AsSpan().SequenceEqual(bytes)) return true;
        }
    }

    /// <summary>In UTC; the first of all dates when there is no such file.</summary>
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

    /// <summary>Waits while the file is on its way to the disk.</summary>
    string GetPath(string name)
    {
        var path = MakePath(name);
        FileWriter.WaitFor(path);
        return path;
    }

    // Names can come from outside. One that is a way to somewhere else must not leave the folder.
    static void CheckName(string name)
    {
        if (string.IsNullOrWhiteSpace(name) || name.StartsWith('.') || name.AsSpan().IndexOfAny("/\\:*?\"<>|\0") >= 0)
            throw new ArgumentException($"\"{name}\" is not a plain file name.", nameof(name));
    }

    // Bad spots of a disk and a folder in disorder, by the numbers of Windows, Linux and macOS. Waiting helps against everything else.
    static bool IsDamage(Exception e) =>
        e.HResult is unchecked((int)0x80070017) or unchecked((int)0x8007045D) or unchecked((int)0x80070570) or DiskError or 117;
}
