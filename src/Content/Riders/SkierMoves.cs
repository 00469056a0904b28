/*
 * Writes the rider's poses as clips, and the rules that choose between them, and hands both out as
 * one AnimatorRules. MakeRules goes in order: clips, parameters and states, the moves loaded from
 * assets, the transitions, and last a layer for leaning that lies over the rest. The transitions
 * test flags such as on_ground or trick_up and name their states by string. Body, Arms, Arm and
 * Bob write keys that many clips have in common; turns are in degrees, and a positive one about z
 * swings a limb forward.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>How the rider moves, and when.</summary>
static class SkierMoves
{
    static AnimatorRules? s_rules;

    /// <summary>
    /// Made on the first read and then shared, so a change to the returned object reaches each
    /// figure that uses it.
    /// </summary>
    public static AnimatorRules Rules => s_rules ??= MakeRules();

    // ---- helpers for writing poses ----

    /// <summary>Moves the hips, leans the torso forward, and keeps the eyes on the course.</summary>
    internal static Clip Body(this Clip clip, float x, float y, float lean, float look = 0) =>
        clip.Move("hips", x, y).Turn("torso", -lean).Turn("head", lean * 0.85f + look).Turn("scarf", lean);

    /// <summary>Swings both arms forward, bends them, and lifts them sideways.</summary>
    internal static Clip Arms(this Clip clip, float swing, float bend, float lift = 0, float poles = 0) =>
        clip.Arm("l", swing, bend, lift, poles).Arm("r", swing, bend, lift, poles);

    /// <summary>
    /// The right arm gets the opposite lift, as the two are mirror images: 14 becomes a turn about
    /// x of 14 on the left and -14 on the right, and both hands move outwards.
    /// </summary>
    internal static Clip Arm(this Clip clip, string side, float swing, float bend, float lift = 0, float pole = 0) =>
        clip.Turn("arm_" + side, side == "l" ? lift : -lift, 0, swing).Turn("elbow_" + side, bend).Turn("pole_" + side, pole);

    /// <summary>Makes the rider bob: his hips go down a little and up again in each loop of the clip.</summary>
    static Clip Bob(this Clip clip, float height) =>
        clip.Move("hips", (0, Vector3.Zero), (clip.Length / 2, new Vector3(0, -height, 0)), (clip.Length, Vector3.Zero))
            .Turn("elbow_l", (0, 0), (clip.Length / 2, 5), (clip.Length, 0)).Turn("elbow_r", (0, 4), (clip.Length / 2, -2), (clip.Length, 4));

    /// <summary>
    /// Names of nodes and states are plain strings, so the compiler does not notice one that is
    /// misspelt or was renamed in Skier. In a looping clip the last key has to show the same pose
    /// as the first, or the figure jumps; in tumble, -360 does so for 0.
    /// </summary>
    static AnimatorRules MakeRules()
    {
        // The lean of 18 turns the torso by -18 and the head by 18 * 0.85 = 15.3, which leaves his
        // gaze only 2.7 degrees lower. The scarf gets the full 18 back and hangs as before.
        var cruise = new Clip("cruise", 0.9f, loops: true).Body(0, 0.16f, 18).Arms(12, 62, 14, -20).Bob(0.07f);
        var fast = new Clip("fast", 0.5f, loops: true).Body(-0.12f, -0.12f, 44).Arms(28, 78, 8, -47).Bob(0.04f);
        // The three riding clips form a row: from cruise to tuck the lean grows from 18 to 62, the
        // hips sink from 0.16 to -0.32 and the loop shortens from 0.9 to 0.34. Keep that order
        // when tuning one, since the ride state picks among them by speed.
        var tuck = new Clip("tuck", 0.34f, loops: true).Body(-0.2f, -0.32f, 62).Arms(52, 84, 2, -62).Bob(0.025f);

        // Poles in, hips through, arms out behind.
        var push = new Clip("push", 0.62f, loops: true)
            .Move("hips", (0, new(0.02f, 0.3f, 0)), (0.3f, new(0.06f, -0.14f, 0)), (0.62f, new(0.02f, 0.3f, 0)))
            .Turn("torso", (0, -8), (0.3f, -52), (0.62f, -8)).Turn("head", (0, 6), (0.3f, 40), (0.62f, 6)).Turn("scarf", (0, 8), (0.3f, 50), (0.62f, 8))
            .Ease(EaseKind.QuadInOut)
            .Turn("arm_l", (0, 78), (0.3f, -18), (0.62f, 78)).Turn("arm_r", (0, 78), (0.3f, -18), (0.62f, 78))
            .Turn("elbow_l", (0, 50), (0.3f, 14), (0.62f, 50)).Turn("elbow_r", (0, 50), (0.3f, 14), (0.62f, 50))
            .Turn("pole_l", (0, -30), (0.3f, 12), (0.62f, -30)).Turn("pole_r", (0, -30), (0.3f, 12), (0.62f, -30)).Steps(Footsteps.Back, 0.08f);

        // Turning the board about y sets both skis across the course, and the legs follow because
        // the feet hang from the skis. The hips do not hang from the board, so his body keeps
        // facing ahead.
        var grind = new Clip("grind", 0.5f, loops: true).Body(-0.05f, -0.1f, 24).Arm("l", 20, 24, 78, 20).Arm("r", -10, 20, 70, 20)
            .Turn("board", (0, new Vector3(0, 34, 0)), (0.25f, new(0, 38, 3)), (0.5f, new(0, 34, 0)))
            .Turn("arm_l", (0, Vector3.Zero), (0.25f, new(-9, 0, 0)), (0.5f, Vector3.Zero))
                .Turn("arm_r", (0, Vector3.Zero), (0.25f, new(-11, 0, 0)), (0.5f, Vector3.Zero));

        // On a ball he never stops running, and never quite has his balance.
        var dribble = new Clip("dribble", 0.3f, loops: true).Body(0.02f, 0.04f, 12)
            .Move("ski_l", (0, new(0.3f, 0, 0)), (0.08f, new(0, -0.03f, 0)), (0.15f, new(-0.3f, 0.02f, 0)), (0.23f, new(0, 0.34f, 0)), (0.3f, new(0.3f, 0, 0)))
            .Move("ski_r", (0, new(-0.3f, 0.02f, 0)), (0.08f, new(0, 0.34f, 0)), (0.15f, new(0.3f, 0, 0)), (0.23f, new(0, -0.03f, 0)),
                (0.3f, new(-0.3f, 0.02f, 0)))
            .Turn("arm_l", (0, new(66, 0, 30)), (0.15f, new(88, 0, -10)), (0.3f, new(66, 0, 30)))
                .Turn("arm_r", (0, new(-88, 0, -10)), (0.15f, new(-66, 0, 30)), (0.3f, new(-88, 0, -10))).Turn("elbow_l", 20).Turn("elbow_r", 20);

        // Stretched for a moment, with the tips up, so that players see the jump before he has got far.
        var leap = new Clip("leap", 0.32f).Ease(EaseKind.BackOut)
            .Move("hips", (0, new(0, -0.1f, 0)), (0.2f, new(0.12f, 0.55f, 0))).Turn("torso", (0, -24), (0.2f, 4)).Turn("head", (0, 16), (0.2f, 6))
                .Turn("board", (0, 0), (0.2f, 14))
            .Turn("arm_l", (0, new(0, 0, 0)), (0.2f, new(40, 0, 110))).Turn("arm_r", (0, new(0, 0, 0)), (0.2f, new(-40, 0, 110)))
            .Turn("elbow_l", (0, 60), (0.2f, 16)).Turn("elbow_r", (0, 60), (0.2f, 16));
        var air = new Clip("air", 0.8f, loops: true).Body(-0.05f, 0.02f, 26).Arm("l", 34, 40, 46, -10).Arm("r", 22, 44, 46, -10).Bob(0.05f)
            .Move("board", 0, 0.16f).Turn("board", (0, 5), (0.4f, 9), (0.8f, 5)).Turn("ski_l", -4).Turn("ski_r", 4);

        // High up there is time for joy. He flings one arm out in front of him and one behind, as that can be seen from the side, and waves them slowly.
        var soar = new Clip("soar", 1.1f, loops: true).Body(0.05f, 0.28f, 4, 8).Turn("board", (0, 4), (0.55f, -3), (1.1f, 4)).Turn("ski_l", 7).Turn("ski_r", -7)
            .Turn("arm_l", (0, new(24, 0, 118)), (0.55f, new(34, 0, 142)), (1.1f, new(24, 0, 118)))
                .Turn("arm_r", (0, new(-34, 0, -138)), (0.55f, new(-24, 0, -112)), (1.1f, new(-34, 0, -138)))
            .Turn("elbow_l", 12).Turn("elbow_r", 6).Turn("pole_l", 40).Turn("pole_r", 60);

        // On a board he stands sideways, so here he spreads his arms to either side.
        var sail = new Clip("sail", 1.1f, loops: true).Body(0.05f, 0.28f, 4, 8).Turn("board", (0, 4), (0.55f, -3), (1.1f, 4))
            .Turn("arm_l", (0, new(74, 0, 10)), (0.55f, new(112, 0, -10)), (1.1f, new(74, 0, 10)))
                .Turn("arm_r", (0, new(-112, 0, 10)), (0.55f, new(-74, 0, -10)), (1.1f, new(-112, 0, 10))).Turn("elbow_l", 12).Turn("elbow_r", 12);
        // The hips go down by 0.3 and the board comes up by 0.42, so of the 0.98 in height between
        // hips and feet about 0.26 is left, and the limb solver folds the legs to fit. The look of
        // -18 tucks the head in: 49.3 - 18 = 31.3.
        var ball = new Clip("ball", 0.3f, loops: true).Body(-0.1f, -0.3f, 58, -18).Move("board", 0.02f, 0.42f).Turn("board", 6).Arms(62, 46, -6, -40)
            .Bob(0.03f);
        // Ends close to cruise: torso -20 against -18, hips 0.12 against 0.16, elbows 62 in both.
        // Change the last keys along with cruise, or the step from land to ride begins to show.
        var land = new Clip("land", 0.34f).Ease(EaseKind.SineOut)
            .Move("hips", (0, new(0, 0.1f, 0)), (0.09f, new(-0.16f, -0.44f, 0)), (0.24f, new(0, 0.22f, 0)), (0.34f, new(0, 0.12f, 0)))
            .Turn("torso", (0, -16), (0.1f, -52), (0.24f, -14), (0.34f, -20)).Turn("head", (0, 10), (0.12f, 24), (0.34f, 16)).Turn("scarf", 20)
            .Turn("arm_l", (0, new(46, 0, 20)), (0.1f, new(74, 0, -16)), (0.34f, new(18, 0, 14)))
                .Turn("arm_r", (0, new(-46, 0, 20)), (0.1f, new(-74, 0, -16)), (0.34f, new(-18, 0, 14)))
            .Turn("elbow_l", (0, 40), (0.34f, 62)).Turn("elbow_r", (0, 40), (0.34f, 62)).Turn("pole_l", -20).Turn("pole_r", -20);

        // ---- tricks: each has its own outline ----

        var star = new Clip("trick_up", 0.7f).Ease(EaseKind.BackOut)
            .Move("hips", (0, Vector3.Zero), (0.16f, new(0.2f, 0.36f, 0))).Turn("torso", (0, -20), (0.16f, 14)).Turn("head", (0, 10), (0.16f, 10))
            .Move("ski_l", (0, Vector3.Zero), (0.18f, new(-0.75f, 0.5f, -0.2f))).Move("ski_r", (0, Vector3.Zero), (0.18f, new(0.95f, 0.5f, 0.2f)))
            .Turn("ski_l", (0, 0), (0.18f, -62)).Turn("ski_r", (0, 0), (0.18f, 66))
            .Turn("arm_l", (0, new(0, 0, 0)), (0.16f, new(24, 0, 112))).Turn("arm_r", (0, new(0, 0, 0)), (0.16f, new(-24, 0, -118))).Turn("elbow_l", 8)
                .Turn("elbow_r", 6);
        // The answer to trick_up on a snowboard. It tips the board as a whole and leaves the ski
        // nodes alone, which the clip for trick_up pulls apart.
        var spread = new Clip("spread", 0.7f).Ease(EaseKind.BackOut)
            .Move("hips", (0, Vector3.Zero), (0.16f, new(0, 0.3f, 0))).Turn("torso", (0, -20), (0.16f, 8)).Turn("head", 10).Turn("board", (0, 0), (0.16f, -26))
            .Turn("arm_l", (0, Vector3.Zero), (0.16f, new(128, 0, 0))).Turn("arm_r", (0, Vector3.Zero), (0.16f, new(-128, 0, 0))).Turn("elbow_l", 6)
                .Turn("elbow_r", 6);
        var grab = new Clip("trick_down", 0.7f).Ease(EaseKind.BackOut)
            .Move("hips", (0, Vector3.Zero), (0.15f, new(-0.25f, -0.2f, 0))).Turn("torso", (0, -20), (0.15f, -66)).Turn("head", (0, 10), (0.15f, 52))
            .Move("board", (0, Vector3.Zero), (0.15f, new(0.12f, 0.5f, 0))).Turn("board", (0, Vector3.Zero), (0.15f, new(0, 0, 30)))
            .Turn("arm_l", (0, new(0, 0, 0)), (0.15f, new(10, 0, 62))).Turn("arm_r", (0, new(0, 0, 0)), (0.15f, new(-30, 0, -112))).Turn("elbow_l", 10)
                .Turn("elbow_r", 0)
            .Turn("pole_l", -90);
        // Two full turns in 0.62 of the 0.7 seconds, so he faces ahead again before the clip ends;
        // a sum that is no multiple of 360 would leave him askew. Ease counts for the calls after
        // it, so the spin and the limbs each get their own.
        var twist = new Clip("trick_left", 0.7f).Ease(EaseKind.SineInOut).Turn("all", (0, Vector3.Zero), (0.62f, new(0, 720, 0))).Ease(EaseKind.BackOut)
            .Move("hips", (0, Vector3.Zero), (0.12f, new(0.22f, 0.5f, 0))).Turn("torso", (0, -20), (0.12f, 0)).Turn("head", 0)
            .Turn("arm_l", (0, new(0, 0, 0)), (0.12f, new(-12, 0, 40))).Turn("arm_r", (0, new(0, 0, 0)), (0.12f, new(12, 0, 40))).Turn("elbow_l", 112)
                .Turn("elbow_r", 112)
            .Turn("pole_l", -70).Turn("pole_r", -70);
        // The whole rider tips by -48 and the torso by another -12; the head's 50 takes back most
        // of that, and he looks only 10 degrees down.
        var swan = new Clip("trick_right", 0.7f).Ease(EaseKind.BackOut)
            .Turn("all", (0, 0), (0.18f, -48)).Move("hips", (0, Vector3.Zero), (0.18f, new(0.3f, 0.45f, 0))).Turn("torso", (0, -20), (0.18f, -12))
                .Turn("head", (0, 10), (0.18f, 50))
            .Move("board", (0, Vector3.Zero), (0.18f, new(-0.3f, 0.1f, 0))).Turn("board", (0, 0), (0.18f, 22)).Turn("ski_l", 0, -12, 0).Turn("ski_r", 0, 12, 0)
            .Turn("arm_l", (0, Vector3.Zero), (0.18f, new(92, 0, -14))).Turn("arm_r", (0, Vector3.Zero), (0.18f, new(-92, 0, -14))).Turn("elbow_l", 4)
                .Turn("elbow_r", 4).Turn("pole_l", 40).Turn("pole_r", 40);

        // ---- when it goes wrong ----

        // Head over heels, low over the snow, limbs and skis wherever they like.
        var tumble = new Clip("tumble", 0.72f, loops: true).Body(0, -0.1f, 40).Ease(EaseKind.Linear)
            .Turn("all", (0, Vector3.Zero), (0.36f, new(0, 24, -180)), (0.72f, new(0, 0, -360))).Move("all", 0, -0.35f).Ease(EaseKind.SineInOut)
            .Turn("arm_l", (0, new(30, 0, 140)), (0.2f, new(90, 0, -40)), (0.46f, new(20, 0, -120)), (0.72f, new(30, 0, 140)))
                .Turn("arm_r", (0, new(-80, 0, -60)), (0.24f, new(-20, 0, 120)), (0.5f, new(-100, 0, 20)), (0.72f, new(-80, 0, -60)))
            .Turn("elbow_l", (0, 10), (0.3f, 80), (0.72f, 10)).Turn("elbow_r", (0, 70), (0.36f, 10), (0.72f, 70))
            .Turn("ski_l", (0, new(0, 20, 70)), (0.36f, new(0, -30, -30)), (0.72f, new(0, 20, 70)))
                .Turn("ski_r", (0, new(0, 0, -50)), (0.3f, new(0, 40, 50)), (0.72f, new(0, 0, -50)))
            .Move("ski_l", (0, new(0.4f, 0.5f, -0.1f)), (0.36f, new(-0.5f, 0.2f, -0.3f)), (0.72f, new(0.4f, 0.5f, -0.1f)))
                .Move("ski_r", (0, new(-0.4f, 0.2f, 0.3f)), (0.3f, new(0.5f, 0.6f, 0.1f)), (0.72f, new(-0.4f, 0.2f, 0.3f)))
            .Turn("head", (0, -20), (0.24f, 24), (0.5f, -10), (0.72f, -20));
        var shake = new Clip("shake", 0.6f).Body(0, 0.14f, 16).Arms(10, 50, 26, -20)
            .Turn("head", (0, Vector3.Zero), (0.1f, new(0, 46, 0)), (0.22f, new(0, -44, 0)), (0.34f, new(0, 34, 0)), (0.46f, new(0, -20, 0)),
                (0.6f, Vector3.Zero));
        var limp = new Clip("caught", 1.6f, loops: true).Body(-0.1f, -0.1f, 50).Turn("head", (0, -66), (0.8f, -56), (1.6f, -66))
            .Turn("arm_l", (0, new(24, 0, 48)), (0.8f, new(30, 0, 62)), (1.6f, new(24, 0, 48)))
                .Turn("arm_r", (0, new(-30, 0, 60)), (0.8f, new(-22, 0, 46)), (1.6f, new(-30, 0, 60))).Turn("elbow_l", 10).Turn("elbow_r", 14)
            .Turn("ski_l", 0, 14, 24).Turn("ski_r", 0, -10, -26).Move("ski_l", 0.1f, 0.2f).Move("ski_r", -0.2f, 0.1f).Turn("pole_l", 70).Turn("pole_r", 80);

        // Both are tails for a condition, so they begin with an ampersand. The first keeps an exit
        // from competing with the rules for tumble and caught, the second also demands that no
        // trick is asked for. If trick_left is set during trick_up, clearing trick_up alone does
        // not end the pose; all four flags must be off.
        const string free = " & !tumble & !flail & !caught", still = free + " & !trick_up & !trick_down & !trick_left & !trick_right";
        var rules = new AnimatorRules("skier").Parameter("ski").Parameter("trick").Parameter("rotation").Parameter("snowboard").Parameter("football")
            .Parameter("in_water").Parameter("above_water")
            .State("ride", "speed", (0.15f, cruise), (0.6f, fast), (1, tuck))
            .State("push", push).State("dribble", dribble).State("grind", grind).State("leap", leap).State("air", air).State("soar", soar).State("sail", sail)
                .State("ball", ball).State("land", land)
            .State("spread", spread).State("trick_up", star).State("trick_down", grab).State("trick_left", twist).State("trick_right", swan)
            .State("tumble", tumble).State("shake", shake).State("caught", limp);
        // The moves join the same rules object once the states above exist, so they can refer to
        // those by name.
        foreach (var move in AssetStore.LoadAll<RiderMove>("Moves/")) move.AddTo(rules);
        // A null start stands for any state. With tumble and caught both set, only the first rule
        // holds, so caught wins. The tumble state serves two flags and is left when both are off;
        // on_ground then picks shake or air, never both.
        rules.Go(null, "caught", "caught", 0.3f).Go(null, "tumble", "tumble & !caught", 0.1f).Go(null, "tumble", "flail & !caught", 0.1f)
            .Go("tumble", "shake", "!tumble & !flail & on_ground", 0.15f).Go("tumble", "air", "!tumble & !flail & !on_ground", 0.2f)
                .Go("shake", "ride", "on_ground", 0.15f, after: 1).Go("shake", "air", "!on_ground")
            .Go("caught", "ride", "!caught", 0.2f);
        foreach (var trick in (ReadOnlySpan<string>)["trick_up", "trick_down", "trick_left", "trick_right"])
            rules.Go(trick, "air", "!" + trick + still, 0.16f);
        // This state is entered by trick_up, so it waits for that flag to clear and not for one of
        // its own name.
        rules.Go("spread", "air", "!trick_up" + still, 0.16f);
        // Five rules for each of these ten states, 50 in all. The tricks themselves, tumble, shake
        // and caught are not listed: from there he first has to get back to one of the ten.
        foreach (var from in (ReadOnlySpan<string>)["ride", "push", "dribble", "grind", "land", "leap", "air", "soar", "sail", "ball"])
        {
            // On a snowboard the rule for trick_up below holds as well, so the narrower one is
            // written first.
            rules.Go(from, "spread", "trick_up & snowboard", 0.06f);
            foreach (var trick in (ReadOnlySpan<string>)["trick_up", "trick_down", "trick_left", "trick_right"]) rules.Go(from, trick, trick, 0.06f);
        }
        // The tricks have no such rule: they end in air, which then passes him on to land.
        foreach (var from in (ReadOnlySpan<string>)["leap", "air", "soar", "sail", "ball"]) rules.Go(from, "land", "on_ground", 0.05f);
        // A plain jump runs from ride to leap when on_ground goes off, to air once the leap's 0.32
        // seconds are over, to land when on_ground is back, and to ride after another 0.34. For
        // air, sail stands before soar because a football_jump on a snowboard meets both
        // conditions.
        return rules
            .Go("ride", "leap", "!on_ground", 0.06f).Go("push", "leap", "!on_ground", 0.06f).Go("dribble", "leap", "!on_ground", 0.06f)
                .Go("grind", "leap", "!on_ground", 0.06f).Go("land", "leap", "!on_ground", 0.1f)
            .Go("leap", "ball", "is_rotating", 0.14f).Go("leap", "air", "", 0.25f, after: 1)
            .Go("air", "ball", "is_rotating", 0.14f).Go("soar", "ball", "is_rotating", 0.14f).Go("ball", "air", "!is_rotating", 0.2f)
            .Go("air", "sail", "football_jump & snowboard", 0.3f).Go("sail", "ball", "is_rotating", 0.14f).Go("sail", "air", "!football_jump", 0.3f)
            .Go("air", "soar", "football_jump", 0.3f).Go("soar", "air", "!football_jump", 0.3f)
            .Go("land", "grind", "grind", 0.1f).Go("land", "ride", "", 0.14f, after: 1)
            .Go("ride", "dribble", "football", 0.16f).Go("dribble", "ride", "!football", 0.16f)
            .Go("ride", "grind", "grind", 0.12f).Go("push", "grind", "grind", 0.12f).Go("grind", "ride", "!grind", 0.16f)
            .Go("ride", "push", "push", 0.16f).Go("push", "ride", "!push", 0.2f)

            // When the rider turns, his body follows a little later than his skis.
            .AddLayer().State("lean", "lean", (-50, Lean("behind", -16)), (0, Lean("upright", 0)), (50, Lean("ahead", 16)));

        // A still pose for the leaning layer. The head turns the same way as the torso, not
        // against it as in Body: 16 gives it 9.6 more, 25.6 in all.
        static Clip Lean(string name, float degrees) => new Clip(name, 1).Turn("torso", degrees).Turn("head", degrees * 0.6f);
    }
}
