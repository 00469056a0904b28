namespace Vornhale.Content;

/// <summary>A picture that is worked out beside the game.</summary>
/// <param name="start">Called by whoever first asks for the picture, on the game's own thread. What it begins may take its time.</param>
sealed class PaintedTexture(string name, int width, int height, Func<Task<uint[]>> start) : Texture(name, width, height)
{
    static int s_lastStart = -1;

    // Let go of with the pixels: it may hold them, too.
    Func<Task<uint[]>>? m_start = start;

    Task<uint[]>? m_work;

    Task<uint[]> Work => m_work ??= m_start!();

    public override uint[] Pixels
    {
        get => Work.Result;
        set => (m_work, m_start) = (Task.FromResult(value), null);
    }

    public override long ByteCount => m_work is { IsCompletedSuccessfully: true } ? base.ByteCount : 0;

    /// <summary>Only one is begun in a frame: a list of thirty new pictures must not make the game halt.</summary>
    public override bool IsReady
    {
        get
        {
            if (m_work is null && s_lastStart == Time.FrameCount) return false;
            if (m_work is null) s_lastStart = Time.FrameCount;
            return Work.IsCompleted;
        }
    }
}
