using System.Security.Cryptography;
using System.Text;

namespace Vornhale.Game;

/// <summary>Makes ids that nobody else has.</summary>
public static class UUIDUtils
{
    const string DeviceFile = "device.id";

    static string? s_deviceId;

    // Whether the file with the device's id exists but could not be read. Until it can be, another id is used.
    static bool s_isMakeshift;

    /// <summary>The device's id. It is random and kept in a file of its own, so it says nothing about the computer.</summary>
    public static string GetUniqueDeviceId()
    {
        if (s_deviceId is null || (s_isMakeshift && !DataFolder.IsOutOfReach(DeviceFile))) s_deviceId = ReadDeviceId() + "-0";
        return s_deviceId;
    }

    static string ReadDeviceId()
    {
        if (DataFolder.Read(DeviceFile, out s_isMakeshift) is { Length: > 0 } bytes) return Encoding.UTF8.GetString(bytes);
        var id = GenerateUUID();
        if (!s_isMakeshift) DataFolder.WriteLater(DeviceFile, () => Encoding.UTF8.GetBytes(id));
        return id;
    }

    /// <summary>40 hexadecimal digits that nobody can guess: on a server the device's id is as good as a password.</summary>
    public static string GenerateUUID() => RandomNumberGenerator.GetHexString(40);
}
