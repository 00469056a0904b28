/*
 * Checks how assets are found by path and type, made by attributed recipes, listed by folder and
 * refused when a recipe does something it must not. The static class holds the recipes, and the
 * tests register this assembly first so that the store knows them. The slow recipe and its test
 * share two events, with which the test holds a build open for as long as it needs. The engine
 * itself is started and stopped by the base class around each test.
 */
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

    /// <summary>
    /// Shares its path with the recipe above; the type that is asked for decides which of the two
    /// is used.
    /// </summary>
    [Asset("Tests/post")]
    static Material PostPaint => new("paint");

    [Asset("Tests/Row/b")]
    static Material B => new("b");

    /// <summary>
    /// By name it would come after a and b, so only the order of -1 can put it first.
    /// </summary>
    [Asset("Tests/Row/first", Order = -1)]
    static Material First => new("first");

    [Asset("Tests/Row/a")]
    static Material A => new("a");

    /// <summary>
    /// Throws as soon as it is built, so the folder test passes only if a mesh is left alone when
    /// materials are asked for.
    /// </summary>
    [Asset("Tests/Row/other")]
    static Mesh Other => throw new InvalidOperationException("Nobody asked for meshes.");

    /// <summary>
    /// The part of the path after the folder becomes the argument: Tests/Painted/a calls this with
    /// "a", because Tests/Row/ has an asset of that name.
    /// </summary>
    [AssetForEach("Tests/Painted/", new[] { "Tests/Row/", "Tests/" })]
    static SceneObject Painted(string name) => SceneObject.NewTemplate("painted " + name);

    [Asset("Tests/hen")]
    static Material Hen => new(AssetStore.Load<Material>("Tests/egg")!.Name);

    internal static readonly ManualResetEventSlim s_isPainting = new(), s_isDry = new();

    [Asset("Tests/slow")]
    static Material Slow()
    {
        // Signals before it blocks, so the test knows that the build has begun and cannot end yet.
        s_isPainting.Set();
        s_isDry.Wait();
        return new("slow");
    }

    /// <summary>
    /// Needs the hen, which needs the egg: a circle that the store has to notice.
    /// </summary>
    [Asset("Tests/egg")]
    static Material Egg => new(AssetStore.Load<Material>("Tests/hen")!.Name);

    [Asset("Tests/Hasty/copy")]
    static SceneObject Copy() => AssetStore.Load<SceneObject>("Tests/post")!.Copy();

    [Asset("Tests/Hasty/alive")]
    static SceneObject Alive() => new SceneObject("alive").Add<MeshRenderer>().Object;

    [Asset("Tests/Hasty/chance")]
    static Material Chance() => new($"{Rng.Value}");
}

public sealed class AssetStoreTests : EngineTest
{
    [Fact]
    public void Assets_load_by_path_and_type()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);

        var post = AssetStore.Load<SceneObject>("Tests/post");
        Assert.Same(post, AssetStore.Load<SceneObject>("Tests/post"));
        // No recipe returns a renderer at this path; it is the component on the loaded object.
        Assert.Same(post!.Get<MeshRenderer>(), AssetStore.Load<MeshRenderer>("Tests/post"));
        Assert.Same(AssetStore.Load<Material>("Tests/post"), AssetStore.Load<Material>("Tests/post"));
        Assert.Null(AssetStore.Load<Mesh>("Tests/post"));
        Assert.Null(AssetStore.Load<Camera>("Tests/post"));
        // Paths are told apart by case.
        Assert.Null(AssetStore.Load<SceneObject>("tests/post"));

        AssetStore.Unload("Tests/post");
        Assert.NotSame(post, AssetStore.Load<SceneObject>("Tests/post"));
    }

    [Fact]
    public void A_folder_is_loaded_in_order_and_only_what_is_asked_for()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);
        Assert.Equal(["first", "a", "b"], AssetStore.LoadAll<Material>("Tests/Row/").Select(material => material.Name));
    }

    [Fact]
    public void One_recipe_makes_an_asset_for_each_name_in_some_folders()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);
        // Four names come from each folder, sorted together. Post appears once in spite of its two
        // recipes, and what lies deeper, as in Tests/Hasty/, is left out.
        Assert.Equal(["a", "b", "egg", "first", "hen", "other", "post", "slow"], AssetStore.NamesIn("Tests/Painted/"));
        Assert.Equal("painted a", AssetStore.Load<SceneObject>("Tests/Painted/a")!.Name);
    }

    [Fact]
    public async Task Whoever_wants_one_more_of_what_is_being_built_waits_for_it()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);
        var first = AssetStore.Prepare(["Tests/slow"]);
        SomeContent.s_isPainting.Wait();
        var second = Task.Run(() => AssetStore.MakeAnother<Material>("Tests/slow"));
        // If the delay ends first, the second request is still waiting for the build.
        Assert.NotSame(second, await Task.WhenAny(second, Task.Delay(100)));
        // Has to come before the await, or the recipe and the test would wait for each other.
        SomeContent.s_isDry.Set();
        await first;
        Assert.NotSame(AssetStore.Load<Material>("Tests/slow"), await second);
    }

    [Fact]
    public void Assets_that_need_each_other_are_named()
    {
        AssetStore.Register(typeof(SomeContent).Assembly);
        // The second round shows that a failed load does not change the answer to the next one.
        for (var i = 0; i < 2; i++)
            Assert.Contains("Tests/hen", Assert.Throws<InvalidOperationException>(() => AssetStore.Load<Material>("Tests/hen")).Message);
    }

    /// <summary>Else it goes wrong once in three hundred times, as two threads meet.</summary>
    [Theory]
    [InlineData("copy"), InlineData("alive"), InlineData("chance")]
    public void Recipes_are_told_that_they_touch_what_belongs_to_the_game_and_so_are_other_threads(string what)
    {
        AssetStore.Register(typeof(SomeContent).Assembly);
        Assert.Contains(what, Assert.Throws<InvalidOperationException>(() => AssetStore.Load<object>("Tests/Hasty/" + what)).Message);

        // A thread of its own: a task may run on this one while it waits.
        Exception? fault = null;
        // The exception is caught on the thread that throws it; left unhandled there, it would end
        // the whole process.
        var other = new Thread(() => fault = Record.Exception(() => Rng.Value));
        other.Start();
        other.Join();
        Assert.IsType<InvalidOperationException>(fault);
    }
}
