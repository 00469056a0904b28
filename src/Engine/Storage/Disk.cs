using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Vornhale.Engine;

/// <summary>How disks and those who share them behave. It needs nothing else of the engine, so that the server can take this file along.</summary>
static class Disk
{
    /// <summary>Virus scanners and backups like to hold a file for a moment, most of all one that has just been written. A second is enough.</summary>
    public const int Tries = 50, MillisecondsBetweenTries = 20;

    public static bool IsFault(Exception e) => e is IOException or UnauthorizedAccessException;

    // Windows (a whole file or a part of it), Linux and macOS each have a number of their own for it.
    public static bool IsHeldByAnother(Exception e) => e is IOException { HResult: unchecked((int)0x80070020) or unchecked((int)0x80070021) or 11 or 35 };

    /// <summary>Gives a file another name, in place of the file that had it. One of the two is there at every moment, also after a power cut.</summary>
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
    /// Returns when the names in this folder are on the disk: without this a power cut can bring the old file back. False where that cannot be had;
    /// the files are whole all the same.
    /// </summary>
    public static bool KeepNames(string folder)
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
        catch (Exception e) when (IsFault(e)) { return false; }
    }

    [DllImport("libc")] static extern int open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);
}
