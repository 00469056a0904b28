using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The body of the rider in a block of ice, which is what cold water turns him into. It slides on, with less friction than skis, and only his eyes move. The
/// ice bursts by itself, sooner with taps, or at the first hit.
/// </summary>
static class Frozen
{
    [Asset("Players/skier_frozen")]
    static SceneObject Body()
    {
        var player = SkierTemplates.Make<Player_Frozen>("skier_frozen", flags: "frozen");
        player.Object.Get<CircleCollider>()!.material = Surfaces.Snow;
        var actor = player.Skier!;
        SkierTemplates.Slide(actor);
        actor.minJumpImpulse = actor.maxJumpImpulse = 0;
        actor.basePhysics.maxSpeed = 62;
        (actor.rotateTowardsVelocity, actor.airPhysics.airRotationFilter) = (true, 3);

        // With a limit of 90 degrees, no backflips are counted: a block of ice that turns over has done none.
        actor.airPhysics.maxInputRotation = 90;

        // Quick enough to get through a channel, and up its far side.
        (actor.groundPhysics.minSpeed, actor.groundPhysics.drag) = (22, 0);
        actor.waterPhysics = Swimming.AsIce();
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 70);

        (player.freezeTime, player.freezeDecayPerTap, player.delayBetweenTaps) = (6, 0.3f, 0.1f);
        player.crackSounds = SoundTemplates.Load("block_crack_1", "block_crack_2", "block_crack_3");
        player.breakOutEffect = AssetStore.Load<SceneObject>("Effects/ice_shatter");

        // Freezes his scarf, and whatever else moves on him, in mid-flap.
        player.model!.initialEvents = [new() { name = "freeze" }];
        var ice = player.Object.Node("ice", player.model.Object.LocalPosition).Scaled(DrawnSize.Figure).Node("block", new(-0.25f, -0.06f, 0))
            .Mesh(IceBlock.Build("frozen rider", 3.7f, 4.15f, 2.5f), IceBlock.Material());
        player.cracksSprite = ice.Get<MeshRenderer>();
        player.crackParticles = Splinters(player.Object.Node("splinters", new(0, 2.2f, -2)));

        foreach (var seat in Passengers.HoldTight(player)) seat.nodes[0].broadcastMessage = nameof(Passengers.FreezesWithHim.FreezeStiff);
        Eyes.Open(player, player.model);
        return player.Object;
    }

    static ParticleSystem Splinters(SceneObject o)
    {
        var p = o.Add<ParticleSystem>();
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = 12; p.maxParticles = 40; p.duration = 0.1f; p.lifetime = (0.3f, 0.7f); p.playOnEnable = false;
        p.size = (0.2f, 0.6f); p.scale = (1, 1, 0); p.spread = 120; p.speed = (6, 16); p.gravity = 30; p.spin = 400; p.inheritVelocity = 0.9f;
        (p.startColour, p.endColour) = (Colour.Hex("#F2FCFF"), Ice); p.box = new Vector3(4, 4, 1);
        return p;
    }

    /// <summary>He stays as the water caught him: leaning back, and about to say something.</summary>
    [Asset("Moves/frozen")]
    static RiderMove Stiff() => new(new Clip("frozen", 1).Body(-0.1f, 0.1f, -8, 4).Arm("l", 70, 30, 44, 20).Arm("r", 112, 34, 30, -30).Turn("board", 6)
        .Turn("ski_l", -8).Turn("all", 0, 24, 0), "frozen")
    { Blend = 0.02f };

    // ---- breaking ice, also for other things that are made of it ----

    [Asset("Effects/ice_shatter")]
    static SceneObject Burst() => Make.Template("ice_shatter").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = p.maxParticles = 46; p.duration = 0.1f; p.lifetime = (0.5f, 1.2f);
        p.size = (0.4f, 1.7f); p.scale = (1, 0.9f, 0);
        p.direction = new Vector3(0.7f, 1, 0); p.spread = 90; p.speed = (9, 28); p.gravity = 34; p.spin = 500;
        (p.startColour, p.endColour) = (Colour.Hex("#F2FCFF"), DeepIce); p.box = new Vector3(4, 4, 2);
    }).Sounds("ice_shatter");

    /// <summary>
    /// A cracking sound. There are three, each higher than the one before. The ice cube that he can ride plays them in order, so that they tell how long it
    /// will hold. The block around the rider plays one of them at random for each tap.
    /// </summary>
    static Sound Crack(int step) => Track.Cook("block_crack_" + (step + 1), 0.7f, -17.5f, t =>
    {
        t.Noise(0, 0.05f, 5200, 3000, 0.5f, 0.2f, 0.001f, 6).Noise(0.02f, 0.1f, 1500, 800, 0.5f, 0.4f, 0.001f, 7);
        for (var i = 0; i < 3; i++) t.Note(i * 0.035f, 0.6f, Scale.Pitch(12 + step * 2 + i * 4), 0.22f - i * 0.05f, Wave.Bell, 0.001f, 7, pan: (i - 1) * 0.4f);
    });

    [Asset("Sounds/block_crack_1")]
    static Sound First() => Crack(0);

    [Asset("Sounds/block_crack_2")]
    static Sound Second() => Crack(1);

    [Asset("Sounds/block_crack_3")]
    static Sound Third() => Crack(2);

    [Asset("Sounds/ice_shatter")]
    static Sound Shatter() => Track.Cook("ice_shatter", 1.3f, -15.5f, t =>
    {
        t.Tone(0, 0.2f, 190, 70, 0.5f, fall: 6).Noise(0, 0.3f, 3800, 1900, 0.7f, 0.2f, 0.001f, 6);
        for (var i = 0; i < 16; i++) t.Note(0.02f + i * i * 0.004f, 0.4f, 1100 + i * 523 % 2300, 0.15f, Wave.Bell, 0.001f, 8, pan: i % 3 * 0.6f - 0.6f);
    });
}
