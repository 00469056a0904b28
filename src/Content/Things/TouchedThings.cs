/*
 * Builds four course objects that answer a player's touch, with the effects, stunt scores, texts
 * and sounds that go with them. Each builder makes a template on the player trigger layer, adds
 * its meshes and puts a trigger collider with its trigger components on the root or on a node
 * below it. The trigger's `effectCategory` leads to the score: it holds the same constant as the
 * `category` of a descriptor under "Stunts/", whose `description` is in turn a key in the table of
 * `Words`. Effects and sounds are joined by asset name, so such a name has to change at both ends.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Things that react to a touch: an owl, a signpost, a string of lanterns, and the boards in front of a mine.</summary>
static class TouchedThings
{
    /// <summary>
    /// These serve as asset path, template name and stunt category at once, so a change here moves
    /// all three together.
    /// </summary>
    const string Owl = "owl", Sign = "spin_sign", Lanterns = "lanterns", Gate = "gate";

    static readonly Colour s_bark = Colour.Hex("#4A3F6C"), s_barkLight = Colour.Hex("#6C5E92"), s_feathers = Colour.Hex("#A88CC8"),
        s_belly = Colour.Hex("#E4D4F0"), s_eye = Colour.Hex("#FFD84A");

    // ---- the owl ----

    /// <summary>An owl on a branch that hangs so low that a small hop brushes it.</summary>
    [Asset("Course/" + Owl)]
    static SceneObject OnBranch()
    {
        // Height of the branch. The owl, the side twigs and the touch circle are placed from it
        // and move along when it changes; the trunk does not.
        const float branch = 7.4f;
        var tree = Make.Template(Owl, Layers.Trigger_Player).SweptAway("Effects/splinters");
        var wood = tree.Node("tree", new(0, 0, 3.6f)).With<Upright>().Mesh(m =>
        {
            // The trunk starts at -5, well below the origin. A piece that carries on from another
            // begins slightly inside it, at 4.8 after an end at 5, so that no gap shows at the
            // bend.
            m.Limb(new(-5, -5, 0), new(-4.4f, 5, 0.2f), 1, 0.7f, s_bark, 8);
            m.Limb(new(-4.4f, 4.8f, 0.2f), new(-5.4f, 11, 0.4f), 0.7f, 0.34f, s_bark, 7);
            m.Limb(new(-5.4f, 10.8f, 0.4f), new(-3.6f, 15, 0.6f), 0.34f, 0.06f, s_barkLight, 6);
            m.Limb(new(-5.2f, 9, 0.4f), new(-8.4f, 13, 0), 0.3f, 0.05f, s_bark, 5);
            m.Limb(new(-4.7f, 6.4f, 0.2f), new(-1.6f, branch - 0.1f, -2.4f), 0.44f, 0.32f, s_barkLight, 7);
            m.Limb(new(-1.7f, branch - 0.1f, -2.4f), new(2.6f, branch + 0.1f, -2.6f), 0.32f, 0.16f, s_barkLight, 6);
            m.Limb(new(2.5f, branch + 0.1f, -2.6f), new(4.4f, branch + 1.6f, -2.2f), 0.16f, 0.03f, s_barkLight, 5);
            m.Limb(new(1.2f, branch, -2.5f), new(2.2f, branch - 1.3f, -2.7f), 0.1f, 0.02f, s_barkLight, 5);
        });

        // The `ClipPlayer` sits on this node, and the clips address `body`, `head` and `eyes` by
        // the names given here.
        var owl = wood.Node("owl", new(0.2f, branch + 0.2f, -2.6f));
        owl.Node("body", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(new(0, 1, 0), new(1, 1.3f, 0.85f), s_feathers, 3, 7, 10, 0.03f);
            m.Boulder(new(0, 0.9f, -0.34f), new(0.68f, 1, 0.62f), s_belly, 5, 6, 9, 0.03f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(side * 0.95f, 0.95f, 0.05f), new(0.28f, 1, 0.6f), s_bark, 2, 5, 8, 0.05f);
                m.Boulder(new(side * 0.36f, -0.14f, -0.5f), new(0.24f, 0.16f, 0.26f), Amber, 1, 4, 6, 0);
            }
        });
        var head = owl.Node("head", new(0, 2.2f, 0)).Mesh(m =>
        {
            m.Boulder(new(0, 0.3f, 0), new(1.05f, 0.86f, 0.85f), s_feathers, 6, 7, 10, 0.03f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Cone(new(side * 0.66f, 0.74f, 0), 0.28f, 0.75f, s_bark, 5);
                m.Boulder(new(side * 0.43f, 0.32f, -0.62f), new(0.46f, 0.46f, 0.24f), s_belly, 1, 5, 9, 0);
                m.Limb(new(side * 0.16f, 0.26f, -0.87f), new(side * 0.7f, 0.26f, -0.8f), 0.06f, 0.06f, s_bark, 5);
            }
            m.Limb(new(0, 0.2f, -0.8f), new(0, -0.16f, -0.98f), 0.15f, 0.02f, Amber, 5);
        });
        // As a node under the head, the eyes turn with it. The clips shut them by scaling them to
        // zero, which takes the `shine` below them away too.
        var eyes = head.Node("eyes", new(0, 0.32f, -0.86f)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-0.43f, 0.43f])
            {
                m.Boulder(new(side, 0, 0), new(0.42f, 0.42f, 0.1f), s_eye, 1, 5, 10, 0);
                m.Boulder(new(side, 0, -0.09f), new(0.15f, 0.2f, 0.06f), Dark, 1, 5, 8, 0);
            }
        }, Make.Shining);
        eyes.Node("shine", new(0, 0, -0.05f)).Mesh(m =>
            { foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f]) Halo.Draw(m, new(side, 0, 0), 1.5f, s_eye); }, Halo.Light);

        // Breathing: the body is 1.05 wide and 0.96 high at 1.3 and back to full size at 2.6.
        // First and last key agree, so the loop runs without a jump.
        Clip sleep = new Clip("sleep", 2.6f, loops: true).Scale("eyes", (0, Vector3.Zero))
            .Scale("body", (0, Vector3.One), (1.3f, new(1.05f, 0.96f, 1)), (2.6f, Vector3.One)).Turn("head", 0, 0, -9);
        // Starts with the eyes at zero, as `sleep` leaves them, and opens them within 0.3. BackOut
        // overshoots before it settles, so they spring a little too wide at first.
        Clip wake = new Clip("wake", 1).Ease(EaseKind.BackOut).Scale("eyes", (0, Vector3.Zero), (0.3f, Vector3.One))
            .Scale("body", (0, new(0.9f, 1.16f, 1)), (0.6f, Vector3.One));
        owl.With<ClipPlayer>(anim => anim.clips = [sleep, wake]).With<ModelLookNode>(look =>
        {
            // The owl can look nearly all the way round.
            look.LookStrengthOffset = 2;
            look.segments = [new() { transform = head, baseWorldRotation = new(0, -90, 0), yawConstraint = new(-165, 165), pitchConstraint = new(-50, 50) }];
        }).With<Stare>();
        // The z of -3.6 cancels the tree's 3.6. Centred at a height of 6.8 with a radius of 2, the
        // circle reaches down to 4.8, well below the branch. `owl.Get` fetches components that
        // were added just above, so this step has to follow them.
        wood.Node("touch", new(0.4f, branch - 0.6f, -3.6f)).Circle(2, isTrigger: true).Sounds("owl", isPlaced: true, playsAtOnce: false).With<Startled>()
            .With<OwlTrigger>(trigger =>
        {
            (trigger.effectCategory, trigger.effectPrefab) = (Owl, AssetStore.Load<SceneObject>("Effects/owl_feathers"));
            (trigger.anim, trigger.sleepAnimClip, trigger.wakeAnimClip) = (owl.Get<ClipPlayer>(), sleep, wake);
            (trigger.modelLookNode, trigger.headNode) = (owl.Get<ModelLookNode>(), head);
        });
        return tree;
    }

    /// <summary>Once the owl is awake, makes it follow the player with its eyes, whatever other figures look at.</summary>
    sealed class Stare : Component
    {
        /// <summary>
        /// Found on the same object in `OnCreated`. `OnFrame` uses it without a check, so `Stare`
        /// needs a `ModelLookNode` beside it.
        /// </summary>
        ModelLookNode? m_head;

        protected override void OnCreated() => m_head = Object.Get<ModelLookNode>();

        protected override void OnFrame()
        {
            // Nothing here asks whether the owl is awake: the position is passed on during sleep
            // as well. Without a player, the frame is skipped.
            if (Player.Instance is { } player) m_head!.OnModelLookAtUpdated(player.Object.Position, snap: false);
        }
    }

    [Asset("Effects/owl_feathers")]
    static SceneObject Feathers() => Make.Template("owl_feathers").With<ParticleSystem>(p =>
    {
        // A rate of 0 with a burst of 9 lets the feathers out at once and none later.
        // `maxParticles` has the same value, so the whole burst fits.
        p.rate = 0; p.burst = p.maxParticles = 9; p.duration = 0.1f; p.lifetime = (0.8f, 1.7f);
        p.size = (0.3f, 0.6f); p.scale = (1, 1, 0); p.spread = 90; p.speed = (2, 7); p.gravity = 3; p.spin = 200;
        p.box = new(2, 1, 1); (p.startColour, p.endColour) = (s_belly, s_feathers);
    });

    // ---- the signpost ----

    /// <summary>Three ways, and all of them lead down.</summary>
    [Asset("Course/" + Sign)]
    static SceneObject Signpost()
    {
        var post = Make.Template(Sign, Layers.Trigger_Player).SweptAway("Effects/splinters");
        var upright = post.Node("post", new(0, 0, 1.6f)).With<Upright>().Mesh(m =>
        {
            m.Limb(new(0.1f, -3, 0), new(0, 8.6f, 0), 0.34f, 0.26f, WoodDark, 7);
            m.Boulder(new(0, 8.7f, 0), new(0.5f, 0.32f, 0.5f), Snow, 2, 5, 8, 0.05f);
        });
        // The circle is centred at 5.2, the height of this node, and spans 0.6 to 9.8, so it takes
        // in all three boards and most of the post above the origin.
        upright.Node("boards", new(0, 5.2f, 0)).Mesh(m =>
        {
            AddBoard(m, 1.9f, 1, WoodLight, 0.05f);
            AddBoard(m, 0.4f, -1, Coat, -0.04f);
            AddBoard(m, -1.1f, 1, Sun, 0.02f);
        }).Circle(4.6f, isTrigger: true).Sounds("whirl", isPlaced: true, playsAtOnce: false).With<Startled>()
            .With<SpinEffectTrigger>(spin => (spin.effectCategory, spin.effectPrefab) = (Sign, AssetStore.Load<SceneObject>("Effects/snow_puff")));
        return post;

        // `way` has to be 1 or -1: it mirrors the outline, whose tip lies at 2.9 times `way`, and
        // sets the number of dots. Boards are 1.24 high and placed 1.5 apart, which leaves 0.26
        // between them for the strip of snow.
        static void AddBoard(FacetMesh m, float height, int way, Colour colour, float lean)
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Prism([new(way * -2.1f, height + 0.62f), new(way * 1.9f, height + 0.62f), new(way * 2.9f, height), new(way * 1.9f, height - 0.62f),
                    new(way * -2.1f, height - 0.62f)], 0.2f, colour, side * 0.36f);
            m.Box(new(way * -0.1f, height + 0.7f, 0), new(4, 0.2f, 0.95f), Snow, lean);

            // Dots, as on a map: three on a board that points right, one on a board that points left.
            for (var i = 0; i < 2 + way; i++)
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    m.Boulder(new(way * (-1.2f + i), height, side * 0.5f), new(0.24f, 0.24f, 0.08f), Cream, 1, 4, 8, 0);
        }
    }

    // ---- the lanterns ----

    /// <summary>A string of lanterns, which is dark until somebody flies through below its middle.</summary>
    [Asset("Course/" + Lanterns)]
    static SceneObject LanternString()
    {
        const float half = 13, height = 12.5f;
        var all = Make.Template(Lanterns, Layers.Trigger_Player).SweptAway("Effects/splinters");
        var house = all.OnFallingGround();
        // Seven lamps on a parabola. The middle one, i = 3, sags by the full 2.6 to a height of
        // 9.1; the outer ones sag by 2.6 * (1 - 9 / 12) = 0.65, to 11.05. The `12f` matters, as
        // whole numbers would divide to 0.
        Vector3[] lamps = [.. Enumerable.Range(0, 7).Select(i => new Vector3((i - 3) * 3.7f, height - 0.8f - 2.6f * (1 - (i - 3) * (i - 3) / 12f), 0.9f))];
        house.Node("line", Vector3.Zero).Mesh(m =>
        {
            Vector3 last = new(-half, height, 0.9f);
            // The line runs from the left post through the lamps to the right post; `last` carries
            // the end of one piece over as the start of the next.
            foreach (var next in (ReadOnlySpan<Vector3>)[.. lamps, new(half, height, 0.9f)])
            {
                m.Limb(last, next, 0.08f, 0.08f, Dark, 4);
                last = next;
            }
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(side * (half - 0.6f), -6, 1.4f), new(side * half, height + 0.5f, 0.9f), 0.36f, 0.24f, s_bark, 7);
                m.Boulder(new(side * half, height + 0.6f, 0.9f), new(0.4f, 0.4f, 0.4f), s_barkLight, 2, 5, 7, 0.1f);
            }
        });
        // `Draw` builds the same lamps twice in the same place, once dark and once shining.
        // Lighting up is then just a matter of enabling one node and disabling the other, and the
        // glow, being under `lit`, goes with it.
        var dark = house.Node("dark", Vector3.Zero).Mesh(m => Draw(m, static _ => s_bark));
        var lit = house.Node("lit", Vector3.Zero).Mesh(m => Draw(m, static i => (i % 3) switch { 0 => Amber, 1 => Flame, _ => Ember }), Make.Shining);
        // The drop of 1.2 has to match the one in `Draw`, or the halos would sit off their lamps.
        lit.Node("glow", new(0, 0, -0.9f)).Mesh(m => { foreach (var lamp in lamps) Halo.Draw(m, lamp - new Vector3(0, 1.2f, 0), 3, Amber); }, Halo.Light);
        // The circle covers heights of 3 to 7.8 and 2.4 to either side, out of a string 26 wide,
        // so passing under the outer lamps sets nothing off. `MultiEffectTrigger` switches the
        // lamps, while `EffectTrigger` carries the category and the moths.
        house.Node("middle", new(0, 5.4f, 0)).Circle(2.4f, isTrigger: true).Sounds("lanterns", isPlaced: true, playsAtOnce: false).With<Startled>()
            .With<MultiEffectTrigger>(light => (light.enableOnTrigger, light.disableOnTrigger) = ([lit], [dark]))
            .With<EffectTrigger>(pay => (pay.effectCategory, pay.effectPrefab) = (Lanterns, AssetStore.Load<SceneObject>("Effects/moths")));
        return all;

        void Draw(FacetMesh m, Func<int, Colour> colour)
        {
            for (var i = 0; i < lamps.Length; i++)
            {
                // `lamps` holds the points where the line bends; the lamp itself hangs 1.2 below
                // its point, with a ring at top and bottom and a tassel underneath.
                var middle = lamps[i] - new Vector3(0, 1.2f, 0);
                m.Boulder(middle, new(0.84f, 0.95f, 0.84f), colour(i), 1, 6, 9, 0);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Ring(middle + new Vector3(0, side * 0.9f, 0), 0.4f, 0.4f, 0.2f, Dark, 7);
                m.Limb(middle - new Vector3(0, 1, 0), middle - new Vector3(0, 1.7f, 0), 0.09f, 0.14f, colour(i), 4);
            }
        }
    }

    [Asset("Effects/moths")]
    static SceneObject Moths() => Make.Template("moths").With<ParticleSystem>(p =>
    {
        // One burst of 16, as with the feathers, but the negative gravity makes the moths rise.
        // The box is 20 wide, so they start from along most of the string.
        p.rate = 0; p.burst = p.maxParticles = 16; p.duration = 0.1f; p.lifetime = (1.2f, 2.4f);
        p.size = (0.25f, 0.5f); p.scale = (1, 1, 0); p.spread = 80; p.speed = (3, 9); p.gravity = -4; p.spin = 500;
        p.box = new(20, 1, 1); (p.startColour, p.endColour) = (Cream, s_belly); p.SharedMaterial = Make.Shining;
    });

    // ---- the boards in front of a mine ----

    /// <summary>Boards across a mine, nailed up by somebody who was very sure. Two halves are left dangling when a rider has broken through.</summary>
    [Asset("Course/" + Gate)]
    static SceneObject Boards()
    {
        const float height = 9;
        var mine = Make.Template(Gate, Layers.Trigger_Player).SweptAway("Effects/splinters");
        // The posts, sign and boards belong to this node, which is turned by 52 degrees below. The
        // trigger goes on `mine` instead, so that the turn doesn't affect it.
        var frame = mine.OnFallingGround().Node("frame", Vector3.Zero);

        // Square to the track, the boards would be seen as a line, so they stand at an angle.
        frame.LocalEulerAngles = new(0, 52, 0);
        frame.Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(side * 4.8f, -4, 0), new(side * 4.4f, height + 0.4f, 0), 0.62f, 0.54f, WoodDark, 7);
                m.Limb(new(side * 4.5f, height - 2.6f, 0), new(side * 2.2f, height, 0), 0.3f, 0.3f, Wood, 6);
            }
            m.Box(new(0, height + 0.6f, 0), new(11, 1.1f, 1.1f), Wood, 0.02f);

            // What is painted on the sign above needs no words.
            m.Box(new(0, height + 2.2f, -0.3f), new(3.4f, 2.2f, 0.3f), Cream, -0.06f);
            m.Boulder(new(0, height + 2.4f, -0.5f), new(0.66f, 0.6f, 0.12f), Dark, 1, 5, 9, 0);
            m.Box(new(0, height + 1.75f, -0.5f), new(0.66f, 0.5f, 0.12f), Dark);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(side * 0.25f, height + 2.4f, -0.62f), new(0.17f, 0.2f, 0.08f), Cream, 1, 4, 7, 0);
        });

        // `whole` has no length and no tracks, and stands for the boards before the break. The
        // loop below fills `broken`; it drops what the chained calls return, so it counts on them
        // changing the clip itself.
        var (whole, broken) = (new Clip("whole", 0), new Clip("break", 0.9f).Ease(EaseKind.QuadOut));
        for (var i = 0; i < 5; i++)
        {
            // The clip's tracks address the boards by name, so each needs a name of its own, the
            // same for the node and its tracks.
            var name = "board" + i;
            // The lambda captures the loop variable, which all turns of a `for` loop share. It has
            // to run within its own turn for each board to get its own `i`.
            frame.Node(name, new(0, 1.2f + i * 1.7f, -0.5f)).Mesh(m => DrawBoard(m, 10.4f, i));
            // The index spreads the boards: board 0 flies to (7, 5, 12), board 2 to (13, -3, 2)
            // and board 4 to (19, 1, -8). They keep their size until 0.5 and shrink to nothing by
            // 0.9, so no debris is left in the air when the clip ends.
            broken.Move(name, (0, Vector3.Zero), (0.9f, new(7 + 3 * i, 5 - 4 * (i % 3), 12 - 5 * i)))
                .Turn(name, (0, Vector3.Zero), (0.9f, new(200 - 60 * i, 90, 320 - 130 * i)))
                .Scale(name, (0, Vector3.One), (0.5f, Vector3.One), (0.9f, Vector3.Zero));
        }
        // These halves are no part of `broken`; `HingeTrigger` gets them as its `linkedObjects`,
        // and each has a clip of its own.
        SceneObject[] hanging = [Dangling(-4.2f, 4.6f, 1, 0.7f), Dangling(4.1f, 7.4f, 2, 0.9f)];
        frame.With<ClipPlayer>(anim => anim.clips = [whole, broken]);
        // The trigger is a strip from -1 to 1.5 across the track, as high as the posts.
        // `frame.Get` needs the `ClipPlayer` added just above. The splinters come from the hinge,
        // so the `EffectTrigger` gets a category but no prefab.
        return mine.With<PolygonCollider>(way => (way.isTrigger, way.points) = (true, [new(-1, -3), new(1.5f, -3), new(1.5f, height), new(-1, height)]))
            .With<HingeTrigger>(hinge => (hinge.breakAnimation, hinge.breakAnimationClip, hinge.breakEffect, hinge.linkedObjects) =
                (frame.Get<ClipPlayer>(), broken, AssetStore.Load<SceneObject>("Effects/splinters"), hanging))
            .With<EffectTrigger>(pay => pay.effectCategory = Gate);

        SceneObject Dangling(float x, float y, int kind, float pace)
        {
            var nail = frame.Node("dangling", new(x, y, -0.5f));
            // A board of length 4, turned upright and lowered by half its length, has its upper
            // end at the nail, so turning the nail's node swings it from there.
            nail.Node("half", new(0, -2, 0)).Mesh(m => DrawBoard(m, 4, kind)).LocalEulerAngles = new(0, 0, 90);
            // Five keys, one `pace` apart, let the swing die down from 100 to 6 degrees. With a
            // pace of 0.7 that takes 2.8, with 0.9 it takes 3.6, so the two halves don't swing in
            // step.
            return nail.Plays(new Clip("dangle", 4 * pace).Turn("", (0, 100), (pace, -50), (2 * pace, 34), (3 * pace, -18), (4 * pace, 6)));
        }

        static void DrawBoard(FacetMesh m, float length, int kind)
        {
            // Gives -0.12, 0 or 0.12 as `kind` runs through 0, 1 and 2. The nails follow the
            // slope: on a board of 10.4 with a lean of 0.12 they sit 4.6 out from the middle and
            // about 0.62 up or down.
            var lean = 0.12f * (kind % 3 - 1);
            m.Box(Vector3.Zero, new(length, 1.1f, 0.24f), kind % 2 == 0 ? WoodLight : Wood, lean);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Boulder(new(side * (length / 2 - 0.6f), side * lean * length / 2, -0.16f), new(0.14f, 0.14f, 0.08f), Dark, 1, 4, 6, 0);
        }
    }

    // ---- what they pay, and how they sound ----

    [Asset("Stunts/" + Owl)]
    static Stunt_TriggerEffect.TriggerDescriptor OwlWoken() => new() { category = Owl, description = "STUNT_OWL", score = 150 };

    [Asset("Stunts/" + Sign)]
    static Stunt_TriggerEffect.TriggerDescriptor SignSpun() => new() { category = Sign, description = "STUNT_SPIN_SIGN", score = 20 };

    [Asset("Stunts/" + Lanterns)]
    static Stunt_TriggerEffect.TriggerDescriptor LanternsLit() => new() { category = Lanterns, description = "STUNT_LANTERNS", score = 150 };

    [Asset("Stunts/" + Gate)]
    static Stunt_TriggerEffect.TriggerDescriptor GateBroken() => new() { category = Gate, description = "STUNT_GATE", score = 50 };

    /// <summary>
    /// A row is a key and then the text in English, German, French, Italian, Spanish and Chinese,
    /// in that order. The keys have to match the `description` of the descriptors above.
    /// </summary>
    [Asset("Texts/brushed")]
    static TextTable Words() => new("""
        STUNT_OWL | Early bird! | Aufgewacht! | Debout là-dedans ! | Sveglia! | ¡Arriba, dormilón! | 吵醒夜猫子！
        STUNT_SPIN_SIGN | Which way? | Wo geht’s lang? | C’est par où ? | Da che parte? | ¿Por dónde era? | 该走哪边？
        STUNT_LANTERNS | Lights on! | Licht an! | Lumière ! | Luce! | ¡Que se haga la luz! | 灯火通明！
        STUNT_GATE | No entry? | Kein Zutritt? | Entrée interdite ? | Vietato entrare? | ¿Prohibido el paso? | 禁止入内？
        """);

    /// <summary>
    /// A short rising chirp, then two longer hoots that fall in pitch. The last one ends at 1.11,
    /// inside the length of 1.2.
    /// </summary>
    [Asset("Sounds/owl")]
    static Sound Hoot() => Track.Cook("owl", 1.2f, -17, t =>
        t.Tone(0, 0.14f, 620, 760, 0.4f, Wave.Sine, 0.02f, 3).Tone(0.2f, 0.3f, 430, 400, 0.7f, Wave.Sine, 0.04f, 2, tremble: 0.03f)
            .Tone(0.56f, 0.55f, 420, 350, 0.8f, Wave.Sine, 0.05f, 2.5f, tremble: 0.03f).Noise(0, 0.3f, 1600, 2600, 0.14f, 0.3f, 0.02f, 4));

    [Asset("Sounds/whirl")]
    static Sound Whirl() => Track.Cook("whirl", 1.2f, -19, t =>
    {
        t.Noise(0, 0.1f, 1300, 800, 0.6f, 0.5f, 0.001f, 7);
        // Eleven clicks, 0.1 apart, that fade as the boards lose their swing: the noise drops from
        // 0.5 to 0.15 and the tone from 0.16 to 0.06.
        for (var i = 0; i < 11; i++)
            t.Noise(i * 0.1f, 0.09f, 900, 1700, 0.5f - 0.035f * i, 0.5f, 0.03f, 3, 0).Tone(i * 0.1f, 0.05f, 720, 690, 0.16f - 0.01f * i, Wave.Saw, 0.01f, 3);
    });

    /// <summary>One note for each lantern, up the scale.</summary>
    [Asset("Sounds/lanterns")]
    static Sound Lit() => Track.Cook("lanterns", 1.4f, -18, t =>
    {
        // Seven notes for the seven lamps of `LanternString`. The pan goes from -0.6 to 0.6, so
        // they run from left to right, and the last one ends at 0.42 + 0.9 = 1.32, inside the
        // length of 1.4.
        ReadOnlySpan<float> notes = [523, 587, 659, 784, 880, 1047, 1175];
        for (var i = 0; i < notes.Length; i++)
            t.Note(i * 0.07f, 0.9f, notes[i], 0.3f, Wave.Bell, 0.003f, 5, pan: (i - 3) * 0.2f).Noise(i * 0.07f, 0.06f, 2400, 1500, 0.16f, 0.4f, 0.002f, 6);
    });
}
