/*
 * Pits the rider against two hunters and checks when they reach him and when they don't. The rider
 * does not ride by himself: Hold pins him at a chosen distance and height while the hunter moves
 * freely, and Contains tells whether he is within its grasp. Catch then puts the caught rider in
 * his place, and the scenes look at what the hunter does with him.
 */
using System.Numerics;

namespace Vornhale.Playthrough;

/// <summary>Those who hunt by moonlight can be outwitted: by whoever jumps.</summary>
public sealed class NightHunterScenes : SceneTest
{
    /// <summary>Keeps the rider so far before the hunter and so high above the ground.</summary>
    static void Hold(Threat hunter, double seconds, float lead, float height, Func<bool>? until = null)
    {
        // Steps of 1/30 second, so 1.5 seconds make 45. The condition is asked before each step:
        // if it holds at the start, nothing moves.
        for (var i = 0; i < seconds * 30 && until?.Invoke() != true; i++)
        {
            // Taken anew from the hunter in each step, so the lead stays the same however fast he
            // runs.
            var x = hunter.Object.Position.X + lead;
            PhysicsManager.Instance!.GetGroundHeight(x, out var ground);
            Player.Instance!.Object.Position = new Vector3(x, ground + height, 0);
            Stage.Step(1 / 30.0);
        }
    }

    [Scene]
    public void The_chomper_runs_through_below_whoever_jumps_and_takes_whoever_does_not()
    {
        var chomper = Hunt<Chomper>("chomper", behind: 20);
        Hold(chomper, 1.5, lead: 12, height: 1);
        Assert.True(chomper.animator!.GetBool("near_player"));
        Picture("it has seen him");
        Hold(chomper, 0.2, lead: 0, height: 14);
        Assert.False(chomper.Contains(Player.Instance!.Object.Position));
        // A negative lead puts the rider behind: the chomper has run past below him and must now
        // stand almost still.
        Hold(chomper, 2, lead: -8, height: 1);
        Assert.False(chomper.Contains(Player.Instance.Object.Position));
        Assert.InRange(chomper.Object.Get<Body>()!.Velocity.Length(), 0, 1);
        Picture("it waits");
        Hold(chomper, 0.1, lead: 1, height: 1);
        Assert.True(chomper.Contains(Player.Instance.Object.Position));
        Catch();
        Stage.Step(1);
        // Exactly equal, since the caught rider is carried along with the chomper.
        Assert.Equal(chomper.Object.Position, Player.Instance.Object.Position);
        Picture("it has him");
    }

    [Scene]
    public void The_police_whistle_dive_and_take_whoever_has_not_jumped()
    {
        var police = Hunt<Police>("police", behind: 20);
        Hold(police, 0.3, lead: 7, height: 1);
        Picture("a whistle");
        Assert.False(police.CanAttack || IsCaught());
        // Ends at the moment of the catch, so the picture shows the dive itself.
        Hold(police, 0.7, lead: 6, height: 1, until: IsCaught);
        Assert.True(IsCaught());
        Picture("a dive");

        // Missed, he is picked up and tries again, but never while somebody sits there with his hands up.
        Hold(police, 3, lead: 6, height: 9, until: () => police.CanAttack);
        Assert.True(police.CanAttack);
        Catch();
        Stage.Step(2);
        Assert.True(police.CanAttack);
        Assert.InRange(Player.Instance!.Object.Position.X - police.Object.Position.X, 2, 9);
        Picture("a notebook");

        bool IsCaught() => police.Contains(Player.Instance!.Object.Position);
    }

    /// <summary>
    /// Swaps the rider for the location's dead one on the same spot, at rest and without flames.
    /// </summary>
    static void Catch()
    {
        var rider = Player.Instance!.Object;
        PlayerManager.ReplacePlayer(Player.Instance, Location.Instance!.GetDeadPlayerPrefab()!, rider.Position, Quaternion.Identity, Vector2.Zero,
            FlamePowerup.Level.None);
    }
}
