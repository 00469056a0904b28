using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The one clickable control of the game. Its theme dresses it for its state; kinds of buttons override <see cref="DoClick"/>.</summary>
public partial class GUIButton : Component, IGUINavigatable, IUiEvents
{
    public enum State { Normal = 0, Pressed = 1, Selected = 2 }

    /// <summary>Toggle: each click changes between Selected and Normal. StickyToggle: stays Selected until code says otherwise.</summary>
    public enum ToggleMode { None = 0, Toggle = 1, StickyToggle = 2 }

    public struct Navigation
    {
        /// <summary>Takes the controller's selection when it appears.</summary>
        public bool startSelected;

        /// <summary>The highest is selected by default; below 0 never, below -1 not even by directions.</summary>
        public int priority;

        /// <summary>A controller never begins with it, not even while it is chosen.</summary>
        public bool isNeverFirst;

        /// <summary>While it is selected, buttons of lower priority are out of reach.</summary>
        public bool lockToPriority;
        public bool ignoreRepeatHorizontal, ignoreRepeatVertical;
        public SceneObject? up, down, left, right;
    }

    public delegate void FocusedDelegate(GUIButton button, bool isFocused);

    public delegate bool CustomNavigateDelegate(GUIButton button, GUINavigationDir navigationDir, bool isRepeat);

    /// <summary>A press inside a scroll view ends after this part of the screen's height.</summary>
    public const float DragScrollViewCancelDistance = 0.04f;

    /// <summary>Seconds for which a switch rests after a click, so that a double one is one.</summary>
    const float DoubleClickTime = 0.3f;

    public ToggleMode toggleMode;
    public Sprite? sprite;
    public SceneObject? content;
    public Widget?[] contentTintWidgets = [];
    public Label?[] contentLabels = [];
    public ButtonSoundType soundType = ButtonSoundType.Normal;
    public bool allowDisabledClicks;
    public bool canViewBeDragged;

    /// <summary>A click costs something, or cannot be taken back: nobody does that by hammering a key before he can have seen it.</summary>
    public bool isDear;

    /// <summary>Until then, in real time, it takes no press: it is still on its way, has just been given another price, or would take half a double
    /// press for a whole one.</summary>
    public float restsUntil;
    public Navigation navigation;

    public event Action<GUIButton>? Clicked;
    public event Action<GUIButton>? Released;
    public event FocusedDelegate? Focused;
    public CustomNavigateDelegate? CustomNavigate;

    static readonly List<GUIButton> s_instances = [];

    Vector3 m_initialLocalScale = Vector3.One;
    State m_state;
    bool m_isFocused, m_isDisabled, m_cancelOnDrag;

    /// <summary>Its last press fell into its rest. Then the release of a lit switch is no click.</summary>
    bool m_wasResting;
    DragScrollView? m_dragScrollView;
    GUIButtonTheme? m_theme;

    public GUIButtonTheme? Theme
    {
        get => m_theme;
        set
        {
            if (value is null) return;
            m_theme = value;
            UpdateThemeState();
        }
    }

    public bool IsDisabled
    {
        get => m_isDisabled;
        set
        {
            if (m_isDisabled == value) return;
            m_isDisabled = value;
            UpdateThemeState();
        }
    }

    public State CurrentState
    {
        get => m_state;
        set
        {
            m_state = value;
            UpdateThemeState();
        }
    }

    /// <summary>Grey for whoever cannot pay. He may press all the same, and is told how much is missing.</summary>
    public void ShowWhetherAffordable(Item? item) => (allowDisabledClicks, IsDisabled) = (true, item is { IsAffordable: false });

    public bool IsSelected
    {
        get => m_state == State.Selected;
        set
        {
            if (value)
            {
                CurrentState = State.Selected;
                FocusInScrollView();
            }
            else if (m_state == State.Selected)
            {
                CurrentState = State.Normal;
            }
        }
    }

    public bool IsFocused
    {
        get => m_isFocused;
        set
        {
            if (m_isFocused == value) return;
            m_isFocused = value;
            UpdateThemeState();
            if (value) Bounce(1.12f);
            Focused?.Invoke(this, value);
        }
    }

    public Vector3 InitialLocalScale => m_initialLocalScale;

    /// <summary>When it last appeared, in real time.</summary>
    public float ShownTime { get; private set; }

    public SceneObject GetTransform() => Object;

    /// <summary>What a click does, before anybody else hears of it.</summary>
    protected virtual void DoClick() { }

