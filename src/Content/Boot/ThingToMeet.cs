namespace Vornhale.Content;

/// <summary>A thing on the course that a look is wanted at: whoever rides a bench is carried on until it lies before him.</summary>
public static class ThingToMeet
{
    const float Near = 25, Far = 75;

    /// <summary>What the thing, or a part of it, is called. Null once it is there.</summary>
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
