/*
 * Tests clips on a small figure whose arm rests at a turn of 10 degrees, so that expected angles
 * are the rest pose plus what the clip adds. ClipPlayer is tried by sampling one moment and by
 * playing over frames, Animator through its parameters and the rules between states. The last test
 * makes sure that a copied figure is moved by its own player.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class AnimationTests : EngineTest
{
    sealed class Ear : Component
    {
        public int steps;
        public float size;

        /// <summary>
        /// Called by its name from the moment that the clip sets with At, so renaming it means
        /// changing the text there, too.
        /// </summary>
        void Step() => steps++;
    }

    static float Degrees(SceneObject o)
    {
        var z = Rotations.ToEuler(o.LocalRotation).Z;
        // Turns 350 into -10, so that small turns to either side lie close together. The half
        // degree keeps a half turn with a little rounding error from jumping to -180.
        return z > 180.5f ? z - 360 : z;
    }

    static (SceneObject Figure, SceneObject Arm) Figure()
    {
        var figure = new SceneObject("figure");
        var arm = new SceneObject("arm", new SceneObject("body", figure)) { LocalPosition = new Vector3(1, 0, 0), LocalEulerAngles = new Vector3(0, 0, 10) };
        return (figure, arm);
    }

    [Fact]
    public void A_clip_moves_nodes_from_their_rest_pose_and_tells_its_moments()
    {
        var (figure, arm) = Figure();
        var ear = figure.Add<Ear>();
        var player = figure.Add<ClipPlayer>();
        // A node can be given by its bare name, as in Turn, or by its path, as in Move.
        player.clips.Add(new Clip("wave", 1).Ease(EaseKind.Linear).Turn("arm", (0, 0), (1, 90)).Move("body/arm", 0, 2).At(0.5f, "Step")
            .Field<Ear>("", (e, v) => e.size = v, (0, 0), (1, 4)));

        player.Play("unknown");
        Assert.False(player.IsPlaying);
        player.Sample("wave", 0.5f);
        // Half of 90 on top of the 10 at rest.
        Assert.Equal(55, Degrees(arm), 0.1);
        Assert.Equal(new Vector3(1, 2, 0), arm.LocalPosition);

        player.Play();
        Frames(25);
        // After 25 frames, about 0.42 seconds, the moment at 0.5 is still ahead; seven more go
        // past it.
        Assert.Equal(0, ear.steps);
        Frames(7);
        Assert.Equal(1, ear.steps);
        Assert.Equal(0.54f, player.NormalisedTime, 0.02);
        Frames(60);
        Assert.False(player.IsPlaying);
        // The clip has ended and leaves the arm in its last pose, 10 + 90.
        Assert.Equal(100, Degrees(arm), 0.1);
        Assert.Equal(4, ear.size, 0.001);

        player.Speed = -1;
        player.Play();
        Frames(30);
        // Played backwards from the end, half a second leads to the middle and so to 55 again.
        Assert.Equal(55, Degrees(arm), 2);
    }

    [Fact]
    public void States_follow_conditions_and_blend()
    {
        Clip low = new Clip("low", 0).Turn("arm", 20), high = new Clip("high", 0).Turn("arm", 60), spin = new Clip("spin", 0.5f).Ease(EaseKind.Linear)
            .Turn("arm", (0, 0), (0.5f, 360));
        // The spin begins when both conditions hold, without a blend. It goes back once its clip
        // has run through, blending over 0.2 seconds, while the second layer adds its 5 degrees
        // throughout.
        var rules = new AnimatorRules("rules")
            .State("ride", "speed", (0, low), (1, high)).State("spin", spin)
            .Go("ride", "spin", "trick & lives>1", blend: 0).Go("spin", "ride", blend: 0.2f, after: 1)
            .AddLayer().State("lean", new Clip("lean", 0).Turn("arm", 5));
        var (figure, arm) = Figure();
        var animator = figure.Add<Animator>();
        animator.rules = rules;
        var left = new List<string>();
        animator.StateLeft += left.Add;

        animator.SetFloat("nonsense", 3);
        Assert.Equal(0, animator.GetFloat("nonsense"));
        animator.SetFloat("speed", 0.5f);
        Frames(2);
        // 10 at rest, 40 halfway between low and high at speed 0.5, and 5 from the second layer.
        Assert.Equal(10 + 40 + 5, Degrees(arm), 0.1);

        animator.SetTrigger("trick");
        Frames(1);
        // The trigger alone is not enough, but it stays set and works as soon as there are two
        // lives; passing into the spin then uses it up.
        Assert.Empty(left);
        animator.SetInteger("lives", 2);
        Frames(1);
        Assert.Equal(["ride"], left);
        Assert.False(animator.GetBool("trick"));

        // Back from the full turn the short way: never more than the ride's own 40 degrees off.
        Frames(30);
        Assert.Equal(["ride", "spin"], left);
        for (var i = 0; i < 12; i++)
        {
            // The ride rests at 55 and a full turn ends at 15, both with rest pose and second
            // layer. Blending the long way round would leave this range.
            Assert.InRange(Degrees(arm), 14, 56);
            Frames(1);
        }
    }

    [Fact]
    public void Copies_move_their_own_nodes()
    {
        var (figure, arm) = Figure();
        var player = figure.Add<ClipPlayer>();
        player.clips.Add(new Clip("up", 1).Turn("arm", 45));
        player.Sample("up", 0);
        // Copied while the arm is already at 55. If the copy took that for its rest pose, the clip
        // would bring it to 100.
        var copy = figure.Copy();
        copy.Get<ClipPlayer>()!.Sample("up", 0);
        Assert.Equal(55, Degrees(copy.Find("body/arm")!), 0.1);
        Assert.Equal(55, Degrees(arm), 0.1);
    }
}
