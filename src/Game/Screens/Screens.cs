namespace Vornhale.Game;

/// <summary>The screens as the rules know them.</summary>
public static class Screens
{
    sealed class Nobody : IScreens;

    public static IScreens None { get; } = new Nobody();

    public static IScreens Current { get; set; } = None;
}
