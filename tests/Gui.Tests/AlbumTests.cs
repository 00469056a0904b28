/*
 * Tests the photo album: browsing by pull, press and keys, and deleting. Open writes small
 * pictures to the data folder, makes the ScreenshotManager and pushes an album screen, put
 * together node by node, over the game screen. The tests act on that screen and use Wait to let a
 * photo come to rest before they look. What is really kept is read through Left, which asks the
 * manager and not the screen.
 */
namespace Vornhale.Gui.Tests;

public sealed class AlbumTests : GameTest
{
    /// <summary>
    /// Photo i has the id First + i, which goes into its file name; Left subtracts First again, so
    /// the tests can speak of photos 0, 1 and 2.
    /// </summary>
    const int First = 1700000001;

    readonly GUIScreenManager m_screens;

    public AlbumTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        Make<TimeScaleManager>();
        m_screens = Make<GUIScreenManager>();
        Add<GUIScreen_Game>(_ => { });
        Frames(2);
        GUIScreenManager.SetScreen<GUIScreen_Game>();
        Seconds(0.6f);
    }

    T Add<T>(Action<T> setUp) where T : Component, new()
    {
        var template = SceneObject.NewTemplate(typeof(T).Name);
        // The set-up works on the template, so the fields are filled before the copy is made;
        // callers get the copy.
        setUp(template.Add<T>());
        return template.Copy(m_screens.Object).Get<T>()!;
    }

    /// <summary>With so many photos, taken one after the other.</summary>
    GUIScreen_HubPhotos Open(int photos)
    {
        Directory.CreateDirectory(Platform.DataPath);
        var picture = Jpeg.Write(new uint[16 * 16], 16, 16, 90);
        // Written before the manager is made, so the pictures are there when it starts. A higher
        // number means a newer photo.
        for (var i = 0; i < photos; i++) File.WriteAllBytes(Path.Combine(Platform.DataPath, $"vornhale_screenshot_{First + i}.jpg"), picture);
        Make<ScreenshotManager>();

        var print = SceneObject.NewTemplate("print").Add<GUIElement_HubPhotoThumbnail>();
        print.button = new SceneObject("face", print.Object).Add<GUIButton>();
        var album = Add<GUIScreen_HubPhotos>(screen =>
        {
            SceneObject Node(string name, float x) => new(name, screen.Object) { LocalPosition = new(x, 0, 0) };
            screen.photoList = Node("list", 0).Add<GUIElementList>();
            screen.photoList.elementPrefab = print;
            (screen.photo, screen.photoButton) = (Node("photo", 0).Add<Picture>(), Node("face", 0).Add<GUIButton>());
            (screen.photoPivot, screen.photoShowNode, screen.photoEnterNode, screen.photoExitNode) =
                (Node("pivot", 0), Node("here", 0), Node("new", 1), Node("gone", 2));
            (screen.photoLeftNode, screen.photoRightNode) = (Node("left", -3), Node("right", 3));
            (screen.deleteButton, screen.deleteConfirmButton) = (Node("delete", 0).Add<GUIButton>(), Node("sure", 0).Add<GUIButton>());
            screen.deleteButton.toggleMode = GUIButton.ToggleMode.Toggle;
            screen.indexLabel = Node("number", 0).Add<Label>();
            screen.photoTouchInteraction = Node("hands", 0).Add<GUITouchInteraction>();
            screen.photoTouchInteraction.dragSettings = [new() { name = "photo", dragX = new() { limit = new(-900, 900) } }];
            screen.photoTouchInteraction.zoom.defaultValue = 1;
        });
        Frames(2);
        Assert.True(GUIScreenManager.PushScreen(album));
        return album;
    }

    static void Wait(GUIScreen_HubPhotos album) => Until(() => album.CurrentState == GUIScreen_HubPhotos.State.IdlePhoto);

    static IEnumerable<int> Left => ScreenshotManager.Instance!.Screenshots.Select(photo => photo.screenshotId - First);

    [Fact]
    public void The_newest_comes_first_and_a_pull_or_a_press_brings_another()
    {
        var album = Open(40);
        Wait(album);
        // The label counts from the oldest, the index from the newest: of 40 photos index 0 reads
        // 40, index 1 reads 39 and index 39 reads 1. Time stands still while the album is open.
        Assert.Equal((0, "40", 0f), (album.SelectedIndex, album.indexLabel!.text, Time.Scale));
        Assert.Equal(First + 39, album.photoList!.GetElementAt<GUIElement_HubPhotoThumbnail>(0)!.ScreenshotId);
        album.photoTouchInteraction!.ResetDrag(-700, 0);
        Frames(1);
        Wait(album);
        Assert.Equal((1, "39"), (album.SelectedIndex, album.indexLabel.text));

        // All of them hang there by now.
        Assert.Equal(40, album.photoList.ElementCount);
        Click(album.photoList.GetElementAt<GUIElement_HubPhotoThumbnail>(39)!.button);
        Frames(1);
        Wait(album);
        Assert.Equal("1", album.indexLabel.text);
        // Index 39 is the last, so the same pull that brought the next photo before has to change
        // nothing here.
        album.photoTouchInteraction.ResetDrag(-700, 0);
        Frames(2);
        Assert.Equal(39, album.SelectedIndex);

        m_screens.OnBack();
        Seconds(0.8f);
        Assert.Equal(1, Time.Scale);
        // Holds for all 40 photos, although the test itself selected only indices 0, 1 and 39.
        Assert.DoesNotContain(ScreenshotManager.Instance!.Screenshots, photo => photo.viewCount == 0);
    }

    [Fact]
    public void Keys_enlarge_a_photo_turn_to_its_neighbours_and_lead_to_the_bin()
    {
        m_screens.Object.Add<GUICustomInput>();
        var album = Open(3);
        Wait(album);
        (UiInput.Scheme, UiInput.Selected) = (ControlScheme.Controller, album.photoButton!.Object);
        // Return enlarges the photo, after which left and right turn to its neighbours; Escape
        // ends that but leaves the album open at the same photo. The left key then has another
        // meaning and moves the selection to the delete button.
        foreach (var (key, index) in new[] { (Key.Return, 0), (Key.Right, 1), (Key.Right, 2), (Key.Left, 1), (Key.Escape, 1) })
        {
            Tap(isPad: false, key, default);
            Wait(album);
            Assert.Equal(index, album.SelectedIndex);
        }
        Tap(isPad: false, Key.Left, default);
        Assert.Same(album.deleteButton!.Object, UiInput.Selected);
    }

    [Fact]
    public void One_answer_throws_away_one_photo_and_only_the_one_that_was_asked_about()
    {
        var album = Open(4);
        Wait(album);
        Click(album.deleteConfirmButton);
        Assert.Equal([0, 1, 2, 3], Left);

        Click(album.deleteButton);
        Click(album.deleteConfirmButton);
        // This second answer has no question of its own, so photo 3, the newest, has to be the
        // only one gone.
        Click(album.deleteConfirmButton);
        Assert.Equal([0, 1, 2], Left);
        Click(album.deleteConfirmButton);
        Wait(album);
        Assert.Equal("3", album.indexLabel!.text);

        // Asked about this one, while the next one is already on its way.
        Click(album.deleteButton);
        // Moving on has to withdraw the question; otherwise the answer would delete a photo, and
        // Left would be one short.
        album.SelectPhoto(1, album.photoRightNode);
        Click(album.deleteConfirmButton);
        Wait(album);
        Assert.Equal([0, 1, 2], Left);

        for (var i = 0; i < 3; i++)
        {
            Click(album.deleteButton);
            Click(album.deleteConfirmButton);
            Frames(1);
            // After the third deletion no photo is left that could come to rest, so there is
            // nothing to wait for.
            if (i < 2) Wait(album);
        }
        Assert.Empty(Left);
        m_screens.OnBack();
        Seconds(0.8f);
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
    }
}
