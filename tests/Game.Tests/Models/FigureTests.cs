/*
 * Checks the movement that is added to a figure by code: looking, trailing, hanging and springing
 * parts. Each test hangs components on one shared figure, moves it or sends it model events, runs
 * frames and reads the angles, positions or scales that result. Go is the usual drive, shifting
 * the figure a little before each frame so that the parts can work out its speed. Where a
 * component needs its references at the start, the figure is inactive until these are set.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>What moves on figures beyond their animations: heads, scarves, and all that hangs loose.</summary>
public sealed class FigureTests : GameTest
{
    readonly SceneObject m_figure = new("figure");

    /// <summary>
    /// Angles read from a node may run past 180; this makes 330 into -30, so that they can be
    /// compared with signs.
    /// </summary>
    static float Angle(float degrees) => GeometryUtils.NormaliseAngle180(degrees);

    [Fact]
    public void Who_stands_on_the_snow_stays_there_while_the_rider_is_on_a_ball()
    {
        TestMission.Begin();
        Mission.m_equipedFootball = true;
        var figure = m_figure.Add<ModelMesh>();
        figure.animator = m_figure.Add<Animator>();
        figure.animator.rules = new AnimatorRules("figure").Parameter("on_ground").Parameter("football");
        // A start value for on_ground keeps the football pose off although a ball is equipped. The
        // second call gives none, and the ball counts.
        figure.InitialiseAnimation(null, [new() { name = "on_ground", value = true }], null);
        Assert.Equal((true, false), (figure.GetBool("on_ground"), figure.GetBool("football")));
        figure.InitialiseAnimation(null, [new() { name = "football" }], null);
        Assert.True(figure.GetBool("football"));
    }

    /// <summary>An animation that keeps the head straight.</summary>
    sealed class Straight : Component
    {
        /// <summary>
        /// Undoes the turn in each frame, as a playing animation would. The look must therefore be
        /// laid over the pose anew and cannot build on its own last result.
        /// </summary>
        protected override void OnFrame() => Object[0].LocalRotation = Quaternion.Identity;
    }

    [Fact]
    public void A_head_turns_as_far_as_its_neck_allows_and_not_to_what_lies_behind()
    {
        m_figure.SetActive(false);
        var head = new SceneObject("head", m_figure);
        m_figure.Add<Straight>();
        var look = m_figure.Add<ModelLookNode>();
        look.segments = [new() { transform = head, baseWorldRotation = Vector3.Zero }];
        m_figure.SetActive(true);
        // Yaw is positive towards negative z: atan(3 / 9) gives 18.4 degrees. At 45 degrees the
        // neck stops at 30 on either side, and for a target behind the head goes back to 0.
        foreach (var (to, yaw) in new (Vector3, float)[] { (new(9, 0, 0), 0), (new(9, 0, -3), 18.4f), (new(9, 0, 9), -30), (new(-9, 0, -1), 0),
            (new(9, 0, -9), 30) })
        {
            // Without snap the head turns gradually; 120 frames let it settle.
            for (var i = 0; i < 120; i++)
            {
                look.OnModelLookAtUpdated(to, snap: false);
                Frames(1);
            }
            Assert.Equal(yaw, Angle(head.LocalEulerAngles.Y), 0.5f);
        }

        // Nothing can be seen from where one is oneself.
        look.OnModelLookAtUpdated(head.Position, snap: true);
        Frames(1);
        Assert.Equal(30, Angle(head.LocalEulerAngles.Y), 0.5f);
        look.OnModelLookAtUpdated(new(9, 0, 9), snap: true);
        // Checked without a frame in between, because snap must act at once.
        Assert.Equal(-30, Angle(head.LocalEulerAngles.Y), 0.5f);
        look.OnModelLookAtDisabled();
        Seconds(0.15f);
        // Caught on the way home: it has started to turn back but has not jumped.
        Assert.InRange(Angle(head.LocalEulerAngles.Y), -29, -5);
        Seconds(0.5f);
        Assert.Equal(0, Angle(head.LocalEulerAngles.Y), 0.1f);
    }

    [Fact]
    public void What_hangs_loose_trails_behind_and_does_not_whip_when_the_world_is_shifted()
    {
        m_figure.SetActive(false);
        var scarf = m_figure.Add<ScarfAnimation>();
        scarf.pivot = new("pivot", m_figure);
        var braid = new SceneObject("braid", m_figure).Add<SecondaryRotationMotion>();
        var lid = new SceneObject("lid", m_figure).Add<SecondaryPositionMotion>();
        lid.range = new(-0.2f, -0.2f, 0.2f, 0.2f);
        m_figure.SetActive(true);
        scarf.OnModelEvent(new() { name = "attached" });

        Go(new(30, 0), 120);
        Check(180, 0);
        // One frame of sudden climb throws the lid down as far as its range of 0.2 allows.
        Go(new(0, 30), 1);
        Assert.Equal(-0.2f, lid.Object.LocalPosition.Y, 0.05f);
        Go(new(0, 30), 119);
        Check(-90, 90);

        // Who is set down elsewhere during a pause, and stands, has not ridden there.
        Go(new(30, 0), 120);
        Time.Scale = 0;
        Frames(2);
        // A jump of 50 units to the left. Taken for a ride, it would swing the scarf round to the
        // other side, away from 180.
        m_figure.Position += new Vector3(-50, 0, 0);
        Frames(2);
        Time.Scale = 1;
        Frames(60);
        Assert.InRange(MathF.Abs(Angle(scarf.pivot.EulerAngles.Z - 180)), 0, 2);
        Go(new(0, 30), 120);

        // Too slow to turn it, too steady to shake the lid.
        Go(new(3, 0), 30);
        // At 3 units a second the scarf keeps its old -90. The braid may be anywhere between its
        // old and new direction, hence the wide tolerance.
        Check(-90, 0, braidWithin: 91);
        Go(new(30, 0), 120);
        var rest = lid.Object.LocalPosition;
        m_figure.Position += new Vector3(-10000, 0, 0);
        // The figure and the world move together by 10000 units, and this tells the parts. Taken
        // as movement in one frame, it would be 600000 units a second.
        Recentre(Make<Location>(), new(10000, 0, 0));
        Go(new(30, 0), 1);
        Check(180, 0);
        Assert.Equal(rest.X, lid.Object.LocalPosition.X, 0.01f);

        // The difference is normalised before comparing, so an angle just short of -180 still
        // matches 180.
        void Check(float scarfAngle, float braidAngle, float braidWithin = 2)
        {
            Assert.InRange(MathF.Abs(Angle(scarf.pivot.EulerAngles.Z - scarfAngle)), 0, 2);
            Assert.InRange(MathF.Abs(Angle(braid.Object.EulerAngles.Z - braidAngle)), 0, braidWithin);
        }
    }

    [Fact]
    public void The_least_stir_throws_nothing_while_time_comes_to_a_stop()
    {
        var lid = new SceneObject("lid", m_figure).Add<SecondaryPositionMotion>();
        Frames(2);
        Time.Scale = 0.001f;
        // The figure moves 0.01 units while hardly any game time passes. Divided by that time,
        // 0.001 / 60 seconds, it would look like 600 units a second and fling the lid.
        Go(new(0, 0.6f), 1);
        Assert.InRange(lid.Object.LocalPosition.Length(), 0, 0.02f);
    }

    [Fact]
    public void A_braid_trails_in_a_ride_and_hangs_behind_whoever_stands_and_breathes()
    {
        var braid = new SceneObject("braid", m_figure).Add<SecondaryRotationMotion>();
        (braid.hangsBelow, braid.hangingAngle) = (2.5f, 35);
        m_figure.LocalEulerAngles = new(0, 48, 0);
        Go(new(0, -30), 60);
        Assert.Equal(-90, Angle(braid.Object.EulerAngles.Z), 2f);
        // Breathing: up and down at 1 unit a second, below the 2.5 of hangsBelow. The braid then
        // takes its yaw from the figure, 48, and its tilt from hangingAngle, 35, instead of
        // following the movement.
        for (var i = 0; i < 8; i++) Go(new(0, i % 2 == 0 ? 1 : -1), 20);
        Assert.Equal(48, Angle(braid.Object.EulerAngles.Y), 1f);
        Assert.Equal(35, Angle(braid.Object.EulerAngles.Z), 1f);
        Go(new(30, 0), 120);
        Assert.Equal(0, Angle(braid.Object.EulerAngles.Z), 1f);
    }

    /// <summary>
    /// Speed is in units a second at 60 frames a second. The shift does not depend on Time.Scale,
    /// which the tests with slowed time rely on.
    /// </summary>
    void Go(Vector2 speed, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            m_figure.Position += new Vector3(speed / 60, 0);
            Frames(1);
        }
    }

    [Fact]
    public void Springs_shoot_out_at_a_jump_and_hide_again()
    {
        m_figure.SetActive(false);
        var board = m_figure.Add<BoardSpringAnimation>();
        var spring = new SceneObject("spring", m_figure);
        board.springNodes = [spring];
        m_figure.SetActive(true);
        Assert.Equal(0, spring.LocalScale.Z);
        board.OnModelEvent(new() { name = "jump" });
        // The peak is collected over 20 frames because the spring overshoots to between 2 and 4
        // before it settles at 1.
        var longest = 0f;
        for (var i = 0; i < 20; i++)
        {
            Frames(1);
            longest = MathF.Max(longest, spring.LocalScale.Z);
        }
        Assert.InRange(longest, 2, 4);
        Seconds(0.5f);
        Assert.Equal(1, spring.LocalScale.Z, 0.01f);
        Seconds(1.5f);
        Assert.Equal(0, spring.LocalScale.Z);
        // In the shop the spring comes out without the jump's overshoot having to be waited for,
        // and rests at exactly 1.
        board.OnModelEvent(new() { name = "shop" });
        Seconds(1);
        Assert.Equal(1, spring.LocalScale.Z);
    }
}
