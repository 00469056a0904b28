namespace Vornhale.Game;

/// <summary>A pigeon that fidgets, and flinches when something comes close.</summary>
public sealed class AmbientPigeon : Component
{
    public FloatRange idleDelay;
    public float flinchChance;
    public ClipPlayer? anim;
    public Clip[] idleClips = [], flinchClips = [];
}
