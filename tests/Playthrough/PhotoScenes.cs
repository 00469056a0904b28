/*
 * Takes a photo during a run, leafs through the album and prints a postcard, and compares the
 * resulting pixels with what was on the screen. SetUp extends the usual run by the photo managers
 * and pages, and OpenAlbum goes to the album and waits until it is idle. The album scene puts its
 * own files into the data folder beforehand, while the postcard scene needs neither helper and
 * uses a photo of two pixels.
 */
using System.Numerics;
using Vornhale.Content.Tests;
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

public sealed class PhotoScenes : SceneTest
{
    [Scene]
    public void What_the_finder_shows_is_on_the_photo_and_in_the_album()
    {
        SetUp();
        PlaceRun.Start();
        Stage.Step(2);

        // With the avalanche at his heels, its cloud stands in the picture.
        Threat.Instance!.Object.Position = Player.Instance!.Object.Position - new Vector3(12, 0, 0);
        Stage.Step(0.1);
        TrickShotManager.Instance!.TakePauseTrickShot();
        Stage.Step(1.2);
        PictureInEveryWindow("finder");

        var camera = GUIScreen.Get<GUIScreen_GamePhoto>()!;
        // Kept before the click, as the finder's view is what the photo has to match.
        var finder = Stage.TakePicture();
        // The finder is a square as high as the picture, and FinderEdge is its right edge measured
        // from the middle. With 1280 by 720 and an edge of 360 pixels, the left one is 640 + 360 -
        // 720 = 280.
        var left = finder.Width / 2 + (int)(camera.FinderEdge / Canvas.UnitsPerPixel) - finder.Height;
        Click(camera.takePhotoButton);
        var album = ScreenshotManager.Instance!;
        // The photo is not there at once after the click, so the file may only be read when the
        // album lists it.
        GameTest.Until(() => album.Screenshots.Count > 0);
        Stage.Step(0.8);
        Picture("card");

        // He may be anywhere in the picture, but his jacket is red, and the sky is up.
        var photo = Jpeg.Read(File.ReadAllBytes(album.GetImageFullPath(album.Screenshots.Single().screenshotId)), out var width, out var height)!;
        Assert.Equal((1024, 1024), (width, height));
        // Red above 150 with green and blue below 90; more than 2000 of the 1,048,576 pixels have
        // to be so.
        Assert.True(photo.Count(pixel => (pixel & 255) > 150 && (pixel >> 8 & 255) < 90 && (pixel >> 16 & 255) < 90) > 2000);
        const int parts = 6;
        // Both pictures are cut into 6 by 6 parts whose mean brightness may differ by 15. As means
        // are compared, the different sizes don't matter: 1024 / 6 gives parts of 170 pixels, and
        // the last 4 rows and columns are left out.
        for (var i = 0; i < parts * parts; i++)
            Assert.Equal(Brightness(finder, left, finder.Height / parts, i), Brightness(new Image(width, height, photo), 0, height / parts, i), 15.0);

        Threat.Instance.Object.Destroy();
        Stage.Step(3);
        OpenAlbum();
        PictureInEveryWindow("album");

        // The green byte stands for brightness. Part 8 is column 8 % 6 = 2 and row 8 / 6 = 1; i
        // runs through its pixels row by row.
        static double Brightness(Image image, int left, int size, int part) => Enumerable.Range(0, size * size)
            .Average(i => image[left + part % parts * size + i % size, part / parts * size + i / size] >> 8 & 255);
    }

