using System.Numerics;

namespace Vornhale.Game;

/// <summary>A line across the course that carries whoever lands on it and sags below him.</summary>
public sealed partial class Rope : PassableCollisionHandler
{
    public float distanceBetweenPoints = 5;

    /// <summary>Sag, in hundredths of the width.</summary>
    public float minSlackness = 2, maxSlackness = 10;
    public float thicknessAtEdge = 0.25f, thicknessAtCentre = 0.25f;
    public EaseKind thicknessEaseType;

    /// <summary>How far the line is drawn above what carries.</summary>
    public float maxRestingHeight = 0.75f;
    public float deformStrength = 150, deformSpeed = 30;

    /// <summary>What a rope must keep clear of, and how far; its ends may be closer.</summary>
    public LayerMask heightTestLayerMask;
    public float clearanceAbove = 4, clearanceBelow = 7, clearanceStartDistance = 10, clearanceEndDistance = 10;
    public float collisionDepth = -0.1f;
    public SurfaceMaterial? physicsMaterial;
    public Material? ropeMaterial;

    /// <summary>The player has landed on it.</summary>
    public event Action? PlayerHitRope;

    public float TotalWidth => 0;

    /// <summary>When its shape last changed.</summary>
    public float LastModifiedTime => 0;

    public string Category => category;

    public void Attach(RopeHardpointMaster master, RopeHardpointSlave slave) { }

    /// <summary>Whether a rope strung like this would touch the ground. Templates answer, too.</summary>
    public bool WouldCollide(Vector3 masterPos, Vector3 slavePos) => false;
}
