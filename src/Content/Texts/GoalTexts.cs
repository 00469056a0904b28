namespace Vornhale.Content;

/// <summary>What a run is measured by: ranks, and scores to beat.</summary>
static class GoalTexts
{
    [Asset("Texts/goals")]
    static TextTable Goals() => new("""
        PERSONAL_BEST | Your best | Dein Rekord | Ton record | Il tuo record | Tu récord | 你的最高分
        """);
}
