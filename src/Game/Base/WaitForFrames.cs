namespace Vornhale.Game;

/// <summary>Lets a routine wait for a number of frames.</summary>
public sealed class WaitForFrames(int frameCount) : IWait
{
    int m_currentFrame;

    /// <summary>Asked at once and then once a frame; each asking counts.</summary>
    public bool IsDone => m_currentFrame++ >= frameCount;

    public void Reset() => m_currentFrame = 0;
}
