/*
 * Builds the snowball powerup, the missile that it sends, and the burst and sounds that go with
 * them. The powerup's prefab is the missile, which is loaded by its asset name, as are the burst
 * and the sounds. Figure draws the ball for both the icon and the missile. The missile has three
 * parts side by side: the head, which trembles, the hat, and the flight node with loose snow and a
 * trail. HatTow watches whether the flight node is active, and moves the hat accordingly.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The powerup that sends a giant snowball. First it peeps in at the edge of the screen. Then it comes, and its hat follows.</summary>
static class Snowball
{
    const string Name = "match_snowball";
    /// <summary>
    /// The figure, the hat's two places and the trail's width scale with this. The missile's
    /// collisionRadius of 1.9 is a number of its own and does not follow.
    /// </summary>
    const float Radius = 4.1f;

    /// <summary>Snow that is so bright that nobody takes the ball for a rock.</summary>
    static readonly Material s_snow = new("Snowball") { Emission = 0.34f };

    [Asset(Powerups.Folder + "Powerup_Snowball", Order = 0)]
    static SceneObject Powerup() => Powerups.New<Powerup_Missile>("Snowball", Powerups.Icon("snowball", () => Figure(), turn: 0), PowerupTarget.SingleOther,
        "snowball_thrown", powerup =>
    {
        // The prefab is what Missile builds. Answers reads the powerup's Object, which works here
        // because New adds the component to its template before it calls this.
        powerup.prefab = AssetStore.Load<SceneObject>("Match/snowball");
        powerup.Answers();
    });

    [Asset("Match/snowball")]
    static SceneObject Missile()
    {
        var o = Make.Template(Name, Layers.Hazard).With<PowerupOwner>().With<Hazard>(hazard =>
            (hazard.category, hazard.onHit, hazard.hitEffect) =
                ("snowball", Hazard.OnHitBehaviour.Despawn, AssetStore.Load<SceneObject>("Effects/snowball_burst")));
        var head = Figure();
        head.SetParent(o);
        // The hat hangs on the missile and not on the head, so the trembling does not shake it and
        // HatTow alone moves it.
        var hat = o.Node("hat", HatTow.OnTheHead).Mesh(Hat);
        var flight = o.Node("flight", Vector3.Zero).Particles("lumps", new(2, 1, 0), p =>
        {
            p.shape = ParticleShape.Lump;
            p.SharedMaterial = SnowEffects.Loose;
            // At a rate of 70 and a life of at most 1, up to 70 lumps are in the air, which is
            // just what maxParticles allows. Raise them together.
            p.rate = 70; p.maxParticles = 70; p.lifetime = (0.4f, 1); p.size = (0.4f, 1.6f); p.scale = (1, 0.9f, 0); p.spin = 300;
            p.direction = new Vector3(1, 0.5f, 0); p.spread = 50; p.speed = (4, 16);
            p.gravity = 16; p.inheritVelocity = 0.4f; p.box = new Vector3(4, 6, 4);
            (p.startColour, p.endColour) = (FreshSnow, SnowShade);
        });
        // HatTow uses both nodes without a check for null, so they have to be set before it is
        // enabled.
        o.With<HatTow>(tow => (tow.hat, tow.flight) = (hat, flight)).Sounds("snowball_coming");

        // The ball trembles with impatience.
        head.Plays(new Clip("tremble", 0.32f, loops: true).Turn("", (0, -5), (0.08f, 4), (0.16f, -3), (0.24f, 6), (0.32f, -5))
            .Move("", (0, Vector3.Zero), (0.1f, new(0, 0.3f, 0)), (0.2f, new(-0.2f, -0.15f, 0)), (0.32f, Vector3.Zero)));
        return o.With<MissileBehaviour>(ball =>
        {
            ball.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");

            // Enough of the ball is on screen for the player to see it, and for it to see the player.
            ball.spawnScreenPos = new(0.94f, 0.55f, 0.96f, 0.62f);
            (ball.raycastToPlayerLayerMask, ball.collisionLayerMask) = (Layers.Ground, Layers.Players | LayerMask.Of(Layers.Actor_NPC));
            (ball.collisionRadius, ball.launchVelocity) = (1.9f, 120);
            ball.ownerLabelOffset = new(0, -300, 0);
            ball.launchSound = SoundTemplates.Load("snowball_launched");
            ball.slowTimeSounds = SoundTemplates.Load("snowball_slow", "snowball_gulp");
            // The trail sits on the flight node, so it comes and goes with the loose snow. It
            // starts 6.56 wide, which is 0.8 of the ball's width, and narrows to nothing. With
            // returns the node, hence the Get for the component.
            ball.trail = flight.With<FXTrail>(trail =>
            {
                (trail.maxSegments, trail.startWidth, trail.endWidth, trail.minSegmentDistance) = (26, 2 * Radius * 0.8f, 0, 1.2f);
                (trail.startColor, trail.endColor) = (FreshSnow.WithAlpha(0.5f), SnowShade.WithAlpha(0));
            }).Get<FXTrail>();
        });
    }

    /// <summary>Keeps the hat on the ball until the ball sets off. Then the hat cannot keep up.</summary>
    sealed class HatTow : Component
    {
        /// <summary>
        /// At 3.69 the hat is a little below the top of the ball, which is at about 3.98, so the
        /// brim sinks into the snow instead of hovering. Missile starts the hat at the same place.
        /// </summary>
        public static readonly Vector3 OnTheHead = new(0.7f, Radius * 0.9f, 0);

        /// <summary>
        /// Up and to the right of the ball, which is where its loose snow flies too.
        /// </summary>
        static readonly Vector3 s_behind = new(Radius * 1.5f, Radius * 1.5f, 0);

        public SceneObject? hat, flight;

        /// <summary>
        /// Puts the hat back whenever the ball is switched on. Otherwise it would start where an
        /// earlier flight had left it.
        /// </summary>
        protected override void OnEnabled() => hat!.LocalPosition = OnTheHead;

        protected override void OnAfterFrame()
        {
            var isLate = flight!.ActiveSelf;
            // The share of the way covered depends on the time that has passed and not on the
            // number of frames: after 0.1 seconds it is 39 percent, whether in one frame or in
            // ten. The angle on the next line is not smoothed. In flight it swings between -44 and
            // 4 degrees, and at rest it is -12.
            hat!.LocalPosition = Vector3.Lerp(hat.LocalPosition, isLate ? s_behind : OnTheHead, 1 - MathF.Exp(-5 * Time.Delta));
            hat.LocalEulerAngles = new(0, 0, isLate ? 24 * MathF.Sin(Time.Now * 7) - 20 : -12);
        }
    }

    /// <summary>The ball itself. Its face looks at the viewer, and a little at whoever is riding towards it.</summary>
    static SceneObject Figure()
    {
        var o = Make.Template("head");
        o.Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(Radius, Radius * 0.97f, Radius), FreshSnow, 4, 12, 18, 0.045f);
            // Nine lumps break up the outline. Steps of 2.4 radians, about 137 degrees, spread
            // them around the rim without putting two in the same direction, and the remainders of
            // i vary their depth and size.
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                m.Boulder(new Vector3(cos * 0.94f, sin * 0.9f, -0.25f + 0.1f * (i % 4)) * Radius, new Vector3(0.12f + 0.05f * (i % 3)) * Radius, i % 2 == 0
                    ? Snow : FreshSnow, i, 5, 8, 0.1f);
            }
        }, s_snow);
        o.Child("face", Vector3.Zero, face => face.Mesh(m =>
        {
            // One eye is larger than the other, and both are fixed on him.
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-0.46f, 0.3f, 0.15f), (0.22f, 0.36f, 0.19f)])
                m.Boulder(On(x, y), new Vector3(size, size * 1.15f, 0.12f) * Radius, Dark, 2, 6, 9, 0.05f);
            // The brows are moved 0.3 towards the viewer, so that they stand out from the snow.
            m.Limb(On(-0.7f, 0.44f) + new Vector3(0, 0, -0.3f), On(-0.3f, 0.56f) + new Vector3(0, 0, -0.3f), 0.16f, 0.22f, Trunk, 6);
            m.Limb(On(0.02f, 0.6f) + new Vector3(0, 0, -0.3f), On(0.48f, 0.62f) + new Vector3(0, 0, -0.3f), 0.22f, 0.15f, Trunk, 6);
            m.Limb(On(-0.16f, 0.06f), On(-0.16f, 0.06f) + new Vector3(-1.5f, -0.5f, -2), 0.55f, 0.04f, Glass, 8);
            // The sine is 0 at both ends and largest in the middle. The corners of the mouth are
            // therefore at -0.3 and the lowest coals at about -0.42, which makes a smile.
            for (var i = 0; i < 6; i++)
                m.Boulder(On(-0.6f + i * 0.18f, -0.3f - 0.13f * MathF.Sin(i * MathF.PI / 5)), new Vector3(0.085f) * Radius, Dark, i, 5, 7, 0.1f);
        }));
        o.Child("arm", Vector3.Zero, arm => arm.Mesh(m =>
        {
            // The arm starts inside the ball, so that it seems to grow out of it. The two twigs
            // below start at points along the arm, so they have to be moved along with it.
            m.Limb(new(Radius * 0.9f, -0.8f, -0.5f), new(Radius * 1.55f, 0.7f, -0.8f), 0.17f, 0.1f, Trunk, 5);
            m.Limb(new(Radius * 1.3f, 0.1f, -0.7f), new(Radius * 1.62f, -0.1f, -0.8f), 0.1f, 0.04f, Trunk, 5);
            m.Limb(new(Radius * 1.4f, 0.35f, -0.75f), new(Radius * 1.42f, 1.3f, -0.8f), 0.1f, 0.04f, Trunk, 5);
        }));
        return o;

        // Puts a point of the face, given in shares of the radius, on the near side of the ball.
        // On(-0.16f, 0.06f) gives a depth of 0.975, which is about 4 in front of the centre. Using
        // 0.98 instead of 1 sinks the parts slightly into the snow, and the lower limit of 0.05
        // keeps the root real for points outside the ball.
        static Vector3 On(float x, float y) => new Vector3(x, y, -MathF.Sqrt(MathF.Max(0.05f, 0.98f - x * x - y * y))) * Radius;
    }

    static void Hat(FacetMesh m)
    {
        m.Limb(Vector3.Zero, new(0, 0.35f, 0), 2.3f, 2.2f, Dark, 13);
        m.Limb(new(0, 0.3f, 0), new(0.1f, 2.5f, 0), 1.45f, 1.6f, Dark, 12);
        // The hatband is slightly wider than the crown at this height. With the same width it
        // would vanish in the crown.
        m.Limb(new(0, 0.4f, 0), new(0, 0.95f, 0), 1.53f, 1.55f, Coat, 12);
    }

    [Asset("Effects/snowball_burst")]
    static SceneObject Burst() => Make.Template("snowball_burst").With<PooledParticles>()
        .Particles("lumps", new(0, 0, -3), p =>
        {
            // Wave sets the common values first, so that the next line can override some of them.
            SnowEffects.Wave(p);
            p.burst = p.maxParticles = 60; p.size.Max = 2.6f; p.spread = 120; p.box = new Vector3(6, 6, 4);
        })
        .Particles("coals", new(0, 1, -4), p =>
        {
            p.shape = ParticleShape.Lump;
            // With a rate of 0, the lumps come from the burst. There are eight, as many as the
            // dark lumps in the face that Figure draws: two eyes and six in the mouth.
            p.rate = 0; p.burst = p.maxParticles = 8; p.duration = 0.1f; p.lifetime = (1, 1.6f); p.size = (0.4f, 0.9f); p.scale = (1, 1, 0.6f);
            p.spread = 100; p.speed = (14, 28); p.gravity = 34; p.spin = 500; (p.startColour, p.endColour) = (Dark, Dark);
        }).Sounds("snowball_splat");

    // ---- heard across the room: it leaves here, and arrives there ----

    /// <summary>A grunt, and a whistle that fades into the distance.</summary>
    [Asset("Sounds/snowball_thrown")]
    static Sound Thrown() => Track.Cook("snowball_thrown", 1.7f, -17, t =>
        t.Noise(0, 0.22f, 500, 1600, 0.8f, 0.4f, 0.01f, 3).Tone(0, 0.18f, 190, 300, 0.5f, Wave.Saw, 0.01f, 3)
            .Tone(0.12f, 1.5f, 1250, 620, 0.5f, Wave.Sine, 0.04f, 3.4f, tremble: 0.03f).Noise(0.12f, 1.3f, 1800, 700, 0.3f, 0.6f, 0.05f, 4));

    /// <summary>The whistle of an approaching ball: at first you are not sure, then you are.</summary>
    [Asset("Sounds/snowball_coming")]
    static Sound Coming() => Track.Cook("snowball_coming", 3.5f, -17, t =>
    {
        const int Steps = 11;
        for (var i = 0; i < Steps; i++)
        {
            // The volume grows with the square of the share, from about 0.005 in the first step to
            // 0.6 in the last. Each step ends at the pitch where the next begins, and they overlap
            // by 0.13, so the whistle rises without a break from 560 to 1242. The last step ends
            // at 3.32, within the 3.5 of the track.
            var share = (i + 1f) / Steps;
            t.Tone(i * 0.29f, 0.42f, 560 + i * 62, 560 + (i + 1) * 62, 0.6f * share * share, Wave.Sine, 0.1f, 1.2f, tremble: 0.04f)
                .Noise(i * 0.29f, 0.42f, 900 + i * 90, 1100 + i * 90, 0.24f * share * share, 0.7f, 0.1f, 1.2f);
        }
    });

    [Asset("Sounds/snowball_launched")]
    static Sound Launched() => Track.Cook("snowball_launched", 1.2f, -14, t => t.Noise(0, 1.1f, 400, 2600, 0.9f, 0.4f, 0.25f, 1.6f)
        .Tone(0, 1, 1250, 380, 0.5f, Wave.Sine, 0.02f, 1));

    /// <summary>Time has nearly stopped, and somebody has time for a long no.</summary>
    [Asset("Sounds/snowball_slow")]
    static Sound Slow() => Track.Cook("snowball_slow", 1.9f, -16, t =>
        t.Tone(0, 1.8f, 150, 78, 0.6f, Wave.Saw, 0.12f, 1.2f, tremble: 0.05f).Tone(0, 1.8f, 302, 150, 0.3f, Wave.Saw, 0.16f, 1.4f, tremble: 0.05f)
            .Noise(0, 1.9f, 300, 120, 0.4f, 0.3f, 0.2f, 1));

    /// <summary>Two heartbeats and a gulp.</summary>
    [Asset("Sounds/snowball_gulp")]
    static Sound Gulp() => Track.Cook("snowball_gulp", 1.9f, -17, t =>
    {
        // The beats come in pairs, 0.2 apart, and the second pair is over at 1.06. That leaves a
        // short silence before the gulp at 1.3.
        for (var i = 0; i < 2; i++) t.Tone(i * 0.62f, 0.2f, 84, 46, 1, Wave.Sine, 0.004f, 5).Tone(i * 0.62f + 0.2f, 0.24f, 72, 40, 0.8f, Wave.Sine, 0.004f, 5);
        t.Tone(1.3f, 0.14f, 190, 90, 0.6f, Wave.Triangle, 0.01f, 3).Tone(1.44f, 0.2f, 110, 330, 0.5f, Wave.Sine, 0.01f, 4);
    });

    [Asset("Sounds/snowball_splat")]
    static Sound Splat() => Track.Cook("snowball_splat", 1, -14, t =>
        t.Tone(0, 0.3f, 130, 42, 0.9f, Wave.Sine, 0.002f, 5).Noise(0, 0.5f, 1600, 420, 1, 0.3f, 0.002f, 5).Noise(0.1f, 0.8f, 3600, 1200, 0.3f, 0.2f, 0.02f, 4)
            .Tone(0.05f, 0.16f, 520, 130, 0.4f, Wave.Square, 0.002f, 6));
}
