using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The purse: coins, tokens and stars.</summary>
public sealed class GUIPiece_HubCoinCount : GUIPiece
{
    public GUIButton? button, tokenButton;
    public Label? coinCountLabel, tokenCountLabel;
    public Label? addedCoinsLabel, addedTokensLabel;
    public Vector2 addedCoinsLabelOffset = new(40, 0), addedTokensLabelOffset = new(40, 0);
    public SceneObject? addedCoinsMoveOffsetPivot, addedTokensMoveOffsetPivot;
    public Vector2 addedCoinsMoveOffset = new(0, 50), addedTokensMoveOffset = new(0, 50);
    public SceneObject? addedCoinsPunchPivot, addedTokensPunchPivot;
    public float addedCoinsPunchDuration = 0.35f, addedTokensPunchDuration = 0.35f;
    public float addedCoinsPunchScale = 1.2f, addedTokensPunchScale = 1.2f;
    public float addedCoinsShowDuration = 2, addedTokensShowDuration = 2;
    public float addedCoinsFadeOutDuration = 0.5f, addedTokensFadeOutDuration = 0.5f;

    /// <summary>On which the shop opens.</summary>
    public Item? defaultCoinPack, defaultTokenPack, defaultStarPack;
    public ParticleSystem? coinRainParticles, tokenRainParticles;

    /// <summary>From the purse to the item.</summary>
    public float coinRainTravelTime = 0.4f;
    public Sound? outOfCoinsSound, outOfTokensSound;
    public SceneObject? outOfCoinsPunchPivot, outOfTokensPunchPivot;
    public float outOfCoinsPunchDuration = 0.35f, outOfTokensPunchDuration = 0.35f;
    public float outOfCoinsPunchScale = 1.2f, outOfTokensPunchScale = 1.2f;
    public Widget? effectWidget, tokenEffectWidget;
    public FXEmissionController? coinCountIncreaseEffect, tokenCountIncreaseEffect;
    public Sound? coinCountIncreaseSound, tokenCountIncreaseSound;
    public GUIButton? starCountButton;
    public Label? starCountLabel;

    /// <summary>Lets a sum that has been paid already run out of the purse.</summary>
    public void RainCoins(int count, float duration) { }

    public void RainTokens(int count, float duration) { }

    public void ShowCoinIncrease(int addedAmount) { }

    public void ShowTokenIncrease(int addedAmount) { }

    public void ShowOutOfCoins() { }

    public void ShowOutOfTokens() { }

    public void UpdateCoinCount() { }

    public void UpdateTokenCount() { }

    public void UpdateStarCount() { }
}
