/*
 * Opens its part of the game by writing keyValue to the save game property keyName.
 */
namespace Vornhale.Game;

/// <summary>Opens a part of the game.</summary>
public sealed class Reward_Key : Reward
{
    public string title = "Tricks";
    public string keyName = "key_name_goes_here";
    public int keyValue = 1;
    public GUIModel? model;
    public Bundle[] bundles = [];

    public override GUIModel? Model => model;

    public override IReadOnlyList<Bundle> Bundles => bundles;

    public override string AnalyticsDescription => $"{keyName}={keyValue}";

    public override bool IsKey => true;

    /// <summary>
    /// Sets the value instead of adding to it, so giving the key again without regard to the id
    /// changes nothing more.
    /// </summary>
    public override void GiveToPlayer(string transactionId) => SaveGameManager.SetProperty(keyName, keyValue);
}
