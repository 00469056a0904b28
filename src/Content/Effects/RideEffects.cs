using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>What is seen around a rider, and what he leaves behind: tracks, the lines of glides and backflips, fire, and more.</summary>
static class RideEffects
{
    /// <summary>A material for tracks and trails, which is drawn over the snow.</summary>
    static Material Ribbon(string name, Colour colour) =>
        new(name, Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2450, Colour = colour };

    static FXTrail Trail(string name, Colour colour, float width, int segments, float distance = 0.6f)
    {
        var trail = Make.Template(name).Add<FXTrail>();
        Tune(trail, name, colour, width, segments, distance);
        return trail;
    }

    static void Tune(FXTrail trail, string name, Colour colour, float width, int segments, float distance = 0.6f)
    {
        (trail.maxSegments, trail.minSegmentDistance, trail.startWidth, trail.endWidth) = (segments, distance, width, 0);
        (trail.startColor, trail.endColor, trail.material) = (Colour.White, Colour.White.WithAlpha(0), Ribbon(name, colour));
    }

    /// <summary>The track of two skis: a shade on the ground, in the colour that the place gives it. It gets narrower behind them.</summary>
    [Asset("Effects/track")]
    static SceneObject Track()
    {
        var track = Trail("track", Colour.White, 0.36f, 60);
        track.material = TrackShade;
        return track.Object;
    }

    /// <summary>Adds the furrow of something that rolls through the snow.</summary>
    public static FXTrail AddFurrow(SceneObject o)
    {
        var furrow = o.Add<FXTrail>();
        Tune(furrow, "furrow", Colour.White, 0.7f, 60);
        furrow.material = TrackShade;
        return furrow;
    }

    public static readonly Material TrackShade = Ribbon("track", Colour.Hex("#8FA2E4").WithAlpha(0.75f));

    /// <summary>Stars around a rider who has just made progress on a goal.</summary>
    [Asset("Effects/goal_stars")]
    static SceneObject GoalStars() => Make.Template("goal_stars").With<ParticleSystem>(p =>
    {
        var star = new Painting(64, 64).Paint(YetiDrawings.Star(new(32, 32), 30, 0), Colour.Hex("#FFB52E"))
            .Paint(YetiDrawings.Star(new(32, 32), 21, 0), Colour.Hex("#FFE27A"));
        p.SharedMaterial = new Material("Goal stars", Shading.Unlit)
        {
            MainTexture = star.Texture("goal_star"), IsTransparent = true, IsTwoSided = true,
            DrawOrder = 2800
        };
        p.rate = 110; p.maxParticles = 26; p.lifetime = (0.5f, 0.9f);
        p.size = (1, 1.9f); p.scale = (0.4f, 1, 0); p.spin = 200;
        p.direction = new Vector3(1, 0.55f, 0); p.spread = 50; p.speed = (26, 58); p.gravity = 24; p.drag = 0.8f;
    });

