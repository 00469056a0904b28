using System.Numerics;

namespace Vornhale.Content;

/// <summary>For what has its place before or behind the rider: when a run goes the other way, it changes sides with him.</summary>
static class Mirrored
{
    public static float Side => MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1;

    /// <param name="middle">From the corner to where the words begin. The corner itself is in the middle of them, so that on the other side they are as far
    /// from the edge.</param>
    /// <returns>A place that is never mirrored itself, or nobody could read what stands there.</returns>
    public static SceneObject ChangesSides(this SceneObject corner, float middle = 0) =>
        corner.With<GUIMirrorFlip>().AddNode("Readable").With<Readable>(readable => readable.middle = middle);

    /// <summary>Turned once more whenever its parent is.</summary>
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
