using System.Numerics;

namespace Vornhale.Game;

/// <summary>A body towed behind the leader of a team.</summary>
public sealed class Follower : Component
{
    public string followerCategory = "";
    public ModelRenderer? model;

    /// <summary>What the player becomes when this follower takes over as the leader.</summary>
    public Player? leaderPrefab;
    public SceneObject? detachedPrefab;
    public float followDistance = 2;
    public Vector3 cameraOffset;
    public AttachmentSeat[] seats = [];

    /// <summary>How quickly he falls back to his proper distance, and moves over to the path of the team.</summary>
    const float Pull = 6;

    /// <summary>Degrees a second, at most.</summary>
    const float TurnSpeed = 360;

    SceneObject? m_harnessNode;
    float m_slack, m_slackChange;
    Vector3 m_aside;
    bool m_hasNewLine;

    public SceneObject? HarnessNode => m_harnessNode = m_harnessNode.OrNull() ?? model?.FindNode("harness", true);

    protected override void OnEnabled() => (m_slack, m_slackChange, m_aside, m_hasNewLine) = (0, 0, default, false);

    protected override void OnDisabled() => m_harnessNode = null;

    /// <summary>He starts this close behind the one in front of him.</summary>
    public void JoinAt(float distance) => m_slack = followDistance - distance;

    /// <summary>Called when the team has a new path. He stays where he is, and moves over to the new path from there.</summary>
    public void TakeNewLine() => m_hasNewLine = true;

    /// <summary>Returns how far he now has to be behind the one in front of him.</summary>
    public float FallBack(float seconds)
    {
        // A damped spring: he sets off as gently as he arrives.
        var pull = m_slackChange + m_slack * Pull;
        var share = MathF.Exp(-Pull * seconds);
        m_slack = (m_slack + pull * seconds) * share;
        m_slackChange = (m_slackChange - pull * (Pull * seconds)) * share;
        return followDistance - m_slack;
    }

    /// <param name="degrees">The direction of the path at that place.</param>
    public void Follow(Vector3 place, float degrees, float seconds)
    {
        if (m_hasNewLine) m_aside = Object.Position - place;
        m_hasNewLine = false;
        m_aside *= MathF.Exp(-Pull * seconds);
        var (from, most) = (Object.EulerAngles.Z, TurnSpeed * seconds);
        Object.SetPose(place + m_aside, Rotations.AboutZ(from + Math.Clamp(GeometryUtils.NormaliseAngle180(degrees - from), -most, most)));
    }
}
