using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The powerup that puts a statue of its sender, arms raised, in another rider's way. The sender can be heard chiselling at it before it bursts out of the
/// snow.
/// </summary>
static class Monument
{
    /// <summary>
    /// How far the box that riders run into rises above the ground, and half its width. The statue is taller, but a little behind the track, so that anyone who
    /// jumps over the box passes in front of it.
    /// </summary>
    const float Height = 6.5f, Half = 2;

    /// <summary>Seconds of warning: enough for a scream, or for a jump if the rider has listened to the chisel.</summary>
    const float Surprise = 0.55f;

    const float Size = 1.6f, Buried = -13, Rise = 0.34f, Tallest = 28;

    static readonly Colour s_stone = Colour.Hex("#A7ACD6"), s_dark = Colour.Hex("#7E84B4"), s_gold = Colour.Hex("#FFD257");

    [Asset(Powerups.Folder + "Powerup_Obelisk", Order = 1)]
    static SceneObject Powerup() => Powerups.New<Powerup_Obelisk>("Obelisk", Powerups.Icon("obelisk", RunInto, turn: 0),
        PowerupTarget.Leader, "monument_sent", powerup =>
    {
        // Any place with enough room will do, as waiting for a better one would delay the statue even more. But not in the sea, where nobody would see it.
        powerup.spawnParams = Rules.Thing("Match/monument", 0, 0).Room(4, 12).Slope(-20, 50).Upright().With(rule => rule.avoidsWater = true);
        powerup.Answers();
    });

