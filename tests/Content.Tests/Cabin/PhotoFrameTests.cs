namespace Vornhale.Content.Tests;

/// <summary>The photos on the wall of the cabin.</summary>
public sealed class PhotoFrameTests : GameTest
{
    [Fact]
    public void The_latest_photo_hangs_in_the_cabin()
    {
        const string photo = "vornhale_screenshot_1700000001";
        Directory.CreateDirectory(Platform.DataPath);
        File.WriteAllBytes(Path.Combine(Platform.DataPath, photo + ".jpg"), Jpeg.Write(new uint[16 * 16], 16, 16, 90));
        OpenGame();
        Until(static () => GUIWorldHub.Instance!.photos[0].material!.MainTexture!.Name.StartsWith(photo, StringComparison.Ordinal));
    }
}
