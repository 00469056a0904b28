/*
 * Makes a run's challenges as copies under the mission's own object, and ties their events to
 * hooks that modes can override.
 */
namespace Vornhale.Game;

// The goals of a run.
public abstract partial class Mission
{
    public virtual List<Challenge> GenerateChallengeList() => [];

    protected virtual void OnChallengeComplete(Challenge challenge) { }

    protected virtual void OnChallengeIncrement(Challenge challenge) { }

    protected Challenge InstantiateChallenge(Challenge challengePrefab, bool useSaveGameState)
    {
        var copy = challengePrefab.Object.Copy(Object, active: challengePrefab.HasBasicRequirements).Get<Challenge>()!;
        copy.OnChallengeComplete += OnChallengeComplete;
        copy.OnChallengeIncrement += OnChallengeIncrement;
        // Stored progress must go before Load could read it, and BeginFromZero has to come after
        // Load, which could otherwise overwrite the fresh start.
        if (!useSaveGameState) copy.DeleteSaveGameState();
        copy.Load();
        if (!useSaveGameState) copy.BeginFromZero();
        return copy;
    }

    protected void DestroyChallenge(Challenge? challengeInstance)
    {
        if (challengeInstance.OrNull() is not { } challenge) return;
        // Detached before the object goes, so that its end cannot reach the mission's hooks.
        challenge.OnChallengeComplete -= OnChallengeComplete;
        challenge.OnChallengeIncrement -= OnChallengeIncrement;
        challenge.Object.Destroy();
    }
}
