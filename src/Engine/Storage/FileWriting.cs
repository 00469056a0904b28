namespace Vornhale.Engine;

/// <summary>A file on its way to the disk, while the game goes on. A routine can wait for it.</summary>
public sealed class FileWriting : IWait
{
    readonly Task<bool> m_writing;

    internal FileWriting(Task<bool> writing) => m_writing = writing;

    public bool IsDone => m_writing.IsCompleted;

    /// <summary>
    /// Whether the work has succeeded. After <see cref="FileFolder.WriteLater"/>, this means that the file has been written; if not, the old one is still
    /// there. Waits until the work is over.
    /// </summary>
    public bool HasWorked => m_writing.Result;

    /// <summary>Whether the work is over and has failed. Never waits.</summary>
    public bool HasFailed => IsDone && !HasWorked;
}
