namespace Vornhale.Content;

/// <summary>A thing on the course to be looked at: the rider on a <see cref="RideBench"/> is carried on until it is in front of him.</summary>
public static class ThingToMeet
{
    const float Near = 25, Far = 75;

    /// <summary>Name of the thing, or of a part of it. Null once the thing is in front of the rider.</summary>
    public static string? Sought { get; set; }

    internal static bool IsAhead(float x)
    {
        if (Sought is null) return true;
        foreach (var root in SceneRoots.All)
            if (HasOne(root, x)) Sought = null;
        return Sought is null;
    }

    static bool HasOne(SceneObject o, float x)
    {
        if (!o.ActiveSelf) return false;
        if (o.Name == Sought && o.Position.X > x + Near && o.Position.X < x + Far) return true;
        foreach (var child in o.Children)
            if (HasOne(child, x)) return true;
        return false;
    }
}
