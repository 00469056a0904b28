namespace Vornhale.Game;

/// <summary>A medal of a mission.</summary>
public sealed class SaveGameMedal : SaveGameMilestone<SaveGameMedal>
{
    public SaveGameMedal() { }

    public SaveGameMedal(string id) => Id = id;
}
