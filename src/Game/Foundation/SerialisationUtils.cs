namespace Vornhale.Game;

/// <summary>Turns any records and components into tables and lists, and back.</summary>
public static class SerialisationUtils
{
    public const int MaxSerialiseDepth = 10;

    public static object? Serialise(object? obj, int depth = 0) => null;

    public static object? Deserialise(Type type, object? value, SceneObject? parent) => null;
}
