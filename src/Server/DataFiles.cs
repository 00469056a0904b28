namespace Vornhale.Server;

/// <summary>
/// The folder in which the server keeps all that it knows. Files are replaced whole or not at all, as the server can be killed at any moment. Once
/// <see cref="Write"/> has returned, the file is on the disk.
/// </summary>
sealed class DataFiles : IDisposable
{
    readonly string m_folder;

    // Keeps other servers out of the folder, as two of them would overwrite each other's files. The system lets go of this file even if the server is killed.
    readonly FileStream m_claim;

    /// <summary>Opens the folder, and adds those files that come with the server and are missing.</summary>
    public DataFiles(string folder)
    {
        m_folder = Path.GetFullPath(folder);
        Directory.CreateDirectory(m_folder);
        m_claim = new FileStream(GetPath("running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Almanac")))
        {
            var name = Path.GetFileName(file);
            if (File.Exists(GetPath(name))) continue;
            try { Write(name, File.ReadAllBytes(file)); }
            catch (Exception e) when (Disk.IsFault(e)) { Console.Error.WriteLine($"{name} cannot be written: {e.Message}"); }
        }
    }

    public string Folder => m_folder;

    public void Dispose() => m_claim.Dispose();

    string GetPath(string name) => Path.Combine(m_folder, name);

    public bool Exists(string name) => File.Exists(GetPath(name));

    /// <summary>Null if there is no such file.</summary>
    public byte[]? Read(string name)
    {
        for (var triesLeft = Disk.Tries; ; triesLeft--)
        {
            try { return Exists(name) ? File.ReadAllBytes(GetPath(name)) : null; }
            catch (Exception e) when (triesLeft > 0 && Disk.IsHeldByAnother(e)) { Thread.Sleep(Disk.MillisecondsBetweenTries); }
        }
    }

    public DateTime GetWriteTime(string name) => File.GetLastWriteTime(GetPath(name));

    public void Write(string name, ReadOnlySpan<byte> bytes)
    {
        var path = GetPath(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var file = File.Create(path + ".new"))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            Disk.Move(path + ".new", path);
        }
        catch (Exception e) when (Disk.IsFault(e))
        {
            // On a full disk, half a file takes up room that others need.
            Disk.TryDelete(path + ".new");
            throw;
        }
    }

    /// <summary>Gives a file another name, under which nothing touches it any more.</summary>
    /// <returns>That name.</returns>
    public string SetAside(string name)
    {
        var kept = $"{Path.GetFileNameWithoutExtension(name)} set aside {DateTime.Now:yyyy-MM-dd HHmmss}{Path.GetExtension(name)}";
        Disk.Move(GetPath(name), GetPath(kept));
        return kept;
    }

    public void Delete(string name) => Disk.TryDelete(GetPath(name));
}
