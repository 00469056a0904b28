/*
 * Checks how a camera turns points of the world into points of the picture and back, what it
 * draws, and what a copied ribbon keeps for itself. The projection tests only call the camera,
 * with shifted lens centres and with factors that mirror the picture. The drawing test runs a
 * frame after each change and reads how many items were drawn in it.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class CameraTests : EngineTest
{
    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{expected} became {actual}");

    [Theory]
    [InlineData(0.5f, 0.5f, 1, 1, false)]
    [InlineData(0.2f, 0.7f, 1, 1, false)]
    [InlineData(0.2f, 0.7f, -1, 1, false)]
    [InlineData(0.4f, 0.5f, 0.3f, -0.6f, false)]
    [InlineData(0.5f, 0.5f, 1, 1, true)]
    public void Points_find_their_way_to_the_screen_and_back(float centreX, float centreY, float scaleX, float scaleY, bool orthographic)
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        camera.Object.SetPose(new Vector3(10, 5, -60), Rotations.FromEuler(8, 20, 3));
        camera.lensCentre = new Vector2(centreX, centreY);
        camera.lensScale = new Vector2(scaleX, scaleY);
        camera.orthographic = orthographic;

        foreach (var point in new Vector3[] { new(30, 0, 0), new(25, -8, 40), new(12, 7, -20) })
        {
            // The way back is possible because the viewport point keeps its depth in Z; X and Y
            // alone would only give a line.
            Near(point, camera.ViewportToWorld(camera.WorldToViewport(point)));
            Near(point, camera.ScreenToWorld(camera.WorldToScreen(point)));
        }
    }

    [Fact]
    public void The_view_axis_meets_the_picture_at_the_lens_centre()
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        camera.lensCentre = new Vector2(0.25f, 0.4f);
        // The camera stands at the origin and looks along Z, so this point lies on its axis, and
        // its depth of 50 comes out as Z.
        Near(new Vector3(0.25f, 0.4f, 50), camera.WorldToViewport(new Vector3(0, 0, 50)));

        // Right in the world is right in the picture, and up is up, until a factor turns it round.
        var side = camera.WorldToViewport(new Vector3(1, 1, 50));
        Assert.True(side.X > 0.25f && side.Y > 0.4f);
        camera.lensScale = new Vector2(-1, 1);
        // The factor mirrors the whole picture, centre included: 0.25 from one edge becomes 0.75.
        Near(new Vector3(0.75f, 0.4f, 50), camera.WorldToViewport(new Vector3(0, 0, 50)));
        Assert.True(camera.WorldToViewport(new Vector3(1, 0, 50)).X < 0.75f);
    }

    [Fact]
    public void Cameras_draw_what_they_see_on_their_layers()
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        camera.mask = LayerMask.Of(3);
        var mesh = new Mesh("box") { bounds = new Bounds(-Vector3.One, Vector3.One) };
        MeshRenderer Box(int layer, Vector3 position)
        {
            var box = new SceneObject("Box") { Layer = layer }.Add<MeshRenderer>();
            box.mesh = mesh;
            box.SharedMaterial = new Material("paint");
            box.Object.Position = position;
            return box;
        }
        // The only one of the four that should be drawn. The others are on another layer, behind
        // the camera, and too far to the side for their depth.
        var seen = Box(3, new Vector3(0, 0, 30));
        Box(4, new Vector3(0, 0, 30));
        Box(3, new Vector3(0, 0, -30));
        Box(3, new Vector3(40, 0, 30));
        Frames(1);
        Assert.Equal(1, Drawing.ItemsDrawn);

        // Asks for a drawing without any object; it adds one to the renderer that is seen.
        Drawing.Mesh(mesh, new Material("paint"), Matrix4x4.CreateTranslation(0, 0, 20), layer: 3);
        Frames(1);
        Assert.Equal(2, Drawing.ItemsDrawn);

        seen.Enabled = false;
        Frames(1);
        // Not 1: the mesh asked for directly was drawn in its own frame and is not repeated.
        Assert.Equal(0, Drawing.ItemsDrawn);
    }

    [Fact]
    public void Ribbons_and_own_materials_stay_with_their_copy()
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        var ribbon = new SceneObject("Ribbon").Add<RibbonRenderer>();
        ribbon.SharedMaterial = new Material("silk");
        // Asked for before the copy is made, so there is a material that the copy could wrongly
        // share. The mesh below is built early for the same reason.
        var own = ribbon.OwnMaterial;
        ribbon.SetCount(3);
        for (var i = 0; i < 3; i++) ribbon.Points[i] = new Vector3(i, 0, 20);
        Assert.NotNull(ribbon.MeshFor(camera));

        var copy = ribbon.Object.Copy().Get<RibbonRenderer>()!;
        copy.Points[1] = new Vector3(1, 5, 20);
        // The points were copied too; otherwise the 5 would show up here.
        Assert.Equal(0, ribbon.Points[1].Y);
        Assert.NotSame(ribbon.MeshFor(camera), copy.MeshFor(camera));
        Assert.Same(own, ribbon.OwnMaterial);
        Assert.NotSame(own, copy.OwnMaterial);
    }
}
