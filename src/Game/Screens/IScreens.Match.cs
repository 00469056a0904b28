namespace Vornhale.Game;

// What a match needs from the screens. The default answers let a match be played to its podium without a window.
public partial interface IScreens
{
    /// <summary>Seconds for which a new dare is shown, during which nobody rides.</summary>
    float ChallengeIntroDuration => 0;

    /// <summary>Seconds for which the result of a dare is shown.</summary>
    float ChallengeResultDuration => 0;

    /// <summary>Returns the UID of the player who is marked for the next powerup, or 0, and removes the mark.</summary>
    int TakePowerupTarget() => 0;

    /// <summary>
    /// Puts a sign over a thing that a player has sent. It shows that player's face and name, and what the thing is. Returns null if the sign cannot be shown.
    /// </summary>
    IOwnerLabel? LabelOwner(BlackboardPlayer owner, string powerupIconName, SceneObject thing, System.Numerics.Vector3 offset) => null;
}

/// <summary>A sign over a thing. Call <see cref="HideLabel"/> when the sign is no longer needed.</summary>
public interface IOwnerLabel
{
    void HideLabel();
}
