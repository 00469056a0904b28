using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// A screen of the game. Its hooks run in this order: OnStart, OnOpening, OnOpened, OnClosing, OnClosed; only in the game's first screen, OnOpening comes
/// before OnStart. OnUpdate runs in each frame from OnOpening to OnClosing. There is one live object per screen name; other code reaches it by its exact type.
/// </summary>
public abstract class GUIScreen : Component, ICameraGuide
{
    static readonly List<GUIScreen> s_screens = [];

    /// <summary>Content that the screen needs while it is open.</summary>
    public Bundle[] bundles = [];

    /// <summary>Pieces that are shown while the screen is open. For each, the live piece with the same name is used.</summary>
    public GUIPiece?[] pieces = [];
    public float minTransitionDuration = 0.5f;
    public Sound?[] openSounds = [];

    /// <summary>Music that the screen starts when it opens. If null, the current music goes on.</summary>
    public Sound? music;

    /// <summary>Volume of the world's sounds while the screen is open.</summary>
    public float sfxDuckTarget = 1;
    public bool autoLowpassMusic;
    public SceneObject? commentatorPosition;

    /// <summary>Where the commentator's words are. 0: beside him. Above 0: above him, and at least this far from the middle of the screen.</summary>
    public float commentatorEdge;

    /// <summary>How much higher than usual the commentator's words are when they are beside him.</summary>
    public float commentatorLift;

    /// <summary>How far the commentator and the words beside him may reach in from his edge of the window, in canvas units. 0: no limit.</summary>
    public float commentatorRoom;
    public bool hideCommentatorOnClose = true;

    public event Action<GUIScreen>? Opening, Opened, Closing;

    readonly List<GUITransition> m_localTransitions = [];
    bool m_isOpen, m_isTransitioning;
    double m_openTime;

    public bool IsOpen => m_isOpen;

    public bool IsTransitioning => m_isTransitioning;

    public float TimeSinceOpen => (float)(Time.RealNowExact - m_openTime);

    public IReadOnlyList<GUITransition> LocalTransitions => m_localTransitions;

    /// <summary>The name by which the sound manager knows this screen's requests to turn down sounds and to muffle music.</summary>
    public string AudioDuckGroupName => Name;

    // ---- what others ask of the current screen ----

    public virtual SceneObject? CurrentCommentatorPosition => commentatorPosition;

    public virtual bool AllowFlipCommentatorHorizontal => false;

    public virtual bool UseCustomWorldCamera => false;

    public virtual bool ShouldLookAtUICamera => false;

    /// <summary>Whether one button is always selected while the player uses keys or pad.</summary>
    public virtual bool AutoSelectButtons => true;

    /// <summary>Lets the screen aim the camera. Returns whether it has filled <paramref name="currentTarget"/>; if not, the screens below are asked.</summary>
    public virtual bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) => false;

    public virtual bool UseCameraShake() => true;

    public virtual bool GetCameraRotation(out Quaternion targetRotation)
    {
        targetRotation = Quaternion.Identity;
        return true;
    }

    public virtual void OnPress(bool isPressed) { }

    /// <summary>Called when the player wants to go back. Returns whether the request was accepted.</summary>
    public virtual bool OnBack() => false;

    public virtual void OnGesture(GUIGestureType gesture) => GUIButton.SelectDefault();

    // ---- opening and closing ----

    /// <summary>Closes the screen as soon as the stack allows it, so that the one below it is current again. Repeated calls close only this one.</summary>
    protected void Leave()
    {
        if (GUIScreenManager.Instance is { } manager) Screens.Insist(manager, () => !m_isOpen || GUIScreenManager.PopScreen());
    }

    public virtual void OnOpening()
    {
        Object.SetActive(true);
        if (SoundManager.Instance is { } sounds)
        {
            sounds.PlayRandomSound(openSounds, SoundGroup.UI);
            if (music is not null) sounds.PlayMusic(music, false);
            if (sfxDuckTarget < 1) sounds.DuckChannel(DuckGroup.World, AudioDuckGroupName, sfxDuckTarget);
            if (autoLowpassMusic) sounds.SetMusicLowpass(AudioDuckGroupName, true, false);
        }
        m_isOpen = m_isTransitioning = true;
        m_openTime = Time.RealNowExact;
        Opening?.Invoke(this);
    }

    public virtual void OnOpened()
    {
        m_isTransitioning = false;
        Opened?.Invoke(this);
    }

    public virtual void OnClosing()
    {
        UiInput.Selected = null;
        m_isOpen = false;
        m_isTransitioning = true;
        if (hideCommentatorOnClose) GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
        if (SoundManager.Instance is { } sounds)
        {
            if (sfxDuckTarget < 1) sounds.DuckChannel(DuckGroup.World, AudioDuckGroupName, 1);
            if (autoLowpassMusic) sounds.SetMusicLowpass(AudioDuckGroupName, false, false);
        }
        Closing?.Invoke(this);
    }

    public virtual void OnClosed()
    {
        m_isTransitioning = false;
        Object.SetActive(false);
    }

    /// <summary>
    /// Called once, in the screen's first frame. That is before the screen opens, except for the one with which the game begins: it is already opening.
    /// </summary>
    public virtual void OnStart() { }

    /// <summary>Called in each frame while the screen is open.</summary>
    public virtual void OnUpdate() { }

    /// <summary>Called in each frame from OnClosing to OnClosed.</summary>
    public virtual void OnClosingUpdate() { }

    public virtual void OnLocationOriginChanged(Vector3 offset) { }

    // ---- life ----

    protected override void OnCreated()
    {
        Object.GetAllBelow(m_localTransitions, includeInactive: true);
        for (var i = 0; i < m_localTransitions.Count; i++) m_localTransitions[i].Object.SetActive(true);
        s_screens.Add(this);
    }

    protected override void OnDestroyed() => s_screens.Remove(this);

    protected override void OnStarted()
    {
        OnStart();
        if (!m_isOpen) Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (m_isOpen)
        {
            KeepSelection();
            OnUpdate();
        }
        else if (m_isTransitioning)
        {
            OnClosingUpdate();
        }
    }

    void KeepSelection()
    {
        if (UiInput.Scheme == ControlScheme.Mouse) return;
        if (UiInput.Scheme == ControlScheme.Controller && AutoSelectButtons)
        {
            if (UiInput.Selected is not { IsActive: true } selected || !GUIScreenManager.IsInReach(selected)) GUIButton.SelectDefault();
        }
        else if (GUIScreenManager.Instance is { } manager)
        {
            UiInput.FallThrough = manager.Object;
        }
    }

    /// <summary>Shows the screen without a game around it, for people who are working on it.</summary>
    void ShowAlone()
    {
        OnOpening();
        GUITransitionUtils.AutoShowAll(m_localTransitions);
        OnOpened();
    }

    // ---- finding ----

    /// <summary>The screen of exactly this type that was created first.</summary>
    public static GUIScreen? Find(Type type)
    {
        for (var i = 0; i < s_screens.Count; i++)
            if (s_screens[i].GetType() == type) return s_screens[i];
        return null;
    }

    public static GUIScreen? Find(string screenName)
    {
        for (var i = 0; i < s_screens.Count; i++)
            if (s_screens[i].Name == screenName) return s_screens[i];
        return null;
    }

    public static T? Get<T>() where T : GUIScreen => (T?)Find(typeof(T));

    public override string ToString() => $"{Name} (GUIScreen)";
}
