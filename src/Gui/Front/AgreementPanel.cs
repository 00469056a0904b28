using System.Collections;

namespace Vornhale.Gui;

/// <summary>The terms themselves. Players can only close them after five seconds, the time it takes to read them.</summary>
public sealed class AgreementPanel : Component
{
    const float ReadingTime = 5;

    public GUIButton? _sureButton;
    public Label? _tips2;

    SceneObject? m_before;

    protected override void OnCreated() => GUIUtils.Listen(_sureButton, OnSureButtonDown);

    protected override void OnEnabled() => StartRoutine(WaitForReader());

    IEnumerator WaitForReader()
    {
        SetRead(false);

        // Selects nothing until the terms can be closed, so that no key can press a button behind them.
        (m_before, UiInput.Selected) = (UiInput.Selected, null);
        yield return new WaitSeconds(ReadingTime);
        SetRead(true);
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = _sureButton?.Object;
    }

    void SetRead(bool isRead)
    {
        _tips2?.Object.SetActive(!isRead);
        if (_sureButton is not null) _sureButton.IsDisabled = !isRead;
    }

    public void OnSureButtonDown(GUIButton button)
    {
        Object.SetActive(false);
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = m_before;
    }
}