    [Scene]
    public void The_mouse_enlarges_a_photo_and_a_held_key_runs_along_all_of_them()
    {
        var print = Jpeg.Write(new uint[16 * 16], 16, 16, 90);
        Directory.CreateDirectory(Runtime.Platform.System.DataPath);
        // Written before SetUp brings in the ScreenshotManager, so that it finds thirty photos.
        // The rising numbers keep the names distinct.
        for (var i = 1; i <= 30; i++) File.WriteAllBytes(Path.Combine(Runtime.Platform.System.DataPath, $"vornhale_screenshot_{1700000000 + i}.jpg"), print);
        SetUp();
        OpenAlbum();
        var screen = GUIScreen.Get<GUIScreen_HubPhotos>()!;
        // The pointer has to rest on the photo first, as the wheel turns below don't move it.
        Stage.Hands.Plan("0 point 640 300");
        Stage.Step(0.1);

        // Whoever has just used the keys turns the wheel without moving the mouse.
        UiInput.Scheme = ControlScheme.Controller;
        // The order matters, for each act starts from the zoom the one before left: the wheel goes
        // to 1.5 and back, then one click enlarges and the next undoes it.
        foreach (var (act, zoom) in new[] { ("wheel 1", 1.5f), ("wheel -1", 1), ("click 640 300", 1.5f), ("click 640 300", 1) })
        {
            Stage.Hands.Plan("0 " + act);
            Stage.Step(1.2);
            Assert.Equal(zoom, screen.photoTouchInteraction!.zoom, 0.01f);
        }

        UiInput.Selected = screen.photoList!.GetElementAt<GUIElement_HubPhotoThumbnail>(0)!.button!.Object;
        // Held for 5 seconds, the key must get from element 0 to 29, the last of thirty. The step
        // of 5.5 outlasts it, so the selection has come to rest.
        Stage.Hands.Plan("0 hold Right 5");
        Stage.Step(5.5);
        Picture("end of the line");
        Assert.Same(screen.photoList.GetElementAt<GUIElement_HubPhotoThumbnail>(29)!.button!.Object, UiInput.Selected);
    }

    static void SetUp()
    {
        // Goes first, because it makes the GUIScreenManager under which the pages are hung below.
        PlaceRun.SetUp();
        new SceneObject("Time").Add<TimeScaleManager>();
        new SceneObject("Photographer").Add<TrickShotManager>();
        AssetStore.Load<SceneObject>("Managers/ScreenshotManager")!.Copy();
        var parent = GUIScreenManager.Instance!.Object;
        parent.Add<GUICustomInput>();
        foreach (var path in (ReadOnlySpan<string>)["Pieces/GameTrickShotPhoto", "Pieces/HubScreenBackground", "Pieces/HubScreenTitle", "Screens/GamePhoto",
            "Screens/HubPhotos"])
            AssetStore.Load<SceneObject>(path)!.Copy(parent).SetActive(true);
        Stage.Step(0.5);
    }

    static void OpenAlbum()
    {
        Assert.True(GUIScreenManager.PushScreen<GUIScreen_HubPhotos>());
        GUIPiece.Get<GUIPiece_HubScreenBackground>()!.ShowBackground("photos");
        GameTest.Until(static () => GUIScreen.Get<GUIScreen_HubPhotos>() is { CurrentState: GUIScreen_HubPhotos.State.IdlePhoto });
        Stage.Step(1);
    }

    [Scene]
    public void A_photo_becomes_a_postcard()
    {
        var card = Showcase.Place("Scenes/Postcard")!;
        Stage.Step(0.1);
        uint sky = Colour.Hex("#0000FF").ToRgba32(), snow = Colour.Hex("#FF0000").ToRgba32();
        var renderer = card.Get<PostcardRenderer>()!;
        // One pixel of sky above one of snow; without smoothing their border stays hard, and the
        // colours can be compared exactly.
        renderer.Setup(new Texture("photo", 1, 2) { Pixels = [sky, snow], Smooth = false });
        var work = renderer.Render();
        Picture("postcard");
        Assert.True(work.IsDone && renderer.IsTexValid);

        // The photo stands upright on its left half, and fills its frame.
        var picture = new Image(renderer.Tex!.Width, renderer.Tex.Height, renderer.Tex.Pixels);
        Assert.Equal((1280, 800), (picture.Width, picture.Height));
        // Column 390 is in the left half; row 160 is in the upper part of the 800 and row 640 in
        // the lower. Sky and snow swapped would mean a photo upside down.
        Assert.Equal((sky, snow), (picture[390, 160], picture[390, 640]));
        Assert.NotEqual(sky, picture[1000, 160]);
    }
}
