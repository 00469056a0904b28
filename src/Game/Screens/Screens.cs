using System.Collections;

namespace Vornhale.Game;

/// <summary>Where the rules find the screens, if there are any.</summary>
public static class Screens
{
    sealed class Nobody : IScreens;

    public static IScreens None { get; } = new Nobody();

    public static IScreens Current { get; set; } = None;

    /// <summary>
    /// Makes a request now, and again in each frame until it is accepted or the asker is gone. For changes that have to happen, as screens refuse requests
    /// while they are changing. The returned routine can be waited for.
    /// </summary>
    public static Routine Insist(Component asker, Func<bool> request)
    {
        return asker.StartRoutine(Ask());

        IEnumerator Ask()
        {
            while (!request()) yield return null;
        }
    }
}
