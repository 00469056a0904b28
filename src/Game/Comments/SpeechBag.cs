namespace Vornhale.Game;

/// <summary>
/// Chatter between the players of a match: sends one of its lines, at once or after a delay. Whether it says anything at all can be left to chance. A bag in a
/// template can only speak without a delay, as templates never come alive.
/// </summary>
public sealed class SpeechBag : Component
{
    /// <summary>The terms of the lines. They are sent one at a time, picked at random.</summary>
    public string[] speechLines = ["Edit me"];
    public float minDelayTime, maxDelayTime;
    public float chanceToSpeak = 1;

    /// <summary>Whether to go on sending lines until cancelled. Has no effect if both delays are the same.</summary>
    public bool repeat;

    /// <summary>Whether the delays go on while the game is paused.</summary>
    public bool speaksInPause;

    int m_toPlayerUID;
    bool m_isInvokeActive;
    float m_delayTime, m_speakTime;

    /// <summary>Whether a line is waiting to be sent.</summary>
    public bool IsSpeaking => m_isInvokeActive;

    /// <summary>Sends a line to one player, or to everybody if the id is 0. It replaces a line that is still waiting.</summary>
    public void Speak(int toPlayerUID)
    {
        CancelSpeak();
        m_toPlayerUID = toPlayerUID;
        m_delayTime = Rng.Range(minDelayTime, maxDelayTime);
        if (m_delayTime <= 0)
        {
            SendSpeech();
            return;
        }
        m_isInvokeActive = true;
        m_speakTime = Time.RealNow + m_delayTime;
        if (!speaksInPause) CallLater(SendSpeech, m_delayTime);
    }

    protected override void OnFrame()
    {
        if (speaksInPause && m_isInvokeActive && Time.RealNow >= m_speakTime) SendSpeech();
    }

    public void CancelSpeak()
    {
        CancelCalls();
        (m_isInvokeActive, m_delayTime) = (false, 0);
    }

    void SendSpeech()
    {
        if (NetClient.Instance is { IsConnected: true } client && ServerGetSpeechLine() is { Length: > 0 } line)
            client.ClientBlackboard.SendSpeech(m_toPlayerUID, line, "");
        m_isInvokeActive = false;
        if (repeat && minDelayTime < maxDelayTime) Speak(m_toPlayerUID);
    }

    /// <summary>Chooses a line without sending it. Empty if nothing is to be said this time.</summary>
    public string ServerGetSpeechLine() => speechLines.Length > 0 && Rng.Value <= chanceToSpeak ? speechLines[Rng.Range(0, speechLines.Length)] : "";
}
