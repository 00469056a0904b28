namespace Vornhale.Game;

/// <summary>Chatter between the players of a match: one of its lines, after a while, and not always. It may be a template.</summary>
public sealed class SpeechBag : Component
{
    /// <summary>Terms, of which one is sent.</summary>
    public string[] speechLines = ["Edit me"];
    public float minDelayTime, maxDelayTime;
    public float chanceToSpeak = 1;

    /// <summary>Goes on until it is cancelled. Without a range of delays it never does.</summary>
    public bool repeat;

    /// <summary>Its delays go by while the game stands still, too.</summary>
    public bool speaksInPause;

    int m_toPlayerUID;
    bool m_isInvokeActive;
    float m_delayTime, m_speakTime;

    /// <summary>A line is on its way.</summary>
    public bool IsSpeaking => m_isInvokeActive;

    /// <summary>To this player; 0 means all. It takes the place of a line that is still on its way.</summary>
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

    /// <summary>A line for the host to say himself. Empty when the bag keeps silent this time.</summary>
    public string ServerGetSpeechLine() => speechLines.Length > 0 && Rng.Value <= chanceToSpeak ? speechLines[Rng.Range(0, speechLines.Length)] : "";
}
