using System.Collections;

namespace Vornhale.Game;

/// <summary>The screens as the rules know them.</summary>
public static class Screens
{
    sealed class Nobody : IScreens;

    public static IScreens None { get; } = new Nobody();

    public static IScreens Current { get; set; } = None;

    /// <summary>
    /// For whoever must arrive: while screens change they refuse, and nobody else would ask again. The request is made now and in each
    /// frame until it is accepted, or the asker is gone. The answer can be waited for.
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
