namespace Vornhale.Gui;

/// <summary>A toggle whose icon is crossed out, or hidden, while it is off.</summary>
public sealed class GUIButton_Switch : GUIButton
{
    public SceneObject? plain, crossedOut;

    protected override void OnFrame()
    {
        if (plain is { } on && on.IsActive != IsSelected) on.SetActive(IsSelected);
        if (crossedOut is { } off && off.IsActive == IsSelected) off.SetActive(!IsSelected);
    }
}
