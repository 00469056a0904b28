using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// A row of actions in the middle of the title, for an edition with a publisher. This title has buttons of its own, so only a contact sheet for developers
/// builds the row.
/// </summary>
public sealed class GUIPiece_TitleCenter : GUIPiece
{
    const float Left = 70, ShownAt = -565, HiddenAt = -1000;

    /// <summary>Distance from one button to the next.</summary>
    public int wide = 200;

    /// <summary>Has no effect.</summary>
    public float height = -480;

    /// <summary>Template for the buttons, which has a <see cref="Title_Button"/>.</summary>
    public SceneObject? TitleButton;

    /// <summary>The names of the buttons and what they do, in their order on screen.</summary>
    public List<KeyValuePair<string, Action>>? centerButtonActions;
    public List<Title_Button>? centernButtons;

    // Unlike other pieces, the row is not switched off at the start.
    protected override void OnStarted() { }

    public void ClearTarget()
    {
        foreach (var button in centernButtons ?? [])
            if (button.OrNull() is not null) button.Object.Destroy();
        (centernButtons, centerButtonActions) = ([], []);
    }

    public void AddActions()
    {
        Add("exit", static () => OrvikSDKManager.ShowExitGame(""));
        Add("about", static () =>
        {
            if (GUIPiece.Get<GUIPiece_OrvikHelp>() is not { } help) return;
            help.Init(PublisherServices.ChannelCode == "CT" ? GUIPiece_OrvikHelp.OrvikHelpType.Special : GUIPiece_OrvikHelp.OrvikHelpType.Normal);
            help.Show();
        });
        if (OrvikSDKManager.isShowMoreGame()) Add("moregame_android", OrvikSDKManager.ShowMoreGame);
        if (OrvikSDKManager.isSupportCommunity()) Add("community", static () =>
        {
            CommunityManager.ShowCommunity();
            OrvikSDKManager.EventWithJson("PRESS_CMTYPLAY", "");
        });
        Add("shop", static () => Leave(GUIScreen.Get<GUIScreen_HubShop>(), "shop", "SHOW_SHOP", "UI", "CLICK_SHOP"));
        Add("versus", static () => Leave(GUIScreen.Get<GUIScreen_HubVersus>(), "versus", "TITLECENTER", "VERSUS", "CLICK_PVP"));
    }

    public void AddOnlineConfigActions()
    {
        if (OnlineSwitchConfig.GetSwitchByKey("OrvikSDK_CmtyPlay")) Add("community", CommunityManager.ShowCommunity);
        if (OnlineSwitchConfig.GetSwitchByKey("OrvikSDK_GMG")) Add("more", OrvikSDKManager.ShowMoreGame);
    }

    void Add(string key, Action action) => (centerButtonActions ??= []).Add(new(key, action));

    static void Leave(GUIScreen? screen, string backdrop, string eventId, string label, string click)
    {
        OrvikSDKManager.EventWithJson(eventId, label);
        GUIScreen_HubScreenTransition.TransitionTo(screen, backdrop);
        OrvikSDKManager.EventWithSwitchScreenAndType(click, OrvikSDKManager.EventKind.NONE, "GUIScreen_Hub");
    }

    public void InitCenterButton()
    {
        centernButtons ??= [];
        foreach (var (key, action) in centerButtonActions ?? [])
        {
            if (TitleButton?.Copy(Object) is not { } copy || copy.Get<Title_Button>() is not { } button) return;
            copy.SetActive(true);
            (copy.LocalPosition, copy.LocalScale, copy.Layer) = (new Vector3(wide * centernButtons.Count, 0, 0), Vector3.One, Canvas.Layer);
            button.Init(key);
            button.action = action;
            centernButtons.Add(button);
        }
        if (Object.Get<GUITransition>() is not { } transition) return;
        var x = Left - centernButtons.Count / 2f * wide;
        (transition.showPos, transition.hidePos) = (new Vector3(x, ShownAt, 0), new Vector3(x, HiddenAt, 0));
    }
}
