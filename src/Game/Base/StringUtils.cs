using System.Text;

namespace Vornhale.Game;

/// <summary>Texts and their bytes.</summary>
public static class StringUtils
{
    /// <summary>UTF-8 unless the bytes begin with another mark.</summary>
    public static string FromBytes(byte[] data)
    {
        using var reader = new StreamReader(new MemoryStream(data), Encoding.UTF8, detectEncodingFromByteOrderMarks: true);
        return reader.ReadToEnd();
    }

    public static string ToHexStringFromBytes(byte[] ba) => Convert.ToHexString(ba);

    public static MemoryStream ToMemoryStream(string str) => new(Encoding.UTF8.GetBytes(str));

    public static string Concat(params string[] args) => string.Concat(args);

    /// <summary>Leaves out emoji and whatever else needs two units a character: the fonts do not have them.</summary>
    public static string StripUnicodeSurrogates(string str)
    {
        var firstSurrogate = 0;
        while (firstSurrogate < str.Length && !char.IsSurrogate(str[firstSurrogate])) firstSurrogate++;
        if (firstSurrogate == str.Length) return str;
        var result = new StringBuilder(str.Length);
        foreach (var c in str)
            if (!char.IsSurrogate(c)) result.Append(c);
        return result.ToString();
    }
}
