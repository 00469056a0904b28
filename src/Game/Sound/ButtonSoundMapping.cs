namespace Vornhale.Game;

/// <summary>How one kind of button sounds.</summary>
public sealed class ButtonSoundMapping
{
    public ButtonSoundType type;
    public Sound? onPress;
    public Sound? onRelease;
}
