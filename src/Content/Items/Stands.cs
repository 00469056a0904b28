using System.Numerics;

namespace Vornhale.Content;

/// <summary>How menus show items: on a stand for each kind. The figures on the stand come from the bundle of the item being looked at, if it has one.</summary>
static class Stands
{
    /// <summary>The costume is worn by the rider, on his own feet.</summary>
    [Asset("Stands/costume")]
    static SceneObject Costume() => Stand("costume", 4.1f, 3, o => Turned(o, 52).With<ModelRenderer>(figure =>
    {
        figure.model = Worn.Rider;
        figure.hackResetScaleAtRuntime = true;
        figure.initialEvents = [new() { name = Stance.OnFoot }];
    }));

    /// <summary>The rider on display stands and looks back at whoever is looking at him.</summary>
    [Asset("Moves/stand", Order = -1)]
    static RiderMove Standing() => new(new Clip("stand", 2.4f, loops: true).Says(0.05f, Gestures.LooksBack).Body(0.16f, 0.4f, 4).Arms(4, 14, 12)
        .Ease(EaseKind.SineInOut)
        .Turn("torso", (0, 0), (1.2f, 3), (2.4f, 0)).Turn("head", (0, new Vector3(0, -8, 0)), (0.9f, new(0, 10, 3)), (2.4f, new(0, -8, 0))),
            $"{Stance.OnFoot} & !{Bed.Asleep}", "!" + Stance.OnFoot)
    { From = "ride" };

    /// <summary>The scarf is worn by a penguin, who will do anything for fish.</summary>
    [Asset("Stands/scarf")]
    static SceneObject Scarf() => Stand("scarf", 3.5f, 3.2f, o =>
    {
        var front = Turned(o, 42);
        front.With<ModelRenderer>(figure => figure.model = new Model("penguin", AssetStore.Load<ModelMesh>("Figures/shop_penguin")));
        var neck = front.Node("neck", new(0, 2.2f, 0));
        neck.LocalScale = new(1.3f);
        neck.Wears(Worn.Scarf);
    });

    [Asset("Stands/skis")]
    static SceneObject Skis() => Stand("skis", 3.4f, 1.6f, o =>
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var ski = o.Node("ski", new(side * 0.3f, 1.5f, side * 0.1f));
            ski.LocalEulerAngles = new(0, 0, 90 + side * 12);
            ski.Wears(Worn.Board);
        }
    });

    [Asset("Stands/board")]
    static SceneObject Board() => Stand("board", 2.8f, 1.6f, o =>
    {
        var board = o.Node("board", new(0, 1.4f, 0));
        board.LocalRotation = Rotations.FromEuler(0, 0, 78) * Rotations.FromEuler(-70, 0, 0);
        board.Wears(Worn.Board);
    });

    [Asset("Stands/ball")]
    static SceneObject Ball() => Stand("ball", 2.5f, 2.4f, o => o.Node("ball", new(0, 0.1f, 0)).Scaled(1.7f).Wears(Worn.Board));

    [Asset("Stands/vehicle")]
    static SceneObject Vehicle() => Stand("vehicle", 2, 3.2f, o => Turned(o, 32).Wears(Worn.Vehicle));

    [Asset("Stands/ware")]
    static SceneObject Ware() => Stand("ware", 2.5f, 2.6f, o =>
        o.With<ModelRenderer>(ware => (ware.model, ware.hackResetScaleAtRuntime) = (AssetStore.Load<Model>("Models/ware"), true)));

    /// <summary>
    /// The thermometer that some ranks bring. It is not for sale, so it needs no bundle. It is raised, so that its bulb can be seen above the parcel's edge.
    /// </summary>
    [Asset("Stands/thermometer")]
    static SceneObject Thermometer() => Stand("thermometer", 3.1f, 2, o =>
        o.Node("figure", Vector3.Zero).Place("Figures/gift_thermometer", new(0, 0.45f, 0), 14));

    /// <summary>A mount that a run can start on, waiting for its rider.</summary>
    [AssetForEach("Stands/", new[] { "Creatures/" })]
    static SceneObject Ride(string name) => Stand(name, 4, 4.4f, o => Turned(o, 40)
        .With<ModelRenderer>(figure => figure.model = Worn.ModelOf("Figures/" + name)));

    [Asset("Stands/bed")]
    static SceneObject Bedstead() => Ride(Bed.Name);

    /// <summary>Adds a node for the things on display, turned partly towards the viewer.</summary>
    static SceneObject Turned(SceneObject stand, float degrees)
    {
        var front = stand.Node("front", Vector3.Zero);
        front.LocalEulerAngles = new(0, degrees, 0);
        return front;
    }

    static SceneObject Stand(string name, float height, float width, Action<SceneObject> fill)
    {
        var stand = Make.Template(name).With<GUIModel>(model =>
            model.localBounds = new Bounds(new(-width / 2, 0, -width / 2), new(width / 2, height, width / 2)));
        fill(stand);
        return stand;
    }
}
