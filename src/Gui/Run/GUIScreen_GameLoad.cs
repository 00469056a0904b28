using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Open while a run begins: the camera glides to the start, players who own boosters may choose one, and the mission goes on once the course is ready and the
/// time to choose is over.
/// </summary>
public sealed class GUIScreen_GameLoad : GUIScreen
{
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;

    /// <summary>Easing of the camera's glide to the start, once the course is ready.</summary>
    public EaseKind threatCameraEaseType = EaseKind.SineIn;
    public int loadFrameWaitCount = 5;

    /// <summary>Extra seconds before the rider appears, if there are boosters to choose from.</summary>
    public float choiceDuration = 1;
    public GUITransition? boosterListTransition;
    public GUIElementList? boosterList;

    bool m_hasLoaded, m_hasSelectedBooster;
    float m_lastCameraElapsedTime, m_loadedCameraElapsedTime, m_timeToChoose;
    int m_pointedAt;
    Routine? m_loadedRoutine;

    public override bool AllowFlipCommentatorHorizontal => true;

    /// <summary>No booster is selected at first, so that a key meant for the ride does not choose one.</summary>
    public override bool AutoSelectButtons => false;

    /// <summary>Whether a booster can still be chosen. The rider brings it along, so it is too late once he has appeared.</summary>
    bool IsChoosing => !m_hasSelectedBooster && boosterList is { ElementCount: > 0 } && Player.Instance is null;

    GUIElement_GameBooster? PointedAt => m_pointedAt < 0 ? null : boosterList?.GetElementAt<GUIElement_GameBooster>(m_pointedAt);

    public override void OnOpening()
    {
        base.OnOpening();
        m_hasLoaded = false;
        Get<GUIScreen_GameDead>()?.UseResurge = false;
        OfferBoosters();
        SetVideoBufferBooster(RunBonuses.Take(RunBonuses.Kind.Blue));
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.Hide();
    }

    void OfferBoosters()
    {
        m_hasSelectedBooster = false;
        m_pointedAt = -1;
        if (boosterList is null) return;
        boosterList.ClearElements();
        foreach (var booster in GUIPiece_GameProp.Offered)
            if (booster.CanUse && booster.CurrentCount > 0) boosterList.AddElement<GUIElement_GameBooster>()?.Offer(booster, OnBoosterButtonClicked);
        if (boosterList.ElementCount == 0) return;
        boosterList.UpdateElementPositions();
        boosterListTransition?.Show();
    }

    void OnBoosterButtonClicked(GUIButton button)
    {
        if (IsChoosing && boosterList!.FindElement<GUIElement_GameBooster>(element => element.button == button)?.BoosterItem is { } booster) Choose(booster);
    }

    void Choose(Item_Booster booster)
    {
        Mission.Instance?.SelectStartingBooster(booster);
        EndChoice();
        OrvikSDKManager.EventWithJson("USE_ITEM_BEGIN", booster.DisplayName);
        GUIPiece.Get<GUIPiece_GameProp>()?.UseTarget(booster);
    }

    void EndChoice()
    {
        m_hasSelectedBooster = true;
        boosterListTransition?.Hide();
    }

    /// <summary>Left and right point at the boosters, one after the other.</summary>
    public override void OnGesture(GUIGestureType gesture)
    {
        if (!IsChoosing || gesture is not (GUIGestureType.SwipeLeft or GUIGestureType.SwipeRight)) return;
        PointedAt?.headIcon?.SetActive(false);
        var count = boosterList!.ElementCount;
        m_pointedAt = (gesture == GUIGestureType.SwipeRight ? m_pointedAt + 1 : Math.Max(m_pointedAt, 0) + count - 1) % count;
        PointedAt?.headIcon?.SetActive(true);
        m_timeToChoose = choiceDuration;
    }

    /// <summary>Ends the wait: players who click beside the boosters want to ride.</summary>
    public override void OnPress(bool isPressed)
    {
        if (isPressed && Input.TouchCount > 0) m_timeToChoose = 0;
    }

    void ListenToKeys()
    {
        if (!IsChoosing || !(Controls.Jump.WasPressed || Controls.Confirm.WasPressed || Controls.Booster.WasPressed)) return;
        if (PointedAt?.BoosterItem is { } booster) Choose(booster);
        else m_timeToChoose = 0;
    }

    public override void OnUpdate()
    {
        ListenToKeys();
        if (m_hasLoaded || IsTransitioning || Location.Instance is null) return;
        m_hasLoaded = true;
        m_loadedCameraElapsedTime = m_lastCameraElapsedTime;
        m_loadedRoutine = StartRoutine(RunGameLoadedCallback());
    }

    public override void OnClosing()
    {
        base.OnClosing();
        StopRoutine(m_loadedRoutine);
        m_loadedRoutine = null;
    }

    IEnumerator RunGameLoadedCallback()
    {
        yield return new WaitForFrames(loadFrameWaitCount);
        ScreenTransitionManager.Instance?.FadeIn();
        for (m_timeToChoose = choiceDuration; IsChoosing && m_timeToChoose > 0;)
        {
            yield return null;
            if (ScreenTransitionManager.Instance is not { IsCovering: true }) m_timeToChoose -= Time.RealDelta;
        }
        Mission.Instance?.GoOnFrom(Station.Loading);
    }

    /// <summary>Gives the player the boost that was bought as a drink, and uses it at the start.</summary>
    public void SetVideoBufferBooster(bool hasBuffer)
    {
        if (!hasBuffer) return;
        SaveGameManager.AddRewardItem("Item_Booster_SuperBlueBoost", 1);
        SaveGameManager.Save();
        if (Mission.Instance is { } mission)
        {
            foreach (var booster in mission.startingBoosters)
            {
                if (!booster.Name.Equals("Item_Booster_SuperBlueBoost", StringComparison.OrdinalIgnoreCase)) continue;
                mission.SelectStartingBooster(booster);
                GUIPiece.Get<GUIPiece_GameProp>()?.UseTarget(booster);
            }
        }
        EndChoice();
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        if (Mission.Instance is not { } mission) return false;
        m_lastCameraElapsedTime = elapsedTime;
        var start = mission.StartPos;
        var goal = start + new Vector3(mission.initialCameraOffset, 0);
        if (m_hasLoaded && !mission.IsMultiplayer)
        {
            // If no mount brings the rider in, there is nothing to wait for.
            var delay = mission.GetCurrentStartingMount()?.playerSpawnDelay ?? 0;
            goal = delay <= 0 ? start : MathUtils.Ease(goal, start, threatCameraEaseType, elapsedTime - m_loadedCameraElapsedTime, delay);
        }
        currentTarget.Copy(initialTarget);
        currentTarget.EaseToSettings(cameraTargetSettings, cameraEaseType, elapsedTime, cameraEaseDuration);
        currentTarget.pos = MathUtils.Ease(initialTarget.pos, goal, cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }
}
