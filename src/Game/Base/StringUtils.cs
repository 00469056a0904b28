using System.Text;

namespace Vornhale.Game;

/// <summary>Converts texts to bytes and back, and removes characters from them.</summary>
public static class StringUtils
{
    /// <summary>Decodes a text from UTF-8, or from another encoding if the bytes begin with its byte order mark.</summary>
    public static string FromBytes(byte[] data)
    {
        using var reader = new StreamReader(new MemoryStream(data), Encoding.UTF8, detectEncodingFromByteOrderMarks: true);
        return reader.ReadToEnd();
    }

    public static string ToHexStringFromBytes(byte[] ba) => Convert.ToHexString(ba);

    public static MemoryStream ToMemoryStream(string str) => new(Encoding.UTF8.GetBytes(str));

    public static string Concat(params string[] args) => string.Concat(args);

    /// <summary>Removes characters that take two UTF-16 units, such as most emoji, as not every computer can show them.</summary>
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
