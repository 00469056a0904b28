namespace Vornhale.Content;

/// <summary>
/// What players can wear or use. Each recipe makes the whole item: its figure for the stage, its icon from the same shapes, its bundle and its row of prices.
/// <see cref="Does"/> adds an effect. An item is registered in the folder of its set, such as "Items/costume/", and needs three texts: their terms are its name
/// in capitals with _NAME, _DESC and _FLAVOUR.
/// </summary>
static partial class Goods
{
    /// <summary>The quality, the buff and the stars that go with a price.</summary>
    static readonly (int Below, Item.EQuality Quality, float Buff, int Stars)[] s_ranks =
    [
        (1, Item.EQuality.White, 1, 0), (1000, Item.EQuality.Blue, 1.02f, 0), (2000, Item.EQuality.Purple, 1.05f, 5),
            (int.MaxValue, Item.EQuality.Orange, 1.1f, 15),
    ];

    /// <param name="portrait">Path below "Common/Textures/".</param>
    public static SceneObject Costume<T>(string name, int price, string portrait) where T : Costume, new()
    {
        SpriteAtlas.Add(Avatars.Of(name), Likeness.Face(Avatars.Of(name), () => Bust(new T()), Avatars.Ground(name)));
        return New<Item_Costume>(name, price, AssetStore.Load<GUIModel>("Stands/costume"), () => Bust(new T()), 35, () => Dress(new T()), item =>
        {
            item.imageName = portrait;

            // Only the standing figure, as the rider just stands on the stage. If all his figures were made, players who leaf through the shop would have to
            // wait.
            item.previewBundles = [Pack(name + "_stage", () => [Stand(new T())])];
        }).With<OnBench>(bench => bench.draw = () => OnBench.Draw(new T()));
    }

    public static SceneObject Scarf(string name, int price, Func<Scarf> scarf) =>
        New<Item_Plain>(name, price, AssetStore.Load<GUIModel>("Stands/scarf"), () => scarf().Curled(), 15, () => [Fill(Worn.Scarf, scarf().Figure())]);

    /// <param name="kind">One of the words in <see cref="Stance"/>: it decides how he stands, and which body he gets.</param>
    /// <param name="draw">One ski, or the board: along x, its underside at height 0.</param>
    /// <param name="complete">Adds what moves by itself or flies off it.</param>
    public static SceneObject Board(string name, int price, string kind, Action<FacetMesh> draw, Action<SceneObject>? complete = null)
    {
        return New<Item_Equipment>(name, price, AssetStore.Load<GUIModel>(kind == Stance.Skis ? "Stands/skis" : kind == Stance.Ball ? "Stands/ball"
            : "Stands/board"), Leaning, 0, () => [Fill(Worn.Board, Figure())],
            item =>
            {
                (item.modelBooleanName, item.playerReferenceName) = (kind, kind == Stance.Skis ? "player_skier" : "player_boarder");
                item.categoryDisplayName = kind == Stance.Skis ? "SHOP_SKIS" : "SHOP_BOARDS";
            });

        SceneObject Figure()
        {
            var board = Thing("board", draw);
            complete?.Invoke(board);
            return board.HoldsItsBreath();
        }

        // What the icon shows: the board leans from corner to corner, with its upper side towards the viewer. Skis come in pairs.
        SceneObject Leaning()
        {
            var picture = Make.Template("picture");
            foreach (var lean in kind == Stance.Skis ? (ReadOnlySpan<float>)[52, 128] : [42])
            {
                var board = Figure();
                board.SetParent(picture);
                board.LocalPosition = new(0, 0, lean / 100);
                board.LocalRotation = Rotations.FromEuler(0, 0, lean) * Rotations.FromEuler(-62, 0, 0);
            }
            return picture;
        }
    }

    /// <param name="figure">Looks along x, with its origin on the ground. Needs a joint "saddle".</param>
    public static SceneObject Vehicle(string name, int price, Func<SceneObject> figure) =>
        New<Item_Plain>(name, price, AssetStore.Load<GUIModel>("Stands/vehicle"), figure, 30, () =>
            [Fill(Worn.Vehicle, figure().HoldsItsBreath()), Fill(Worn.VehicleSign, WoodenSigns.Carve(name, figure()))]);

