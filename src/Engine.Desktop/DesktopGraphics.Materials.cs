/*
 * Prepares the graphics card for each material and paints the sky. Use picks a program through
 * ProgramFor, which builds it on first need and keeps it in m_programs, then sends the material's
 * values and sets depth, blending and culling. Camera and light go to a program through SetView
 * only when its view number is out of date. The fields m_material and m_program remember what was
 * set last, so that repeated work is skipped. DrawSky has a program of its own and sets its own
 * state.
 */
using System.Numerics;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

// Translates materials into what the graphics card understands, and draws the sky behind everything.
sealed unsafe partial class DesktopGraphics
{
    void Use(Material material, in CameraView view, in Matrix4x4 viewProjection)
    {
        // Compares the object, not its values: a change to the material in use is not sent while
        // this returns early. The view check below is skipped as well, so m_material must be reset
        // when a new view begins.
        if (ReferenceEquals(material, m_material)) return;
        m_material = material;
        var texture = material.MainTexture;
        // Blend counts as textured even without a main texture, because it mixes two; the white
        // one then takes the place of the first.
        var program = ProgramFor(material.Shading, texture is not null || material.Shading == Shading.Blend);
        if (!ReferenceEquals(program, m_program)) Rlgl.EnableShader(program.id);
        m_program = program;
        // A program keeps its values between draws, so camera and light are sent once per program
        // and view, not once per material.
        if (program.viewNumber != m_view)
        {
            program.viewNumber = m_view;
            SetView(program, view, viewProjection);
        }

        program.Set("texTransform", new Vector4(material.MainTextureOffset, material.MainTextureScale.X, material.MainTextureScale.Y));
        switch (material.Shading)
        {
            case Shading.Lit:
                program.Set("emission", material.GetFloat("_Emission"));
                program.Set("twoSided", material.IsTwoSided ? 1 : 0);
                break;
            case Shading.Blend:
                program.Set("ratio", material.GetFloat("_Ratio"));
                // Goes on to Lit because Blend is also compiled with LIT, and needs emission and
                // twoSided too.
                program.SetTexture("otherTexture", 1, Find(material.GetTexture("_OtherTex") ?? m_white).Id);
                goto case Shading.Lit;
            case Shading.Ice:
                var point = material.GetVector("_CrackPoint", new Vector4(0.62f, 0.6f, 0, 0));
                program.Set("emission", material.GetFloat("_Emission", 0.6f));
                program.Set("crackPoint", new Vector2(point.X, point.Y));
                // Both cutoffs are turned round, so that more means more cracks: the default of 1
                // gives 0, and 0.25 gives 0.75.
                program.Set("cracks", new Vector3(1 - material.GetFloat("_Cutoff", 1), 1 - material.GetFloat("_OverlayCutoff", 1),
                    material.GetFloat("_OverlayAlpha")));
                // The crack picture is drawn when the first ice is used, and then kept for all
                // ice.
                program.SetTexture("crackTexture", 1, Find(m_cracks ??= IceCracks.Draw()).Id);
                break;
            case Shading.Water:
                program.Set("foamColour", material.GetColour("_FoamColor", Colour.White).ToVector4());
                program.Set("pixel", Vector2.One / new Vector2(m_width, m_height));
                // Divided by the greatest depth, so that the width is in the same measure as
                // depthScale: a width of 1 with a depth of 50 becomes 0.02.
                program.Set("foamWidth", material.GetFloat("_FoamWidth", 1) / MaxDepth(material));
                program.SetTexture("depthTexture", 1, material.GetTexture("_DepthTexture") is { } depth ? Find(depth).Id : Find(m_nothing).Id);
                goto case Shading.Depth;
            case Shading.Depth:
                program.Set("depthScale", 1 / MaxDepth(material));
                break;
            case Shading.Transition:
                var pattern = material.GetTexture("_PatternTex");
                // The third number tells the shader whether there is a pattern, since a white
                // texture is bound below even if there is none. The last is the aspect of the
                // current target.
                program.Set("transition", new Vector4(material.GetFloat("_Cutoff"), material.GetFloat("_Softness"), pattern is null ? 0 : 1,
                    m_width / (float)m_height));
                program.SetTexture("patternTexture", 1, Find(pattern ?? m_white).Id);
                break;
            case Shading.Blur:
                // Turns a radius in pixels into shares of the target: 12 pixels of a width of 1200
                // are 0.01.
                program.Set("blurStep", new Vector2(material.GetFloat("_Radius", 12)) / new Vector2(m_width, m_height));
                break;
        }
        program.SetTexture("mainTexture", 0, Find(texture ?? m_white).Id);

        // The canvas and covers ignore depth, so that only the draw order counts. Models between them may poke out as far as they like.
        if ((material.Shading is Shading.Picture or Shading.DistanceField or Shading.Transition or Shading.Blur) && material.GetFloat("_DepthTest") == 0)
            Rlgl.DisableDepthTest();
        else
        {
            // The depth clear that is owed waits for the first material that tests depth. It must
            // come before the choice of depth mask below, because Clear switches depth writing on.
            if (m_owesDepth) Clear(ClearMode.Depth, default);
            m_owesDepth = false;
            Rlgl.EnableDepthTest();
        }
        // Blended things are still tested against depth but do not write it, so they cannot hide
        // what is drawn behind them later.
        if (IsBlended(material))
        {
            Rlgl.EnableColorBlend();
            Rlgl.DisableDepthMask();
        }
        else
        {
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthMask();
        }
        if (material.IsTwoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
    }

    /// <summary>
    /// Never below 0.001, as callers divide by it.
    /// </summary>
    static float MaxDepth(Material material) => Math.Max(0.001f, material.GetFloat("_MaxDepth", 50));

    /// <summary>Tells the shader how large the block of ice is, as the cracks are fitted to it.</summary>
    static void SetBlock(ShaderProgram program, in Bounds bounds)
    {
        program.Set("blockMin", bounds.Min);
        program.Set("blockSize", Vector3.Max(bounds.Size, new Vector3(0.001f)));
    }

    /// <summary>
    /// Depends on the order of the enum: every shading from Glow on is blended, so the position of
    /// a new value decides how it is drawn.
    /// </summary>
    static bool IsBlended(Material material) => material.IsTransparent || material.Shading >= Shading.Glow;

    static void SetView(ShaderProgram program, in CameraView view, in Matrix4x4 viewProjection)
    {
        program.Set("viewProjection", viewProjection);
        program.Set("eye", view.eye);
        // The columns of the view matrix hold the camera's axes, and the third points backwards,
        // hence the minus. An identity view looks along (0, 0, -1).
        program.Set("forward", -new Vector3(view.view.M13, view.view.M23, view.view.M33));
        program.Set("sunDirection", Vector3.Normalize(view.light.sunDirection));
        program.Set("sunColour", view.light.sunColour, 0.74f);
        program.Set("shadeBelow", view.light.shadeBelow, view.light.ambientStrength);
        program.Set("shadeAbove", view.light.shadeAbove, view.light.ambientStrength);
        program.Set("fogColour", view.light.fogColour);

        // High up, the haze takes on the colour of the shade.
        program.Set("fogAbove", Colour.Lerp(view.light.fogColour, view.light.shadeAbove, 0.8f));

        // An orthographic camera sees no haze, as it can be any distance away.
        var isFlat = view.projection.M44 == 1;
        // Sends the start of the haze and one divided by its length: from 100 to 700 this is
        // 1/600. The lower limit prevents division by zero if start and end coincide.
        program.Set("fogRange", new Vector2(view.light.fogStart, isFlat ? 0 : 1 / Math.Max(0.001f, view.light.fogEnd - view.light.fogStart)));
    }

    ShaderProgram ProgramFor(Shading shading, bool textured)
    {
        // Two keys for each shading, without and with texture: a shading of value 3 has 6 and 7.
        var key = (int)shading * 2 + (textured ? 1 : 0);
        if (m_programs.TryGetValue(key, out var program)) return program;
        var fragment = shading switch
        {
            Shading.DistanceField => Shaders.DistanceField,
            Shading.Transition => Shaders.Transition,
            Shading.Blur => Shaders.Blur,
            Shading.Ice => Shaders.Ice,
            Shading.Water => Shaders.Water,
            Shading.Depth => Shaders.Depth,
            _ => Shaders.Surface,
        };
        // Shadings that share the Surface source differ only in these defines. A new shading
        // without an entry in either switch is drawn as a plain surface.
        var defines = shading switch
        {
            Shading.Lit => "#define LIT\n#define FOG\n",
            Shading.Unlit => "#define FOG\n",
            Shading.Blend => "#define LIT\n#define FOG\n#define BLEND\n",
            Shading.Ice => "#define LIT\n#define FOG\n#define ICE\n",
            Shading.Water => "#define FOG\n#define DEPTH\n",
            Shading.Depth => "#define DEPTH\n",
            Shading.Glow => "#define GLOW\n",
            Shading.DistanceField => "#define DISTANCE\n",
            _ => "",
        };
        if (textured) defines += "#define TEXTURED\n";
        // If Plain itself fails, the filter lets the exception through; otherwise the fallback
        // would call itself without end.
        try { program = new ShaderProgram(shading.ToString(), Shaders.Vertex, fragment, defines); }
        catch (InvalidOperationException e) when (shading != Shading.Plain)
        {
            // Logged once; a plain surface is better than none.
            Log.Error(e.Message);
            program = ProgramFor(Shading.Plain, textured);
        }
        // A fallback is stored under the key of the shading that failed, so it is not compiled
        // again at each draw.
        return m_programs[key] = program;
    }

    /// <summary>Draws the sky wherever solid things have left it free. Called before the transparent things are drawn.</summary>
    void DrawSky(in CameraView view)
    {
        if (m_instanceRoom == 0) MakeInstanceBuffers();
        m_sky ??= new ShaderProgram("Sky", Shaders.SkyVertex, Shaders.Sky, "");
        Rlgl.EnableShader(m_sky.id);

        // The ray through any point of the view is the middle ray plus shares of these two vectors. An orthographic camera shows the sky as a usual lens would.
        ref readonly var p = ref view.projection;
        // M34 is 0 in an orthographic projection, where depth does not affect size.
        var isFlat = p.M34 == 0;
        // For the flat case, 4.5 sets the height of the view and the width follows the aspect:
        // 1600 by 900 gives about 2.53. Otherwise the size is kept from 0.01 up for the divisions
        // below, and CopySign preserves a mirrored projection.
        var scaleX = isFlat ? 4.5f * m_height / m_width : MathF.CopySign(MathF.Max(MathF.Abs(p.M11), 0.01f), p.M11);
        var scaleY = isFlat ? 4.5f : MathF.CopySign(MathF.Max(MathF.Abs(p.M22), 0.01f), p.M22);
        ref readonly var v = ref view.view;
        var right = new Vector3(v.M11, v.M21, v.M31) / scaleX;
        var up = new Vector3(v.M12, v.M22, v.M32) / scaleY;
        var forward = -new Vector3(v.M13, v.M23, v.M33);
        // M31 and M32 shift the middle of an off-centre projection; both are 0 in a symmetrical
        // one.
        m_sky.Set("rayMiddle", isFlat ? forward : forward + right * p.M31 + up * p.M32);
        m_sky.Set("rayRight", right);
        m_sky.Set("rayUp", up);
        m_sky.Set("viewProjection", view.view * view.projection);
        m_sky.Set("eye", view.eye);
        m_sky.Set("skyTop", view.light.skyTop);
        m_sky.Set("skyMiddle", view.light.skyMiddle);
        m_sky.Set("skyHorizon", view.light.skyHorizon);
        m_sky.Set("discColour", view.light.sunDiscColour.ToVector4());
        m_sky.Set("disc", new Vector4(Vector3.Normalize(view.light.sunDiscDirection), view.light.sunDiscSize));

        Rlgl.EnableDepthTest();
        // The sky is tested against depth but leaves it unchanged for the transparent things that
        // follow.
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Find(m_skyMesh).Draw(m_instanceBuffers[0], 0, 1, InstanceSize);
    }

    /// <summary>
    /// Builds a grid and a disc in one mesh, so that one draw covers both. Both span -1 to 1, and z
    /// is no depth but a mark: 0 on the grid, 1 on the disc.
    /// </summary>
    static Mesh MakeSkyMesh()
    {
        const int Columns = 32, Rows = 24, Edges = 48;
        var positions = new List<Vector3>();
        var triangles = new List<int>();
        for (var y = 0; y <= Rows; y++)
            for (var x = 0; x <= Columns; x++)
            {
                var corner = positions.Count;
                positions.Add(new Vector3(x * 2f / Columns - 1, y * 2f / Rows - 1, 0));
                // The last column and row only close the cells before them. With 33 points in a
                // row, the first cell is 0, 33, 34 and 0, 34, 1.
                if (x < Columns && y < Rows) triangles.AddRange([corner, corner + Columns + 1, corner + Columns + 2, corner, corner + Columns + 2, corner + 1]);
            }
        var middle = positions.Count;
        positions.Add(new Vector3(0, 0, 1));
        for (var i = 0; i < Edges; i++)
        {
            positions.Add(new Vector3(MathF.Cos(i * MathF.Tau / Edges), MathF.Sin(i * MathF.Tau / Edges), 1));
            // The remainder leads the last slice back to the first edge point: for i = 47 it joins
            // points 48 and 1 after the middle.
            triangles.AddRange([middle, middle + 1 + i, middle + 1 + (i + 1) % Edges]);
        }
        return new Mesh("sky") { positions = [.. positions], triangles = [.. triangles] };
    }
}
