namespace Vornhale.Game;

/// <summary>Who is dug out once he was caught, and what it costs him. The screen that offers it has the numbers, and asks here.</summary>
/// <param name="FreeCount">So many cost nothing in the whole of a save game.</param>
/// <param name="LimitScore">With so many points tokens buy no rescue any more; one that is free still comes.</param>
/// <param name="Tokens">What each of the others costs.</param>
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

    /// <summary>Takes the price, and gives the flame that comes along with it. False if he cannot have it.</summary>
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
