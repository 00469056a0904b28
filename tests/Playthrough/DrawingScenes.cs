/*
 * Puts flat cards before a black or sky camera, takes a picture or reads a render target, and
 * mostly compares single pixels. Eye makes the camera, Card a square with a material of its own,
 * and At finds the pixel that shows a point of the world. Colours are compared as packed numbers
 * with red in the lowest byte, then green, then blue.
 */
using System.Numerics;
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

/// <summary>What reaches the screen, pixel by pixel.</summary>
public sealed class DrawingScenes : SceneTest
{
    static readonly Colour s_red = Colour.Hex("#FF0000"), s_green = Colour.Hex("#00FF00"), s_blue = Colour.Hex("#0000FF");

    static Camera Eye(int order = 0, RenderTexture? target = null)
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        // Looks from z -20 towards positive z, so of two cards the one with the smaller z is
        // nearer.
        camera.Object.Position = new Vector3(0, 0, -20);
        camera.clearColour = Colour.Black;
        camera.order = order;
        camera.target = target;
        return camera;
    }

    static MeshRenderer Card(Colour colour, Vector3 position, float size = 1, int drawOrder = 2000, Shading shading = Shading.Plain, bool transparent = false)
    {
        // A square reaching size to each side, so 1 makes it two units wide. Its corners run
        // clockwise as seen from the camera, which makes that side the front.
        var mesh = new Mesh("card")
        {
            positions = [new(-size, -size, 0), new(-size, size, 0), new(size, size, 0), new(size, -size, 0)],
            triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.RecalculateBounds();
        var card = new SceneObject("Card").Add<MeshRenderer>();
        card.mesh = mesh;
        card.SharedMaterial = new Material("card", shading) { DrawOrder = drawOrder, IsTransparent = transparent, Colour = colour };
        card.Object.Position = position;
        return card;
    }

    static uint At(Image image, Camera camera, Vector3 world)
    {
        var p = camera.WorldToScreen(world);
        // Screen heights count from the bottom and image rows from the top: y 100 in a picture 480
        // high is row 379. Alpha is forced to full, so that colour alone is compared.
        return image[(int)p.X, image.Height - 1 - (int)p.Y] | 0xFF000000;
    }

    [Scene]
    public void A_mirrored_camera_shows_the_same_faces_mirrored()
    {
        var camera = Eye();
        Card(s_red, new Vector3(2, 1, 0));
        // A negative scale on one axis reverses the winding of the triangles, yet this card must
        // still be seen.
        Card(s_green, new Vector3(-2, -1, 0)).Object.LocalScale = new Vector3(-1, 1, 1);
        var turnedAway = Card(s_blue, new Vector3(2, -1, 0));
        // Half a turn shows the camera its back, which must stay black in all four mirrorings.
        turnedAway.Object.EulerAngles = new Vector3(0, 180, 0);

        // Mirroring one axis reverses the winding and mirroring both restores it, so the side that
        // is left out has to follow the sign of x times y.
        foreach (var scale in new[] { new Vector2(1, 1), new Vector2(-1, 1), new Vector2(1, -1), new Vector2(-1, -1) })
        {
            camera.lensScale = scale;
            camera.lensCentre = new Vector2(0.4f, 0.55f);
            var image = Picture($"mirror{scale.X}{scale.Y}");
            Assert.Equal(s_red.ToRgba32(), At(image, camera, new Vector3(2, 1, 0)));
            Assert.Equal(s_green.ToRgba32(), At(image, camera, new Vector3(-2, -1, 0)));
            Assert.Equal(Colour.Black.ToRgba32(), At(image, camera, new Vector3(2, -1, 0)));
        }
    }

    [Scene]
    public void Nothing_is_stretched_in_any_shape_of_picture()
    {
        foreach (var (width, height) in new[] { (640, 480), (1120, 480), (300, 600) })
        {
            var target = new RenderTexture("shape", width, height, samples: 4);
            var camera = Eye(target: target);
            var card = Card(s_red, Vector3.Zero);
            // Draws into the target without moving time on, so that there is something to read.
            Stage.Step(0);
            var pixels = Runtime.Platform.Graphics.ReadPixels(target, 0, 0, width, height);
            // Red pixels along the middle row and the middle column measure the card's width and
            // height.
            int across = 0, down = 0;
            for (var x = 0; x < width; x++) if (pixels[height / 2 * width + x] == s_red.ToRgba32()) across++;
            for (var y = 0; y < height; y++) if (pixels[y * width + width / 2] == s_red.ToRgba32()) down++;
            // Two pixels of difference are allowed for the edges, where smoothing can mix red with
            // black.
            Assert.InRange(across - down, -2, 2);
            // Measured against the height, whatever the width: 96 to 240 pixels for 480. It also
            // catches an empty picture, whose 0 - 0 would pass the line above.
            Assert.InRange(across, height / 5, height / 2);
            camera.Object.DestroyNow();
            card.Object.DestroyNow();
        }
    }

    [Scene]
    public void Draw_orders_decide_between_interface_and_models()
    {
        var camera = Eye();
        // Nearest first, so that only the draw order can bring the picture to the front.
        Card(s_green, new Vector3(0, 0, -3), 0.5f, drawOrder: 3001);
        Card(s_red, new Vector3(0, 0, 3), 2, drawOrder: 3000, Shading.Picture, transparent: true);
        Card(s_blue, new Vector3(0, 0, 5), 0.3f, drawOrder: 3002, Shading.Picture, transparent: true);
        var image = Picture("orders");
        // Blue is the farthest of the three and has the highest order, so by depth alone green
        // would be here.
        Assert.Equal(s_blue.ToRgba32(), At(image, camera, Vector3.Zero));
        // This point lies on green but outside the small blue card; the next one lies on red,
        // outside both others.
        Assert.Equal(s_green.ToRgba32(), At(image, camera, new Vector3(0.4f, 0, -3)));
        Assert.Equal(s_red.ToRgba32(), At(image, camera, new Vector3(1.5f, 0, 3)));
    }

    [Scene]
    public void What_shines_through_is_drawn_from_far_to_near()
    {
        var camera = Eye();
        // The near card is made first, so drawing them in the order of their making would give the
        // wrong mixture.
        Card(s_green.WithAlpha(0.5f), new Vector3(0, 0, -1), drawOrder: 2500, transparent: true);
        Card(s_red.WithAlpha(0.5f), new Vector3(0, 0, 1), drawOrder: 2500, transparent: true);
        var c = At(Picture("through"), camera, Vector3.Zero);
        // Red over black gives about 128, and green over that halves it to 64 and adds 128 of its
        // own. Drawn the other way round, the two numbers would change places.
        Assert.InRange(c & 255, 60u, 68u);
        Assert.InRange((c >> 8) & 255, 124u, 131u);
    }

    [Scene]
    public void A_camera_may_bring_light_and_paint_of_its_own()
    {
        var camera = Eye();
        Card(Colour.White, Vector3.Zero, shading: Shading.Lit);
        Card(s_green.WithAlpha(0.5f), new Vector3(2, 0, -1), drawOrder: 2500, transparent: true);
        // With a black sun and blue shade a white card can return blue alone, so the two low
        // bytes, red and green, must be zero.
        camera.light = new Lighting { sunColour = Colour.Black, shadeBelow = s_blue, shadeAbove = s_blue };
        Assert.Equal(0u, At(Picture("light"), camera, Vector3.Zero) & 0xFFFF);

        camera.replacement = new Material("red", Shading.Plain) { Colour = s_red };
        var image = Picture("replacement");
        Assert.Equal(s_red.ToRgba32(), At(image, camera, Vector3.Zero));
        // The replacement paints the solid card red and leaves the transparent one out, so the
        // background shows here.
        Assert.Equal(Colour.Black.ToRgba32(), At(image, camera, new Vector3(2, 0, -1)));
    }

    [Scene]
    public void One_texture_turns_into_another()
    {
        var camera = Eye();
        var material = Card(Colour.White, Vector3.Zero, shading: Shading.Blend).SharedMaterial!;
        material.MainTexture = new Texture("red", 1, 1) { Pixels = [s_red.ToRgba32()] };
        material.SetTexture("_OtherTex", new Texture("green", 1, 1) { Pixels = [s_green.ToRgba32()] });
        material.SetFloat("_Emission", 1);
        // The ratio has not been set yet, and the main texture must show alone; at 1 it must be
        // the other one.
        Assert.Equal(s_red.ToRgba32(), At(Picture("ratio0"), camera, Vector3.Zero));
        material.SetFloat("_Ratio", 1);
        Assert.Equal(s_green.ToRgba32(), At(Picture("ratio1"), camera, Vector3.Zero));
    }

    [Scene]
    public void Every_way_of_painting_works_on_this_driver()
    {
        var errors = new List<string>();
        // Takes lines of any kind, so even a mere remark in the log while the cards are drawn
        // fails the scene.
        void Hear(LogKind kind, string text) => errors.Add(text);
        Log.Line += Hear;
        var texture = new Texture("dot", 2, 2) { Pixels = [0x80FFFFFF, 0x80FFFFFF, uint.MaxValue, uint.MaxValue] };
        Eye().clear = ClearMode.Sky;
        var x = -4f;
        foreach (var shading in Enum.GetValues<Shading>())
            for (var textured = 0; textured < 2; textured++)
            {
                // Each card moves 0.5 along and is 0.4 wide, so none covers another; the textured
                // ones stand one unit higher.
                var card = Card(Colour.White, new Vector3(x += 0.5f, textured, 0), 0.2f, shading: shading);
                if (textured == 1) card.SharedMaterial!.MainTexture = texture;
            }
        Picture("shadings");
        Log.Line -= Hear;
        Assert.Empty(errors);
    }
}
