using System.Numerics;

namespace Vornhale.Engine;

public enum ControlScheme { Mouse, Touch, Controller }

/// <summary>
/// Passes input on to widgets. Keeps one selected object, one receiver for presses that hit no <see cref="TouchArea"/>, and the control scheme that the player
/// uses.
/// </summary>
public static class UiInput
{
    /// <summary>A finger or the mouse button, from press to release.</summary>
    sealed class Pointer
    {
        public int id;
        public SceneObject? target;
        public Vector2 start, total;
        public bool isOver, isHeld;
    }

    // A player who moves a scroll view this far, as a share of the window's height, does not mean to click.
    const float LongestClickDrag = 0.04f;
    const int MouseId = -1;

    // How far a resting mouse has to move to count as aiming, as a share of the window's height.
    const float Aim = 0.03f;

    static readonly List<Pointer> s_pointers = [];
    static SceneObject? s_selected, s_hovered, s_fallThrough;
    static ControlScheme s_scheme = ControlScheme.Mouse;

    /// <summary>Where the mouse was a moment ago. Within one short frame of a fast screen, it often moves too little to be noticed.</summary>
    static Vector2? s_lastMouse;
    static float s_mouseTime;

    /// <summary>Where the mouse was in the last frame.</summary>
    static Vector2 s_mouse;

    /// <summary>
    /// Where the mouse was released, or where an area that needs aim slid under it, and how many pixels away from there it counts as aiming. Null if it does
    /// already.
    /// </summary>
    static (Vector2 Place, float Distance)? s_rest;

    /// <summary>Whether the player uses the mouse only to aim, so that it can press whatever it is over.</summary>
    static bool s_isTrusted;

    /// <summary>The one object that keys and pad control. When it changes, the old object is told first.</summary>
    public static SceneObject? Selected
    {
        get => s_selected.OrNull();
        set
        {
            value = value.OrNull();
            var old = s_selected.OrNull();
            if (ReferenceEquals(old, value)) return;
            s_selected = value;
            Send(old, Message.Select, false);
            if (ReferenceEquals(s_selected, value)) Send(value, Message.Select, true);
        }
    }

    /// <summary>Receives presses that hit no <see cref="TouchArea"/>.</summary>
    public static SceneObject? FallThrough
    {
        get => s_fallThrough.OrNull();
        set => s_fallThrough = value;
    }

    /// <summary>The kind of device that the player last used.</summary>
    public static ControlScheme Scheme
    {
        get => s_scheme;
        set
        {
            if (s_scheme == value) return;
            s_scheme = value;
            if (value != ControlScheme.Mouse)
            {
                // Forgets where the mouse was. Otherwise, a mouse that was moved just before would change the scheme back.
                s_lastMouse = null;
                Hover(null);
            }
            SchemeChanged?.Invoke(value);
        }
    }

    public static event Action<ControlScheme>? SchemeChanged;

    /// <summary>Raised first in each frame's input. Handlers let keys and pad act on widgets here.</summary>
    public static event Action? BeforeInput;

    /// <summary>Raised last in each frame's input, when every press has reached what it hit. The fixed steps that follow can already act on it.</summary>
    public static event Action? AfterInput;

    /// <summary>Pixels that the current touch has moved since it went down.</summary>
    public static Vector2 TotalDrag { get; internal set; }

    public static SceneObject? Hovered => s_hovered.OrNull();

    internal static void Step()
    {
        Canvas.FitToWindow();
        Raise(BeforeInput);

        UiRenderer.Sort();
        StepPointers();
        StepMouse();
        Raise(AfterInput);
        Runtime.Platform.Window.ShowsHand = Scheme == ControlScheme.Mouse && InvitesPress(Hovered);
    }

    static void Raise(Action? listeners)
    {
        try { listeners?.Invoke(); }
        catch (Exception e) { Log.Exception(e); }
    }

    // ---- pointers ----

