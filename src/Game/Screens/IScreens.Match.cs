namespace Vornhale.Game;

// What a match asks. The quiet answers let one play to its podium without a window.
public partial interface IScreens
{
    /// <summary>Seconds for which a new dare is shown, during which nobody rides.</summary>
    float ChallengeIntroDuration => 0;

    /// <summary>Seconds for which is shown who has won a dare.</summary>
    float ChallengeResultDuration => 0;

    /// <summary>Who is marked for the next powerup; the mark goes with the question. 0: nobody.</summary>
    int TakePowerupTarget() => 0;

    /// <summary>A sign over a thing that somebody has sent: his face and name, and what it is. Null when nobody could read it.</summary>
    IOwnerLabel? LabelOwner(BlackboardPlayer owner, string powerupIconName, SceneObject thing, System.Numerics.Vector3 offset) => null;
}

/// <summary>Stands over a thing until it is taken away.</summary>
public interface IOwnerLabel
{
    void HideLabel();
}
