/*
 * Spawns creatures just ahead of the rider and checks what becomes of him by his name, category,
 * attachments and followers. Begin starts a run without the threat, Meet brings one creature into
 * contact, Ride lets time pass and Hurt deals one hit. Ride keeps him invulnerable, so the hits
 * that count are those of Hurt, which overrides that.
 */
using System.Numerics;
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>Whoever lives on the mountain and can be ridden, carried or hitched.</summary>
public sealed class CreatureScenes : SceneTest
{
    static Player Rider => Player.Instance!;

    /// <summary>Rocks do not count here.</summary>
    static void Ride(double seconds)
    {
        for (; seconds > 0; seconds -= 0.1)
        {
            // Renewed before each step of 0.1, so the second of protection does not run out on the
            // way.
            Rider.InvulnerabilityTimer = 1;
            Stage.Step(0.1);
        }
    }

    static void Meet(string creature)
    {
        var x = Rider.Object.Position.X + 12;
        PhysicsManager.Instance!.GetGroundHeight(x, out var ground);
        var met = Pool.Spawn(AssetStore.Load<SceneObject>("Creatures/" + creature), new Vector3(x, ground + 1.2f, 0), Quaternion.Identity)!;
        Ride(1.2);

        // However fast each of them was: now they touch. Whoever carries him has him come down on its back.
        var above = creature == "chick" ? 0 : 4;
        for (var i = 0; i < 20 && met.IsActive; i++)
        {
            // Both move on between steps, so he is set on the creature anew each time, for at most
            // 20 steps. A creature that is no longer active has been taken up.
            Rider.Object.Position = met.Position + new Vector3(0, above, 0);
            Stage.Step(1 / 30.0);
        }
        Assert.False(met.IsActive, $"nothing came of the {creature}");
    }

    static void Hurt()
    {
        // The first flag lets a penguin take the hit for him; the second is needed because Ride
        // has just left him invulnerable.
        Rider.TakeDamage(Player.DamageFlags.UseAttachmentsAsShields | Player.DamageFlags.IgnoreInvulnerability);
        Stage.Step(0.2);
    }

    void Begin()
    {
        PlaceRun.SetUp();
        Stage.Step(0.2);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        Ride(2);
    }

    [Scene]
    public void Two_penguins_take_two_hits()
    {
        Begin();
        Meet("chick");
        Ride(1);
        Meet("chick");
        Ride(0.5);
        Picture("two penguins");
        Assert.Equal(2, Rider.GetAttachmentCount());
        for (var left = 1; left >= 0; left--)
        {
            Hurt();
            if (left == 1) Picture("one falls");
            Assert.Equal(("skier", left), (Rider.Object.Name, Rider.GetAttachmentCount()));
            Ride(1.2);
        }
        // No penguin is left to take this one, so he falls himself.
        Hurt();
        Assert.Equal("skier_tumble", Rider.Object.Name);
    }

    [Scene]
    public void A_yeti_carries_him_until_it_is_tired()
    {
        Begin();
        Meet("chick");
        Ride(1);
        Meet("yeti");
        Ride(0.5);
        Picture("yeti");
        // The penguin picked up before must still be with him on the yeti's back.
        Assert.Equal(("yeti", true), (Rider.Category, Rider.HasAttachment("penguin")));
        Stage.Hands.Hold(Key.Space);
        Ride(0.5);
        Stage.Hands.Release(Key.Space);
        Picture("yeti in the air");
        // Waits up to 16 seconds for the yeti to give up by itself; no hit is dealt here.
        for (var i = 0; i < 160 && Rider.Category == "yeti"; i++) Ride(0.1);
        Ride(0.2);
        Picture("yeti left behind");
        Assert.NotEqual("yeti", Rider.Category);
    }

    [Scene]
    public void Three_reindeer_draw_him_and_leave_one_by_one()
    {
        Begin();
        for (var i = 0; i < 3; i++)
        {
            Meet("reindeer");
            Ride(1);
            // The name counts from zero and the followers from one: the third reindeer gives
            // reindeer_2 and 3.
            Assert.Equal(("reindeer_" + i, i + 1), (Rider.Object.Name, Rider.Followers.Count));
            Picture($"team of {i + 1}");
        }
        // Each hit costs one reindeer, 2, 1, 0, and after the last he is the plain skier again.
        for (var i = 2; i >= 0; i--)
        {
            Hurt();
            Assert.Equal(i, Rider.Followers.Count);
            Ride(1.2);
        }
        Assert.Equal("skier", Rider.Object.Name);
    }
}
