using Vornhale.Game.Quennet;

namespace Vornhale.Content;

/// <summary>The manager that takes and keeps the player's photos, and the one for recordings of the screen, which cannot record anything.</summary>
static class PhotoManagers
{
    [Asset("Managers/ReplayManager")]
    static SceneObject Recorder() => Make.Template("ReplayManager").With<ReplayManager_None>();

    [Asset("Managers/ScreenshotManager")]
    static SceneObject Album() => Make.Template("ScreenshotManager").With<ScreenshotManager>(album =>
    {
        album.defaultQualitySettings.antiAliasing = album.highQualitySettings.antiAliasing = 4;
        album.highQualitySettings.imageHight = 2048;
        album.tornPicture = Torn();
    });

    /// <summary>A photo torn in two, shown in place of one that cannot be read. Somebody had it in his mouth.</summary>
    static Texture Torn()
    {
        var edge = Shape.Polygon(2, new(0, 512), new(0, 232), new(46, 268), new(92, 214), new(150, 262), new(196, 196), new(262, 248), new(300, 190),
            new(352, 236), new(420, 170), new(462, 222), new(512, 176), new(512, 512));
        var rest = Shape.Polygon(2, new(0, 0), new(0, 186), new(46, 222), new(92, 168), new(150, 216), new(196, 150), new(262, 202), new(300, 144),
            new(352, 190), new(420, 124), new(462, 176), new(512, 130), new(512, 0));
        return new Painting(512, 512, Colour.Hex("#6C5A4C"))
            .Paint(edge.Move(4, -8), Colour.Hex("#54453A"))
            .Paint(rest.Move(4, -8), Colour.Hex("#54453A"))
            .Paint(edge, Colour.Hex("#F4EDE2"), Colour.Hex("#E3D8CA"))
            .Paint(rest, Colour.Hex("#EDE4D7"), Colour.Hex("#D9CCBD"))
            .Paint(Shape.Polygon(4, new(60, 300), new(190, 440), new(270, 356), new(330, 410), new(452, 290)).Within(edge), Colour.Hex("#D3C8BF"))
            .Texture("torn photo", isRare: true);
    }
}
