namespace Vornhale.Content;

/// <summary>A greeting, and the words for the player's best score.</summary>
static class GoalTexts
{
    [Asset("Texts/goals")]
    static TextTable Goals() => new("""
        PERSONAL_BEST | Your best | Dein Rekord | Ton record | Il tuo record | Tu récord | 你的纪录
        DAILY_AWARD | Good to see you again! | Schön, dass du wieder da bist! | Content de te revoir ! | Che bello rivederti! | ¡Qué bien verte de nuevo! | 很高兴又见到你！
        """);
}
