using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A booster that unfolds into a rocket on the rider's back and shoots him off. If he is already faster, he loses no speed.</summary>
static class PocketRocketItem
{
    const string Body = "skier_rocket";

    [Asset("Items/booster/pocket_rocket")]
    static SceneObject Item() => Goods.Ware<Item_InstantMount>("Item_Booster_PocketRocket", "booster_rocket", Figure, 0, 0)
        .But(item =>
        {
            var mount = (Item_InstantMount)item;
            (mount.playerReferenceName, mount.duration) = (Body, Rocket.BurnTime);
        });

    [Asset("Common/Players/" + Body)]
    static PlayerReference Reference() => new(Body)
    {
        playerPrefab = AssetStore.Load<Player>("Players/" + Body),
        playerAttachment = AssetStore.Load<Attachment>("Attachments/rider")
    };

    [Asset("Figures/booster_rocket")]
    static SceneObject Figure()
    {
        var figure = Make.Template("booster_rocket");
        Add(figure.Node("rocket", new(0, 0.3f, 0)).Scaled(1.9f));
        return figure.With<ModelMesh>();
    }

    /// <summary>Adds the rocket, standing on its fins, with its tip at a height of 1.</summary>
    public static void Add(SceneObject o)
    {
        o.LocalEulerAngles = new(0, 0, -12);
        o.Mesh(m =>
        {
            m.Cone(Vector3.Zero, 0.2f, 0.62f, Snow, 10, topRadius: 0.2f);
            m.Cone(new(0, 0.3f, 0), 0.205f, 0.12f, Coat, 10, topRadius: 0.205f);
            m.Cone(new(0, 0.62f, 0), 0.24f, 0.4f, Coat, 10);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Prism([new(side * 0.18f, 0.34f), new(side * 0.46f, 0.02f), new(side * 0.46f, -0.14f), new(side * 0.18f, 0)], 0.06f, Sun);
            m.Limb(new(0, 0.5f, -0.18f), new(0, 0.5f, -0.22f), 0.08f, 0.08f, Token, 9);
        });
    }

    [Asset("Texts/booster_rocket")]
    static TextTable Texts() => new("""
        ITEM_BOOSTER_POCKETROCKET_NAME | Rucksack Rocket | Taschenrakete | Fusée de poche | Razzo tascabile | Cohete de bolsillo | 口袋火箭
        ITEM_BOOSTER_POCKETROCKET_DESC | Unfolds on your back and shoots you far ahead. | Klappt auf deinem Rücken auf und schießt dich weit voraus. | Se déplie sur ton dos et te propulse loin devant. | Ti si apre sulla schiena e ti spara avanti. | Se despliega en tu espalda y te lanza hacia delante. | 在背上展开，把你射向前方。
        ITEM_BOOSTER_POCKETROCKET_FLAVOUR | Not allowed as hand luggage. | Nicht für Hosentaschen. | Pas dans la poche du pantalon. | Non metterlo in tasca. | No apto para el pantalón. | 请勿放进裤袋。
        """);
}
