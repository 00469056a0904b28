/*
 * Makes the flying camera that brings a trick shot, the chain that places it above the course, and
 * the stunt that goes with it. Build makes the template, with a trigger on the root and the
 * animated model below it. Alone loads that template by its asset path and spawns it, so the path
 * must stay the same in both, as must the category "trickshot".
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>An old camera that flutters above the course and waits for somebody who can do tricks.</summary>
static class WingedCamera
{
    static readonly Colour s_leather = Colour.Hex("#4A4FA0"), s_leatherDark = Colour.Hex("#343880"), s_brass = Colour.Hex("#FFC64A"),
        s_glass = Colour.Hex("#A9EAF7"), s_feather = Colour.Hex("#FFFBF2"), s_featherShade = Colour.Hex("#C9D2F6");

    [Asset("Course/winged_camera")]
    static SceneObject Build()
    {
        // The trigger sits on the root, so it stays still while the body bobs. Its radius of 2.4
        // goes well beyond the case, but not as far as the wing tips.
        var camera = Make.Template("winged_camera", Layers.Trigger_Player).Circle(2.4f, isTrigger: true);
        camera.With<Collectable_TrickShot>(taken => (taken.category, taken.affectedByMagnet, taken.collectEffect) =
            ("trickshot", false, AssetStore.Load<SceneObject>("Effects/token_glitter")));

        // The camera looks out of the screen, but is turned a little towards the rider who is coming.
        var body = camera.Node("body", Vector3.Zero);
        body.LocalEulerAngles = new Vector3(8, 24, -6);
        body.Mesh(m =>
        {
            m.Box(Vector3.Zero, new(2.5f, 1.6f, 1), s_leather);
            // The bands are 0.06 larger than the case, so their faces stand out from it instead of
            // lying in the same plane.
            m.Box(new(0, 0.72f, 0), new(2.56f, 0.26f, 1.06f), s_brass);
            m.Box(new(0, -0.78f, 0), new(2.56f, 0.16f, 1.06f), s_leatherDark);
            m.Box(new(0, 1.02f, 0), new(0.95f, 0.42f, 0.7f), s_leatherDark);
            m.Box(new(0.92f, 0.95f, 0), new(0.34f, 0.22f, 0.34f), Palette.Coat);
            // The front is towards negative z. The barrel starts inside the case, whose face is at
            // -0.5, and the glass starts inside the barrel, so no gaps show.
            m.Limb(new(0, -0.08f, -0.4f), new(0, -0.08f, -1), 0.66f, 0.6f, s_brass, 12);
            m.Limb(new(0, -0.08f, -0.95f), new(0, -0.08f, -1.08f), 0.46f, 0.4f, s_glass, 12);
            m.Boulder(new(-0.14f, 0.08f, -1.1f), new(0.13f, 0.13f, 0.05f), Colour.White, 1, 4, 6, 0);
        }, Make.Shining);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wing = body.Node(side < 0 ? "wing_l" : "wing_r", new(1.2f * side, 0.35f, 0.15f));
            wing.Mesh(m =>
            {
                for (var i = 0; i < 4; i++)
                {
                    // Four feathers, each 0.5 shorter and 0.42 lower than the last: they reach
                    // 2.5, 2, 1.5 and 1. Multiplying x by side mirrors them for the other wing.
                    var (reach, drop) = (2.5f - i * 0.5f, -i * 0.42f);
                    m.Prism([new(0, 0.2f - i * 0.12f), new(side * reach * 0.62f, 0.62f + drop), new(side * reach, 0.42f + drop),
                        new(side * reach * 0.72f, 0.08f + drop), new(0, -0.16f - i * 0.12f)],
                        0.12f, Colour.Lerp(s_feather, s_featherShade, i / 3f), i * 0.07f);
                }
            }, Make.Shining);
        }
        // The names must match the wing nodes, and the empty one means the body itself. Opposite
        // angles keep the wings mirrored, and equal first and last keys let the loop run without a
        // jump.
        body.Plays(new Clip("fly", 0.5f, loops: true).Ease(EaseKind.SineInOut)
            .Turn("wing_l", (0, -34), (0.25f, 26), (0.5f, -34)).Turn("wing_r", (0, 34), (0.25f, -26), (0.5f, 34))
                .Move("", (0, Vector3.Zero), (0.25f, new(0, -0.3f, 0)), (0.5f, Vector3.Zero)));
        return camera;
    }

    /// <summary>Puts cameras above the course, one at a time.</summary>
    [Asset("Chains/winged_camera")]
    static SceneObject Alone()
    {
        var chain = SceneObject.NewTemplate("winged_camera").Add<CollectableChain_Line>();
        (chain.collectablePrefab, chain.chainCategory, chain.lineCount, chain.height, chain.radius) =
            (AssetStore.Load<Collectable>("Course/winged_camera"), "trickshot", 1, 5.5f, 2.5f);

        // Catching the camera brings a photo, not flames.
        chain.chainSettings.chainIgnitionLevel = FlamePowerup.Level.None;
        var spawning = chain.spawnSettings;
        (spawning.minSeparation, spawning.maxSeparation, spawning.minDistanceToCeiling) = (900, 1800, 9);

        // After a catch, the next camera is further away, as players who have just had their picture taken want to ride.
        spawning.collectSeparationMultiplier = 2.5f;
        (spawning.maxInitialHeightAboveGround, spawning.maxDistanceAfterLaunch, spawning.minClearDistanceAfterSpawn) = (0.5f, 3, 60);
        return chain.Object;
    }

    [Asset("Stunts/TrickShot", Order = 16)]
    static Stunt_TrickShot Stunt()
    {
        var stunt = SceneObject.NewTemplate(nameof(Stunt_TrickShot)).Add<Stunt_TrickShot>();
        // A key from the table in PhotoTexts, not the text itself.
        stunt.description = "STUNT_TRICK_SHOT";
        return stunt;
    }
}
