using System.Numerics;

namespace Vornhale.Engine;

public enum ControlScheme { Mouse, Touch, Controller }

/// <summary>Hears what pointer, keys and pad do to its object. The release goes to the object that got the press.</summary>
public interface IUiEvents
{
    void OnPress(bool isPressed) { }

    void OnClick() { }

    /// <param name="delta">Pixels since the last frame; the whole way is <see cref="UiInput.TotalDrag"/>.</param>
    void OnDrag(Vector2 delta) { }

    void OnDragOut() { }

    void OnSelect(bool isSelected) { }

    void OnHover(bool isOver) { }

    /// <summary>A key or pad direction while the object is selected.</summary>
    void OnKey(Key key, bool isRepeat) { }
}

/// <summary>Takes input to widgets: one selected object, one receiver for what hit none, and the scheme that the player uses.</summary>
public static partial class UiInput
{
    public static SceneObject? Selected { get; set; }

    /// <summary>Gets what hit no widget.</summary>
    public static SceneObject? FallThrough { get; set; }

    public static ControlScheme Scheme { get; set; } = ControlScheme.Mouse;

    /// <summary>Runs first in each frame's input.</summary>
    public static event Action? BeforeInput;

    /// <summary>Pixels that the current touch moved since it went down.</summary>
    public static Vector2 TotalDrag { get; internal set; }

    public static SceneObject? Hovered => throw new NotImplementedException();

    internal static void Step() { }
}
