/*
 * Shows one reward of a rank as a picture, a name and perhaps a number. Init picks these by the
 * kind of reward, and Fill writes them to the widgets.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>One thing that a rank brings.</summary>
public sealed class GUIElement_GradeAwardItem : GUIElement_Base
{
    public Sprite? IconSprite;
    public Label? NameLabel, NumLabel;

    public void Init(Reward? reward)
    {
        // Null, a kind not listed, or a booster or item reward whose item is null matches no case,
        // and the widgets keep what they showed.
        switch (reward)
        {
            case Reward_Coins coins: Fill(Money.Coins, coins.coins, 0.7f); break;
            case Reward_Tokens tokens: Fill(Money.Tokens, tokens.tokens, 0.7f); break;
            case Reward_Booster { boosterItem: { } booster }: Fill((booster.IconName, booster.DisplayName)); break;
            case Reward_MaxCombo combo: Fill(("max_active", "MAX_COMBO"), StuntManager.Instance?.OnThisDifficulty(combo.maxCombo) ?? combo.maxCombo); break;
            case Reward_Item { Item: { } item }: Fill((item.IconName, item.DisplayName)); break;
        }
    }

    void Fill((string? Icon, string Term) looks, int count = 0, float scale = 1)
    {
        GUIUtils.SetSprite(IconSprite, looks.Icon);
        GUIUtils.SetTerm(NameLabel, looks.Term);
        if (IconSprite is not null) IconSprite.Object.LocalScale = new Vector3(scale);
        // Kinds that pass no count get 0, which hides the number.
        NumLabel?.Object.SetActive(count > 0);
        if (NumLabel is not null) NumLabel.text = "×" + count.ToString("N0", Localisation.NumberFormat);
    }
}
