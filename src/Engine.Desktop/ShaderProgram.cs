using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>A compiled shader program, and where its uniforms are.</summary>
sealed unsafe class ShaderProgram
{
    // Rlgl's numbers for the types of uniforms.
    const int Float = 0, Vec2 = 1, Vec3 = 2, Vec4 = 3, Int = 4;

    public readonly uint id;
    readonly Dictionary<string, int> m_places = [];

    /// <summary>Number of the view whose values the program holds. Each call of <see cref="IGraphics.Draw"/> has a new number.</summary>
    public long viewNumber = -1;

    public ShaderProgram(string name, string vertex, string fragment, string defines)
    {
        var head = "#version 330\n" + defines;
        id = Rlgl.LoadShaderCode(Text(head + vertex), Text(head + fragment));
        if (id == 0 || id == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException($"The graphics driver refuses the shader \"{name}\".");
    }

    static sbyte* Text(string text)
    {
        // Never freed, as there are only a handful of programs in a whole game.
        var bytes = Encoding.UTF8.GetBytes(text + "\0");
        var copy = (sbyte*)System.Runtime.InteropServices.NativeMemory.Alloc((nuint)bytes.Length);
        bytes.CopyTo(new Span<byte>(copy, bytes.Length));
        return copy;
    }

    int PlaceOf(string name)
    {
        if (m_places.TryGetValue(name, out var place)) return place;
        return m_places[name] = Rlgl.GetLocationUniform(id, Text(name));
    }

    void Set(string name, void* value, int kind)
    {
        var place = PlaceOf(name);
        if (place >= 0) Rlgl.SetUniform(place, value, kind, 1);
    }

    public void Set(string name, float value) => Set(name, &value, Float);

    public void Set(string name, Vector2 value) => Set(name, &value, Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, Vec4);

    public void Set(string name, Colour value, float strength = 1) => Set(name, new Vector3(value.R, value.G, value.B) * strength);

    public void Set(string name, in Matrix4x4 value)
    {
        // Transposed, as the library wants matrices for column vectors.
        var place = PlaceOf(name);
        if (place >= 0) Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));
    }

    public void SetTexture(string name, int slot, uint texture)
    {
        var place = PlaceOf(name);
        if (place < 0) return;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.SetUniform(place, &slot, Int, 1);
    }
}
