namespace Vornhale.Game;

/// <summary>Get up again so many times.</summary>
public sealed class Challenge_GetUp : Challenge_Count
{
    public sealed class GetUpRequirements
    {
        public bool airOnly;
    }

    public GetUpRequirements getUpRequirements = new();
}
