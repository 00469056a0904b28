/*
 * Keeps the open screens in a list and moves between them with a coroutine. The public calls check
 * whether a change is allowed, edit the stack at once and hand the former top to ChangeFrom, which
 * starts DoTransition towards the new top. DoTransition closes one screen, opens the other, swaps
 * their bundles and keeps IsBlocked true until both are finished. Presses, drags, directions and
 * the back key that reach this object go on to the current screen, drags and directions as
 * gestures.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// The stack of screens. The top one is current: it hears what hits no widget. A change runs one transition at a time, and every
/// change asked for meanwhile is refused with false.
/// </summary>
public sealed class GUIScreenManager : Component, IGUINavigatable, IUiEvents
{
    static GUIScreenManager? s_instance;

    public Camera? uiCamera;
    public GUIScreen? initialScreen;

    /// <summary>Inches a second.</summary>
    public float gestureSpeed = 4;

    /// <summary>Inches.</summary>
    public float gestureDistance = 0.3f;

    /// <summary>
    /// The last element is the top of the stack, so adding pushes and removing the last pops.
    /// </summary>
    readonly List<GUIScreen> m_screenStack = [];
    /// <summary>
    /// Scratch lists of the running transition, cleared when one starts. Sharing them works only
    /// because two transitions never overlap.
    /// </summary>
    readonly List<Bundle> m_bundlesToUnload = [], m_bundlesToLoad = [];
    /// <summary>
    /// m_gestureDetected limits a press to one swipe: once set, drags are ignored until the next
    /// press.
    /// </summary>
    bool m_isTransitioning, m_gestureDetected;
    int m_pressCount;
    float m_gestureStartTime;
    Vector2 m_gestureDelta;

    public static GUIScreenManager? Instance => s_instance.OrNull();

    /// <summary>Screens change or an advert shows: buttons and further changes are refused.</summary>
    public static bool IsBlocked => Instance is { m_isTransitioning: true } || AdManager.IsShowingAd;

    /// <summary>
    /// Turns false again when the last screen is popped.
    /// </summary>
    public static bool IsInitialised => ScreenCount > 0;

    public static GUIScreen? CurrentScreen => GetScreen(0);

    public static int ScreenCount => Instance?.m_screenStack.Count ?? 0;

    /// <summary>How many presses that hit no widget are held.</summary>
    public static int FallThroughPressCount => Instance?.m_pressCount ?? 0;

    /// <summary>Counted from the top; null below the bottom.</summary>
    public static GUIScreen? GetScreen(int index) =>
        Instance is { } manager && index < manager.m_screenStack.Count ? manager.m_screenStack[^(index + 1)] : null;

    public static bool IsScreenInStack(GUIScreen screen) => Instance?.m_screenStack.Contains(screen) == true;

    /// <summary>The one live screen of a template's name, made when first needed.</summary>
    public static GUIScreen? GetScreenInstance(GUIScreen? screen)
    {
        if (screen.OrNull() is null) return null;
        // A live screen is looked up by name first; only when none is found is the template copied
        // below the manager's object.
        return GUIScreen.Find(screen!.Name) ?? screen.Object.Copy(Instance?.Object).Get<GUIScreen>();
    }

    public static bool PushScreen(GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || GetScreenInstance(pushScreen) is not { } screen) return false;
        // Pushing the current screen counts as success even during a transition, because nothing
        // has to change.
        if (screen == CurrentScreen) return true;
        if (IsBlocked) return false;
        var old = CurrentScreen;
        manager.m_screenStack.Add(screen);
        return manager.ChangeFrom(old);
    }

    /// <summary>
    /// Finds only screens that have already been made; for others Get gives null and the push
    /// answers false.
    /// </summary>
    public static bool PushScreen<T>() where T : GUIScreen => PushScreen(GUIScreen.Get<T>());

    public static bool PopScreen()
    {
        if (Instance is not { } manager || IsBlocked) return false;
        // An empty stack is already popped, so the answer is true.
        if (CurrentScreen is not { } old) return true;
        manager.RemoveTop();
        return manager.ChangeFrom(old);
    }

    /// <summary>Without a screen the whole stack goes.</summary>
    public static bool PopToScreen(GUIScreen? popToScreen)
    {
        if (Instance is not { } manager) return false;
        var screen = GetScreenInstance(popToScreen);
        var old = CurrentScreen;
        // Also covers null on an empty stack, where both sides are null.
        if (screen == old) return true;
        if (IsBlocked || (screen is not null && !manager.m_screenStack.Contains(screen))) return false;
        while (CurrentScreen is { } top && top != screen) manager.RemoveTop();
        return manager.ChangeFrom(old);
    }

    public static bool PopAndPushScreen(GUIScreen? pushScreen)
    {
        // All checks come before the first change, so a refusal leaves the stack as it was. A
        // screen that is already in the stack is refused, the current one included.
        if (Instance is not { } manager || IsBlocked || GetScreenInstance(pushScreen) is not { } screen || manager.m_screenStack.Contains(screen)) return false;
        var old = CurrentScreen;
        if (old is not null) manager.RemoveTop();
        manager.m_screenStack.Add(screen);
        return manager.ChangeFrom(old);
    }

    /// <summary>
    /// Drops what lies above popToScreen and puts pushScreen on top of it. When popToScreen is
    /// already current, nothing is dropped and this acts as a push.
    /// </summary>
    public static bool PopToAndPushScreen(GUIScreen? popToScreen, GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || IsBlocked) return false;
        if (GetScreenInstance(popToScreen) is not { } to || !manager.m_screenStack.Contains(to)) return false;
        if (GetScreenInstance(pushScreen) is not { } screen || manager.m_screenStack.Contains(screen)) return false;
        var old = CurrentScreen;
        while (CurrentScreen != to) manager.RemoveTop();
        manager.m_screenStack.Add(screen);
        return manager.ChangeFrom(old);
    }

    public static bool PopAllAndPushScreen(GUIScreen? pushScreen)
    {
        if (Instance is not { } manager || GetScreenInstance(pushScreen) is not { } screen) return false;
        var old = CurrentScreen;
        // If the wanted screen is already on top, only the covered ones are dropped; that needs no
        // transition, so it is allowed while blocked.
        if (screen != old && IsBlocked) return false;
        manager.m_screenStack.Clear();
        manager.m_screenStack.Add(screen);
        return screen == old || manager.ChangeFrom(old);
    }

    /// <summary>Replaces the stack: the first screen becomes the current one, the others lie below it in this order.</summary>
    public static bool SetScreens(params ReadOnlySpan<GUIScreen?> screens)
    {
        if (Instance is not { } manager || screens.Length == 0 || IsBlocked || GetScreenInstance(screens[0]) is not { } top) return false;
        var old = CurrentScreen;
        manager.m_screenStack.Clear();
        // Runs backwards because the list's end is the top: for A, B, C it adds C, then B, and A
        // follows last, so GetScreen(0) is A and GetScreen(2) is C. Lower entries that give no
        // screen are skipped.
        for (var i = screens.Length - 1; i > 0; i--)
            if (GetScreenInstance(screens[i]) is { } lower) manager.m_screenStack.Add(lower);
        manager.m_screenStack.Add(top);
        return top == old || manager.ChangeFrom(old);
    }

    public static bool SetScreen<T>() where T : GUIScreen => SetScreens(GUIScreen.Get<T>());

    void RemoveTop() => m_screenStack.RemoveAt(m_screenStack.Count - 1);

    bool ChangeFrom(GUIScreen? old)
    {
        // The stack must be edited before this call, since CurrentScreen is read here as the
        // target. True means that the change was accepted, not that it is finished.
        StartRoutine(DoTransition(old, CurrentScreen));
        return true;
    }

    protected override void OnCreated()
    {
        // Set before OnStarted, whose PushScreen finds the manager through Instance.
        s_instance = this;
        Location.OriginChanged += OnOriginChanged;
    }

    /// <summary>
    /// The event is static and would otherwise keep the destroyed manager alive and go on calling
    /// it.
    /// </summary>
    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    protected override void OnStarted()
    {
        PushScreen(initialScreen);
        UiInput.FallThrough = Object;
    }

    IEnumerator DoTransition(GUIScreen? from, GUIScreen? to)
    {
        m_isTransitioning = true;
        m_bundlesToUnload.Clear();
        m_bundlesToLoad.Clear();
        // Begins with all bundles of the old screen; those the new one also needs are taken out
        // again. From {A, B} to {B, C} leaves A to unload and C to load, while B is untouched.
        if (from is not null) m_bundlesToUnload.AddRange(from.bundles);
        if (to is not null)
        {
            foreach (var bundle in to.bundles)
                if (!m_bundlesToUnload.Remove(bundle)) m_bundlesToLoad.Add(bundle);
        }
        if (m_bundlesToLoad.Count > 0) BundleManager.AddReference(m_bundlesToLoad, Name);

        // Real seconds still to wait, the longest of all parts rather than their sum: a minimum of
        // 0.5, transitions of 0.3 and a piece of 0.8 give 0.8.
        var remaining = 0f;
        if (from is not null)
        {
            from.OnClosing();
            remaining = Math.Max(from.minTransitionDuration, GUITransitionUtils.HideAll(from.LocalTransitions));
            // Pieces listed by both screens, compared by name, stay as they are and do not
            // flicker.
            foreach (var piece in from.pieces)
                if (to is null || !Lists(to, piece)) remaining = Math.Max(remaining, GUIPiece.Find(piece.Name)?.Hide() ?? 0);
        }

        // With bundles to unload, the old screen must vanish completely before the new one opens,
        // as its pictures are still in use until then. Otherwise closing and opening overlap, and
        // OnClosed waits for the end.
        var unloads = from is not null && m_bundlesToUnload.Count > 0;
        if (unloads)
        {
            while ((remaining -= Time.RealDelta) > 0) yield return null;
            remaining = 0;
            BundleManager.RemoveReference(m_bundlesToUnload, Name);
            yield return null;
            from!.OnClosed();
        }

        if (to is not null)
        {
            if (m_bundlesToLoad.Count > 0)
            {
                // The bundles are linked and a frame passes before OnOpening, so the new screen
                // does not start to show ahead of them.
                BundleManager.ForceLink(m_bundlesToLoad, -1);
                yield return null;
            }
            to.OnOpening();
            remaining = Math.Max(remaining, Math.Max(to.minTransitionDuration, GUITransitionUtils.AutoShowAll(to.LocalTransitions)));
            foreach (var piece in to.pieces)
                if (from is null || !Lists(from, piece)) remaining = Math.Max(remaining, GUIPiece.Find(piece.Name)?.Show() ?? 0);
        }

        while ((remaining -= Time.RealDelta) > 0) yield return null;
        if (from is not null && !unloads) from.OnClosed();
        // Cleared before OnOpened, so that a screen may ask for the next change from there without
        // being refused as transitioning.
        m_isTransitioning = false;
        if (to is null) yield break;
        to.OnOpened();
        AnalyticsManager.SendEvent("screen_opened", "screen", to.Name, "prev_screen", from is null ? "none" : from.Name);
    }

    static bool Lists(GUIScreen screen, GUIPiece piece)
    {
        foreach (var own in screen.pieces)
            if (own.Name == piece.Name) return true;
        return false;
    }

    // ---- what hits no widget ----

    public void OnPress(bool isPressed)
    {
        if (isPressed)
        {
            RestartGesture();
            m_gestureDetected = false;
            m_pressCount++;
        }
        else if (m_pressCount > 0)
        {
            // A release without a counted press leaves the count at zero, yet the screen still
            // hears of it below.
            m_pressCount--;
        }
        CurrentScreen?.OnPress(isPressed);
    }

    void RestartGesture()
    {
        m_gestureStartTime = Time.Now;
        m_gestureDelta = Vector2.Zero;
    }

    /// <summary>
    /// Adds up the drag and turns it into a swipe when it is both fast and long enough. With the
    /// defaults, 0.4 inches to the right in 0.05 seconds is 8 inches a second and gives SwipeRight;
    /// 0.2 inches in 0.1 seconds is too slow, and measuring starts afresh. A fast but short drag
    /// keeps adding up. X is tested before Y, so a diagonal drag that is long enough both ways
    /// counts as horizontal.
    /// </summary>
    public void OnDrag(Vector2 delta)
    {
        if (m_gestureDetected) return;
        m_gestureDelta += delta;
        var elapsed = Time.Now - m_gestureStartTime;
        // Avoids dividing by zero within the frame of the press; the distance is already kept.
        if (elapsed <= 0) return;
        var inches = m_gestureDelta / GUIUtils.ScreenDPI;
        if (gestureSpeed > inches.Length() / elapsed) RestartGesture();
        else if (inches.X > gestureDistance) Register(GUIGesture.SwipeRight);
        else if (inches.X < -gestureDistance) Register(GUIGesture.SwipeLeft);
        else if (inches.Y > gestureDistance) Register(GUIGesture.SwipeUp);
        else if (inches.Y < -gestureDistance) Register(GUIGesture.SwipeDown);
    }

    void Register(GUIGesture gesture)
    {
        m_gestureDetected = true;
        CurrentScreen?.OnGesture(gesture);
    }

    public SceneObject GetTransform() => Object;

    public bool Navigate(GUINavigationDir direction, bool isRepeat)
    {
        // A held key gives one gesture, not a stream of them.
        if (isRepeat || direction == GUINavigationDir.None) return false;
        Register(direction switch
        {
            GUINavigationDir.Up => GUIGesture.SwipeUp,
            GUINavigationDir.Down => GUIGesture.SwipeDown,
            GUINavigationDir.Left => GUIGesture.SwipeLeft,
            _ => GUIGesture.SwipeRight,
        });
        return true;
    }

    /// <summary>The dialog in front hears it first: otherwise Escape would resume the run behind it.</summary>
    public void OnBack()
    {
        if (IsBlocked) return;
        if (GUIPiece.Get<GUIPiece_Tip>() is { IsShowing: true } tip && tip.OnBack()) return;
        CurrentScreen?.OnBack();
    }

    void OnOriginChanged(Vector3 offset)
    {
        // Covered screens are told as well, from the top down.
        for (var i = m_screenStack.Count - 1; i >= 0; i--) m_screenStack[i].OnLocationOriginChanged(offset);
    }
}
