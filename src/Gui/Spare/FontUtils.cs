namespace Vornhale.Gui;

public static class FontUtils
{
    /// <summary>About how wide a positive number with separators is, written in signs of this size.</summary>
    public static float GetNumericStringWidth(float characterSize, long value)
    {
        var digits = (int)Math.Floor(Math.Log10(Math.Max(1, value))) + 1;
        return 5 * characterSize * digits + 2.5f * characterSize * ((digits - 1) / 3);
    }

    public static float GetNumericStringWidth(Label text, long value) => GetNumericStringWidth(text.size / 9, value);
}
