/*
 * Checks how a texture asked for by name reaches a widget or a mesh, what a replay recorder
 * answers, and how a photo is fitted to a card. The constructor registers this assembly's assets,
 * and OpenShop then makes the manager and adds the bundle in which the names are found. The loader
 * tests change a name or the active state, run as many frames as the loader may need, and compare
 * what is shown with the reference count. SlowTexture.s_isPainted is static and outlives a test,
 * so the constructor resets it.
 */
using System.Numerics;
using Vornhale.Engine;
using Vornhale.Game.Quennet;

namespace Vornhale.Game.Tests;

static class PictureTestContent
{
    /// <summary>
    /// The path begins with the basePath of the bundle added in OpenShop; the tests ask for the
    /// last part only.
    /// </summary>
    [Asset("TestPictures/Textures/map")]
    static Texture Map => new("map", 2, 2);

    [Asset("TestPictures/Textures/slow")]
    static Texture Slow => new SlowTexture();
}

sealed class SlowTexture() : Texture("slow", 2, 2)
{
    /// <summary>
    /// Static because the texture is made by the asset property, so a test has no instance on which
    /// to set it.
    /// </summary>
    public static bool s_isPainted;

    public override bool IsReady => s_isPainted;
}

public sealed class PictureTests : GameTest
{
    /// <summary>
    /// Not part of the constructor, since one test needs frames in which there is no manager yet.
    /// </summary>
    static void OpenShop()
    {
        Make<AssetManager>();
        AssetManager.AddCommonResourceBundle(BundleReference.Create(new Bundle("pictures") { basePath = "TestPictures", platforms = [new()] })!);
    }

    public PictureTests()
    {
        AssetStore.Register(typeof(PictureTests).Assembly);
        SlowTexture.s_isPainted = false;
    }

    /// <summary>
    /// Counts holders, not textures: one texture held by two loaders gives 2.
    /// </summary>
    static int Users => AssetManager.GetReferencedAssetsForType<Texture>().Sum(a => a.refCount);

    [Fact]
    public void A_picture_is_shown_by_its_name_and_held_only_while_it_is_seen()
    {
        var widget = Make<Picture>();
        var loader = widget.Object.Add<TextureResourceLoader>();
        Assert.Same(Texture.Nothing, widget.texture);
        loader.TextureName = "map";
        // Without a manager the loader must neither fail nor forget the name, which it needs again
        // below.
        Frames(1);
        Assert.False(loader.IsLoaded);

        // The manager comes late, and somebody else shows the same picture.
        OpenShop();
        Frames(1);
        var other = Make<Picture>().Object.Add<TextureResourceLoader>();
        other.TextureName = "map";
        // No frame has passed since the second loader got its name, so a texture that is ready is
        // taken at once. Two loaders on one texture make the count 2.
        Assert.Equal((true, "map", 2), (loader.IsLoaded, widget.texture!.Name, Users));
        // Switching the object off gives the texture back without waiting for a frame: 2 holders
        // become 1.
        loader.Object.SetActive(false);
        Assert.Equal((false, Texture.Nothing, 1), (loader.IsLoaded, widget.texture, Users));
        loader.Object.SetActive(true);
        Assert.Equal(("map", 2), (widget.texture.Name, Users));

        // A name that leads nowhere still lets go of the former texture; the 1 that remains is the
        // other loader's.
        loader.TextureName = "no such picture";
        Frames(2);
        Assert.Equal((false, Texture.Nothing, 1), (loader.IsLoaded, widget.texture, Users));
        loader.TextureName = other.TextureName = "";
        Assert.Equal((false, Texture.Nothing, 0), (loader.IsLoaded, widget.texture, Users));
    }

    [Fact]
    public void Nobody_waits_for_a_picture_that_is_still_being_painted()
    {
        OpenShop();
        var widget = Make<Picture>();
        var loader = widget.Object.Add<TextureResourceLoader>();
        loader.TextureName = "slow";
        Frames(2);
        Assert.Equal((false, Texture.Nothing), (loader.IsLoaded, widget.texture));
        SlowTexture.s_isPainted = true;
        Frames(1);
        Assert.Equal((true, "slow"), (loader.IsLoaded, widget.texture!.Name));
    }

