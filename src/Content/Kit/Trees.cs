using System.Numerics;

namespace Vornhale.Content;

static class Trees
{
    /// <summary>Leaves and blades of grass are flat, and can be seen from behind.</summary>
    static readonly Material s_leaves = new("Leaves") { IsTwoSided = true };

    /// <summary>Gives a plant a random size, direction and tilt, so that no two ferns or tufts of grass beside the track look the same.</summary>
    public static SceneObject Grows(this SceneObject plant, float small, float large)
    {
        plant.Get<MeshRenderer>()!.SharedMaterial = s_leaves;
        return plant.With<RandomScale>(r => r.scale = new FloatRange(small, large))
            .With<RandomEulerRotation>(r => r.rotationRange = new(-7, -180, -7, 7, 180, 7));
    }

    /// <summary>A spruce with snow on each of its four skirts.</summary>
    public static void AddSpruce(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        mesh.Cone(foot, 0.32f * width, 1.4f * height, Palette.Trunk, 5, turn, 0.26f * width);
        for (var i = 0; i < 4; i++)
        {
            var skirt = foot + new Vector3(0, (1 + i * 1.25f) * height, 0);
            var radius = (1.9f - i * 0.42f) * width;
            mesh.Cone(skirt, radius, 1.9f * height, Colour.Lerp(Palette.Spruce, Palette.SpruceLight, i / 3f), 7, turn + i * 0.4f);
            mesh.Cone(skirt + new Vector3(0, 0.72f * height, 0), radius * 0.66f, 1.25f * height, Palette.Snow, 7, turn + i * 0.4f);
        }
    }
}
