/*
 * Adds a second copy of each saved file to the local storage of the base class, through four
 * operations that a subclass supplies. Writing tries the cloud first and then writes locally;
 * reading prefers the cloud unless the caller wants the local file and it exists. An IOException
 * from the cloud is caught in both, so the local file still serves.
 */
namespace Vornhale.Game;

/// <summary>Files of this computer with copies elsewhere, for whoever has such a place.</summary>
public abstract class FileManager_CloudBase : FileManager_Local
{
    /// <summary>Throws <see cref="IOException"/> when the place cannot be reached.</summary>
    public abstract bool WriteAllBytesToCloud(string fileName, byte[] bytes, out DateTime cloudDate);

    public abstract byte[]? ReadAllBytesFromCloud(string fileName, out DateTime cloudDate);

    public abstract bool IsCloudFileNewer(string fileName, DateTime lastKnownCloudDate);

    public abstract void PurgeCloudFile(string fileName);

    public override bool WriteAllBytes(string fileName, byte[] bytes, bool saveToCloud, ref DateTime cloudDate, out bool savedToCloud)
    {
        savedToCloud = false;
        if (CloudEnabled && saveToCloud)
        {
            try
            {
                // A newer copy elsewhere is left alone: savedToCloud stays false and the file is
                // written here only.
                if (!IsCloudFileNewer(fileName, cloudDate)) savedToCloud = WriteAllBytesToCloud(fileName, bytes, out cloudDate);
            }
            catch (IOException fault)
            {
                // The local file must be written before the cloud copy is purged, or a failure
                // here could leave no copy at all.
                if (!base.WriteAllBytes(fileName, bytes, false, ref cloudDate, out _)) return false;
                // An old copy elsewhere would win over the new file here.
                AnalyticsManager.SendEvent("delete_cloud_file", "exception", fault.Message);
                try { PurgeCloudFile(fileName); }
                catch (IOException) { }
                // True means that the local file was written; savedToCloud is still false.
                return true;
            }
        }
        return base.WriteAllBytes(fileName, bytes, false, ref cloudDate, out _);
    }

    public override byte[]? ReadAllBytes(string fileName, bool preferLocal, out DateTime cloudDate, out bool isCloudFile)
    {
        var local = base.ReadAllBytes(fileName, preferLocal, out cloudDate, out isCloudFile);
        if (!CloudEnabled || (preferLocal && local is not null)) return local;
        try { return ReadAllBytesFromCloud(fileName, out cloudDate) ?? local; }
        catch (IOException) { return local; }
    }
}