    protected override void OnCreated() => m_initialLocalScale = (content.OrNull() ?? Object).LocalScale;

    protected override void OnEnabled()
    {
        s_instances.Add(this);
        ShownTime = Time.RealNow;
        m_wasResting = false;
        m_dragScrollView = Object.Get<DragScrollView>();
        m_cancelOnDrag = canViewBeDragged || m_dragScrollView is not null;
        UpdateThemeState();
        if (navigation.startSelected && UiInput.Scheme == ControlScheme.Controller && GUIScreenManager.IsInitialised && GUIScreenManager.IsInReach(Object))
            UiInput.Selected = Object;
    }

    protected override void OnDisabled()
    {
        s_instances.Remove(this);
        IsFocused = false;

        // Whoever lets go after it has gone, or come back, has not clicked it.
        CancelDueToDrag();
    }

    public void UpdateThemeState() => UpdateThemeState(m_state);

    public void UpdateThemeState(State state) => m_theme?.ApplyToButton(this, state, m_isDisabled, m_isFocused);

    // ---- press and release ----

    /// <summary>Nets that only catch presses beside a panel have no face.</summary>
    public bool InvitesPress => (!m_isDisabled || allowDisabledClicks) && (sprite is not null || content is not null || Object.Layer != Canvas.Layer);

    /// <summary>Does what a press does, for whatever else stands for the button.</summary>
    public void Click()
    {
        if (!GUIScreenManager.TakesPress(Object)) return;
        Press();
        Release();
    }

    /// <summary>It comes where somebody has just pressed, or keys go on to it: the second half of a double press is not for it.</summary>
    public void SkipSecondPress() => restsUntil = Time.RealNow + Intent.HammeringTime;

    /// <summary>Selects it, and makes sure that this is seen. Nothing is clicked.</summary>
    public void PointOut()
    {
        UiInput.Selected = Object;
        Bounce(1.25f);
    }

    public virtual void OnPress(bool isPressed)
    {
        if (!GUIScreenManager.TakesPress(Object)) return;
        if (!isPressed) Release();
        else if (Intent.IsPointedAt(this)) Press();
    }

    void Press()
    {
        m_wasResting = Time.RealNow < restsUntil;
        if (m_wasResting || m_state == State.Pressed || (m_state == State.Selected && toggleMode == ToggleMode.StickyToggle)) return;
        if (m_state == State.Normal) CurrentState = State.Pressed;
        SoundManager.Instance?.PlaySound(SoundManager.Instance.GetButtonPressSound(soundType), SoundGroup.UI);
    }

    void Release()
    {
        if (m_state == State.Normal || (m_state == State.Selected && (toggleMode == ToggleMode.StickyToggle || m_wasResting))) return;
        if (m_state == State.Pressed && toggleMode != ToggleMode.None && !m_isDisabled)
        {
            CurrentState = State.Selected;
        }
        else
        {
            PlayReleaseSound();
            CurrentState = State.Normal;
        }
        if (m_isDisabled && !allowDisabledClicks) return;
        if (toggleMode == ToggleMode.Toggle) restsUntil = Time.RealNow + DoubleClickTime;
        Bounce(1.25f);
        DoClick();
        Clicked?.Invoke(this);
        Released?.Invoke(this);
    }

    /// <summary>Lets what lies on the face bounce when somebody points at it, and more so when he clicks.</summary>
    void Bounce(float scale)
    {
        if (content.OrNull() is not { } bouncing) return;
        Tween.StopAll(bouncing);
        bouncing.LocalScale = m_initialLocalScale;
        Tween.Scale(bouncing, m_initialLocalScale * scale, 0.4f).Ease(EaseKind.Punch);
    }

    void PlayReleaseSound() => SoundManager.Instance?.PlaySound(SoundManager.Instance.GetButtonReleaseSound(soundType), SoundGroup.UI);

    /// <summary>Takes a press back: no sound, no click.</summary>
    public void CancelDueToDrag()
    {
        if (m_state == State.Pressed) CurrentState = State.Normal;
    }

    public void OnDrag(Vector2 delta)
    {
        if (m_cancelOnDrag && UiInput.TotalDrag.Length() >= DragScrollViewCancelDistance * Runtime.Platform.Window.Height) CancelDueToDrag();
    }

    public void OnDragOut()
    {
        if (!m_cancelOnDrag) CancelDueToDrag();
    }
}
