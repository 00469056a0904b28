/*
 * Groups the widget references and layout numbers that GUIScreen_HubProfile works with into one
 * object per tab. The shared base carries what switching needs: a title, a button, a transition
 * and two callbacks, so the screen can treat the three tabs alike. The objects hold no logic; the
 * screen's OnCreated fills in the callbacks and SelectTab runs them.
 */
namespace Vornhale.Gui;

// What is on each tab of the profile.
public sealed partial class GUIScreen_HubProfile
{
    public abstract class Tab
    {
        public string title = "";
        /// <summary>
        /// OnTabButtonClicked finds the tab by this button, so two tabs must not share one.
        /// </summary>
        public GUIButton? tabButton;
        public GUITransition? transition;
        /// <summary>
        /// Selected runs before the tab's transition is shown, Deselected after it is told to hide.
        /// Either may be null, as Deselected is for the challenges tab.
        /// </summary>
        public Action? Selected, Deselected;
    }

    public sealed class ProfileTab : Tab
    {
        public Widget? window;
        public int windowNamePadding = 100, windowStarsPadding = 20;
        public Label? playerRankLabel, playerRankNameLabel;
        public SceneObject? starsObject;
        public GUIElementList? starsList;

        /// <summary>Maximum distance from star to star, and the room for all of them.</summary>
        public float starStep = 135, starsWidth = 1215;
        public SceneObject? allRanksCompleteObject;
        public int allRanksCompleteWindowMinWidth = 1148;

        public GUIButton? easyDifficultyButton, hardDifficultyButton;
        public Label? easyDifficultyLabel, hardDifficultyLabel;
        public Sound? easyDifficultySound, hardDifficultySound;
        public GUITransition[] difficultyHintTransitions = [], hardDifficultyTransitions = [];
        public int enabledDifficultyLabelSize = 140, disabledDifficultyLabelSize = 120;
        public GUILabelTheme? enabledDifficultyLabelTheme, disabledDifficultyLabelTheme;

        public GUITransition? comboTransition;
        public Label? comboMaxLabel;
        public Renderer?[] comboFillRenderers = [];
        public Texture? easyComboFillTexture, hardComboFillTexture;
        /// <summary>
        /// OnClosing stops the tweens on this pivot and sets its scale to one, so a resting scale
        /// other than one would be lost.
        /// </summary>
        public SceneObject? comboPunchPivot;
        public float comboPunchDuration = 0.35f, comboPunchScale = 1.2f;
    }

    public sealed class FriendsTab : Tab
    {
        public GUITransition? loadingTransition, friendListTransition, errorTransition, noFriendsTransition;
        public ScrollView? scrollView;
        public GUIElementList? friendList;
        public Widget? friendListBackground;
        public int friendListBackgroundPadding = 40;
        public Label? errorReasonLabel;
        public string errorReasonText = "ERROR_CODE";
        public GUIButton? noFriendsAccountsButton;
    }

    public sealed class ChallengesTab : Tab
    {
        public GUIElementList? challengesList;
        public SceneObject? noChallengesObject, allChallengesCompleteObject;
        public GUIElementList? itemList;
        public Widget? itemListBackground;
        public int itemListBackgroundBaseHeight;
        public PrefabReference? starRef;
    }
}
