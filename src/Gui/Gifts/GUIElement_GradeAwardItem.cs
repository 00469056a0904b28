using System.Numerics;

namespace Vornhale.Gui;

/// <summary>One thing that a rank brings.</summary>
public sealed class GUIElement_GradeAwardItem : GUIElement_Base
{
    public Sprite? IconSprite;
    public Label? NameLabel, NumLabel;

    public void Init(Reward? reward)
    {
        switch (reward)
        {
            case Reward_Coins coins: Fill("gui_item_coin", "ITEM_CATEGORY_COINS", coins.coins, 0.7f); break;
            case Reward_Tokens tokens: Fill("gui_item_token", "ITEM_CATEGORY_TOKENS", tokens.tokens, 0.7f); break;
            case Reward_Booster { boosterItem: { } booster }: Fill(booster.IconName, booster.DisplayName); break;
            case Reward_MaxCombo combo: Fill("max_active", "MAX_COMBO", combo.maxCombo); break;
            case Reward_Item { Item: { } item }: Fill(item.IconName, item.DisplayName); break;
        }
    }

    void Fill(string picture, string term, int count = 0, float scale = 1)
    {
        GUIUtils.SetSprite(IconSprite, picture);
        GUIUtils.SetTerm(NameLabel, term);
        if (IconSprite is not null) IconSprite.Object.LocalScale = new Vector3(scale);
        NumLabel?.Object.SetActive(count > 0);
        if (NumLabel is not null) NumLabel.text = "×" + count.ToString("N0", Localisation.NumberFormat);
    }
}
