using System.Numerics;

namespace Vornhale.Content;

/// <summary>For panels that belong in front of or behind the rider. When a run goes the other way, they change sides with him.</summary>
static class Mirrored
{
    public static float Side => MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1;

    /// <param name="middle">
    /// Where the text starts, relative to the corner. Put the corner where the middle of the text should be: the margin is then the same on either side of the
    /// window.
    /// </param>
    /// <returns>A child of the corner that is never mirrored, or nobody could read the text on it.</returns>
    public static SceneObject ChangesSides(this SceneObject corner, float middle = 0) =>
        corner.With<GUIMirrorFlip>().AddNode("Readable").With<Readable>(readable => readable.middle = middle);

    /// <summary>Mirrors its object again whenever the parent is mirrored, so that texts can be read.</summary>
    sealed class Readable : Component
    {
        public float middle;

        protected override void OnEnabled() => Turn(Object.Parent!.LocalScale.X);

        protected override void OnFrame()
        {
            if (Object.Parent!.LocalScale.X is var side && side != Object.LocalScale.X) Turn(side);
        }

        void Turn(float side) => (Object.LocalScale, Object.LocalPosition) = (new Vector3(side, 1, 1), new Vector3(side * middle, 0, 0));
    }
}
