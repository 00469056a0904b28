namespace Vornhale.Game;

// For modes in which the first slip ends the run. A slip is a challenge that the player should not complete.
public abstract partial class Mission_Singleplayer
{
    readonly List<Challenge> m_slips = [];

    protected void WatchFor(Challenge[] slips)
    {
        foreach (var template in slips) m_slips.Add(InstantiateChallenge(template, useSaveGameState: false));
    }

    /// <summary>Ends the run if one of the slips has happened.</summary>
    protected void FinishAfterSlip()
    {
        if (m_slips.Exists(static slip => slip.OrNull() is not { CompletionRatio: < 1 })) Finish();
    }

    void ForgetSlips()
    {
        foreach (var slip in m_slips) DestroyChallenge(slip);
        m_slips.Clear();
    }
}
