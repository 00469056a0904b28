using System.Numerics;

namespace Vornhale.Content;

static class Trees
{
    static readonly Colour s_trunk = Colour.Hex("#5C3E42"), s_dark = Colour.Hex("#225462"), s_light = Colour.Hex("#3A7C76"), s_snow = Colour.Hex("#EEF0FF");

    /// <summary>A spruce with snow on each of its four skirts.</summary>
    public static void AddSpruce(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        mesh.Cone(foot, 0.32f * width, 1.4f * height, s_trunk, 5, turn, 0.26f * width);
        for (var i = 0; i < 4; i++)
        {
            var skirt = foot + new Vector3(0, (1 + i * 1.25f) * height, 0);
            var radius = (1.9f - i * 0.42f) * width;
            mesh.Cone(skirt, radius, 1.9f * height, Colour.Lerp(s_dark, s_light, i / 3f), 7, turn + i * 0.4f);
            mesh.Cone(skirt + new Vector3(0, 0.72f * height, 0), radius * 0.66f, 1.25f * height, s_snow, 7, turn + i * 0.4f);
        }
    }
}
