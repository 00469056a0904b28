/*
 * Builds six kinds of bird as assets from one shared body, together with the feathers and the
 * flutter of a rope bird's take-off. Each bird's asset method hands a plumage to Body, which makes
 * the nodes, the meshes and the clips and passes the clip player back through its out parameter.
 * OnRope then adds RopeNPCBird, whereas Pigeon adds AmbientPigeon, and both look up their clips by
 * the names given in Body. Pigeons gets one pigeon per place from the asset store and sets it on a
 * house. Nodes, clips and assets are tied together by plain strings, so a new name has to be
 * carried through to every use.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Birds that fly off when somebody comes. On ropes, their kind depends on the place; on roofs there are pigeons, which only go up for a moment.
/// </summary>
static class SmallBirds
{
    /// <summary>
    /// Size multiplies the whole figure but not its collider. Neck raises the head, and at 0 no
    /// neck is drawn. Bill is added to 0.3 to place the tip of the beak, so the default 0.25 puts
    /// it at 0.55 from the head's origin and the longbill's 0.7 at 1.
    /// </summary>
    readonly record struct Plumage(Colour Back, Colour Breast, Colour Wing, Colour Beak, float Size = 1, float Neck = 0, float Bill = 0.25f);

    static readonly Plumage s_robin = new(Colour.Hex("#6A5A78"), Colour.Hex("#FF7A42"), Colour.Hex("#4E4468"), Palette.Amber);
    static readonly Plumage s_longbill = new(Colour.Hex("#8C6BA8"), Colour.Hex("#F4C77A"), Colour.Hex("#5E8E86"), Colour.Hex("#F0A05A"), 1.25f, 0.2f, 0.7f);
    static readonly Plumage s_vulture = new(Colour.Hex("#4A3A4E"), Colour.Hex("#6A5262"), Colour.Hex("#35293E"), Colour.Hex("#FFC98A"), 1.5f, 0.35f);
    static readonly Plumage s_raven = new(Colour.Hex("#2C2448"), Colour.Hex("#3A3060"), Colour.Hex("#1E1836"), Colour.Hex("#FF9A2E"), 1.2f, 0, 0.32f);
    static readonly Plumage s_gull = new(Colour.Hex("#B9CBE0"), Colour.Hex("#FBFDFF"), Colour.Hex("#8CA3C4"), Colour.Hex("#FFB02E"), 1.2f, 0.05f, 0.34f);
    static readonly Plumage s_pigeon = new(Colour.Hex("#8A90B4"), Colour.Hex("#A58CB8"), Colour.Hex("#6C7298"), Palette.Amber, 1.1f);

    [Asset("Creatures/robin")]
    static SceneObject Robin() => OnRope("robin", s_robin);

    [Asset("Creatures/longbill")]
    static SceneObject Longbill() => OnRope("longbill", s_longbill);

    [Asset("Creatures/vulture")]
    static SceneObject Vulture() => OnRope("vulture", s_vulture);

    [Asset("Creatures/raven")]
    static SceneObject Raven() => OnRope("raven", s_raven);

    [Asset("Creatures/gull")]
    static SceneObject Gull() => OnRope("gull", s_gull);

    /// <summary>A pigeon, which never leaves its roof for long.</summary>
    [Asset("Creatures/pigeon")]
    static SceneObject Pigeon() => Body("pigeon", s_pigeon, out var clips).With<AmbientPigeon>(pigeon =>
    {
        (pigeon.anim, pigeon.idleDelay, pigeon.flinchChance) = (clips, new FloatRange(0.6f, 3), 0.9f);
        (pigeon.idleClips, pigeon.flinchClips) = ([clips.Find("peck")!, clips.Find("look")!], [clips.Find("scare")!]);

        // Wide enough that riders who pass below the roof scare the pigeon, too. They are loud enough.
        pigeon.Object.Get<CircleCollider>()!.radius = 17;
    });

    /// <summary>Puts pigeons on a roof, some of them with their backs to whoever comes.</summary>
    /// <param name="height">Height of the roof at x.</param>
    public static SceneObject Pigeons(this SceneObject house, Func<float, float> height, params float[] places)
    {
        // Even and odd places alternate. Even ones get z = -1.2 and odd ones z = 1, while the turn
        // about y runs -20, 167, 14, 201 degrees for the first four, so neighbours face roughly
        // opposite ways and no two of these stand quite alike.
        for (var i = 0; i < places.Length; i++)
        {
            var pigeon = AssetStore.MakeAnother<SceneObject>("Creatures/pigeon")!;
            // The pose set next is local to the house, so the parent has to be in place first. The
            // heights that the caller's function returns are therefore measured from the house's
            // own origin.
            pigeon.SetParent(house, keepWorldPose: false);
            (pigeon.LocalPosition, pigeon.LocalRotation) =
                (new(places[i], height(places[i]), i % 2 * 2.2f - 1.2f), Rotations.FromEuler(0, i % 2 * 170 + i * 17 - 20, 0));
        }
        return house;
    }

    /// <summary>
    /// The node to rotate is "turn", which Body puts directly below the figure. No clip has keys
    /// for it, so the direction the bird faces and the movement of the clips do not overwrite each
    /// other.
    /// </summary>
    static SceneObject OnRope(string name, Plumage plumage) => Body(name, plumage, out var clips).With<RopeNPCBird>(bird =>
    {
        (bird.anim, bird.rotateNode, bird.npcRadius) = (clips, clips.Object[0], 0.4f);
        (bird.idleClips, bird.takeOffClip, bird.flyClip) = ([clips.Find("peck")!, clips.Find("look")!], clips.Find("take_off"), clips.Find("fly"));
        (bird.flyAngle, bird.flySpeed, bird.flyZVel) = (new FloatRange(25, 75), new FloatRange(22, 34), new FloatRange(4, 16));
        // This effect is the asset at the end of this class, and it brings the "flutter" sound
        // with it.
        bird.takeOffEffect = AssetStore.Load<SceneObject>("Effects/small_feathers");
    });

    /// <summary>
    /// The nodes are nested as bird, "figure", "turn", "all", and the head and both wings hang
    /// below "all". A clip that tilts or moves "all" thus carries the entire bird along, while
    /// "head" and the wings can still turn by themselves.
    /// </summary>
    static SceneObject Body(string name, Plumage plumage, out ClipPlayer clips)
    {
        // The trigger sits on the root, above the scaled figure, so its radius is the same for a
        // robin and a vulture.
        var bird = Make.Template(name, Layers.Trigger_Player).Circle(1, isTrigger: true, at: new Vector2(0, 0.6f));
        var figure = bird.Node("figure", Vector3.Zero);
        figure.LocalScale = new Vector3(1.1f * plumage.Size);
        // The height of 0.62 equals the length of the legs below this node, whose ends are at y =
        // -0.62. The feet thus stand at the root's origin, and whoever places a bird gives the
        // height of the ground below it. Change both numbers together.
        var all = figure.Node("turn", Vector3.Zero).Node("all", new(0, 0.62f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.5f, 0.42f, 0.4f), plumage.Back, 1, 7, 10, 0.02f);
            m.Boulder(new(0.16f, -0.06f, 0), new(0.42f, 0.38f, 0.38f), plumage.Breast, 2, 7, 10, 0.02f);
            m.Limb(new(-0.4f, 0.02f, 0), new(-0.95f, -0.06f, 0), 0.16f, 0.1f, plumage.Wing, 5, depth: 1.4f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Limb(new(0.05f, -0.36f, side * 0.13f), new(0.08f, -0.62f, side * 0.13f), 0.04f, 0.04f, plumage.Beak, 4);
        });
        all.Node("head", new(0.34f, 0.26f + plumage.Neck, 0)).Mesh(m =>
        {
            // The neck starts at -Neck - 0.1 because the head node has itself been raised by Neck.
            // Both cancel out, so the lower end stays at y = 0.16 in the body whatever the length:
            // for the vulture, 0.61 - 0.45.
            if (plumage.Neck > 0) m.Limb(new(-0.12f, -plumage.Neck - 0.1f, 0), Vector3.Zero, 0.2f, 0.16f, plumage.Breast, 7);
            m.Boulder(new(0.05f, 0.08f, 0), new(0.3f, 0.28f, 0.28f), plumage.Back, 3, 6, 9, 0);
            m.Limb(new(0.26f, 0.06f, 0), new(0.3f + plumage.Bill, 0, 0), 0.09f, 0.01f, plumage.Beak, 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(0.2f, 0.15f, side * 0.2f), new(0.07f, 0.08f, 0.06f), Palette.Dark, 1, 5, 7, 0);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            all.Node(side < 0 ? "wing_l" : "wing_r", new(0.12f, 0.14f, side * 0.3f)).Mesh(m =>
            {
                // Without a turn, a wing is spread flat and sideways, as its four corners are all
                // at y = 0. The folded pose exists only in the clips.
                Vector3 root = new(0.2f, 0, 0), back = new(-0.28f, 0, 0), elbow = new(0.12f, 0, side * 0.6f), tip = new(-0.4f, 0, side * 1.15f);
                // Two sheets lie 0.03 apart with opposite normals, one for the view from above and
                // one for the view from below.
                foreach (var up in (ReadOnlySpan<float>)[0.015f, -0.015f])
                    m.Quad(root + new Vector3(0, up, 0), elbow + new Vector3(0, up, 0), tip + new Vector3(0, up, 0), back + new Vector3(0, up, 0), plumage.Wing,
                        new Vector3(0, up, 0));
            });

        // Folded, the wings lie flat against the bird's sides, with their tips towards the tail.
        Vector3 left = new(0, 78, 90), right = new(0, -78, 90);
        // One full wingbeat of "fly", in which the wings are down at half time.
        const float beat = 0.5f;
        clips = figure.With<ClipPlayer>(player =>
        {
            // The bird starts with a clip that folds the wings, as they would otherwise stand
            // spread.
            player.playOnEnable = "look";
            // "look" and "peck" hold the wings folded throughout, and "take_off" starts from that
            // same pose, so it can follow either without a jump. "fly" has equal first and last
            // keys, which hides the seam of its loop. The wings lie on opposite sides of the body,
            // so they need opposite signs about x to beat together.
            player.clips =
            [
                new Clip("look", 1.1f).Turn("wing_l", left.X, left.Y, left.Z).Turn("wing_r", right.X, right.Y, right.Z)
                    .Turn("head", (0, Vector3.Zero), (0.1f, new(0, 55, 0)), (0.6f, new(0, 55, 10)), (0.7f, new(0, -30, 0)), (1.1f, Vector3.Zero)),
                new Clip("peck", 0.8f).Turn("wing_l", left.X, left.Y, left.Z).Turn("wing_r", right.X, right.Y, right.Z)
                    .Turn("all", (0, 0), (0.15f, -38), (0.25f, -24), (0.4f, -40), (0.8f, 0)),
                Scare(left, right),
                new Clip("take_off", 0.5f).Turn("all", (0, 0), (0.12f, -20), (0.3f, 30), (0.5f, 14))
                    .Turn("wing_l", (0, left), (0.15f, new(50, 0, 0)), (0.3f, new(-50, 0, 0)), (0.5f, new(40, 0, 0)))
                    .Turn("wing_r", (0, right), (0.15f, new(-50, 0, 0)), (0.3f, new(50, 0, 0)), (0.5f, new(-40, 0, 0))),
                new Clip("fly", beat, loops: true).Turn("all", 10).Turn("wing_l", (0, new(44, 0, 0)), (beat / 2, new(-40, 0, 0)), (beat, new(44, 0, 0)))
                    .Turn("wing_r", (0, new(-44, 0, 0)), (beat / 2, new(40, 0, 0)), (beat, new(-44, 0, 0))),
            ];
        }).Get<ClipPlayer>()!;
        return bird;
    }

    /// <summary>A scared pigeon: up and away from the roof, and down again to the very same place.</summary>
    static Clip Scare(Vector3 left, Vector3 right)
    {
        const float beat = 0.12f, length = 2.4f;
        const int beats = 16;
        // There are beats + 1 keys for the beating, plus a folded pose at either end, which makes
        // 19 for 16 beats.
        var (leftKeys, rightKeys) = (new (float, Vector3)[beats + 3], new (float, Vector3)[beats + 3]);
        // The beats run from 0.06 to 0.06 + 16 * 0.12 = 1.98, which leaves 0.42 for folding the
        // wings before the clip ends at 2.4. With more or slower beats, that last key must still
        // come after all the others.
        for (var i = 0; i <= beats; i++)
        {
            var up = i % 2 == 0 ? 52 : -46;
            (leftKeys[i + 1], rightKeys[i + 1]) = ((0.06f + i * beat, new(up, 0, 0)), (0.06f + i * beat, new(-up, 0, 0)));
        }
        (leftKeys[0], rightKeys[0], leftKeys[^1], rightKeys[^1]) = ((0, left), (0, right), (length, left), (length, right));
        // The wings, the position and the tilt all end as they began, so an idle clip can take
        // over without a jolt.
        return new Clip("scare", length).Turn("wing_l", leftKeys).Turn("wing_r", rightKeys)
            .Move("all", (0, Vector3.Zero), (0.14f, new(-0.2f, 0.9f, 0)), (0.7f, new(-2.4f, 4.4f, -0.8f)), (1.3f, new(0.4f, 5, -0.4f)),
                (2.1f, new(0.3f, 0.7f, 0)), (length, Vector3.Zero))
            .Turn("all", (0, 0), (0.2f, 34), (1.2f, 4), (1.9f, 22), (length, 0));
    }

    [Asset("Effects/small_feathers")]
    static SceneObject Feathers() => Make.Template("small_feathers").With<ParticleSystem>(p =>
    {
        // Nothing flows continuously, as the rate is 0. The five feathers come as one burst, and
        // the limit has to be at least as high as the burst.
        p.rate = 0; p.burst = p.maxParticles = 5; p.duration = 0.1f; p.lifetime = (0.7f, 1.3f);
        p.size = (0.12f, 0.24f); p.scale = (1, 1, 0); p.spread = 70; p.speed = (2, 5); p.gravity = 4;
        (p.startColour, p.endColour) = (Palette.FreshSnow, Colour.Hex("#D8D2EC"));
    }).Sounds("flutter");

    [Asset("Sounds/flutter")]
    static Sound Flutter() => Track.Cook("flutter", 0.5f, -23, t =>
    {
        // Six bursts of noise start 0.07 apart, the last at 0.35, and their strength falls from
        // 0.5 to 0.2. It would drop below zero from the tenth burst on.
        for (var i = 0; i < 6; i++) t.Noise(i * 0.07f, 0.06f, 700, 1500, 0.5f - 0.06f * i, 0.4f, 0.01f, 4);
    });
}
