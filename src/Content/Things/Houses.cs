/*
 * Builds two houses that a rider can pass through or ride over, along with the wreckage, stunt
 * scores, texts and sounds that belong to them. Cabin and Saloon each hand Build a roof line and a
 * callback; the callback draws the shell with DrawRoom, furnishes it and returns the occupant's
 * node. Build then adds the roof edge, what a destroyed house leaves behind, and the two doors,
 * and ties the entrance to the occupant's clip. Much is joined by strings alone: asset paths, node
 * names inside clips, and the house name itself. Change such a name at both ends.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Two houses that stand in the way, open towards the viewer. A rider who stays low goes in by one door and out by the other; one who jumps can ride on the
/// roof. Big beasts do not fit, and take the house with them.
/// </summary>
static class Houses
{
    /// <summary>
    /// The floor lies at about y = 0 and the house is centred on x = 0, so the doors stand at x =
    /// -12 and 12. Smaller z is nearer the viewer, which is why Near is negative. DoorHeight has to
    /// stay below Height: the 1.4 between them is the wall above each door.
    /// </summary>
    const float Length = 24, Height = 9.4f, DoorHeight = 8, Near = -2.6f, Far = 5;
    /// <summary>
    /// Both leaves turn by the same angle, a little past a right angle.
    /// </summary>
    const float End = Length / 2, OpenYaw = -96;

    static readonly Colour s_sand = Colour.Hex("#E8B888"), s_sandDark = Colour.Hex("#A86A50"), s_teal = Colour.Hex("#3E8A8C"), s_brass = Colour.Hex("#FFCF5C"),
        s_foam = Colour.Hex("#F4FAFF");

    /// <summary>A cabin with somebody in its bathtub.</summary>
    [Asset("Course/cabin")]
    static SceneObject Cabin() => Build("cabin", "house_snow", Surfaces.Snow, [(-End - 1.4f, Height + 0.2f), (0, Height + 2.6f), (End + 1.4f, Height + 0.2f)],
        house =>
    {
        // What neither moves nor glows goes into this one mesh. The fire, the window and the
        // bather get nodes of their own, as they need another material or a clip.
        house.Mesh(m =>
        {
            DrawRoom(m, Wood, WoodLight, WoodDark);

            // The roof, under a thick blanket of snow that hangs over the edge.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // These are the points of the roof line handed to Build, so the top of the snow is
                // where riders slide. The layers hang down from it: snow for the first 1.1, then
                // tiles to 1.7. Change the line in both places, or riders will float or sink.
                Vector2 ridge = new(0, Height + 2.6f), eave = new(side * (End + 1.4f), Height + 0.2f), snow = new(0, 1.1f), tiles = new(0, 1.7f);
                m.Prism([ridge, eave, eave - snow, ridge - snow], 10, Snow, 1.6f);
                m.Prism([ridge - snow, eave - snow, eave - tiles, ridge - tiles], 9, Coat, 1.6f);
                m.Limb(new(ridge - snow / 2, -3.2f), new(eave - snow / 2, -3.2f), 0.66f, 0.6f, Snow, 10);
                m.Prism([new(0, Height + 1.1f), new(side * End, Height - 1.2f), new(0, Height - 1.2f)], 0.3f, WoodLight, Near);
            }
            for (var i = 0; i < 17; i++)
            {
                // Seventeen icicles stand 1.5 apart, from -12 to 12. Each root is 1.6 below the
                // roof line, just inside the tiles, which end at 1.7, so no gap shows. At x = 12
                // that gives 12 - 2.15 - 1.6 = 8.25. The hash varies the length, but gives the
                // same icicles on each build.
                var x = -End + i * Length / 16;
                var eave = Height + 2.6f - MathF.Abs(x) * 2.4f / (End + 1.4f) - 1.6f;
                m.Limb(new(x, eave, -3), new(x, eave - 0.4f - 0.9f * FacetMesh.Hash(i, 2), -3), 0.15f, 0.01f, Ice, 5);
            }
            // The chimney starts at y = 10, under the roof line, which is at about 10.9 here, so
            // the slope leaves no gap below it. It ends at 14; the cap and the smoke follow from
            // there.
            m.Box(new(6, Height + 2.6f, 3), new(1.9f, 4, 1.9f), Rock);
            m.Box(new(6, Height + 4.7f, 3), new(2.3f, 0.4f, 2.3f), Snow);

            // A fireplace, a rug, and a picture of somebody's mother.
            m.Box(new(6, 2.2f, 4), new(4, 4.4f, 1.6f), RockDark);
            m.Box(new(6, 4.6f, 3.8f), new(4.6f, 0.4f, 2.2f), WoodDark);
            // The front of the fireplace is at z = 3.2, and this dark opening ends at 3.05. It has
            // to stay in front, or the stone would cover it.
            m.Box(new(6, 1.5f, 3.1f), new(2.4f, 2.6f, 0.1f), Dark);
            m.Box(new(-1, 0.05f, 1.4f), new(7, 0.1f, 3.4f), CoatShade);
            // Frame, canvas and face are stacked towards the viewer at z = 4.7, 4.6 and 4.5, so
            // that each one shows in front of the last.
            m.Box(new(1.6f, 6.2f, 4.7f), new(2, 2.2f, 0.16f), s_brass, 0.06f);
            m.Box(new(1.6f, 6.2f, 4.6f), new(1.5f, 1.7f, 0.1f), Token, 0.06f);
            m.Boulder(new(1.6f, 6.1f, 4.5f), new(0.5f, 0.62f, 0.1f), Hide, 3, 5, 8, 0);

            // The tub, which stands on paws.
            m.Limb(new(-4.4f, 0.6f, 3), new(-4.4f, 2.1f, 3), 1.7f, 2.1f, s_foam, 12, 0.7f);
            m.Limb(new(-4.4f, 2.05f, 3), new(-4.4f, 2.25f, 3), 2.2f, 2.2f, s_brass, 12, 0.7f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(-4.4f + side * 1.3f, 0.3f, 2.4f), new(0.36f, 0.4f, 0.4f), s_brass, 1, 4, 6, 0);
        });
        // The node's origin is at the foot of the flames, so the clip stretches them upwards from
        // the hearth. Its first and last scale are equal, which hides the seam of the loop.
        house.Node("fire", new(6, 0.3f, 2.8f)).Mesh(m =>
        {
            m.Cone(Vector3.Zero, 0.8f, 1.9f, Ember, 6);
            m.Cone(new(0.4f, 0, -0.15f), 0.45f, 1.2f, Amber, 5);
            m.Cone(new(-0.3f, 0, -0.3f), 0.4f, 1, Flame, 5);
        }, Make.Shining).Plays(new Clip("burn", 0.5f, loops: true)
            .Scale("", (0, Vector3.One), (0.13f, new(0.86f, 1.25f, 1)), (0.27f, new(1.1f, 0.86f, 1)), (0.5f, Vector3.One)));
        house.Node("window", new(-0.6f - 3.8f, 6.2f, 4.7f)).Mesh(DrawPanes, Make.Shining);
        // A negative sag lifts the middle of the row to follow the gable: the fourth of the eight
        // icicles, at share 0.4375, hangs about 1.67 above the ends. With two sizes, lengths of
        // 1.5 and 2.2 take turns.
        house.ChimneySmoke(new(6, Height + 5, 3)).Garland(new(-End, Height + 0.2f, -3.6f), new(End, Height + 0.2f, -3.6f), 11)
            .HungWithIcicles(new(-End, Height - 0.8f, -3.2f), new(End, Height - 0.8f, -3.2f), 8, sag: -1.7f, sizes: 2);
        // This is the slope of the roof line again, so the height fits the snow: at x = -6.6 it is
        // 12 - 1.18 = 10.82. It has to change together with the roof.
        house.Pigeons(x => Height + 2.6f - MathF.Abs(x) * 2.4f / (End + 1.4f), -6.6f, -5, 1.2f, 8.8f);
        // Build looks for the ClipPlayer on the node returned here. Protest moves "body" and turns
        // "arm" by name; the arm is a child of the body and rises with it, while the foam stays in
        // the tub. The trunk reaches down to y = 0.9, so even when lifted by 1.3 it ends at 2.2,
        // still hidden by the rim at 2.25.
        return house.Node("bather", new(-4.4f, 2.3f, 3)).With<ClipPlayer>(who => who.clips = [Protest()]).Child("foam", Vector3.Zero, o => o.Mesh(m =>
        {
            for (var i = 0; i < 7; i++)
                m.Boulder(new(-1.5f + i * 0.5f, 0.05f + 0.2f * FacetMesh.Hash(i), -0.8f + 0.3f * FacetMesh.Hash(i, 4)), new(0.5f, 0.42f, 0.5f), s_foam, i, 4, 7,
                    0.1f);
        })).Child("body", new(-0.3f, 0.2f, 0), body => body.Mesh(m =>
        {
            // A marmot in a bathing cap.
            m.Limb(new(0, -1.6f, 0), new(0, 0.6f, 0), 0.9f, 0.85f, Hide, 9);
            m.Boulder(new(0, 0.5f, 0), new(0.85f, 1, 0.7f), Hide, 2, 6, 9, 0.04f);
            m.Boulder(new(0, 1.9f, 0), new(0.74f, 0.7f, 0.66f), Hide, 5, 6, 9, 0.04f);
            m.Boulder(new(0, 2.35f, 0), new(0.84f, 0.5f, 0.74f), Coat, 3, 5, 9, 0);
            m.Boulder(new(-0.3f, 1.75f, -0.55f), new(0.4f, 0.3f, 0.3f), Cream, 1, 5, 7, 0);
            m.Boulder(new(-0.42f, 1.9f, -0.8f), new(0.13f, 0.1f, 0.1f), Dark, 1, 4, 6, 0);
            m.Box(new(-0.32f, 1.5f, -0.78f), new(0.24f, 0.26f, 0.1f), s_foam);
            foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.1f]) m.Boulder(new(side, 2.05f, -0.6f), new(0.12f, 0.15f, 0.1f), Dark, 1, 4, 6, 0);
        }).Child("arm", new(0.7f, 1, -0.2f), arm => arm.Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.9f, 0.3f, -0.1f), 0.24f, 0.18f, HideDark, 6);
            m.Limb(new(0.8f, 0.1f, -0.15f), new(1.1f, 1.3f, -0.15f), 0.09f, 0.09f, WoodLight, 5);
            m.Box(new(1.16f, 1.5f, -0.15f), new(0.3f, 0.7f, 0.3f), Sun, -0.2f);
        })));
    });

    /// <summary>A saloon with its stove in the way: riders come out burning.</summary>
    [Asset("Course/saloon")]
    static SceneObject Saloon() => Build("saloon", "house_dust", Surfaces.Wood, [(-End - 0.6f, Height + 0.6f), (End + 1.6f, Height + 0.6f)], house =>
    {
        house.Mesh(m =>
        {
            DrawRoom(m, s_sand, Colour.Hex("#F4CFA0"), s_sandDark);
            // The slab runs from x = -12.6 to 13.6 and its top is at Height + 0.6, exactly the
            // roof line given to Build. Move both together.
            m.Box(new(0.5f, Height + 0.3f, 1.4f), new(Length + 2.2f, 0.6f, 9.4f), s_sandDark);
            // The tilt goes through -0.03, 0 and 0.03 while the colours alternate, so the pattern
            // of the boards repeats only after six.
            for (var i = 0; i < 12; i++)
                m.Box(new(-End + 1 + i * 2.02f, Height - 0.3f, -3.3f), new(1.9f, 0.8f, 0.16f), i % 2 == 0 ? Coat : Cream, 0.03f * (i % 3 - 1));

            // What looks like an upper floor is only a board.
            m.Box(new(-End - 0.4f, Height + 2.2f, 1.2f), new(0.5f, 4.4f, 9), s_teal);
            m.Box(new(-End - 0.4f, Height + 4.5f, 1.2f), new(0.9f, 0.4f, 9.4f), Cream);
            // The braces end at Height + 0.6, on top of the roof slab.
            foreach (var z in (ReadOnlySpan<float>)[-2.6f, 4.6f])
                m.Limb(new(-End, Height + 3.4f, z), new(-End + 3.6f, Height + 0.6f, z), 0.14f, 0.14f, s_sandDark, 5);

            // A bar with bottles in four colours.
            m.Box(new(-3.4f, 1.5f, 2.6f), new(8, 3, 0.7f), s_teal);
            m.Box(new(-3.4f, 3.1f, 2.5f), new(8.6f, 0.3f, 1.4f), s_sandDark);
            m.Box(new(-3.4f, 5.6f, 4.6f), new(7, 0.22f, 0.8f), s_sandDark);
            for (var i = 0; i < 9; i++)
            {
                Vector3 foot = new(-6.4f + i * 0.76f, 5.7f, 4.4f);
                // The remainder repeats the four colours, so bottles 0, 4 and 8 look alike.
                m.Limb(foot, foot + new Vector3(0, 0.9f, 0), 0.22f, 0.22f, (i % 4) switch { 0 => Token, 1 => Amber, 2 => s_teal, _ => Coat }, 6);
                m.Limb(foot + new Vector3(0, 0.9f, 0), foot + new Vector3(0, 1.3f, 0), 0.09f, 0.09f, Cream, 5);
            }

            // The stove, and its pipe through the roof.
            m.Limb(new(6, 0.5f, 2.4f), new(6, 3.4f, 2.4f), 1.5f, 1.3f, Dark, 9);
            m.Limb(new(6, 3.4f, 2.4f), new(6, Height + 3, 2.4f), 0.42f, 0.42f, RockDark, 7);
            m.Cone(new(6, Height + 3.2f, 2.4f), 0.9f, 0.5f, RockDark, 7);
        });
        // The stove is about 1.42 wide from its middle at this height, which puts its front near z
        // = 0.98. The embers reach from 1.01 to 0.89 and so just show through. They are a separate
        // node because they shine.
        house.Node("embers", new(6, 1.7f, 0.95f)).Mesh(m =>
        {
            m.Box(Vector3.Zero, new(1.4f, 1.1f, 0.12f), Ember);
            for (var i = -1; i <= 1; i++) m.Cone(new(i * 0.4f, -0.5f, -0.1f), 0.24f, 0.9f, Flame, 4);
        }, Make.Shining);
        house.Node("window", new(1.6f, 6.2f, 4.7f)).Mesh(DrawPanes, Make.Shining);
        house.ChimneySmoke(new(6, Height + 3.6f, 2.4f));

        // The pigeons were here first.
        house.Pigeons(_ => Height + 0.6f, -8.2f, -6.4f, -1, 1.8f, 9.6f);

        // The barkeeper has seen this before, and ducks.
        return house.Node("keeper", new(-3, 2.2f, 3.6f)).With<ClipPlayer>(who => who.clips =
            [new Clip("duck", 2.4f).Ease(EaseKind.BackOut)
                .Move("body", (0, Vector3.Zero), (0.16f, new(0, -2.6f, 0)), (1.6f, new(0, -2.6f, 0)), (2, new(0, -1.1f, 0)), (2.4f, Vector3.Zero))])
            .Child("body", Vector3.Zero, body => body.Mesh(m =>
            {
                // All of the keeper hangs on "body", the node that his clip moves. The top of his
                // hair is at about y = 5.76; lowered by 2.6 it comes to 3.16, below the bar top at
                // 3.25. At -1.1 only his head looks over it. A taller figure or a lower bar needs
                // a deeper duck.
                m.Boulder(new(0, 1, 0), new(0.95f, 1.2f, 0.7f), Cream, 2, 6, 9, 0.03f);
                m.Box(new(0, 0.9f, -0.62f), new(1, 1.5f, 0.2f), Coat);
                m.Boulder(new(0, 2.7f, 0), new(0.72f, 0.76f, 0.66f), Skin, 5, 6, 9, 0);
                m.Boulder(new(0, 3.2f, 0.1f), new(0.74f, 0.36f, 0.66f), Dark, 3, 5, 9, 0);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    m.Boulder(new(side * 0.3f, 2.86f, -0.6f), new(0.09f, 0.12f, 0.08f), Dark, 1, 4, 6, 0);
                    m.Limb(new(0, 2.5f, -0.7f), new(side * 0.7f, 2.36f, -0.62f), 0.16f, 0.04f, Dark, 5);
                }
            }));
    });

    /// <summary>The bather stands up and shakes his brush.</summary>
    static Clip Protest() => new Clip("protest", 1.7f).Ease(EaseKind.QuadOut)
        .Move("body", (0, Vector3.Zero), (0.14f, new(0, 1.3f, 0)), (1.3f, new(0, 1.1f, 0)), (1.7f, Vector3.Zero))
        .Turn("arm", (0, 0), (0.2f, 80), (0.35f, 30), (0.5f, 85), (0.65f, 30), (0.8f, 85), (0.95f, 30), (1.1f, 80), (1.7f, 0));

    /// <summary>
    /// Draws the shell that both houses share: back wall, floor, posts, the wall above the doors
    /// and a beam along the front. The front stays open for the viewer, and both ends stay open up
    /// to DoorHeight, where Build hangs the doors.
    /// </summary>
    static void DrawRoom(FacetMesh m, Colour wall, Colour light, Colour beam)
    {
        const int logs = 9;
        // Nine logs of Height / 9 fill the back wall from 0 to Height without a gap. Every second
        // one is 0.3 thicker, so the joints stand out.
        for (var i = 0; i < logs; i++)
            m.Box(new(0, (i + 0.5f) * Height / logs, Far), new(Length, Height / logs, 0.4f + 0.3f * (i % 2)), i % 2 == 0 ? wall : light);
        m.Box(new(0, -0.45f, (Near + Far) / 2), new(Length + 0.6f, 0.94f, Far - Near), beam);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The posts are 2 longer than the wall is high and are shifted down by 1, so they end
            // level with the wall and reach 2 below the floor.
            foreach (var z in (ReadOnlySpan<float>)[Near, Far - 0.4f]) m.Box(new(side * End, Height / 2 - 1, z), new(0.8f, Height + 2, 0.8f), beam);
            m.Box(new(side * End, (DoorHeight + Height) / 2, (Near + Far) / 2), new(0.7f, Height - DoorHeight, Far - Near), wall);
        }
        m.Box(new(0, Height - 0.35f, Near), new(Length, 0.7f, 0.6f), beam);
    }

    /// <summary>
    /// Serves as the mesh callback for both windows. The origin is the middle of the window, and
    /// the narrow gaps between the four panes let the wall show through as a cross.
    /// </summary>
    static void DrawPanes(FacetMesh m)
    {
        foreach (var x in (ReadOnlySpan<float>)[-0.72f, 0.72f])
            foreach (var y in (ReadOnlySpan<float>)[-0.62f, 0.62f]) m.Box(new(x, y, 0), new(1.28f, 1.1f, 0.1f), Flame);
    }

    /// <param name="roof">The line of the roof, from left to right.</param>
    /// <param name="furnish">Fills the house, and returns whoever lives there.</param>
    static SceneObject Build(string name, string remains, SurfaceMaterial cover, (float, float)[] roof, Func<SceneObject, SceneObject> furnish)
    {
        var thing = Make.Template(name);
        var house = thing.OnFallingGround();
        // This has to run before the entrance is made, because the door's Startled needs the
        // occupant's player. A callback must therefore return the node that carries the
        // ClipPlayer, not the house.
        var owner = furnish(house).Get<ClipPlayer>();
        // The node has no offset, so the points of the edge use the same coordinates as the drawn
        // roof. The layer is set on the object that the chain returns, so this assignment comes
        // last.
        house.Node("roof", Vector3.Zero).Edge(cover, roof).With<PassableCollisionHandler>(handler =>
            (handler.category, handler.oneWay, handler.passEffect) = (Kinds.Roof, true, AssetStore.Load<SceneObject>("Effects/splinters")))
                .Layer = Layers.Platform_Player;

        // The house name serves as the category, while remains picks the effect and must match the
        // end of a path under "Effects/". The component is kept because the entrance needs it as
        // its owner.
        var whole = thing.With<AvalancheDestroyable>(gone => (gone.category, gone.destroyEffect) = (name, AssetStore.Load<SceneObject>("Effects/" + remains)))
            .Get<AvalancheDestroyable>();

        // Only the first door pays, and wakes whoever lives there.
        var (front, leaf) = AddDoor("in", -End);
        // DoorTrigger turns the leaf from 0 to OpenYaw in 0.12 seconds; the leaf needs no clip
        // here, so Startled is free to point at the occupant. Fire depends on the name being
        // exactly "saloon": a renamed house would no longer burn its riders, and its doors would
        // change colour too.
        front.With<DoorTrigger>(door =>
        {
            (door.doorCategory, door.doorPivot, door.doorStartYaw, door.doorEndYaw, door.doorOpeningDuration) = (name, leaf, 0, OpenYaw, 0.12f);
            (door.openSound, door.reopenSound, door.openEffectPrefab) =
                (SoundTemplates.Load("door_slam"), SoundTemplates.Load("door_creak"), AssetStore.Load<SceneObject>("Effects/snow_puff"));
            (door.ownerDestroyable, door.igniteOnTrigger) = (whole, name == "saloon");
            (door.randomSounds, door.randomSoundChance) = ([.. SoundTemplates.Load("grumble_1", "grumble_2", "grumble_3")], 0.8f);
        }).With<Startled>(inside => inside.figure = owner)
            .With<SoundEffect>(voice => (voice.audioSourceSettings, voice.playOnAwake) = (SoundTemplates.Place(), false));

        var (back, way) = AddDoor("out", End);
        // Plays adds the player with "shut", which has no length and moves nothing, so the door
        // starts closed. "open" is then put in front of it, at index 0, where the occupants have
        // their only clip. Startled gets this player below, so keep that order.
        way.Plays(new Clip("shut", 0)).Get<ClipPlayer>()!.clips.Insert(0, new Clip("open", 0.3f).Ease(EaseKind.BackOut)
            .Turn("", (0, Vector3.Zero), (0.3f, new(0, OpenYaw, 0))));
        back.With<Startled>(out_ => out_.figure = way.Get<ClipPlayer>()).Sounds("door_creak", isPlaced: true, playsAtOnce: false);

        // Keeps coins out of the house. Those above the roof may stay.
        return thing.With<CollectableClearRegion>(region => (region.offset, region.size) = (new(0, -8), new(Length + 12, 2 * Height + 18)))
            .CarriedOff("Effects/" + remains, new(0, Height / 2, 1));

        (SceneObject Frame, SceneObject Leaf) AddDoor(string side, float x)
        {
            // The trigger reaches from 1.5 before the door to 1 behind it, so the entrance reacts
            // between x = -13.5 and -11. It ends at DoorHeight, so whoever stays on the roof does
            // not touch it.
            var frame = house.Node(side, new(x, 0, 0));
            frame.Layer = Layers.Trigger_Actor;
            frame.With<PolygonCollider>(box => (box.isTrigger, box.points) = (true, [new(-1.5f, -1), new(1, -1), new(1, DoorHeight), new(-1.5f, DoorHeight)]));
            return (frame, frame.Node("leaf", new(0, 0, Far - 1)).Mesh(m =>
            {
                var wood = name == "saloon" ? s_teal : Coat;
                // The planks run towards the viewer from the node's origin, which is the hinge:
                // turning the leaf swings it about its far edge. Each is 1.32 wide at a spacing of
                // 1.4, which leaves thin gaps.
                for (var i = 0; i < 4; i++)
                    m.Box(new(0, DoorHeight / 2, -0.7f - i * 1.4f), new(0.3f, DoorHeight - 0.2f, 1.32f), i % 2 == 0 ? wood : Colour.Lerp(wood, Dark, 0.2f));
                foreach (var y in (ReadOnlySpan<float>)[1.4f, DoorHeight - 1.6f]) m.Box(new(0, y, -2.8f), new(0.5f, 0.5f, 5.4f), Cream);
                m.Boulder(new(0, DoorHeight / 2, -5), new(0.5f, 0.24f, 0.24f), s_brass, 1, 5, 7, 0);
            }));
        }
    }

    // ---- what is left of the houses, what they pay, and how they sound ----

    [Asset("Effects/house_snow")]
    static SceneObject SnowedIn() => Collapse("house_snow", Snow, Coat, m =>
    {
        // Repeats the cabin's roof around an origin of its own: the same half width of 13.4, the
        // same drop of 2.4 and the same layers, so that the flying roof is recognised. Keep it in
        // step with Cabin.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Prism([new(0, 1.4f), new(side * (End + 1.4f), -1), new(side * (End + 1.4f), -2.1f), new(0, 0.3f)], 10, Snow);
            m.Prism([new(0, 0.3f), new(side * (End + 1.4f), -2.1f), new(side * (End + 1.4f), -2.7f), new(0, -0.3f)], 9, Coat);
        }
        m.Box(new(6, 2, 1.4f), new(1.9f, 3, 1.9f), Rock);
    });

    /// <summary>
    /// The path has to remain "Effects/" plus the name that Saloon passes as remains.
    /// </summary>
    [Asset("Effects/house_dust")]
    static SceneObject Dusted() => Collapse("house_dust", s_sand, s_teal, m =>
    {
        m.Box(Vector3.Zero, new(Length + 2.2f, 0.6f, 9.4f), s_sandDark);
        m.Box(new(-End - 0.4f, 2, 0), new(0.5f, 4.4f, 9), s_teal);
    });

    /// <param name="roof">Draws the roof, which travels on for a while, as if on the back of whoever took the house.</param>
    static SceneObject Collapse(string name, Colour cloud, Colour board, Action<FacetMesh> roof) => Make.Template(name).With<ParticleSystem>(p =>
    {
        // The boards burst here, a cloud follows as a second system, and the roof is a child of
        // its own so that the clip "go" can move it by name. It travels 66 onwards and drops 34 in
        // 1.7 seconds, shrinking to nothing from 1.4 on, so it does not vanish at full size.
        p.shape = ParticleShape.Lump;
        // With no steady rate, the burst is the whole supply, and the limit equals it so that no
        // piece is held back. Raise both together.
        p.rate = 0; p.burst = p.maxParticles = 46; p.duration = 0.1f; p.lifetime = (0.9f, 1.8f);
        p.size = (0.5f, 1.9f); p.scale = (1, 1, 0); p.spread = 85; p.speed = (8, 30); p.gravity = 34; p.spin = 400;
        p.box = new(Length * 0.8f, 5, 5); (p.startColour, p.endColour) = (board, WoodDark);
    }).Particles("cloud", Vector3.Zero, p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = p.maxParticles = 26; p.duration = 0.1f; p.lifetime = (0.7f, 1.5f);
        p.size = (2, 4); p.scale = (0.5f, 1, 0); p.spread = 90; p.speed = (3, 12);
        // Start and end colour are the same, so the cloud goes by shrinking, not by fading into
        // another colour.
        p.box = new(Length * 0.8f, 4, 4); (p.startColour, p.endColour) = (cloud, cloud);
    }).Child("roof", new(0, 3, 0), o => o.Mesh(roof)).Sounds("collapse", isPlaced: true)
        .Plays(new Clip("go", 1.7f).Move("roof", (0, Vector3.Zero), (0.4f, new(16, 3, 0)), (1, new(40, -8, 0)), (1.7f, new(66, -34, 0)))
            .Turn("roof", (0, -16), (0.25f, -4), (0.5f, -26), (0.75f, -10), (1, -30), (1.7f, -80))
                .Scale("roof", (0, Vector3.One), (1.4f, Vector3.One), (1.7f, Vector3.Zero)));

    /// <summary>
    /// The skier has an entry of his own, and each mount gets one according to its traits. Large
    /// ones score 250 and destroy the house, the others score 100 as on skis. The first branch
    /// names its type so that the short new() in the other can take it over.
    /// </summary>
    [Asset("Stunts/PassThroughDoor", Order = 16)]
    static Stunt_PassThroughDoor Visits() => StuntTemplates.Detect<Stunt_PassThroughDoor>(s => s.mountDescriptors =
    [
        new() { modelCategory = Kinds.Skier, description = "STUNT_DOOR", score = 100 },
        .. Mounts.All().Select(mount => Traits.Of(mount).IsLarge
            ? new Stunt_PassThroughDoor.MountDescriptor { modelCategory = mount, description = "STUNT_DOOR_TAKEN", score = 250, destroy = true }
            : new() { modelCategory = mount, description = "STUNT_DOOR", score = 100 }),
    ]);

    /// <summary>
    /// The first column must match the descriptions used in Visits. The translations follow in the
    /// same order in each row.
    /// </summary>
    [Asset("Texts/houses")]
    static TextTable Words() => new("""
        STUNT_DOOR | Don’t get up! | Bleib ruhig sitzen! | Ne vous levez pas ! | Stia comodo! | ¡No se levante! | 不用起身！
        STUNT_DOOR_TAKEN | House to go! | Haus zum Mitnehmen! | Maison à emporter ! | Casa da asporto! | ¡Casa para llevar! | 房子打包带走！
        """);

    [Asset("Sounds/door_slam")]
    static Sound Slam() => Track.Cook("door_slam", 0.7f, -14, t =>
        t.Tone(0, 0.3f, 130, 62, 0.8f, fall: 6).Noise(0, 0.14f, 1100, 500, 0.8f, 0.4f, 0.001f, 6).Tone(0.004f, 0.12f, 330, 240, 0.4f, Wave.Triangle, 0.001f, 7)
            .Noise(0.16f, 0.1f, 1500, 900, 0.4f, 0.5f, 0.001f, 7).Note(0.03f, 0.5f, 880, 0.12f, Wave.Bell, 0.001f, 7));

    /// <summary>
    /// Used twice: when the entrance opens again, and at the exit.
    /// </summary>
    [Asset("Sounds/door_creak")]
    static Sound Creak() => Track.Cook("door_creak", 0.6f, -21, t => t.Tone(0, 0.5f, 310, 520, 0.5f, Wave.Saw, 0.05f, 1, tremble: 0.1f)
        .Noise(0.4f, 0.1f, 900, 500, 0.5f, 0.4f, 0.001f, 6));

    [Asset("Sounds/collapse")]
    static Sound Collapsing() => Track.Cook("collapse", 1.8f, -15, t =>
    {
        t.Tone(0, 0.7f, 110, 40, 0.9f, fall: 4).Noise(0, 1.5f, 700, 260, 0.7f, 0.2f, 0.004f, 4);
        // Fourteen cracks follow each other 0.083 apart, the last at about 1.08. The remainders
        // scatter the pitches without chance: for i = 5 the noise starts at 1400 + 1385 % 1300 =
        // 1485. The volumes fall with i, and the tone's would drop below zero at i = 17, so more
        // cracks need a gentler fall.
        for (var i = 0; i < 14; i++)
            t.Noise(i * 0.083f, 0.1f, 1400 + i * 277 % 1300, 700, 0.6f - i * 0.035f, 0.5f, 0.001f, 7)
                .Tone(i * 0.083f, 0.12f, 260 + i * 61 % 190, 150, 0.3f - i * 0.018f, Wave.Triangle, 0.001f, 7);
    });

    /// <summary>The grumbling of somebody in the house. What he says cannot be translated, and need not be.</summary>
    static Sound Grumble(string name, params (float At, float From, float To)[] words) => Track.Cook(name, 1.3f, -17, t =>
    {
        // Each word is a gliding buzz with a breath of noise over it, whose pitch follows the
        // word: 190 to 330 gives noise from 798 to 1023. Words start at 0.86 at the latest and
        // last 0.2, well within the 1.3 of the sound.
        foreach (var (at, from, to) in words)
            t.Tone(at, 0.2f, from, to, 0.6f, Wave.Saw, 0.02f, 1.5f, tremble: 0.05f).Noise(at, 0.17f, from * 4.2f, to * 3.1f, 0.34f, 0.9f, 0.02f, 2);
    });

    /// <summary>
    /// Build loads the three grumbles by name, so another one is heard only once it is listed
    /// there. All of them begin at 0.12, which leaves the slam a moment to itself.
    /// </summary>
    [Asset("Sounds/grumble_1")]
    static Sound Hey() => Grumble("grumble_1", (0.12f, 190, 330), (0.42f, 300, 170), (0.62f, 210, 150), (0.84f, 240, 130));

    [Asset("Sounds/grumble_2")]
    static Sound Again() => Grumble("grumble_2", (0.12f, 240, 230), (0.3f, 210, 260), (0.5f, 280, 200), (0.74f, 320, 120));

    [Asset("Sounds/grumble_3")]
    static Sound Shut() => Grumble("grumble_3", (0.12f, 160, 200), (0.34f, 170, 210), (0.56f, 180, 370), (0.86f, 350, 180));
}
