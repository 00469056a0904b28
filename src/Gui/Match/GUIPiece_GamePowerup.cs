using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The slot for a powerup. A pickup flies into it, the icon spins through all the powerups, and the chosen one waits there to be used.</summary>
public sealed class GUIPiece_GamePowerup : GUIPiece
{
    public enum PowerupState { Empty = 0, Tweening = 1, Cycling = 2, Selected = 3, Used = 4 }

    /// <summary>How many steps the roulette takes, drawn at random. The upper limit is exclusive.</summary>
    public int cycleCountMin = 15, cycleCountMax = 20;

    /// <summary>Seconds for each step, in game time, so that the roulette stands still while the game does.</summary>
    public float cycleStepDuration = 0.1f;
    public float tweenDuration = 0.7f;
    public GUITransition? transition;

    /// <summary>Where the flying icon lands.</summary>
    public SceneObject? pivot;
    public Sprite? powerupIcon;

    /// <summary>Shows that the powerup is meant for one player, and can be aimed.</summary>
    public Sprite? targetIndicator;
    public float showTargetIndicatorDuration = 0.25f;

    /// <summary>The powerup's name. It shows for a moment when the roulette has stopped.</summary>
    public GUITransition? nameTransition;
    public Label? nameLabel;
    public float nameDuration = 2.5f;

    /// <summary>Would show, on a television, which button of the pad uses the powerup, but nothing sets this field.</summary>
    public GUITransition? gamepadButtonTransition;
    public Sprite? gamepadButtonSprite;
    public string spriteNameAndroidTV = "";
    public GUIButton? powerupButton;
    public Sprite? uiAnimSprite;
    public SceneObject? uiPickupEffect, uiLandedEffect;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? rouletteActiveSound, rouletteEndSound;

    readonly SimpleStateMachine<PowerupState> m_powerupState = new();
    readonly List<Powerup> m_randomPowerupJukebox = [];
    AudioSource? m_audio;
    Powerup? m_currentPowerup;
    float m_cycleTimer, m_cycleStepTimer;

    public PowerupState CurrentState => m_powerupState.State;

    public Powerup? CurrentPowerup => m_currentPowerup;

    protected override void OnCreated()
    {
        base.OnCreated();
        Reset();
        m_audio = audioSourceSettings?.CreateSource(Object);
        if (PlatformUtils.IsAndroidTV() && gamepadButtonSprite is not null) gamepadButtonSprite.spriteName = spriteNameAndroidTV;
        m_powerupState.StateEntered = OnStateEntered;
        m_powerupState.StateUpdated = OnStateUpdated;
        Collectable_RandomPowerup.Collected += OnCollected;
    }

    protected override void OnDestroyed()
    {
        Collectable_RandomPowerup.Collected -= OnCollected;
        base.OnDestroyed();
    }

    protected override void OnShowing()
    {
        GUIUtils.Listen(powerupButton, OnButtonClicked);
        if (CurrentState is PowerupState.Empty or PowerupState.Used) transition?.Hide();
        else transition?.Show();
        if (CurrentState == PowerupState.Selected) ShowGamepadTransition(snap: true);
        else gamepadButtonTransition?.Hide();
    }

    protected override void OnHiding()
    {
        m_audio?.Stop();
        HideFlyingIcon();
        if (powerupButton is not null) powerupButton.Clicked -= OnButtonClicked;
    }

    protected override void OnUpdate()
    {
        m_powerupState.UpdateState();
        if (CurrentState == PowerupState.Selected && m_currentPowerup is { target: PowerupTarget.SingleOther }) Aim();
    }

    /// <summary>
    /// Aims the powerup with the number keys: 1 stands for the first player in the strip along the top of the screen, 2 for the second, and so on.
    /// </summary>
    static void Aim()
    {
        if (Get<GUIPiece_GameNetPoints>() is not { playerPointsList: { } players } strip) return;
        for (var i = 0; i < Controls.Targets.Length && i < players.ElementCount; i++)
            if (Controls.Targets[i].WasPressed && players.GetElementAt<GUIElement_GameNetPlayerPoints>(i) is { IsLocalPlayer: false } chosen)
                strip.PowerupTargetPlayerUID = chosen.PlayerUID;
    }

