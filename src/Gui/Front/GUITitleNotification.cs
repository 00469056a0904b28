using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A banner on the title that leads to something new. Whoever hangs it up asks whether it is due, and shows it.</summary>
public abstract class GUITitleNotification : Component
{
    public GUITransition? transition;
    public GUIButton? button;

    /// <summary>Null for a banner that opens something by itself.</summary>
    public GUIScreen? subScreen;
    public string subScreenBackgroundName = "";

    public bool IsShowing { get; private set; }

    /// <summary>Remembers what it found, for the banner and for the press.</summary>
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

        // It may still show what was new last time.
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

    /// <summary>A picture with a mark beside it: reduced, or only new. Without anything to show the banner goes again.</summary>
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
