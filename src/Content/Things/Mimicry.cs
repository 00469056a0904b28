namespace Vornhale.Content;

/// <summary>Parts that animals and things on the slope sometimes put on while the player wears a certain costume.</summary>
static class Mimicry
{
    /// <param name="costume">Name of the costume's asset below "Items/costume/".</param>
    /// <param name="instead">A part of the figure that is hidden while the extra part is shown.</param>
    public static SceneObject Mimics(this SceneObject figure, string costume, Action<FacetMesh> draw, string? instead = null)
    {
        var joke = figure.Node("joke", System.Numerics.Vector3.Zero).Mesh(draw);
        joke.SetActive(false);
        return figure.With<UnlockableObject>(mimic =>
            (mimic.requiredItem, mimic.unlockedObject, mimic.lockedObject) =
                (AssetStore.Load<Item>("Items/costume/" + costume), joke, instead is null ? null : figure.Find(instead)));
    }
}
