/*
 * Builds the scenery of the ice and changes its sky. ShovedUp adds plates straight to a hillside's
 * mesh, while the asset methods build separate props. Both ships start from Hull, add three crew
 * nodes to it and leave the choice to SailsUnderAnother, which shows one crew and paints the
 * planks each time it is enabled. TurnsColour works on its own: every frame it follows the rider
 * and fades between skies. Crew meshes use the hull's coordinates, so moving a mast or a deck
 * means moving the people as well.
 */
using System.Numerics;

namespace Vornhale.Content;

// What makes each stretch of the ice look different: ships that never got away, plates that shoved each other up, and the colour of the sky.
static partial class NorthPole
{
    /// <summary>Plates of ice on end, some of them higher than the rider, all along the track. They are pale, so that he stands out.</summary>
    static void ShovedUp(Hillside hill)
    {
        var m = hill.Mesh;
        // The position x is also the key for Hash, and each property adds its own second number so
        // that they vary apart from each other. Changing the step therefore changes the look of
        // the plates after it, not just their places.
        for (var x = 3f; x < hill.Length - 4; x += 1.7f + 1.9f * FacetMesh.Hash(x, 1))
        {
            var depth = 8.5f + 6 * FacetMesh.Hash(x, 2);
            // The sine makes the plates rise and fall in waves about 57 units long, with a factor
            // between 0.44 and 1. A Hash of 0.5 gives a plate of 5.7 at a crest and about 2.5 in a
            // trough.
            var height = (3.4f + 4.6f * FacetMesh.Hash(x, 3)) * (0.72f + 0.28f * MathF.Sin(x * 0.11f));
            var (lean, width) = (2.6f * (FacetMesh.Hash(x, 4) - 0.4f), 1.3f + 1.8f * FacetMesh.Hash(x, 5));
            // The foot is sunk 0.8 into the slope so that no gap shows under it, and the tip gets
            // the 0.8 back, which leaves the full height above the snow.
            Vector3 foot = hill.On(x, depth) - new Vector3(0, 0.8f, 0), tip = foot + new Vector3(lean, height + 0.8f, 0.5f * lean);
            Colour light = Colour.Lerp(Colour.Hex("#C8EAF6"), Colour.Hex("#8ECBE8"), FacetMesh.Hash(x, 6)),
                dark = Colour.Lerp(light, Colour.Hex("#4E9CC4"), 0.7f);

            // The near face, the right side, and the broken edge on top.
            Vector3 left = new(-width, 0, 0), right = new(width, 0, 0), thick = new(0.9f, 0, 0.8f);
            // The top is narrower than the foot, and its left corner is lowered by a varying
            // amount, which makes the edge look broken.
            Vector3 a = foot + left, b = foot + right, c = tip + 0.45f * right, d = tip + 0.7f * left - new Vector3(0, 0.8f * FacetMesh.Hash(x, 7), 0);
            // Only these three faces exist. The back, the left side and the bottom stay open, so a
            // plate looks whole only from the near side and from the right.
            m.Quad(a, b, c, d, light, -Vector3.UnitZ);
            m.Quad(b, b + thick, c + thick, c, dark, Vector3.UnitX);
            m.Quad(d, c, c + thick, d + thick, s_snow, Vector3.UnitY);
            if (FacetMesh.Hash(x, 8) > 0.6f) m.Boulder(hill.On(x, depth - 1.6f), new(0.8f, 0.45f, 0.6f), s_pale, (int)x, 4, 6, 0.2f);
        }
    }

    /// <summary>Somebody frozen up to his nose, in the player's own clothes.</summary>
    [Asset(Scenery + "deep_frozen")]
    static SceneObject DeepFrozen()
    {
        var block = Make.Template("deep_frozen");
        var figure = block.Node("figure", new(-0.2f, 0.25f, 0)).With<ModelRenderer>(stiff =>
        {
            (stiff.model, stiff.scale, stiff.disabledDecorations) = (Worn.ModelOf("Figures/skier"), 1.25f, ModelDecorationCategoryMask.All);
            stiff.initialBooleans = [new() { name = "on_ground", value = true }];
        });
        // StopAnimating is given the renderer added above, so the renderer has to be there first.
        figure.With<StopAnimating>(stop => stop.model = figure.Get<ModelRenderer>()).LocalEulerAngles = new(0, 40, 0);
        block.Node("ice", new(0, -0.5f, 0)).Mesh(s_clearIce, IceBlock.Material());
        return block;
    }

    /// <summary>
    /// Built once and shared by every frozen skier, so changing this mesh changes them all.
    /// </summary>
    static readonly Mesh s_clearIce = IceBlock.Build("deep_frozen", 5.2f, 4.6f, 3);

