/*
 * Compares the town drawn sharp with the town drawn soft and checks that it keeps its place.
 * FindTown draws the view twice, with and without the town, and marks the pixels that differ. The
 * two resulting masks are then compared by their overlap, once for each projection. At the end the
 * scene checks that the extra camera below the main one goes on and off with it.
 */
using System.Numerics;
using Vornhale.Content;
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

public sealed class OutOfFocusScenes : SceneTest
{
    const int Size = 256;

    [Scene]
    public void The_town_stands_where_it_always_stood_only_softer_in_the_run_and_on_photos()
    {
        PlaceRun.SetUp("beast_mountain");
        Stage.Step(0.5);
        var view = MainCamera.Instance!.Camera!;
        var town = AssetStore.Load<SceneObject>("location_beast_mountain/town")![0].Copy();
        // Subtracting the camera's own z turns the distance from the camera into a depth in the
        // world.
        town.Position = view.ViewportToWorld(new(0.5f, 0.6f, 70 - view.Object.Position.Z));
        var usual = view.ProjectionMatrix;

        Picture("sharp");

        // A photo shows a part of the view, and a run to the left the other way round.
        foreach (var projection in new[] { usual, usual * Matrix4x4.CreateScale(2, 2, 1), usual * Matrix4x4.CreateScale(-1, 1, 1) })
        {
            ExtraPicture.IsForced = false;
            Stage.Step(0.1);
            var sharp = FindTown(view, town, projection);
            ExtraPicture.IsForced = true;
            Stage.Step(0.1);
            var soft = FindTown(view, town, projection);
            // Shared pixels divided by all marked ones: 1000 sharp pixels inside 1100 soft ones
            // give 0.91. Below 0.7 the town has moved; above 0.995 nothing has become softer.
            var (both, either) = (sharp.Zip(soft).Count(pixel => pixel.First && pixel.Second), sharp.Zip(soft).Count(pixel => pixel.First || pixel.Second));
            // Keeps the ratio from resting on a handful of pixels when the town is out of view.
            Assert.True(sharp.Count(isTown => isTown) > 1000);
            Assert.InRange(both / (float)either, 0.7f, 0.995f);
        }
        Picture("soft");

        // While a page covers it, nobody draws it.
        view.Enabled = false;
        Stage.Step(0.1);
        Assert.DoesNotContain(view.Object.GetAllBelow<Camera>(), camera => camera.Enabled);
        view.Enabled = true;
        Stage.Step(0.1);
        Assert.Contains(view.Object.GetAllBelow<Camera>(), camera => camera != view && camera.Enabled);
        ExtraPicture.IsForced = false;
    }

    /// <summary>Pixels that look otherwise without it.</summary>
    static bool[] FindTown(Camera view, SceneObject town, Matrix4x4 projection)
    {
        // Both draws follow without a step between, so the town is all that can differ. It is
        // switched on again for the next call.
        var with = Draw(view, projection);
        town.SetActive(false);
        var without = Draw(view, projection);
        town.SetActive(true);
        return [.. with.Zip(without, (a, b) => Math.Abs((int)(a & 255) - (int)(b & 255)) > 8)];
    }

    static uint[] Draw(Camera view, Matrix4x4 projection)
    {
        var picture = new RenderTexture("photo", Size, Size);
        (view.target, view.customProjection) = (picture, projection);
        view.Draw();
        (view.target, view.customProjection) = (null, null);
        // Must come before the release, which gives up the picture.
        var pixels = Runtime.Platform.Graphics.ReadPixels(picture, 0, 0, Size, Size);
        Runtime.Platform.Graphics.Release(picture);
        return pixels;
    }
}
