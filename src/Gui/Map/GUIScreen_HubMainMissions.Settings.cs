namespace Vornhale.Gui;

// How the place in view is ridden: on what, which way round, to which tune.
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
}