    /// <summary>
    /// The index 5 lies beyond the two materials and ends at the last one, 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1)]
    public void A_surface_shows_it_on_a_material_of_its_own(int wanted, int found)
    {
        OpenShop();
        Material[] shared = [new("frame"), new("canvas")];
        var template = SceneObject.NewTemplate("board");
        template.Add<MeshRenderer>().materials = shared;
        template.Add<TextureResourceLoader>().materialIndex = wanted;
        template.Get<TextureResourceLoader>()!.defaultTextureName = "map";
        template.Get<TextureResourceLoader>()!.autoLoadDefault = true;

        var board = template.Copy();
        var renderer = board.Get<MeshRenderer>()!;
        Assert.Same(board.Get<TextureResourceLoader>()!.Material, renderer.materials[found]);
        Assert.Equal("map", renderer.materials[found]!.MainTexture!.Name);
        // With two slots, 1 - found is the other one. It must keep the shared material itself, not
        // a copy.
        Assert.Same(shared[1 - found], renderer.materials[1 - found]);
        // Painting the shared material would show the picture on everything else that uses it.
        Assert.All(shared, material => Assert.Null(material.MainTexture));
    }

    [Fact]
    public void A_recorder_tells_what_went_wrong()
    {
        // All three events write into one list, so it also proves their order. Nothing after the
        // word means success, as in "start ".
        var told = new List<string>();
        ReplayManager.StartRecordingFinished += error => told.Add("start " + error);
        ReplayManager.StopRecordingFinished += error => told.Add("stop " + error);
        ReplayManager.PreviewRecordingFinished += error => told.Add("preview " + error);
        Make<ReplayManager_None>().StartRecording(false);
        Assert.Equal(["start Not supported"], told);

        var recorder = Make<ReplayManager_Test>();
        told.Clear();
        recorder.StopRecording();
        recorder.PreviewRecording();
        recorder.StartRecording(true);
        // Each wait gives the recorder time to answer before the next call, which depends on the
        // state reached.
        Seconds(1.1f);
        Assert.True(recorder.IsRecording);
        recorder.StopRecording();
        Seconds(0.6f);
        recorder.PreviewRecording();
        Seconds(2.1f);
        recorder.DiscardRecording();
        recorder.PreviewRecording();
        Assert.StartsWith("stop Invalid test state: ", told[0]);
        Assert.Equal(["preview No test recording to preview", "start ", "stop ", "preview ", "preview No test recording to preview"], told.Skip(1));
    }

    [Fact]
    public void A_wide_photo_is_cut_to_the_shape_of_the_card()
    {
        var photo = Make<MeshRenderer>();
        photo.SharedMaterial = new Material("photo");
        var eye = SceneObject.NewTemplate("eye");
        eye.Add<Camera>();
        var reference = Make<PrefabReference>();
        reference.prefab = eye;
        var card = Make<PostcardRenderer>();
        // The card is off while its fields are filled, so that they are set by the time it is
        // enabled.
        card.Object.SetActive(false);
        (card.screenshotMeshRenderer, card.renderCameraPrefab) = (photo, reference);
        card.Object.SetActive(true);

        card.Setup(new Texture("photo", 200, 100));
        // The photo is twice as wide as high, so half its width is shown: scale 0.5, and offset (1
        // - 0.5) / 2 = 0.25 to keep the middle.
        Assert.Equal((new Vector2(0.25f, 0), new Vector2(0.5f, 1)), (photo.SharedMaterial.MainTextureOffset, photo.SharedMaterial.MainTextureScale));
        card.Render();
        // Render only asks for the image; the texture becomes valid with the next frame.
        Assert.False(card.IsTexValid);
        Frames(1);
        Assert.Equal((1280, 800), (card.Tex!.Width, card.Tex.Height));
    }
}
