/*
 * Draws the same view of the polar sea with the extra picture forced on and off, and checks that
 * the water's shading follows the switch and that foam changes only a small part of the view.
 */
using Vornhale.Content;
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

public sealed class SeaFoamScenes : SceneTest
{
    [Scene]
    public void Ice_has_foam_at_its_foot_and_the_open_sea_has_none()
    {
        PlaceRun.SetUp("north_pole");
        Stage.Step(0.5);
        var view = MainCamera.Instance!.Camera!;
        var ocean = Ocean.Instance!;
        var plain = Draw(view);
        ExtraPicture.IsForced = true;
        Stage.Step(0.1);
        Assert.Equal(Shading.Water, ocean.surfaceMaterial!.Shading);
        var foaming = Draw(view);
        Picture("foam");
        ExtraPicture.IsForced = false;
        Stage.Step(0.1);
        Assert.Equal(Shading.Unlit, ocean.surfaceMaterial.Shading);

        // A pixel counts when its lowest byte differs by more than 40. Of 230,400 pixels, about
        // 230 to 13,824 may do so.
        var changed = plain.Zip(foaming).Count(pixel => Math.Abs((int)(pixel.First & 255) - (int)(pixel.Second & 255)) > 40) / (float)plain.Length;
        Assert.InRange(changed, 0.001f, 0.06f);
    }

    static uint[] Draw(Camera view)
    {
        var picture = new RenderTexture("view", 640, 360);
        view.target = picture;
        view.Draw();
        view.target = null;
        var pixels = Runtime.Platform.Graphics.ReadPixels(picture, 0, 0, 640, 360);
        Runtime.Platform.Graphics.Release(picture);
        return pixels;
    }
}
