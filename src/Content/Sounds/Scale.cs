namespace Vornhale.Content;

/// <summary>Coins, chimes and music are all in this key, so that they never quarrel.</summary>
static class Scale
{
    const float Root = 146.83f;

    static readonly int[] s_steps = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>Pitch of a step of D major, in hertz. 0 is the D below middle C, 7 the D above it.</summary>
    public static float Pitch(int step)
    {
        var octave = (int)MathF.Floor(step / 7f);
        return Root * MathF.Pow(2, octave + s_steps[step - octave * 7] / 12f);
    }
}
