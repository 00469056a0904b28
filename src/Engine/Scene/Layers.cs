namespace Vornhale.Engine;

/// <summary>Names of the 32 layers, and which of them collide. The game sets both when it starts. Names must match exactly, blanks included.</summary>
public static class LayerTable
{
    static readonly string?[] s_names = new string?[32];
    static readonly uint[] s_collides = Enumerable.Repeat(uint.MaxValue, 32).ToArray();

    public static void SetName(int layer, string name) => s_names[layer] = name;

    /// <summary>Number of the layer with this name; -1 if there is none.</summary>
    public static int Find(string name) => Array.IndexOf(s_names, name);

    public static void SetCollides(int a, int b, bool collide)
    {
        if (collide) { s_collides[a] |= 1u << b; s_collides[b] |= 1u << a; }
        else { s_collides[a] &= ~(1u << b); s_collides[b] &= ~(1u << a); }
    }

    public static bool Collides(int a, int b) => (s_collides[a] & (1u << b)) != 0;
}

/// <summary>A set of layers.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static readonly LayerMask None = new(0);
    public static readonly LayerMask All = new(uint.MaxValue);

    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        uint bits = 0;
        foreach (var layer in layers) bits |= 1u << layer;
        return new LayerMask(bits);
    }

    public bool Has(int layer) => (Bits & (1u << layer)) != 0;

    public bool IsEmpty => Bits == 0;

    public static LayerMask operator |(LayerMask a, LayerMask b) => new(a.Bits | b.Bits);
}