    static void StepPointers()
    {
        // Looked at before any press, because touch screens and pens report a mouse that arrives and presses in the same frame.
        if (s_rest is { } rest && Vector2.Distance(Input.MousePosition, rest.Place) > rest.Distance) s_rest = null;
        for (var i = 0; i < Input.TouchCount; i++)
        {
            var touch = Input.GetTouch(i);

            // The right mouse button stands in for two fingers. It never presses anything here.
            if (touch.id < MouseId) continue;
            var pointer = Find(touch.id);
            if (touch.phase == TouchPhase.Began)
            {
                Scheme = touch.id == MouseId ? ControlScheme.Mouse : ControlScheme.Touch;
                Press(pointer, touch.position);
                continue;
            }
            if (!pointer.isHeld) continue;
            TotalDrag = pointer.total = touch.position - pointer.start;
            var target = pointer.target.OrNull();
            if (touch.delta != Vector2.Zero) Send(target, Message.Drag, delta: touch.delta);

            var isOver = ReferenceEquals(FindTarget(pointer.id, touch.position) ?? FallThrough, target);
            if (pointer.isOver && !isOver) Send(target, Message.DragOut);
            pointer.isOver = isOver;
            if (touch.phase is TouchPhase.Ended or TouchPhase.Cancelled) Release(pointer, touch.phase == TouchPhase.Cancelled);
        }

        // Cancels the presses of fingers that have vanished without being reported as lifted or cancelled.
        for (var i = 0; i < s_pointers.Count; i++)
            if (s_pointers[i].isHeld && !IsDown(s_pointers[i].id)) Release(s_pointers[i], isCancelled: true);
    }

    static bool IsDown(int id)
    {
        for (var i = 0; i < Input.TouchCount; i++)
            if (Input.GetTouch(i).id == id) return true;
        return false;
    }

    static Pointer Find(int id)
    {
        for (var i = 0; i < s_pointers.Count; i++)
            if (s_pointers[i].id == id) return s_pointers[i];
        var pointer = new Pointer { id = id };
        s_pointers.Add(pointer);
        return pointer;
    }

    static void Press(Pointer pointer, Vector2 position)
    {
        if (pointer.isHeld) Release(pointer, isCancelled: true);
        var hit = FindTarget(pointer.id, position);
        Selected = hit;

        // Selecting the object that was hit may have hidden it, if it was only shown while something else was selected. The press then goes to whatever lies
        // behind it.
        if (hit is { IsActive: false }) Selected = hit = FindTarget(pointer.id, position);
        if (pointer.id == MouseId)
        {
            // A pen may not have hovered yet. What it has hit can be hit again.
            if (NeedsAim(hit)) Hover(hit);
            else s_isTrusted = false;
        }
        pointer.target = hit ?? FallThrough;
        pointer.isHeld = pointer.isOver = true;
        pointer.start = position;
        TotalDrag = pointer.total = Vector2.Zero;
        Send(pointer.target.OrNull(), Message.Press, true);
    }

    static void Release(Pointer pointer, bool isCancelled)
    {
        pointer.isHeld = false;
        TotalDrag = pointer.total;

        // After a pull, many players bring the mouse back, which is no aiming either.
        if (pointer.id == MouseId) LetMouseRest(pointer.start + pointer.total, pointer.total.Length());
        var target = pointer.target.OrNull();
        pointer.target = null;
        if (target is null) return;

        // Losing the selection cancels the press, so that the release clicks nothing.
        if (isCancelled && ReferenceEquals(Selected, target)) Selected = null;
        Send(target, Message.Press, false);
        if (isCancelled || !pointer.isOver || !target.IsActive) return;
        var isDrag = target.Get<DragScrollView>() is not null && pointer.total.Length() > LongestClickDrag * Runtime.Platform.Window.Height;
        if (!isDrag) Send(target, Message.Click);
    }

    /// <summary>What a pointer would press at this place. Whatever the mouse is hovering over can always be pressed, even if it has not moved.</summary>
    static SceneObject? FindTarget(int pointer, Vector2 position)
    {
        var hit = Hit(position);
        return pointer == MouseId && !s_isTrusted && s_rest is not null && NeedsAim(hit) && !ReferenceEquals(hit, Hovered) ? null : hit;
    }

    static bool NeedsAim(SceneObject? o) => o?.Get<TouchArea>() is { needsAim: true };

    static void LetMouseRest(Vector2 place, float pull) => s_rest = (place, Aim * Runtime.Platform.Window.Height + pull);

    /// <summary>
    /// Lets the mouse press whatever it is over, until it clicks anywhere but on an area that needs aim. Call this for players who use the mouse only to aim.
    /// </summary>
    public static void TrustMouse() => s_isTrusted = true;

