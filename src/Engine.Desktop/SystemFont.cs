using System.Buffers.Binary;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Draws letters from a plain font of the system, and Chinese, with all that the plain one lacks, from one that knows it. Each file is read when it
/// is first wanted.</summary>
sealed unsafe class SystemFont
{
    // The best first; how their file names begin, as every system and every distribution has others. What follows the name keeps slanted ones away.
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

    // Raylib reads the font at the start of a file. A collection begins with a list instead: the first font's table of contents, whose
    // places count from the start of the file, is put there.
    static byte[] Unpack(byte[] data)
    {
        if (data.Length < 16 || !data.AsSpan(0, 4).SequenceEqual("ttcf"u8)) return data;
        var first = (int)BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(12));
        var size = 12 + 16 * BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(first + 4));
        data.AsSpan(first, size).CopyTo(data);
        return data;
    }
}
