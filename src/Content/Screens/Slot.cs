using System.Numerics;

namespace Vornhale.Content;

/// <summary>Holds a panel that is shown during a ride. Only <see cref="RunLayout"/> moves the slot.</summary>
public sealed class Slot : Component
{
    public Spot spot;

    /// <summary>Returns the box that the content fills once it is there, relative to this slot. Null if things only fly here, and take no room.</summary>
    public Func<Rect>? box;

    /// <summary>Whether the content is visible, if it appears without a transition.</summary>
    public Func<bool>? isSeen;

    /// <summary>The outermost transitions in this slot. Each of them shows something here.</summary>
    readonly List<GUITransition> m_transitions = [];

    Group m_group = null!;
    bool m_wasThere, m_waits;

    public bool IsThere
    {
        get
        {
            if (isSeen is not null) return Object.IsActive && isSeen();
            foreach (var transition in m_transitions)
                if (transition is { IsShowing: true, Object.IsActive: true }) return true;
            return false;
        }
    }

    /// <summary>Whether the content is on its way out. It leaves from where it was, and the other panels need not wait for that.</summary>
    public bool IsLeaving
    {
        get
        {
            if (IsThere) return false;
            foreach (var transition in m_transitions)
                if (transition is { IsHidden: false, Object.IsActive: true }) return true;
            return false;
        }
    }

    /// <summary>The lower edge of what is visible here.</summary>
    internal float Lowest => m_waits || box is null ? float.MaxValue : Object.LocalPosition.Y + box().Y * Object.LocalScale.Y;

    protected override void OnCreated()
    {
        m_group = Object.Get<Group>()!;
        FindTransitions(Object);
        RunLayout.Join(this);
    }

    void FindTransitions(SceneObject above)
    {
        foreach (var thing in above.Children)
            if (thing.Get<GUITransition>() is { } transition) m_transitions.Add(transition);
            else FindTransitions(thing);
    }

    protected override void OnEnabled() => RunLayout.Open(this);

    protected override void OnDestroyed() => RunLayout.Leave(this);

    /// <param name="left">Share of the way that is left after this frame.</param>
    internal void Move(Vector2 place, float scale, bool waits, float left)
    {
        // A panel that has just appeared is in its place at once. One that has to wait fades where it is.
        if (!IsThere || !m_wasThere) left = 0;
        if (!waits)
        {
            Object.LocalPosition = Vector3.Lerp(new Vector3(place, 0), Object.LocalPosition, m_waits ? 0 : left);
            Object.LocalScale = new Vector3(scale);
        }
        (m_wasThere, m_waits) = (IsThere, waits);

        // Only fades, and is never switched off, or the transitions in this slot would stop halfway.
        var alpha = MathUtils.Lerp(waits ? 0 : 1, m_group.Alpha, left);
        m_group.Alpha = alpha < 0.02f ? 0 : alpha > 0.98f ? 1 : alpha;
    }
}

static class SlotBuilding
{
    /// <summary>Adds a slot. <see cref="RunLayout"/> chooses its place.</summary>
    public static SceneObject AddSlot(this SceneObject piece, Spot spot, Func<Rect>? box = null, Func<bool>? isSeen = null) =>
        piece.AddGroup(spot.ToString()).Object.With<Slot>(slot => (slot.spot, slot.box, slot.isSeen) = (spot, box, isSeen));

    /// <summary>
    /// Makes an object drop in from beyond the upper edge, and go back there. While the game is paused, its place is so low that it would not get back beyond
    /// the edge, so it also fades as it goes.
    /// </summary>
    public static GUITransition Drop(this SceneObject o, float from, float delay = 0)
    {
        var transition = ScreenKit.Slide(o, 0, from, delay);
        transition.hideColor = Colour.White.WithAlpha(0);
        return transition;
    }
}
