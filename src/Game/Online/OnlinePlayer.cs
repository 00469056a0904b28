namespace Vornhale.Game;

/// <summary>A player as the server knows one.</summary>
public sealed class OnlinePlayer : IComparable<OnlinePlayer>
{
    public sealed class AccountInfo
    {
        public OnlineAccount? account;
        public string id = "";
        public string name = "";
    }

    public string id = "";
    public string name = "";
    public int rank;
    public string avatar = "";
    public int stars;
    public int goldMedals, silverMedals, bronzeMedals;
    public List<AccountInfo> accounts = [];

    /// <summary>More stars first, then fewer medals, then by name.</summary>
    public int CompareTo(OnlinePlayer? other)
    {
        if (other is null) return -1;
        var order = other.stars.CompareTo(stars);
        if (order == 0) order = goldMedals.CompareTo(other.goldMedals);
        if (order == 0) order = silverMedals.CompareTo(other.silverMedals);
        if (order == 0) order = bronzeMedals.CompareTo(other.bronzeMedals);
        return order != 0 ? order : string.Compare(name, other.name, StringComparison.InvariantCulture);
    }
}