    /// <summary>A glitter around a rider whom nothing can hurt for a moment. With flames around him, he does without it.</summary>
    [Asset("Effects/untouchable")]
    static SceneObject Untouchable() => Make.Template("untouchable").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = Make.Shining;
        p.worldSpace = false;
        p.rate = 34; p.maxParticles = 24; p.lifetime = (0.35f, 0.7f);
        p.size = (0.14f, 0.36f); p.scale = (0, 1, 0); p.spin = 360;
        p.direction = Vector3.UnitY; p.spread = 40; p.speed = (1, 4); p.box = new Vector3(3.4f, 4, 1.5f);
        (p.startColour, p.endColour) = (Colour.Hex("#FFF6C8"), Colour.Hex("#9FE8FF"));
    });

    /// <summary>The line that a glide draws, with flakes swept along.</summary>
    [Asset("Effects/glide")]
    static SceneObject Glide()
    {
        var effect = Make.Template("glide").Add<FXAirEffect>();
        effect.glideTrail = effect.Object.Node("line", Vector3.Zero).Add<FXTrail>();
        Tune(effect.glideTrail, "glide", FreshSnow.WithAlpha(0.85f), 0.85f, 48);
        effect.glideTrailMaxStartWidth = 0.85f;
        effect.particles = effect.Object.Node("flakes", Vector3.Zero).Add<ParticleSystem>();
        Flakes(effect.particles);
        return effect.Object.Sounds("wind", loop: true);
    }

    static void Flakes(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 36; p.maxParticles = 40; p.lifetime = (0.3f, 0.7f);
        p.size = (0.07f, 0.17f); p.scale = (1, 1, 0);
        p.direction = -Vector3.UnitX; p.spread = 30; p.speed = (1, 4); p.inheritVelocity = 0.35f;
        (p.startColour, p.endColour) = (FreshSnow, SnowShade); p.box = new Vector3(1, 2.4f, 1.2f);
    }

    /// <summary>Long thin lines that the air draws past the rider.</summary>
    public static void SpeedLines(ParticleSystem p)
    {
        p.rate = 0; p.maxParticles = 24; p.lifetime = (0.3f, 0.5f);
        p.size = (0.18f, 0.29f); p.scale = (0, 1, 0); p.stretch = 0.16f;
        p.direction = -Vector3.UnitX; p.spread = 1; p.speed = (43, 61); p.box = new Vector3(72, 43, 14);
        p.startColour = p.endColour = FreshSnow;
        p.SharedMaterial = Wind;
    }

    /// <summary>The material of the lines that rush past a fast rider. In places without air, they are invisible.</summary>
    public static readonly Material Wind = new("Wind", Shading.Unlit) { IsTwoSided = true, IsTransparent = true, DrawOrder = 2600 };

    /// <summary>The line that the tips of the skis draw during a backflip.</summary>
    [Asset("Effects/backflip")]
    static SceneObject Backflip()
    {
        var effect = Make.Template("backflip").Add<FXBackflipEffect>();
        effect.backflipTrail = effect.Object.Node("line", new Vector3(3.4f, -0.3f, 0)).Add<FXTrail>();
        Tune(effect.backflipTrail, "backflip", Sun.WithAlpha(0.9f), 0.85f, 40, 0.6f);
        (effect.backflipMaxStartWidth, effect.minTurn) = (0.85f, 110);
        return effect.Object;
    }

    /// <summary>The fire on a rider who has been set alight, for example by a campfire. The flames that make him faster are another effect.</summary>
    [Asset("Effects/burning")]
    static SceneObject Burning()
    {
        var effect = Make.Template("burning").Add<FXBurnEffects>();
        var pivot = effect.identityRotationPivot = effect.Object.Node("upright", Vector3.Zero);
        effect.flameParticles = pivot.Node("flames", Vector3.Zero).Add<ParticleSystem>();
        Burn(effect.flameParticles, Flame, Ember, 1.2f, Vector3.UnitY, 7);
        effect.smokeParticles = pivot.Node("smoke", Vector3.UnitY).Add<ParticleSystem>();
        var smoke = effect.smokeParticles;
        Burn(smoke, RockDark, Rock, 1.5f, Vector3.UnitY, 5);
        smoke.rate = 18; smoke.lifetime = (0.6f, 1.3f);
        effect.singeSounds = [SoundTemplates.Load("singe")];
        effect.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        return effect.Object;
    }

    /// <summary>Makes particles into tongues of fire that fly in one direction.</summary>
    static void Burn(ParticleSystem p, Colour hot, Colour cold, float size, Vector3 direction, float speed)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 70; p.maxParticles = 60; p.lifetime = (0.25f, 0.6f);
        p.size = (size * 0.5f, size); p.scale = (0.9f, 0.8f, 0);
        p.direction = direction; p.spread = 18; p.speed = (speed * 0.6f, speed * 1.4f); p.inheritVelocity = 0.75f; p.spin = 240;
        (p.startColour, p.endColour) = (hot, cold); p.box = new Vector3(0.8f, 1.6f, 0.6f) * DrawnSize.Figure;
    }

    /// <summary>The powerup's fire, each level hotter and longer than the one before.</summary>
    public static void Fire(FlamePowerup flames)
    {
        // The flames turn about the middle of the rider's figure, which is above that of his physical body.
        flames.pivotOffset = new Vector3(0, 1.3f, 0);
        Level(flames.yellowFlame, "yellow", Colour.Hex("#FFE98A"), Colour.Hex("#FF9420"), 0.7f, 9);
        Level(flames.redFlame, "red", Flame, Colour.Hex("#EE3424"), 0.8f, 12);
        Level(flames.blueFlame, "blue", Colour.Hex("#E4FBFF"), Colour.Hex("#2F6BFF"), 1, 15);
        Level(flames.superBlueFlame, "violet", Colour.Hex("#FFFFFF"), Colour.Hex("#8A3CFF"), 1.2f, 18);
        flames.Object.Sounds("fire", loop: true, playsAtOnce: false);
        flames.yellowFlame.igniteSound = SoundTemplates.Load("ignite_1");
        flames.redFlame.igniteSound = SoundTemplates.Load("ignite_2");
        flames.blueFlame.igniteSound = flames.superBlueFlame.igniteSound = SoundTemplates.Load("ignite_3");
        flames.stage1ParticlesPrefab = Sparks("sparks", 40, 0.3f);
        flames.stage2ParticlesPrefab = Sparks("more_sparks", 75, 0.48f);
    }

    static void Level(FlamePowerup.Flame flame, string name, Colour hot, Colour cold, float size, float speed)
    {
        size *= DrawnSize.Figure;
        flame.fireParticlesPrefab = Make.Template("fire_" + name).Add<ParticleSystem>();
        Burn(flame.fireParticlesPrefab, hot, cold, size * 1.5f, -Vector3.UnitX, speed);
        var trail = flame.fireTrailPrefab = Trail("fire_" + name, Colour.White, size * 3.2f, 16);

        // The trail fades almost to nothing. Otherwise, whatever is behind him would seem to spit fire at him.
        trail.endColor = Colour.White.WithAlpha(0.1f);
        trail.material!.MainTexture = Tongues("fire_" + name, hot, cold);
        trail.Object.With<UVScroller>(flow => (flow.material, flow.speed) = (trail.material, new Vector2(-2.2f, 0)));
    }

    /// <summary>A strip of fire that tiles, for a ribbon to drag along: hot in the middle, then cooler in two steps to the ragged edge.</summary>
    static Texture Tongues(string name, Colour hot, Colour cold)
    {
        const int Width = 128, Height = 64;
        var pixels = new uint[Width * Height];
        var middle = Colour.Lerp(hot, cold, 0.5f);
        for (var x = 0; x < Width; x++)
        {
            var turn = x * MathF.Tau / Width;
            for (var y = 0; y < Height; y++)
            {
                var across = (y + 0.5f) / Height * 2 - 1;

                // The two edges flicker at different times.
                var side = across < 0 ? 0 : 1.9f;
                var edge = 0.66f + 0.2f * MathF.Sin(2 * turn + side) + 0.1f * MathF.Sin(5 * turn + 2 * side);
                var depth = MathF.Abs(across) / edge;
                var colour = depth < 0.34f ? hot : depth < 0.66f ? middle : cold;
                pixels[y * Width + x] = colour.WithAlpha(Math.Clamp((1 - depth) * 12, 0, 1)).ToRgba32();
            }
        }
        return new Texture(name, Width, Height) { Pixels = pixels, Repeats = true, isFinished = true };
    }

    static ParticleSystem Sparks(string name, float rate, float size)
    {
        var sparks = Make.Template(name).Add<ParticleSystem>();
        Burn(sparks, Sun, Ember, size, -Vector3.UnitX, 8);
        sparks.rate = rate; sparks.spread = 40;
        return sparks;
    }
}
