namespace Vornhale.Content;

/// <summary>A texture that is painted on a background thread.</summary>
/// <param name="start">Called on the main thread when the picture is first needed. The task that it returns may take its time.</param>
sealed class PaintedTexture(string name, int width, int height, Func<Task<uint[]>> start) : Texture(name, width, height)
{
    static int s_lastStart = -1;

    // Dropped together with the pixels, as the function may hold them, too.
    Func<Task<uint[]>>? m_start = start;

    Task<uint[]>? m_work;

    Task<uint[]> Work => m_work ??= m_start!();

    public override uint[] Pixels
    {
        get => Work.Result;
        set => (m_work, m_start) = (Task.FromResult(value), null);
    }

    public override long ByteCount => m_work is { IsCompletedSuccessfully: true } ? base.ByteCount : 0;

    /// <summary>Begins at most one picture in each frame, as a list of thirty new ones must not freeze the game.</summary>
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
