using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Whatever a camera draws. Switch the component off to hide it.</summary>
public abstract class Renderer : Component
{
    /// <summary>Shared with everybody who uses them, until <see cref="OwnMaterial"/> is asked for.</summary>
    public Material?[] materials = [];

    /// <summary>Multiplies every colour.</summary>
    public Colour tint = Colour.White;

    bool m_ownsMaterial;

    public Material? SharedMaterial
    {
        get => materials.Length > 0 ? materials[0] : null;
        set
        {
            m_ownsMaterial = false;
            if (materials.Length == 0) materials = [value];
            else materials[0] = value;
        }
    }

    /// <summary>The first material as this renderer's own copy, made when first asked for.</summary>
    public Material? OwnMaterial
    {
        get
        {
            if (SharedMaterial is { } shared && !m_ownsMaterial)
            {
                materials = [.. materials];
                materials[0] = shared.MakeCopy();
                m_ownsMaterial = true;
            }
            return SharedMaterial;
        }
    }

    /// <summary>Box in the world.</summary>
    public abstract Bounds Bounds { get; }
}

public sealed class MeshRenderer : Renderer
{
    public Mesh? mesh;

    public override Bounds Bounds => mesh is null ? new Bounds(Object.Position, Object.Position) : mesh.bounds.Transformed(Object.WorldMatrix);
}

/// <summary>A strip through a list of points in the world, width and colour running from first to last.</summary>
public sealed class RibbonRenderer : Renderer
{
    public int maxPoints = 50;
    public float startWidth = 1, endWidth = 1;
    public Colour startColour = Colour.White, endColour = Colour.White;

    public int Count { get; private set; }

    /// <summary>The points in use; write through it, then call nothing: the strip is built when drawn.</summary>
    public Span<Vector3> Points => throw new NotImplementedException();

    public void SetCount(int count) => Count = Math.Min(count, maxPoints);

    public override Bounds Bounds => throw new NotImplementedException();
}

/// <summary>Fog, light and sky, set every frame by whoever rules the weather.</summary>
public static class Lighting
{
    public static Colour FogColour { get; set; } = Colour.Hex("#FFC4A0");
    public static float FogStart { get; set; } = 52;
    public static float FogEnd { get; set; } = 600;

    /// <summary>Points to the sun.</summary>
    public static Vector3 SunDirection { get; set; } = Vector3.Normalize(new Vector3(0.62f, 0.42f, -0.45f));
    public static Colour SunColour { get; set; } = new(1.20f, 0.80f, 0.56f);
    public static Colour ShadeBelow { get; set; } = new(0.34f, 0.36f, 0.64f);
    public static Colour ShadeAbove { get; set; } = new(0.60f, 0.66f, 0.95f);

    /// <summary>Strength of the shade light.</summary>
    public static float AmbientStrength { get; set; } = 0.8f;
}