    static void StepMouse()
    {
        var mouse = Input.MousePosition;
        var hasMoved = mouse != s_mouse;
        s_mouse = mouse;

        // A finger moves the mouse position as well, which must not count as using the mouse.
        if (AnyFinger()) s_lastMouse = null;
        else if (Input.Wheel != 0 || (s_lastMouse is { } last && Vector2.DistanceSquared(mouse, last) > 4)) Scheme = ControlScheme.Mouse;
        if (s_lastMouse is null || (s_mouseTime += Time.RealDelta) >= 0.99f / 60) (s_lastMouse, s_mouseTime) = (mouse, 0);
        if (Scheme != ControlScheme.Mouse) return;

        var isHolding = false;
        foreach (var pointer in s_pointers) isHolding |= pointer.isHeld;
        if (!isHolding)
        {
            var target = Runtime.IsFocused ? FindTarget(MouseId, mouse) : null;
            if (!s_isTrusted && !hasMoved && NeedsAim(target) && !ReferenceEquals(target, Hovered))
            {
                // It has slid under a mouse that does not move.
                LetMouseRest(mouse, 0);
                target = null;
            }
            Hover(target);
        }
        if (Input.Wheel != 0 && Hovered is { } o && (o.Get<DragScrollView>()?.View ?? o.GetAbove<ScrollView>()) is { } view) view.Scroll(Input.Wheel);
    }

    static bool InvitesPress(SceneObject? o)
    {
        for (var i = 0; i < (o?.Components.Count ?? 0); i++)
            if (o!.Components[i] is IUiEvents { InvitesPress: true }) return true;
        return false;
    }

    static bool AnyFinger()
    {
        for (var i = 0; i < Input.TouchCount; i++)
            if (Input.GetTouch(i).id >= 0) return true;
        return false;
    }

    static void Hover(SceneObject? o)
    {
        var old = s_hovered.OrNull();
        if (ReferenceEquals(old, o)) return;
        s_hovered = o;
        Send(old, Message.Hover, false);
        Send(o, Message.Hover, true);
    }

    // ---- what lies under a point ----

    /// <summary>The topmost touchable object under a point of the window (pixels from the lower left corner).</summary>
    public static SceneObject? Hit(Vector2 pixel)
    {
        TouchArea? best = null;
        var bestRank = 0;
        Ray canvasRay = default, worldRay = default;
        var areas = UiRenderer.TouchAreas;
        for (var i = 0; i < areas.Count; i++)
        {
            var area = areas[i];
            var isOnCanvas = area.Object.Layer == Canvas.Layer;
            var rank = area.isLast ? 0 : isOnCanvas ? 2 : 1;
            if (best is not null && (bestRank != rank ? bestRank > rank : UiRenderer.Compare(best.m_place, area.m_place) > 0)) continue;
            var camera = (isOnCanvas ? Canvas.Camera : Camera.Main).OrNull();
            if (camera is null || !camera.mask.Has(area.Object.Layer)) continue;
            ref var ray = ref isOnCanvas ? ref canvasRay : ref worldRay;
            if (!ray.isSet) ray = new Ray(camera, pixel);
            if (!ray.Meets(area.Object, area.LocalRect) || !IsShown(area, ray)) continue;
            best = area;
            bestRank = rank;
        }
        return best?.Object;
    }

    static bool IsShown(TouchArea area, in Ray ray)
    {
        if (area.Object.Get<Widget>() is { } widget ? widget.FinalAlpha <= 0.001f : UiPlace.AlphaAbove(area.Object, null) <= 0.001f) return false;
        for (var panel = area.m_place.panel; panel is not null; panel = panel.m_place.panel)
            if (panel.clips && !ray.Meets(panel.Object, panel.ClipArea)) return false;
        return true;
    }

    readonly struct Ray(Camera camera, Vector2 pixel)
    {
        readonly Vector3 m_from = camera.ScreenToWorld(new Vector3(pixel, camera.near)), m_to = camera.ScreenToWorld(new Vector3(pixel, camera.near + 100));

        public readonly bool isSet = true;

        public bool Meets(SceneObject o, Rect box)
        {
            if (!Matrix4x4.Invert(o.WorldMatrix, out var inverse)) return false;
            Vector3 a = Vector3.Transform(m_from, inverse), b = Vector3.Transform(m_to, inverse);
            var fall = a.Z - b.Z;
            if (MathF.Abs(fall) < 1e-9f) return false;
            var p = a + (b - a) * (a.Z / fall);
            return box.Contains(new Vector2(p.X, p.Y));
        }
    }

    // ---- messages ----

    enum Message { Press, Click, Drag, DragOut, Select, Hover }

    static void Send(SceneObject? o, Message message, bool flag = false, Vector2 delta = default)
    {
        if (o is null) return;
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IUiEvents events || components[i].IsDestroyed) continue;
            try
            {
                switch (message)
                {
                    case Message.Press: events.OnPress(flag); break;
                    case Message.Click: events.OnClick(); break;
                    case Message.Drag: events.OnDrag(delta); break;
                    case Message.DragOut: events.OnDragOut(); break;
                    case Message.Select: events.OnSelect(flag); break;
                    case Message.Hover: events.OnHover(flag); break;
                }
            }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
