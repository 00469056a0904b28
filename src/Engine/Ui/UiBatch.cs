/*
 * Gathers the quads of a run of widgets into one mesh and submits it in one call. Write rebuilds
 * the mesh from the widget list, with world positions and faded colours baked into the corners,
 * and Draw submits whatever the last Write left. Under a clipping panel, quads go through
 * WriteClipped, and those that reach its soft edges or border also through Split and WriteFan.
 * Both ways end in Put, which appends at m_corners without a check, so MakeRoom has to come first.
 */
using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Widgets that are drawn in one call, and their mesh.</summary>
sealed class UiBatch
{
    /// <summary>The paint of quads that need no texture.</summary>
    public static readonly object PlainPaint = new();

    // Lettering in the world is drawn among the transparent things there.
    const int WorldDrawOrder = 2600;

    /// <summary>
    /// Write reads the widgets from first to first + count - 1, so both have to match the list it
    /// is given.
    /// </summary>
    public int first, count, layer, drawOrder;
    public Panel? panel;
    /// <summary>
    /// Null draws from the distance field atlas, a Texture draws that picture, and another object,
    /// such as PlainPaint, uses the picture material without a texture.
    /// </summary>
    public object? paint;
    public SceneObject? root;
    public bool isSeparate, hasChanged;

    const int UsualRoom = 1024;

    readonly Mesh m_mesh = new("Interface") { vertexCount = 0, indexCount = 0 };
    readonly Material m_fields = new("Interface", Shading.DistanceField) { IsTransparent = true, IsTwoSided = true, MainTexture = FieldAtlas.Shared };
    Material? m_picture;
    int m_corners;

    public UiBatch() => MakeRoom(UsualRoom);

    /// <summary>Drops a picture that the batch does not draw any more, as a photo takes megabytes.</summary>
    public void LetGo(bool isUsed)
    {
        // Cleared before the test below, so that an unused batch lets go of its picture, too.
        if (!isUsed) (panel, paint, root) = (null, null, null);
        if (m_picture is not null && !ReferenceEquals(m_picture.MainTexture, paint)) m_picture.MainTexture = null;
    }

    public void Draw()
    {
        if (m_mesh.indexCount == 0) return;
        var material = m_fields;
        if (paint is not null)
        {
            material = m_picture ??= new Material("Picture", Shading.Picture) { IsTransparent = true, IsTwoSided = true };
            var texture = paint as Texture;
            if (!ReferenceEquals(material.MainTexture, texture)) material.MainTexture = texture;
        }
        var isInWorld = layer != Canvas.Layer;
        var order = isInWorld ? WorldDrawOrder : drawOrder;
        if (material.DrawOrder != order)
        {
            material.DrawOrder = order;
            material.SetFloat("_DepthTest", isInWorld ? 1 : 0);
        }
        // The corners are in world space already, hence the identity matrix.
        Drawing.Mesh(m_mesh, material, Matrix4x4.Identity, layer);
    }

    public void Write(List<Widget> widgets)
    {
        hasChanged = false;
        m_corners = 0;
        // Looks upwards from the batch's own panel for the nearest one that clips. Only that one
        // cuts the quads; if there is none, they are written whole.
        var clip = panel;
        while (clip is { clips: false }) clip = clip.m_place.panel;
        for (var i = first; i < first + count; i++)
        {
            var widget = widgets[i];
            if (widget.m_quads is not { count: > 0 } quads || widget.m_shownAlpha <= 0.001f) continue;
            if (clip is null) Write(quads, widget.Object.WorldMatrix, widget.m_shownAlpha);
            else WriteClipped(quads, widget.Object.WorldMatrix, widget.m_shownAlpha, clip);
        }
        m_mesh.vertexCount = m_corners;
        // Two triangles per quad: 12 corners give 18 indices. The arrays may be longer, so these
        // counts decide what is drawn.
        m_mesh.indexCount = m_corners / 4 * 6;
        if (layer == Canvas.Layer) m_mesh.bounds = default;
        else m_mesh.RecalculateBounds();
        m_mesh.MarkChanged();
    }

    void Write(UiQuads quads, in Matrix4x4 world, float alpha)
    {
        MakeRoom(quads.count);
        var corners = quads.corners;
        for (var i = 0; i < quads.count; i++) Put(corners[i], world, alpha);
    }

