namespace Vornhale.Gui;

/// <summary>Changes the current screen for another; a tab, which shows by its colour whether its screen is open.</summary>
public sealed class GUIButton_PopAndPushScreen : GUIButton
{
    public sealed class StateColours
    {
        public Sprite? sprite;
        public Colour normalColour = Colour.White;
        public Colour activeColour = new(1, 0.92156863f, 0.015686275f);
    }

    public GUIScreen? screen;
    public StateColours stateColours = new();

    protected override void DoClick() => GUIScreenManager.PopAndPushScreen(screen);

    protected override void OnFrame()
    {
        if (stateColours.sprite.OrNull() is not { } tinted || screen is null) return;
        tinted.colour = GUIScreen.Find(screen.Name) is { IsOpen: true } ? stateColours.activeColour : stateColours.normalColour;
    }
}
