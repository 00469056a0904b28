namespace Vornhale.Game;

/// <summary>Lets a routine wait for a number of frames.</summary>
public sealed class WaitForFrames(int frameCount) : IWait
{
    int m_currentFrame;

    /// <summary>Whether enough frames have passed. Each reading counts as a frame: the routine reads it at once, and then once a frame.</summary>
    public bool IsDone => m_currentFrame++ >= frameCount;

    public void Reset() => m_currentFrame = 0;
}
