/*
 * Builds a watchtower with a trigger between its legs, and the effect that takes its place when it
 * comes down. For the rides on its list, `DestroyTrigger` has the node `whole` as its target and
 * "Effects/tower_falls", built by `Falling`, as its effect. `DrawLookout` and `AddWatchman` serve
 * both builders at the same positions, so the fall starts from the same picture that the standing
 * tower showed. The legs are not drawn again: a burst of wooden lumps stands in for them.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A watchtower on four legs. Skiers pass between them; heavier bodies bring it down, and the watchman takes the quick way down.</summary>
static class Tower
{
    const string Kind = "tower";
    /// <summary>
    /// Height of the platform. Both builders place the lookout and the watchman from it, so they
    /// stay in line with each other when it changes.
    /// </summary>
    const float Floor = 11;

    [Asset("Course/" + Kind)]
    static SceneObject Build()
    {
        var tower = Make.Template(Kind, Layers.Trigger_Player);
        // Holds all that can be seen of the tower, so that it can be taken down as one target
        // while the triggers stay on the root.
        var whole = tower.Node("whole", Vector3.Zero).With<Upright>();
        whole.Node("legs", Vector3.Zero).Mesh(m =>
        {
            foreach (var z in (ReadOnlySpan<float>)[4.4f, -3])
            {
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    m.Limb(new(side * 5.6f, -5, z), new(side * 2.9f, Floor, z * 0.7f), 0.42f, 0.34f, z < 0 ? Wood : WoodDark, 7);
                    // A brace starts on its own leg, which is about 3.9 out at a height of 5.2,
                    // and crosses to the opposite leg just below the floor. Pieces with a negative
                    // z, at the front, get the lighter wood.
                    m.Limb(new(side * 3.9f, 5.2f, z * 0.86f), new(-side * 3.1f, Floor - 0.4f, z * 0.72f), 0.17f, 0.17f, z < 0 ? WoodLight : Wood, 5);
                }
            }

            // The ladder, for somebody with short legs.
            foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f]) m.Limb(new(4.7f + side, -3, 4.6f), new(2.2f + side, Floor, 3), 0.1f, 0.1f, WoodLight, 5);
            // Thirteen rungs, 1 apart, from -1.8 up to 10.2. The steps of 0.2 and 0.12 follow the
            // slant of the rails, so they have to change along with them.
            for (var i = 0; i < 13; i++) m.Box(new(4.6f - i * 0.2f, -1.8f + i, 4.45f - i * 0.12f), new(1, 0.14f, 0.16f), WoodLight, 0.02f * (i % 3 - 1));
        });
        DrawLookout(whole.Node("lookout", new(0, Floor, 0)));
        AddWatchman(whole.Node("watchman", new(-0.9f, Floor + 0.5f, -0.6f)), hasParachute: false)
            .Plays(new Clip("look", 3.4f, loops: true)
                .Turn("", (0, Vector3.Zero), (1.1f, new(0, 26, 0)), (1.7f, new(0, 26, 0)), (2.6f, new(0, -22, 0)), (3.4f, Vector3.Zero)));

        return tower.With<PolygonCollider>(between => (between.isTrigger, between.points) = (true, [new(-1, -3), new(2, -3), new(2, Floor), new(-1, Floor)]))
            .With<DestroyTrigger>(fall =>
            {
                (fall.category, fall.target, fall.destroyEffectPrefab) = (Kind, whole, AssetStore.Load<SceneObject>("Effects/tower_falls"));
                // The names are gathered when the tower is built. A ride is listed if it is large
                // or has `TopplesTowers`.
                fall.allowedPlayerCategories = [.. Traits.NamesWhere(static ride => ride.IsLarge || ride.TopplesTowers)];
            })
            .With<ThreatDestroyable>(taken => (taken.target, taken.allowTornadoShake, taken.allowLavaBurn, taken.despawnEffect) =
                (whole, true, true, AssetStore.Load<SceneObject>("Effects/splinters")));
    }

    static SceneObject DrawLookout(SceneObject lookout) => lookout.Mesh(m =>
    {
        m.Box(new(0, 0, 0.3f), new(7.4f, 0.5f, 6.6f), WoodDark);
        // Seven planks of 0.94, placed 1.1 apart, leave gaps of 0.16. Height, colour and lean vary
        // with the index for a rough look.
        for (var i = 0; i < 7; i++)
            m.Box(new(-3.3f + i * 1.1f, 1, -2.9f), new(0.94f, 1.7f + 0.12f * (i % 2), 0.22f), i % 2 == 0 ? Wood : WoodLight, 0.03f * (i % 3 - 1));
        foreach (var x in (ReadOnlySpan<float>)[-3.3f, 3.3f])
            foreach (var z in (ReadOnlySpan<float>)[-2.7f, 3.2f]) m.Box(new(x, 2.7f, z), new(0.4f, 5, 0.4f), WoodDark);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Prism([new(0, 7.9f), new(side * 4.8f, 5), new(side * 4.8f, 4.6f), new(0, 7.4f)], 8, Coat, 0.3f);
            // The snow lies on the roof's upper edge and is 8.4 deep against 8, so it juts out by
            // 0.2 at either end.
            m.Prism([new(0, 8.5f), new(side * 4.6f, 5.7f), new(side * 4.7f, 5.05f), new(0, 7.9f)], 8.4f, Snow, 0.3f);
            m.Limb(new(0, 8.2f, -3.9f), new(side * 4.7f, 5.35f, -3.9f), 0.4f, 0.36f, Snow, 8);
        }
        m.Limb(new(0, 8.2f, 0), new(0, 11, 0), 0.1f, 0.08f, Cream, 5);
        m.Triangle(new(0, 10.9f, 0), new(0, 9.7f, 0), new(-2.1f, 10.2f, 0), Sun, -Vector3.UnitZ);
    });

    static SceneObject AddWatchman(SceneObject man, bool hasParachute) => man.Mesh(m =>
    {
        // A marmot with a spyglass.
        m.Boulder(new(0, 0.9f, 0), new(0.8f, 1.1f, 0.7f), Trousers, 2, 6, 9, 0.03f);
        m.Boulder(new(0, 2.3f, 0), new(0.74f, 0.7f, 0.66f), Hide, 5, 6, 9, 0.03f);
        m.Boulder(new(0.1f, 2.85f, 0), new(0.78f, 0.36f, 0.7f), Coat, 3, 5, 9, 0);
        m.Boulder(new(0.4f, 2.15f, -0.4f), new(0.4f, 0.3f, 0.34f), Cream, 1, 5, 7, 0);
        m.Limb(new(0.5f, 2.45f, -0.5f), new(1.9f, 2.6f, -0.6f), 0.13f, 0.22f, Sun, 7);
        m.Limb(new(0.3f, 1.4f, -0.5f), new(1.2f, 2.35f, -0.6f), 0.18f, 0.14f, Hide, 6);
        // The standing watchman ends here; the one in `Falling` goes on to get his canopy and
        // lines.
        if (!hasParachute) return;
        for (var i = 0; i < 8; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / 8);
            // The far edge of one panel is the near edge of the next, and at i = 7 it comes round
            // to the full circle, which closes the canopy.
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / 8);
            Vector3 top = new(0, 7.6f, 0), a = new(2.6f * cosA, 5.9f, 2.6f * sinA), b = new(2.6f * cosB, 5.9f, 2.6f * sinB);
            // The last argument points up and outwards from the panel, for i = 0 about (4.4, 14.8,
            // 1.8), to tell which side faces out.
            m.Triangle(top, a, b, i % 2 == 0 ? Coat : Cream, a + b + new Vector3(0, 3, 0));
            m.Limb(a, new(0, 2, 0), 0.04f, 0.04f, Cream, 4);
        }
    });

    /// <summary>The tower as it falls. The roof comes down in one piece. So does the watchman, later.</summary>
    [Asset("Effects/tower_falls")]
    static SceneObject Falling()
    {
        var fall = Make.Template("tower_falls").With<ParticleSystem>(p =>
        {
            p.shape = ParticleShape.Lump;
            // All 40 lumps burst out at once, from a box about the size of the tower, and the
            // longest last as long as the clip below.
            p.rate = 0; p.burst = p.maxParticles = 40; p.duration = 0.1f; p.lifetime = (1, 3.4f);
            p.size = (0.4f, 1.5f); p.scale = (1, 1, 0); p.spread = 80; p.speed = (6, 26); p.gravity = 34; p.spin = 420;
            p.box = new(8, Floor, 6); (p.startColour, p.endColour) = (WoodLight, WoodDark);
        }).Sounds("collapse", isPlaced: true);
        DrawLookout(fall.Node("lookout", new(0, Floor, 0)));
        AddWatchman(fall.Node("watchman", new(-0.9f, Floor + 0.5f, -0.6f)), hasParachute: true);
        // An `Ease` holds for the tracks that follow it: the lookout drops faster and faster and
        // is gone by 1.1, while the watchman is thrown up by 7, opens to full height by 0.35 and
        // drifts down, rocking, until he shrinks away from 3.2 to 3.4. The tracks find both by
        // their node names.
        return fall.Plays(new Clip("fall", 3.4f)
            .Ease(EaseKind.QuadIn).Move("lookout", (0, Vector3.Zero), (0.8f, new(12, -15, 0)), (1.1f, new(17, -26, 0)))
                .Turn("lookout", (0, 0), (0.8f, -105), (1.1f, -150))
            .Scale("lookout", (0, Vector3.One), (0.9f, Vector3.One), (1.1f, Vector3.Zero))
            .Ease(EaseKind.SineInOut).Move("watchman", (0, Vector3.Zero), (0.5f, new(5, 7, -2)), (1.6f, new(20, 2, -4)), (3.4f, new(44, -24, -5)))
            .Turn("watchman", (0, 0), (0.6f, 16), (1.3f, -14), (2, 14), (2.7f, -12), (3.4f, 10))
                .Scale("watchman", (0, new(1, 0.6f, 1)), (0.35f, Vector3.One), (3.2f, Vector3.One), (3.4f, Vector3.Zero)));
    }
}
