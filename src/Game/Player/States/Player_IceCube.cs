/*
 * Counts cracks in m_hitsReceived, whether they come from hard landings, from blows or from the
 * timer in the fixed step. Each crack shows the next crack object and shader value. Once
 * hitsToShatter is reached, the timer rests and the next blow goes on to the base class, which
 * handles it as damage to a mounted rider.
 */
namespace Vornhale.Game;

/// <summary>A ride on a block of ice that cracks bit by bit.</summary>
public sealed class Player_IceCube : Player_Mounted
{
    public float delayBeforeAutoHit = 3;

    /// <summary>A landing faster than this cracks the ice.</summary>
    public float landCrackSpeed = 30;

    /// <summary>Number of cracks after which the next blow shatters the ice.</summary>
    public int hitsToShatter = 3;
    public MeshRenderer? iceCubeMesh;
    public string crackShaderCutoffVar = "_OverlayCutoff", crackShaderAlphaVar = "_OverlayAlpha";

    /// <summary>Values for the shader's cutoff, one for each crack, in order.</summary>
    public List<float> crackShaderCutoffValues = [];
    public List<SceneObject> crackObjects = [];
    public SceneObject? mountEffectPrefab, crackEffectPrefab, shatterEffectPrefab;

    bool m_hasSpawnedMountEffect;
    int m_hitsReceived;
    float m_autoHitTimer;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_hasSpawnedMountEffect = false;
        m_hitsReceived = 0;
        m_autoHitTimer = delayBeforeAutoHit;
        foreach (var crack in crackObjects) crack.SetActive(false);
        ShowCracks(1, 0);
    }

    void ShowCracks(float cutoff, float alpha)
    {
        if (iceCubeMesh?.OwnMaterial is not { } ice) return;
        ice.SetFloat(crackShaderCutoffVar, cutoff);
        ice.SetFloat(crackShaderAlphaVar, alpha);
    }

    protected override void OnCollided(Actor.ContactInfo contact)
    {
        // Landings crack the ice without regard to hitsToShatter, so the count can rise above it.
        if (!IsDisabling && contact.normalSpeed > landCrackSpeed) Crack();
        base.OnCollided(contact);
    }

    protected override bool HandleDamageCollision(DamageFlags flags)
    {
        if (!Enabled) return false;
        // With hitsToShatter at 3, three blows crack the ice and the fourth shatters it. Cracks
        // from landings and from the timer use up the same allowance.
        if (m_hitsReceived < hitsToShatter)
        {
            Crack();
            return true;
        }
        Spawn(shatterEffectPrefab);
        return base.HandleDamageCollision(flags);
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling) return;
        if (!m_hasSpawnedMountEffect) Spawn(mountEffectPrefab);
        m_hasSpawnedMountEffect = true;
        // Time alone cannot shatter the ice: with a delay of 3 seconds it cracks at about 3, 6 and
        // 9 seconds, then waits for a blow.
        if (m_hitsReceived >= hitsToShatter) return;
        m_autoHitTimer -= Time.FixedDelta;
        if (m_autoHitTimer > 0) return;
        Crack();
        m_autoHitTimer = delayBeforeAutoHit;
    }

    public void Crack()
    {
        // The count before the increment is the index of the new crack. Either list may be shorter
        // than the number of cracks; the extra ones then show nothing new from it.
        if (m_hitsReceived < crackObjects.Count) crackObjects[m_hitsReceived].SetActive(true);
        if (m_hitsReceived < crackShaderCutoffValues.Count) ShowCracks(crackShaderCutoffValues[m_hitsReceived], 1);
        m_hitsReceived++;
        Spawn(crackEffectPrefab);
    }

    void Spawn(SceneObject? effect)
    {
        if (effect is not null) Pool.Spawn(effect, Object.Position, Object.Rotation);
    }
}
