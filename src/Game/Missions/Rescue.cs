namespace Vornhale.Game;

/// <summary>Decides whether a rider who was caught can be rescued, and at what price. The screen with the offer provides the numbers.</summary>
/// <param name="FreeCount">How many rescues are free, over all runs of a save game.</param>
/// <param name="LimitScore">From this score on, rescues can no longer be bought with tokens. Free ones are still given.</param>
/// <param name="Tokens">Price of a rescue that is not free, in tokens.</param>
public readonly record struct Rescue(int FreeCount, int LimitScore, int Tokens)
{
    public enum Price { Free, Tokens, NotForSale }

    public Price CurrentPrice =>
        SaveGameManager.FreeResurge < FreeCount ? Price.Free :
        (Mission.Instance?.Score ?? 0) < LimitScore ? Price.Tokens : Price.NotForSale;

    public bool CanPay => CurrentPrice switch
    {
        Price.Free => true,
        Price.Tokens => SaveGameManager.Tokens >= Tokens,
        _ => false,
    };

    /// <summary>
    /// Charges the player for the rescue, and gives them the jar of flames that comes with it. Returns false if they cannot be rescued, or cannot pay.
    /// </summary>
    public bool Pay()
    {
        if (!CanPay) return false;
        if (CurrentPrice == Price.Free)
        {
            SaveGameManager.FreeResurge++;
        }
        else
        {
            SaveGameManager.RemoveTokens(Tokens);
            SaveGameManager.ReliveTokenCount++;
        }
        SaveGameManager.AddRewardItem("Item_Booster_SuperBlueBoost", 1);
        SaveGameManager.Save();
        return true;
    }
}
