/*
 * Turns the events of missions and screens into empty virtual methods, so that a subclass
 * overrides just the moments it cares about. OnCreated subscribes to the start and stop of a run
 * and, through Follow, to the screens; OnDestroyed takes the handlers off again. A subclass that
 * overrides either must call the base version, or the methods are not called or the handlers stay
 * behind.
 */
namespace Vornhale.Gui;

/// <summary>What a mode of play shows on screen during a run. Part of the mission's template, along with the rules.</summary>
public abstract class RunDisplay : Component
{
    protected override void OnCreated()
    {
        // These events are static, so a handler left on them would still be called after this
        // component is destroyed.
        Mission.MissionStarted += OnRunStarted;
        Mission.Stopped += OnRunStopped;
        Follow(true);
    }

    protected override void OnDestroyed()
    {
        Mission.MissionStarted -= OnRunStarted;
        Mission.Stopped -= OnRunStopped;
        Follow(false);
    }

    void Follow(bool follow)
    {
        Hook(GUIScreen.Get<GUIScreen_Game>(), OnGameScreenOpening, OnGameScreenClosing);
        Hook(GUIScreen.Get<GUIScreen_GamePause>(), OnPauseScreenOpening, OnPauseScreenClosing);
        Hook(GUIScreen.Get<GUIScreen_GamePhoto>(), OnPhotoScreenOpening, OnPhotoScreenClosing);
        Hook(GUIScreen.Get<GUIScreen_GameDead>(), OnGameDeadScreenOpening, null);
        Hook(GUIScreen.Get<GUIScreen_GameRestart>(), OnRestartScreenOpening, null);

        void Hook(GUIScreen? screen, Action<GUIScreen> opening, Action<GUIScreen>? closing)
        {
            // A screen that is absent at creation is not looked up again later, so its methods
            // stay silent.
            if (screen is null) return;
            // Removal does nothing if the handler is absent, and it prevents double calls when
            // following. A null closing handler leaves the event unchanged.
            screen.Opening -= opening;
            screen.Closing -= closing;
            if (!follow) return;
            screen.Opening += opening;
            screen.Closing += closing;
        }
    }

    protected virtual void OnRunStarted(Mission mission) { }

    protected virtual void OnRunStopped() { }

    protected virtual void OnGameScreenOpening(GUIScreen screen) { }

    protected virtual void OnGameScreenClosing(GUIScreen screen) { }

    protected virtual void OnPauseScreenOpening(GUIScreen screen) { }

    protected virtual void OnPauseScreenClosing(GUIScreen screen) { }

    protected virtual void OnPhotoScreenOpening(GUIScreen screen) { }

    protected virtual void OnPhotoScreenClosing(GUIScreen screen) { }

    protected virtual void OnGameDeadScreenOpening(GUIScreen screen) { }

    protected virtual void OnRestartScreenOpening(GUIScreen screen) { }
}
