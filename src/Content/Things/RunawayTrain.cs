/*
 * Builds a train that slides down the course on a single physics circle and is drawn well behind
 * the track. Build hangs four cars under one node, each made by Car, which adds the frame and
 * wheels shared by all and then calls the drawing method it was given. While it runs, Coupled puts
 * the body at the left edge of the picture when it is enabled, and after each frame lays the cars
 * out behind the body's X. The cars take their height and tilt from the terrain, not from the
 * body, so a hop of the circle does not show.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A train without a driver. It overtakes the rider, whistling, on the far side of the track.</summary>
static class RunawayTrain
{
    const float Behind = 6.5f, Wagon = 9.5f;

    static readonly Colour s_boiler = Colour.Hex("#3E3E62"), s_red = Colour.Hex("#C8443C"), s_brass = Colour.Hex("#FFC04A"), s_iron = Colour.Hex("#2A2A48");

    [Asset("Course/train")]
    static SceneObject Build()
    {
        // With its rotation fixed the circle slides instead of rolling, hence the icy collider
        // below. The starting velocity amounts to a speed of about 61, under the limit of 66.
        var train = Make.Template("train", Layers.Actor_NPC).Circle(1).With<Body>(body => (body.mass, body.fixedRotation) = (10, true))
            .With<Train>(run => (run.initialVelocity, run.maxSpeed) = (new Vector2(58, -20), 66));
        train.Get<CircleCollider>()!.material = Surfaces.Ice;
        // Coupled reaches this node as Object[0], so it has to stay the first child of the train.
        var cars = train.Node("cars", Vector3.Zero);
        Car(cars, DrawEngine).Particles("smoke", new(2.4f, 6.2f, 0), p =>
        {
            p.rate = 26; p.maxParticles = 60; p.lifetime = (0.9f, 1.6f); p.size = (1, 1.9f); p.scale = (1, 1, 1.8f);
            // In world space the puffs stay where they were let out, and trail behind the engine.
            p.worldSpace = true; p.shape = ParticleShape.Lump; p.spread = 18; p.speed = (4, 8); p.direction = Vector3.UnitY;
            (p.startColour, p.endColour) = (Colour.Hex("#F6E6DC"), Colour.Hex("#C9A99E"));
        });
        Car(cars, m => DrawWagon(m, s_red, isFull: true));
        Car(cars, m => DrawWagon(m, Colour.Hex("#4E8A8A"), isFull: false));
        Car(cars, DrawCaboose);
        return train.With<Coupled>().Sounds("train_whistle").Sounds("train_rattle", loop: true, isPlaced: true);
    }

    /// <summary>
    /// ChildCount is read before the new node joins, so the cars start at 0, -9.5, -19 and -28.5.
    /// The order of the calls in Build is thus the order of the train.
    /// </summary>
    static SceneObject Car(SceneObject cars, Action<FacetMesh> draw) => cars.Node("car", new(-Wagon * cars.ChildCount, 0, Behind)).Mesh(m =>
    {
        foreach (var x in (ReadOnlySpan<float>)[-2.6f, 2.6f])
            foreach (var z in (ReadOnlySpan<float>)[-1.4f, 1.4f]) m.Limb(new(x, 0.75f, z - 0.2f), new(x, 0.75f, z + 0.2f), 0.78f, 0.78f, s_iron, 10);
        m.Box(new(0, 1.35f, 0), new(8.2f, 0.5f, 2.6f), s_iron);
        // The coupling reaches back to -5.2, while the next frame begins at -9.5 + 4.1 = -5.4. A
        // change to Wagon opens or closes that gap.
        m.Limb(new(-4, 1.3f, 0), new(-5.2f, 1.3f, 0), 0.18f, 0.18f, s_iron, 5);
        draw(m);
    });

    static void DrawEngine(FacetMesh m)
    {
        m.Limb(new(-1.4f, 3, 0), new(3.6f, 3, 0), 1.4f, 1.35f, s_boiler, 10);
        m.Limb(new(3.6f, 3, 0), new(3.9f, 3, 0), 1.1f, 1, s_brass, 10);
        for (var i = 0; i < 3; i++) m.Limb(new(-0.6f + 1.6f * i, 3, 0), new(-0.4f + 1.6f * i, 3, 0), 1.46f, 1.46f, s_brass, 10);
        m.Limb(new(2.4f, 4.2f, 0), new(2.4f, 6, 0), 0.4f, 0.8f, s_iron, 8);
        m.Boulder(new(0.4f, 4.5f, 0), new(0.55f, 0.6f, 0.55f), s_brass, 1, 6, 9, 0);
        m.Box(new(-2.8f, 3.7f, 0), new(2.6f, 4.2f, 2.8f), s_red);
        m.Box(new(-2.8f, 4.4f, -1.45f), new(1.3f, 1.3f, 0.1f), Flame);
        m.Box(new(-2.8f, 6, 0), new(3.4f, 0.35f, 3.4f), s_iron);
        m.Prism([new(4, 0.3f), new(4, 2), new(5.4f, 0.3f)], 2.4f, s_red);
    }

    static void DrawWagon(FacetMesh m, Colour colour, bool isFull)
    {
        m.Box(new(0, 2.9f, 0), new(7.6f, 2.6f, 2.8f), colour);
        for (var i = 0; i < 4; i++) m.Box(new(-2.9f + i * 1.95f, 2.9f, -1.46f), new(0.25f, 2.7f, 0.1f), s_iron);
        // The caboose also takes this early way out, since it builds its cabin on an empty wagon.
        if (!isFull) return;
        for (var i = 0; i < 7; i++)
            m.Boulder(new(-3 + i, 4.4f, 0.3f * (i % 2)), new(0.9f, 0.7f, 1), i % 2 == 0 ? s_brass : Colour.Hex("#E89A3A"), i, 4, 7, 0.2f);
    }

    static void DrawCaboose(FacetMesh m)
    {
        DrawWagon(m, s_red, isFull: false);
        m.Box(new(0, 4.9f, 0), new(3.2f, 1.6f, 2.4f), s_red);
        foreach (var x in (ReadOnlySpan<float>)[-0.7f, 0.7f]) m.Box(new(x, 4.9f, -1.25f), new(0.8f, 0.8f, 0.1f), Flame);
        m.Box(new(0, 5.9f, 0), new(4, 0.3f, 3), s_iron);
        m.Box(new(0, 4.3f, 0), new(8.2f, 0.3f, 3.2f), s_iron);
    }

    /// <summary>
    /// Starts the train just left of the screen, no matter where on the course it was placed, and keeps each car on the ground below it, however steep that is.
    /// </summary>
    sealed class Coupled : Component
    {
        protected override void OnEnabled()
        {
            if (Terrain.Instance is not { } terrain || MainCamera.Instance is not { } camera || !(Mission.Instance is { IsRunning: true })) return;
            // The edge is asked for at the depth where the cars are drawn. The engine's nose
            // reaches 5.4 ahead of its middle, so 6 keeps it just out of sight.
            var x = camera.GetCameraLeftPosX(Behind) - 6;
            Object.Position = new Vector3(x, terrain.GetExtrapolatedHeight(x) + 1, 0);
        }

        protected override void OnAfterFrame()
        {
            if (Terrain.Instance is not { } terrain) return;
            var engine = Object.Position;
            var cars = Object[0];
            for (var i = 0; i < cars.ChildCount; i++)
            {
                var x = engine.X - Wagon * i;
                // Samples the ground under both axles, which Car puts at 2.6 either side of the
                // middle; 5.2 is the distance between them. With 10 in front and 12.6 behind, the
                // car sits at 11.3 and tips down by about 27 degrees.
                float front = terrain.GetExtrapolatedHeight(x + 2.6f), back = terrain.GetExtrapolatedHeight(x - 2.6f);
                cars[i].SetPose(new Vector3(x, (front + back) / 2, Behind), Rotations.AboutZ(MathF.Atan2(front - back, 5.2f) * 180 / MathF.PI));
            }
        }
    }

    [Asset("Sounds/train_whistle")]
    static Sound Whistle() => Track.Cook("train_whistle", 1.9f, -17, t =>
    {
        foreach (var (start, length) in (ReadOnlySpan<(float, float)>)[(0, 0.5f), (0.62f, 1.2f)])
            foreach (var pitch in (ReadOnlySpan<float>)[523, 659, 784])
                t.Tone(start, length, pitch * 0.97f, pitch, 0.2f, Wave.Square, 0.05f, 1.2f, tremble: 0.01f);
    });

    [Asset("Sounds/train_rattle")]
    static Sound Rattle() => Track.Cook("train_rattle", 1.2f, -21, t =>
    {
        // Four double knocks, 0.3 seconds apart, fill the 1.2 seconds exactly, so the beat carries
        // on evenly when the sound loops.
        for (var i = 0; i < 4; i++) t.Noise(i * 0.3f, 0.1f, 320, 180, 0.7f, 0.6f, 0.002f, 5).Noise(i * 0.3f + 0.11f, 0.1f, 260, 150, 0.5f, 0.6f, 0.002f, 5);
        t.Noise(0, 1.2f, 90, 90, 0.25f, 0.8f, 0, 0);
    });
}
