using System.Numerics;

namespace Vornhale.Content;

/// <summary>Helpers for all kinds of figures.</summary>
static class FigureParts
{
    /// <summary>Finds these nodes anywhere in a figure, and lists them by name.</summary>
    public static ModelMesh.Node[] Nodes(SceneObject figure, params string[] names) =>
        Array.ConvertAll(names, name => new ModelMesh.Node
        {
            name = name, transform = figure.FindBelow(name)
            ?? throw new ArgumentException($"{figure.Name} has no {name}.")
        });

    /// <summary>Makes the figure's head follow the rider, and in menus and photos the viewer. At rest, the head looks along x.</summary>
    /// <param name="yaw">Degrees to either side.</param>
    /// <param name="back">
    /// How readily the head turns to what is beside or behind the figure: with 0, it ignores all of that, and with 1 only what is straight behind.
    /// </param>
    public static SceneObject LooksAround(this SceneObject figure, float yaw = 45, float back = 0.5f)
    {
        if (figure.FindBelow("head") is not { } head) return figure;
        return figure.With<ModelLookNode>(look =>
        {
            look.LookStrengthOffset = back;
            look.segments =
            [
                new()
                {
                    transform = head, baseLocalRotation = head.LocalEulerAngles, baseWorldRotation = head.EulerAngles,
                    yawConstraint = new(-yaw, yaw), pitchConstraint = new(-35, 35), useRoll = true,
                },
            ];
        });
    }

    /// <summary>Makes a loose part of a figure jump up a little at every landing.</summary>
    public static SceneObject Hops(this SceneObject part, float height) =>
        part.With<SecondaryPositionMotion>(hop => (hop.accelerationInfluence, hop.filter, hop.range) = (-Vector2.One, new(7), new(0, 0, 0, height)));
}
