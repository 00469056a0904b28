/*
 * Puts a day's count and icon on its widgets, and reveals a success mark when finished.
 */
namespace Vornhale.Gui;

/// <summary>A day of the calendar of seven.</summary>
public sealed class SevenReward : LoginReward
{
    public Sprite? spriteReward, spriteSuccess;
    public Label? countLabel;

    /// <summary>
    /// Reads rewardCount, IconName and item, so set them first.
    /// </summary>
    public void init()
    {
        if (countLabel is not null) countLabel.text = "X" + rewardCount;
        GUIUtils.SetSprite(spriteReward, IconName.Length > 0 ? IconName : item?.IconName);
    }

    public void finish() => spriteSuccess?.Object.SetActive(true);
}
