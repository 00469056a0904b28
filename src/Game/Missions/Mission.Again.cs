namespace Vornhale.Game;

// Riding again. Every button for this calls RideAgain, so that the price and the offer of extras are the same everywhere.
public abstract partial class Mission
{
    public virtual int TokensToRestart => maxScoreForTokenFreeRestart == 0 || IsBetter(Score, maxScoreForTokenFreeRestart) ? tokensToPlay : 0;

    public bool CanPayRestart => SaveGameManager.Tokens >= TokensToRestart;

    /// <summary>If the player cannot pay for the next ride, says how much is missing and returns false.</summary>
    public bool AskForPrice()
    {
        if (CanPayRestart) return true;
        Screens.Current.TellMissingTokens(TokensToRestart);
        return false;
    }

    /// <summary>Offers extras, charges for the ride, and starts again. Drinks taken for the last ride do not help in this one.</summary>
    /// <param name="stay">Called if there is no new ride after all, to bring back whatever was hidden for the offer.</param>
    /// <returns>True if extras are being offered: the ride then waits for the player's choice.</returns>
    public bool RideAgain(Action? stay = null)
    {
        // Only one ride begins, however often the button is pressed.
        if (StartAutomatically || !AskForPrice()) return false;
        if (Screens.Current.OfferExtras(SetOut, stay)) return true;
        SetOut();
        return false;

        void SetOut()
        {
            // Buying extras may have used up the tokens for the ride. The extras are kept for a later one.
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
