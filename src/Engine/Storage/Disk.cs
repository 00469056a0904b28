using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Vornhale.Engine;

/// <summary>
/// Deals with the habits of disks, and of other programs that use them. It needs nothing else from the engine, so that the server can share this file.
/// </summary>
static class Disk
{
    /// <summary>
    /// How often to try before giving up on a file, and how long to wait in between: a second in all. Virus scanners and backups like to hold a file for a
    /// moment, most of all one that has just been written.
    /// </summary>
    public const int Tries = 50, MillisecondsBetweenTries = 20;

    public static bool IsFault(Exception e) => e is IOException or UnauthorizedAccessException;

    // Error codes for a file in use by another program: two on Windows (the whole file or part of it), one each on Linux and macOS.
    public static bool IsHeldByAnother(Exception e) => e is IOException { HResult: unchecked((int)0x80070020) or unchecked((int)0x80070021) or 11 or 35 };

    /// <summary>Renames a file. If another one has the new name, it is replaced without a gap: even after a power cut, one of the two is there.</summary>
    public static void Move(string from, string to, int millisecondsBetweenTries = MillisecondsBetweenTries)
    {
        for (var triesLeft = Tries; ; triesLeft--)
        {
            try
            {
                File.Move(from, to, overwrite: true);
                break;
            }
            catch (Exception e) when (triesLeft > 0 && IsFault(e)) { Thread.Sleep(millisecondsBetweenTries); }
        }
        KeepNames(Path.GetDirectoryName(to)!);
    }

    public static void TryDelete(string path)
    {
        try { File.Delete(path); }
        catch (Exception e) when (IsFault(e)) { }
    }

    /// <summary>
    /// Waits until the names in this folder are on the disk. Without this, a power cut can bring an old file back. False if the system cannot do it; the files
    /// are whole all the same.
    /// </summary>
    public static bool KeepNames(string folder)
    {
        // On Windows, this is left to the journal of the file system.
        if (OperatingSystem.IsWindows()) return false;
        using var handle = new SafeFileHandle(open(folder, flags: 0), ownsHandle: true);
        if (handle.IsInvalid) return false;
        try
        {
            RandomAccess.FlushToDisk(handle);
            return true;
        }
        catch (Exception e) when (IsFault(e)) { return false; }
    }

    [DllImport("libc")] static extern int open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);
}
