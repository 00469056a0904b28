using System.Numerics;

namespace Vornhale.Content;

/// <summary>What all figures need.</summary>
static class FigureParts
{
    /// <summary>Lists nodes of a figure under their own names, wherever they are.</summary>
    public static ModelMesh.Node[] Nodes(SceneObject figure, params string[] names) =>
        Array.ConvertAll(names, name => new ModelMesh.Node
        {
            name = name, transform = figure.FindBelow(name)
            ?? throw new ArgumentException($"{figure.Name} has no {name}.")
        });

    /// <summary>Its head turns after the rider, and in menus and photos after the viewer. It looks along x at rest.</summary>
    /// <param name="yaw">Degrees to either side.</param>
    /// <param name="back">From 0, for who cares only for what lies before it, to 1, for who turns round to everything.</param>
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

    /// <summary>What lies loose on it: thrown up a little by every landing.</summary>
    public static SceneObject Hops(this SceneObject part, float height) =>
        part.With<SecondaryPositionMotion>(hop => (hop.accelerationInfluence, hop.filter, hop.range) = (-Vector2.One, new(7), new(0, 0, 0, height)));
}
