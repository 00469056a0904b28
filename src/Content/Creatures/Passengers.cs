using System.Numerics;

namespace Vornhale.Content;

/// <summary>Young penguins that hop onto a back and take a hit each, and the rider himself where he is not on his own feet.</summary>
static class Passengers
{
    const float Scale = 0.4f;

    [Asset("Creatures/chick")]
    static SceneObject Chick() => Alone("chick", "Figures/penguin", Kinds.Penguin);

    [Asset("Attachments/chick")]
    static SceneObject ChickAboard() => Aboard("chick", "Figures/penguin", Kinds.Penguin);

    /// <summary>A small one on the slope. Whoever touches it has it on his back, as "Attachments/" and its name.</summary>
    public static SceneObject Alone(string name, string figure, string category, float scale = Scale)
    {
        var creature = Creatures.Make(name, figure, 0.35f, 20, scale);
        var trigger = Creatures.AddTrigger(creature, category, 1.5f);
        trigger.attachConfig.prefab = AssetStore.Load<Attachment>("Attachments/" + name);
        trigger.attachConfig.effect = AssetStore.Load<SceneObject>("Effects/snow_puff");
        return creature;
    }

    public static SceneObject Aboard(string name, string figure, string category, float scale = Scale)
    {
        var seated = Make.Template(name + "_seated").Add<Attachment>();
        seated.attachmentCategory = category;
        seated.model = seated.Object.Node("figure", Vector3.Zero).Add<ModelRenderer>();
        seated.model.model = Worn.ModelOf(figure);
        seated.model.scale = scale * DrawnSize.Figure;

        // Knocked off it rolls on alone, and has had enough of passengers' lives.
        seated.detachedPrefab = Creatures.Make(name + "_lost", figure, 0.35f, 16, scale, "tumble");
        seated.detachEffectPrefab = AssetStore.Load<SceneObject>("Effects/snow_puff");
        return seated.Object;
    }

    /// <summary>Whoever has a name for hopping up may sit on any back.</summary>
    static List<string> All() => AssetStore.LoadAll<Stunt_Attach.AttachmentDescriptor>("Stunts/").ConvertAll(row => row.attachmentCategory);

    [Asset("Stunts/attach_penguin")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => new() { attachmentCategory = Kinds.Penguin, description = "STUNT_ATTACH_PENGUIN", score = 30 };

    /// <summary>Sits on whatever has a saddle, and never falls off by himself.</summary>
    [Asset("Attachments/rider")]
    static SceneObject Rider()
    {
        var rider = Make.Template("rider_seated").Add<Attachment>();
        (rider.attachmentCategory, rider.isPlayer) = (Kinds.Skier, true);
        rider.model = rider.Object.Node("figure", Vector3.Zero).Add<ModelRenderer>();
        rider.model.model = Worn.Seated;
        rider.model.scale = DrawnSize.Figure;
        return rider.Object;
    }

    /// <summary>A plain node: in a seat he could sit twice while bodies are swapped.</summary>
    public static void AddSaddle(Player mount)
    {
        var saddle = mount.Object.Node("saddle", Vector3.Zero).Add<ModelExternalNode>();
        (saddle.model, saddle.nodeName) = (mount.model, "saddle");
        var node = saddle.Object.Add<AttachNode>();
        node.allowedCategories = [Kinds.Skier];
        mount.attachmentSettings.nodes = [node];
    }

    /// <summary>Seats one above the other on the figure's back.</summary>
    public static AttachmentSeat[] AddSeats(SceneObject body, ModelRenderer model, int count)
    {
        var back = body.Node("back", Vector3.Zero).Add<ModelExternalNode>();
        (back.model, back.nodeName) = (model, "harness");
        var seats = new AttachmentSeat[count];
        for (var i = 0; i < count; i++)
        {
            // Belly to the back, beak over the shoulder.
            var node = back.Object.Node("seat_" + i, new Vector3(-0.2f - 0.16f * i, -0.35f + 0.75f * i, 0));
            node.LocalEulerAngles = new Vector3(0, 0, 62);
            var seat = node.Add<AttachNode>();
            seat.allowedCategories = All();
            seats[i] = new AttachmentSeat { name = node.Name, nodes = [seat] };
        }
        return seats;
    }
}
