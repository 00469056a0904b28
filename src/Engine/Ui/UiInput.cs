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

/// <summary>The canvas: 1800 units high, as wide as the window's shape makes it.</summary>
public static class Canvas
{
    public const float Height = 1800;

    public static float Width => Height * Runtime.Platform.Window.Width / Math.Max(1, Runtime.Platform.Window.Height);

    /// <summary>Interface units in one screen pixel.</summary>
    public static float UnitsPerPixel => Height / Math.Max(1, Runtime.Platform.Window.Height);

    /// <summary>The camera that draws the interface: orthographic, one world unit a canvas unit, its centre in the canvas's.</summary>
    public static Camera? Camera { get; set; }

    /// <summary>The layer on which the interface lives.</summary>
    public static int Layer { get; set; } = 5;
}
