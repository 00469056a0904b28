using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Powder and dust: soft heaps that well up one in front of the other and thin out again. However many there are, they are drawn as one mesh.
/// </summary>
sealed class Billows : Component
{
    /// <param name="Place">Where the heap wells up.</param>
    /// <param name="Size">Half the heap's width.</param>
    /// <param name="Colour">Multiplied with the colours of the heap's picture.</param>
    public readonly record struct Puff(Vector3 Place, float Size, Colour Colour);

    const int Variants = 2, Side = 192;

    /// <summary>The heaps. The first in the list are drawn behind the others.</summary>
    public Puff[] puffs = [];

    /// <summary>How far each heap moves during its life, which lasts about as many seconds as <see cref="seconds"/> says.</summary>
    public Vector3 drift = new(-2, 3, 0);
    public float seconds = 2.4f;
    public Material? material;

    /// <summary>Whether the heaps get larger where the avalanche pours down a ledge, so that they still hide it there.</summary>
    public bool growsOverLedges;

    /// <summary>How far ahead of their object the heaps may reach. Any further, and they would appear too late on screen.</summary>
    const float Reach = 45;

    Mesh m_mesh = null!;
    float m_time;

    /// <summary>The avalanche that the heaps belong to, if any. It takes them along over the ground, and over ledges, too.</summary>
    Avalanche? m_flow;

    protected override void OnCreated()
    {
        var count = puffs.Length;
        m_mesh = new Mesh("billows")
        {
            positions = new Vector3[4 * count], normals = new Vector3[4 * count], texCoords = new Vector2[4 * count], colours = new uint[4 * count],
            triangles = new int[6 * count],
        };
        Array.Fill(m_mesh.normals, -Vector3.UnitZ);
        for (var i = 0; i < count; i++)
        {
            var (left, bottom) = (i % Variants / (float)Variants, i / Variants % Variants / (float)Variants);
            const float size = 1f / Variants;
            ((ReadOnlySpan<Vector2>)[new(left, bottom), new(left, bottom + size), new(left + size, bottom + size), new(left + size, bottom)])
                .CopyTo(m_mesh.texCoords.AsSpan(4 * i));
            ((ReadOnlySpan<int>)[4 * i, 4 * i + 1, 4 * i + 2, 4 * i, 4 * i + 2, 4 * i + 3]).CopyTo(m_mesh.triangles.AsSpan(6 * i));
        }
        m_flow = Object.GetAbove<Avalanche>();
        if (m_flow is not null) return;
        var renderer = Object.Add<MeshRenderer>();
        (renderer.mesh, renderer.SharedMaterial) = (m_mesh, material);
        Place();
    }

