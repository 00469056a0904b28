using System.IO.Enumeration;

namespace Vornhale.Game;

/// <summary>Keeps files on this computer only.</summary>
public class FileManager_Local : FileManager
{
    // A folder of its own: deleting all files must not touch the save game.
    string m_localDocumentsPath = "Files";
    string m_backupDocumentsPath = "";

    public override string LocalDocumentsPath
    {
        get => m_localDocumentsPath;
        set
        {
            DataFolder.Open(value);
            m_localDocumentsPath = value;
        }
    }

    /// <summary>The folder for a second copy of every file; empty for no copies.</summary>
    public string BackupDocumentsPath
    {
        get => m_backupDocumentsPath;
        set
        {
            if (value.Length > 0) DataFolder.Open(value);
            m_backupDocumentsPath = value;
        }
    }

    public bool BackupEnabled => m_backupDocumentsPath.Length > 0;

    public override bool CloudEnabled => false;

    public override bool HasPendingDownloads => false;

    FileFolder Local => DataFolder.Open(m_localDocumentsPath);

    FileFolder Backup => DataFolder.Open(m_backupDocumentsPath);

    public override bool WriteAllBytes(string fileName, byte[] bytes, bool saveToCloud, ref DateTime cloudDate, out bool savedToCloud)
    {
        savedToCloud = false;
        if (BackupEnabled) Backup.Write(fileName, bytes);
        if (Local.Write(fileName, bytes)) return true;
        AnalyticsManager.SendEvent("local_save_fail", "exception", fileName);
        return false;
    }

    public override byte[]? ReadAllBytes(string fileName, bool preferLocal, out DateTime cloudDate, out bool isCloudFile)
    {
        cloudDate = DateTime.MinValue;
        isCloudFile = false;
        return Local.Read(fileName) ?? (BackupEnabled ? Backup.Read(fileName) : null);
    }

    public override List<FileInfo> GetFileList(string searchPattern) => GetLocalFileList(searchPattern);

    public override List<FileInfo> GetLocalFileList(string searchPattern) =>
        GetFileInfoList([.. Local.Names.Where(name => FileSystemName.MatchesSimpleExpression(searchPattern, name))]);

    /// <summary>Returns the files in the order given, each with the time at which it was written.</summary>
    public List<FileInfo> GetFileInfoList(IReadOnlyList<string> paths) => [.. paths.Select(path => new FileInfo(path, Local.GetWriteTime(path)))];

    static void DeleteFiles(FileFolder folder)
    {
        foreach (var name in folder.Names) folder.Delete(name);
    }

    public override void DeleteAllFiles()
    {
        DeleteFiles(Local);
        if (BackupEnabled) DeleteFiles(Backup);
    }

    /// <summary>Restores missing files from the backup; files that exist stay as they are.</summary>
    public void RestoreBackupFiles()
    {
        if (!BackupEnabled) return;
        foreach (var name in Backup.Names)
            if (!Local.Exists(name) && Backup.Read(name) is { } bytes) Local.Write(name, bytes);
    }
}
