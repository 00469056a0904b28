namespace Vornhale.Content;

/// <summary>
/// The figures that all bodies and menus share. The bundle of whatever is worn fills them, so that nobody has to know what that is. Scarf and board
/// hang on the rider's own figures, wherever those are shown.
/// </summary>
static class Worn
{
    /// <summary>What is worn counts wherever a location names these.</summary>
    public static readonly string[] ItemSets = ["costume", "scarf", "equipment", "vehicle"];

    // ---- as the costume draws him ----

    [Asset("Worn/rider")]
    static Model OnHisFeet() => new("rider") { usual = AssetStore.Load<ModelMesh>("Figures/skier") };

    [Asset("Worn/seated")]
    static Model InTheSaddle() => new("seated") { usual = AssetStore.Load<ModelMesh>("Figures/rider_seated") };

    [Asset("Worn/caught")]
    static Model InTheAvalanche() => new("caught") { usual = AssetStore.Load<ModelMesh>("Figures/skier_caught") };

    [Asset("Worn/ball")]
    static Model InABall() => new("ball") { usual = AssetStore.Load<ModelMesh>("Figures/rider_rolled") };

    // ---- each with a figure of its own ----

    [Asset("Worn/scarf")]
    static Model AroundHisNeck() => new("scarf") { usual = AssetStore.Load<ModelMesh>("Figures/scarf") };

    /// <summary>One ski, shown under either foot, or the one board.</summary>
    [Asset("Worn/board")]
    static Model UnderHisFeet() => new("board") { usual = AssetStore.Load<ModelMesh>("Figures/ski") };

    [Asset("Worn/vehicle")]
    static Model BelowHim() => new("vehicle") { usual = AssetStore.Load<ModelMesh>("Figures/sledge") };

    /// <summary>The chosen vehicle, carved into the signpost.</summary>
    [Asset("Worn/vehicle_sign")]
    static Model OnTheSign() => new("vehicle_sign") { usual = AssetStore.Load<Model>("Signs/sledge")!.usual };

    public static Model Rider => Load("rider");

    public static Model Seated => Load("seated");

    public static Model Caught => Load("caught");

    public static Model Ball => Load("ball");

    public static Model Scarf => Load("scarf");

    public static Model Board => Load("board");

    public static Model Vehicle => Load("vehicle");

    public static Model VehicleSign => Load("vehicle_sign");

    static Model Load(string name) => AssetStore.Load<Model>("Worn/" + name)!;

    /// <summary>The shared one for a figure of the rider, else one of its own.</summary>
    public static Model ModelOf(string figure) => figure switch
    {
        "Figures/skier" => Rider,
        "Figures/rider_seated" => Seated,
        "Figures/skier_caught" => Caught,
        "Figures/rider_rolled" => Ball,
        "Figures/vehicle" => Vehicle,
        _ => new Model(figure, AssetStore.Load<ModelMesh>(figure)),
    };

    /// <summary>Hangs something that is worn on a joint.</summary>
    public static SceneObject Wears(this SceneObject joint, Model model) => joint.With<ModelRenderer>(piece =>
    {
        piece.model = model;
        piece.initialEvents = [new() { name = "attached" }];

        // As large as its wearer, also when it is exchanged while he is there.
        piece.hackResetScaleAtRuntime = true;
    });
}