    public void Reset()
    {
        transition?.SnapHide();
        gamepadButtonTransition?.SnapHide();
        SetPowerup(null);
        m_powerupState.SetState(PowerupState.Empty, false);
        m_cycleTimer = m_cycleStepTimer = 0;
        HideFlyingIcon();
    }

    public void SetPowerup(Powerup? powerup)
    {
        m_currentPowerup = powerup;
        if (powerupIcon is not null) powerupIcon.spriteName = powerup?.iconName ?? "";
        nameTransition?.Hide();
        ClearTargetIndicator();
    }

    public void ClearTargetIndicator()
    {
        if (targetIndicator is null) return;
        Tween.StopAllOf(targetIndicator);
        targetIndicator.Object.SetActive(false);
    }

    public void ShowGamepadTransition(bool snap)
    {
        if (!PlatformUtils.IsAndroidTV()) return;
        if (snap) gamepadButtonTransition?.SnapShow();
        else gamepadButtonTransition?.Show();
    }

    // ---- into the slot ----

    void OnCollected(Collectable_RandomPowerup powerup) => OnPickUpPowerup(powerup.Object);

    /// <summary>Takes a powerup that was picked up, unless the slot already holds one.</summary>
    /// <param name="powerupObject">
    /// The pickup, from which an icon flies into the slot. If null, nothing flies, and the roulette starts at once, even if the slot already holds a powerup.
    /// </param>
    public void OnPickUpPowerup(SceneObject? powerupObject)
    {
        if (powerupObject is null || uiAnimSprite is null || pivot is null)
        {
            m_powerupState.SetState(PowerupState.Tweening, false);
            Land();
            return;
        }
        if (m_currentPowerup is not null) return;

        var flying = uiAnimSprite.Object;
        Tween.StopAllOf(uiAnimSprite);
        flying.LocalPosition = GUIUtils.WorldToLocalPosition(powerupObject.Position, flying.Parent ?? Object);
        flying.SetActive(true);
        flying.LocalScale = new Vector3(0.2f, 0.2f, 1);
        Tween.Position(flying, pivot.Position, tweenDuration).Ease(EaseKind.QuadIn).Then(Land);
        Tween.Scale(flying, Vector3.One, tweenDuration / 2);
        GUIUtils.Instantiate(uiPickupEffect, uiAnimSprite, pooled: true);
        m_powerupState.SetState(PowerupState.Tweening, false);
    }

    void Land()
    {
        GUIUtils.Instantiate(uiLandedEffect, powerupIcon, pooled: true);
        HideFlyingIcon();
        if (CurrentState == PowerupState.Tweening) m_powerupState.SetState(PowerupState.Cycling, false);
    }

    void HideFlyingIcon()
    {
        if (uiAnimSprite is null) return;
        Tween.StopAllOf(uiAnimSprite);
        uiAnimSprite.Object.SetActive(false);
    }

    // ---- the roulette ----

    void OnStateEntered(PowerupState state)
    {
        switch (state)
        {
            case PowerupState.Empty:
                SetPowerup(null);
                break;
            case PowerupState.Tweening:
                transition?.Show();
                LockButton(true);
                SetPowerup(null);
                m_audio?.Stop();
                break;
            case PowerupState.Cycling:
                LockButton(true);
                m_cycleTimer = Rng.Range(cycleCountMin, cycleCountMax) * cycleStepDuration;
                m_cycleStepTimer = 0;
                m_randomPowerupJukebox.Clear();
                m_randomPowerupJukebox.AddRange(PowerupManager.Instance?.PowerupList ?? []);
                ListUtils.Shuffle(m_randomPowerupJukebox);
                Play(rouletteActiveSound, loop: true);
                break;
            case PowerupState.Selected:
                PowerupManager.Instance?.ClientPickUpPowerup(m_currentPowerup!);
                LockButton(false);
                ShowGamepadTransition(snap: false);
                GUIUtils.SetTerm(nameLabel, m_currentPowerup!.displayName);
                nameTransition?.Show();
                if (m_currentPowerup is { target: PowerupTarget.SingleOther }) ShowTargetIndicator();
                else ClearTargetIndicator();
                Play(rouletteEndSound, loop: false);
                break;
            case PowerupState.Used:
                SetPowerup(null);
                m_audio?.Stop();
                break;
        }
    }

