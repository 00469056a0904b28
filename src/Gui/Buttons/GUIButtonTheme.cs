/*
 * Dresses a GUIButton for its state. GUIButton.UpdateThemeState calls ApplyToButton when the
 * button's state, focus or disabling changes, and the method writes the look straight into the
 * button's sprite, content, tinted widgets and labels. Nothing about the button is kept here, so a
 * theme can serve several buttons, and a changed field shows only once a button is next updated.
 * SpriteFor picks the picture, and CalculatePressedContentOffset works out how far the content
 * moves.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>How a button looks in each of its states.</summary>
public sealed class GUIButtonTheme(string name) : Asset(name)
{
    /// <summary>
    /// Size of a button whose content moves by the whole <see cref="pressedContentOffset"/>. In other buttons, it moves in proportion to their size.
    /// </summary>
    public Vector2 defaultSpriteSize = new(512, 512);
    public Vector2 pressedContentOffset = new(0, -15);
    public float pressedScale = 1;
    public float selectedScale = 1;
    public string? normalSpriteName;
    public Colour normalContentTintColour = Colour.White;
    public GUILabelTheme? normalContentLabelTheme;
    public string? pressedSpriteName;
    public Colour selectedContentTintColour = Colour.White;
    public GUILabelTheme? selectedContentLabelTheme;
    public string? normalFocusedSpriteName;
    public Colour normalFocusedContentTintColour = Colour.White;
    public GUILabelTheme? normalFocusedContentLabelTheme;
    public string? pressedFocusedSpriteName;
    public string? normalDisabledSpriteName;
    public Colour normalDisabledContentTintColour = Colour.White;
    public string? pressedDisabledSpriteName;
    public GUILabelTheme? normalDisabledContentLabelTheme;

    /// <summary>Pictures for a disabled button that has the focus. If null, it looks like any other button with the focus.</summary>
    public string? normalDisabledFocusedSpriteName, pressedDisabledFocusedSpriteName;

    public void ApplyToButton(GUIButton button, GUIButton.State state, bool isDisabled, bool isFocused)
    {
        // With touch, the button that was touched last does not look focused; only a selected one stands out.
        var looksFocused = UiInput.Scheme == ControlScheme.Touch ? state == GUIButton.State.Selected : isFocused;
        // The content is moved only in buttons with a sprite, as the distance depends on the
        // sprite's size. Selected buttons keep it moved, just like pressed ones.
        if (button.sprite.OrNull() is { } sprite)
        {
            sprite.spriteName = SpriteFor(state, isDisabled, looksFocused) ?? "";
            if (button.content.OrNull() is { } moved)
                moved.LocalPosition = state == GUIButton.State.Normal ? Vector3.Zero : CalculatePressedContentOffset(sprite);
        }
        // If both scales are 1, the button's scale is left alone. Otherwise every state writes it,
        // Normal included, which undoes the change: with a pressedScale of 0.9 and an initial
        // scale of 2, pressing gives 1.8 and letting go gives 2 again.
        if (pressedScale != 1 || selectedScale != 1)
        {
            var scale = state switch { GUIButton.State.Selected => selectedScale, GUIButton.State.Pressed => pressedScale, _ => 1 };
            (button.content.OrNull() ?? button.Object).LocalScale = button.InitialLocalScale * scale;
        }

        // For colours and label themes, selected beats focused, and focused beats disabled.
        // Pressed has none of its own, so it goes by focus and disabling alone.
        var isSelected = state == GUIButton.State.Selected;
        var tint = isSelected ? selectedContentTintColour : looksFocused ? normalFocusedContentTintColour : isDisabled ? normalDisabledContentTintColour
            : normalContentTintColour;
        foreach (var widget in button.contentTintWidgets)
            if (widget.OrNull() is { } tinted) tinted.colour = tint;
        var theme = isSelected ? selectedContentLabelTheme : looksFocused ? normalFocusedContentLabelTheme : isDisabled ? normalDisabledContentLabelTheme
            : normalContentLabelTheme;
        foreach (var label in button.contentLabels)
            if (label.OrNull() is { } dressed) dressed.ApplyTheme(theme);
    }

    /// <summary>
    /// Selected ends up in the last case and borrows the pressed pictures, whether the button is
    /// disabled or not.
    /// </summary>
    string? SpriteFor(GUIButton.State state, bool isDisabled, bool looksFocused) => state switch
    {
        GUIButton.State.Normal when isDisabled && looksFocused => normalDisabledFocusedSpriteName ?? normalFocusedSpriteName,
        GUIButton.State.Pressed when isDisabled && looksFocused => pressedDisabledFocusedSpriteName ?? pressedFocusedSpriteName,
        GUIButton.State.Normal => looksFocused ? normalFocusedSpriteName : isDisabled ? normalDisabledSpriteName : normalSpriteName,
        GUIButton.State.Pressed => looksFocused ? pressedFocusedSpriteName : isDisabled ? pressedDisabledSpriteName : pressedSpriteName,
        _ => looksFocused ? pressedFocusedSpriteName : pressedSpriteName,
    };

    /// <summary>
    /// With the default sizes, a sprite of 256 by 256 gives 256 / 512 * -15, so its content moves
    /// by -7.5. Neither side of defaultSpriteSize may be 0, as both are divisors.
    /// </summary>
    public Vector3 CalculatePressedContentOffset(Sprite sprite) =>
        new(sprite.width / defaultSpriteSize.X * pressedContentOffset.X, sprite.height / defaultSpriteSize.Y * pressedContentOffset.Y, 0);
}