    /// <summary>
    /// Adds an effect that the item has while it is worn, and the words that praise it in the shop. A board's effect works only on the board, a vehicle's only
    /// in the vehicle.
    /// </summary>
    public static SceneObject Does<T>(this SceneObject good, string stat, Action<T>? tune = null) where T : Modifier, new()
    {
        var item = good.Get<Item>()!;
        item.statLines = [.. item.statLines, stat];
        return good.With<T>(modifier =>
        {
            if (modifier is Modifier_PlayerBase onBodies) onBodies.playerCategories = BodiesOf(good);
            tune?.Invoke(modifier);
        });
    }

    static List<string> BodiesOf(SceneObject good) =>
        good.Get<Item_Equipment>() is not null ? [Kinds.Skier] : good.Name.StartsWith("Item_Vehicle_", StringComparison.Ordinal) ? [Kinds.Vehicle] : [];

    /// <summary>Adds a sound to landings.</summary>
    public static SceneObject Rattles(this SceneObject good, string sound) => good.Sounds(sound, playsAtOnce: false)
        .With<Rattle>(rattle => rattle.playerCategories = BodiesOf(good));

    /// <summary>Makes these creatures appear about twice as often while the item is worn.</summary>
    public static SceneObject Lures(this SceneObject good, string stat, params ReadOnlySpan<string> creatures)
    {
        foreach (var name in creatures)
        {
            good.With<Modifier_SpawnParamsSeparationMultiplier>(m => (m.category, m.separationMultiplier, m.spawnLayer) =
                (name, 0.5f, MissionTemplates.LayerOf(name)));
            good.With<Modifier_SpawnParamsMaxActiveSpawns>(m => m.category = name);
        }
        return good.But(item => item.statLines = [.. item.statLines, stat]);
    }

    /// <summary>Makes the item part of a suit. Worn together, the parts of a suit do more; see <see cref="Suits"/>.</summary>
    public static SceneObject BelongsTo(this SceneObject good, SuitManager.SuitType suit) =>
        good.But(item => (item.SuitType, item.statLines) = (suit, [.. item.statLines, "STAT_SUIT_" + suit.ToString().ToUpperInvariant()]));

    /// <summary>Sets anything else about an item, such as its drawbacks.</summary>
    public static SceneObject But(this SceneObject good, Action<Item> tune)
    {
        tune(good.Get<Item>()!);
        return good;
    }

    /// <summary>
    /// Sets how many stars players need to buy the item, instead of the number that goes with its price. Players with more stars than the second number usually
    /// get it for nothing; if it is 0, nobody does.
    /// </summary>
    public static SceneObject Stars(this SceneObject good, int needed, int free = 0) =>
        good.But(item => (item.ownValueData!.Star, item.ownValueData.UnlockStar) = (needed, free));

    /// <summary>Sells the item from this rank on, instead of from the number of stars that goes with its price.</summary>
    public static SceneObject Ranked(this SceneObject good, int rank) => good.But(item => (item.requirements.rank, item.ownValueData!.Star) = (rank, 0));

    /// <summary>Sold only to players who have bought the mountain that it fits. An item refers to its mountain, never the other way round.</summary>
    public static SceneObject Fits(this SceneObject good, string place) =>
        good.But(item => item.requirements.item = AssetStore.Load<Mission>("Missions/Main_" + place));

    static SceneObject New<T>(string name, int price, GUIModel? stand, Func<SceneObject> look, float turn, Func<BundleAsset_ModelMesh[]> pieces,
        Action<T>? tune = null, string? icon = null) where T : Item, new()
    {
        icon ??= name;
        SpriteAtlas.Add(icon, Likeness.Of(name, look, turn: turn));
        var rank = Array.Find(s_ranks, rank => price < rank.Below);
        var bundle = Pack(name, pieces);
        return Make.Template(name).With<T>(item =>
        {
            item.iconName = icon;
            item.model = stand;
            item.bundles = [bundle];
            item.previewBundles = [bundle];
            item.comments = ClothesRemarks.Of(name);
            item.ownValueData = new ShopValueData
            {
                Name = name, CoinCost = price, m_sort = price, Quality = rank.Quality, Buff = rank.Buff,
                Star = rank.Stars
            };
            tune?.Invoke(item);
            if (item is Item_Costume or Item_Equipment) AskTheUsual(item);
        });
    }

