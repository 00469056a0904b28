namespace Vornhale.Game;

/// <summary>Keeps files by name in a folder of their own, with copies elsewhere if wanted.</summary>
public abstract class FileManager : Singleton<FileManager>
{
    public sealed record FileInfo(string Path, DateTime Date);

#pragma warning disable CS0067 // Only a cloud would raise these events.
    /// <summary>Raised with the name of a file that has changed elsewhere, and the time of the change.</summary>
    public static event Action<string, DateTime>? OnFileUpdated;

    public static event Action<string>? OnFilePendingDownload;
#pragma warning restore CS0067

    /// <summary>Name of the folder inside the data folder.</summary>
    public abstract string LocalDocumentsPath { get; set; }

    public abstract bool CloudEnabled { get; }

    public abstract bool HasPendingDownloads { get; }

    /// <param name="fileName">A plain file name.</param>
    /// <param name="bytes">The whole file.</param>
    /// <param name="saveToCloud">Whether the cloud gets a copy.</param>
    /// <param name="cloudDate">When the cloud's copy was written, as far as the caller knows.</param>
    /// <param name="savedToCloud">Whether the cloud got a copy.</param>
    public abstract bool WriteAllBytes(string fileName, byte[] bytes, bool saveToCloud, ref DateTime cloudDate, out bool savedToCloud);

    public abstract byte[]? ReadAllBytes(string fileName, bool preferLocal, out DateTime cloudDate, out bool isCloudFile);

    /// <param name="searchPattern">Such as "*.jpg".</param>
    public abstract List<FileInfo> GetFileList(string searchPattern);

    public abstract List<FileInfo> GetLocalFileList(string searchPattern);

    public abstract void DeleteAllFiles();
}