    void Put(in UiCorner corner, in Matrix4x4 world, float alpha)
    {
        var at = m_corners++;
        float x = corner.position.X, y = corner.position.Y;
        m_mesh.positions[at] = new Vector3(x * world.M11 + y * world.M21 + world.M41, x * world.M12 + y * world.M22 + world.M42,
            x * world.M13 + y * world.M23 + world.M43);
        // The normals carry the quad's effect values, not directions.
        m_mesh.normals[at] = corner.effect;
        m_mesh.texCoords[at] = corner.uv;
        var c = corner.colour;
        c.W *= alpha;
        // Clamping first keeps each channel within its byte. The added half rounds: 0.5 becomes
        // 128, and 1 becomes 255.5, which is cut to 255.
        c = Vector4.Clamp(c, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        m_mesh.colours[at] = (uint)c.X | ((uint)c.Y << 8) | ((uint)c.Z << 16) | ((uint)c.W << 24);
    }

    void MakeRoom(int corners)
    {
        var needed = m_corners + corners;
        if (needed <= m_mesh.positions.Length) return;
        // At least doubles the room, rounded up to whole quads. The indices follow a fixed
        // pattern, so they are filled in here for the whole room and Write need not touch them.
        var room = Math.Max(UsualRoom, Math.Max(needed, m_mesh.positions.Length * 2) + 3 & ~3);
        Array.Resize(ref m_mesh.positions, room);
        Array.Resize(ref m_mesh.normals, room);
        Array.Resize(ref m_mesh.texCoords, room);
        Array.Resize(ref m_mesh.colours, room);
        m_mesh.triangles = new int[room / 4 * 6];
        for (int i = 0, v = 0; v < room; v += 4)
        {
            m_mesh.triangles[i++] = v;
            m_mesh.triangles[i++] = v + 1;
            m_mesh.triangles[i++] = v + 2;
            m_mesh.triangles[i++] = v;
            m_mesh.triangles[i++] = v + 2;
            m_mesh.triangles[i++] = v + 3;
        }
    }

    // ---- soft clipping: quads are cut in the panel's plane, and their alpha fades towards its edge ----

    void WriteClipped(UiQuads quads, in Matrix4x4 world, float alpha, Panel clip)
    {
        var panelWorld = clip.Object.WorldMatrix;
        // A panel without an inverse, for example one scaled to zero, shows nothing.
        if (!Matrix4x4.Invert(panelWorld, out var inverse)) return;
        var toPanel = world * inverse;
        var area = clip.ClipArea;
        // At most half the area, so that opposite fades never overlap: a softness of 80 in a width
        // of 100 becomes 50.
        var soft = Vector2.Min(clip.clipSoftness, area.Size() / 2);
        Vector2 innerMin = area.Min + soft, innerMax = area.Max - soft;

        Span<UiCorner> quad = stackalloc UiCorner[4];
        for (var i = 0; i < quads.count; i += 4)
        {
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            for (var k = 0; k < 4; k++)
            {
                quad[k] = quads.corners[i + k];
                quad[k].position = Vector2.Transform(quad[k].position, toPanel);
                min = Vector2.Min(min, quad[k].position);
                max = Vector2.Max(max, quad[k].position);
            }
            if (max.X <= area.X || max.Y <= area.Y || min.X >= area.Right || min.Y >= area.Top) continue;
            // Wholly inside the soft edges, alpha is even and no cut is needed. The positions are
            // in the panel's space by now, so panelWorld takes them back.
            if (min.X >= innerMin.X && min.Y >= innerMin.Y && max.X <= innerMax.X && max.Y <= innerMax.Y)
            {
                MakeRoom(4);
                for (var k = 0; k < 4; k++) Put(quad[k], panelWorld, alpha);
                continue;
            }
            Split(quad, 0, area, soft, panelWorld, alpha);
        }
    }

    // Cuts away the outside, then divides the polygon where the soft edges begin, as alpha is only worked out at the corners.
    void Split(ReadOnlySpan<UiCorner> polygon, int stage, Rect area, Vector2 soft, in Matrix4x4 panelWorld, float alpha)
    {
        if (polygon.Length < 3) return;
        if (stage == 8)
        {
            WriteFan(polygon, area, soft, panelWorld, alpha);
            return;
        }
        Span<UiCorner> kept = stackalloc UiCorner[polygon.Length + 2];
        // Stages 0 to 3 cut at the left, right, bottom and top; 4 to 7 take the same sides again
        // for the fades. With a left edge at 10 and a softness of 20, stage 0 keeps x from 10 up,
        // and stage 4 divides at 30.
        var normal = (stage & 3) switch { 0 => new Vector2(-1, 0), 1 => new Vector2(1, 0), 2 => new Vector2(0, -1), _ => new Vector2(0, 1) };
        var limit = Vector2.Dot((stage & 1) == 0 ? area.Min : area.Max, normal);
        if (stage < 4)
        {
            var n = UiQuads.Cut(polygon, kept, normal, limit);
            Split(kept[..n], stage + 1, area, soft, panelWorld, alpha);
            return;
        }
        var width = (stage & 2) == 0 ? soft.X : soft.Y;
        if (width <= 0)
        {
            Split(polygon, stage + 1, area, soft, panelWorld, alpha);
            return;
        }
        var inside = UiQuads.Cut(polygon, kept, normal, limit - width);
        Split(kept[..inside], stage + 1, area, soft, panelWorld, alpha);
        // Overwrites kept, which is fine only because the inner part has been written out
        // completely by the call above.
        var outside = UiQuads.Cut(polygon, kept, -normal, width - limit);
        Split(kept[..outside], stage + 1, area, soft, panelWorld, alpha);
    }

    void WriteFan(ReadOnlySpan<UiCorner> polygon, Rect area, Vector2 soft, in Matrix4x4 panelWorld, float alpha)
    {
        // Each step writes corners 0, i, i + 1 and i + 2 as a quad. Five corners give 0, 1, 2, 3
        // and 0, 3, 4, 4, where the repeated last corner makes the spare triangle empty.
        for (var i = 1; i + 1 < polygon.Length; i += 2)
        {
            MakeRoom(4);
            for (var k = 0; k < 4; k++)
            {
                var corner = polygon[k == 0 ? 0 : Math.Min(i + k - 1, polygon.Length - 1)];
                // Distance to the nearer edge on each axis. With a softness of 20, a corner 5
                // units inside gets a quarter of the alpha; where two fades meet, their factors
                // multiply.
                var inside = Vector2.Min(corner.position - area.Min, area.Max - corner.position);
                var strength = alpha;
                if (soft.X > 0) strength *= Math.Clamp(inside.X / soft.X, 0, 1);
                if (soft.Y > 0) strength *= Math.Clamp(inside.Y / soft.Y, 0, 1);
                Put(corner, panelWorld, strength);
            }
        }
    }
}
