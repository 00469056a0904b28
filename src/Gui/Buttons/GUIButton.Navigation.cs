using System.Numerics;

namespace Vornhale.Gui;

// How the selection moves from button to button, with the mouse, keys or pad.
public partial class GUIButton
{
    public static readonly Vector2 DirScaleHorizontal = new(2, 1);
    public static readonly Vector2 DirScaleVertical = new(1, 2);

    // How many hidden buttons a search may skip, one after another. Without a limit, it would never end if they lead back to each other.
    const int LongestChain = 16;

    /// <summary>
    /// Minimum cosine of the angle between a direction and the way to a button, for the button to count as lying in that direction. Straight is the usual
    /// limit. Aslant is for up and down, if Straight finds nothing.
    /// </summary>
    const float Straight = 0.707f, Aslant = 0.4f;

    // Whether this button is out of reach: behind a dialog, or because the selected button locks out buttons of lower priority.
    bool IsLockedOut => !GUIScreenManager.IsInReach(Object)
        || (UiInput.Selected is { IsActive: true } o && o.Get<GUIButton>() is { } selected && selected.navigation.lockToPriority
            && navigation.priority < selected.navigation.priority);

    public virtual void OnSelect(bool isSelected)
    {
        if (isSelected)
        {
            if (IsLockedOut) return;
            IsFocused = true;
            if (UiInput.Scheme == ControlScheme.Controller) FocusInScrollView();
            return;
        }
        if (m_state == State.Pressed)
        {
            PlayReleaseSound();
            CurrentState = State.Normal;
        }
        IsFocused = false;
    }

    public virtual void OnHover(bool isOver)
    {
        // Also called when the pointer leaves, perhaps because a dialog has just covered the button, or because the button has been hidden.
        if (!IsActiveAndEnabled || !GUIScreenManager.IsInReach(Object) || (isOver && IsLockedOut) || UiInput.Selected?.Get<TextInput>() is not null) return;
        UiInput.Selected = Object;
    }

    /// <summary>
    /// Selects the button on which players with keys or pad start: a dialog's safe answer, or else the button with the highest priority. Being switched on
    /// raises a button's priority by two.
    /// </summary>
    public static void SelectDefault()
    {
        if (GUIScreenManager.TopDialog?.SelectSafeAnswer() == true) return;
        GUIButton? best = null;
        var bestScore = 0;
        for (var i = s_instances.Count - 1; i >= 0; i--)
        {
            var button = s_instances[i];
            var score = button.navigation.priority + (button.IsSelected ? 2 : 0);
            if (score < bestScore || button.navigation.isNeverFirst || !GUIScreenManager.IsInReach(button.Object) || button.IsCovered) continue;
            bestScore = score;
            best = button;
        }
        UiInput.Selected = best?.Object;
    }

    public virtual bool Navigate(GUINavigationDir navigationDir, bool isRepeat)
    {
        if (!IsActiveAndEnabled) return false;
        var isVertical = navigationDir is GUINavigationDir.Up or GUINavigationDir.Down;
        if (isRepeat && (isVertical ? navigation.ignoreRepeatVertical : navigation.ignoreRepeatHorizontal)) return false;
        if (CustomNavigate?.Invoke(this, navigationDir, isRepeat) == true) return true;
        var target = navigationDir switch
        {
            GUINavigationDir.Up => FindTarget(navigation.up, Vector2.UnitY, DirScaleVertical),
            GUINavigationDir.Down => FindTarget(navigation.down, -Vector2.UnitY, DirScaleVertical),
            GUINavigationDir.Left => FindTarget(navigation.left, -Vector2.UnitX, DirScaleHorizontal),
            GUINavigationDir.Right => FindTarget(navigation.right, Vector2.UnitX, DirScaleHorizontal),
            _ => null,
        };
        if (target is null) return false;
        UiInput.Selected = target;
        return true;
    }

    public bool IsFixedNavigationTarget(SceneObject? o) =>
        o is not null && (ReferenceEquals(o, navigation.up) || ReferenceEquals(o, navigation.down) || ReferenceEquals(o, navigation.left)
            || ReferenceEquals(o, navigation.right));

    SceneObject? FindTarget(SceneObject? fixedTarget, Vector2 direction, Vector2 weights)
    {
        // If the target set for this direction is hidden, that button's own target in the same direction is taken, and so on. If this leads nowhere, the
        // nearest button in the direction is taken, as seen from the last hidden one, or else from this one.
        var from = this;
        for (var i = 0; i < LongestChain && fixedTarget.OrNull() is { } target; i++)
        {
            if (target.IsActive) return target;
            if (target.Get<GUIButton>() is not { } next) break;
            from = next;
            fixedTarget = next.FixedTargetOf(direction);
        }
        return from.FindNearest(direction, weights) ?? (ReferenceEquals(from, this) ? null : FindNearest(direction, weights));
    }

