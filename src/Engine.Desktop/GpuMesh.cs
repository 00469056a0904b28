/*
 * Copies a mesh's corners into buffers on the graphics card and draws many instances of them in
 * one call. Update fills the static arrays through Put, then either overwrites the present buffers
 * or has MakeBuffers replace them; both ways end in Write. Draw uploads nothing, so Update has to
 * come first. After Free, the next Update builds everything again.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>The corners of a mesh in the graphics card's memory. A mesh that changes keeps its buffers as long as it fits into them.</summary>
sealed unsafe class GpuMesh : GpuCopy
{
    /// <summary>
    /// The layout must match Stride and the offsets in MakeBuffers: position at 0, normal at 12,
    /// texCoord at 24, colour at 32, 36 bytes in all.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    struct Vertex
    {
        public Vector3 position, normal;
        public Vector2 texCoord;
        public uint colour;
    }

    const int FloatType = 0x1406, ByteType = 0x1401, Stride = 36;

    // Rlgl draws with 16-bit indices only; larger meshes are written out corner by corner.
    const int MostIndexed = 65536;

    /// <summary>
    /// Scratch space shared by all meshes, valid only from filling to Write within one Update, so
    /// two updates must not overlap. It grows and never shrinks.
    /// </summary>
    static Vertex[] s_vertices = new Vertex[1024];
    static ushort[] s_indices = new ushort[2048];

    uint m_vao, m_vertexBuffer, m_indexBuffer;
    int m_vertexRoom, m_indexRoom, m_count, m_version = -1;
    bool m_isIndexed;

    public int Count => m_count;

    public void Update(Mesh mesh)
    {
        // Free leaves m_version as it is, so the test of m_vao is what brings a freed mesh back.
        if (m_version == mesh.Version && m_vao != 0) return;
        var isFirst = m_vao == 0;
        m_version = mesh.Version;
        // A negative vertexCount means that all positions count.
        var vertices = mesh.vertexCount < 0 ? mesh.positions.Length : mesh.vertexCount;
        var indices = mesh.CornerCount;
        m_isIndexed = mesh.triangles.Length > 0 && vertices <= MostIndexed;
        m_count = indices;
        if (indices == 0) return;

        var stored = m_isIndexed ? vertices : indices;
        if (s_vertices.Length < stored) s_vertices = new Vertex[Math.Max(stored, s_vertices.Length * 2)];
        if (m_isIndexed)
        {
            for (var i = 0; i < vertices; i++) Put(mesh, i, i);
            if (s_indices.Length < indices) s_indices = new ushort[Math.Max(indices, s_indices.Length * 2)];
            for (var i = 0; i < indices; i++) s_indices[i] = (ushort)mesh.triangles[i];
        }
        else
        {
            for (var i = 0; i < indices; i++) Put(mesh, i, mesh.Corner(i));
        }

        // Without indices, each corner is stored as a vertex of its own: two triangles sharing an
        // edge take 6 places instead of 4.
        if (stored > m_vertexRoom || (m_isIndexed && indices > m_indexRoom)) MakeBuffers(stored, indices, isFirst);
        else Write(stored, indices);
        mesh.GiveBack();
    }

    static void Put(Mesh mesh, int place, int corner)
    {
        ref var v = ref s_vertices[place];
        v.position = mesh.positions[corner];
        // Normals and texture coordinates that are missing become zero, missing colours opaque
        // white. Positions have no such fallback.
        v.normal = corner < mesh.normals.Length ? mesh.normals[corner] : default;
        v.texCoord = corner < mesh.texCoords.Length ? mesh.texCoords[corner] : default;
        v.colour = corner < mesh.colours.Length ? mesh.colours[corner] : uint.MaxValue;
    }

    void MakeBuffers(int vertices, int indices, bool isFirst)
    {
        // Free also sets both rooms to 0, so it has to run before they are computed.
        Free();
        // Whatever outgrew its buffers once is likely to do so again.
        m_vertexRoom = isFirst ? vertices : vertices * 3 / 2;
        m_indexRoom = m_isIndexed ? (isFirst ? indices : indices * 3 / 2) : 0;
        m_vao = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(m_vao);
        m_vertexBuffer = Rlgl.LoadVertexBuffer(null, m_vertexRoom * Stride, !isFirst);
        Attribute(0, 3, FloatType, false, 0);
        Attribute(1, 3, FloatType, false, 12);
        Attribute(2, 2, FloatType, false, 24);
        Attribute(3, 4, ByteType, true, 32);
        if (m_isIndexed) m_indexBuffer = Rlgl.LoadVertexBufferElement(null, m_indexRoom * 2, !isFirst);
        // Attributes 4 to 7 advance once per instance, not per vertex. Draw sets their source, as
        // buffer and offset differ from call to call.
        for (uint i = 4; i < 8; i++)
        {
            Rlgl.EnableVertexAttribute(i);
            Rlgl.SetVertexAttributeDivisor(i, 1);
        }
        Rlgl.DisableVertexArray();
        Write(vertices, indices);
    }

    static void Attribute(uint index, int size, int type, bool normalised, int offset)
    {
        Rlgl.SetVertexAttribute(index, size, type, normalised, Stride, offset);
        Rlgl.EnableVertexAttribute(index);
    }

    void Write(int vertices, int indices)
    {
        // The vertex array remembers its index buffer, so it has to be bound before the indices
        // are updated.
        Rlgl.EnableVertexArray(m_vao);
        fixed (Vertex* data = s_vertices) Rlgl.UpdateVertexBuffer(m_vertexBuffer, data, vertices * Stride, 0);
        if (m_isIndexed)
            fixed (ushort* data = s_indices) Rlgl.UpdateVertexBufferElements(m_indexBuffer, data, indices * 2, 0);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws the mesh several times. Each time, it takes its world matrix and tint from the next entry of the instance buffer.</summary>
    public void Draw(uint instanceBuffer, int firstInstance, int instances, int instanceSize)
    {
        Rlgl.EnableVertexArray(m_vao);
        Rlgl.EnableVertexBuffer(instanceBuffer);
        // With entries of 64 bytes and firstInstance 10, attribute 5 starts at 10 * 64 + 16 = 656.
        for (uint i = 0; i < 4; i++) Rlgl.SetVertexAttribute(4 + i, 4, FloatType, false, instanceSize, firstInstance * instanceSize + (int)i * 16);
        if (m_isIndexed) Rlgl.DrawVertexArrayElementsInstanced(0, m_count, null, instances);
        else Rlgl.DrawVertexArrayInstanced(0, m_count, instances);
    }

    public override void Free()
    {
        if (m_vao == 0) return;
        Rlgl.UnloadVertexArray(m_vao);
        Rlgl.UnloadVertexBuffer(m_vertexBuffer);
        if (m_indexBuffer != 0) Rlgl.UnloadVertexBuffer(m_indexBuffer);
        m_vao = m_vertexBuffer = m_indexBuffer = 0;
        m_vertexRoom = m_indexRoom = 0;
    }
}
