using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// A banner on the title that leads to something new. It does not appear by itself: other code checks <see cref="ShouldShow"/>, then shows it.
/// </summary>
public abstract class GUITitleNotification : Component
{
    public GUITransition? transition;
    public GUIButton? button;

    /// <summary>The screen that a click opens, or null if the banner opens something by itself.</summary>
    public GUIScreen? subScreen;
    public string subScreenBackgroundName = "";

    public bool IsShowing { get; private set; }

    /// <summary>Whether there is anything new to show. May remember what it has found, so that the banner can show it.</summary>
    public abstract bool ShouldShow { get; }

    protected abstract void OnButtonClicked();

    protected abstract void OnShow();

    protected override void OnCreated() => GUIUtils.Listen(button, OnClicked);

    protected override void OnDisabled() => IsShowing = false;

    public void Show(Vector3 localPosition)
    {
        Object.LocalPosition = localPosition;
        IsShowing = true;
        transition?.Show();

        // Updates the content, as the banner may still show what was new last time.
        OnShow();
    }

    public void Hide()
    {
        IsShowing = false;
        transition?.Hide();
    }

    void OnClicked(GUIButton clicked)
    {
        OnButtonClicked();
        if (subScreen is null) return;
        if (GUIScreen.Get<GUIScreen_Title>() is { enableWorldHub: true } && GUIScreen.Get<GUIScreen_Hub>() is { } hub)
            hub.TransitionFromTitle(subScreen, subScreenBackgroundName);
        else GUIScreen_HubScreenTransition.TransitionTo(subScreen, subScreenBackgroundName, preserveScreenStack: true);
    }

    /// <summary>Shows an item's picture with a mark beside it: either reduced or new. Without an item, hides the banner again.</summary>
    protected void Show(Item? item, Sprite? picture, SceneObject? newObject, SceneObject? discountedObject)
    {
        if (item is null)
        {
            transition?.Hide();
            return;
        }
        GUIUtils.SetSprite(picture, item.IconName);
        discountedObject?.SetActive(item.IsDiscounted);
        newObject?.SetActive(!item.IsDiscounted);
    }
}