    static Bundle Pack(string name, Func<BundleAsset_ModelMesh[]> pieces) =>
        new(name) { platforms = [new() { mode = Bundle.Mode.BundledResources }], makeIndex = () => new BundleLibrary(name) { modelMeshes = [.. pieces()] } };

    public static IEnumerable<Bundle> Bundles() => AssetStore.LoadAll<Item>("Items/").SelectMany(item => item.bundles.Concat(item.previewBundles)).Distinct();

    // ---- figures ----

    /// <summary>All of the rider's figures in a costume. For the plain jacket these are the usual figures, which exist already.</summary>
    static BundleAsset_ModelMesh[] Dress(Costume costume)
    {
        if (IsPlain(costume)) return Array.ConvertAll([Worn.Rider, Worn.Seated, Worn.Caught, Worn.Ball], Usual);

        // Built in parallel, so that changing clothes takes as long as the slowest figure, not as long as all of them together.
        Task<BundleAsset_ModelMesh>[] figures =
        [
            Task.Run(() => Stand(costume)),
            Task.Run(() => Fill(Worn.Seated, Seat.Build(costume))),
            Task.Run(() => Fill(Worn.Caught, SkierCaught.Build(costume))),
            Task.Run(() => Fill(Worn.Ball, RiderFigures.Rolled(costume))),
        ];
        return Array.ConvertAll(figures, figure => figure.Result);
    }

    static BundleAsset_ModelMesh Stand(Costume costume) => IsPlain(costume) ? Usual(Worn.Rider) : Fill(Worn.Rider, RiderFigures.OnFeet(costume));

    static bool IsPlain(Costume costume) => costume.GetType() == typeof(Costume);

    static BundleAsset_ModelMesh Usual(Model model) => new() { mesh = model.usual, linkedModels = [model] };

    static BundleAsset_ModelMesh Fill(Model model, SceneObject figure) => new() { mesh = figure.Get<ModelMesh>(), linkedModels = [model] };

    /// <summary>A figure of one piece.</summary>
    public static SceneObject Thing(string name, Action<FacetMesh> draw) => Make.Template(name).Mesh(draw).With<ModelMesh>();

    /// <summary>Lets other code switch off whatever steams, bubbles or crumbles on a figure, such as a reward that is still in its parcel.</summary>
    static SceneObject HoldsItsBreath(this SceneObject figure)
    {
        ParticleSystem[] particles = [.. figure.GetAllBelow<ParticleSystem>()];
        return particles.Length == 0 ? figure : figure.With<ModelEffects>(effects => effects.particleSystems = particles);
    }

    /// <summary>Head and shoulders, with the usual scarf.</summary>
    static SceneObject Bust(Costume costume)
    {
        var bust = Make.Template("bust");
        var chest = bust.Node("chest", new(0, 0.62f, 0)).Mesh(costume.Torso);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) chest.Node("arm", new(0.02f, 0.86f, side * 0.5f)).Mesh(m => costume.UpperArm(m, side));
        chest.LocalScale = new(1, 0.4f, 1);
        bust.Node("scarf", new(-0.1f, 1.03f, 0)).Mesh(m => Content.Scarf.AddWrap(m, Palette.Sun));
        bust.Node("head", new(0.05f, 1.02f, 0)).Mesh(m =>
        {
            costume.Face(m);
            costume.Hat(m);
        });
        costume.Complete(bust);
        return bust;
    }

    /// <summary>Portrait of somebody in this costume.</summary>
    public static Texture Portrait<T>() where T : Costume, new() => Likeness.Of(typeof(T).Name, () => Bust(new T()), 320, 40);
}
