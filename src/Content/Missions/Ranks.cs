/*
 * Builds the template of the rank manager: 32 descriptors, each with a text key, a number of
 * stars, a chord and its gifts. Manager asks Gifts for the rewards of each rank from the second
 * on, and Gifts makes each one through Gift, which first sees to it that the pictures are in the
 * sprite atlas. Those pictures are likenesses of the small figures modelled at the end, which are
 * assets of their own, too. The keys that Manager puts together must match the rows of the text
 * table. Coins is open to other classes and takes the same path through Gift.
 */
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The ranks, from snowflake to sky and back: how many stars each rank takes, and which gifts it brings.</summary>
static class Ranks
{
    /// <summary>How many stars each rank takes. Later ranks take as many as the last of these, except for the very last rank.</summary>
    static readonly int[] s_stars = [2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 8, 9, 10, 11, 12];

    /// <summary>
    /// The order decides which rank brings which booster: the first comes at ranks 5 and 20, the
    /// second at 10 and 25, the third at 15 and 30. A longer or reordered list changes what those
    /// ranks give.
    /// </summary>
    static readonly string[] s_boosters = ["Item_Booster_SuperBlueBoost", "Item_Booster_PocketRocket", "Item_Booster_Magnet"];

    /// <summary>Number of ranks, and how many stars the last one takes: the very last star of the game fills it.</summary>
    const int Count = 32, StarsOfLast = 6;

    /// <summary>
    /// The thermometer comes before the purse and the booster, so a higher LastHigherCombo moves
    /// those to later positions. With 24, for example, the purse of rank 24 would go from position
    /// 1 to position 2.
    /// </summary>
    const int CoinsPerRank = 20, LastHigherCombo = 20;

    /// <summary>
    /// The first 15 ranks read their own entry of s_stars, and ranks 16 to 31 are clamped to its
    /// last, 12. Rank 32 takes 6 instead. The first rank has no rewards, as it is where everybody
    /// begins, so Gifts only ever runs for 2 to 32.
    /// </summary>
    [Asset("Managers/RankManager")]
    static SceneObject Manager() => Make.Template("RankManager")
        .With<RankManager>(manager => manager.rankDescriptors = [.. Enumerable.Range(1, Count).Select(rank => new RankManager.RankDescriptor
    {
        name = "RANK_" + rank,
        starsToComplete = rank == Count ? StarsOfLast : s_stars[Math.Min(rank, s_stars.Length) - 1],
        rankUpSound = Chord(rank),
        rewards = rank == 1 ? [] : [.. Gifts(rank)],
    })]);

    /// <summary>The gifts that a rank brings. The save game knows them by their positions, so new kinds go to the end.</summary>
    static IEnumerable<Reward> Gifts(int rank)
    {
        // Coins come first at every rank that has gifts, from 40 at rank 2 to 640 at rank 32.
        yield return Coins(CoinsPerRank * rank);
        // Every second rank raises the combo by one: rank 2 allows 3, rank 4 allows 4, and rank
        // 20, the last to do so, allows 12.
        if (rank % 2 == 0 && rank <= LastHigherCombo)
            yield return Gift<Reward_MaxCombo>("gift thermometer", gift => (gift.maxCombo, gift.model) =
                (2 + rank / 2, AssetStore.Load<GUIModel>("Stands/thermometer")));
        if (rank % 3 == 0) yield return Gift<Reward_Tokens>("gift purse", gift => gift.tokens = 10);
        // Whatever is yielded below here reaches only the ranks that 5 divides. A new kind of gift
        // for other ranks has to come after the booster, but must not be cut off by this exit.
        if (rank % 5 != 0) yield break;

        // The boosters take turns.
        var name = s_boosters[(rank / 5 - 1) % s_boosters.Length];
        // A booster that is not found leaves only a warning. As it is the last gift, its absence
        // moves none of the others. It shows its own icon, not one from AddPictures.
        if (AssetStore.LoadAll<Item_Booster>("Items/").Find(item => item.Name == name) is { } booster)
            yield return Gift<Reward_Booster>(booster.IconName, gift => gift.boosterItem = booster);
        else Log.Warning($"Rank {rank} does without \"{name}\", which does not exist yet.");
    }

    /// <summary>
    /// Notes in the order in which they join the chord: first those that carry it, then those that make it shine, and the deepest at the end.
    /// </summary>
    static readonly int[] s_notes = [7, 11, 14, 9, 18, 16, 21, 4, 12, 25, 0, 23, 19, 28, 15, 2, 26, 8, 30, 22, 5, 32, 1, 29, 35, 33, 37, 39, 36, -3, 40, -7];

