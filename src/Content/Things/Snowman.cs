/*
 * Builds a snowman from nested nodes: a body that is touched as a whole, a hand that may hold
 * something, and a head that carries the hat. Body and hat have separate triggers with separate
 * categories, and the two stunt descriptors pay for them by those categories, 10 points for the
 * body and 50 for the hat. Taking the hat spawns the flying one, a separate effect drawn by the
 * same Hat method. The drawing methods work around the origin of the node they hang on, so shapes
 * and node positions have to change together.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A snowman. He falls to powder and is worth points. A rider who just clears him takes his hat.</summary>
static class Snowman
{
    /// <summary>
    /// The hat's trigger hangs on the head, so it turns and tilts with it; upright, its centre is
    /// 2.55 + 0.82 + 0.4 = 3.77 above his foot, before scaling. Whatever is added as a child of the
    /// hand joins the draw, and at a chance of 0.8 the hand sometimes stays empty. Felt and comb
    /// must be added before UnlockableObject, whose setup finds them by name.
    /// </summary>
    [Asset("Course/snowman")]
    static SceneObject Build() => Make.Template("snowman", Layers.Trigger_Player)
        .With<InteractionTrigger>(touch =>
        {
            (touch.category, touch.radius, touch.initialDelay) = (Kinds.Snowman, 1.5f, 0);
            touch.passConfig.effect = AssetStore.Load<SceneObject>("Effects/powder");
            // Once he has been hit he is gone, so he cannot be hit again for more points.
            touch.passConfig.disableOnPass = true;
        })
        .SweptAway("Effects/powder")
        .Mesh(Body)
        .Child("hand", new(1.42f, 2.56f, -0.15f), hand => hand.With<RandomChild>(holds => holds.chance = 0.8f)
            .Child("broom", Vector3.Zero, o => o.Mesh(Broom)).Child("mug", Vector3.Zero, o => o.Mesh(Mug)).Child("mitten", Vector3.Zero, o => o.Mesh(Mitten))
                .Child("flag", Vector3.Zero, o => o.Mesh(Flag)))
        .Child("head", new(0, 2.55f, 0), head => head.With<RandomEulerRotation>(looks => looks.rotationRange = new(-4, -48, -8, 4, 48, 8)).Mesh(Head)
            .Child("hat", new(0.04f, 0.82f, 0), hat => hat.Circle(0.8f, isTrigger: true, at: new Vector2(0, 0.4f))
                .With<EffectTrigger>(off => (off.effectCategory, off.disableOnTrigger, off.effectPrefab) =
                    (Kinds.Hat, true, AssetStore.Load<SceneObject>("Effects/hat")))
                .Child("felt", Vector3.Zero, felt => felt.Mesh(Hat)).Child("comb", Vector3.Zero, comb => comb.Mesh(Comb))
                .With<UnlockableObject>(joke => (joke.requiredItem, joke.lockedObject, joke.unlockedObject) =
                    (AssetStore.Load<Item>("Items/costume/chicken"), hat.Find("felt"), hat.Find("comb")))))
        .Scaled(DrawnSize.Thing);

    [Asset("Stunts/pass_snowman")]
    static Stunt_InteractionPass.InteractionDescriptor Passed() => new() { category = Kinds.Snowman, description = "STUNT_PASS_SNOWMAN", score = 10 };

    [Asset("Stunts/hat")]
    static Stunt_TriggerEffect.TriggerDescriptor HatTaken() => new() { category = Kinds.Hat, description = "STUNT_HAT", score = 50 };

    /// <summary>The hat, which flies off and keeps flying until the snow has it.</summary>
    [Asset("Effects/hat")]
    static SceneObject FlyingHat() => Make.Template("hat").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        // With a rate of 0 the burst is all the snow there is, and the maximum equals it so that
        // no flake is left out.
        p.rate = 0; p.burst = p.maxParticles = 8; p.duration = 0.1f; p.lifetime = (1.8f, 2);
        p.size = (0.1f, 0.25f); p.scale = (1, 1, 0); p.spread = 80; p.speed = (3, 7); p.gravity = 14;
        (p.startColour, p.endColour) = (FreshSnow, SnowShade);
    }).With<FXDebris>(hat =>
    {
        // Nearly as fast as the rider who took it, or nobody would see it land.
        hat.initialVelocity = new Vector3Range(32, 16, -3, 40, 21, -1);
        // The landing goes by the clock and not by contact: the clip below calls Destroy after
        // 1.08 seconds, which replaces the hat with a puff of snow. New velocities need a new
        // time, or it bursts in mid-air or under the ground.
        hat.rotationVelocity = new Vector3Range(0, 0, -700, 0, 0, -400);
    }).With<SpaceshipDestroyable>(landed => (landed.root, landed.effect) = (landed.Object, AssetStore.Load<SceneObject>("Effects/snow_puff")))
        .Plays(new Clip("fall", 2).At(1.08f, nameof(SpaceshipDestroyable.Destroy)))
        .Child("felt", Vector3.Zero, o => o.Mesh(Hat).Scaled(DrawnSize.Thing)).Sounds("powder", volume: 0.5f);

    static void Body(FacetMesh m)
    {
        // He has brought some snow of his own, for places where there is none for miles.
        m.Boulder(new(0.1f, 0.02f, 0.1f), new(2.3f, 0.24f, 1.9f), Snow, 4, 4, 11, 0.12f);
        m.Boulder(new(0, 0.75f, 0), new(1.05f, 0.9f, 1), Snow, 2, 7, 10, 0.04f);
        // Reaches down to 1.27, while the ball below reaches up to 1.65, so no gap shows between
        // them.
        m.Boulder(new(0, 1.95f, 0), new(0.76f, 0.68f, 0.74f), Snow, 5, 7, 10, 0.04f);
        m.Limb(new(0, 2.4f, 0), new(0, 2.58f, 0), 0.6f, 0.56f, Coat, 9);
        m.Box(new(-0.35f, 2.1f, -0.62f), new(0.28f, 0.8f, 0.12f), CoatShade, 0.15f);
        // Like the end of the scarf, the buttons sit at negative z, the side that faces the
        // camera.
        for (var i = 0; i < 3; i++) m.Boulder(new(-0.1f, 1.55f + i * 0.3f, -0.74f), new(0.08f, 0.08f, 0.06f), Dark, 1, 4, 6, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The right arm ends at (1.5, 2.6, -0.15), close to the "hand" node in Build. If the
            // arm moves, that node must follow, or things float beside it.
            m.Limb(new(side * 0.65f, 2.05f, 0), new(side * 1.5f, 2.6f, -0.15f), 0.06f, 0.04f, Trunk, 5);
            m.Limb(new(side * 1.25f, 2.42f, -0.1f), new(side * 1.35f, 2.8f, -0.1f), 0.04f, 0.02f, Trunk, 5);
        }
    }

    // ---- things that somebody has put into his hand ----

    internal static void Broom(FacetMesh m)
    {
        // The origin is his grip. The hand is 2.56 up, so the stick ends at 0.36, and a longer one
        // would soon poke into the ground.
        m.Limb(new(0.05f, -2.2f, 0), new(-0.05f, 1, 0), 0.07f, 0.07f, WoodLight, 5);
        m.Limb(new(-0.05f, 0.9f, 0), new(-0.09f, 1.8f, 0), 0.16f, 0.4f, Sun, 7, 0.6f);
        m.Limb(new(-0.05f, 0.95f, 0), new(-0.06f, 1.1f, 0), 0.2f, 0.22f, Coat, 7, 0.6f);
    }

    internal static void Mug(FacetMesh m)
    {
        m.Limb(new(0.05f, -0.1f, 0), new(0.05f, 0.5f, 0), 0.25f, 0.28f, Token, 9);
        // The mug is drawn as a solid piece, so the drink is a thin disc on top of the rim.
        m.Limb(new(0.05f, 0.5f, 0), new(0.05f, 0.52f, 0), 0.22f, 0.2f, WoodDark, 9);
        m.Curve(new(0.28f, 0.4f, 0), new(0.62f, 0.42f, 0), new(0.6f, 0, 0), new(0.27f, 0.02f, 0), 0.05f, 0.05f, Token, 5);
    }

    internal static void Mitten(FacetMesh m)
    {
        m.Boulder(new(0.08f, 0.34f, 0), new(0.27f, 0.36f, 0.18f), Coat, 2, 6, 8, 0);
        m.Boulder(new(-0.2f, 0.24f, 0), new(0.11f, 0.2f, 0.11f), Coat, 3, 5, 7, 0);
        m.Limb(new(0.05f, -0.1f, 0), new(0.06f, 0.08f, 0), 0.24f, 0.24f, Cream, 8, 0.7f);
    }

    static void Flag(FacetMesh m)
    {
        m.Limb(new(0, -0.4f, 0), new(0.12f, 1.9f, 0), 0.05f, 0.05f, WoodLight, 5);
        // The cloth has no thickness, so it takes two triangles, one facing each way, to be seen
        // however the flag is turned.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Triangle(new(0.12f, 1.85f, 0), new(0.08f, 1, 0), new(1.2f, 1.35f, 0), Sun, side * Vector3.UnitZ);
    }

    static void Head(FacetMesh m)
    {
        m.Boulder(new(0, 0.42f, 0), new(0.56f, 0.52f, 0.55f), Snow, 8, 7, 10, 0.03f);
        m.Limb(new(-0.05f, 0.4f, -0.48f), new(-0.4f, 0.36f, -1.05f), 0.11f, 0.01f, Glass, 6);
        // Both eyes are shifted by -0.08 and the nose points to negative x, so he looks back up
        // the course, towards riders who are coming.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(side * 0.2f - 0.08f, 0.58f, -0.48f), new(0.08f, 0.09f, 0.06f), Dark, 1, 4, 6, 0);
    }

    static void Hat(FacetMesh m)
    {
        m.Limb(Vector3.Zero, new(0, 0.09f, 0), 0.64f, 0.62f, Dark, 10);
        m.Limb(new(0, 0.08f, 0), new(0.05f, 0.66f, 0), 0.4f, 0.44f, Dark, 10);
        // Slightly wider than the crown at this height (0.44 against about 0.41), so that the band
        // is not buried in the felt.
        m.Limb(new(0, 0.1f, 0), new(0, 0.24f, 0), 0.43f, 0.44f, Coat, 10);
    }

    /// <summary>A comb, which sometimes replaces the hat if the rider comes by as a chicken himself.</summary>
    static void Comb(FacetMesh m)
    {
        // The two middle lobes stand 0.14 higher, at 0.34 instead of 0.2, which rounds the comb.
        for (var i = 0; i < 4; i++) m.Boulder(new(-0.35f + 0.25f * i, 0.2f + 0.14f * (i is 1 or 2 ? 1 : 0), 0), new(0.2f, 0.34f, 0.12f), Coat, 2, 5, 8, 0);
        // Hangs below the hat's origin, at 0.82 - 0.6 = 0.22 on the head, just under the nose.
        m.Boulder(new(-0.42f, -0.6f, -0.1f), new(0.1f, 0.2f, 0.1f), Coat, 2, 5, 7, 0);
    }
}
