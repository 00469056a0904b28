using System.Security.Cryptography;

namespace Vornhale.Engine;

/// <summary>The game's random number generator. Its whole state is 32 bits, so that a seed replays a course.</summary>
public static class Rng
{
    static uint s_state = BitConverter.ToUInt32(RandomNumberGenerator.GetBytes(4));

    public static uint State
    {
        get => s_state;
        set => s_state = value;
    }

    static uint Next()
    {
        Runtime.KeepToGame();

        // A counter whose bits are mixed well. Every 32-bit state is valid, even 0.
        s_state += 0x9E3779B9u;
        var z = s_state;
        z = (z ^ (z >> 16)) * 0x21F0AAADu;
        z = (z ^ (z >> 15)) * 0x735A2D97u;
        return z ^ (z >> 15);
    }

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => (Next() >> 8) / 16777215f;

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>The upper end is left out. If it is not above the lower end, the lower end is returned.</summary>
    public static int Range(int min, int max)
    {
        var draw = Next();
        return max <= min ? min : min + (int)(draw % (uint)(max - min));
    }
}
