namespace Vornhale.Engine;

/// <summary>A file on its way from the disk, while the game goes on. A routine can wait for it.</summary>
public sealed class FileReading : IWait
{
    readonly Task<byte[]?> m_reading;

    internal FileReading(Func<byte[]?> read) => m_reading = Task.Run(read);

    public bool IsDone => m_reading.IsCompleted;

    /// <summary>Null when there is no such file, or it cannot be read. Asked too early, this waits.</summary>
    public byte[]? Bytes => m_reading.Result;
}
