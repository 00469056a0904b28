namespace Vornhale.Game;

/// <summary>A screen. At most one object of a name exists; it sleeps until the stack opens it.</summary>
public abstract class GUIScreen : Component
{
    static readonly List<GUIScreen> s_screens = [];

    public Bundle[] bundles = [];

    /// <summary>Shown while the screen is open; found by name.</summary>
    public GUIPiece[] pieces = [];
    public float minTransitionDuration = 0.5f;
    public Sound[] openSounds = [];
    public Sound? music;

    /// <summary>How loud the world stays behind the screen.</summary>
    public float sfxDuckTarget = 1;
    public bool autoLowpassMusic;
    public SceneObject? commentatorPosition;
    public bool hideCommentatorOnClose = true;

    DateTime m_openTime;

    public event Action<GUIScreen>? Opening, Opened, Closing;

    /// <summary>Between the beginning of opening and the beginning of closing.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Opening or closing.</summary>
    public bool IsTransitioning { get; private set; }

    public float TimeSinceOpen => (float)(Time.Clock() - m_openTime).TotalSeconds;

    public GUITransition[] LocalTransitions { get; private set; } = [];

    /// <summary>Under this name the screen asks for quieter sounds.</summary>
    public string AudioDuckGroupName => Name;

    public static GUIScreen? Find(Type type)
    {
        foreach (var screen in s_screens)
            if (!screen.IsDestroyed && screen.GetType() == type) return screen;
        return null;
    }

    public static GUIScreen? Find(string screenName)
    {
        foreach (var screen in s_screens)
            if (!screen.IsDestroyed && screen.Name == screenName) return screen;
        return null;
    }

    /// <summary>The screen of exactly this type, or null while none has been made.</summary>
    public static T? Get<T>() where T : GUIScreen => (T?)Find(typeof(T));

    public virtual SceneObject? CurrentCommentatorPosition => commentatorPosition;

    public virtual bool AllowFlipCommentatorHorizontal => false;

    public virtual bool ShouldLookAtUICamera => false;

    /// <summary>Whether keys and pad always have a button selected.</summary>
    public virtual bool AutoSelectButtons => true;

    /// <summary>Fills in what the camera frames; false when this screen leaves that to the one below.</summary>
    /// <param name="deltaTime">Real seconds of this frame.</param>
    /// <param name="elapsedTime">Real seconds since this screen has the camera; the largest number when it is to jump.</param>
    /// <param name="initialTarget">The target when this screen took the camera.</param>
    /// <param name="currentTarget">To be filled in.</param>
    public virtual bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) => false;

    public virtual bool UseCameraShake() => true;

    public virtual void OnPress(bool isPressed) { }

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
        IsOpen = true;
        m_openTime = Time.Clock();
        IsTransitioning = true;
        Opening?.Invoke(this);
    }

    public virtual void OnOpened()
    {
        IsTransitioning = false;
        Opened?.Invoke(this);
    }

    public virtual void OnClosing()
    {
        UiInput.Selected = null;
        IsOpen = false;
        IsTransitioning = true;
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
        IsTransitioning = false;
        Object.SetActive(false);
    }

    /// <summary>The player wants to go back; true when the screen has dealt with it.</summary>
    public virtual bool OnBack() => false;

    public virtual void OnGesture(GUIGesture gesture) => GUIButton.SelectDefault();

    public virtual void OnStart() { }

    /// <summary>Once a frame while open.</summary>
    public virtual void OnUpdate() { }

    /// <summary>Once a frame while closing.</summary>
    public virtual void OnClosingUpdate() { }

    public virtual void OnLocationOriginChanged(System.Numerics.Vector3 offset) { }

    protected override void OnCreated()
    {
        LocalTransitions = [.. Object.GetAllBelow<GUITransition>(includeInactive: true)];
        s_screens.Add(this);
        foreach (var transition in LocalTransitions) transition.Object.SetActive(true);
    }

    protected override void OnStarted()
    {
        OnStart();
        if (!IsOpen) Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (IsOpen)
        {
            UpdateSelection();
            OnUpdate();
        }
        else if (IsTransitioning)
        {
            OnClosingUpdate();
        }
    }

    void UpdateSelection()
    {
        if (UiInput.Scheme == ControlScheme.Mouse) return;
        if (UiInput.Scheme == ControlScheme.Controller && AutoSelectButtons)
        {
            if (UiInput.Selected.OrNull() is not { IsActive: true }) GUIButton.SelectDefault();
        }
        else
        {
            UiInput.FallThrough = GUIScreenManager.Instance?.Object;
        }
    }

    protected override void OnDestroyed() => s_screens.Remove(this);

    public override string ToString() => Name + " (GUIScreen)";
}
