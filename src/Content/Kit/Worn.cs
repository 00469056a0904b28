namespace Vornhale.Content;

/// <summary>
/// Figures that bodies and menus share. Each item that the rider wears has a bundle that gives these figures their shape, so that other code need not know what
/// he wears. Scarf and board hang on the rider's own figures.
/// </summary>
static class Worn
{
    /// <summary>The item sets for what the rider wears, and for his vehicle. A set takes effect in every location that names it.</summary>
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

    /// <summary>The board or ball that he stands on, or one ski, which is shown under each foot.</summary>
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

    /// <summary>The shared model for the rider's own figures and for his vehicle, otherwise a new one.</summary>
    public static Model ModelOf(string figure) => figure switch
    {
        "Figures/skier" => Rider,
        "Figures/rider_seated" => Seated,
        "Figures/skier_caught" => Caught,
        "Figures/rider_rolled" => Ball,
        "Figures/vehicle" => Vehicle,
        _ => new Model(figure, AssetStore.Load<ModelMesh>(figure)),
    };

    /// <summary>Attaches something that is worn to a joint.</summary>
    public static SceneObject Wears(this SceneObject joint, Model model) => joint.With<ModelRenderer>(piece =>
    {
        piece.model = model;
        piece.initialEvents = [new() { name = "attached" }];

        // Keeps the thing at its wearer's scale, even if the player swaps it for another while the figure is shown.
        piece.hackResetScaleAtRuntime = true;
    });
}
