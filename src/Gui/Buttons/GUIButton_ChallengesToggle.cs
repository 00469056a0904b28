namespace Vornhale.Gui;

/// <summary>Whether a run begins with a look at its goals.</summary>
public sealed class GUIButton_ChallengesToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => ChallengeManager.AutoShowChallenges; set => ChallengeManager.AutoShowChallenges = value; }
}
