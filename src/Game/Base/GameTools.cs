using System.Text;

namespace Vornhale.Game;

/// <summary>Small helpers for colours, names of pictures and the like.</summary>
public static class GameTools
{
    /// <summary>Makes a colour. Each part is from 0 to 255.</summary>
    public static Colour GetColor(float r, float g, float b, float a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Puts a text between the marks that colour it in labels. The colour is given in hexadecimal digits.</summary>
    public static string SetEncodeColor(string param, string encodeColor) => "[" + encodeColor + "]" + param + "[-]";

    public static string SetEncodeColor(string param, Colour color)
    {
        var rgba = color.ToRgba32();
        return SetEncodeColor(param, $"{(byte)rgba:X2}{(byte)(rgba >> 8):X2}{(byte)(rgba >> 16):X2}");
    }

    public static string? GetCommunityLeaderBoardID(string? missionID) => string.IsNullOrEmpty(missionID) ? null : "Cmty_leaderboard_" + missionID;

    /// <summary>Reads a file that comes with the game; returns no bytes if there is none.</summary>
    public static byte[] ReadFile(string filename, out long file_size)
    {
        var bytes = PackagedFiles.Read(filename) ?? [];
        file_size = bytes.Length;
        return bytes;
    }

    public static string GetStringByByte(byte[] buffer, int fSize) => Encoding.UTF8.GetString(buffer, 0, fSize);

    /// <summary>The avatar that the player has chosen. If it no longer exists, the default one is chosen instead.</summary>
    public static Item? GetplayerAvatarItem()
    {
        if (OnlineManager.Instance is not { } online || ItemManager.Instance?.GetItemSet("avatar") is not { } avatars) return null;
        if (ListUtils.FindByName(avatars.itemsList, online.PlayerAvatar) is { } chosen) return chosen;
        if (avatars.DefaultItem is { } standard) online.PlayerAvatar = standard.Name;
        return avatars.DefaultItem;
    }

    public static string? GetAvatarIconName() => GetplayerAvatarItem()?.IconName;

    /// <summary>Icon of the avatar with this name. If this device does not know the avatar, that of the default one.</summary>
    public static string GetAvatarIconName(string avatar) =>
        ItemManager.Instance?.GetItemSet("avatar") is { } avatars ? (ListUtils.FindByName(avatars.itemsList, avatar) ?? avatars.DefaultItem)?.IconName ?? ""
            : "";

    public static string GetQualityIconName(Item.EQuality aQuality) => "icon_quality_" + aQuality;

    /// <summary>Icon of a locked place. The place is given by its Chinese name, as in the shop's table.</summary>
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

    /// <summary>Finds the member of an enum that has exactly this name. If there is none, returns the default.</summary>
    public static T GetEnum<T>(string? name, T defaultValue) where T : struct, Enum =>
        name is not null && Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : defaultValue;

    /// <summary>Sets the draw order of everything that is drawn by an object and its descendants.</summary>
    public static void SetRenderQueue<T>(T? t, int renderQueue) where T : Component
    {
        if (t.OrNull() is null) return;
        foreach (var renderer in t!.Object.GetAllBelow<Renderer>())
            foreach (var material in renderer.materials)
                if (material is not null) material.DrawOrder = renderQueue;
    }
}
