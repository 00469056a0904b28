using System.Numerics;

namespace Vornhale.Engine;

/// <summary>The ways in which the platform can paint a surface.</summary>
public enum Shading
{
    /// <summary>Flat-shaded under the sun, with rim light and fog: most of what stands in the world.</summary>
    Lit,

    /// <summary>Shows its own colours, unlit but fogged.</summary>
    Unlit,

    /// <summary>Shows its own colours, neither lit nor fogged.</summary>
    Plain,

    /// <summary>Like <see cref="Lit"/>, but fades from the main texture to "_OtherTex" as "_Ratio" goes from 0 to 1.</summary>
    Blend,

    /// <summary>
    /// Shows its own colours, fogged, with a pale line ("_FoamColor", "_FoamWidth") wherever something solid is close behind the surface. "_DepthTexture", a
    /// picture painted with <see cref="Depth"/>, shows where solid things are.
    /// </summary>
    Water,

    /// <summary>How far away a point is, up to "_MaxDepth", spread over two channels: for a camera's <see cref="Camera.replacement"/>.</summary>
    Depth,

    /// <summary>Adds light: glows, beams, stars.</summary>
    Glow,

    /// <summary>
    /// Clear where it faces the eye, more opaque where it turns away, and bright where the x of its texture coordinates nears 1. Cracks spread from
    /// "_CrackPoint" (x and y, 0 to 1 across the mesh) as "_Cutoff" falls from 1 to 0. "_OverlayCutoff" does the same for a second layer of the same cracks,
    /// whose strength is "_OverlayAlpha".
    /// </summary>
    Ice,

    /// <summary>Pictures in the interface.</summary>
    Picture,

    /// <summary>Lettering and icons from distance fields.</summary>
    DistanceField,

    /// <summary>
    /// Covers the change between two screens. With "_Cutoff" at 0 everything is covered, with 1 nothing. The cover goes last where "_PatternTex" is brightest.
    /// </summary>
    Transition,

    /// <summary>The main texture, softened by "_Radius" pixels.</summary>
    Blur,
}

/// <summary>How a surface is painted. Shared until a renderer asks for its own copy. Values are set by name; unknown names do no harm.</summary>
public sealed class Material : Asset
{
    readonly Dictionary<string, float> m_floats = [];
    readonly Dictionary<string, Vector4> m_vectors = [];
    readonly Dictionary<string, Texture?> m_textures = [];

    public Material(string name, Shading shading = Shading.Lit) : base(name) => Shading = shading;

    /// <summary>Default numbers and textures, by name, for materials that do not set their own. All water finds its "_DepthTexture" here.</summary>
    [field: SurvivesRestart]
    public static Material Defaults { get; internal set; } = new("defaults");

    public Shading Shading { get; set; }

    /// <summary>Low numbers are drawn first. The world draws around 2000, transparent things around 2500, the interface around 3000.</summary>
    public int DrawOrder { get; set; } = 2000;

    public bool IsTransparent { get; set; }

    /// <summary>Draws the back of triangles too.</summary>
    public bool IsTwoSided { get; set; }

    public Colour Colour
    {
        get => GetColour("_Color", Colour.White);
        set => SetColour("_Color", value);
    }

    /// <summary>Share of its own colours that shows where no light reaches.</summary>
    public float Emission
    {
        get => GetFloat("_Emission");
        set => SetFloat("_Emission", value);
    }

    public Texture? MainTexture
    {
        get => GetTexture("_MainTex");
        set => SetTexture("_MainTex", value);
    }

    public Vector2 MainTextureOffset { get; set; }

    public Vector2 MainTextureScale { get; set; } = Vector2.One;

    public float GetFloat(string name, float fallback = 0) =>
        m_floats.TryGetValue(name, out var v) || Defaults.m_floats.TryGetValue(name, out v) ? v : fallback;

    public void SetFloat(string name, float value) => m_floats[name] = value;

    public Colour GetColour(string name, Colour fallback = default) => m_vectors.TryGetValue(name, out var v) ? new Colour(v.X, v.Y, v.Z, v.W) : fallback;

    public void SetColour(string name, Colour value) => m_vectors[name] = value.ToVector4();

    public Texture? GetTexture(string name) => m_textures.TryGetValue(name, out var v) ? v : Defaults.m_textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? value) => m_textures[name] = value;

    public Vector4 GetVector(string name, Vector4 fallback = default) => m_vectors.TryGetValue(name, out var v) ? v : fallback;

    public void SetVector(string name, Vector4 value) => m_vectors[name] = value;

    public Material MakeCopy()
    {
        var copy = new Material(Name, Shading)
        {
            DrawOrder = DrawOrder,
            IsTransparent = IsTransparent,
            IsTwoSided = IsTwoSided,
            MainTextureOffset = MainTextureOffset,
            MainTextureScale = MainTextureScale,
        };
        foreach (var (k, v) in m_floats) copy.m_floats[k] = v;
        foreach (var (k, v) in m_vectors) copy.m_vectors[k] = v;
        foreach (var (k, v) in m_textures) copy.m_textures[k] = v;
        return copy;
    }
}
