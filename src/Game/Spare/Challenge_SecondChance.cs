namespace Vornhale.Game;

/// <summary>Use a second chance so many times. No list of goals has it.</summary>
public sealed class Challenge_SecondChance : Challenge_Count
{
    public sealed class SecondChanceRequirements
    {
        public float maxDistance = -1;
    }

    public SecondChanceRequirements secondChanceRequirements = new();

    public override bool HasBasicRequirements => false;
}
