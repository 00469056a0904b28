namespace Vornhale.Game;

/// <summary>A mount on which a mission can begin.</summary>
public sealed class SaveGameStartingMount : SaveGameMilestone<SaveGameStartingMount>
{
    public SaveGameStartingMount() { }

    public SaveGameStartingMount(string id) => Id = id;
}
