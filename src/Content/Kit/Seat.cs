/*
 * Builds the seated rider from a costume. Build hangs a body without poles under one node, adds a
 * boot and a leg for each side, and gives both to a Footrest. RiderFigures then completes the
 * figure with the rules from MakeRules, whose clips turn parts by name, so renaming a part means
 * changing the clips too.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The rider sitting down, for example on a creature or in a vehicle. His origin is the saddle. He holds on, waves in the air and cheers at a trick.
/// </summary>
static class Seat
{
    /// <summary>
    /// Made by the first Build and shared by later figures, whatever their costume.
    /// </summary>
    static AnimatorRules? s_rules;

    [Asset("Figures/rider_seated")]
    static SceneObject Usual() => Build(new Costume());

    public static SceneObject Build(Costume costume)
    {
        var figure = Make.Template("rider_seated");
        var all = figure.Node("all", Vector3.Zero);
        var hips = RiderFigures.AddBody(all, Vector3.Zero, costume, hasPoles: false);
        var feet = figure.Add<Footrest>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var foot = all.Node(side < 0 ? "boot_l" : "boot_r", new(0.5f, -0.8f, side * 1.15f)).Mesh(m =>
            {
                // The boot's node is at the ankle, where the leg ends.
                m.Origin = new(0, -0.4f, 0);
                costume.Boot(m, side);
            });
            // Boot and leg are appended in the same pass, so one index gives a pair: 0 is left, at
            // z = -1.15, and 1 is right.
            feet.boots = [.. feet.boots, foot];
            feet.legs = [.. feet.legs, RiderFigures.AddLeg(figure, hips, side, foot, costume)];
        }
        return RiderFigures.Complete(figure, costume, s_rules ??= MakeRules(), "hips", "torso", "head", "scarf", "hand_l", "hand_r");
    }

    static AnimatorRules MakeRules()
    {
        // The last key repeats the first, as with the torso's -26 at 0 and 0.6 seconds, so the
        // loop closes without a jump.
        var hold = new Clip("hold", 0.6f, loops: true).Turn("torso", (0, -26), (0.3f, -32), (0.6f, -26)).Turn("head", (0, 20), (0.3f, 26), (0.6f, 20))
            .Turn("scarf", 28)
            .Turn("arm_l", 8, 0, 58).Turn("arm_r", -8, 0, 58).Turn("elbow_l", (0, 22), (0.3f, 30), (0.6f, 22)).Turn("elbow_r", (0, 26), (0.3f, 20), (0.6f, 26));
        var wave = new Clip("wave", 0.5f, loops: true).Turn("torso", -8).Turn("head", 8).Turn("scarf", 8)
            .Turn("arm_l", (0, new(30, 0, 130)), (0.25f, new(50, 0, 170)), (0.5f, new(30, 0, 130)))
            .Turn("arm_r", -8, 0, 56).Turn("elbow_l", 20).Turn("elbow_r", 20);
        var cheer = new Clip("cheer", 0.7f).Turn("torso", 12).Turn("scarf", -10).Turn("arm_l", 24, 0, 168).Turn("arm_r", -24, 0, 168).Turn("elbow_l", 8)
            .Turn("elbow_r", 8);
        // Cheer is entered only from wave, so a trick signal during hold changes nothing until the
        // rider has left the ground.
        return new AnimatorRules("rider_seated").Parameter("rotation").State("hold", hold).State("wave", wave).State("cheer", cheer)
            .Go(null, "hold", "on_ground").Go("hold", "wave", "!on_ground").Go("wave", "cheer", "trick").Go("cheer", "wave", "!trick");
    }
}
