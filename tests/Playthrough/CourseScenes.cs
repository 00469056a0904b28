/*
 * Lays the chunks of one course end to end and adds gravity, a pool, ridges and a camera. One
 * scene sets props on the snow and compares pictures taken before and after; the other throws a
 * rider into the air and steers him round once. Both need SetUp first, since GroundAt casts
 * against the laid course and LookAt moves the camera and ridges made there.
 */
using System.Numerics;

namespace Vornhale.Playthrough;

/// <summary>The first mountain with a rider on it, without menus and missions around them.</summary>
public sealed class CourseScenes : SceneTest
{
    SceneObject m_ridges = null!;
    Camera m_camera = null!;

    void SetUp()
    {
        Layers.SetUp();
        Physics.Gravity = new Vector2(0, -50);
        new SceneObject("Pool").Add<Pool>();
        new SceneObject("PhysicsManager").Add<PhysicsManager>();
        var position = Vector3.Zero;
        foreach (var chunk in AssetStore.Load<TerrainChunkSet>("Courses/frost_peaks")!.GetAllChunks())
        {
            // Each chunk starts where the last one ended: after one of length 100 and heightDelta
            // -30, the next stands at (100, -30).
            chunk.variants[0].mesh!.Copy(position, Quaternion.Identity);
            position += new Vector3(chunk.variants[0].length, chunk.variants[0].heightDelta, 0);
        }
        m_ridges = AssetStore.Load<Location>("Common/Locations/location_frost_peaks")!.environmentSettings.otherPrefabs[0].Copy();
        m_camera = new SceneObject("eye").Add<Camera>();
        Camera.Main = m_camera;
        m_camera.clear = ClearMode.Sky;
        m_camera.fieldOfView = 26.56f;
        m_camera.far = 2500;
    }

    void LookAt(Vector2 point, float distance = 62)
    {
        m_camera.Object.Position = new Vector3(point.X + 8, point.Y + 1, -distance);
        // The ridges move with the point looked at, so they stay behind it anywhere on the course.
        m_ridges.Position = new Vector3(point, 0);
    }

    static RayHit GroundAt(float x)
    {
        // Cast downwards from 1000, so it finds ground between there and -4000; a place without
        // ground fails the scene.
        Assert.True(Physics.Ray(new Vector2(x, 1000), -Vector2.UnitY, 5000, LayerMask.All, out var ground));
        return ground;
    }

    static SceneObject Place(string path, Vector2 position, Vector2 up) =>
        AssetStore.Load<SceneObject>(path)!.Copy(new Vector3(position, 0), GeometryUtils.QuaternionFromUp(up));

    [Scene]
    public void Props_stand_on_the_snow()
    {
        SetUp();
        foreach (var (prop, x) in new[] { ("rock", 900), ("fence", 1080), ("hut", 1300) })
        {
            var ground = GroundAt(x);
            LookAt(ground.point);
            // Taken after the camera is placed and before the prop is, so that the prop makes the
            // difference between the pictures.
            var bare = Stage.TakePicture();
            Place("Props/" + prop, ground.point, prop == "hut" ? Vector2.UnitY : ground.normal);
            var (picture, snow) = (Picture(prop), m_camera.WorldToViewport(new Vector3(ground.point, 0)));

            // What is new in the picture rises above the snow, and reaches down to it.
            var rows = Enumerable.Range(0, picture.Height).Where(y => Enumerable.Range(0, picture.Width).Any(px => picture[px, y] != bare[px, y])).ToList();
            // The viewport counts from the bottom and rows from the top: snow at 0.4 in a picture
            // 720 high lies at row 432.
            var level = (1 - snow.Y) * picture.Height;
            Assert.True(rows.Count > 20 && rows[0] < level - 20 && rows[^1] > level - 3, $"{prop}: rows {rows.FirstOrDefault()} to {rows.LastOrDefault()}, snow at {level:0}");
        }
    }

    [Scene]
    public void A_rider_jumps_and_turns_a_backflip()
    {
        SetUp();
        var backflips = 0;
        Player.Backflipped += _ => backflips++;
        var start = GroundAt(750).point;
        var rider = PlayerManager.SpawnPlayer(AssetStore.Load<Player>("Players/skier")!, PlayerManager.PlayerType.Human_Local,
            new Vector3(start.X, start.Y + 1, 0), Quaternion.Identity);

        // As if from a kicker, whatever the course has there.
        rider.Object.Get<Body>()!.Velocity = new Vector2(44, 36);
        for (var frame = 0; frame < 200; frame++)
        {
            // High up he leans back until he is round.
            rider.LiftInput = rider.Actor!.HeightAboveGround > 4 && rider.Actor.Rotation < 290 || rider.LiftInput > 0 && rider.Actor.Rotation < 290 ? 1 : 0;
            LookAt(new Vector2(rider.Object.Position.X, rider.Object.Position.Y), 75);
            // Frames 39, 79, 119, 159 and 199 give the pictures ride 0 to ride 4.
            if (frame % 40 == 39) Picture($"ride {frame / 40}");
            else Stage.Step(1 / 60.0);
        }
        Assert.Equal(1, backflips);
        Assert.IsType<Player_Skier>(Player.Instance);
    }
}
