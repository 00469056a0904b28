namespace Vornhale.Engine;

/// <summary>Files in one folder, by plain name. A file is replaced whole or not at all.</summary>
public sealed class FileFolder
{
    const string NewFileEnding = ".new";

    // A folder that takes nothing is told of once, not at every save.
    static bool s_isWriteFaultKnown;

    readonly Func<string> m_path;

    internal FileFolder(Func<string> path) => m_path = path;

    /// <summary>A folder inside this one.</summary>
    public FileFolder Open(string name)
    {
        CheckName(name);
        return new FileFolder(() => Path.Combine(m_path(), name));
    }

    public bool Exists(string name) => File.Exists(GetPath(name));

    /// <summary>Null when there is none or it cannot be read.</summary>
    public byte[]? Read(string name)
    {
        var path = GetPath(name);
        try { return File.Exists(path) ? File.ReadAllBytes(path) : null; }
        catch (Exception e) when (IsFileFault(e))
        {
            Log.Warning($"{name} cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>As <see cref="Read"/>, without holding up the frame.</summary>
    public FileReading ReadLater(string name) => new(GetPath(name));

    /// <summary>False when it could not be written; the old file then stands.</summary>
    public bool Write(string name, ReadOnlySpan<byte> bytes)
    {
        var path = GetPath(name);
        try
        {
            Directory.CreateDirectory(m_path());
            // Written beside the old file and on the disk before it takes that file's place: a power cut leaves one of the two.
            using (var file = new FileStream(path + NewFileEnding, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            Replace(path);
            s_isWriteFaultKnown = false;
            return true;
        }
        catch (Exception e) when (IsFileFault(e))
        {
            if (!s_isWriteFaultKnown) Log.Warning($"Nothing can be saved in {m_path()}: {e.Message}");
            s_isWriteFaultKnown = true;
            return false;
        }
    }

    static void Replace(string path)
    {
        for (var triesLeft = 5; ; triesLeft--)
        {
            try
            {
                File.Move(path + NewFileEnding, path, overwrite: true);
                return;
            }
            catch (Exception e) when (triesLeft > 0 && IsFileFault(e))
            {
                // Virus scanners like to hold a file that has just been written, for a moment.
                Thread.Sleep(10);
            }
        }
    }

    /// <summary>True when the file is gone.</summary>
    public bool Delete(string name)
    {
        var path = GetPath(name);
        try
        {
            File.Delete(path);
            return true;
        }
        catch (DirectoryNotFoundException) { return true; }
        catch (Exception e) when (IsFileFault(e))
        {
            Log.Warning($"{name} cannot be deleted: {e.Message}");
            return false;
        }
    }

    /// <summary>False when there is nothing to rename or the new name is taken.</summary>
    public bool Rename(string from, string to)
    {
        var (source, target) = (GetPath(from), GetPath(to));
        try
        {
            if (!File.Exists(source) || File.Exists(target)) return false;
            File.Move(source, target);
            return true;
        }
        catch (Exception e) when (IsFileFault(e))
        {
            Log.Warning($"{from} cannot be renamed: {e.Message}");
            return false;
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
            try
            {
                if (!Directory.Exists(m_path())) return names;
                foreach (var path in Directory.GetFiles(m_path()))
                    if (!path.EndsWith(NewFileEnding, StringComparison.Ordinal)) names.Add(Path.GetFileName(path));
            }
            catch (Exception e) when (IsFileFault(e)) { Log.Warning($"The files cannot be listed: {e.Message}"); }
            names.Sort(StringComparer.Ordinal);
            return names;
        }
    }

    string GetPath(string name)
    {
        CheckName(name);
        return Path.Combine(m_path(), name);
    }

    // Names can come from outside. One that is a way to somewhere else must not leave the folder.
    static void CheckName(string name)
    {
        if (string.IsNullOrWhiteSpace(name) || name.StartsWith('.') || name.AsSpan().IndexOfAny("/\\:*?\"<>|\0") >= 0)
            throw new ArgumentException($"\"{name}\" is not a plain file name.", nameof(name));
    }

    internal static bool IsFileFault(Exception e) => e is IOException or UnauthorizedAccessException;
}
