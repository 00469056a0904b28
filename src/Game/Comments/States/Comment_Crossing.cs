namespace Vornhale.Game;

/// <summary>A remark on a rider who has been out at sea without a mount, and is ashore again.</summary>
public sealed class Comment_Crossing : Comment
{
    /// <summary>Metres: a shorter stretch of water is no sea.</summary>
    const float Far = 30;

    /// <summary>Whether the remark is about riders who arrive as a block of ice; otherwise it is only about the others.</summary>
    public bool frozen;

    float m_way;

    protected override void OnEnabled() => m_way = 0;

    protected override void OnFixedStep()
    {
        if (Player.Instance is not Player_Skier { Actor: { } actor } player || player is Player_Mounted)
        {
            m_way = 0;
            return;
        }
        if (!actor.OnGround)
        {
            // Only open water counts: over ice, the ground is nearer than the sea.
            if (actor.HeightAboveGround > actor.HeightAboveWater) m_way += actor.Velocity.X * Time.FixedDelta;
            return;
        }
        if (m_way > Far && player is Player_Frozen == frozen) ShowMessagesAndComplete();
        m_way = 0;
    }
}
