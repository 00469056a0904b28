/*
 * Hooks into the text input on the same object and answers '\0' for a line break, and any other
 * character unchanged.
 */
namespace Vornhale.Gui;

/// <summary>Keeps out characters that would break a name.</summary>
public sealed class GUINameInputValidator : Component
{
    public static readonly char[] InvalidChars = ['\n'];

    protected override void OnCreated()
    {
        if (Object.Get<TextInput>() is { } input) input.validate = OnInputValidate;
    }

    public static char OnInputValidate(string text, int charIndex, char addedChar) => Array.IndexOf(InvalidChars, addedChar) >= 0 ? '\0' : addedChar;
}
