/*
 * Builds the pole with its torn cable, the arc that leaps from it, the burst in which the arc
 * ends, and their sounds. Build draws the static parts with Draw and puts an ElectricityTrigger at
 * the cable's end, which is given the arc as a prefab. An ElectricityListener gets the node with
 * the lit lamps. Arc in turn loads the ending effect. Sparks holds the common look of three
 * particle systems, two of which change it afterwards, so it has to be called before their own
 * settings.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// A crooked pole with a torn cable that spits sparks. An arc from it may take hold of anybody nearby, who then weighs more. While it holds the rider, the
/// lamps on the rest of the line light up.
/// </summary>
static class Pylon
{
    /// <summary>
    /// Height of the crossbar. The insulators and the upper ends of both cables are measured from
    /// it, so they move along when it changes.
    /// </summary>
    const float Top = 7.6f;

    static readonly Colour s_glass = Colour.Hex("#7CC8E8"), s_arc = Colour.Hex("#5AB4FF"), s_core = Colour.Hex("#EAF8FF"), s_lamp = Colour.Hex("#FFF2B0");

    /// <summary>The end of the torn cable.</summary>
    static readonly Vector3 s_end = new(-1.9f, 3.7f, -0.3f);
    /// <summary>
    /// Points on the cable from which the lamps hang. Shades, dark bulbs, lit bulbs and halos loop
    /// over them, but the cable in Draw names three of them one by one, so another lamp has to be
    /// added there too.
    /// </summary>
    static readonly Vector3[] s_lamps = [new(2.9f, 6, 0), new(5, 5.3f, 0), new(7.1f, 5.6f, 0)];

    [Asset("Course/pylon")]
    static SceneObject Build() => Make.Template("pylon").CarriedOff("Effects/metal_burst", new(0, 0, 2.4f), body =>
    {
        body.With<Upright>().Mesh(Draw);
        // Sits at the last point of the torn cable in Draw, so that the sparks come from its tip.
        body.Node("end", s_end).Particles("sparks", Vector3.Zero, Sparks).With<ElectricityTrigger>(wire =>
        {
            // Undoes the scale at which the pole is drawn, as arcs are measured in world units.
            wire.parentNode = wire.Object.Node("arcs", Vector3.Zero).Scaled(1 / DrawnSize.Thing);
            (wire.arcPrefab, wire.arcRootDistanceOffset) = (AssetStore.Load<FXElectricityArc>("Effects/arc"), 0);
        }).Sounds("live_wire", loop: true, isPlaced: true, volume: 0.6f);
        var glow = body.Node("glow", Vector3.Zero);
        // A lit bulb is 0.06 larger than the dark one that Draw puts in the same place, and so
        // covers it.
        glow.Mesh(m => { foreach (var lamp in s_lamps) m.Boulder(lamp - new Vector3(0, 0.4f, 0), new(0.42f, 0.5f, 0.42f), s_lamp, 1, 5, 8, 0); }, Make.Shining);
        // The halos need another material and so a node of their own. Below glow, they go along
        // with the bulbs when the listener is given that node.
        glow.Node("halos", new(0, 0, 0.5f)).Mesh(m =>
            { foreach (var lamp in s_lamps) Halo.Draw(m, lamp - new Vector3(0, 0.4f, 0), 1.9f, Colour.Hex("#FFC23C")); }, Halo.Light);
        body.With<ElectricityListener>(listener => listener.effects = glow);
    });

    static void Draw(FacetMesh m)
    {
        // The pole leans, and has been splinted once already.
        m.Limb(new(-0.5f, -5, 0), new(0.1f, 3.4f, 0), 0.34f, 0.28f, Wood, 7);
        // Starts 0.3 below the end of the lower half, so that the break leaves no gap. The splint
        // spans the joint from 2.45 to 3.95.
        m.Limb(new(0.05f, 3.1f, 0), new(-0.25f, Top + 0.7f, 0), 0.28f, 0.2f, WoodLight, 7);
        m.Box(new(0.08f, 3.2f, -0.26f), new(0.5f, 1.5f, 0.16f), WoodDark, 0.06f);
        m.Box(new(-0.2f, Top, -0.05f), new(3.4f, 0.3f, 0.34f), WoodLight, 0.13f);
        // The crossbar is tilted by 0.13, so a foot has to rise by 0.13 for each unit of x: the
        // left insulator starts at 7.49, the right one at 7.86. The cables begin 0.06 below their
        // tops.
        foreach (var x in (ReadOnlySpan<float>)[-1.6f, 1.2f])
            m.Limb(new(x, Top + 0.1f + 0.13f * x, 0), new(x, Top + 0.62f + 0.13f * x, 0), 0.2f, 0.13f, s_glass, 7);

        // The torn cable, and the one that still holds, which goes on to a shorter post.
        Cable(m, new(-1.6f, Top + 0.35f, 0), new(-2.7f, 5.4f, -0.1f), new(-2.5f, 4.2f, -0.2f), s_end);
        Cable(m, new(1.2f, Top + 0.72f, 0), s_lamps[0], s_lamps[1], s_lamps[2], new(9, 6.6f, 0));
        // The pole and this post reach 5 and 6 below the origin, so that they still stand in the
        // snow where the ground lies lower.
        m.Limb(new(9.2f, -6, 0), new(9, 6.7f, 0), 0.26f, 0.18f, Wood, 6);
        foreach (var lamp in s_lamps)
        {
            m.Cone(lamp - new Vector3(0, 0.14f, 0), 0.5f, 0.3f, Dark, 7);
            m.Boulder(lamp - new Vector3(0, 0.4f, 0), new(0.36f, 0.44f, 0.36f), RockDark, 1, 4, 7, 0);
        }
    }

    static void Cable(FacetMesh m, params ReadOnlySpan<Vector3> way)
    {
        // Joins each point to the next, so five points give four pieces. A single point or none
        // draws nothing.
        for (var i = 0; i + 1 < way.Length; i++) m.Limb(way[i], way[i + 1], 0.07f, 0.07f, Dark, 5);
    }

    static void Sparks(ParticleSystem p)
    {
        p.SharedMaterial = Make.Shining;
        p.rate = 26; p.maxParticles = 30; p.lifetime = (0.2f, 0.7f);
        p.size = (0.1f, 0.2f); p.scale = (1, 1, 0); p.stretch = 0.03f;
        p.direction = new Vector3(-0.3f, -0.2f, -0.3f); p.spread = 75; p.speed = (5, 14); p.gravity = 34;
        (p.startColour, p.endColour) = (s_core, s_arc);
    }

    // ---- the arc ----

    [Asset("Effects/arc")]
    static SceneObject Arc()
    {
        // The arc is built along z at this length. The bolt's length, baseLength and the place of
        // the crackle at the far end have to agree, so they all use it.
        const float length = 8;
        var arc = Make.Template("arc").Add<FXElectricityArc>();
        arc.baseLength = length;
        var root = arc.root = arc.Object.Node("root", Vector3.Zero);
        var bolt = arc.electricityRenderer = root.Add<LightningBolt>();
        (bolt.length, bolt.jag) = (length, 0.55f);
        // Two ribbons share the bolt's path: a wide, translucent blue one and a narrow, pale one,
        // which together look like a glowing core.
        bolt.ribbons = [Ribbon(root, "halo", s_arc.WithAlpha(0.6f), 1.3f), Ribbon(root, "core", s_core, 0.45f)];
        root.Particles("crackle", new(0, 0, length), p =>
        {
            Sparks(p);
            p.rate = 45; p.direction = Vector3.UnitY; p.spread = 180; p.inheritVelocity = 0.9f;
        });
        // Looked up by name, so it has to match the name given above. A mismatch would only show
        // when the asset is built, as the null checks are silenced.
        arc.otherParticles = [root.FindBelow("crackle")!.Get<ParticleSystem>()!];
        arc.fadeOutEffectPrefab = AssetStore.Load<SceneObject>("Effects/arc_end");
        return arc.Object.Sounds("zap", loop: true, isPlaced: true);
    }

    static RibbonRenderer Ribbon(SceneObject root, string name, Colour colour, float width)
    {
        // Both ribbons taper to 0.6 of their width: the halo from 1.3 to 0.78, the core from 0.45
        // to 0.27.
        var ribbon = root.Node(name, Vector3.Zero).Add<RibbonRenderer>();
        (ribbon.maxPoints, ribbon.startWidth, ribbon.endWidth, ribbon.SharedMaterial) = (11, width, width * 0.6f, Halo.Light);
        ribbon.startColour = ribbon.endColour = colour;
        return ribbon;
    }

    [Asset("Effects/arc_end")]
    static SceneObject ArcEnd() => Make.Template("arc_end").With<ParticleSystem>(p =>
    {
        Sparks(p);
        // Turns the steady stream that Sparks sets up into one burst of 16, flying in all
        // directions.
        p.rate = 0; p.burst = p.maxParticles = 16; p.duration = 0.1f; p.direction = Vector3.UnitY; p.spread = 180;
    });

    // ---- sounds ----

    /// <summary>Hums, and spits when it likes.</summary>
    [Asset("Sounds/live_wire")]
    static Sound LiveWire() => Track.Cook("live_wire", 3.4f, -24, t =>
    {
        // The hum lasts 3.9 seconds, the 3.4 of the track and the 0.5 of the seam, so that it does
        // not break off where the loop joins. Change the three together.
        t.Tone(0, 3.9f, 100, 100, 0.12f, Wave.Saw, 0, 0, tremble: 0.01f);
        ReadOnlySpan<float> spits = [0.3f, 0.38f, 0.44f, 1.2f, 1.26f, 1.9f, 2.5f, 2.54f, 2.62f, 2.7f, 3.1f];
        // Spits come in uneven groups, each a little lower than the one before, from 5200 down to
        // 3300 for the last.
        for (var i = 0; i < spits.Length; i++) t.Noise(spits[i], 0.07f, 5200 - i * 190, 2600, 0.55f, 0.35f, 0.001f, 6);
    }, seam: 0.5f);

    [Asset("Sounds/zap")]
    static Sound Zap() => Track.Cook("zap", 1.1f, -20, t =>
    {
        t.Tone(0, 1.4f, 118, 118, 0.4f, Wave.Square, 0, 0, tremble: 0.05f).Tone(0, 1.4f, 241, 241, 0.16f, Wave.Saw, 0, 0, tremble: 0.08f);
        // The remainder is taken after the multiplication, so pitches jump about between 3000 and
        // 5899: 3811 for i = 1, but 3344 for i = 4. The last crackle ends at 1.355, within the 1.4
        // seconds of track and seam.
        for (var i = 0; i < 30; i++) t.Noise(i * 0.045f, 0.05f, 3000 + i * 811 % 2900, 2300, 0.4f, 0.3f, 0.001f, 5);
    }, seam: 0.3f);
}
