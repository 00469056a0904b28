namespace Vornhale.Gui;

/// <summary>Switches the look at its goals with which a run begins.</summary>
public sealed class GUIButton_ChallengesToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => ChallengeManager.AutoShowChallenges; set => ChallengeManager.AutoShowChallenges = value; }
}
