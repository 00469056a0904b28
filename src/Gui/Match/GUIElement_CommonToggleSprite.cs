namespace Vornhale.Gui;

/// <summary>A lamp that flashes as it goes on or out.</summary>
public sealed class GUIElement_CommonToggleSprite : GUIElement_Base
{
    public enum State { AnimatingIn = 0, Showing = 1, AnimatingOut = 2, Hidden = 3 }

    public Sprite? activeSprite;

    State m_state = State.Hidden;

    public bool IsToggled => m_state is State.AnimatingIn or State.Showing;

    public void SetToggled(bool toggled, bool animate) => m_state = toggled ? State.Showing : State.Hidden;
}
