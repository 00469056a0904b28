/*
 * Feeds the model's animation values each frame, measures the height above the ground by raycast
 * and times the voice calls. UpdateFigure runs before MeasureHeight, so it uses the height found
 * earlier. MeasureHeight can also move the object, when it finds the body under the ground.
 * ResetVoice sets the timers that UpdateVoice counts down.
 */
using System.Numerics;

namespace Vornhale.Game;

// What each frame updates: the body's figure, its height above the ground, its voice.
public partial class Actor
{
    const float AboveWaterHeight = 3;

    readonly RayHit[] m_groundRaycastResults = new RayHit[MaxGroundRaycastResultCount];
    float m_lastHeightAboveGround;
    float m_initialVOTimer, m_chatterVOTimer;
    bool m_hasCalled;

    public float HeightAboveGround => m_lastHeightAboveGround;

    public RayHit LastGroundRaycastResult => m_groundRaycastResults[0];

    public void SendVOEvent(VOEvent ev, VOSource? target = null) => VO?.HandleVOEvent(ev, target);

    void ResetVoice()
    {
        // With the initial call turned off, it counts as made, since chatter stays silent until
        // then.
        m_hasCalled = !voSettings.enableInitialVO;
        m_initialVOTimer = voSettings.enableInitialVO ? voSettings.initialVODelay : 0;
        m_chatterVOTimer = Rng.Range(voSettings.minTimeBetweenChatterVO, voSettings.maxTimeBetweenChatterVO) + m_initialVOTimer;
    }

    protected override void OnFrame()
    {
        UpdateFigure();
        MeasureHeight();
        UpdateVoice();
        OnUpdateVisuals();
    }

    void UpdateFigure()
    {
        if (model is null) return;
        var onGround = OnGround;
        float maxSpeed = basePhysics.maxSpeed;
        model.SetBool("in_water", InWater);
        model.SetBool("on_ground", onGround);
        model.SetFloat("rotation", Object.EulerAngles.Z);
        model.SetFloat("speed", maxSpeed > float.Epsilon ? Velocity.Length() / maxSpeed : 0);
        // The material outlasts the contact, so onGround must be checked too.
        model.SetBool("grind", onGround && m_lastGroundContactMaterial is { } material && grindAnimationMaterials.Contains(material));
        // The body's own height cancels out in this sum, which tells how deep the sea is below.
        // With the surface at 0, the seabed at -5 and a minimum height of 1, a body at 10 gives 14
        // - 10 = 4, which is above 3.
        model.SetBool("above_water", m_lastHeightAboveGround + m_lastWaterDepth > AboveWaterHeight);
    }

    void MeasureHeight()
    {
        var position = new Vector2(Object.Position.X, Object.Position.Y);
        var mask = basePhysics.groundRaycastLayerMask;
        if (Physics.Ray(position, -Vector2.UnitY, MaxGroundRaycastDistance, mask, m_groundRaycastResults, 0, 0) > 0)
        {
            m_lastHeightAboveGround = MathF.Max(0, m_groundRaycastResults[0].fraction * MaxGroundRaycastDistance - m_minHeightAboveGround);
        }
        else if (Physics.Ray(position, Vector2.UnitY, MaxGroundRaycastDistance, mask, m_groundRaycastResults) > 0)
        {
            // The body has sunk into the ground: lift it back onto the surface.
            var hit = m_groundRaycastResults[0];
            // The normal faces down towards the ray, so subtracting it raises the body further.
            // With the surface 2 units up and a minimum height of 1, the lift is 2 + 1.1 = 3.1.
            var lift = new Vector2(0, hit.fraction * MaxGroundRaycastDistance) - hit.normal * (m_minHeightAboveGround + 0.1f);
            Object.Position += new Vector3(lift, 0);
            m_lastHeightAboveGround = 0;
        }
        else
        {
            // Clears the old hit, so LastGroundRaycastResult does not keep pointing at ground that
            // is gone.
            m_groundRaycastResults[0] = default;
            m_lastHeightAboveGround = MaxGroundRaycastDistance - m_minHeightAboveGround;
        }
    }

    void UpdateVoice()
    {
        if (!m_hasCalled)
        {
            m_initialVOTimer -= Time.Delta;
            // The timer runs on below zero, so the call comes as soon as the player is near enough
            // along X. Without a player, the delay alone decides.
            m_hasCalled = m_initialVOTimer <= 0 && (Player.Instance is not { } player
                || MathF.Abs(player.Object.Position.X - Object.Position.X) < voSettings.initialVODistance);
            if (m_hasCalled) SendVOEvent(VOEvent.Initial);
        }
        if (!voSettings.enableChatterVO) return;
        m_chatterVOTimer -= Time.Delta;
        if (m_chatterVOTimer > 0) return;
        // Chatter that falls due before the initial call is dropped, and a new wait is drawn.
        if (m_hasCalled) SendVOEvent(VOEvent.Chatter);
        m_chatterVOTimer = Rng.Range(voSettings.minTimeBetweenChatterVO, voSettings.maxTimeBetweenChatterVO);
    }
}
