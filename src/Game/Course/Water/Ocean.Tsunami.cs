namespace Vornhale.Game;

// The great wave, drawn where the threat of that name is.
public sealed partial class Ocean
{
    /// <summary>Depth at which the wave's body ends.</summary>
    public float planeDistance = 180;
    public Material? tsunamiPlaneMaterial;
    public float tsunamiHeadLength = 10;
    public float tsunamiSkewOffset;

    /// <summary>Stretch before the wave over which the sea lies flat.</summary>
    public float tsunamiSmoothDistance = 20;

    /// <summary>Height at the far end, compared with the near one.</summary>
    public float tsunamiFarScale = 0.5f;

    /// <summary>Foam and spray where the wave meets the ground.</summary>
    public SceneObject? tsunamiFrontEffects;
}
