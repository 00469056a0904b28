namespace Vornhale.Gui;

/// <summary>Easy or hard, with a gauge of how far a combo may grow.</summary>
public sealed class GUIPiece_HubChooseDifficulty : GUIPiece
{
    public GUIButton? easyButton, hardButton;
    public Sound? easySound, hardSound;
    public Label? comboMaxLabel;

    /// <summary>From empty to full; one of them shows.</summary>
    public Renderer?[] comboFillRenderers = [];
    public Texture? easyComboFillTexture, hardComboFillTexture;
    public SceneObject? hardComboAddonObject, comboPunchPivot;
    public float comboPunchDuration = 0.35f, comboPunchScale = 1.2f;

    public void UpdateDifficulty() { }
}
