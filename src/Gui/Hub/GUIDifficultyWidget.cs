/*
 * Sets a label and a sprite from the current difficulty, but only when Refresh is called, so
 * whoever changes the difficulty has to call it.
 */
namespace Vornhale.Gui;

/// <summary>Names the chosen difficulty.</summary>
public sealed class GUIDifficultyWidget : Component
{
    public Sprite? sprite;
    public string easySpriteName = "gui_icon_bw_easy", hardSpriteName = "gui_icon_bw_hard";
    public Label? label;
    public string easyDifficultyTerm = "DIFFICULTY_EASY", hardDifficultyTerm = "DIFFICULTY_HARD";

    public void Refresh()
    {
        // Without a RankManager the comparison is false, so the hard term and sprite appear.
        var isEasy = RankManager.Instance?.CurrentDifficulty == Difficulty.Easy;
        GUIUtils.SetTerm(label, isEasy ? easyDifficultyTerm : hardDifficultyTerm);
        GUIUtils.SetSprite(sprite, isEasy ? easySpriteName : hardSpriteName);
    }
}
