namespace Vornhale.Gui;

/// <summary>Sets whether a run begins with a look at the goals.</summary>
public sealed class GUIButton_ChallengesToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => ChallengeManager.AutoShowChallenges; set => ChallengeManager.AutoShowChallenges = value; }
}
