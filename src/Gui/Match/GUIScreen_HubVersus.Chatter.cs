namespace Vornhale.Gui;

// Poking each other while waiting, and what is said about it.
public sealed partial class GUIScreen_HubVersus
{
    public SpeechBag? speechOnJoin, speechOnBored, speechOnStartCountdown, speechOnCancelCountdown, speechOnCountdownStopped, speechOnPokeSelf,
        speechOnPokePlayer;

    /// <summary>What the goat says to whoever pokes too much.</summary>
    public CommentMessageBag? spamMessageBag;

    /// <summary>This many pokes are too many; one is forgotten each second.</summary>
    public float pokeSpamLimit = 12;

    /// <summary>Raised with the number of the seat when this player pokes somebody there.</summary>
    public event Action<int>? Poked;

    /// <summary>Raised with the number of the seat when somebody there says something.</summary>
    public event Action<int>? Spoken;

    bool m_isPokeMuted;
    float m_pokeSpamTimer;

    void ForgetPokes() => (m_pokeSpamTimer, m_isPokeMuted) = (0, false);

    void UpdatePokes()
    {
        m_pokeSpamTimer = MathF.Max(0, m_pokeSpamTimer - Time.RealDelta);
        if (m_pokeSpamTimer == 0) m_isPokeMuted = false;
    }

    void OnPlayerClicked(GUIButton button)
    {
        if (m_stateMachine.State != State.Lobby || m_countdownActive || m_isPokeMuted || Client is not { IsConnected: true } client || playerList is null)
            return;
        var seat = playerList.FindElementIndex<GUIElement_HubNetLobbyPlayer>(one => one.button == button);
        if (seat < 0 || playerList.GetElementAt<GUIElement_HubNetLobbyPlayer>(seat) is not { PlayerUID: not 0 } slot) return;
        Poked?.Invoke(seat);
        if ((slot.IsLocalPlayer ? speechOnPokeSelf : speechOnPokePlayer).OrNull()?.ServerGetSpeechLine() is { Length: > 0 } line)
            client.ClientBlackboard.SendSpeech(0, line, slot.PlayerName);
        if (speechOnBored.OrNull() is { IsSpeaking: true } bored) bored.Speak(0);
        if (++m_pokeSpamTimer < pokeSpamLimit) return;
        spamMessageBag.OrNull()?.Speak(false);
        m_isPokeMuted = true;
    }

    void OnClientBlackboardMessageReceived(BlackboardMessage message)
    {
        if (m_stateMachine.State != State.Lobby || message.type != BlackboardMessageType.Speech || playerList is null) return;
        var seat = playerList.FindElementIndex<GUIElement_HubNetLobbyPlayer>(one => one.PlayerUID == message.dataInt);
        if (seat < 0 || message.dataInt == 0) return;
        playerList.GetElementAt<GUIElement_HubNetLobbyPlayer>(seat)!.Say(message);
        Spoken?.Invoke(seat);
    }

    void CancelChatter()
    {
        foreach (var bag in (ReadOnlySpan<SpeechBag?>)[speechOnJoin, speechOnBored, speechOnStartCountdown, speechOnCancelCountdown, speechOnCountdownStopped])
            bag.OrNull()?.CancelSpeak();
    }
}
