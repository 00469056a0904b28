using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The cap on the combo: the player's own, or the one that a gift brings.</summary>
public sealed class GUIMaxCombo : Component
{
    public Label? comboMaxLabel;
    public Widget[] comboFillRenderers = [];
    public Texture? easyComboFillTexture, hardComboFillTexture;
    public SceneObject? hardComboAddonObject;

    /// <summary>The cap to show; 0 for the player's own. Takes effect when the gauge is next switched on.</summary>
    public int combo;

    protected override void OnEnabled() => Refresh();

    public void Refresh()
    {
        if (StuntManager.Instance is not { } stunts) return;
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        var most = combo > 0 ? combo : stunts.MaxCombo;
        comboMaxLabel?.Write($"{most}");
        hardComboAddonObject?.SetActive(difficulty == Difficulty.Hard);
        var index = FindStep(comboFillRenderers.Length, stunts.FillRatio(most));
        for (var i = 0; i < comboFillRenderers.Length; i++) comboFillRenderers[i].Enabled = i == index;
        if (index >= 0 && comboFillRenderers[index] is Picture picture)
            picture.texture = difficulty == Difficulty.Easy ? easyComboFillTexture : hardComboFillTexture;
    }

    /// <summary>
    /// Index of the step that shows how far a combo can grow, on a gauge with this many steps. If that is beyond the scale, the last step is used.
    /// </summary>
    static int FindStep(int count, float ratio) => Math.Min(count - 1, Math.Max(0, (int)MathF.Floor(ratio * (count - 1))));

    /// <summary>Shows how far the player's combo can grow, on a gauge made of renderers, not of widgets.</summary>
    internal static void ShowStep(Renderer?[] steps, Texture? fill)
    {
        var index = FindStep(steps.Length, StuntManager.Instance?.MaxComboFillRatio ?? 0);
        for (var i = 0; i < steps.Length; i++)
        {
            if (steps[i] is not { } step) continue;
            step.Enabled = i == index;
            if (i == index && step.OwnMaterial is { } material) material.MainTexture = fill;
        }
    }

    internal static void Jolt(SceneObject? pivot, float scale, float seconds)
    {
        if (pivot.OrNull() is not { } jolted) return;
        Tween.StopAll(jolted);
        jolted.LocalScale = Vector3.One;
        Tween.Scale(jolted, new Vector3(scale), seconds).Ease(EaseKind.Punch);
    }
}
