namespace Vornhale.Engine;

/// <summary>A file on its way to the disk, while the game goes on. A routine can wait for it.</summary>
public sealed class FileWriting : IWait
{
    readonly Task<bool> m_writing;

    internal FileWriting(Task<bool> writing) => m_writing = writing;

    public bool IsDone => m_writing.IsCompleted;

    /// <summary>Whether the file has been written. If not, the old one is still there. Waits until the writing is over.</summary>
    public bool HasWorked => m_writing.Result;

    /// <summary>Whether the writing is over and has failed, so that the old file is still there. Never waits.</summary>
    public bool HasFailed => IsDone && !HasWorked;
}
