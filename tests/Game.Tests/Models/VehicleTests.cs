/*
 * Checks wheels, suspension and footsteps of figures against flat ground. Node adds a named part
 * and enters it in the figure's mesh, Feel adds the physics component that works on it, and Start
 * activates the figure and reports a running engine. The figure is inactive until then, so nodes
 * and settings must be complete first; afterwards the tests move it by hand and read the part's
 * rotation or position.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class VehicleTests : RideTest
{
    readonly SceneObject m_figure = new("car") { Position = new Vector3(0, 1, 0) };

    public VehicleTests()
    {
        Make<PhysicsManager>();
        m_figure.SetActive(false);
    }

    SceneObject Node(string name, Vector3 at)
    {
        var node = new SceneObject(name, m_figure) { LocalPosition = at };
        // The first node brings the mesh along and later ones share it, so the physics parts find
        // all names in one place.
        var mesh = m_figure.Get<ModelMesh>() ?? m_figure.Add<ModelMesh>();
        mesh.nodes = [.. mesh.nodes, new ModelMesh.Node { name = name, transform = node }];
        return node;
    }

    T Feel<T>() where T : ModelPhysics, new()
    {
        var part = m_figure.Add<T>();
        part.groundRaycastLayerMask = LayerMask.All;
        return part;
    }

    void Start()
    {
        m_figure.SetActive(true);
        m_figure.Send("OnModelEvent", new ModelMesh.ModelEvent { name = "engine_start" });
    }

    [Fact]
    public void A_wheel_rolls_with_the_ground_once_the_engine_runs()
    {
        Ground(_ => 0);
        // With the figure at height 1 the hub is 0.5 above the ground, which gives the wheel its
        // radius.
        var wheel = Node("front_wheel", new Vector3(0, -0.5f, 0));
        Feel<ModelPhysics_Wheel>().rotationAxis = -Vector3.UnitZ;
        // Active but without the engine event: rolling must leave the wheel as it is.
        m_figure.SetActive(true);
        Roll(10);
        Assert.Equal(Quaternion.Identity, wheel.LocalRotation);

        Start();
        Roll(10);

        // 0.05 units a step on a radius of a half: 0.1 radians each, clockwise. The first step only finds the ground.
        var before = Angle();
        Roll(5);
        // Five steps of 0.1 make 0.5 radians, with room for one step more or less.
        Assert.InRange(before - Angle(), 0.4f, 0.6f);

        // A quaternion holds the sine and cosine of half the angle, hence the doubling.
        float Angle() => 2 * MathF.Atan2(wheel.LocalRotation.Z, wheel.LocalRotation.W);

        void Roll(int steps)
        {
            for (var i = 0; i < steps; i++)
            {
                m_figure.Position += new Vector3(0.05f, 0, 0);
                Seconds(Time.FixedDelta);
            }
        }
    }

    [Fact]
    public void A_spring_gives_way_at_once_and_stretches_slowly()
    {
        Ground(_ => 0);
        Node("front_contact", new Vector3(0, -1, 0)).LocalEulerAngles = new Vector3(90, 0, 0);
        var axle = Node("front_suspension", Vector3.Zero);
        Feel<ModelPhysics_Suspension>().suspensionAnimLocalDir = -Vector3.UnitY;
        Start();
        // The contact lies 1 below the figure, so lowering it to 0.9 presses the contact 0.1 into
        // the ground and the axle has to rise by as much.
        m_figure.Position = new Vector3(0, 0.9f, 0);
        Seconds(0.1f);
        Assert.Equal(0.1f, axle.LocalPosition.Y, 3);

        m_figure.Position = new Vector3(0, 5, 0);
        Seconds(Time.FixedDelta);
        // One step after the ground is gone the axle has not yet dropped below its middle; only
        // with time does it reach -0.15.
        Assert.InRange(axle.LocalPosition.Y, 0, 0.05f);
        Seconds(1);
        Assert.Equal(-0.15f, axle.LocalPosition.Y, 2);
    }

    [Fact]
    public void Two_blended_clips_take_one_step()
    {
        var handler = new SceneObject("figure").Add<AnimatorEventHandler>();
        handler.footstepEvents = [new() { name = "step", footstepType = FootstepType.Front }];
        var steps = 0;
        handler.Footstepped += _ => steps++;
        handler.HandleEvent("step");
        // The same step twice in one frame counts once, as both clips report it. After a frame it
        // counts again, so there are 2 and not 3.
        handler.HandleEvent("step");
        Frames(1);
        handler.HandleEvent("step");
        Assert.Equal(2, steps);
    }
}
