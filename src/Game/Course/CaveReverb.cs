namespace Vornhale.Game;

/// <summary>The echo of caves. There are none yet.</summary>
public sealed class CaveReverb : Component
{
    public void Init() { }

    public void UpdateCaveReverb(float deltaTime) { }
}
