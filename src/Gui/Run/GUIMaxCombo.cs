using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The highest combo that the player can reach, or that a gift allows.</summary>
public sealed class GUIMaxCombo : Component
{
    public Label? comboMaxLabel;
    public Widget[] comboFillRenderers = [];
    public Texture? easyComboFillTexture, hardComboFillTexture;
    public SceneObject? hardComboAddonObject;

    /// <summary>0: the player's own. Shown from when the gauge is switched on.</summary>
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

    /// <summary>Which of so many steps shows how far a combo may grow; a cap beyond the scale stays on it.</summary>
    static int FindStep(int count, float ratio) => Math.Min(count - 1, Math.Max(0, (int)MathF.Floor(ratio * (count - 1))));

    /// <summary>The same gauge made of surfaces.</summary>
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
