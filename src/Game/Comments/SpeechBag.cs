namespace Vornhale.Game;

/// <summary>Chatter between the players of a match.</summary>
public sealed class SpeechBag : Component
{
    /// <summary>Terms, of which one is sent.</summary>
    public string[] speechLines = ["Edit me"];
    public float minDelayTime, maxDelayTime;
    public float chanceToSpeak = 1;
    public bool repeat;

    /// <summary>A line is on its way.</summary>
    public bool IsSpeaking => false;

    /// <summary>To this player; 0 means all.</summary>
    public void Speak(int toPlayerUID) { }

    public void CancelSpeak() { }

    public string ServerGetSpeechLine() => "";
}
