namespace Vornhale.Gui;

// The offer of a second chance, and how it is given.
public sealed partial class GUIScreen_GameDead
{
    Rescue Rescue => new(DefaultCount, LimitScore, useTokenCoin);

    bool IsOfferless => Rescue.CurrentPrice == Rescue.Price.NotForSale;

    void ShowCaught()
    {
        if (iconTexture is not null)
            iconTexture.TextureName = (ItemManager.Instance?.GetItemSet("costume")?.EquippedItem as Item_Costume)?.CurrentImageName ?? "";

        // Each hunter has its own headline for those it catches.
        var hunter = "GAME_DEAD_" + Threat.Instance?.category.ToUpperInvariant();
        headline?.Show(Localisation.TryGet(hunter, out _) ? hunter : "GAMEOVER_TITLE");
    }

    /// <summary>Shows how the score compares with the best one, and what the rider's rescue costs.</summary>
    void ShowOffer()
    {
        // Finishes counting the points, as the offer says how many are missing. This also removes the names of stunts, which would cover the offer.
        GUIPiece.Get<GUIPiece_GameScore>()?.FinishCounting();

        var mission = Mission.Instance;
        var score = mission?.Score ?? 0;
        var best = mission is null ? 0 : SaveGameManager.GetLeaderboard(mission.MissionId)?.GetHeightScore()?.Score ?? 0;
        var price = Rescue.CurrentPrice;
        if (score < best) GUIUtils.SetTerm(bulaBulaLabelDes, "GAME_DEAD_NORMAL_SCORE", (best - score).ToString("N0", Localisation.NumberFormat));
        else GUIUtils.SetTerm(bulaBulaLabelDes, price == Rescue.Price.NotForSale ? "GAME_DEAD_BEST_END" : "GAME_DEAD_BEST_SCORE");

        blueBoost?.SetActive(price != Rescue.Price.NotForSale);
        tokenIcon?.SetActive(price == Rescue.Price.Tokens);
        tokenLabel?.Object.SetActive(price == Rescue.Price.Tokens);
        if (tokenLabel is not null) tokenLabel.text = useTokenCoin.ToString("N0", Localisation.NumberFormat);
        missingLabel?.Object.SetActive(!Rescue.CanPay && price == Rescue.Price.Tokens);
        GUIUtils.SetTerm(missingLabel, "TOKENS_MISSING", (useTokenCoin - SaveGameManager.Tokens).ToString("N0", Localisation.NumberFormat));
        tooFarLabel?.Object.SetActive(price == Rescue.Price.NotForSale);
        GUIUtils.SetTerm(tooFarLabel, "GAME_DEAD_TOO_FAR", LimitScore.ToString("N0", Localisation.NumberFormat));
        if (buyButton is not null)
        {
            buyButton.Object.SetActive(price != Rescue.Price.NotForSale);
            (buyButton.allowDisabledClicks, buyButton.IsDisabled) = (true, !Rescue.CanPay);

            // Players who keep hammering a key may take a free rescue. If it costs something, the cross is selected instead, so that one key leads on and
            // nobody pays by accident.
            (buyButton.navigation.priority, buyButton.isDear) = price == Rescue.Price.Free ? (3, false) : (-1, true);
        }
        if (bubulaBackGroundTexture is not null) bubulaBackGroundTexture.texture = AssetStore.Load<Texture>("Texture/orvik_gui_bulabula_background");
        if (bubulaDesTexture is null) return;
        bubulaDesTexture.texture = AssetStore.Load<Texture>(price switch
        {
            Rescue.Price.Free => "Texture/orvik_gui_bulabula_des2",
            Rescue.Price.Tokens => "Texture/orvik_gui_bulabula_des1",
            _ => "Texture/orvik_gui_bulabula_des",
        });
    }

    static void ShowPurse(bool isShown)
    {
        if (GUIPiece.Get<GUIPiece_GameCoinCount>() is { } purse) purse.KeepsToTokens = isShown;
    }

    void OnAndroidReliveButtonClick(GUIButton button)
    {
        // A second click may arrive while the screen is closing.
        if (!IsOpen || UseResurge || m_hasToldMission || GUIScreenManager.IsBlocked) return;

        // Players who still hammer the jump key when the panel arrives do not mean to spend tokens.
        if (secondChanceTransition is { IsTransitioning: true }) return;
        if (IsOfferless) return;
        if (!Rescue.Pay())
        {
            GameTools.PopWindows("", "COIN2_NOT_ENOUGH", EndRun);
            return;
        }
        UseResurge = true;
        AndroidRelive();
    }

    void AndroidRelive()
    {
        ResetTime();
        Mixer.MasterVolume = 1;
        m_stateMachine.SetState(State.Finishing, false);
        SetTimeScale(1);
        Leave();
        if (Mission.Instance is { secondChanceBoosters: [var booster, ..] } mission) mission.OnAnroidChanceUsed(booster);
        GUIPiece.Get<GUIPiece_GameProp>()?.Refresh();
    }
}
