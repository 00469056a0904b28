using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Vornhale.Engine;

/// <summary>
/// A file that has been renamed has its new name on the disk only once its folder is there, too: without this a power cut can bring the old
/// file back. It needs nothing else of the engine, so that other programs can take this file along.
/// </summary>
static class FolderSync
{
    /// <summary>Returns when the names in this folder are on the disk. False where that cannot be had; the files are whole all the same.</summary>
    public static bool Flush(string folder)
    {
        // Windows keeps a journal of names, and has no call for it.
        if (OperatingSystem.IsWindows()) return false;
        using var handle = new SafeFileHandle(open(folder, flags: 0), ownsHandle: true);
        if (handle.IsInvalid) return false;
        try
        {
            RandomAccess.FlushToDisk(handle);
            return true;
        }
        catch (IOException) { return false; }
    }

    [DllImport("libc")] static extern int open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);
}