    // Only now does the object that carries the heaps have its pose for this frame.
    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera || Object.Position.X + Reach < camera.GetCameraLeftPosX(0)) return;
        if (Time.Delta > 0)
        {
            m_time += Time.Delta / seconds;
            Place();
        }
        if (m_flow is not null && material is not null) Drawing.Mesh(m_mesh, material, Matrix4x4.Identity, Object.Layer);
    }

    void Place()
    {
        // The heaps face the camera and stand upright, however steep the slope is.
        var view = MainCamera.Instance?.Camera?.Object;
        var (right, up) = (view?.Right ?? Vector3.UnitX, view?.Up ?? Vector3.UnitY);
        if (m_flow is null) (right, up) = (Object.InverseTransformDirection(right), Object.InverseTransformDirection(up));
        var scale = m_flow is null ? 1 : Object.Parent?.LocalScale.X ?? 1;
        for (var i = 0; i < puffs.Length; i++)
        {
            ref readonly var puff = ref puffs[i];
            var age = m_time * (0.8f + i * 7 % 5 * 0.1f) + i * 0.618f;
            age -= MathF.Floor(age);
            var size = scale * puff.Size * (0.62f + 0.5f * MathF.Sqrt(age));
            var middle = puff.Place + drift * (age - 0.5f);
            if (m_flow is not null) middle = OnFlow(m_flow, middle * scale, ref size);
            Vector3 across = right * size, tall = up * size;
            m_mesh.positions[4 * i] = middle - across - tall;
            m_mesh.positions[4 * i + 1] = middle - across + tall;
            m_mesh.positions[4 * i + 2] = middle + across + tall;
            m_mesh.positions[4 * i + 3] = middle + across - tall;
            var cover = MathF.Min(1, MathF.Min(age * 5, (1 - age) * 5));
            m_mesh.colours.AsSpan(4 * i, 4).Fill(puff.Colour.WithAlpha(puff.Colour.A * cover).ToRgba32());
        }
        m_mesh.RecalculateBounds();
        m_mesh.MarkChanged();
    }

    Vector3 OnFlow(Avalanche flow, Vector3 place, ref float size)
    {
        flow.GetSection(MathF.Max(0, -place.X), out var foot, out var crest);
        var wall = crest - foot;
        var height = wall.Length();

        // Ahead of the avalanche's tip, the heaps lean as the avalanche as a whole does. Behind the tip, they gradually take on the slant of its front, so that
        // no heap jumps as it drifts past the tip.
        var up = height > 0 ? Vector3.Normalize(Vector3.Lerp(Object.Up, wall / height, MathUtils.Ratio(height, flow.trailHeight))) : Object.Up;

        // The heaps are higher up where the avalanche pours down a ledge, as it is taller there. They grow backwards only: players judge by the front edge how
        // near the avalanche is.
        var taller = MathF.Max(1, height / flow.trailHeight);
        var growth = growsOverLedges ? size * (MathF.Cbrt(taller) - 1) : 0;
        size += growth;
        var at = foot + up * (place.Y * taller) + new Vector3(up.Y, -up.X, 0) * (MathF.Max(0, place.X) - growth);
        return at with { Z = place.Z };
    }

    /// <summary>A material with pictures of four heaps. Each heap is made of several bulges, without hard edges.</summary>
    public static Material Cloud(string name, Colour light, Colour middle, Colour shade, int order) => new(name, Shading.Unlit)
    {
        IsTransparent = true, IsTwoSided = true, DrawOrder = order,
        MainTexture = new PaintedTexture(name, Variants * Side, Variants * Side, () => Task.Run(() => Paint(light, middle, shade))) { isFinished = true },
    };

    static uint[] Paint(Colour light, Colour middle, Colour shade)
    {
        var pixels = new uint[Variants * Variants * Side * Side];
        Span<Vector3> bulges = stackalloc Vector3[6];
        for (var variant = 0; variant < Variants * Variants; variant++)
        {
            bulges[0] = new(0.04f, 0.06f, 0.6f);
            for (var i = 1; i < bulges.Length; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.6f * FacetMesh.Hash(i, variant)) * MathF.Tau / (bulges.Length - 1));
                bulges[i] = new(cos * 0.48f, sin * 0.42f, 0.3f + 0.14f * FacetMesh.Hash(variant, i));
            }
            for (var i = 0; i < Side * Side; i++)
            {
                var at = new Vector2(i % Side + 0.5f, Side - i / Side - 0.5f) / Side * 2 - Vector2.One;
                var (brightness, cover) = (Brightness(bulges, at), MathUtils.Clamp01(-Depth(bulges, at) / 0.15f));
                var colour = brightness < 0.5f ? Colour.Lerp(shade, middle, 2 * brightness) : Colour.Lerp(middle, light, 2 * brightness - 1);
                pixels[(variant / Variants * Side + i / Side) * Variants * Side + variant % Variants * Side + i % Side] =
                    colour.WithAlpha(cover * cover * (3 - 2 * cover)).ToRgba32();
            }
        }
        return pixels;
    }

    /// <summary>Distance of a point from the edge of the nearest bulge; negative inside.</summary>
    static float Depth(ReadOnlySpan<Vector3> bulges, Vector2 at)
    {
        var depth = float.PositiveInfinity;
        foreach (var bulge in bulges) depth = MathF.Min(depth, Vector2.Distance(at, new(bulge.X, bulge.Y)) - bulge.Z);
        return depth;
    }

    /// <summary>
    /// Brightness of a point, from 0 to 1, in the light of a sun high up on the right. The bulges blend into each other: with hard edges they would look like
    /// balls.
    /// </summary>
    static float Brightness(ReadOnlySpan<Vector3> bulges, Vector2 at)
    {
        float sum = 0, weights = 0;
        foreach (var bulge in bulges)
        {
            var slope = (at - new Vector2(bulge.X, bulge.Y)) / bulge.Z;
            var weight = MathF.Exp(-11 * slope.Length());
            sum += weight * (0.5f + 0.15f * slope.X + 0.25f * slope.Y);
            weights += weight;
        }
        return MathUtils.Clamp01(sum / weights + 0.16f * at.X + 0.4f * at.Y);
    }
}
