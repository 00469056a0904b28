namespace Vornhale.Gui;

/// <summary>Open while the player rides: turns input into riding and tricks, and frames the run (see the Camera part).</summary>
public sealed partial class GUIScreen_Game : GUIScreen
{
    public SceneObject? multiplayerCommentatorPosition;

    bool m_hasPendingPause;

    /// <summary>The last frame in which this screen, or one above it, listened to whoever rides.</summary>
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

        // Below the offer for whoever was caught the view has followed him all the time, and now glides on.
        if (MainCamera.Instance?.IsGuidedBy(this) != true) SnapNextCameraUpdate();

        // Whoever left the window before the ride began is not told again.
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

        // In a match that would stop everybody, and somebody always has another window to look at.
        else if (Mission.Instance is not { IsMultiplayer: true }) AskForPause();
    }

    void AskForPause()
    {
        m_hasPendingPause = true;
        Mission.Instance?.Pause();
    }

    public override void OnUpdate()
    {
        // Others wait for a match's windows, so they go on while they are minimised; the ride does not, unless somebody has just ended its pause.
        if (!m_hasPendingPause && Runtime.Platform.Window.IsMinimised && Mission.Instance is not Mission_Multiplayer { MayPause: false }) AskForPause();

        if (Input.Pad.WasLost && Mission.Instance is not { IsMultiplayer: true }) AskForPause();

        // While screens change, the stack refuses the pause screen; the run must not go on behind another window.
        if (m_hasPendingPause)
        {
            if (GUIScreenManager.CurrentScreen is GUIScreen_GamePause) m_hasPendingPause = false;
            else Mission.Instance?.Pause();
        }
        UpdatePlayerInput();
    }

    /// <summary>Turns keys and fingers into riding. Screens that let the run go on below them call it, too.</summary>
    public void UpdatePlayerInput()
    {
        m_lastHeard = Time.FrameCount;
        if (Player.Instance is not { } player) return;
        UpdateJump(player);
        UpdateTricks(player);
        UpdateExtras();
    }

    /// <summary>One key for whatever else is at hand: a booster, a powerup, the camera.</summary>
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

    /// <summary>The key or the pad's button of the jump, or a press by mouse, finger or Return that no button has taken.</summary>
    internal static bool IsJumpHeld => GUIScreenManager.FallThroughPressCount >= 1 || Controls.Jump.IsHeld;

    /// <summary>Takes a jump to the rider before the steps of the same frame. Only when the key goes down or up: in between, whoever rides by himself
    /// steers.</summary>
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
