using System.Text;

namespace Vornhale.Game;

/// <summary>Texts that nobody else has.</summary>
public static class UUIDUtils
{
    const string DeviceFile = "device.id";

    static string? s_deviceId;

    /// <summary>Random, and kept in a file of its own: it says nothing about the computer.</summary>
    public static string GetUniqueDeviceId() => s_deviceId ??= ReadDeviceId() + "-0";

    static string ReadDeviceId()
    {
        if (DataFolder.Read(DeviceFile) is { Length: > 0 } bytes) return Encoding.UTF8.GetString(bytes);
        var id = GenerateUUID();
        DataFolder.WriteLater(DeviceFile, () => Encoding.UTF8.GetBytes(id));
        return id;
    }

    /// <summary>40 hexadecimal digits.</summary>
    public static string GenerateUUID()
    {
        Span<byte> bytes = stackalloc byte[20];
        Random.Shared.NextBytes(bytes);
        return Convert.ToHexString(bytes);
    }
}
