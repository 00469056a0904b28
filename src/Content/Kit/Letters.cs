using System.Numerics;

namespace Vornhale.Content;

/// <summary>Letters on the mountain that can also be read when the whole mountain is mirrored.</summary>
static class Letters
{
    /// <param name="draw">Draws the letter as it is for 1, and mirrored for -1.</param>
    public static SceneObject ReadBothWays(this SceneObject letter, Action<FacetMesh, int> draw, Material material)
    {
        foreach (var side in (ReadOnlySpan<int>)[1, -1]) letter.Node(side > 0 ? "usual" : "mirrored", Vector3.Zero).Mesh(m => draw(m, side), material);
        return letter.With<Letter>();
    }

    sealed class Letter : Adaptive
    {
        protected override void Adapt()
        {
            Object[0].SetActive(Mirrored.Side > 0);
            Object[1].SetActive(Mirrored.Side < 0);
        }
    }
}
