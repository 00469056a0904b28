/*
 * Sells the mission that the hub map has in view. Showing the piece takes the mission from
 * GUIScreen_HubMainMissions and keeps it; the price, the look of the left buy button and the
 * purchase go by that kept mission until the next showing. A click on either buy button tries to
 * buy it: success plays a sound, marks the items that needed the place and tells the map screen to
 * unlock it, while a refusal leads to GUIPiece_HubGetCoins.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Sells the place that is in view on the map.</summary>
public sealed class GUIPiece_HubMissionButtons : GUIPiece
{
    public GUITransition? CollectOffsetTransition;
    public GUIButton? BuyButtonLeft, BuyButtonRight, GiftButton;
    public Label? CostLabel;
    public Sprite? ButtonIconSprite;
    public Sound? m_BuySound;

    Mission? m_currentMission;
    GUIScreen_HubMainMissions? hubMainMissions;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(BuyButtonLeft, OnBuyButtonClicked);
        GUIUtils.Listen(BuyButtonRight, OnBuyButtonClicked);
        GUIUtils.Listen(GiftButton, OnGiftButtonClick);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        hubMainMissions = GUIScreen.Get<GUIScreen_HubMainMissions>();
        // Must come before SetPrice, which reads the kept mission. It becomes null if the screen
        // is not found.
        m_currentMission = hubMainMissions?.CurrentMission;
        SetPrice();
    }

    protected override void OnUpdate() => BuyButtonLeft?.ShowWhetherAffordable(m_currentMission);

    public void SetPrice()
    {
        if (m_currentMission is { } mission && mission.Price > 0)
        {
            if (CostLabel is not null) CostLabel.text = mission.Price.ToString("N0", Localisation.NumberFormat);
            GUIUtils.SetSprite(ButtonIconSprite, mission.IsPaidWithTokens ? "gui_icon_token" : "gui_icon_coin");
        }
        else
        {
            GUIUtils.SetSprite(ButtonIconSprite, "coin");
        }
        Set2Button();
    }

    public void Set2Button()
    {
        if (BuyButtonLeft is not null) BuyButtonLeft.Object.LocalPosition = Vector3.Zero;
        if (BuyButtonRight is not null) BuyButtonRight.Object.LocalPosition = new Vector3(710, 0, 0);
    }

    /// <summary>
    /// With the right button hidden, the left one moves to 355, halfway between the places 0 and
    /// 710 that Set2Button uses.
    /// </summary>
    public void Set1Button()
    {
        if (BuyButtonLeft is not null) BuyButtonLeft.Object.LocalPosition = new Vector3(355, 0, 0);
        BuyButtonRight?.Object.SetActive(false);
    }

    void OnBuyButtonClicked(GUIButton button)
    {
        // A place is only sold while it is locked, however often the button is pressed.
        if (m_currentMission is not { Unlocked: false } mission || mission.Price <= 0) return;
        if (mission.Buy())
        {
            SoundManager.Instance?.PlaySound(m_BuySound, SoundGroup.UI);
            foreach (var set in ItemManager.Instance?.itemSets ?? []) ItemRequirementMission(set);
            hubMainMissions?.UnlockMission();
            CollectOffsetTransition?.Hide();
            OrvikSDKManager.EventWithSwitchScreenAndType(mission.Name + "MAP", OrvikSDKManager.EventKind.PURCHASE_SUCCESS, "");
        }
        else
        {
            GUIPiece_HubGetCoins.ShowFor(mission);
        }
        // Reported after a purchase and after a refusal alike, but not for a click that the check
        // at the top has turned away.
        OrvikSDKManager.EventWithSwitchScreenAndType(mission.Name + "MAP", OrvikSDKManager.EventKind.CLICK, "");
    }

    /// <summary>Marks items of a set as new if they require the place that has just been bought.</summary>
    public void ItemRequirementMission(ItemSet itemSet)
    {
        // The null check keeps items without a requirement from matching while no mission is kept.
        foreach (var item in itemSet.itemsList)
            if (item.requirements.item is { } needed && needed == m_currentMission) item.IsNew = true;
    }

    void OnGiftButtonClick(GUIButton button)
    {
        Get<GUIPiece_GiftList>()?.Show();
        OrvikSDKManager.EventWithJson("CLICK_MAP_GIFTBUTTON", "");
    }
}
