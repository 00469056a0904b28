using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// What players can set out on. Skis, the vehicle from the shop and the bed can be chosen on every mountain; <see cref="Earns"/> adds what a place gives for
/// its stars.
/// </summary>
static class StartingMounts
{
    const string Folder = "Common/StartingMounts/", Skis = "skis";

    static readonly string[] s_everywhere = [Skis, Kinds.Vehicle, Bed.Name];

    /// <summary>The start on his own skis, with nothing to wait for.</summary>
    [Asset(Folder + Skis)]
    static SceneObject OnHisFeet() => Make.Template(Skis).With<StartingMount>(start => start.playerSpawnDelay = 0);

    /// <summary>
    /// The start on a mount. Most mounts come along or are there already, and a moment later he is on them. In his vehicle or his bed, he sets out at once.
    /// </summary>
    [AssetForEach(Folder, new[] { "Players/" })]
    static SceneObject On(string body) => Make.Template(body).With<StartingMount>(start =>
    {
        start.playerPrefab = AssetStore.Load<Player>("Players/" + body);
        start.npc = AssetStore.Load<SceneObject>("Creatures/" + body);
        var comes = start.npc?.Get<Actor>() is { } actor && actor.basePhysics.maxSpeed > 10;
        if (AssetStore.Load<SpawnParams>("Parade/" + body) is { } another) start.excludeTitleSpawnParams.Add(another);
        if (AssetStore.Load<Attachment>("Attachments/" + Traits.Of(body).Companion) is { } companion) start.playerAttachments = [companion];
        (start.npcOffset, start.playerSpawnDelay) = (new(comes ? -14 : 0, 1.5f), start.npc is null ? 0 : comes ? 0.8f : 0.5f);
    });

    /// <summary>The bodies that every run needs ready, as every mountain offers them for the start.</summary>
    public static IEnumerable<SceneObject> Bodies => s_everywhere.Select(name => AssetStore.Load<StartingMount>(Folder + name)!.playerPrefab?.Object)
        .OfType<SceneObject>();

    public static SceneObject AddUsualMounts(this SceneObject mission) => mission.Earns([.. s_everywhere.Select(name => (name, 0))]);

    /// <param name="mounts">Names of mounts, and how many stars of this place each needs.</param>
    public static SceneObject Earns(this SceneObject mission, params (string Name, int Stars)[] mounts)
    {
        foreach (var (name, stars) in mounts)
        {
            if (!AssetStore.Exists(Folder + name))
            {
                Log.Warning($"No ride can start on \"{name}\", which does not exist yet.");
                continue;
            }
            var mount = mission.Node(name, Vector3.Zero).Add<MissionStartingMount>();
            (mount.mission, mount.startingMountName, mount.requiredStars) = (mission.Get<Mission>(), name, stars);
            mount.displayName = mount.selectTitle = "START_" + name.ToUpperInvariant();
            mount.itemSetName = name == Skis ? "equipment" : name == Kinds.Vehicle ? Kinds.Vehicle : "";
            mount.model = AssetStore.Load<GUIModel>("Stands/" + name);
            mount.iconName = "start " + name;
            mount.signModel = name == Kinds.Vehicle ? Worn.VehicleSign : AssetStore.Load<Model>("Signs/" + (name == Skis ? "skier" : name));
            if (mount.itemSetName.Length == 0 && !SpriteAtlas.Has(mount.iconName))
                SpriteAtlas.Add(mount.iconName, Likeness.Of(mount.iconName, () => AssetStore.MakeAnother<SceneObject>("Figures/" + name)!));
            mount.mission!.startingMounts.Add(mount);
        }
        return mission;
    }

    [Asset("Texts/starting_mounts")]
    static TextTable Texts() => new("""
        START_SKIS | On your own feet | Auf eigenen Füßen | Sur tes propres pieds | Sulle tue gambe | Por tu propio pie | 靠自己的双脚
        START_VEHICLE | In your vehicle | Mit deinem Fahrzeug | Dans ton véhicule | Con il tuo veicolo | En tu vehículo | 驾驶载具
        START_BED | In bed | Im Bett | Au lit | A letto | En la cama | 躺在床上
        START_PENGUIN | On a penguin | Auf einem Pinguin | Sur un manchot | Su un pinguino | En un pingüino | 骑企鹅
        START_YETI | On a yeti | Auf einem Yeti | Sur un yéti | Su uno yeti | En un yeti | 骑雪怪
        START_HORNBACK | On a hornback | Auf einem Hornrücken | Sur un cornedos | Su un dorsocorno | En un cuernolomo | 骑角背兽
        START_ROLLER | Rolled up | Eingerollt | En boule | Appallottolato | Hecho bola | 钻进滚滚兽
        START_HORSE | On a horse | Auf einem Pferd | À cheval | A cavallo | A caballo | 骑马
        START_EAGLE | On an eagle | Auf einem Adler | Sur un aigle | Su un’aquila | En un águila | 骑鹰
        START_COFFIN | In a coffin | Im Sarg | Dans un cercueil | In una bara | En un ataúd | 躺进棺材
        START_WOLF | On a wolf | Auf einem Wolf | Sur un loup | Su un lupo | En un lobo | 骑狼
        START_POLAR_BEAR | On a polar bear | Auf einem Eisbären | Sur un ours polaire | Su un orso polare | En un oso polar | 骑北极熊
        START_WALRUS | On a walrus | Auf einem Walross | Sur un morse | Su un tricheco | En una morsa | 骑海象
        START_BUGGY | In a buggy | Im Mondauto | En buggy | In buggy | En todoterreno lunar | 驾驶月球车
        """);
}
