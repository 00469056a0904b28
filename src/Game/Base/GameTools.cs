using System.Text;

namespace Vornhale.Game;

/// <summary>Small services for screens: colours, names of pictures.</summary>
public static class GameTools
{
    /// <summary>Each part from 0 to 255.</summary>
    public static Colour GetColor(float r, float g, float b, float a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Marks a text for labels; the colour is written in hexadecimal digits.</summary>
    public static string SetEncodeColor(string param, string encodeColor) => "[" + encodeColor + "]" + param + "[-]";

    public static string SetEncodeColor(string param, Colour color)
    {
        var rgba = color.ToRgba32();
        return SetEncodeColor(param, $"{(byte)rgba:X2}{(byte)(rgba >> 8):X2}{(byte)(rgba >> 16):X2}");
    }

    public static string? GetCommunityLeaderBoardID(string? missionID) => string.IsNullOrEmpty(missionID) ? null : "Cmty_leaderboard_" + missionID;

    /// <summary>A file that comes with the game; no bytes when there is none.</summary>
    public static byte[] ReadFile(string filename, out long file_size)
    {
        var bytes = PackagedFiles.Read(filename) ?? [];
        file_size = bytes.Length;
        return bytes;
    }

    public static string GetStringByByte(byte[] buffer, int fSize) => Encoding.UTF8.GetString(buffer, 0, fSize);

    /// <summary>The chosen avatar, or the default one when that no longer exists.</summary>
    public static Item? GetplayerAvatarItem()
    {
        if (OnlineManager.Instance is not { } online || ItemManager.Instance?.GetItemSet("avatar") is not { } avatars) return null;
        if (ListUtils.FindByName(avatars.itemsList, online.PlayerAvatar) is { } chosen) return chosen;
        if (avatars.DefaultItem is { } standard) online.PlayerAvatar = standard.Name;
        return avatars.DefaultItem;
    }

    public static string? GetAvatarIconName() => GetplayerAvatarItem()?.IconName;

    /// <summary>Icon of somebody else's avatar: the usual face if this device does not know his.</summary>
    public static string GetAvatarIconName(string avatar) =>
        ItemManager.Instance?.GetItemSet("avatar") is { } avatars ? (ListUtils.FindByName(avatars.itemsList, avatar) ?? avatars.DefaultItem)?.IconName ?? ""
            : "";

    public static string GetQualityIconName(Item.EQuality aQuality) => "icon_quality_" + aQuality;

    /// <summary>Icon of a locked place, by the name that the player reads.</summary>
    public static string GetLockMapIconName(string? str) => str switch
    {
        "化石山谷" => "gui_item_location_fossil_valley_lock",
        "鬼怪老山" => "gui_item_location_beast_mountain_lock",
        "北极" => "gui_item_location_north_pole_lock",
        "企鹅峰" => "gui_item_location_frost_peaks_lock",
        "西部峡谷" => "gui_item_location_storm_valley_lock",
        _ => "icon_lock_star",
    };

    public static string? GetLocationCircleIcon(Item? m) => m.OrNull() is { } item ? item.IconName + "_circle" : null;

    public static string GetGiftBagByMissionName(string? str) => str switch
    {
        null => "",
        "Mission_Main_FossilValley" => "Item_Gift_Fossil",
        "Mission_Main_StormCanyon" => "Item_Gift_Storm",
        "Mission_Main_BeastMountain" => "Item_Collection_Halloween",
        "Mission_Main_NorthPole" => "Item_Collection_Xmas",
        _ => "Item_Collection_Moon",
    };

    /// <summary>Only the exact name of a member counts.</summary>
    public static T GetEnum<T>(string? name, T defaultValue) where T : struct, Enum =>
        name is not null && Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : defaultValue;

    /// <summary>When everything drawn by an object and below it has its turn.</summary>
    public static void SetRenderQueue<T>(T? t, int renderQueue) where T : Component
    {
        if (t.OrNull() is null) return;
        foreach (var renderer in t!.Object.GetAllBelow<Renderer>())
            foreach (var material in renderer.materials)
                if (material is not null) material.DrawOrder = renderQueue;
    }
}
