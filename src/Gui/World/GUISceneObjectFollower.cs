using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Keeps an object of the interface over something in the world.</summary>
public sealed class GUISceneObjectFollower : Component
{
    public SceneObject? Target { get; set; }

    /// <summary>Offset from the target, in units of the parent.</summary>
    public Vector3 Offset { get; set; }

    public bool IsOnScreen { get; set; }

    protected override void OnAfterFrame() => Follow();

    /// <summary>Moves the object to its target. Also called by code that needs the position in the same frame.</summary>
    public void Follow()
    {
        if (Target.OrNull() is not { } target || Object.Parent is not { } parent)
        {
            IsOnScreen = false;
            return;
        }
        var position = GUIUtils.WorldToLocalPosition(target.Position, parent) + Offset;
        IsOnScreen = MathF.Abs(position.X) <= GUIUtils.UIWidth / 2 && MathF.Abs(position.Y) <= GUIUtils.UIHeight / 2;
        Object.LocalPosition = position;
    }
}
