/*
 * Hooks a callback onto the glide durations of Stunt_Glide instead of a body's settings. Disabling
 * searches again, so the categories and the level must stay the same while enabled.
 */
namespace Vornhale.Game;

/// <summary>Changes how long a glide takes to light a flame.</summary>
public sealed class Modifier_PlayerFlameDelay : Modifier
{
    /// <summary>
    /// An empty list changes nothing here, unlike in Modifier_PlayerBase.
    /// </summary>
    public List<string> playerCategories = [];
    public FlamePowerup.Level level;
    public float delayToAdd = 1;

    protected override void OnEnabled() => Hook(true);

    protected override void OnDisabled() => Hook(false);

    void Hook(bool isOn)
    {
        if (Stunt_Glide.Instance is not { } glide) return;
        foreach (var category in playerCategories)
        {
            // Skips categories without a descriptor and levels past the end of glideLevels; index
            // 3 needs four entries.
            if (Array.Find(glide.descriptors, d => d.category == category) is not { } match || (int)level >= match.glideLevels.Length) continue;
            if (isOn) match.glideLevels[(int)level].minGlideDuration.addCallback += Modify;
            else match.glideLevels[(int)level].minGlideDuration.addCallback -= Modify;
        }
    }

    void Modify(ref float value) => value += delayToAdd;
}
