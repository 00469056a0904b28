/*
 * Checks the photo album against a real folder on disk: taking, listing, deleting and showing
 * photos, and recovering when the list or the folder is damaged, locked or away. Photos are files
 * named after their id, and index.dat holds what the name cannot tell, such as the mission and the
 * score. Tests put files there by hand before they make the ScreenshotManager, or call NextGame so
 * that only the disk carries anything over. Work that ends later is awaited with Until.
 */
using System.Text;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class PhotoStoreTests : GameTest
{
    /// <summary>
    /// Only tests that take a photo need a camera; those that just read the folder make the manager
    /// alone.
    /// </summary>
    static void SetUpCamera()
    {
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        eye.Add<MainCamera>();
    }

    static ScreenshotManager OpenAlbum()
    {
        SetUpCamera();
        return Make<ScreenshotManager>();
    }

    /// <summary>
    /// Waits for the answer and returns the id, or 0 if the photo could not be kept. The answer
    /// starts as null so that a 0 is not mistaken for no answer yet.
    /// </summary>
    static int Take(ScreenshotManager album)
    {
        int? answer = null;
        album.TakeScreenshot(id => answer = id, 0, null);
        Until(() => answer is not null);
        return answer!.Value;
    }

    string PathOf(string name) => Path.Combine(Platform.DataPath, name);

    [Theory]
    [InlineData(2026)]
    [InlineData(2039)]
    public void A_photo_is_answered_once_it_stands_on_the_disk_and_is_there_in_the_next_game(int year)
    {
        // The clock stands still, so two photos in the same second must still get rising ids.
        // Seconds since 1970 outgrow an int in 2038, which the later year tries out.
        Time.Clock = () => new DateTime(year, 3, 1);
        var album = OpenAlbum();
        album.defaultQualitySettings.imageHight = 512;
        int first = Take(album), second = Take(album);
        Assert.True(first != 0 && second > first);
        Assert.NotNull(Jpeg.Read(File.ReadAllBytes(album.GetImageFullPath(second)), out var width, out var height));
        Assert.Equal((512, 512), (width, height));
        Assert.NotNull(Jpeg.Read(File.ReadAllBytes(album.GetThumbnailImageFullPath(second)), out width, out _));
        Assert.Equal(256, width);
        album.AddScreenshotViewCount(second);

        // From here on only the disk knows the photos, so the view count of 1 must have been
        // written.
        NextGame();
        album = OpenAlbum();
        Assert.Equal([(first, 512, 0), (second, 512, 1)], album.Screenshots.Select(photo => (photo.screenshotId, photo.imageWidth, photo.viewCount)));
        album.DeleteImage(first);
        // The name holds the id as an unsigned number of ten digits, so a negative id gives no
        // minus sign.
        Assert.False(File.Exists(PathOf($"vornhale_screenshot_{(uint)first:D10}.jpg")));
        Assert.Equal(second, Assert.Single(album.Screenshots).screenshotId);
    }

    [Fact]
    public void Nobody_can_keep_a_photo_on_a_disk_that_takes_none()
    {
        var album = OpenAlbum();

        // A folder that stands in the way of every new file.
        File.WriteAllText(Platform.DataPath, "");
        try
        {
            Assert.Equal(0, Take(album));
            // A photo that failed must not stay in the list either, as it has no file.
            Assert.Empty(album.Screenshots);
        }
        finally { File.Delete(Platform.DataPath); }
    }

    /// <summary>
    /// The list is missing, empty, cut off in a row, naming a photo without a file, or pointing at
    /// files that are not photos. The outcome is the same each time, because the photos are found
    /// by their file names and a path in the list is not followed.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("screenshot_id,image_name\n1700000001,vornhale_screenshot_17000000")]
    [InlineData("screenshot_id,image_name\n17000,x\n1700000")]
    [InlineData("screenshot_id\n1700000001\n1700000002\n1700000009,its file was deleted by hand\n")]
    [InlineData("screenshot_id\n1700000001,../escaped.txt,5,5,default.savegame\n1700000002, \"default.savegame\" ,1,1,../escaped.txt\n\nnobody,knows\n")]
    public void Whatever_becomes_of_the_list_all_photos_are_back_and_only_their_files_can_be_deleted(string? list)
    {
        Directory.CreateDirectory(Platform.DataPath);
        // None of these is a photo: a save game, a number that is too short, and a small picture
        // without its large one. All must outlive the deletions.
        string[] others = ["default.savegame", "vornhale_screenshot_12.jpg", "vornhale_screenshot_1700000003_thumb.jpg"];
        foreach (var name in others.Concat(["vornhale_screenshot_1700000001.jpg", "vornhale_screenshot_1700000002.jpg", "vornhale_screenshot_2200000000.jpg"]))
            File.WriteAllText(PathOf(name), "x");
        // This encoding puts a byte order mark before the text, which must not spoil the first
        // column name.
        if (list is not null) File.WriteAllText(PathOf("index.dat"), list, Encoding.UTF8);

        var album = Make<ScreenshotManager>();
        // Compared and ordered as unsigned numbers; as an int the last id would be negative and
        // come first.
        Assert.Equal([1700000001, 1700000002, 2200000000], album.Screenshots.Select(photo => (uint)photo.screenshotId));
        album.DeleteImage(unchecked((int)2200000000));
        album.DeleteImage(1700000001);
        album.DeleteImage(1700000002);
        // Deleting the same photo again must do nothing.
        album.DeleteImage(1700000002);
        Assert.Empty(album.Screenshots);
        Assert.All(others, name => Assert.True(File.Exists(PathOf(name)), name));
        Assert.Equal(["default.savegame"], Directory.GetFiles(Platform.DataPath).Select(Path.GetFileName)
            .Where(name => !name!.Contains("screenshot") && !name.StartsWith("index")));
    }

    [Fact]
    public void A_list_that_somebody_holds_still_knows_where_the_photos_were_taken()
    {
        Directory.CreateDirectory(Platform.DataPath);
        foreach (var id in (int[])[1700000001, 1700000002]) File.WriteAllText(PathOf($"vornhale_screenshot_{id}.jpg"), "x");
        File.WriteAllText(PathOf("index.dat"), "screenshot_id\n1700000001,,5,5,,5,5,Moon,hat,99,0\n1700000002,,5,5,,5,5,Moon,hat,98,0\n");
        ScreenshotManager album;
        // Holds the list so that nobody else can open it. The album then has to find the photos by
        // name, and cannot record the deletion yet.
        using (new FileStream(PathOf("index.dat"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            album = Make<ScreenshotManager>();
            Assert.Equal(2, album.Screenshots.Count);
            album.DeleteImage(1700000002);
        }
        // The list is free again. Saving now must keep the mission and score that the album could
        // not read at the start, rather than overwrite them with blanks.
        album.AddScreenshotViewCount(1700000001);
        NextGame();
        // The photo deleted while the list was held must not return from its old row.
        var photo = Assert.Single(Make<ScreenshotManager>().Screenshots);
        Assert.Equal((1700000001, "Moon", 99, 1), (photo.screenshotId, photo.mission, photo.score, photo.viewCount));
    }

    /// <summary>
    /// The folder is either simply missing or there is a disk error on reading; neither may be
    /// taken for an empty album for good.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Photos_in_a_folder_that_was_away_are_back_with_the_next_one(bool fails)
    {
        Directory.CreateDirectory(Platform.DataPath);
        File.WriteAllText(PathOf("vornhale_screenshot_1700000001.jpg"), "x");
        File.WriteAllText(PathOf("index.dat"), "screenshot_id\n1700000001,,5,5,,5,5,Moon,hat,99,0\n");
        var away = Platform.DataPath + "-away";
        Directory.Move(Platform.DataPath, away);
        if (fails) FileFolder.Reading = static _ => throw new IOException("Away.", FileFolder.DiskError);
        var album = OpenAlbum();
        // The hook is static and would otherwise make later reads fail too.
        FileFolder.Reading = null;
        Directory.Move(away, Platform.DataPath);
        var taken = Take(album);
        // Saving the new photo must bring back the old one with its mission, not replace the list
        // with a single row.
        Assert.Equal([(1700000001, "Moon"), (taken, "")], album.Screenshots.Select(photo => (photo.screenshotId, photo.mission)));
    }

    [Fact]
    public void One_loaded_picture_serves_all_and_goes_with_the_last()
    {
        Directory.CreateDirectory(Platform.DataPath);

        // Somebody has put it there by hand: it is wide, and white in the middle.
        var (white, black) = (Colour.White.ToRgba32(), Colour.Black.ToRgba32());
        // White fills columns 16 to 79, a square of 64 by 64 in the middle. A small picture cut
        // from the middle is white throughout, while one squeezed from the whole width would have
        // black edges.
        var pixels = Enumerable.Range(0, 96 * 64).Select(i => i % 96 is >= 16 and < 80 ? white : black).ToArray();
        File.WriteAllBytes(PathOf("vornhale_screenshot_1700000001.jpg"), Jpeg.Write(pixels, 96, 64, 90));
        File.WriteAllText(PathOf("vornhale_screenshot_1700000002.jpg"), "eaten by a goat");
        var album = Make<ScreenshotManager>();
        var torn = album.tornPicture = new Texture("torn", 2, 2);

        // The first has lost its small picture, which is made from the large one.
        Picture large = Make<Picture>(), other = Make<Picture>(), small = Make<Picture>(), broken = Make<Picture>();
        var surface = new Material("surface");
        album.LoadImage(large, 1700000001);
        album.LoadImage(other, 1700000001);
        // Asking twice for the same widget must count once, since a single UnloadImage lets go of
        // it below.
        album.LoadImage(other, 1700000001);
        album.LoadThumbnailImage(small, 1700000001);
        album.LoadImage(surface, 1700000002);
        album.LoadThumbnailImage(broken, 1700000002);
        // No photo has the id 5, and the widget must still end up with the torn picture.
        album.LoadImage(broken, 5);
        Until(() => large.texture is not null && small.texture is not null && surface.MainTexture is not null);
        Assert.Same(large.texture, other.texture);
        Assert.Equal((96, 256), (large.texture!.Width, small.texture!.Width));
        // The small picture is read back from the disk next, so its writing has to be done first.
        DataFolder.Finish();
        // JPEG does not keep colours exactly, so anything above 200 of 255 passes for white.
        Assert.All(Jpeg.Read(File.ReadAllBytes(album.GetThumbnailImageFullPath(1700000001)), out _, out _)!, pixel => Assert.True((pixel & 255) > 200));
        Assert.Equal((torn, torn), (surface.MainTexture, broken.texture));

        album.UnloadImage(other, 1700000001);
        Assert.Same(Texture.Nothing, other.texture);
        Frames(2);
        album.LoadImage(other, 1700000001);
        // The other widget still holds the texture, so it is there at once, without waiting for
        // the disk.
        Assert.Same(large.texture, other.texture);
        var shown = large.texture;
        album.UnloadImage(large, 1700000001);
        album.UnloadImage(other, 1700000001);
        Frames(2);
        album.LoadImage(large, 1700000001);
        Until(() => large.texture != Texture.Nothing);
        // After the last user let go the texture was dropped, so the photo had to be loaded anew.
        Assert.NotSame(shown, large.texture);
    }
}
