using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vornhale.Engine.Desktop;

/// <summary>What the game asks of the operating system: folders, its language, its fonts and its browser.</summary>
sealed unsafe class DesktopSystem(string dataPath) : ISystem
{
    SystemFont? m_font;

    public string DataPath => dataPath;

    public string PackagePath => AppContext.BaseDirectory;

    public string LanguageCode
    {
        get
        {
            // The process runs in the invariant culture, so the system itself is asked.
            var name = OperatingSystem.IsWindows() ? WindowsLanguage()
                : Environment.GetEnvironmentVariable("LC_ALL") is { Length: > 0 } all ? all
                : Environment.GetEnvironmentVariable("LC_MESSAGES") is { Length: > 0 } messages ? messages
                : Environment.GetEnvironmentVariable("LANG") ?? "";
            return name.Length >= 2 && char.IsAsciiLetter(name[0]) && char.IsAsciiLetter(name[1]) && (name.Length == 2 || !char.IsAsciiLetter(name[2]))
                ? name[..2].ToLowerInvariant() : "";
        }
    }

    /// <summary>The language in which Windows shows its menus. The setting for dates and numbers may be that of another country.</summary>
    static string WindowsLanguage()
    {
        var name = stackalloc char[85];
        return LCIDToLocaleName(GetUserDefaultUILanguage(), name, 85, 0) > 0 ? new string(name) : "";
    }

    [DllImport("kernel32.dll")] static extern ushort GetUserDefaultUILanguage();
    [DllImport("kernel32.dll")] static extern int LCIDToLocaleName(uint language, char* name, int size, uint flags);

    public GlyphPicture? DrawGlyph(int character, int lineHeight) => (m_font ??= new SystemFont()).Draw(character, lineHeight);

    public void OpenWebPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)) return;
        try
        {
            // The address goes to one program as a whole, so that nothing in it is ever read as a command.
            if (OperatingSystem.IsWindows()) Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            else Process.Start(new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open")
            {
                ArgumentList = { uri.AbsoluteUri },
                RedirectStandardOutput = true, RedirectStandardError = true
            })?.Dispose();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning("No browser could open " + uri.AbsoluteUri);
        }
    }
}
