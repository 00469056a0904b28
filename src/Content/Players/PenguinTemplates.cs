using System.Numerics;

namespace Vornhale.Content;

/// <summary>A penguin that toboggans down on its belly, and the rider who jumps onto it.</summary>
static class PenguinTemplates
{
    static readonly Colour s_back = Colour.Hex("#2C3462"), s_belly = Colour.Hex("#F0F2FF"), s_beak = Colour.Hex("#FFA83C"), s_eye = Colour.Hex("#202242");

    static void AddPenguin(FacetMesh mesh)
    {
        mesh.Boulder(new(0, 0.75f, 0), new(1.7f, 0.75f, 0.9f), s_back, 1, 7, 10, 0.02f);
        mesh.Boulder(new(0.1f, 0.55f, 0), new(1.6f, 0.6f, 0.84f), s_belly, 2, 7, 10, 0.02f);
        mesh.Boulder(new(1.55f, 1.2f, 0), new(0.62f, 0.58f, 0.58f), s_back, 3, 7, 10, 0);
        mesh.Limb(new(2, 1.15f, 0), new(2.65f, 1.05f, 0), 0.2f, 0.02f, s_beak, 6);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            mesh.Boulder(new(1.8f, 1.35f, side * 0.42f), new(0.17f, 0.17f, 0.12f), s_belly, 4, 4, 6, 0);
            mesh.Boulder(new(1.86f, 1.36f, side * 0.5f), new(0.08f, 0.09f, 0.07f), s_eye, 5, 4, 6, 0);
            mesh.Limb(new(0.4f, 0.8f, side * 0.8f), new(-0.8f, 0.9f, side * 1.35f), 0.2f, 0.08f, s_back, 5);
            mesh.Limb(new(-1.5f, 0.6f, side * 0.3f), new(-2, 0.5f, side * 0.5f), 0.2f, 0.12f, s_beak, 5);
        }
    }

    [Asset("Figures/penguin")]
    static Mesh Penguin()
    {
        var mesh = new FacetMesh();
        AddPenguin(mesh);
        return mesh.Build("penguin");
    }

    [Asset("Figures/penguin_rider")]
    static Mesh PenguinRider()
    {
        var mesh = new FacetMesh();
        AddPenguin(mesh);
        mesh.Origin = new Vector3(-0.3f, 1.2f, 0);
        SkierFigure.AddTo(mesh, hasSkis: false);
        return mesh.Build("penguin_rider");
    }

    /// <summary>Faster than skis, and it takes the first blow.</summary>
    [Asset("Players/penguin")]
    static SceneObject Rider()
    {
        var player = SkierTemplates.Make<Player_Mounted>("penguin", "Figures/penguin_rider");
        player.category = "penguin";
        var actor = player.Object.Get<Actor_Skier>()!;
        SkierTemplates.Slide(actor);
        actor.basePhysics.maxSpeed = 52;
        actor.groundPhysics.drag = 0.3f;
        player.invulnerabilitySettings.flamePowerupPrefab = SkierTemplates.Flames();
        player.mountSettings.allowedCategories = ["yeti", "eagle"];
        player.dismountSettings.speedKick = 5;
        return player.Object;
    }

    [Asset("Creatures/penguin")]
    static SceneObject Creature()
    {
        var penguin = SceneObject.NewTemplate("penguin");
        penguin.Layer = Layers.Actor_NPC;
        var circle = penguin.Add<CircleCollider>();
        circle.radius = 0.75f;
        circle.material = Surfaces.Snow;
        penguin.Add<Body>();
        penguin.Add<AI_Skier>();
        var actor = penguin.Add<Actor_Skier>();
        SkierTemplates.Slide(actor);

        // Slow enough to be caught up with.
        actor.basePhysics.maxSpeed = 24;
        actor.basePhysics.sweepTestLayerMask = LayerMask.None;
        penguin.Add<ThreatDestroyable>();

        var figure = new SceneObject("figure", penguin) { Layer = Layers.Actor_NPC, LocalPosition = new Vector3(0, -0.75f, 0) }.Add<MeshRenderer>();
        figure.mesh = AssetStore.Load<Mesh>("Figures/penguin");
        figure.SharedMaterial = new Material("Penguin");

        var saddle = new SceneObject("saddle", penguin) { Layer = Layers.Trigger_Player }.Add<InteractionTrigger>();
        saddle.category = "penguin";
        saddle.radius = 1.6f;
        saddle.mountConfig.prefab = AssetStore.Load<Player>("Players/penguin");
        return penguin;
    }
}
