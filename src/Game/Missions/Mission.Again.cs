namespace Vornhale.Game;

// The same ride once more. Whatever button asks for it, here is decided what comes first.
public abstract partial class Mission
{
    public virtual int TokensToRestart => maxScoreForTokenFreeRestart == 0 || IsBetter(Score, maxScoreForTokenFreeRestart) ? tokensToPlay : 0;

    public bool CanPayRestart => SaveGameManager.Tokens >= TokensToRestart;

    /// <summary>False, and the player is told how much is missing, if the purse holds too little.</summary>
    public bool AskForPrice()
    {
        if (CanPayRestart) return true;
        Screens.Current.TellMissingTokens(TokensToRestart);
        return false;
    }

    /// <summary>Offers extras, takes the price, and begins anew. What was drunk for the last ride has gone with it.</summary>
    /// <param name="stay">Nobody rides after all: what gave way to the offer comes back.</param>
    /// <returns>Whether the offer stands there, and begins the ride when the player is done with it.</returns>
    public bool RideAgain(Action? stay = null)
    {
        // One press, one ride, however often the finger comes down.
        if (StartAutomatically || !AskForPrice()) return false;
        if (Screens.Current.OfferExtras(SetOut, stay)) return true;
        SetOut();
        return false;

        void SetOut()
        {
            // Extras may have cost the tokens for the ride. They wait until he has some again.
            if (!AskForPrice())
            {
                stay?.Invoke();
                return;
            }
            SaveGameManager.RemoveTokens(TokensToRestart);
            SaveGameManager.Save();
            if (IsStopped) GoThroughRestartScreen(true);
            else Restart();
        }
    }
}
