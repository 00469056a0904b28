namespace Vornhale.Gui;

/// <summary>The highest combo that the player can reach.</summary>
public sealed class GUIMaxCombo : Component
{
    public Label? comboMaxLabel;
    public Widget[] comboFillRenderers = [];
    public Texture? easyComboFillTexture, hardComboFillTexture;
    public SceneObject? hardComboAddonObject;

    protected override void OnEnabled() => Refresh();

    public void Refresh()
    {
        if (StuntManager.Instance is not { } stunts) return;
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        comboMaxLabel?.Write($"{stunts.MaxCombo}");
        hardComboAddonObject?.SetActive(difficulty == Difficulty.Hard);
        var last = comboFillRenderers.Length - 1;
        var index = Math.Clamp((int)MathF.Floor(stunts.MaxComboFillRatio * last), 0, Math.Max(0, last));
        for (var i = 0; i <= last; i++) comboFillRenderers[i].Enabled = i == index;
        if (last >= 0 && comboFillRenderers[index] is Picture picture) picture.texture = difficulty == Difficulty.Easy ? easyComboFillTexture : hardComboFillTexture;
    }
}
