namespace Vornhale.Content;

/// <summary>Makes the floor and the roof of a house run along the slope on which it stands, while its walls stay upright.</summary>
static class Askew
{
    /// <summary>Returns the node in which to build the house, as if the ground were level.</summary>
    public static SceneObject OnFallingGround(this SceneObject thing) => thing.Node("slant", System.Numerics.Vector3.Zero).With<Slant>()
        .Node("house", System.Numerics.Vector3.Zero);

    /// <summary>Skews the house. A single node cannot be skewed, but the child of a stretched node is, if it is turned against the stretching.</summary>
    sealed class Slant : Component
    {
        const float ToDegrees = 180 / MathF.PI;

        protected override void OnEnabled()
        {
            var up = Object.Parent!.Up;
            var half = -up.X / up.Y / 2;
            var (stretch, lean) = (MathF.Sqrt(1 + half * half), MathF.Atan(half) * ToDegrees);
            var along = half < 0 ? -90 : 90;
            Object.Rotation = Rotations.AboutZ((lean + along) / 2);
            Object.LocalScale = new(stretch + MathF.Abs(half), stretch - MathF.Abs(half), 1);
            Object[0].LocalRotation = Rotations.AboutZ((lean - along) / 2);
        }
    }
}
