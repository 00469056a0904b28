namespace Vornhale.Content;

/// <summary>Lets floor and roof of a house run along the slope on which it stands, while its walls stay upright.</summary>
static class Askew
{
    /// <summary>Where the house is built, as on level ground.</summary>
    public static SceneObject OnFallingGround(this SceneObject thing) => thing.Node("slant", System.Numerics.Vector3.Zero).With<Slant>()
        .Node("house", System.Numerics.Vector3.Zero);

    /// <summary>No single node can be askew, but one that is stretched along another direction than its child lies in is.</summary>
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
