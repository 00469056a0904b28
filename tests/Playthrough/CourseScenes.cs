using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Playthrough;

public sealed class CourseScenes : SceneTest
{
    [Scene]
    public void The_slopes_of_the_first_mountain()
    {
        var strip = AssetStore.Load<SceneObject>("Courses/frost_peaks")!.Copy();
        var ridges = AssetStore.Load<SceneObject>("Locations/location_frost_peaks")!.Get<Vornhale.Game.Location>()!.environmentSettings.otherPrefabs[0].Copy();
        var camera = new SceneObject("eye").Add<Camera>();
        Camera.Main = camera;
        camera.clear = ClearMode.Sky;
        camera.fieldOfView = 26.56f;
        camera.far = 2500;
        foreach (var x in new[] { 150, 560, 900, 1080, 1300 })
        {
            Assert.True(Physics.Ray(new Vector2(x, 1000), -Vector2.UnitY, 5000, LayerMask.All, out var ground));
            var prop = AssetStore.Load<SceneObject>(x > 1000 ? "Props/hut" : "Props/wire")!.Copy(new Vector3(ground.point, 0), Vornhale.Game.GeometryUtils.QuaternionFromUp(x > 1000 ? Vector2.UnitY : ground.normal));
            AssetStore.Load<SceneObject>("Props/rock")!.Copy(new Vector3(ground.point - new Vector2(6, -2.5f), 0), prop.Rotation);
            for (var i = 0; i < 6; i++) AssetStore.Load<SceneObject>("Props/coin")!.Copy(new Vector3(x + i * 2.5f, ground.point.Y + 5, 0), Quaternion.Identity);
            camera.Object.Position = new Vector3(ground.point.X + 8, ground.point.Y + 2, -62);
            ridges.Position = camera.Object.Position with { Z = 0 };
            Picture($"slope {x}");
        }
    }
}
