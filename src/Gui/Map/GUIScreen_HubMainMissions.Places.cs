namespace Vornhale.Gui;

// Goes from place to place, and shows what there is to know about the place in view.
public sealed partial class GUIScreen_HubMainMissions
{
    void OnNavigationButtonClicked(GUIButton button) => Browse(button == missionLeftButton ? -1 : 1);

    void Browse(int step)
    {
        if (!IsBrowsing || m_currentMission is null) return;
        var next = Places.IndexOf(m_currentMission) + step;
        if (next >= 0 && next < Places.Count) ShowMission(Places[next], snap: false);
    }

    /// <summary>
    /// With keys, players choose a place while its name is selected. Pressing the name moves the selection down to the buttons for that place.
    /// </summary>
    void OnHeaderClicked(GUIButton button)
    {
        if (UiInput.Scheme == ControlScheme.Controller) button.Navigate(GUINavigationDir.Down, isRepeat: false);
    }

    bool OnHeaderNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (direction == GUINavigationDir.Up && GUIPiece.Get<GUIPiece_HubCoinCount>() is { IsShowing: true, button: { } purse })
        {
            UiInput.Selected = purse.Object;
            return true;
        }
        if (direction == GUINavigationDir.Down && GUIPiece.Get<GUIPiece_HubMissionButtons>() is { IsShowing: true, BuyButtonLeft: { } buy })
        {
            UiInput.Selected = buy.Object;
            return true;
        }
        if (isRepeat || !IsBrowsing || direction is not (GUINavigationDir.Left or GUINavigationDir.Right)) return false;
        Browse(direction == GUINavigationDir.Left ? -1 : 1);
        return true;
    }

    void ShowMission(Mission mission, bool snap)
    {
        HideCurrentMission();
        m_currentMission = mission;
        mission.IsNew = false;

        // A place that is not on the map's table is shown with the view of the first one that is.
        var node = (m_map?.SetLocation(mission.mapCameraNode, false) ?? m_map?.locations.FirstOrDefault())?.cameraNodeName ?? "";
        if (snap)
        {
            SnapCamera(node);
            LoadMission();
            return;
        }
        if (m_lastMission is null) TransitionCamera(node, cameraInitialTransitionDuration, cameraInitialTransitionEaseType);
        else TransitionCamera(node, cameraTransitionDuration, cameraTransitionEaseType);
        m_stateMachine.SetState(State.TransitioningCamera, true);
    }

    void LoadMission()
    {
        if (m_currentMission?.GetSelectedMusicTrack() is { } track) ReferTo(track.bundles);
        m_stateMachine.SetState(State.LoadingMission, true);
    }

    /// <summary>Keeps the music of the place in view loaded, and releases that of the previous place.</summary>
    void ReferTo(Bundle[]? bundles)
    {
        BundleManager.BeginReferenceScope(Name);
        if (m_musicTrackBundles is not null) BundleManager.RemoveReference(m_musicTrackBundles, this);
        m_musicTrackBundles = bundles;
        if (bundles is not null) BundleManager.AddReference(bundles, this);
        BundleManager.EndReferenceScope(Name);
    }

    void FinishShowMission()
    {
        if (m_currentMission is not { } mission) return;
        GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
        ShowRigtButton();
        foreach (var transition in mainTransitions) transition.Show();
        GUIPiece_GiftBagButton.ShowAdvideoButton(new(-155, 27, 0), new(600, 27, 0), this);
        GUIUtils.SetTerm(missionHeader.nameLabel, mission.DisplayName);
        GUIUtils.SetSprite(missionHeader.iconSprite, mission.IconName);
        missionHeader.starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(mission.CurrentStars, mission.MaxStars);
        if (missionHeader.descriptionLabel is not null) missionHeader.descriptionLabel.text = mission.Description;
        GUIUtils.SetSprite(missionGiftIcon, GameTools.GetLocationCircleIcon(mission));
        GUIUtils.SetTerm(missionGiftName, mission.MissionGiftName);
        missionGiftHint?.SetActive(!mission.Unlocked);
        if (mission.Unlocked && mission.Count == 0) missionGiftTransition?.Hide();
        OnChangeGiftState();
        ShowSale(mission);
        ShowSigns(placeSigns, except: mission);

        var place = Places.IndexOf(mission);
        missionLeftButton?.Object.SetActive(place > 0);
        missionRightButton?.Object.SetActive(place < Places.Count - 1);
        if (missionLeftIndicator is not null) missionLeftIndicator.Count = Places.Take(Math.Max(0, place)).Count(other => other.IsNew);
        if (missionRightIndicator is not null) missionRightIndicator.Count = Places.Skip(place + 1).Count(other => other.IsNew);
        touchInteraction?.Reset();
        m_lastMission = mission;
        m_stateMachine.SetState(State.ShowingMission, true);
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = missionHeader.missionButton?.Object;
    }

    /// <summary>
    /// Shows the button to travel to a place or to buy it, or says that the player is there already. The button that buys it is a piece of its own.
    /// </summary>
    void ShowSale(Mission mission)
    {
        var isCurrent = mission == MissionManager.Instance?.CurrentMainMission;
        missionButtons.selectContainer?.SetActive(mission.Unlocked && !isCurrent);
        missionButtons.selectedContainer?.SetActive(mission.Unlocked && isCurrent);
        settingsButtonTransition?.SetVisible(mission.Unlocked, false);
        MirrorTabButton(mission);
        var sale = GUIPiece.Get<GUIPiece_HubMissionButtons>();
        if (mission.Unlocked) sale?.Hide();
        else sale?.Show();
        GUIPiece.Get<GUIPiece_HubCoinCount>()?.Show();
    }

    void HideCurrentMission()
    {
        if (m_currentMission is null) return;

        // This has to come first, as closing a tab brings back the place's parcel, which the next lines hide again.
        SelectSettingsTab(null);
        foreach (var transition in mainTransitions) transition.Hide();
        GUIPiece_GiftBagButton.HideAdvideoButton(new(-200, 300, 0), new(600, 300, 0));
        settingsButtonTransition?.Hide();
        backButtonTransition?.Hide();
        missionGiftTransition?.Hide();
        HideSigns(placeSigns);
        GUIPiece.Get<GUIPiece_HubMissionButtons>()?.Hide();
    }
}
