using System.Numerics;

namespace Vornhale.Content;

/// <summary>The body for all vehicles that the shop sells. A hit throws the rider off, unless something protects him.</summary>
static class Vehicle
{
    /// <summary>Seats in front of the rider and behind him. They are locked, as hardly any vehicle has room for them.</summary>
    public static readonly string[] SpareSeats = ["seat_0", "seat_1"];

    [Asset("Traits/vehicle")]
    static Traits About() => new() { Seats = Seating.Own, OnlyFromSkis = true };

    [Asset("Players/vehicle")]
    static SceneObject Body()
    {
        var player = Mounts.Ride(Kinds.Vehicle, 0.8f, 62, "STUNT_TRICK_VEHICLE");
        player.model!.initialEvents = [new() { name = "engine_start" }];
        var beside = Passengers.AddSeats(player.Object, player.model, SpareSeats.Length, new(-1.55f, 0, 0), new(3.1f, 0, 0));
        foreach (var seat in beside) seat.nodes[0].locked = true;

        // Passengers on his back stay there. The seats on his back and the spare ones have the same names. The spare ones come last, as a search by name begins
        // at the end and has to find them.
        var behind = Passengers.AddSeatsOnHisBack(player);
        foreach (var seat in behind) seat.isForThoseAboard = true;
        player.attachmentSettings.seats = [.. behind, .. beside];

        // No vehicle has joints for a trick, so a trick to the side turns the whole vehicle once.
        foreach (var trick in player.tricks.Where(trick => trick.direction is Player.TrickDirection.Left or Player.TrickDirection.Right))
        {
            (trick.description, trick.spin) = ("STUNT_TRICK_VEHICLE_TURN", true);
            trick.spinAxis = trick.direction == Player.TrickDirection.Left ? Vector3.UnitY : -Vector3.UnitY;
        }

        // The empty vehicle goes on without him for a while.
        player.dismountSettings.mounteePrefab = Creatures.Make("vehicle_empty", "Figures/vehicle", 0.8f, 22);
        return player.Object;
    }

    /// <summary>Completes a vehicle's figure, which must look along x, with its origin on the ground below it.</summary>
    /// <param name="feet">Where the rider puts his feet up. If null, he sits astride.</param>
    /// <param name="joints">The names of further joints that other code has to find.</param>
    public static SceneObject AddVehicleParts(this SceneObject figure, Vector3 saddle, Vector3? feet = null, Vector3? harness = null, params string[] joints)
    {
        figure.Node("saddle", saddle);
        figure.Node("harness", harness ?? new(-1.2f, 0.7f, 0));
        if (feet is { } rest) figure.Node("footrest", rest);
        return figure.With<StiffInIce>().With<ModelMesh>(mesh =>
        {
            mesh.category = Kinds.Vehicle;
            mesh.nodes = FigureParts.Nodes(figure, ["saddle", "harness", .. joints, .. feet is null ? (string[])[] : ["footrest"]]);
        });
    }

    /// <summary>Makes these wheels turn as fast as the ground goes by. They turn about z.</summary>
    public static SceneObject Rolls(this SceneObject figure, float radius, params string[] wheels)
    {
        var mesh = figure.Get<ModelMesh>()!;
        mesh.nodes = [.. mesh.nodes, .. FigureParts.Nodes(figure, wheels)];
        foreach (var name in wheels)
            figure.With<ModelPhysics_Wheel>(wheel =>
            {
                (wheel.node, wheel.radius, wheel.rotationAxis) = (name, radius * DrawnSize.Figure, -Vector3.UnitZ);
                wheel.groundRaycastLayerMask = Layers.Underfoot | LayerMask.Of(Layers.Platform_PlayerRail);
            });
        return figure;
    }

    [Asset("Stunts/glide_vehicle")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Vehicle);

    [Asset("Texts/vehicle")]
    static TextTable Texts() => new("""
        STUNT_TRICK_VEHICLE | No hands! | Freihändig! | Sans les mains ! | Senza mani! | ¡Sin manos! | 双手脱把！
        STUNT_TRICK_VEHICLE_TURN | Doing a doughnut! | Pirouette! | Tête-à-queue ! | Testacoda! | ¡Trompo! | 原地打转！
        """);
}
