namespace Vornhale.Game;

/// <summary>Never offered.</summary>
public sealed class Challenge_SecondChance : Challenge_Count
{
    public sealed class SecondChanceRequirements
    {
        public float maxDistance = -1;
    }

    public SecondChanceRequirements secondChanceRequirements = new();

    public override bool HasBasicRequirements => false;
}
