using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The game's button. Its theme gives it a look for each state; subclasses can override <see cref="DoClick"/>.</summary>
public partial class GUIButton : Component, IGUINavigatable, IUiEvents
{
    public enum State { Normal = 0, Pressed = 1, Selected = 2 }

    /// <summary>Toggle: each click changes between Selected and Normal. StickyToggle: stays Selected until code says otherwise.</summary>
    public enum ToggleMode { None = 0, Toggle = 1, StickyToggle = 2 }

    public struct Navigation
    {
        /// <summary>Whether the button is selected as soon as it appears, for players with keys or pad.</summary>
        public bool startSelected;

        /// <summary>
        /// The button with the highest priority is selected by default; being switched on adds 2. Buttons that stay below 0 are never selected by default. A
        /// search for the nearest button also skips those whose priority is below -1, whether they are switched on or not.
        /// </summary>
        public int priority;

        /// <summary>Never selected by default, not even while it is switched on.</summary>
        public bool isNeverFirst;

        /// <summary>
        /// While this button is selected, neither the search for the nearest button nor a hovering pointer selects buttons of lower priority. They can still be
        /// clicked.
        /// </summary>
        public bool lockToPriority;
        public bool ignoreRepeatHorizontal, ignoreRepeatVertical;
        public SceneObject? up, down, left, right;
    }

    public delegate void FocusedDelegate(GUIButton button, bool isFocused);

    public delegate bool CustomNavigateDelegate(GUIButton button, GUINavigationDir navigationDir, bool isRepeat);

    /// <summary>A press in a list or view that can be dragged is cancelled once the pointer has moved this far, as a share of the window's height.</summary>
    public const float DragScrollViewCancelDistance = 0.04f;

    /// <summary>
    /// Seconds for which a switch ignores presses after a click, so that a double click counts as one. <see cref="RestAfterKey"/> uses the same time.
    /// </summary>
    const float DoubleClickTime = 0.3f;

    public ToggleMode toggleMode;
    public Sprite? sprite;
    public SceneObject? content;
    public Widget?[] contentTintWidgets = [];
    public Label?[] contentLabels = [];
    public ButtonSoundType soundType = ButtonSoundType.Normal;
    public bool allowDisabledClicks;
    public bool canViewBeDragged;

    /// <summary>
    /// Whether a click costs something, or cannot be undone. Such a click must not happen because a player hammers a key before they can have seen the button.
    /// </summary>
    public bool isDear;

    /// <summary>Presses are ignored until this moment, in real time: for example, while the button is still moving into place.</summary>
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

    /// <summary>
    /// Whether the last press came before <see cref="restsUntil"/>, and was ignored. If so, releasing it does not switch off a button that is switched on.
    /// </summary>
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

    /// <summary>
    /// Greys out the button if the player cannot pay for the item. The button can still be pressed: this tells players how much is missing, or opens the shop.
    /// </summary>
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

    /// <summary>When the button last appeared, in real time.</summary>
    public float ShownTime { get; private set; }

    public SceneObject GetTransform() => Object;

    /// <summary>Called on a click, before <see cref="Clicked"/> is raised.</summary>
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

        // Cancels the press: if the button disappears while it is held, letting go must not click it, even if it is back by then.
        CancelDueToDrag();
    }

    public void UpdateThemeState() => UpdateThemeState(m_state);

    public void UpdateThemeState(State state) => m_theme?.ApplyToButton(this, state, m_isDisabled, m_isFocused);

    // ---- press and release ----

    /// <summary>
    /// Whether the pointer becomes a hand over the button. It does not for disabled buttons that cannot be clicked, nor for invisible ones that only catch
    /// presses beside a panel.
    /// </summary>
    public bool InvitesPress => (!m_isDisabled || allowDisabledClicks) && (sprite is not null || content is not null || Object.Layer != Canvas.Layer);

    /// <summary>Does what a press on the button does. Called by things that stand in for the button, such as a mountain on the map.</summary>
    public void Click()
    {
        if (!GUIScreenManager.TakesPress(Object)) return;
        Press();
        Release();
    }

    /// <summary>
    /// Makes the button ignore the second half of a double press. Needed if it appears where the player has just pressed, or if the selection has just moved to
    /// it.
    /// </summary>
    public void SkipSecondPress() => restsUntil = Time.RealNow + Intent.HammeringTime;

    /// <summary>
    /// Makes the button ignore presses for a moment after a key has been let go, as trembling hands may press that key again at once. Never shortens a longer
    /// rest.
    /// </summary>
    public void RestAfterKey() => restsUntil = MathF.Max(restsUntil, Time.RealNow + DoubleClickTime);

    /// <summary>Draws attention to the button without clicking it: selects it, and makes it bounce.</summary>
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

    /// <summary>Makes the button's content bounce. The larger the scale, the more it bounces.</summary>
    void Bounce(float scale)
    {
        if (content.OrNull() is not { } bouncing) return;
        Tween.StopAll(bouncing);
        bouncing.LocalScale = m_initialLocalScale;
        Tween.Scale(bouncing, m_initialLocalScale * scale, 0.4f).Ease(EaseKind.Punch);
    }

    void PlayReleaseSound() => SoundManager.Instance?.PlaySound(SoundManager.Instance.GetButtonReleaseSound(soundType), SoundGroup.UI);

    /// <summary>Cancels a press, without a sound or a click.</summary>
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
