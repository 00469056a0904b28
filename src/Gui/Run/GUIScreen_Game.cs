namespace Vornhale.Gui;

/// <summary>The screen during a ride: turns input into jumps and tricks, and frames the run (see the Camera part).</summary>
public sealed partial class GUIScreen_Game : GUIScreen
{
    public SceneObject? multiplayerCommentatorPosition;

    bool m_hasPendingPause;

    /// <summary>The last frame in which this screen, or one above it, read the player's input.</summary>
    int m_lastHeard;

    public override SceneObject? CurrentCommentatorPosition =>
        Mission.Instance is { IsMultiplayer: true } ? multiplayerCommentatorPosition : base.CurrentCommentatorPosition;

    public override bool AllowFlipCommentatorHorizontal => true;

    public override bool AutoSelectButtons => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        Player.LookAtPosJumped += AddPlayerChangeOffset;
        UiInput.AfterInput += HearJump;
        FollowHands(true);
    }

    protected override void OnDestroyed()
    {
        Player.LookAtPosJumped -= AddPlayerChangeOffset;
        UiInput.AfterInput -= HearJump;
        FollowHands(false);
        base.OnDestroyed();
    }

    public override void OnOpening()
    {
        base.OnOpening();

        // The camera jumps to the rider. If it has been following him all along, as when he has just been offered a second chance, it glides on instead.
        if (MainCamera.Instance?.IsGuidedBy(this) != true) SnapNextCameraUpdate();

        // Asks for a pause if the window lost the focus before the ride began, as nothing reports that again.
        m_hasPendingPause = !Runtime.IsFocused && Mission.Instance is not { IsMultiplayer: true };
        SoundManager.Instance?.PlayMusic(music, false);
    }

    public override bool OnBack()
    {
        Mission.Instance?.Pause();
        return true;
    }

    public override void OnGesture(GUIGestureType gesture)
    {
        if (Player.Instance is not { } player) return;
        switch (gesture)
        {
            case GUIGestureType.SwipeLeft: Swipe(player, Player.TrickDirection.Left); break;
            case GUIGestureType.SwipeRight: Swipe(player, Player.TrickDirection.Right); break;
            case GUIGestureType.SwipeUp: Swipe(player, Player.TrickDirection.Up); break;
            case GUIGestureType.SwipeDown: Swipe(player, Player.TrickDirection.Down); break;
        }
    }

    protected override void OnPaused(bool paused)
    {
        if (paused) AskForPause();
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (focused) m_hasPendingPause = false;

        // Losing the focus does not pause a match: that would stop everybody, and somebody always has another window to look at.
        else if (Mission.Instance is not { IsMultiplayer: true }) AskForPause();
    }

    void AskForPause()
    {
        m_hasPendingPause = true;
        Mission.Instance?.Pause();
    }

    public override void OnUpdate()
    {
        // In a match, minimising the window pauses the ride, but the game itself keeps running because the others depend on it. If somebody else has just ended
        // this player's pause, the player has to wait before pausing again.
        if (!m_hasPendingPause && Runtime.Platform.Window.IsMinimised && Mission.Instance is not Mission_Multiplayer { MayPause: false }) AskForPause();

        if (Input.Pad.WasLost && Mission.Instance is not { IsMultiplayer: true }) AskForPause();

        // While screens change, the stack refuses the pause screen, so this asks again: the run must not go on behind another window.
        if (m_hasPendingPause)
        {
            if (GUIScreenManager.CurrentScreen is GUIScreen_GamePause) m_hasPendingPause = false;
            else Mission.Instance?.Pause();
        }
        UpdatePlayerInput();
    }

    /// <summary>Turns keys and touches into jumps and tricks. Also called by screens that let the run go on behind them.</summary>
    public void UpdatePlayerInput()
    {
        m_lastHeard = Time.FrameCount;
        if (Player.Instance is not { } player) return;
        UpdateJump(player);
        UpdateTricks(player);
        UpdateExtras();
    }

    /// <summary>
    /// When the key for extras is pressed, uses a booster or, in a match, the powerup. If there is no booster, the same button on a game pad takes a photo, but
    /// not in a match.
    /// </summary>
    static void UpdateExtras()
    {
        if (!Controls.Booster.WasPressed) return;
        if (GUIPiece.Get<GUIPiece_GameProp>() is { } boosters && boosters.UseMostOwned()) return;
        if (Mission.Instance is not { AllowPhotos: true })
        {
            if (GUIPiece.Get<GUIPiece_GamePowerup>() is { IsShowing: true } powerup) powerup.UsePowerup();
        }
        else if (Controls.Photo.WasPressed)
        {
            TrickShotManager.Instance?.TakePauseTrickShot();
        }
    }

    /// <summary>
    /// Whether the player is holding the jump key, the game pad's button for it, or a press by mouse, finger or Return that no button on screen has taken.
    /// </summary>
    internal static bool IsJumpHeld => GUIScreenManager.FallThroughPressCount >= 1 || Controls.Jump.IsHeld;

    /// <summary>
    /// Passes a jump on to the rider before the fixed steps of the same frame. Does so only when the key has just gone down or up: at other times this would
    /// override simulated players, who steer the rider themselves.
    /// </summary>
    void HearJump()
    {
        if (m_lastHeard == Time.FrameCount - 1 && IsJumpHeld != m_wasJumpHeld && Player.Instance is { } player) UpdateJump(player);
    }

    void UpdateJump(Player player)
    {
        var isPressed = IsJumpHeld;
        HasSteered |= isPressed;
        var isHeld = Teach(player, isPressed);
        player.LiftInput = isHeld != Player.ReverseControls ? 1 : 0;
    }

    void UpdateTricks(Player player)
    {
        if (Controls.TrickLeft.WasPressed) StartTrick(player, Player.TrickDirection.Left);
        else if (Controls.TrickRight.WasPressed) StartTrick(player, Player.TrickDirection.Right);
        else if (Controls.TrickUp.WasPressed) StartTrick(player, Player.TrickDirection.Up);
        else if (Controls.TrickDown.WasPressed) StartTrick(player, Player.TrickDirection.Down);
        else FinishSwipe(player);
    }
}