    [Asset(Scenery + "frozen_ship")]
    static SceneObject FrozenShip()
    {
        var ship = Hull("frozen_ship", 1.4f, isRigged: true);
        var deck = ship.Find("hull")!;
        // The order counts: the same index picks the crew and the paint in SailsUnderAnother, so
        // the captain goes with the first paint. The nodes sit at zero because their meshes are
        // already in hull coordinates.
        SceneObject[] crews = [deck.Node("captain", Vector3.Zero).Mesh(AddCaptain, s_frost), deck.Node("lookout", Vector3.Zero).Mesh(AddLookout, s_frost),
            deck.Node("laundry", Vector3.Zero).Mesh(AddLaundry, s_frost)];
        return ship.With<SailsUnderAnother>(one => (one.planks, one.crews) = (deck.Find("planks")!.Get<MeshRenderer>(), crews));
    }

    /// <summary>No two ships in a row have the same paint. Who is on board changes, too.</summary>
    sealed class SailsUnderAnother : Component
    {
        /// <summary>
        /// Needs at least as many paints as a ship has crews, since the turn is counted by crews
        /// and then used as an index here.
        /// </summary>
        static readonly Colour[] s_paints = [Colour.White, new(0.55f, 1.7f, 1.25f), new(2, 0.9f, 0.8f)];

        // Not at random, as the random numbers belong to the course.
        static int s_next;

        /// <summary>
        /// May be null: the crew still changes then, and only the painting is left out.
        /// </summary>
        public MeshRenderer? planks;
        public SceneObject[] crews = [];

        protected override void OnEnabled()
        {
            // The counter is static, so ships and tugs share it: the first to be enabled gets 0,
            // the next 1, and the fourth gets 0 again with three crews. An empty array would
            // divide by zero, so crews must be filled before this runs.
            var turn = s_next++ % crews.Length;
            for (var i = 0; i < crews.Length; i++) crews[i].SetActive(i == turn);
            if (planks?.OwnMaterial is { } paint) paint.Colour = s_paints[turn];
        }
    }

    [Asset(Scenery + "frozen_tug")]
    static SceneObject FrozenTug()
    {
        var tug = Hull("frozen_tug", 1, isRigged: false);
        var deck = tug.Find("hull")!;
        // The empty "nobody" node keeps the count at three, which gives the tug a turn with no one
        // on board.
        SceneObject[] crews = [deck.Node("angler", Vector3.Zero).Mesh(AddAngler, s_frost), deck.Node("laundry", Vector3.Zero).Mesh(AddLaundry, s_frost),
            deck.Node("nobody", Vector3.Zero)];
        return tug.With<SailsUnderAnother>(one => (one.planks, one.crews) = (deck.Find("planks")!.Get<MeshRenderer>(), crews));
    }

    /// <summary>Somebody who is fishing from the ship, through the ice.</summary>
    static void AddAngler(FacetMesh m)
    {
        m.Boulder(new(9.2f, 7.2f, 0), new(0.8f, 1.3f, 0.75f), s_ink, 1, 6, 9, 0);
        m.Boulder(new(9.5f, 7, -0.25f), new(0.6f, 1, 0.6f), s_snow, 1, 5, 8, 0);
        m.Limb(new(9.8f, 8, -0.2f), new(10.4f, 7.9f, -0.2f), 0.16f, 0.03f, s_lamp, 5);
        m.Limb(new(9.6f, 6.8f, -0.6f), new(14, 9.6f, -0.6f), 0.1f, 0.05f, s_rope, 4);
        // The line ends at 0.6, and the hull node is lowered by 0.6, so it meets the ice at zero.
        m.Limb(new(14, 9.6f, -0.6f), new(14, 0.6f, -0.6f), 0.04f, 0.04f, s_pale, 4);
    }

