using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A mesh for water that can change its shape in every frame. It has columns along the course, each with a few corners from far to near or from top to bottom.
/// </summary>
sealed class WaterSheet(string name, int rows)
{
    readonly Mesh m_mesh = new(name);
    int m_columns;

    public MeshRenderer? Renderer { get; private set; }

    public Vector3[] Positions => m_mesh.positions;

    public Vector2[] TexCoords => m_mesh.texCoords;

    /// <summary>Creates the mesh. Without a material it is not drawn, but its corners can still be used.</summary>
    public void Build(SceneObject owner, int columns, Material?[] materials)
    {
        m_columns = columns;
        (m_mesh.positions, m_mesh.normals, m_mesh.texCoords) = (new Vector3[columns * rows], new Vector3[columns * rows], new Vector2[columns * rows]);
        (m_mesh.colours, m_mesh.triangles) = (new uint[columns * rows], new int[(columns - 1) * (rows - 1) * 6]);
        Array.Fill(m_mesh.normals, Vector3.UnitY);
        Array.Fill(m_mesh.colours, uint.MaxValue);
        var next = 0;
        for (var column = 0; column + 1 < columns; column++)
            for (var row = 0; row + 1 < rows; row++)
            {
                var (a, b) = (column * rows + row, (column + 1) * rows + row);
                foreach (var corner in (ReadOnlySpan<int>)[a, b, a + 1, a + 1, b, b + 1]) m_mesh.triangles[next++] = corner;
            }
        for (var i = 0; i < columns * rows; i++) m_mesh.texCoords[i] = new Vector2(i / rows / (float)columns, 1 - i % rows / (rows - 1f));
        if (Renderer is not null || Array.TrueForAll(materials, material => material is null)) return;
        Renderer = new SceneObject(m_mesh.Name, owner) { Layer = owner.Layer }.Add<MeshRenderer>();
        (Renderer.mesh, Renderer.materials) = (m_mesh, materials);
    }

    /// <summary>Stretches the texture over this distance, and mirrors it over the next.</summary>
    public void Tile(float posX, float segmentWidth, float tileDistance)
    {
        for (var column = 0; column < m_columns; column++)
        {
            var at = (posX + column * segmentWidth) / tileDistance / 2;
            var u = MathF.Abs(2 * (at - MathF.Round(at)));
            for (var row = 0; row < rows; row++) m_mesh.texCoords[column * rows + row].X = u;
        }
    }

    public void Finish()
    {
        m_mesh.RecalculateBounds();
        m_mesh.MarkChanged();
    }
}
