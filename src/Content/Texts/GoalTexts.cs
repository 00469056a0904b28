namespace Vornhale.Content;

/// <summary>The words for the player's best score.</summary>
static class GoalTexts
{
    [Asset("Texts/goals")]
    static TextTable Goals() => new("""
        PERSONAL_BEST | Your best | Dein Rekord | Ton record | Il tuo record | Tu récord | 你的纪录
        """);
}
