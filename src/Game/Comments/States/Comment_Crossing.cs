namespace Vornhale.Game;

/// <summary>On somebody on his own feet who has been out at sea and is ashore again.</summary>
public sealed class Comment_Crossing : Comment
{
    /// <summary>Shorter water is no sea.</summary>
    const float Far = 30;

    /// <summary>Only about somebody who comes as a block of ice.</summary>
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
            // Over ice the ground is nearer than the sea.
            if (actor.HeightAboveGround > actor.HeightAboveWater) m_way += actor.Velocity.X * Time.FixedDelta;
            return;
        }
        if (m_way > Far && player is Player_Frozen == frozen) ShowMessagesAndComplete();
        m_way = 0;
    }
}
