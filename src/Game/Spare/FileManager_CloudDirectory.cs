/*
 * Carries out the cloud operations of the base class on a folder within the data folder, with the
 * write times of its files as cloud dates. A failed write becomes an IOException, which the base
 * class answers by keeping the file locally and purging the copy.
 */
using System.IO.Enumeration;

namespace Vornhale.Game;

/// <summary>Copies in another folder of the data folder, which something outside the game carries elsewhere.</summary>
public abstract class FileManager_CloudDirectory : FileManager_CloudBase
{
    public string CloudDocumentsPath { get; set; } = "Cloud";

    FileFolder Cloud => DataFolder.Open(CloudDocumentsPath);

    public override bool WriteAllBytesToCloud(string fileName, byte[] bytes, out DateTime cloudDate)
    {
        if (!Cloud.Write(fileName, bytes)) throw new IOException($"{fileName} cannot be copied.");
        // The date is read after writing, so that the caller's next comparison finds its own copy
        // equal and not newer.
        cloudDate = Cloud.GetWriteTime(fileName);
        return true;
    }

    public override byte[]? ReadAllBytesFromCloud(string fileName, out DateTime cloudDate)
    {
        cloudDate = Cloud.GetWriteTime(fileName);
        return Cloud.Read(fileName);
    }

    public override bool IsCloudFileNewer(string fileName, DateTime lastKnownCloudDate) => Cloud.GetWriteTime(fileName) > lastKnownCloudDate;

    public override void PurgeCloudFile(string fileName) => Cloud.Delete(fileName);

    public override List<FileInfo> GetFileList(string searchPattern)
    {
        if (!CloudEnabled) return base.GetFileList(searchPattern);
        var files = new List<FileInfo>();
        // With the cloud enabled only its folder is listed, so files that exist just locally do
        // not appear. Patterns such as "save*" ignore case.
        foreach (var name in Cloud.Names)
            if (FileSystemName.MatchesSimpleExpression(searchPattern, name)) files.Add(new FileInfo(name, Cloud.GetWriteTime(name)));
        return files;
    }

    public override void DeleteAllFiles()
    {
        base.DeleteAllFiles();
        // The copies go even while CloudEnabled is false, so that they cannot come back later.
        foreach (var name in Cloud.Names) Cloud.Delete(name);
    }
}
