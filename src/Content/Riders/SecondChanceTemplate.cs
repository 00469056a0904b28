/*
 * Builds the player who rides a jetpack, and the reference that loads it. Jetpack makes one object
 * that holds the physics body, the actor and the player, and hangs what is seen below it: lane,
 * then pivot, then figure and pack. Draw gives the pack its shape, Nozzle makes its two flames
 * with the settings from Fire, and Smoke goes into the effect that warns him. Player and actor
 * share one ModelRenderer, and the lane is also handed to ThreatEscape.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The rider on a jetpack that was never tested.</summary>
static class SecondChanceTemplate
{
    const float Radius = 0.75f;

    [Asset("Common/Players/second_chance")]
    static PlayerReference Reference() => new("second_chance") { playerPrefab = AssetStore.Load<Player>("Players/jetpack") };

    [Asset("Players/jetpack")]
    static SceneObject Jetpack()
    {
        var o = Make.Template("jetpack", Layers.Actor_Player).Circle(Radius).With<Body>();
        o.Get<CircleCollider>()!.material = Surfaces.Snow;
        var actor = o.Add<Actor>();
        actor.basePhysics.groundRaycastLayerMask = Layers.Ground;
        actor.basePhysics.maxSpeed = 130;
        var player = o.Add<Player_SecondChance>();
        player.category = Kinds.Skier;
        player.invulnerabilitySettings.alwaysInvulnerable = true;

        // The mounts he may board are worked out from Traits, so a new flying mount needs no
        // change here.
        player.mountSettings.allowedCategories = [.. Traits.NamesWhere(static ride => ride.Flies)];

        player.activationEffect = AssetStore.Load<SceneObject>("Effects/burst_out");
        var lane = o.Node("lane", Vector3.Zero);

        // The body never turns, only the figure that players see.
        var pivot = player.rotationPivot = lane.Node("pivot", Vector3.Zero);
        // The figure's origin is the underside of its skis, so it goes down by almost the whole
        // radius: 0.08 - 0.75 = -0.67, just above the circle's lowest point.
        var figure = pivot.Node("figure", new(0, 0.08f - Radius, 0)).Add<ModelRenderer>();
        figure.model = Worn.ModelOf("Figures/skier");
        figure.scale = DrawnSize.Figure;
        actor.model = player.model = figure;
        // The offset is written in the figure's own units and multiplied by its scale, so pack and
        // back stay together if DrawnSize.Figure changes.
        var pack = pivot.Node("pack", new Vector3(-0.55f, 2.1f, 0) * DrawnSize.Figure).Mesh(Draw).Scaled(DrawnSize.Figure * 1.15f);

        // The fire goes off to the rear, clear of him.
        pack.LocalEulerAngles = new(0, 0, -24);

        // The nozzles are templates of their own, so that they can run dry a moment before the end, while he still hangs in the air.
        (player.particleSystemsRoot, player.particleSystems) = (pack, [Nozzle(-1), Nozzle(1)]);
        player.jetpackSounds = pack.Add<JetpackSounds>();
        player.jetpackSounds.accelSound = SoundTemplates.Load("jetpack");
        player.jetpackSounds.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        player.warnEffect = Make.Template("cough").With<ParticleSystem>(Smoke).Sounds("jetpack_cough");
        player.releaseEffect = AssetStore.Load<SceneObject>("Effects/snow_puff");

        // Low enough to see the track and to collect its coins.
        (player.targetHeightAboveGround, player.targetHeightAboveGroundLiftInput) = (3, 13);
        (player.collisionLookaheadSec, player.heightDampingConstant) = (0.08f, 5);
        (player.maxForwardSpeed, player.springDownwardFactor) = (55, 0.35f);
        player.rotationRange = new Vector3Range(0, 0, -22, 0, 0, 32);
        o.Add<ThreatEscape>().lane = lane;
        return o;
    }

    static void Draw(FacetMesh m)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(0, -0.5f, side * 0.3f), new(0, 0.45f, side * 0.3f), 0.27f, 0.27f, Colour.Hex("#5A78E6"), 9);
            m.Cone(new(0, 0.45f, side * 0.3f), 0.27f, 0.34f, Sun, 9);
            m.Cone(new(0, -0.78f, side * 0.3f), 0.26f, 0.3f, RockDark, 9, topRadius: 0.15f);
        }
        m.Box(new(0.12f, 0, 0), new(0.2f, 0.5f, 0.7f), Dark);
    }

    static ParticleSystem Nozzle(int side)
    {
        var nozzle = Make.Template("nozzle").With<ParticleSystem>(Fire);
        // Matches the lower cones in Draw, at y = -0.78 and z = ±0.3; move both together, or the
        // fire comes out beside the pack.
        nozzle.LocalPosition = new(0, -0.75f, side * 0.3f);
        return nozzle.Get<ParticleSystem>()!;
    }

    static void Fire(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // At most 70 * 0.5 = 35 flames live at a time, so the cap of 60 does not cut the stream
        // short.
        p.rate = 70; p.maxParticles = 60; p.lifetime = (0.2f, 0.5f);
        p.size = (0.7f, 1.3f); p.scale = (0.9f, 0.8f, 0);
        p.direction = new Vector3(-0.5f, -1, 0); p.spread = 12; p.speed = (15, 25); p.inheritVelocity = 0.8f;
        (p.startColour, p.endColour) = (Flame, Ember);
    }

    static void Smoke(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // At most 40 * 1.1 = 44 puffs live at a time, close to the cap of 50; raise it along with
        // rate or lifetime.
        p.rate = 40; p.maxParticles = 50; p.lifetime = (0.5f, 1.1f);
        p.size = (1, 2.5f); p.scale = (0.4f, 1, 0);
        p.direction = new Vector3(-1, 0.5f, 0); p.spread = 35; p.speed = (4, 10); p.inheritVelocity = 0.85f;
        (p.startColour, p.endColour) = (RockDark, Rock);
    }
}
