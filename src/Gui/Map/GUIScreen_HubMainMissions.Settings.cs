/*
 * Lets the player set up a ride through three tabs, of which at most one is open. WireSettings
 * attaches the handlers; a press on a tab's button fills that tab from m_currentMission and then
 * passes it to SelectSettingsTab, which closes the old tab, opens the new one and keeps
 * m_currentSettingsTab in step. Choices are written straight to the mission, and the tab's marks
 * are then updated. The gift parcel gives way to an open tab, and HideCurrentMission closes the
 * tab before another place comes into view.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The settings for a ride in the place in view: the mount to start on, the direction, and the music.
public sealed partial class GUIScreen_HubMainMissions
{
    public abstract class SettingsTab
    {
        public GUITransition? transition;
        public GUIButton? button;
    }

    public sealed class StartingMountTab : SettingsTab
    {
        public GUIElementList? list;

        /// <summary>Shows the name of the mount that is chosen for the place in view.</summary>
        public Label? nameLabel;
        public float selectedScale = 1.1f;
        public Widget? background;
        public int backgroundPadding = 100;
    }

    public sealed class DirectionTab : SettingsTab
    {
        public Sprite? buttonSprite;
        public Direction forward = new(), reverse = new();
    }

    public sealed class Direction
    {
        public GUIButton? button;
        public PrefabReference? starRef;
    }

    public sealed class MusicTrackTab : SettingsTab
    {
        public GUIElementList? list;
        public Widget? background;
        public int backgroundPadding = 100;
    }

    public GUITransition? settingsButtonTransition;
    public StartingMountTab startingMountTab = new();
    public DirectionTab directionTab = new();
    public MusicTrackTab musicTrackTab = new();

    SettingsTab? m_currentSettingsTab;

    /// <summary>Whether a tab of settings is open. The table makes room for it.</summary>
    public bool HasOpenTab => m_currentSettingsTab is not null;

    SettingsTab[] Tabs => [startingMountTab, directionTab, musicTrackTab];

    void WireSettings()
    {
        foreach (var tab in Tabs) GUIUtils.Listen(tab.button, OnSettingsTabButtonClicked, OnSettingsTabButtonNavigate);
        GUIUtils.Listen(directionTab.forward.button, OnDirectionButtonClicked);
        GUIUtils.Listen(directionTab.reverse.button, OnDirectionButtonClicked);
    }

    void OnSettingsTabButtonClicked(GUIButton button)
    {
        if (settingsButtonTransition is not { IsShowing: true }) return;
        // The button's own IsSelected decides: if it is unselected at this point, the open tab is
        // closed.
        if (!button.IsSelected)
        {
            SelectSettingsTab(null);
            return;
        }
        // The tab is filled before it is shown, as it would otherwise appear with the mounts,
        // stars or tunes of an earlier place.
        if (button == startingMountTab.button) SetupStartingMountTab();
        else if (button == directionTab.button) SetupDirectionTab();
        else SetupMusicTrackTab();
        SelectSettingsTab(Array.Find(Tabs, tab => tab.button == button));
    }

    void SelectSettingsTab(SettingsTab? tab)
    {
        // Closing when nothing is open ends here, so HideCurrentMission and OnClosing can pass
        // null at any time without bringing back the parcel.
        if (tab == m_currentSettingsTab) return;
        if (m_currentSettingsTab is { } old)
        {
            // Brings the parcel back even when another tab follows; HideRightButton below then
            // takes it away again.
            ShowRigtButton();
            old.transition?.SnapHide();
            if (old.button is not null) old.button.IsSelected = false;
        }
        m_currentSettingsTab = tab;

        // Hides the signs while the list of tunes is open: it is as tall as the table, and they would stick out from behind it.
        placeSigns?.ForEachElement<GUIElement_HubMainMissionOverlay>(sign => sign?.transition?.SetVisible(tab != musicTrackTab, snap: false));
        if (tab is null) return;
        HideRightButton();
        tab.transition?.Show();
        if (tab.button is not null) tab.button.IsSelected = true;
    }

    void ShowRigtButton()
    {
        // This has to come first, because OnChangeGiftState only hides the parcel or updates its
        // button. The other way round, a parcel that it had just hidden would show again.
        missionGiftTransition?.SetVisible(m_currentMission?.missionGift is not null, false);
        OnChangeGiftState();
    }

    void HideRightButton() => missionGiftTransition?.Hide();

    // ---- what to ride on ----

    void SetupStartingMountTab()
    {
        if (m_currentMission is not { } mission || startingMountTab.list is not { } list) return;
        // The tiles keep the order of startingMounts, so the index of a tile is also the index of
        // its mount. OnStartingMountButtonClicked relies on that.
        list.Resize(mission.startingMounts.Count);
        for (var i = 0; i < list.ElementCount; i++)
        {
            var tile = list.GetElementAt<GUIElement_HubMissionStartingMount>(i)!;
            tile.MissionStartingMount = mission.startingMounts[i];
            GUIUtils.Listen(tile.button, OnStartingMountButtonClicked);
        }
        MarkMount(list, mission.GetSelectedStartingMountIndex());
        list.UpdateElementPositions();
        // With 3 tiles, a spacing of 200 and the default padding of 100, the background becomes
        // 700 wide.
        if (startingMountTab.background is { } ground) ground.width = list.ElementCount * list.spacing + startingMountTab.backgroundPadding;
    }

    /// <summary>
    /// Marks and enlarges one tile and resets the others, so it can be called again after each
    /// choice. If `chosen` matches no tile, the name label keeps its old text.
    /// </summary>
    void MarkMount(GUIElementList list, int chosen)
    {
        for (var i = 0; i < list.ElementCount; i++)
        {
            var tile = list.GetElementAt<GUIElement_HubMissionStartingMount>(i)!;
            tile.IsSelected = i == chosen;
            if (tile.button is not null) tile.button.Object.LocalScale = new Vector3(i == chosen ? startingMountTab.selectedScale : 1);
            if (i == chosen) GUIUtils.SetTerm(startingMountTab.nameLabel, tile.MissionStartingMount?.displayName);
        }
    }

    void OnStartingMountButtonClicked(GUIButton button)
    {
        if (m_currentMission is not { } mission || startingMountTab.list is not { } list) return;
        var index = list.FindElementIndex<GUIElement_HubMissionStartingMount>(tile => tile.button == button);
        // A negative index means that no tile has this button, and it must not reach the mission's
        // list.
        if (index < 0) return;
        mission.SelectStartingMount(index);
        mission.startingMounts[index].SendVOEvent2D(VOEvent.Select);
        MarkMount(list, index);
    }

    // ---- which way round ----

    void SetupDirectionTab()
    {
        if (m_currentMission is not { } mission) return;
        if (directionTab.forward.button is { } forward) forward.IsSelected = !mission.MirrorMode;
        if (directionTab.reverse.button is { } reverse) reverse.IsSelected = mission.MirrorMode;
        ShowStars(directionTab.forward, isMirrored: false);
        ShowStars(directionTab.reverse, isMirrored: true);

        // Adds up the stars of one direction only. With forward challenges worth 3 (done) and 2
        // (not done), and a mirrored one worth 1 (done), forward shows 3 of 5 and reverse 1 of 1.
        void ShowStars(Direction direction, bool isMirrored)
        {
            int done = 0, most = 0;
            foreach (var challenge in mission.challenges)
            {
                if (challenge.mirrorMode != isMirrored) continue;
                most += challenge.RewardStars;
                if (challenge.IsDone) done += challenge.RewardStars;
            }
            direction.starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(done, most);
        }
    }

    void OnDirectionButtonClicked(GUIButton button)
    {
        if (m_currentMission is not { } mission) return;
        // Anything but the reverse button means forward. SetupDirectionTab then reads MirrorMode
        // back, so the marks on both buttons follow the mission.
        mission.MirrorMode = button == directionTab.reverse.button;
        MirrorTabButton(mission);
        SetupDirectionTab();
    }

    void MirrorTabButton(Mission mission)
    {
        // A scale of -1 along X flips the arrow, so one sprite serves both directions.
        if (directionTab.buttonSprite is { } arrow) arrow.Object.LocalScale = new Vector3(mission.MirrorMode ? -1 : 1, 1, 1);
    }

    // ---- the music ----

    void SetupMusicTrackTab()
    {
        if (m_currentMission is not { } mission || musicTrackTab.list is not { } list) return;
        list.Resize(mission.musicTracks.Count);
        for (var i = 0; i < list.ElementCount; i++)
        {
            var row = list.GetElementAt<GUIElement_HubMissionMusicTrack>(i)!;
            row.MusicTrack = mission.musicTracks[i];
            GUIUtils.Listen(row.button, OnMusicTrackButtonClicked);
            if (row.button is not null) row.button.IsSelected = i == mission.GetSelectedMusicTrackIndex();
        }
        list.UpdateElementPositions();
        // The absolute value makes the height independent of the direction in which the list
        // grows: an offset of -480 with a padding of 100 gives 580.
        if (musicTrackTab.background is { } ground) ground.height = MathF.Abs(list.AccumulatedSizeOffset.Y) + musicTrackTab.backgroundPadding;
    }

    void OnMusicTrackButtonClicked(GUIButton button)
    {
        if (m_currentMission is not { } mission || musicTrackTab.list is not { } list) return;
        var index = list.FindElementIndex<GUIElement_HubMissionMusicTrack>(row => row.button == button);
        // The tune that is already chosen is not selected a second time. A mount, in contrast, is
        // selected and speaks again on each press.
        if (index < 0 || index == mission.GetSelectedMusicTrackIndex()) return;
        mission.SelectMusicTrack(index);
        list.ForEachElement<GUIElement_HubMissionMusicTrack>(row =>
        {
            if (row?.button is not null) row.button.IsSelected = row.button == button;
        });
    }

    // ---- with keys ----

    /// <summary>Moves the selection up into the open tab, or to the name of the place if no tab is open.</summary>
    bool OnSettingsTabButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (direction != GUINavigationDir.Up) return false;
        // An open tab is entered at the chosen mount, at the reverse button or at the last tune.
        var target = m_currentSettingsTab is null ? missionHeader.missionButton
            : m_currentSettingsTab == startingMountTab
                ? startingMountTab.list?.GetElementAt<GUIElement_HubMissionStartingMount>(m_currentMission?.GetSelectedStartingMountIndex() ?? 0)?.button
            : m_currentSettingsTab == directionTab ? directionTab.reverse.button
            : m_currentSettingsTab == musicTrackTab ? musicTrackTab.list?.GetElementAt<GUIElement_HubMissionMusicTrack>(musicTrackTab.list.ElementCount
                - 1)?.button
            : null;
        if (target is not null) UiInput.Selected = target.Object;
        // Up counts as handled even if there is no target; the selection is then left as it is.
        return true;
    }
}
