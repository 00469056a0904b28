namespace Vornhale.Game;

/// <summary>Take so many blows.</summary>
public sealed class Challenge_TakeDamage : Challenge_Count
{
    public sealed class TakeDamageRequirements
    {
        /// <summary>Before the blow and after it.</summary>
        public string[] previousPlayerCategories = [], playerCategories = [];
        public bool piledrive;
    }

    public TakeDamageRequirements takeDamageRequirements = new();
}