    /// <param name="isRigged">With three masts; otherwise it has a funnel.</param>
    static SceneObject Hull(string name, float size, bool isRigged)
    {
        Colour hull = Colour.Hex("#4A3458"), dark = Colour.Hex("#382844"), brass = Colour.Hex("#E8B04A");
        var ship = Make.Template(name);
        // Lowered by 0.6 so that the ship sits in the ice and not on it.
        var body = ship.Node("hull", new(0, -0.6f, 0)).Mesh(m =>
        {
            m.Prism([new(-9.5f, 3.3f), new(-9.4f, 2.8f), new(10.3f, 2.8f), new(10.7f, 3.3f)], 0.2f, brass, -2.6f);
            if (isRigged) AddMasts(m);
            else AddFunnel(m);
            // Snow heaped from -10 to 9.8 along the near side hides where the hull meets the ice.
            for (var i = 0; i < 7; i++)
                m.Boulder(new(i * 3.3f - 10, 0, -3.2f - FacetMesh.Hash(i, 2)), new(2.3f, 1.1f, 1.4f), i % 2 == 0 ? s_snow : s_pale, i, 4, 7, 0.2f);
        }, s_frost);
        // A node of its own, found by this name, so that new paint leaves masts, brass and snow as
        // they are.
        body.Node("planks", Vector3.Zero).Mesh(m =>
        {
            m.Prism([new(-9.6f, 4), new(-8.8f, -1), new(8, -1), new(11.6f, 5)], 5, hull);
            m.Prism([new(-10.4f, 7), new(-9.6f, 3.6f), new(-4.6f, 3.6f), new(-4.6f, 6.2f)], 4.8f, dark);
            m.Prism([new(7, 4.2f), new(8, 3.2f), new(11.4f, 4.8f), new(13, 6.6f)], 3.4f, dark);
        }, s_frost);
        body.Node("windows", new(0, 0, -2.75f)).Mesh(m =>
        {
            foreach (var x in (ReadOnlySpan<float>)[-6, -3, 0, 3, 6]) m.Box(new(x, 1.7f, 0), new(0.9f, 0.8f, 0.1f), s_lamp);
            // These are set back by 0.2, because the stern is a little less deep than the hull.
            foreach (var x in (ReadOnlySpan<float>)[-8.4f, -7, -5.8f]) m.Box(new(x, 5, 0.2f), new(0.75f, 0.85f, 0.1f), s_lamp);
        }, Make.Shining);
        return ship.Scaled(size);
    }

    /// <summary>Masts and yards. Nobody has furled anything: there are no sails.</summary>
    static void AddMasts(FacetMesh m)
    {
        var wood = Colour.Hex("#6E4A58");
        m.Limb(new(12, 6, 0), new(17, 8.2f, 0), 0.26f, 0.1f, wood, 5);
        foreach (var (x, height) in (ReadOnlySpan<(float, float)>)[(-6.4f, 14), (0.4f, 17.5f), (6.4f, 13)])
        {
            m.Limb(new(x, 3, 0), new(x - 0.5f, height, 0), 0.3f, 0.16f, wood, 6);
            for (var yard = 0; yard < 2; yard++)
            {
                // The upper yard is shorter and both are slightly crooked. On the middle mast,
                // 17.5 high, they hang at 10.85 and 14.35.
                float y = height * (0.62f + 0.2f * yard), half = 3.1f - 0.8f * yard, tilt = 0.3f * (FacetMesh.Hash(x, yard) - 0.5f);
                Vector3 a = new(x - half, y - tilt, -0.4f), b = new(x + half, y + tilt, -0.4f), up = new(0, 0.26f, 0);
                m.Limb(a, b, 0.16f, 0.16f, wood, 5);
                m.Limb(a + up, b + up, 0.2f, 0.24f, s_snow, 5);
                // Five icicles at 0.1, 0.3, 0.5, 0.7 and 0.9 of the yard, which keeps them off its
                // ends. The negative height turns the cones downwards.
                for (var i = 0; i < 5; i++)
                    m.Cone(Vector3.Lerp(a, b, (i + 0.5f) / 5) - up * 0.4f, 0.09f, -0.5f - 0.5f * FacetMesh.Hash(i, x + yard), s_pale, 4);
            }
        }
    }

    static void AddFunnel(FacetMesh m)
    {
        Colour red = Colour.Hex("#C8485A"), soot = Colour.Hex("#382844");
        m.Box(new(-0.6f, 6, 0), new(6.4f, 4.2f, 3.8f), Colour.Hex("#D8C8B4"));
        // The snow starts at 8.0, just under the cabin's roof at 8.1, so the two overlap.
        m.Box(new(-0.6f, 8.3f, 0), new(7.2f, 0.6f, 4.4f), s_snow);
        m.Limb(new(4.6f, 3, 0), new(4.2f, 9.2f, 0), 1.35f, 1.2f, red, 9);
        m.Limb(new(4.2f, 9.2f, 0), new(4.1f, 10.6f, 0), 1.26f, 1.22f, soot, 9);
        m.Boulder(new(4.1f, 10.7f, 0), new(1.3f, 0.5f, 1.3f), s_snow, 3, 4, 8, 0.1f);
        m.Limb(new(-6.8f, 3, 0), new(-7, 11, 0), 0.22f, 0.14f, soot, 5);
    }

    /// <summary>
    /// The basket sits round the middle mast of AddMasts, so this crew suits only a rigged hull.
    /// </summary>
    static void AddLookout(FacetMesh m)
    {
        m.Limb(new(0.2f, 12.6f, 0), new(0.2f, 14.2f, 0), 0.9f, 1.15f, s_rope, 8);
        m.Boulder(new(0.2f, 14.9f, -0.1f), new(0.72f, 1, 0.66f), s_ink, 1, 6, 9, 0);
        m.Boulder(new(0.45f, 14.8f, -0.4f), new(0.5f, 0.8f, 0.48f), s_snow, 1, 5, 8, 0);
        m.Limb(new(0.8f, 15.3f, -0.3f), new(2.6f, 15.6f, -0.3f), 0.2f, 0.32f, s_lamp, 6);
    }

