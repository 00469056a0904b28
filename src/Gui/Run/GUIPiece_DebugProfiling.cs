/*
 * Works out the frame rate from the real duration of each frame: averaged over an interval, for
 * the latest frame alone, and as a running mean that favours recent frames.
 */
namespace Vornhale.Gui;

/// <summary>Shows the frames per second, measured in three ways.</summary>
public sealed class GUIPiece_DebugProfiling : GUIPiece
{
    public Label? accumulationLabel, instantLabel, lowpassLabel;
    public float accumulationInterval = 0.5f;
    public float lowpassSamples = 15;

    int m_accumulatedFrameCount;
    float m_accumulationTimeRemaining, m_accumulationFPS, m_lowpassFrameDuration;

    protected override void OnEnabled()
    {
        (m_accumulatedFrameCount, m_accumulationFPS, m_lowpassFrameDuration) = (0, 0, 0);
        m_accumulationTimeRemaining = accumulationInterval;
    }

    protected override void OnAfterFrame()
    {
        var seconds = Time.RealDelta;
        // A frame without duration would make the instant rate infinite.
        if (seconds <= float.Epsilon) return;
        m_accumulatedFrameCount++;
        m_accumulationTimeRemaining -= seconds;
        if (m_accumulationTimeRemaining <= 0)
        {
            // The remainder is zero or below by now, so this divides by the time that really
            // passed: with -0.02 left of 0.5, by 0.52.
            m_accumulationFPS = m_accumulatedFrameCount / (accumulationInterval - m_accumulationTimeRemaining);
            (m_accumulationTimeRemaining, m_accumulatedFrameCount) = (accumulationInterval, 0);
            accumulationLabel?.Write($"{m_accumulationFPS:F2}");
        }
        // The mean starts at 0 and takes in 1/15 of each new frame by default, so the first
        // readings are high: 0.015 s gives 0.001.
        m_lowpassFrameDuration = (seconds + m_lowpassFrameDuration * (lowpassSamples - 1)) / lowpassSamples;
        instantLabel?.Write($"{1 / seconds:F2}");
        lowpassLabel?.Write($"{(m_lowpassFrameDuration > float.Epsilon ? 1 / m_lowpassFrameDuration : 0):F2}");
    }
}
