namespace Vornhale.Game;

/// <summary>A ride on a block of ice that cracks blow by blow.</summary>
public sealed class Player_IceCube : Player_Mounted
{
    public float delayBeforeAutoHit = 3;

    /// <summary>A harder landing cracks the ice.</summary>
    public float landCrackSpeed = 30;

    /// <summary>Cracks that it takes before the next blow shatters it.</summary>
    public int hitsToShatter = 3;
    public MeshRenderer? iceCubeMesh;
    public string crackShaderCutoffVar = "_OverlayCutoff", crackShaderAlphaVar = "_OverlayAlpha";

    /// <summary>By the number of the crack.</summary>
    public List<float> crackShaderCutoffValues = [];
    public List<SceneObject> crackObjects = [];
    public SceneObject? mountEffectPrefab, crackEffectPrefab, shatterEffectPrefab;

    public void Crack() { }
}
