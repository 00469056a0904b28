using Vornhale.Desktop;
using Vornhale.Engine;

namespace Vornhale.Playthrough;

public sealed class PhotoScenes : SceneTest
{
    [Scene]
    public void A_photo_becomes_a_postcard()
    {
        var card = Showcase.Place("Scenes/Postcard")!;
        Stage.Step(0.1);
        uint sky = Colour.Hex("#0000FF").ToRgba32(), snow = Colour.Hex("#FF0000").ToRgba32();
        var renderer = card.Get<Game.PostcardRenderer>()!;
        renderer.Setup(new Texture("photo", 1, 2) { Pixels = [sky, snow], Smooth = false });
        var work = renderer.Render();
        Picture("postcard");
        Assert.True(work.IsDone && renderer.IsTexValid);

        // The photo stands upright on its left half, and fills its frame.
        var picture = new Image(renderer.Tex!.Width, renderer.Tex.Height, renderer.Tex.Pixels);
        Assert.Equal((1280, 800), (picture.Width, picture.Height));
        Assert.Equal((sky, snow), (picture[390, 160], picture[390, 640]));
        Assert.NotEqual(sky, picture[1000, 160]);
    }
}
