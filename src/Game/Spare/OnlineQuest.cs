namespace Vornhale.Game;

/// <summary>A task that an account elsewhere sets.</summary>
public sealed class OnlineQuest
{
    public OnlineAccount? Account { get; set; }

    public string Id { get; set; } = "";

    public string Description { get; set; } = "";

    public float Progress { get; set; }
}
