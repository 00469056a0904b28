using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Buttons that show nothing but a picture. Only the selected one also shows its name.</summary>
public class GUINamedButtons : Component
{
    public GUIButton[] buttons = [];

    /// <summary>The terms for the buttons' names, in the same order.</summary>
    public string[] names = [];

    /// <summary>The tag with the name. Its initial position is its offset from the button.</summary>
    public SceneObject? nameTag;
    public Label? nameLabel;
    public Sprite? nameGround;

    /// <summary>The name tag stays within this width, centred on the row of buttons.</summary>
    public float nameRoom = float.PositiveInfinity;

    Vector3 m_nameOffset;

    protected override void OnCreated()
    {
        m_nameOffset = nameTag?.LocalPosition ?? default;
        foreach (var button in buttons) button.Focused += OnFocused;
    }

    // When a screen comes back, one of its buttons may be selected before the row appears.
    protected override void OnEnabled() => nameTag?.SetActive(Array.Exists(buttons, static button => button.IsFocused));

    void OnFocused(GUIButton button, bool isFocused)
    {
        if (nameTag is null || nameLabel is null) return;
        nameTag.SetActive(isFocused);
        if (!isFocused) return;
        GUIUtils.SetTerm(nameLabel, names[Array.IndexOf(buttons, button)]);
        var width = nameLabel.PrintedSize.X + 130;
        if (nameGround is not null) nameGround.width = width;
        var (place, aside) = (button.Object.LocalPosition, MathF.Max(0, (nameRoom - width) / 2));
        nameTag.LocalPosition = m_nameOffset + place with { X = Math.Clamp(place.X, -aside, aside) };
    }
}
