using System.Numerics;

namespace Vornhale.Gui;

// How mouse and controller move from button to button.
public partial class GUIButton
{
    public static readonly Vector2 DirScaleHorizontal = new(2, 1);
    public static readonly Vector2 DirScaleVertical = new(1, 2);

    // Fixed targets that point at each other while all of them are hidden must not keep the search going.
    const int LongestChain = 16;

    /// <summary>Cosines of how far a button may lie aside of a direction.</summary>
    const float Straight = 0.707f, Aslant = 0.4f;

    // The selected button may keep those of lower priority out of reach, for as long as it is there.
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
        // The pointer also leaves whatever a dialog has just covered, or what is switched off.
        if (!IsActiveAndEnabled || !GUIScreenManager.IsInReach(Object) || (isOver && IsLockedOut) || UiInput.Selected?.Get<TextInput>() is not null) return;
        UiInput.Selected = Object;
    }

    /// <summary>Selects what a controller begins with: chosen buttons before others, the highest priority first.</summary>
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
        // A hidden target hands on to its own target in the same direction; where the chain breaks, what lies there decides.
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

    // The nearest button in a direction. Within a list, its next row comes first, seen or not. Below or above a whole row there may be only one, far aside.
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

    /// <summary>The button stands in the world, and a screen lies over it that keeps the pointer off, too.</summary>
    bool IsCovered
    {
        get
        {
            if (Object.Layer == Canvas.Layer) return false;
            var centre = GetCenter(Object);
            return UiInput.Hit(new Vector2(centre.X, centre.Y)) is { } hit && hit.Layer == Canvas.Layer && hit.Get<GUIButton>() is null;
        }
    }

    // Rows that a list has scrolled out of its clip area lie behind whatever stands beside it.
    bool IsReachedFrom(ScrollView? list)
    {
        var own = Object.GetAbove<ScrollView>();
        if (list is not null || own is null) return ReferenceEquals(own, list);
        var place = own.Object.InverseTransformPoint(Object.Get<Widget>()?.WorldCentre ?? Object.Position);
        return own.Panel.ClipArea.Contains(new Vector2(place.X, place.Y));
    }

    /// <summary>The point that directions start from and lead to: pixels where the object is seen, be it on the canvas or in the world.</summary>
    public static Vector3 GetCenter(SceneObject o)
    {
        var centre = o.Get<Widget>()?.WorldCentre ?? (o.Get<TouchArea>() is { } area ? o.TransformPoint(new Vector3(area.centre, 0)) : o.Position);
        var isOnCanvas = Canvas.Camera.OrNull() is { } canvas && canvas.mask.Has(o.Layer);
        return (isOnCanvas ? Canvas.Camera : Camera.Main.OrNull()) is { } camera ? camera.WorldToScreen(centre) with { Z = 0 } : centre;
    }

    /// <summary>Glides the list around the button so that it can be seen.</summary>
    public void FocusInScrollView()
    {
        if (m_dragScrollView.OrNull()?.View is not { } view) return;

        // Under a pointer nothing moves that need not: its next click would hit another row.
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

        // Tried out in place, to learn how far the ends of the list allow it.
        var way = new Vector2(wanted.X - before.X, wanted.Y - before.Y);
        panel.Shift(way);
        var back = view.GetConstrainOffset();
        panel.Shift(-way);
        panel.SpringTo(before + new Vector3(way + back, 0), 6);
    }
}
