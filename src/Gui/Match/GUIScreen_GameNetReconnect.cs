/*
 * Holds the game at time scale 0 while the player decides what to do about a lost connection. A
 * retry calls the client's Reconnect, and from then on the client's events choose what is shown:
 * connecting, failed or successful. Success and cancelling both end in Go, which leads to
 * GUIScreen_GameRestart; cancelling first disconnects the client and shuts down the server. The
 * handlers attached in OnOpening have to come off again, so both OnClosing and OnDestroyed detach
 * them.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Shown when the connection to a match is lost: the player can try again or leave.</summary>
public sealed class GUIScreen_GameNetReconnect : GUIScreen
{
    const string TimeRequest = "net_reconnect";

    public GUITransition[] buttonTransitions = [];
    public GUIButton? retryButton, cancelButton;
    public GUITransition? connectingTransition, successTransition;

    /// <summary>Wobbles when the connection cannot be restored.</summary>
    public SceneObject? errorPivot;
    public float errorShakeAmount = 20, errorShakeDuration = 0.5f;
    public Sound? errorSound;

    public GUIScreen_GameNetReconnect() => (minTransitionDuration, sfxDuckTarget, hideCommentatorOnClose) = (0.5f, 1, true);

    public override void OnOpening()
    {
        base.OnOpening();
        EnableRetry(false);
        GUIUtils.Listen(retryButton, OnRetryClick);
        GUIUtils.Listen(cancelButton, OnCancelClick);
        // The buttons are connected before this check, so cancelling still works when there is no
        // client.
        if (NetClient.Instance is not { } client) return;
        client.Connecting += OnClientConnecting;
        client.Disconnected += OnClientDisconnected;
        client.Ready += OnClientReady;
    }

    public override void OnOpened()
    {
        base.OnOpened();
        TimeScaleManager.SetTimeScale(TimeRequest, 0);
    }

    /// <summary>
    /// Asks the client anew in each update, so whatever the handlers set on the button lasts only
    /// until the next one.
    /// </summary>
    public override void OnUpdate() => EnableRetry(NetClient.Instance is { IsReadyToConnect: true });

    public override void OnClosing()
    {
        base.OnClosing();
        if (retryButton is not null) retryButton.Clicked -= OnRetryClick;
        if (cancelButton is not null) cancelButton.Clicked -= OnCancelClick;
        StopListening();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        TimeScaleManager.SetTimeScale(TimeRequest, 1);
    }

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    /// <summary>
    /// May run twice, on closing and on destruction: removing a handler that is no longer attached
    /// does nothing.
    /// </summary>
    void StopListening()
    {
        if (NetClient.Instance is not { } client) return;
        client.Connecting -= OnClientConnecting;
        client.Disconnected -= OnClientDisconnected;
        client.Ready -= OnClientReady;
    }

    void EnableRetry(bool isEnabled)
    {
        if (retryButton is not null) retryButton.IsDisabled = !isEnabled;
    }

    void OnRetryClick(GUIButton button)
    {
        EnableRetry(false);
        // A retry that cannot even begin is shown as an error here, without waiting for an event
        // from the client.
        if (NetClient.Instance is not { } client || !client.Reconnect()) OnError();
    }

    void OnCancelClick(GUIButton button)
    {
        NetClient.Instance?.Disconnect();
        NetServer.Instance?.Shutdown();
        Go();
    }

    public override bool OnBack()
    {
        // The button may be null here, which does no harm because OnCancelClick does not use its
        // argument.
        OnCancelClick(cancelButton!);
        return true;
    }

    void Go() => Screens.Insist(this, GUIScreenManager.SetScreen<GUIScreen_GameRestart>);

    void OnClientConnecting(string address, NetCommType commType)
    {
        ShowButtons(false);
        connectingTransition?.Show();
        successTransition?.Hide();
    }

    void OnClientDisconnected(NetDisconnectReason reason) => OnError();

    void OnClientReady()
    {
        ShowButtons(false);
        connectingTransition?.Hide();
        successTransition?.Show();
        Go();
    }

    void OnError()
    {
        ShowButtons(true);
        connectingTransition?.Hide();
        successTransition?.Hide();
        if (errorPivot is not null)
        {
            // A second error can arrive during the shake. Without stopping the tween and resetting
            // the rotation, the new shake would start from a tilted pivot.
            Tween.StopAll(errorPivot);
            errorPivot.LocalRotation = Quaternion.Identity;
            Tween.LocalRotation(errorPivot, new Vector3(0, 0, errorShakeAmount), errorShakeDuration).Ease(EaseKind.Punch);
        }
        SoundManager.Instance?.PlaySound(errorSound, SoundGroup.UI);
        EnableRetry(true);
    }

    void ShowButtons(bool areShown)
    {
        foreach (var transition in buttonTransitions) transition.SetVisible(areShown, snap: false);
    }
}
