namespace Vornhale.Gui;

/// <summary>Shows the coins earned by watching a video to its end. Each place that is open adds to them, and is shown, too.</summary>
public sealed class GUIPiece_VideoReward : GUIPiece
{
    public GUITransition? m_transition;
    public GUIButton? closeButton;
    public Label? mapCount, coinCount;

    /// <summary>Has no effect, as only coins are shown.</summary>
    public Label? tokenCount;
    public GUIElementList? itemSetList;
    public SceneObject? tokenObj, coinObj;

    /// <summary>Raised when the player has closed this.</summary>
    public event Action? A_close;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(closeButton, OnCloseDelegate);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        m_transition?.Show();
        itemSetList?.ClearElements();
        foreach (var mission in MissionManager.Instance?.mainMissions ?? [])
            if (mission.Unlocked) itemSetList?.AddElement<GUIELement_VideoRewardIcon>()?.SetIconName(GameTools.GetLocationCircleIcon(mission) ?? "");
        itemSetList?.UpdateElementPositions();
        tokenObj?.SetActive(false);
        coinObj?.SetActive(true);
    }

    public void SetValue(int amount)
    {
        if (coinCount is not null) coinCount.text = "[ffdd71]" + amount;
        mapCount?.Object.SetActive(false);
    }

    public void OnCloseDelegate(GUIButton button)
    {
        Hide();
        A_close?.Invoke();
    }
}