    /// <summary>The sound of a new rank: a chord with one note more than for the rank before. It takes no longer to play.</summary>
    static Sound Chord(int rank) => Track.Cook("rank_up_" + rank, 1.6f, -19, t =>
    {
        // The range makes a new array, so sorting it leaves the order of s_notes alone. That order
        // decides which note each rank adds.
        var notes = s_notes[..Math.Min(rank, s_notes.Length)];
        // Sorted, the chord is strummed from the lowest note to the highest, whatever the order in
        // which the notes joined.
        Array.Sort(notes);
        for (var i = 0; i < notes.Length; i++)
        {
            // All starts fit into the first 0.4 seconds, however many notes there are. With three
            // they fall at 0, 0.13 and 0.27; with 32 they are only 0.0125 apart.
            var at = 0.4f * i / notes.Length;
            // What a note loses by starting later is taken off its length, so that all end
            // together at 1.5. The factor for the pitch falls from 0.442 at note -7 to 0.16 at
            // note 40, and the pan goes left, middle, right in turn.
            t.Note(at, 1.5f - at, Scale.Pitch(notes[i]), 0.4f - 0.006f * notes[i], Wave.Bell, 0.002f, 3, pan: (i % 3 - 1) * 0.35f);
        }
    });

    /// <summary>A sack with this many coins.</summary>
    public static Reward Coins(int count) => Gift<Reward_Coins>("gift sack", gift => gift.coins = count);

    /// <summary>
    /// The icon names both the template and the picture. It is set before tune runs, so tune has
    /// the last word on each field.
    /// </summary>
    static T Gift<T>(string icon, Action<T> tune) where T : Reward, new()
    {
        AddPictures();
        var gift = Make.Template(icon).Add<T>();
        gift.iconName = icon;
        tune(gift);
        return gift;
    }

    // ---- what the gifts look like ----

    static readonly Colour s_cloth = Colour.Hex("#D9A05B"), s_clothShade = Colour.Hex("#B67C42"), s_leather = Colour.Hex("#8C4FB0"),
        s_leatherShade = Colour.Hex("#6A3791"), s_glass = Colour.Hex("#DDF0FF");

    static void AddPictures()
    {
        // Every gift comes through here, but the pictures are made once. The sack answers for all
        // three, so a further picture belongs below this line with the others.
        if (SpriteAtlas.Has("gift sack")) return;
        SpriteAtlas.Add("gift sack", Likeness.Of("sack", Sack, 300, 15, 14));
        SpriteAtlas.Add("gift purse", Likeness.Of("purse", Purse, 300, 15, 14));
        SpriteAtlas.Add("gift thermometer", Likeness.Of("thermometer", Thermometer, 300, 12, 4));
    }

    /// <summary>The sack of coins, full to the brim and patched.</summary>
    [Asset("Figures/gift_sack")]
    static SceneObject Sack()
    {
        var sack = Make.Template("sack").Mesh(m =>
        {
            m.Boulder(new(0, 0.72f, 0), new(0.95f, 0.78f, 0.8f), s_cloth, 3, 8, 12, 0.06f);
            m.Cone(new(0, 1.28f, 0), 0.52f, 0.16f, Coat, 12, topRadius: 0.5f);
            m.Cone(new(0, 1.42f, 0), 0.5f, 0.3f, s_clothShade, 12, topRadius: 0.78f);
            m.Box(new(0.3f, 0.62f, -0.8f), new(0.42f, 0.36f, 0.06f), s_clothShade, 8);
            // This limb and the next start at the same point, as two ends of one cord hanging from
            // its knot.
            m.Limb(new(-0.3f, 1.34f, -0.5f), new(-0.52f, 1.02f, -0.72f), 0.06f, 0.05f, Coat, 6);
            m.Limb(new(-0.3f, 1.34f, -0.5f), new(-0.16f, 0.98f, -0.78f), 0.06f, 0.05f, Coat, 6);
        });
        for (var i = 0; i < 7; i++)
        {
            // Four coins lie in the lower row and three in the upper, as i / 4 is a whole number.
            // The upper row is 0.24 higher and 0.16 further along, so its coins sit over the gaps:
            // coin 0 is at x = -0.5, coin 4 at -0.34.
            var coin = sack.Node("coin", new(-0.5f + i % 4 * 0.34f + i / 4 * 0.16f, 1.86f + i / 4 * 0.24f, i % 2 * 0.2f - 0.2f));
            coin.LocalEulerAngles = new(0, 90, FacetMesh.Hash(i, 3) * 50 - 25);
            coin.Place("Props/coin", default, 70, 0.34f);
        }
        return sack;
    }

