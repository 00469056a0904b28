namespace Vornhale.Engine;

public static class TextCutting
{
    /// <summary>
    /// Cuts a text to this many characters. An emoji that takes two is left out rather than cut in half: in a file, the halves of all emojis look the same, and
    /// two names could become one.
    /// </summary>
    public static string Cut(this string text, int longest) =>
        text.Length <= longest ? text : text[..(longest > 0 && char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest)];
}
