using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// What the rider does on a stage while players look at him. Each move has a number, and 1 stands for none. The menu keeps setting "idle" to a random one, and
/// he makes that move once he has stood still for a while. If he has been turned round too often, it sets 4, which makes him dizzy at once.
/// </summary>
static class IdleMoves
{
    const string Stands = "stand";

    [Asset("Moves/stretch")]
    static RiderMove Stretching() => Idle(2, new Clip("stretch", 2.8f).Says(0.1f, Gestures.Cloth).Says(0.2f, Gestures.LooksAway).Says(0.7f, Gestures.Yawn)
        .Says(2.3f, Gestures.LooksBack).Body(0.16f, 0.4f, 4).Ease(EaseKind.SineInOut)
        .Turn("torso", (0, Vector3.Zero), (0.9f, new(0, 0, 12)), (1.4f, new(9, 0, 12)), (1.9f, new(-9, 0, 12)), (2.8f, Vector3.Zero))
        .Turn("head", (0, 0), (0.9f, 16), (1.9f, 18), (2.8f, 0))
        .Turn("arm_l", (0, new(12, 0, 4)), (0.9f, new(20, 0, 172)), (1.9f, new(26, 0, 176)), (2.8f, new(12, 0, 4)))
            .Turn("elbow_l", (0, 14), (0.9f, 4), (1.9f, 26), (2.8f, 14))
        .Turn("arm_r", (0, new(-12, 0, 4)), (0.9f, new(-20, 0, 168)), (1.9f, new(-26, 0, 172)), (2.8f, new(-12, 0, 4)))
            .Turn("elbow_r", (0, 14), (0.9f, 4), (1.9f, 30), (2.8f, 14)));

    /// <summary>He waves to whoever sits in the front row.</summary>
    [Asset("Moves/wave")]
    static RiderMove Waving() => Idle(3, new Clip("wave", 2.4f).Says(0.1f, Gestures.Cloth).Says(0.4f, Gestures.Hello).Body(0.16f, 0.4f, 4)
        .Ease(EaseKind.SineInOut)
        .Turn("torso", (0, Vector3.Zero), (0.4f, new(0, 16, -2)), (1.9f, new(0, 16, -2)), (2.4f, Vector3.Zero))
        .Turn("head", (0, Vector3.Zero), (0.4f, new(0, 22, 4)), (1.9f, new(0, 22, 4)), (2.4f, Vector3.Zero))
        .Turn("arm_l", (0, new(12, 0, 4)), (0.4f, new(64, 0, 120)), (1.9f, new(64, 0, 120)), (2.4f, new(12, 0, 4)))
        .Turn("elbow_l", (0, 14), (0.4f, 70), (0.65f, 20), (0.9f, 70), (1.15f, 20), (1.4f, 70), (1.65f, 20), (1.9f, 60), (2.4f, 14))
        .Turn("arm_r", -12, 0, 4).Turn("elbow_r", 14));

    /// <summary>He is dizzy, as somebody has turned him round too often.</summary>
    [Asset("Moves/dizzy")]
    static RiderMove Dizzy() => new(new Clip("dizzy", 1.3f, loops: true).Says(0.05f, Gestures.LooksAway).Says(0.3f, Gestures.Groan).Body(0.16f, 0.36f, 4)
        .Ease(EaseKind.SineInOut)
        .Turn("torso", (0, new Vector3(12, 0, 0)), (0.33f, new(0, 0, -14)), (0.65f, new(-12, 0, 0)), (0.98f, new(0, 0, 10)), (1.3f, new(12, 0, 0)))
        .Turn("head", (0, new Vector3(-22, 0, 10)), (0.33f, new(0, 0, 26)), (0.65f, new(22, 0, 10)), (0.98f, new(0, 0, -14)), (1.3f, new(-22, 0, 10)))
        .Turn("arm_l", (0, new Vector3(50, 0, 20)), (0.65f, new(80, 0, -10)), (1.3f, new(50, 0, 20)))
            .Turn("arm_r", (0, new Vector3(-80, 0, -10)), (0.65f, new(-50, 0, 20)), (1.3f, new(-80, 0, -10)))
        .Turn("elbow_l", 24).Turn("elbow_r", 24), $"{Stance.OnFoot} & idle=4", "idle<4")
    { Blend = 0.2f };

    static RiderMove Idle(int number, Clip clip) => new(clip, $"{Stance.OnFoot} & idle={number}", "") { From = Stands, Waits = 3, Blend = 0.25f };
}
