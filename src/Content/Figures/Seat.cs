using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The rider on the back of a creature.</summary>
static class Seat
{
    /// <param name="width">How far his feet hang to either side.</param>
    public static void AddRider(SceneObject figure, SceneObject back, Vector3 at, float width)
    {
        var hips = Skier.AddBody(back, at, hasPoles: false);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var foot = back.Node(side < 0 ? "boot_l" : "boot_r", at + new Vector3(0.5f, -0.8f, side * width)).Mesh(m =>
            {
                m.Box(new(0.08f, -0.14f, 0), new(0.6f, 0.26f, 0.3f), Dark);
                m.Limb(new(0, -0.1f, 0), new(0, 0.16f, 0), 0.21f, 0.23f, Dark, 7);
            });
            Skier.AddLeg(figure, hips, side, foot);
        }
    }

    /// <summary>What the rider does above, whatever the creature does below: he holds on, waves in the air and cheers at a trick.</summary>
    public static AnimatorRules AddRules(AnimatorRules rules)
    {
        var hold = new Clip("hold", 0.6f, loops: true).Turn("torso", (0, -26), (0.3f, -32), (0.6f, -26)).Turn("head", (0, 20), (0.3f, 26), (0.6f, 20)).Turn("scarf", 28)
            .Turn("arm_l", 8, 0, 58).Turn("arm_r", -8, 0, 58).Turn("elbow_l", (0, 22), (0.3f, 30), (0.6f, 22)).Turn("elbow_r", (0, 26), (0.3f, 20), (0.6f, 26));
        var wave = new Clip("wave", 0.5f, loops: true).Turn("torso", -8).Turn("head", 8).Turn("scarf", 8).Turn("arm_l", (0, new(30, 0, 130)), (0.25f, new(50, 0, 170)), (0.5f, new(30, 0, 130)))
            .Turn("arm_r", -8, 0, 56).Turn("elbow_l", 20).Turn("elbow_r", 20);
        var cheer = new Clip("cheer", 0.7f).Turn("torso", 12).Turn("scarf", -10).Turn("arm_l", 24, 0, 168).Turn("arm_r", -24, 0, 168).Turn("elbow_l", 8).Turn("elbow_r", 8);
        return rules.AddLayer().State("hold", hold).State("wave", wave).State("cheer", cheer)
            .Go(null, "hold", "on_ground").Go("hold", "wave", "!on_ground").Go("wave", "cheer", "trick").Go("cheer", "wave", "!trick")
            .AddLayer().State("flutter", SkierMoves.Flutter());
    }
}
