namespace Vornhale.Gui;

/// <summary>Lets a ghost show on photos only.</summary>
public sealed class GhostAlpha : Component
{
    public bool useRealTime = true;
    public float fadeDuration = 1;
}