    void OnStateUpdated(PowerupState state, float realTime, float gameTime)
    {
        if (state == PowerupState.Cycling)
        {
            Spin(Time.Delta);
        }
        else if (state == PowerupState.Tweening)
        {
            foreach (var powerup in PowerupManager.Instance?.PowerupList ?? []) SpriteAtlas.Prepare(powerup.iconName);

            // Starts the roulette even if the flying icon never arrives.
            if (realTime > tweenDuration) m_powerupState.SetState(PowerupState.Cycling, false);
        }
        else if (gameTime > nameDuration)
        {
            nameTransition?.Hide();
        }
    }

    void Spin(float seconds)
    {
        m_cycleTimer = MathF.Max(0, m_cycleTimer - seconds);
        if (m_cycleTimer <= 0 || m_randomPowerupJukebox.Count == 0)
        {
            m_powerupState.SetState(m_currentPowerup is not null ? PowerupState.Selected : PowerupState.Empty, false);
            return;
        }
        m_cycleStepTimer -= seconds;
        if (m_cycleStepTimer > 0) return;
        m_cycleStepTimer += cycleStepDuration;
        var next = m_randomPowerupJukebox[0];
        SetPowerup(next);
        m_randomPowerupJukebox.RemoveAt(0);
        m_randomPowerupJukebox.Add(next);
    }

    /// <summary>Locks the button while the powerups still spin. A click on it is then a jump.</summary>
    void LockButton(bool isLocked)
    {
        if (powerupButton is null) return;
        powerupButton.Object.Get<TouchArea>()?.Enabled = !isLocked;
        powerupButton.toggleMode = isLocked ? GUIButton.ToggleMode.StickyToggle : GUIButton.ToggleMode.None;
        powerupButton.IsSelected = isLocked;
    }

    void ShowTargetIndicator()
    {
        if (targetIndicator is null) return;
        Tween.StopAllOf(targetIndicator);
        targetIndicator.Object.SetActive(true);
        targetIndicator.Object.LocalScale = new Vector3(0.01f);
        targetIndicator.Alpha = 0;
        Tween.Alpha(targetIndicator, 1, showTargetIndicatorDuration / 2);
        Tween.Scale(targetIndicator.Object, Vector3.One, showTargetIndicatorDuration).Ease(EaseKind.BackOut);
    }

    void Play(Sound? sound, bool loop)
    {
        if (m_audio is null) return;
        m_audio.Stop();
        (m_audio.clip, m_audio.loop) = (sound?.AnyClip, loop);
        if (m_audio.clip is not null) m_audio.Play();
    }

    // ---- out of the slot ----

    void OnButtonClicked(GUIButton button) => UsePowerup();

    /// <summary>Uses the powerup. If it could not help now, the player keeps it. A player who has been caught loses it without any effect.</summary>
    public void UsePowerup()
    {
        if (CurrentState != PowerupState.Selected || NetClient.Instance?.ClientBlackboard is not { ScreenState: BlackboardScreenState.Game } match) return;
        if (m_currentPowerup is { IsInVain: true })
        {
            Refuse();
            return;
        }
        if (Player.Instance is not null && !match.IsPlayerDead(BlackboardPlayer.INVALID_UID)) PowerupManager.Instance?.ClientUsePowerup(m_currentPowerup!);
        transition?.Hide();
        gamepadButtonTransition?.Hide();
        m_powerupState.SetState(PowerupState.Used, false);
    }

    /// <summary>The icon shakes its head.</summary>
    void Refuse()
    {
        if (powerupIcon is not { Object: var icon }) return;
        Tween.Value(icon, 1, 0, 0.5f, left => icon.LocalEulerAngles = new Vector3(0, 0, 16 * left * MathF.Sin(left * 6 * MathF.PI)));
    }
}
