/*
 * Writes two pictures that differ in the number in their names, before the game opens, and waits
 * until the first frame on the wall shows the one with the higher number.
 */
namespace Vornhale.Content.Tests;

/// <summary>The photos on the wall of the cabin.</summary>
public sealed class PhotoFrameTests : GameTest
{
    [Fact]
    public void The_latest_photo_hangs_in_the_cabin()
    {
        Directory.CreateDirectory(Platform.DataPath);
        foreach (var photo in new[] { "1700000001", "1700000002" })
            File.WriteAllBytes(Path.Combine(Platform.DataPath, $"vornhale_screenshot_{photo}.jpg"), Jpeg.Write(new uint[16 * 16], 16, 16, 90));
        OpenGame();
        Until(static () => GUIWorldHub.Instance!.photos[0].material!.MainTexture!.Name.Contains("1700000002"));
    }
}
