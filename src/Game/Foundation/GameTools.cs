/*
 * Builds colours, coloured text and icon names from plain values, without holding any state. The
 * results depend on the arguments alone, so these static helpers need no set-up and no order of
 * calls.
 */
namespace Vornhale.Game;

/// <summary>Small services of screens: dialogs, colours, names of pictures.</summary>
public static class GameTools
{
    public static void PopWindows(string title, string des, Action? CallSure) => PopWindows(title, des, CallSure, null, GUIPiece_Tip.ETipType.singleButton);

    public static void PopWindows(string title, string des, Action? CallSure, Action? CallCancel, GUIPiece_Tip.ETipType type) { }

    /// <summary>
    /// Channels come in as 0 to 255 and are divided by 255f, so 51 becomes 0.2. Nothing is clamped
    /// here.
    /// </summary>
    public static Colour GetColor(float r, float g, float b) => new(r / 255f, g / 255f, b / 255f);

    public static Colour GetColor(float r, float g, float b, float a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>
    /// Wraps the text in colour marks: "Hi" with "ff0000" gives "[ff0000]Hi[-]". The code is
    /// inserted unchecked and without a leading sign of its own.
    /// </summary>
    public static string SetEncodeColor(string param, string encodeColor) => "[" + encodeColor + "]" + param + "[-]";

    public static string SetEncodeColor(string param, Colour color) => param;

    public static string? GetCommunityLeaderBoardID(string? missionID) => null;

    public static byte[] ReadFile(string filename, out long file_size) { file_size = 0; return []; }

    public static string GetStringByByte(byte[] buffer, int fSize) => "";

    public static Item? GetplayerAvatarItem() => null;

    public static string? GetAvatarIconName() => null;

    /// <summary>
    /// The enum member's name becomes part of the picture's name, so renaming a member also changes
    /// which picture is asked for.
    /// </summary>
    public static string GetQualityIconName(Item.EQuality aQuality) => "icon_quality_" + aQuality;

    public static string GetLockMapIconName(string? str) => "";

    public static string? GetLocationCircleIcon(Item? m) => null;

    public static string GetGiftBagByMissionName(string? str) => "";

    public static T GetEnum<T>(string? name, T defaultValue) where T : struct, Enum => defaultValue;

    public static void SetRenderQueue<T>(T? t, int renderQueue) where T : Component { }
}