    static void AddLaundry(FacetMesh m)
    {
        m.Limb(new(-6.2f, 7.6f, -0.6f), new(0.2f, 8.4f, -0.6f), 0.06f, 0.06f, s_rope, 4);
        for (var i = 0; i < 4; i++)
        {
            // The rope climbs 0.8 over 6.4, about 0.19 for each 1.5 along, and the 0.18 per piece
            // keeps the washing level with it.
            Vector3 at = new(-5 + 1.5f * i, 6.6f + 0.18f * i, -0.6f), size = new(1.1f, 1.9f - 0.5f * (i % 2), 0.1f);
            m.Box(at, size, i % 2 == 0 ? Colour.Hex("#E4586A") : s_snow, 0.06f * (i - 1));
        }
    }

    static void AddCaptain(FacetMesh m)
    {
        m.Boulder(new(-7.6f, 8.3f, -1), new(0.85f, 1.5f, 0.8f), s_ink, 1, 7, 9, 0);
        m.Boulder(new(-7.3f, 8.1f, -1.25f), new(0.72f, 1.2f, 0.7f), s_snow, 1, 6, 9, 0);
        m.Boulder(new(-7.5f, 10, -1), new(0.62f, 0.6f, 0.6f), s_ink, 2, 6, 9, 0);
        m.Cone(new(-6.95f, 9.95f, -1), 0.16f, 0.1f, s_lamp, 5);
        m.Limb(new(-7, 9.95f, -1), new(-6.3f, 9.85f, -1), 0.16f, 0.03f, s_lamp, 5);
        m.Limb(new(-7.5f, 10.45f, -1), new(-7.5f, 10.85f, -1), 0.72f, 0.86f, s_snow, 9);
        // Eight spokes, 45 degrees apart, run past the rim to 1.4 as handles. Each pass also joins
        // its rim point to the next, and the last one closes the ring.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            var (nextSin, nextCos) = MathF.SinCos((i + 1) * MathF.PI / 4);
            Vector3 hub = new(-5.2f, 8, -1.2f), rim = hub + new Vector3(cos, sin, 0) * 1.05f;
            m.Limb(hub, hub + new Vector3(cos, sin, 0) * 1.4f, 0.08f, 0.07f, s_rope, 4);
            m.Limb(rim, hub + new Vector3(nextCos, nextSin, 0) * 1.05f, 0.1f, 0.1f, s_rope, 4);
        }
    }

    /// <summary>The sky has one colour over the plain, one over the water and one over the ridges, and takes its time changing from one to the next.</summary>
    sealed class TurnsColour : Component
    {
        const float Seconds = 4;

        /// <summary>
        /// The order must match skies: plain first, then floating and sailing together as the
        /// water, then ridges.
        /// </summary>
        static readonly string[][] s_stretches = Courses.TellingNames(Plain(), [.. Floating(), .. Sailing()], Ridges());

        /// <summary>One sky for each entry of <see cref="s_stretches"/>, with its curtains of light.</summary>
        public SceneObject[] skies = [];

        /// <summary>
        /// One slot per stretch, so skies may not hold more than three.
        /// </summary>
        readonly float[] m_strength = [1, 0, 0];
        Whereabouts m_rider;

        /// <summary>
        /// Starts over with the first sky at full strength and no fade, whatever was showing
        /// before.
        /// </summary>
        protected override void OnEnabled()
        {
            m_rider = default;
            for (var i = 0; i < skies.Length; i++) Show(i, i == 0 ? 1 : 0);
        }

        protected override void OnFrame()
        {
            // Has to come before the loop, which compares each sky with the stretch found here.
            m_rider.Follow(s_stretches);
            for (var i = 0; i < skies.Length; i++)
            {
                var wanted = i == m_rider.Stretch ? 1 : 0;
                // The old sky fades out while the new one fades in, by 0.125 in half a second.
                // Clamp ends exactly on 0 or 1, so the comparison then stops further updates.
                if (m_strength[i] != wanted) Show(i, Math.Clamp(m_strength[i] + (wanted == 1 ? Time.Delta : -Time.Delta) / Seconds, 0, 1));
            }
        }

        /// <summary>
        /// Keeps the strength for the next frame and switches off a sky that has faded to nothing.
        /// Each direct child needs a MeshRenderer with a material of its own, or this throws.
        /// </summary>
        void Show(int sky, float strength)
        {
            m_strength[sky] = strength;
            skies[sky].SetActive(strength > 0);
            for (var i = 0; i < skies[sky].ChildCount; i++) skies[sky][i].Get<MeshRenderer>()!.OwnMaterial!.Colour = Colour.White.WithAlpha(strength);
        }
    }
}
