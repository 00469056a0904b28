namespace Vornhale.Engine.Tests;

static class SomeContent
{
    [Asset("Tests/post")]
    static SceneObject Post()
    {
        var post = SceneObject.NewTemplate("Post");
        post.Add<MeshRenderer>();
        return post;
    }

    [Asset("Tests/post")]
    static Material PostPaint => new("paint");

    [Asset("Tests/hen")]
    static Material Hen => new(AssetStore.Load<Material>("Tests/egg")!.Name);

    [Asset("Tests/egg")]
    static Material Egg => new(AssetStore.Load<Material>("Tests/hen")!.Name);
}

public sealed class AssetStoreTests : EngineTest
{
    [Fact]
    public void Assets_load_by_path_and_type()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);

        var post = AssetStore.Load<SceneObject>("Tests/post");
        Assert.Same(post, AssetStore.Load<SceneObject>("Tests/post"));
        Assert.Same(post!.Get<MeshRenderer>(), AssetStore.Load<MeshRenderer>("Tests/post"));
        Assert.Same(AssetStore.Load<Material>("Tests/post"), AssetStore.Load<Material>("Tests/post"));
        Assert.Null(AssetStore.Load<Mesh>("Tests/post"));
        Assert.Null(AssetStore.Load<Camera>("Tests/post"));
        Assert.Null(AssetStore.Load<SceneObject>("tests/post"));

        AssetStore.Unload("Tests/post");
        Assert.NotSame(post, AssetStore.Load<SceneObject>("Tests/post"));
    }

    [Fact]
    public void Assets_that_need_each_other_are_named()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);
        for (var i = 0; i < 2; i++) Assert.Contains("Tests/hen", Assert.Throws<InvalidOperationException>(() => AssetStore.Load<Material>("Tests/hen")).Message);
    }
}
