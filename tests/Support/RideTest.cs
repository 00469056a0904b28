/*
 * Builds a ride in code on top of the game that the base constructor has started. A test lays
 * ground, makes a template and spawns a player from it; only then can it swap bodies.
 */
using System.Numerics;

namespace Vornhale.Support;

/// <summary>Has what a ride needs: gravity, a pool, ground, and templates of bodies to ride on it.</summary>
public abstract class RideTest : GameTest
{
    protected static readonly SurfaceMaterial Snow = new("snow");

    protected RideTest()
    {
        Make<Pool>();
        Physics.Gravity = new Vector2(0, -50);
    }

    protected static EdgeCollider Ground(Func<float, float> height, float from = -100, float to = 2000, float step = 5, string name = "ground")
    {
        var o = new SceneObject(name);
        o.SetActive(false);
        var edge = o.Add<EdgeCollider>();
        // Both ends get a point: the defaults give 2100 / 5 + 1 = 421. The cast rounds down, so a
        // step that does not divide the span ends the ground short of "to".
        edge.points = [.. Enumerable.Range(0, (int)((to - from) / step) + 1).Select(i => new Vector2(from + i * step, height(from + i * step)))];
        edge.material = Snow;
        o.SetActive(true);
        return edge;
    }

    protected static T Template<T, TActor>(string category) where T : Player, new() where TActor : Actor, new()
    {
        var template = SceneObject.NewTemplate(category);
        var circle = template.Add<CircleCollider>();
        circle.radius = 0.75f;
        circle.material = Snow;
        template.Add<Body>();
        // Rays for ground hit every layer, so the ground needs none set.
        template.Add<TActor>().basePhysics.groundRaycastLayerMask = LayerMask.All;
        var player = template.Add<T>();
        player.category = category;
        return player;
    }

    protected static Player_Skier Skier(string category = "skier") => Template<Player_Skier, Actor_Skier>(category);

    protected static Player Spawn(Player template, float x = 0, float y = 1) =>
        PlayerManager.SpawnPlayer(template, PlayerManager.PlayerType.Human_Local, new Vector3(x, y, 0), Quaternion.Identity);

    /// <summary>
    /// Needs a live player with an actor, whose position and velocity carry over; rotation starts
    /// afresh.
    /// </summary>
    protected static Player Become(Player template) =>
        PlayerManager.ReplacePlayer(Player.Instance!, template, Player.Instance!.Object.Position, Quaternion.Identity, Player.Instance.Actor!.Velocity,
            FlamePowerup.Level.None);
}
