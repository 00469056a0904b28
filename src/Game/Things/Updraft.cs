namespace Vornhale.Game;

/// <summary>Warm air that lifts everybody who has wings. It is strongest in the middle, at the bottom.</summary>
public sealed class Updraft : Component
{
    public float speed = 10;

    /// <summary>Size of the box of air, which stands on its object.</summary>
    public float height = 1, halfWidth = 1;

    protected override void OnFixedStep()
    {
        var actors = Actor.AllActors;
        for (var i = 0; i < actors.Count; i++)
        {
            var way = actors[i].Object.Position - Object.Position;

            // On a slope the air also rises from the ground below the box.
            if (MathF.Abs(way.X) >= halfWidth || way.Y >= height || way.Y <= -halfWidth) continue;
            actors[i].SetUpdraftSpeed(speed * MathF.Min(1, (1 - MathF.Abs(way.X) / halfWidth) * (1 - way.Y / height)));
        }
    }
}
