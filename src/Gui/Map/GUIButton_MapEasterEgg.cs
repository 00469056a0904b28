namespace Vornhale.Gui;

/// <summary>Coins hidden on the map, to be found once.</summary>
public sealed class GUIButton_MapEasterEgg : GUIButton
{
    public string onlineFlag = "easter";
    public string transactionId = "easteregg_1234";
    public int coins = 25;
    public SceneObject? collectEffect;

    public static event Action? Collected;

    GUIScreen? m_screen;

    protected override void OnCreated()
    {
        base.OnCreated();

        // Checked whenever the map opens, as the egg can come and go while the game runs, after a login or when the date changes.
        m_screen = Object.GetAbove<GUIScreen>();
        if (m_screen is not null) m_screen.Opening += OnOpening;
        Hide();
    }

    protected override void OnDestroyed()
    {
        if (m_screen is not null) m_screen.Opening -= OnOpening;
        base.OnDestroyed();
    }

    void OnOpening(GUIScreen screen) => Hide();

    void Hide() => Object.SetActive(!SaveGameManager.HasTransaction(transactionId) && OnlineManager.Instance is { } online && online.GetConfigFlag(onlineFlag));

    protected override void DoClick()
    {
        // A second click finds no second egg.
        if (SaveGameManager.HasTransaction(transactionId)) return;
        SaveGameManager.AddCoins(coins, transactionId);
        SaveGameManager.Save();
        if (GUIPiece.Get<GUIPiece_HubCoinCount>() is { } purse)
        {
            purse.Show();
            purse.ShowCoinIncrease(coins);
        }
        if (TransformUtils.Instantiate(collectEffect, null, linkParent: false, pooled: false) is { } effect)
        {
            effect.SetPose(Object.Position, Object.Rotation);
            effect.LocalScale = Object.LocalScale;
        }
        Collected?.Invoke();
        Collectable_EasterEgg.ReportFound();
        Object.SetActive(false);
    }
}
