using System.Numerics;

namespace Vornhale.Content;

/// <summary>Every costume on every figure of the rider, to check that nothing of another costume is left on him.</summary>
static class CostumeSheet
{
    /// <summary>Which of a costume's figures, the flag that poses it, and where it stands.</summary>
    static readonly (int Figure, string Flag, float X)[] s_poses =
        [(0, "on_ground", 0), (0, "trick_up", 4.6f), (0, "tumble", 9.6f), (0, "piledrive", 14), (0, "frozen", 18.4f), (1, "on_ground", 22.4f), (2, "", 27),
            (3, "", 39)];

    [Asset("Sheets/costumes")]
    static SceneObject Build()
    {
        var sheet = Make.Template("costumes");
        var costumes = AssetStore.LoadAll<Item_Costume>("Items/costume/");
        for (var number = 0; number < costumes.Count; number++)
        {
            var costume = costumes[number];
            var figures = costume.bundles[0].makeIndex!().modelMeshes;
            foreach (var (figure, flag, x) in s_poses)
                sheet.Child(costume.Name, new Vector3(number % 2 * 44 + x, -number / 2 * 5.2f, 0), o => o
                    .With<ModelRenderer>(r => r.model = new Model(costume.Name, figures[figure].mesh))
                    .With<PoseHold>(p => (p.flags, p.speed) = ([flag], 0.3f)));
        }
        return sheet;
    }

    /// <summary>What the shop's lists show: icons, names and prices.</summary>
    [Asset("Sheets/goods")]
    static SceneObject Goods()
    {
        var sheet = SceneObject.NewTemplate("goods");
        sheet.Add<Panel>();
        var goods = AssetStore.LoadAll<ItemSet>("ItemSets/").SelectMany(set => set.itemsList).Where(item => item.model is not null).ToList();
        for (var i = 0; i < goods.Count; i++)
        {
            float x = -1350 + i % 10 * 300, y = 600 - i / 10 * 420;
            sheet.AddBox("panel small", x, y, 280, 400);
            sheet.AddSprite(goods[i].iconName, x, y + 50, 220, 220);
            ScreenKit.Term(sheet, goods[i].DisplayName, 42, x, y - 100, colour: ScreenKit.Ink).Fit(250, 60);
            sheet.AddLabel(goods[i].Price.ToString(), 42, x, y - 155, colour: ScreenKit.Quiet);
        }
        return sheet;
    }
}