    /// <summary>The statue, and a rider who has run into its base.</summary>
    static SceneObject RunInto()
    {
        var icon = Make.Template("monument").Mesh(m =>
        {
            Draw(m);

            // The impact, as a star. Its outline need not be convex, as its middle sees every corner.
            Span<Vector2> burst = stackalloc Vector2[16];
            for (var i = 0; i < burst.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / burst.Length);
                burst[i] = new Vector2(-1.5f, 0.7f) + new Vector2(cos, sin) * (i % 2 == 0 ? 1.6f : 0.9f);
            }
            m.Prism(burst, 0.1f, s_gold, -1.4f);
        }, Make.Shining);
        icon.AddRider(new(-4.9f, 0.7f, -2), 90, 1.1f);
        return icon;
    }

    [Asset("Match/monument")]
    static SceneObject Build()
    {
        var o = Make.Template("monument", Layers.Hazard).With<PowerupOwner>();
        o.Node("stone", new(0, Buried, 1.8f)).Scaled(Size).Mesh(Draw).Node("column", Vector3.Zero).Mesh(DrawColumn);
        o.Particles("snow", new(0, 0.6f, -1), p =>
        {
            SnowEffects.Churn(p);
            p.rate = 220; p.maxParticles = 110; p.direction = Vector3.UnitY; p.spread = 40; p.speed = (12, 32); p.box = new Vector3(6, 0.5f, 4);
        });
        o.Node("chisel", Vector3.Zero).Sounds("chisel", loop: true, isPlaced: true);
        var sign = o.Node("sign", new(0, 11.6f, 0));

        var quiet = new Clip("quiet", 1, loops: true).Move("stone", 0, 0).Field<ParticleSystem>("snow", static (p, on) => p.Emission = on > 0.5f, (0, 0))
            .Field<Hazard_Rect>("", static (h, on) => h.Enabled = on > 0.5f, (0, 0));
        var burst = new Clip("burst", 1.2f).Field<ParticleSystem>("snow", static (p, on) => p.Emission = on > 0.5f, (0, 1), (Rise + 0.1f, 1), (Rise + 0.14f, 0))
            .Field<Hazard_Rect>("", static (h, on) => h.Enabled = on > 0.5f, (0, 1))
            .Ease(EaseKind.BackOut).Move("stone", (0, Vector3.Zero), (Rise, new(0, -Buried, 0)))
            .Ease(EaseKind.SineInOut).Turn("stone", (0, 0), (Rise, 0), (Rise + 0.12f, 6), (Rise + 0.28f, -4), (Rise + 0.44f, 2), (Rise + 0.6f, 0));
        return o.With<Hazard_Rect>(hazard =>
            {
                (hazard.category, hazard.width, hazard.height) = ("monument", 2 * Half, 2 * Height);
                hazard.hitEffect = AssetStore.Load<SceneObject>("Effects/monument_rubble");
            })
            .With<ClipPlayer>(player => player.clips = [quiet, burst])
            .With<Erupt>(erupt => (erupt.eruptAnimation, erupt.eruptAnimationClip, erupt.soundOnErupt, erupt.surpriseTime) =
                (o.Get<ClipPlayer>(), burst, SoundTemplates.Load("monument_up"), Surprise))
            .With<ObeliskBehaviour>(monument => monument.ownerLabelAttachPoint = sign)
            .With<Column>();
    }

    /// <summary>
    /// Lifts the statue on a column to where the rider's flight will take him, as anyone in the air would sail over it otherwise. There is no column for riders
    /// on the ground, so a jump in time still saves them.
    /// </summary>
    sealed class Column : Component
    {
        /// <summary>Below this height, a rider hits the statue even without a column.</summary>
        const float Lowest = 2;

        float m_height, m_risen, m_age;

        protected override void OnCreated() => Object.Get<Erupt>()!.Erupted += Measure;

        protected override void OnEnabled() => m_height = m_risen = m_age = 0;

        void Measure(Erupt monument)
        {
            if (Player.Instance is not { Actor: { } body } rider) return;
            var way = Object.Position - rider.Object.Position;
            var seconds = way.X / MathF.Max(1, body.Velocity.X);
            var height = body.Velocity.Y * seconds + Physics.Gravity.Y * seconds * seconds / 2 - way.Y;
            m_height = height < Lowest ? 0 : MathF.Min(height, Tallest);
        }

        protected override void OnFrame()
        {
            if (m_risen >= m_height) return;
            m_age += Time.Delta;
            var risen = m_height * MathF.Min(1, m_age / Rise);
            Object.Position += new Vector3(0, risen - m_risen, 0);
            m_risen = risen;
        }
    }

    static void DrawColumn(FacetMesh m)
    {
        const float Length = Tallest / Size, Ring = 2;
        m.Box(new(0, -Length / 2, 0), new(2.5f, Length, 2), s_stone);
        for (var y = 0f; y < Length; y += Ring) m.Box(new(0, -y - 0.4f, 0), new(2.9f, 0.4f, 2.3f), s_dark);
    }

    static void Draw(FacetMesh m)
    {
        m.Box(new(0, 0.1f, 0), new(3.3f, 1.2f, 2.6f), s_dark);
        m.Box(new(0, 1, 0), new(2.7f, 0.8f, 2.1f), s_stone);
        m.Box(new(0, 0.95f, -1.08f), new(1.7f, 0.5f, 0.08f), s_gold);
        for (var i = 0; i < 3; i++) m.Box(new(0, 0.82f + i * 0.13f, -1.14f), new(1.3f - i * 0.24f, 0.05f, 0.03f), Dark);

        // The statue is rather better built than the rider is.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(side * 0.5f, 1.4f, 0), new(side * 0.32f, 2.7f, 0), 0.34f, 0.4f, s_dark, 7);
            m.Limb(new(side * 0.85f, 4, 0), new(side * 1.6f, 4.75f, 0), 0.3f, 0.28f, s_stone, 7);
            m.Limb(new(side * 1.6f, 4.75f, 0), new(side * 1.75f, 6, 0), 0.28f, 0.22f, s_stone, 7);
            m.Boulder(new(side * 1.78f, 6.25f, 0), new(0.38f), s_dark, 3, 5, 8, 0.05f);
        }
        m.Limb(new(0, 2.5f, 0), new(0, 4.1f, 0), 0.66f, 1, s_stone, 9, 0.7f);
        m.Limb(new(0, 4, 0), new(0, 4.3f, 0), 0.62f, 0.6f, s_dark, 9);
        m.Limb(new(0.4f, 4.15f, 0.2f), new(1.5f, 3.6f, 0.6f), 0.26f, 0.14f, s_dark, 6);
        m.Boulder(new(0, 5.1f, 0), new(0.92f, 0.88f, 0.86f), s_stone, 5, 8, 11, 0.03f);
        m.Limb(new(0, 5.4f, 0), new(0, 5.95f, 0), 0.95f, 0.62f, s_dark, 10);
        m.Boulder(new(0, 6.2f, 0), new(0.3f), s_stone, 2, 5, 8, 0.05f);
        m.Box(new(0, 5.15f, -0.74f), new(1.3f, 0.4f, 0.3f), s_dark);
        m.Limb(new(-0.3f, 4.7f, -0.76f), new(0.35f, 4.8f, -0.76f), 0.06f, 0.08f, Dark, 5);

        // Snow has already settled on his fame.
        m.Boulder(new(0, 6.42f, 0), new(0.34f, 0.16f, 0.32f), FreshSnow, 1, 4, 8, 0.1f);
        m.Boulder(new(-0.9f, 1.5f, -0.5f), new(0.5f, 0.2f, 0.5f), FreshSnow, 2, 4, 8, 0.1f);
    }

    [Asset("Effects/monument_rubble")]
    static SceneObject Rubble() => SnowEffects.Burst("monument_rubble", s_stone, s_dark, 1.7f, 34).Sounds("monument_down");

    /// <summary>Blows of the chisel, each quieter than the last: the sender works at the statue himself.</summary>
    [Asset("Sounds/monument_sent")]
    static Sound Sent() => Track.Cook("monument_sent", 1.5f, -17, t =>
    {
        for (var i = 0; i < 5; i++) Blow(t, i * 0.22f, 0.8f - i * 0.15f);
    });

    [Asset("Sounds/chisel")]
    static Sound Chisel() => Track.Cook("chisel", 1.32f, -15, t =>
    {
        foreach (var at in (ReadOnlySpan<float>)[0, 0.22f, 0.44f, 0.88f, 0.99f]) Blow(t, at, 0.8f);
    });

    static void Blow(Track t, float at, float volume) => t.Note(at, 0.18f, 2350, volume, Wave.Bell, 0.001f, 9)
        .Noise(at, 0.07f, 3200, 1500, volume, 0.5f, 0.001f, 8).Noise(at + 0.05f, 0.1f, 900, 500, volume * 0.3f, 0.4f, 0.01f, 6);

    /// <summary>The ground bursts open, then comes a very short anthem.</summary>
    [Asset("Sounds/monument_up")]
    static Sound Up() => Track.Cook("monument_up", 1.8f, -16, t =>
    {
        t.Noise(0, 0.6f, 240, 900, 1, 0.4f, 0.02f, 3).Tone(0, 0.5f, 60, 110, 0.9f, Wave.Sine, 0.01f, 3);
        foreach (var (at, step, length) in (ReadOnlySpan<(float, int, float)>)[(0.3f, 10, 0.14f), (0.46f, 10, 0.14f), (0.62f, 12, 0.9f)])
            t.Tone(at, length, Scale.Pitch(step), Scale.Pitch(step), 0.4f, Wave.Saw, 0.02f, 1.4f, pan: -0.2f)
                .Tone(at, length, Scale.Pitch(step - 2), Scale.Pitch(step - 2), 0.3f, Wave.Saw, 0.02f, 1.4f, pan: 0.2f);
    });

    [Asset("Sounds/monument_down")]
    static Sound Down() => Track.Cook("monument_down", 1.3f, -15, t =>
    {
        t.Tone(0, 0.3f, 110, 44, 0.9f, Wave.Sine, 0.002f, 5).Noise(0, 0.4f, 1100, 300, 1, 0.3f, 0.002f, 5);
        for (var i = 0; i < 7; i++) t.Noise(0.14f + i * i * 0.02f, 0.1f, 1500 - i * 130, 500, 0.5f - i * 0.05f, 0.5f, 0.002f, 7);
    });
}