    /// <summary>The purse of tokens, so full that it no longer closes.</summary>
    [Asset("Figures/gift_purse")]
    static SceneObject Purse()
    {
        var purse = Make.Template("purse").Mesh(m =>
        {
            m.Boulder(new(0, 0.6f, 0), new(1.08f, 0.66f, 0.5f), s_leather, 5, 8, 14, 0.03f);
            m.Box(new(0, 0.98f, -0.06f), new(1.7f, 0.14f, 0.86f), Sun);
            // The two halves of the handle begin at the ends of the frame, which is 1.7 wide, and
            // meet in the middle. If the frame's width changes, they must follow.
            m.Limb(new(-0.85f, 1, 0.3f), new(0, 1.62f, 0.46f), 0.07f, 0.07f, Sun, 7);
            m.Limb(new(0.85f, 1, 0.3f), new(0, 1.62f, 0.46f), 0.07f, 0.07f, Sun, 7);
            m.Boulder(new(0, 0.98f, -0.54f), new(0.13f, 0.13f, 0.13f), Amber, 1, 6, 9, 0);
            m.Limb(new(-0.5f, 0.32f, -0.44f), new(0.5f, 0.32f, -0.44f), 0.035f, 0.035f, s_leatherShade, 5);
        });
        for (var i = 0; i < 5; i++)
        {
            // The tokens stand in a row from -0.56 to 0.56, alternately nearer and further back.
            // Height and tilt come from hashes of the index with different second numbers, so that
            // they vary independently.
            var token = purse.Node("token", new(-0.56f + i * 0.28f, 1.2f + FacetMesh.Hash(i, 4) * 0.2f, i % 2 * 0.16f - 0.06f));
            token.LocalEulerAngles = new(0, 0, FacetMesh.Hash(i, 7) * 40 - 20);
            token.Place("Props/token", default, 62, 0.32f);
        }
        return purse;
    }

    /// <summary>The thermometer for higher combos, on a board, with a scale from cold to hot.</summary>
    [Asset("Figures/gift_thermometer")]
    static SceneObject Thermometer() => Make.Template("thermometer").Mesh(m =>
    {
        m.Box(new(0, 1.3f, 0.16f), new(1.5f, 2.7f, 0.14f), WoodLight);
        m.Box(new(0, 1.3f, 0.07f), new(1.3f, 2.5f, 0.08f), Cream);
        m.Limb(new(-0.2f, 0.6f, -0.04f), new(-0.2f, 2.3f, -0.04f), 0.17f, 0.17f, s_glass, 10);
        m.Boulder(new(-0.2f, 0.55f, -0.04f), new(0.32f, 0.32f, 0.18f), s_glass, 2, 7, 12, 0);
        // The red column is thinner than the glass, so it is moved forward, towards negative z.
        // Its front is at -0.26 and that of the glass at -0.21, or the tube would swallow it.
        m.Limb(new(-0.2f, 0.6f, -0.19f), new(-0.2f, 1.9f, -0.19f), 0.07f, 0.07f, Coat, 8);
        m.Boulder(new(-0.2f, 0.55f, -0.12f), new(0.24f, 0.24f, 0.18f), Coat, 2, 7, 12, 0);
        for (var i = 0; i < 7; i++)
        {
            var length = i % 2 == 0 ? 0.44f : 0.26f;
            // Half the length is added to x, so that long and short marks all begin at 0.02. The
            // seven marks climb from 0.95 to 2.15, and dividing by 6 gives the last one the full
            // Coat colour.
            m.Box(new(0.02f + length / 2, 0.95f + i * 0.2f, 0), new(length, 0.07f, 0.06f), Colour.Lerp(DeepIce, Coat, i / 6f));
        }
    });

