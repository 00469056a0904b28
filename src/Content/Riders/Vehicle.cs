using System.Numerics;

namespace Vornhale.Content;

/// <summary>One body for everything that the shop sells to sit in. It lasts until the first hit.</summary>
static class Vehicle
{
    /// <summary>To both sides of the rider. They are locked: hardly anything is wide enough.</summary>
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

        // Who was on his back stays there. The others come last: by their names they are searched from the end.
        var behind = Passengers.AddSeatsOnHisBack(player);
        foreach (var seat in behind) seat.isForThoseAboard = true;
        player.attachmentSettings.seats = [.. behind, .. beside];

        // None of them has joints of its own: sideways the whole of it turns once.
        foreach (var trick in player.tricks.Where(trick => trick.direction is Player.TrickDirection.Left or Player.TrickDirection.Right))
        {
            (trick.description, trick.spin) = ("STUNT_TRICK_VEHICLE_TURN", true);
            trick.spinAxis = trick.direction == Player.TrickDirection.Left ? Vector3.UnitY : -Vector3.UnitY;
        }

        // It goes on without him for a while.
        player.dismountSettings.mounteePrefab = Creatures.Make("vehicle_empty", "Figures/vehicle", 0.8f, 22);
        return player.Object;
    }

    /// <summary>The rest of a vehicle's figure: it looks along x, and its origin is on the ground below it.</summary>
    /// <param name="feet">Where he puts them up. Else he sits astride.</param>
    /// <param name="joints">Others by which its parts are found.</param>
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

    /// <summary>Wheels that turn as fast as the ground goes by. They lie about z.</summary>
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
