using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// The one stack of screens. The screen on top is open, and gets input that no widget takes. Methods that change the stack return whether the change was
/// accepted. While one change is under way, requests for a different screen are refused.
/// </summary>
public sealed partial class GUIScreenManager : Component, IGUINavigatable, IUiEvents
{
    static GUIScreenManager? s_instance;

    /// <summary>Has no effect, as the interface has a camera of its own, <see cref="Canvas.Camera"/>.</summary>
    public Camera? uiCamera;
    public GUIScreen? initialScreen;

    readonly List<GUIScreen> m_screenStack = [];

    public static GUIScreenManager? Instance => s_instance.OrNull();

    /// <summary>Whether the stack cannot change and buttons cannot be pressed, because a transition is running or an advert is showing.</summary>
    public static bool IsBlocked => Instance is { m_isTransitioning: true } || AdManager.IsShowingAd;

    public static bool IsInitialised => ScreenCount > 0;

    public static GUIScreen? CurrentScreen => Instance is { } manager && manager.m_screenStack.Count > 0 ? manager.m_screenStack[^1] : null;

    public static int ScreenCount => Instance?.m_screenStack.Count ?? 0;

    /// <summary>Returns a screen of the stack: 0 for the current one, 1 for the one below it. Null if the stack is not that high.</summary>
    public static GUIScreen? GetScreen(int index) =>
        Instance is { } manager && index < manager.m_screenStack.Count ? manager.m_screenStack[^(index + 1)] : null;

    public static bool IsScreenInStack(GUIScreen? screen) => Instance is { } manager && screen is not null && manager.m_screenStack.Contains(screen);

    protected override void OnCreated()
    {
        s_instance = this;
        Screens.Current = this;
        // Players start with the mouse, except on a television.
        UiInput.Scheme = PlatformUtils.IsGamepadEnabledByDefault() ? ControlScheme.Controller : ControlScheme.Mouse;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnStarted()
    {
        PushScreen(initialScreen);
        UiInput.FallThrough = Object;
    }

    protected override void OnDestroyed()
    {
        Location.OriginChanged -= OnOriginChanged;
        if (!ReferenceEquals(s_instance, this)) return;
        s_instance = null;
        Screens.Current = Screens.None;
    }

    void OnOriginChanged(Vector3 offset)
    {
        for (var i = m_screenStack.Count - 1; i >= 0; i--) m_screenStack[i].OnLocationOriginChanged(offset);
    }

    /// <summary>Returns the live screen with the same name. If there is none, the given one is a template, and is copied.</summary>
    public static GUIScreen? GetScreenInstance(GUIScreen? screen)
    {
        if (screen.OrNull() is null) return null;
        if (GUIScreen.Find(screen!.Name) is { } known) return known;
        return Instance is { } manager ? TransformUtils.Instantiate(screen, manager.Object) : null;
    }

    // ---- changes of the stack ----

    public static bool PushScreen(GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || GetScreenInstance(pushScreen) is not { } screen) return false;
        if (ReferenceEquals(screen, CurrentScreen)) return true;
        if (IsBlocked) return false;
        var old = CurrentScreen;
        manager.m_screenStack.Add(screen);
        manager.BeginTransition(old);
        return true;
    }

    public static bool PopScreen()
    {
        if (Instance is not { } manager || IsBlocked) return false;
        if (CurrentScreen is not { } old) return true;
        manager.RemoveTop();
        manager.BeginTransition(old);
        return true;
    }

    public static bool PopToScreen(GUIScreen? popToScreen)
    {
        if (Instance is not { } manager) return false;
        var screen = GetScreenInstance(popToScreen);
        var old = CurrentScreen;
        if (ReferenceEquals(screen, old)) return true;
        if (IsBlocked || (screen is not null && !IsScreenInStack(screen))) return false;
        manager.RemoveDownTo(screen);
        manager.BeginTransition(old);
        return true;
    }

    public static bool PopAndPushScreen(GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || IsBlocked) return false;
        if (GetScreenInstance(pushScreen) is not { } screen || IsScreenInStack(screen)) return false;
        var old = CurrentScreen;
        if (old is not null) manager.RemoveTop();
        manager.m_screenStack.Add(screen);
        manager.BeginTransition(old);
        return true;
    }

    public static bool PopToAndPushScreen(GUIScreen? popToScreen, GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || IsBlocked) return false;
        if (GetScreenInstance(popToScreen) is not { } below || !IsScreenInStack(below)) return false;
        if (GetScreenInstance(pushScreen) is not { } screen || IsScreenInStack(screen)) return false;
        var old = CurrentScreen;
        manager.RemoveDownTo(below);
        manager.m_screenStack.Add(screen);
        manager.BeginTransition(old);
        return true;
    }

    public static bool PopAllAndPushScreen(GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || GetScreenInstance(pushScreen) is not { } screen) return false;
        var old = CurrentScreen;
        if (ReferenceEquals(screen, old))
        {
            manager.m_screenStack.Clear();
            manager.m_screenStack.Add(screen);
            return true;
        }
        if (IsBlocked) return false;
        manager.m_screenStack.Clear();
        manager.m_screenStack.Add(screen);
        manager.BeginTransition(old);
        return true;
    }

    /// <summary>Replaces the stack: the first screen becomes the current one, and the others are below it in this order.</summary>
    public static bool SetScreens(params ReadOnlySpan<GUIScreen?> screens)
    {
        if (Instance is not { } manager || screens.Length == 0 || IsBlocked) return false;
        if (GetScreenInstance(screens[0]) is not { } top) return false;
        var old = CurrentScreen;
        manager.m_screenStack.Clear();
        for (var i = screens.Length - 1; i > 0; i--)
            if (GetScreenInstance(screens[i]) is { } screen) manager.m_screenStack.Add(screen);
        if (old is not null && old.Name == top.Name)
        {
            manager.m_screenStack.Add(old);
            return true;
        }
        manager.m_screenStack.Add(top);
        manager.BeginTransition(old);
        return true;
    }

    public static bool PushScreen<T>() where T : GUIScreen => PushScreen(GUIScreen.Get<T>());

    public static bool SetScreen<T>() where T : GUIScreen => SetScreens(GUIScreen.Get<T>());

    void RemoveTop() => m_screenStack.RemoveAt(m_screenStack.Count - 1);

    void RemoveDownTo(GUIScreen? screen)
    {
        while (m_screenStack.Count > 0 && !ReferenceEquals(m_screenStack[^1], screen)) RemoveTop();
    }
}
