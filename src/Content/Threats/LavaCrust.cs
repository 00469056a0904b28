using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Moves pieces of lava forward on the flow. Molten ones run along its foot. Above them, plates of crust ride over its body, bend down over its rounded front,
/// and melt again.
/// </summary>
sealed class LavaCrust : Component
{
    const int Lanes = 5, Rows = 24;
    const float Gap = 5, Length = Rows * Gap;

    public const int Count = Lanes * Rows;

    /// <summary>Units per second by which the pieces are faster than the flow.</summary>
    public float speed = 5;

    /// <summary>Length of the front, where the crust bends down.</summary>
    public float frontLength;

    /// <summary>Colour of plates that are about to melt.</summary>
    static readonly Colour s_heat = new(3.2f, 1.7f, 1.1f);

    readonly MeshRenderer[] m_pieces = new MeshRenderer[Count];
    Avalanche? m_flow;
    float m_way;

    /// <summary>Whether the piece with this number is liquid.</summary>
    public static bool IsMelt(int i) => i % Lanes == 0;

    protected override void OnCreated()
    {
        m_flow = Object.GetAbove<Avalanche>();
        for (var i = 0; i < Count; i++) m_pieces[i] = Object[i].Get<MeshRenderer>()!;
    }

    protected override void OnFrame()
    {
        m_way = (m_way + speed * Time.Delta) % Length;

        // Most of the time, the flow can only be heard.
        if (m_flow is null || MainCamera.Instance is not { } camera || Object.Position.X < camera.GetCameraLeftPosX(0) - 10) return;
        for (var i = 0; i < Count; i++)
        {
            int lane = i % Lanes, row = i / Lanes;
            var behind = (row * Gap + lane % 2 * (Gap / 2) + Length - m_way) % Length;
            m_flow.GetSection(behind, out var foot, out var crest);
            var up = crest - foot;
            var tilt = up.LengthSquared() > 0.01f ? GeometryUtils.RotationFromUp(new Vector2(up.X, up.Y)) : 0;
            var wobble = 9 * MathF.Sin(11 * MathF.Tau * m_way / Length + i * 1.7f);

            // Pieces grow to their full size far behind the front. Plates shrink to nothing at its tip.
            var size = MathUtils.Clamp01((Length - behind) / 8) * (1.04f + i * 11 % 7 * 0.06f);
            if (IsMelt(i))
            {
                Place(i, foot - new Vector3(0, 0, 0.9f), tilt + wobble, size);
                continue;
            }

            // The top row of plates sticks out over the edge, or the outline would be as straight as a ruler.
            var bend = 1 - MathUtils.Clamp01(behind / frontLength);
            Place(i, Vector3.Lerp(foot, crest, (lane - 0.35f) / (Lanes - 1.3f)) - new Vector3(0, 0, 0.3f + i * 7 % 5 * 0.14f), tilt - 75 * bend * bend + wobble,
                size * (0.36f + 0.15f * lane) * MathUtils.Clamp01(behind / 4));
            m_pieces[i].tint = Colour.Lerp(Colour.White, s_heat, bend);
        }
    }

    void Place(int i, Vector3 at, float turn, float size)
    {
        m_pieces[i].Object.SetPose(at, Rotations.AboutZ(turn));
        m_pieces[i].Object.LocalScale = new Vector3(size);
    }
}

/// <summary>Orange light that creeps over the ground ahead of the lava.</summary>
sealed class LavaGlow : Component
{
    const int Columns = 20, Rows = 3;
    const float Step = 2.7f, Reach = Step * Columns;

    static readonly Material s_light = new("Lava glow", Shading.Unlit) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2410 };

    Mesh m_mesh = null!;

    protected override void OnCreated()
    {
        m_mesh = new Mesh("glow")
        {
            positions = new Vector3[Rows * Columns], normals = new Vector3[Rows * Columns], colours = new uint[Rows * Columns],
            triangles = new int[12 * (Columns - 1)]
        };
        for (var i = 0; i < Columns; i++)
        {
            var strength = 1 - i / (Columns - 1f);
            var light = LavaFlowTemplate.Orange.WithAlpha(0.8f * strength * strength);
            var v = Rows * i;
            (m_mesh.colours[v], m_mesh.colours[v + 1], m_mesh.colours[v + 2]) = (light.ToRgba32(), light.ToRgba32(), light.WithAlpha(0).ToRgba32());
            for (var k = 0; k < Rows; k++) m_mesh.normals[v + k] = Vector3.UnitY;
            if (i < Columns - 1)
                ((ReadOnlySpan<int>)[v, v + 1, v + 3, v + 3, v + 1, v + 4, v + 1, v + 2, v + 4, v + 4, v + 2, v + 5]).CopyTo(m_mesh.triangles.AsSpan(12 * i));
        }
    }

    protected override void OnFrame()
    {
        var head = Object.Position;
        if (PhysicsManager.Instance is not { } physics || MainCamera.Instance is not { } camera || head.X + Reach < camera.GetCameraLeftPosX(0)) return;
        var (x, height) = (head.X, head.Y);
        var isLit = true;
        for (var i = 0; i < Columns; i++)
        {
            // Beyond a ledge, the ground stays dark.
            var next = head.X + Step * i;
            if (isLit && physics.GetGroundHeight(next, out var ground) && (i == 0 || ground > height - 2 * Step)) (x, height) = (next, ground);
            else isLit = false;

            // The light covers the ground of the track, as far as the cut face in front, and a little of that face.
            m_mesh.positions[Rows * i] = new Vector3(x, height + 0.12f, 9);
            m_mesh.positions[Rows * i + 1] = new Vector3(x, height + 0.12f, -5.1f);
            m_mesh.positions[Rows * i + 2] = new Vector3(x, height - 2.6f, -5.2f);
        }
        m_mesh.RecalculateBounds();
        m_mesh.MarkChanged();
        Drawing.Mesh(m_mesh, s_light, Matrix4x4.Identity, Object.Layer);
    }
}
