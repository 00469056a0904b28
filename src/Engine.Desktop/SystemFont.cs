using System.Buffers.Binary;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>
/// Draws characters with fonts of the system: letters with a plain font, and Chinese, or whatever the plain font lacks, with a font that knows Chinese. Each
/// font is read when it is first needed.
/// </summary>
sealed unsafe class SystemFont
{
    // How the file names of suitable fonts begin, the best first, as every system and every distribution has different ones. The dot or bracket at the end
    // keeps out variants of a font, such as slanted ones.
    static readonly string[] s_plain = ["DejaVuSans.", "LiberationSans-Regular.", "Arial.", "NotoSans-Regular.", "NotoSans["];

    static readonly string[] s_chinese =
    [
        "NotoSansCJK-Bold", "NotoSansCJKsc-Bold", "SourceHanSansSC-Bold", "SourceHanSansCN-Bold", "msyhbd", "PingFang", "Hiragino Sans GB", "NotoSansCJK",
            "NotoSansSC",
        "SourceHanSans", "msyh", "wqy-microhei", "STHeiti Medium", "DroidSansFallback", "simhei", "wqy-zenhei", "STHeiti", "Arial Unicode", "simsun", "uming",
            "ukai",
    ];

    byte[]? m_plain, m_chinese;

    public GlyphPicture? Draw(int character, int lineHeight)
    {
        if (character < ISystem.FirstChineseSign && Draw(m_plain ??= Read(s_plain), character, lineHeight) is { } letter) return letter;
        if (m_chinese is null && (m_chinese = Read(s_chinese)).Length == 0)
            Log.Warning("No font on this system has Chinese characters: they show as empty boxes.");
        return Draw(m_chinese, character, lineHeight);
    }

    static GlyphPicture? Draw(byte[] font, int character, int lineHeight)
    {
        if (font.Length == 0) return null;
        GlyphInfo* glyph;
        fixed (byte* data = font) glyph = Raylib.LoadFontData(data, font.Length, lineHeight, &character, 1, FontType.Default);
        if (glyph is null) return null;
        try
        {
            var image = glyph->Image;
            if (image.Data is null && glyph->AdvanceX == 0) return null;
            var coverage = image.Data is null ? [] : new ReadOnlySpan<byte>(image.Data, image.Width * image.Height).ToArray();
            return new GlyphPicture(image.Data is null ? 0 : image.Width, image.Data is null ? 0 : image.Height, coverage, glyph->OffsetX, glyph->OffsetY,
                glyph->AdvanceX);
        }
        finally
        {
            Raylib.UnloadFontData(glyph, 1);
        }
    }

    static byte[] Read(string[] names)
    {
        try
        {
            var files = new List<string>();
            foreach (var folder in Folders())
                if (Directory.Exists(folder))
                    files.AddRange(Directory.EnumerateFiles(folder, "*.?t?",
                        new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true }));
            foreach (var name in names)
                foreach (var file in files)
                    if (Path.GetFileName(file).StartsWith(name, StringComparison.OrdinalIgnoreCase)) return Unpack(File.ReadAllBytes(file));
        }
        catch (IOException) { }
        catch (UnauthorizedAccessException) { }
        return [];
    }

    static IEnumerable<string> Folders()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsWindows())
            return [Environment.GetFolderPath(Environment.SpecialFolder.Fonts), Path.Combine(home, "AppData/Local/Microsoft/Windows/Fonts")];
        if (OperatingSystem.IsMacOS()) return ["/System/Library/Fonts", "/Library/Fonts", Path.Combine(home, "Library/Fonts")];
        return ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
    }

    // Raylib reads the font at the start of a file, but a collection of fonts begins with a list. So the table of contents of the first font is copied to the
    // start. The positions in it still hold, as they count from the start of the file.
    static byte[] Unpack(byte[] data)
    {
        if (data.Length < 16 || !data.AsSpan(0, 4).SequenceEqual("ttcf"u8)) return data;
        var first = (int)BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(12));
        var size = 12 + 16 * BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(first + 4));
        data.AsSpan(first, size).CopyTo(data);
        return data;
    }
}
