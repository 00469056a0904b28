namespace Vornhale.Engine;

/// <summary>A file on its way to the disk, while the game goes on. A routine can wait for it.</summary>
public sealed class FileWriting : IWait
{
    readonly Task<bool> m_writing;

    internal FileWriting(Task<bool> writing) => m_writing = writing;

    public bool IsDone => m_writing.IsCompleted;

    /// <summary>False when the old file still stands. Asked too early, this waits.</summary>
    public bool HasWorked => m_writing.Result;

    /// <summary>It is over, and the old file still stands. Never waits.</summary>
    public bool HasFailed => IsDone && !HasWorked;
}
