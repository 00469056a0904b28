/*
 * Draws what people have put up along the slope, and registers all but the fence as templates
 * under "Props/". DrawFence and Sign share DrawPost, and ChimneySmoke can be hung on any house at
 * a point in that house's own space. Fronts face -z, so parts that lie on top of others have a
 * lower z. Parts that shine are nodes of their own, since a mesh is drawn with a single material.
 * The flag also moves: Flag builds the nodes of its cloth and the clip that turns them in the same
 * loop, as their names must agree.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A fence, a cabin, a sign, a flag and a token: only their shapes. Whatever stands on the ground has its feet at the origin.</summary>
static class PeopleProps
{
    /// <summary>Posts with snow on their heads, and two boards that never saw a level.</summary>
    internal static void DrawFence(FacetMesh m)
    {
        // Posts stand at -1.8, 0 and 1.8. The outer two lean opposite ways and the middle one is
        // straight.
        for (var i = -1; i <= 1; i++) DrawPost(m, i * 1.8f, 2, i * 0.07f);
        for (var i = 0; i < 2; i++)
        {
            // The boards tilt by 0.05 and -0.04. They are 0.14 thick around z = -0.25, so their
            // backs just touch the posts, whose fronts are at -0.18.
            m.Box(new(0, 0.7f + i * 0.75f, -0.25f), new(4.7f, 0.4f, 0.14f), i == 0 ? Wood : WoodLight, 0.05f - i * 0.09f);
            // Has the tilt of its board, or it would cut through or float. The lower board ends at
            // 0.9 and the snow is centred at 0.94.
            m.Box(new(0.4f - i * 1.3f, 0.94f + i * 0.75f, -0.25f), new(1.6f, 0.09f, 0.2f), Snow, 0.05f - i * 0.09f);
        }
    }

    static void DrawPost(FacetMesh m, float x, float height, float lean)
    {
        // The post goes deep enough into the ground for a slope.
        m.Box(new(x, height / 2 - 0.7f, 0), new(0.36f, height + 1.4f, 0.36f), WoodDark, lean);
        // A positive lean tips the top towards -x, so the cap is moved the same way: by 0.07 for a
        // post 2 high that leans by 0.07.
        m.Boulder(new(x - lean * height / 2, height + 0.04f, 0), new(0.3f, 0.2f, 0.3f), Snow, 3, 4, 7, 0.08f);
    }

    /// <summary>The roof runs from x = -5.4 to 5.4. With the snow on it, it is 6.45 high.</summary>
    [Asset("Props/cabin")]
    static SceneObject Cabin() => Make.Template("cabin").Mesh(m =>
    {
        // Logs are 0.6 thick but only 0.5 apart, so no gap shows between them. They cover the
        // front alone; the box behind them makes the other walls.
        for (var i = 0; i < 7; i++)
            m.Limb(new(-4.4f, 0.25f + i * 0.5f, -2.2f), new(4.4f, 0.25f + i * 0.5f, -2.2f), 0.3f, 0.3f, i % 2 == 0 ? Wood : WoodLight, 6);
        m.Box(new(0, 1.7f, 0.3f), new(8.2f, 3.6f, 4.6f), WoodDark);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Two layers of roof: tiles, and the snow that slides down on them.
            m.Prism([new(0, 6.0f), new(side * 5.4f, 3), new(side * 5.4f, 2.7f), new(0, 5.7f)], 6.6f, Coat);
            // Follows the slope of the tiles and lies on them. It ends at 5.2 where they go on to
            // 5.4, which leaves a strip of tiles at the eaves, and it is 0.3 deeper, so that it
            // hangs over both gables.
            m.Prism([new(0, 6.45f), new(side * 5.1f, 3.6f), new(side * 5.2f, 3.12f), new(0, 6)], 6.9f, Snow);
            m.Prism([new(0, 5.6f), new(side * 4.2f, 3.3f), new(0, 3.3f)], 4.8f, WoodLight);
        }
        // Starts at 4.7, low enough to be buried in the roof and its snow at x = 2.3, and ends at
        // 7.1 under its own cap. The smoke starts just above that, at 7.4.
        m.Box(new(2.3f, 5.9f, 1), new(0.9f, 2.4f, 0.9f), Rock);
        m.Box(new(2.3f, 7.15f, 1), new(1.15f, 0.25f, 1.15f), Snow);
        m.Box(new(-1.9f, 1.3f, -2.5f), new(1.3f, 2.5f, 0.2f), Trousers);
        m.Boulder(new(-1.45f, 1.25f, -2.65f), new(0.09f, 0.09f, 0.09f), Sun, 1, 4, 6, 0);
        m.Box(new(1.6f, 1.9f, -2.5f), new(2.3f, 1.6f, 0.14f), Cream);
        m.Box(new(1.6f, 1.02f, -2.6f), new(2.5f, 0.18f, 0.4f), Snow);
    }).Child("window", new(1.6f, 1.9f, -2.6f), o => o.Mesh(m =>
    {
        // The panes leave a gap of 0.12 between them and a margin around them, through which the
        // cream board behind shows as the window's frame.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(side * 0.52f, 0, 0), new(0.92f, 1.3f, 0.1f), Flame);
    }, Make.Shining)).ChimneySmoke(new(2.3f, 7.4f, 1));

    internal static SceneObject ChimneySmoke(this SceneObject house, Vector3 at) => house.Particles("smoke", at, p =>
    {
        p.shape = ParticleShape.Lump;
        // At most 2.2 * 4 = 8.8 puffs are alive on average, so the limit of 12 does not interrupt
        // the smoke.
        p.rate = 2.2f; p.maxParticles = 12; p.lifetime = (3, 4);
        p.size = (0.5f, 0.8f); p.scale = (0.4f, 1.2f, 0); p.speed = (0.9f, 1.3f); p.spread = 12; p.spin = 40;
        (p.startColour, p.endColour) = (SnowShade, Snow);
    });

    [Asset("Props/sign")]
    internal static SceneObject Sign() => Make.Template("sign").Mesh(m =>
    {
        DrawPost(m, 0, 2.7f, 0.03f);
        m.Prism([new(-1.2f, 2.45f), new(0.9f, 2.5f), new(1.45f, 2.1f), new(0.9f, 1.72f), new(-1.2f, 1.7f)], 0.16f, WoodLight, -0.27f);
        // The board's front is at -0.27 - 0.08 = -0.35, and the painted arrow, 0.06 thick around
        // -0.38, starts right there.
        m.Prism([new(-0.7f, 2.19f), new(0.3f, 2.19f), new(0.3f, 2), new(-0.7f, 2)], 0.06f, Cream, -0.38f);
        m.Prism([new(0.3f, 2.38f), new(0.75f, 2.1f), new(0.3f, 1.82f)], 0.06f, Cream, -0.38f);
        m.Box(new(-0.1f, 2.55f, -0.27f), new(1.9f, 0.13f, 0.24f), Snow, 0.02f);
    });

    [Asset("Props/flag")]
    internal static SceneObject Flag()
    {
        var flag = Make.Template("flag").Mesh(m =>
        {
            m.Limb(new(0, -0.5f, 0), new(0, 4, 0), 0.09f, 0.07f, Cream, 6);
            m.Boulder(new(0, 4.08f, 0), new(0.15f, 0.15f, 0.15f), Sun, 1, 5, 7, 0);
        });

        // Linear, or the cloth would stop at each key.
        var wave = new Clip("wave", 0.9f, loops: true).Ease(EaseKind.Linear);
        var last = flag.Node("cloth_1", new(0, 3.4f, 0));
        for (var i = 1; i <= 4; i++)
        {
            // Half the height of the cloth at both ends of this piece. The far end of one is the
            // near end of the next, 0.41 between the first two, so the edges run on; the last ends
            // at 0.02, almost a point.
            var (near, far) = (0.54f - (i - 1) * 0.13f, 0.54f - i * 0.13f);
            var colour = i % 2 == 1 ? Coat : CoatShade;
            last.Mesh(m => m.Prism([new(0, near), new(-0.52f, far), new(-0.52f, -far), new(0, -near)], 0.05f, colour));
            var keys = new (float, Vector3)[7];
            // Seven keys, 0.15 apart, fill the 0.9 seconds. Key 6 is a full turn after key 0 and
            // so has the same angles, which closes the loop. Subtracting i makes each piece lag
            // behind the one before, so the wave runs along the cloth.
            for (var k = 0; k < keys.Length; k++)
                keys[k] = (k * 0.15f, new Vector3(0, MathF.Sin(k / 6f * MathF.Tau - i) * 20, MathF.Sin(k / 6f * MathF.Tau - i * 1.2f) * 7));
            wave.Turn("cloth_" + i, keys);
            // Each piece hangs on the one before, so that turns add up towards the tip. It is set
            // 0.5 along a piece that is 0.52 long, and the overlap hides the joint.
            if (i < 4) last = last.Node("cloth_" + (i + 1), new(-0.5f, 0, 0));
        }
        return flag.Plays(wave);
    }

    /// <summary>Six-sided and blue, so that nobody takes it for a coin.</summary>
    [Asset("Props/token")]
    static SceneObject Token() => Make.Template("token").Child("figure", Vector3.Zero, o => o.Mesh(m =>
    {
        for (var i = 0; i < 6; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / 6);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / 6);
            Vector3 a = new(cosA, sinA, 0), b = new(cosB, sinB, 0);
            // Each side has a slope from the rim, at 0.16, up to a smaller hexagon at 0.38, which
            // triangles around the centre then fill. The last argument of Quad and Triangle points
            // out of the solid, so it must change with the side.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                Vector3 rim = new(0, 0, side * 0.16f), top = new(0, 0, side * 0.38f);
                m.Quad(a + rim, b + rim, b * 0.55f + top, a * 0.55f + top, i % 2 == 0 ? Palette.Token : s_tokenShade, a + b + top * 4);
                m.Triangle(a * 0.55f + top, b * 0.55f + top, top, TokenLight, top);
            }
            m.Quad(a + new Vector3(0, 0, 0.16f), b + new Vector3(0, 0, 0.16f), b - new Vector3(0, 0, 0.16f), a - new Vector3(0, 0, 0.16f), TokenDark, a + b);
        }
    }, Make.Shining));

    /// <summary>
    /// Palette has to be named, as Token alone means the method above in this class.
    /// </summary>
    static readonly Colour s_tokenShade = Colour.Lerp(Palette.Token, TokenDark, 0.25f);
}
