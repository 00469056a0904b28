using System.Numerics;

namespace Vornhale.Game;

/// <summary>A body towed behind the leader of a team.</summary>
public sealed class Follower : Component
{
    public string followerCategory = "";
    public ModelRenderer? model;

    /// <summary>What the player becomes when this one takes over.</summary>
    public Player? leaderPrefab;
    public SceneObject? detachedPrefab;
    public float followDistance = 2;
    public Vector3 cameraOffset;
    public AttachmentSeat[] seats = [];

    SceneObject? m_harnessNode;

    public SceneObject? HarnessNode => m_harnessNode = m_harnessNode.OrNull() ?? model?.FindNode("harness", true);

    protected override void OnDisabled() => m_harnessNode = null;
}
