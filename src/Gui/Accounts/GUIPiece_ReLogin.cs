namespace Vornhale.Gui;

/// <summary>Covers the game after a logout, until somebody has logged in again. Also shown when the publisher has ended the game.</summary>
public sealed class GUIPiece_ReLogin : GUIPiece
{
    /// <summary>Ticked if the player has accepted the terms and the policy.</summary>
    public GUIButton? PolicyMask;
    public AgreementTipsCtrl? AgreementTips;
    public SceneObject? StartGameObj;

    protected override void OnShowing()
    {
        base.OnShowing();
        SetStartGameButtonState(!OrvikSDKManager.IsForceExit);
        if (PolicyMask is not null) PolicyMask.IsSelected = AndroidLaunch.IsReadPolicyAndTerms;
    }

    public void SetStartGameButtonState(bool state) => StartGameObj?.SetActive(state);

    public void OnPolicyToggleValueChange(bool value)
    {
        AndroidLaunch.IsReadPolicyAndTerms = value;
        if (value) AgreementTips?.Hide();
    }

    public void OnStartButtonDelegate()
    {
        if (!AndroidLaunch.IsReadPolicyAndTerms)
        {
            AgreementTips?.Show();
            return;
        }
        SetStartGameButtonState(false);
        OrvikSDKManager.Instance?.Login(isRelogin: true, null);
    }

    public void TermsLinkButtonDelegate() => OrvikSDKManager.GetTermsLink();

    public void PolicyLinkButtonDelegate() => OrvikSDKManager.GetPolicyLink();
}