    SceneObject? FixedTargetOf(Vector2 direction) =>
        direction.Y > 0.5f ? navigation.up : direction.Y < -0.5f ? navigation.down : direction.X > 0.5f ? navigation.right : navigation.left;

    // Finds the nearest button in a direction. In a list, its other rows are tried first, even those scrolled out of view. Upwards and downwards, a button far
    // to one side will do if there is no other.
    SceneObject? FindNearest(Vector2 direction, Vector2 weights) =>
        (Object.GetAbove<ScrollView>() is { } list ? FindNearest(direction, weights, list, Straight) : null) ?? FindNearest(direction, weights, null, Straight)
            ?? (direction.Y != 0 ? FindNearest(direction, weights, null, Aslant) : null);

    SceneObject? FindNearest(Vector2 direction, Vector2 weights, ScrollView? within, float leastCosine)
    {
        var centre = GetCenter(Object);
        GUIButton? best = null;
        var bestDistance = float.MaxValue;
        for (var i = 0; i < s_instances.Count; i++)
        {
            var other = s_instances[i];
            if (ReferenceEquals(other, this) || other.navigation.priority < -1) continue;
            if (navigation.lockToPriority && other.navigation.priority < navigation.priority) continue;
            if (!GUIScreenManager.IsInReach(other.Object) || !other.IsReachedFrom(within)) continue;
            var way = GetCenter(other.Object) - centre;
            var offset = new Vector2(way.X, way.Y);
            if (offset == Vector2.Zero || Vector2.Dot(direction, Vector2.Normalize(offset)) < leastCosine) continue;
            var distance = (offset * weights).LengthSquared();
            if (distance > bestDistance || other.IsCovered) continue;
            bestDistance = distance;
            best = other;
        }
        return best?.Object;
    }

    /// <summary>Whether the button is in the world, hidden behind a part of the interface that is not a button. The pointer cannot reach it there.</summary>
    bool IsCovered
    {
        get
        {
            if (Object.Layer == Canvas.Layer) return false;
            var centre = GetCenter(Object);
            return UiInput.Hit(new Vector2(centre.X, centre.Y)) is { } hit && hit.Layer == Canvas.Layer && hit.Get<GUIButton>() is null;
        }
    }

    // Whether a search reaches this button. A search within a list reaches all of its rows. Any other search only reaches the rows that are in view, as the
    // others are behind whatever is next to the list.
    bool IsReachedFrom(ScrollView? list)
    {
        var own = Object.GetAbove<ScrollView>();
        if (list is not null || own is null) return ReferenceEquals(own, list);
        var place = own.Object.InverseTransformPoint(Object.Get<Widget>()?.WorldCentre ?? Object.Position);
        return own.Panel.ClipArea.Contains(new Vector2(place.X, place.Y));
    }

    /// <summary>
    /// The middle of an object on screen, in pixels, whether the object is on the canvas or in the world. Directions are measured between these points.
    /// </summary>
    public static Vector3 GetCenter(SceneObject o)
    {
        var centre = o.Get<Widget>()?.WorldCentre ?? (o.Get<TouchArea>() is { } area ? o.TransformPoint(new Vector3(area.centre, 0)) : o.Position);
        var isOnCanvas = Canvas.Camera.OrNull() is { } canvas && canvas.mask.Has(o.Layer);
        return (isOnCanvas ? Canvas.Camera : Camera.Main.OrNull()) is { } camera ? camera.WorldToScreen(centre) with { Z = 0 } : centre;
    }

    /// <summary>Scrolls the list that contains this button, so that the button can be seen.</summary>
    public void FocusInScrollView()
    {
        if (m_dragScrollView.OrNull()?.View is not { } view) return;

        // With mouse or finger, scroll no further than needed, or the next click would hit another row.
        if (UiInput.Scheme != ControlScheme.Controller)
        {
            view.Reveal(Object);
            return;
        }
        var panel = view.Panel;
        var before = panel.Object.LocalPosition;
        var wanted = -panel.Object.InverseTransformPoint(Object.Position);
        if (!view.canMoveX) wanted.X = before.X;
        if (!view.canMoveY) wanted.Y = before.Y;

        // Moves the list there and back again, to find out how far its ends let it scroll.
        var way = new Vector2(wanted.X - before.X, wanted.Y - before.Y);
        panel.Shift(way);
        var back = view.GetConstrainOffset();
        panel.Shift(-way);
        panel.SpringTo(before + new Vector3(way + back, 0), 6);
    }
}