    /// <summary>
    /// Each row begins with the key that Manager builds from the rank's number, so a change to
    /// Count needs rows to match. The columns go by position: English, German, French, Italian,
    /// Spanish, Chinese.
    /// </summary>
    [Asset("Texts/ranks")]
    static TextTable Texts() => new("""
        RANK_1 | Snowflake | Schneeflocke | Flocon | Fiocco di neve | Copo de nieve | 雪花
        RANK_2 | Snowball | Schneeball | Boule de neige | Palla di neve | Bola de nieve | 雪球
        RANK_3 | Avalanche bait | Lawinenfutter | Appât à avalanche | Esca da valanga | Cebo de aludes | 雪崩诱饵
        RANK_4 | Tree hugger | Baumumarmer | Câlineur d’arbres | Abbraccia-alberi | Abrazaárboles | 抱树达人
        RANK_5 | Penguin’s trainee | Pinguin-Azubi | Stagiaire du manchot | Stagista del pinguino | Becario del pingüino | 企鹅的实习生
        RANK_6 | Rock tester | Felsentester | Testeur de rochers | Collauda-rocce | Probador de rocas | 岩石测试员
        RANK_7 | Hat thief | Hutdieb | Voleur de chapeaux | Ladro di cappelli | Ladrón de sombreros | 偷帽贼
        RANK_8 | Human plough | Schneepflug auf Beinen | Chasse-neige humain | Spazzaneve umano | Quitanieves humano | 人形铲雪车
        RANK_9 | Roof inspector | Dachinspektor | Inspecteur des toits | Ispettore dei tetti | Inspector de tejados | 屋顶检查员
        RANK_10 | Yeti’s lunch | Mittagessen des Yetis | Déjeuner du yéti | Pranzo dello yeti | Almuerzo del yeti | 雪怪的午餐
        RANK_11 | Fair-weather flyer | Schönwetterflieger | Aviateur du dimanche | Aviatore della domenica | Aviador de domingo | 晴天飞行员
        RANK_12 | Loop collector | Loopingsammler | Collectionneur de loopings | Collezionista di looping | Coleccionista de volteretas | 空翻收藏家
        RANK_13 | Thin-ice dancer | Tänzer auf dünnem Eis | Danseur sur glace mince | Ballerino sul ghiaccio sottile | Bailarín sobre hielo fino | 薄冰舞者
        RANK_14 | Gravity’s ex | Ex der Schwerkraft | L’ex de la gravité | Ex della gravità | Ex de la gravedad | 重力的前任
        RANK_15 | Yeti’s godchild | Patenkind des Yetis | Filleul du yéti | Figlioccio dello yeti | Ahijado del yeti | 雪怪的教子
        RANK_16 | Cloud inspector | Wolkeninspektor | Inspecteur des nuages | Ispettore delle nuvole | Inspector de nubes | 云朵检查员
        RANK_17 | Professional faller | Berufsstürzer | Tombeur professionnel | Cascatore di professione | Profesional de la caída | 职业摔跤手
        RANK_18 | Lava taster | Lava-Vorkoster | Goûteur de lave | Assaggiatore di lava | Catador de lava | 熔岩品尝师
        RANK_19 | Storm sitter | Sturmsitter | Baby-sitter de tempêtes | Baby-sitter di tempeste | Niñera de tormentas | 风暴保姆
        RANK_20 | Monster’s snack | Vorspeise des Monsters | Entrée du monstre | Antipasto del mostro | Entrante del monstruo | 怪兽的开胃菜
        RANK_21 | Wave hello | Moin, Welle | Salut la vague | Ciao, onda | Hola, ola | 浪里招手
        RANK_22 | Moon tourist | Mondtourist | Touriste lunaire | Turista lunare | Turista lunar | 月球游客
        RANK_23 | Part-time comet | Teilzeitkomet | Comète à mi-temps | Cometa part-time | Cometa a media jornada | 兼职彗星
        RANK_24 | Weather event | Wetterlage | Phénomène météo | Fenomeno meteo | Fenómeno meteorológico | 天气现象
        RANK_25 | Natural disaster | Naturkatastrophe | Catastrophe naturelle | Calamità naturale | Catástrofe natural | 自然灾害
        RANK_26 | Landmark | Wahrzeichen | Monument | Monumento | Monumento | 地标
        RANK_27 | Legend | Legende | Légende | Leggenda | Leyenda | 传奇
        RANK_28 | The mountain | Der Berg | La montagne | La montagna | La montaña | 大山本尊
        RANK_29 | The whole range | Das ganze Gebirge | Le massif entier | Tutto il massiccio | La cordillera entera | 整条山脉
        RANK_30 | The horizon | Der Horizont | L’horizon | L’orizzonte | El horizonte | 地平线
        RANK_31 | The sky | Der Himmel | Le ciel | Il cielo | El cielo | 天空
        RANK_32 | Snowflake, again | Wieder Schneeflocke | Flocon, à nouveau | Di nuovo fiocco di neve | Copo de nieve, otra vez | 又变回雪花
        """);
}
