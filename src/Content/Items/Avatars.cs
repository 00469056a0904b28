using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The faces that players can show beside their names. There is one for each costume that they own, and everybody has a few animals as well.</summary>
static class Avatars
{
    static readonly Colour[] s_grounds = [Colour.Hex("#8FB4FF"), Colour.Hex("#FFC76E"), Colour.Hex("#9ADFA0"), Colour.Hex("#FF9E8C"), Colour.Hex("#B9A2F0"),
        Colour.Hex("#7FD3DC")];

    [Asset("ItemSets/avatar", Order = 5)]
    static ItemSet All() => new()
    {
        name = "avatar",
        itemsList = [.. AssetStore.Load<ItemSet>("ItemSets/costume")!.itemsList.Select(Wearing), .. Free()],
    };

    /// <summary>Name of a costume's avatar, and of the avatar's picture.</summary>
    public static string Of(string costume) => costume.Replace("Item_Costume_", "avatar_").ToLowerInvariant();

    /// <summary>The colour behind a face, always the same for the same name.</summary>
    public static Colour Ground(string name) => s_grounds[name.Sum(letter => letter) % s_grounds.Length];

    static Item Wearing(Item costume) => Avatar(Of(costume.Name), avatar => avatar.requirements.item = costume);

    static Item Avatar(string name, Action<Item>? tune = null) => ItemTemplates.Item<Item_Plain>(name, avatar =>
    {
        avatar.iconName = name;
        tune?.Invoke(avatar);
    }).Get<Item>()!;

    static IEnumerable<Item> Free()
    {
        yield return Face("goat", Goat);
        foreach (var beast in (string[])["yeti", "penguin", "reindeer", "walrus"]) yield return Face(beast, () => Another(beast).FindBelow("head")!);
        yield return Face("hen", static () => Another("hen"), static () => Another("hen").Scaled(1.2f));
    }

    static SceneObject Another(string figure) => AssetStore.MakeAnother<SceneObject>("Figures/" + figure)!;

    /// <param name="whole">The whole figure, to sit on the chairlift. If null, the head is put on a rider in the plain jacket.</param>
    static Item Face(string who, Func<SceneObject> head, Func<SceneObject>? whole = null)
    {
        var name = "avatar_" + who;
        SpriteAtlas.Add(name, Likeness.Face(name, head, Ground(name)));
        var face = Avatar(name);
        face.Object.Add<OnBench>().draw = () => whole is null ? OnBench.Draw(new Costume(), head()) : OnBench.Sit(whole());
        return face;
    }

    /// <summary>The goat who comments on everything, with his headset.</summary>
    static SceneObject Goat() => Make.Template("goat").Mesh(m =>
    {
        Colour hair = Colour.Hex("#C6CADD"), muzzle = Colour.Hex("#EDEFF8"), horn = Colour.Hex("#E6C88E"), cable = Colour.Hex("#3C4488");
        m.Limb(new(-0.5f, -0.9f, 0), new(-0.1f, 0, 0), 0.5f, 0.42f, hair, 9);
        m.Boulder(Vector3.Zero, new(0.56f, 0.5f, 0.44f), hair, 1, 7, 10, 0);
        m.Limb(new(0.2f, -0.05f, 0), new(0.92f, -0.3f, 0), 0.4f, 0.27f, muzzle, 9);
        m.Limb(new(0.72f, -0.4f, 0), new(0.6f, -1.02f, 0), 0.2f, 0.02f, Colour.White, 6);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            m.Limb(new(-0.05f, 0.36f, side * 0.2f), new(-0.42f, 0.82f, side * 0.36f), 0.15f, 0.1f, horn, 7);
            m.Limb(new(-0.42f, 0.82f, side * 0.36f), new(-0.9f, 0.74f, side * 0.44f), 0.1f, 0.02f, horn, 7);
            m.Limb(new(-0.15f, 0.1f, side * 0.4f), new(-0.32f, -0.2f, side * 0.86f), 0.16f, 0.05f, hair, 6);
            m.Boulder(new(0.34f, 0.16f, side * 0.34f), new(0.15f, 0.15f, 0.1f), Snow, 2, 5, 7, 0);
            m.Box(new(0.4f, 0.16f, side * 0.44f), new(0.16f, 0.06f, 0.03f), Dark);
            m.Boulder(new(-0.22f, 0.2f, side * 0.42f), new(0.2f, 0.22f, 0.1f), cable, 3, 5, 8, 0);
        }
        m.Limb(new(-0.22f, 0.2f, -0.46f), new(0.7f, -0.42f, -0.42f), 0.035f, 0.035f, cable, 5);
        m.Boulder(new(0.74f, -0.44f, -0.42f), new(0.09f, 0.09f, 0.09f), cable, 4, 5, 6, 0);
    });
}
