/*
 * Lets the player switch between easy and hard and shows what that does to the combo limit. The
 * piece keeps no copy of the choice: Current reads it from RankManager, and UpdateDifficulty
 * redraws everything from there, both on showing and after a click.
 */
namespace Vornhale.Gui;

/// <summary>The choice between easy and hard, with a gauge of how far a combo can grow.</summary>
public sealed class GUIPiece_HubChooseDifficulty : GUIPiece
{
    public GUIButton? easyButton, hardButton;
    public Sound? easySound, hardSound;
    public Label? comboMaxLabel;

    /// <summary>The steps of the gauge, from the lowest up; only one is visible.</summary>
    public Renderer?[] comboFillRenderers = [];
    public Texture? easyComboFillTexture, hardComboFillTexture;
    public SceneObject? hardComboAddonObject, comboPunchPivot;
    public float comboPunchDuration = 0.35f, comboPunchScale = 1.2f;

    /// <summary>
    /// Without a RankManager this is Unknown: neither button is selected, the gauge takes the hard
    /// texture and the hard addon stays hidden.
    /// </summary>
    static Difficulty Current => RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(easyButton, OnButtonClicked);
        GUIUtils.Listen(hardButton, OnButtonClicked);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        UpdateDifficulty();
        // Anything but Easy, Unknown included, puts the focus on the hard button.
        UiInput.Selected = (Current == Difficulty.Easy ? easyButton : hardButton)?.Object;
        OrvikSDKManager.EventWithSwitchScreenAndType("CLICK_SHOW_ChooseDifficulty", OrvikSDKManager.EventKind.NONE, "");
    }

    public void UpdateDifficulty()
    {
        if (easyButton is not null) easyButton.IsSelected = Current == Difficulty.Easy;
        if (hardButton is not null) hardButton.IsSelected = Current == Difficulty.Hard;
        if (comboMaxLabel is not null) comboMaxLabel.text = (StuntManager.Instance?.MaxCombo ?? 0).ToString();
        GUIMaxCombo.ShowStep(comboFillRenderers, Current == Difficulty.Easy ? easyComboFillTexture : hardComboFillTexture);
        hardComboAddonObject?.SetActive(Current == Difficulty.Hard);
    }

    public void OnButtonClicked(GUIButton button)
    {
        var isEasy = button == easyButton;
        // The choice has to be stored before UpdateDifficulty, which reads it back through
        // Current; otherwise the buttons would still show the previous one.
        if (RankManager.Instance is { } ranks) ranks.CurrentDifficulty = isEasy ? Difficulty.Easy : Difficulty.Hard;
        UpdateDifficulty();
        SoundManager.Instance?.PlaySound(isEasy ? easySound : hardSound, SoundGroup.UI);
        GUIMaxCombo.Jolt(comboPunchPivot, comboPunchScale, comboPunchDuration);
    }
}
