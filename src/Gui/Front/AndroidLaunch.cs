namespace Vornhale.Gui;

/// <summary>Before the game: terms to accept, if a server has any.</summary>
public sealed class AndroidLaunch : Component
{
    public const string ReadPolicyAndTermsStateKey = "ReadPolicyAndTermsState";

    public static AndroidLaunch? Instance { get; private set; }

    public static bool IsReadPolicyAndTerms
    {
        get => Preferences.GetInt(ReadPolicyAndTermsStateKey) != 0;
        set => Preferences.SetInt(ReadPolicyAndTermsStateKey, value ? 1 : 0);
    }

    public void SetStartGameButtonState(bool state) { }

    public void GameContinue() { }

    protected override void OnCreated() => Instance ??= this;
}
