/*
 * Checks the plain value helpers: ranges, angles, intersections, modifiable values, lists, texts
 * and dates. Nothing here needs a scene or frames, so the class does not derive from GameTest. The
 * random helpers share the global Rng.State, and tests that care about the numbers drawn set it
 * first. Many cases sit on a boundary, such as equal bounds, shared end points or text cut inside
 * a character.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ValueTests
{
    [Fact]
    public void Ranges_give_clamp_and_measure_values()
    {
        var range = new FloatRange(1, 3);
        // 0.5 lies halfway, 1 + 0.5 * 2 = 2; inputs outside 0 to 1 are held at the bounds.
        Assert.Equal((2f, 1f, 3f), (range.GetValue(0.5f), range.GetValue(-1), range.GetValue(2)));
        // The way back: (2.5 - 1) / 2 = 0.75, also held between 0 and 1.
        Assert.Equal((0f, 1f, 0.75f), (range.GetNormalisedValue(0), range.GetNormalisedValue(4), range.GetNormalisedValue(2.5f)));
        Assert.True(range.IsInRange(1) && range.IsInRange(3) && !range.IsInRange(3.01f));
        // A range without width would divide 0 by 0; it gives 0 instead of NaN.
        Assert.Equal(0, new FloatRange(2, 2).GetNormalisedValue(2));

        var seen = new HashSet<int>();
        // With 200 draws from three numbers it is practically impossible to miss one, so a missing
        // 4 would mean that the upper bound is left out.
        for (var i = 0; i < 200; i++) seen.Add(new IntRange(2, 4).GetRandomValue());
        Assert.Equal([2, 3, 4], seen.Order());
        Assert.Equal(3, new IntRange(3, 3).GetRandomValue());
        Assert.Equal(0.5f, new IntRange(2, 4).GetNormalisedValue(3));

        // Reversed bounds come from designers; they must not end a run.
        _ = new IntRange(4, 2).GetRandomValue() + new FloatRange(4, 2).GetRandomValue() + new FloatRange(4, 2).GetNormalisedValue(3);
    }

    [Fact]
    public void A_seed_repeats_whole_points()
    {
        Rng.State = 7;
        var first = new Vector3Range(0, 0, 0, 1, 1, 1).GetRandomValue();
        Rng.State = 7;
        // The point takes one draw for each axis, in the order x, y, z. Another order would change
        // every result that depends on a seed.
        Assert.Equal((first.X, first.Y, first.Z), (Rng.Range(0f, 1f), Rng.Range(0f, 1f), Rng.Range(0f, 1f)));
    }

    /// <summary>
    /// Whole turns are taken off: 540 - 360 = 180 and -190 + 360 = 170. Both 180 and -180 stay as
    /// they are. 1e9 leaves 280 after 2777777 turns, which is -80. What is not a finite number
    /// gives 0.
    /// </summary>
    [Theory]
    [InlineData(540, 180), InlineData(-190, 170), InlineData(180, 180), InlineData(-180, -180), InlineData(1e9f, -80), InlineData(float.NaN, 0)]
    [InlineData(float.PositiveInfinity, 0)]
    public void Angles_wrap_for_every_input(float angle, float expected) => Assert.Equal(expected, GeometryUtils.NormaliseAngle180(angle), 0.01f);

    [Fact]
    public void Directions_and_rotations()
    {
        Assert.Equal(0, GeometryUtils.RotationFromUp(Vector2.UnitY), 0.001f);
        // Angles grow counterclockwise from straight up, so pointing right is -90.
        Assert.Equal(-90, GeometryUtils.RotationFromUp(Vector2.UnitX), 0.001f);
        // The direction has length 1, as 0.36 + 0.64 = 1, so the turned vector can be compared
        // with it directly.
        var up = Vector3.Transform(Vector3.UnitY, GeometryUtils.QuaternionFromUp(new Vector2(0.6f, 0.8f)));
        Assert.Equal(0, Vector3.Distance(new Vector3(0.6f, 0.8f, 0), up), 0.001f);

        // What heads along x is given as -x and stands upright.
        var rider = Vector3.Transform(Vector3.UnitX, GeometryUtils.QuaternionFromRight(-Vector2.UnitX));
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, rider), 0.001f);
        Assert.Equal(90, GeometryUtils.AngleAroundAxis(Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), 0.01f);
        // Swapping the two directions changes the sign, which a plain angle between vectors would
        // lose.
        Assert.Equal(-90, GeometryUtils.AngleAroundAxis(Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ), 0.01f);
    }

    [Fact]
    public void Segments_that_meet_at_an_end_cross()
    {
        var at = Vector3.Zero;
        Assert.True(GeometryUtils.LineLineIntersection2D(new(0, 0, 0), new(2, 0, 0), new(2, 0, 0), new(2, 5, 0), ref at));
        Assert.Equal(new Vector3(2, 0, 0), at);
        // Parallel lines have no single meeting point.
        Assert.False(GeometryUtils.LineLineIntersection2D(new(0, 0, 0), new(2, 0, 0), new(0, 1, 0), new(2, 1, 0), ref at));
        // The lines meet at x = 3, but the first segment ends at 2.
        Assert.False(GeometryUtils.LineLineIntersection2D(new(0, 0, 0), new(2, 0, 0), new(3, -1, 0), new(3, 1, 0), ref at));
    }

    [Fact]
    public void A_moving_circle_touches_points_and_the_front_of_lines()
    {
        var contact = default(GeometryUtils.ContactInfo);
        contact.Invalidate();
        Assert.False(contact.IsValid);
        Assert.True(GeometryUtils.CirclePointIntersection(Vector2.Zero, Vector2.UnitX, 10, 1, new(5, 0), ref contact));
        // The circle touches when its centre is one radius short of the point: 5 - 1 = 4. The
        // normal points back towards the circle.
        Assert.Equal((4f, new Vector2(-1, 0), true), (contact.distance, contact.normal, contact.isPoint));

        // A direction of length 1 but for rounding, straight at a point far away.
        var direction = Vector2.Normalize(new Vector2(0.3f, 0.7f));
        Assert.True(GeometryUtils.CirclePointIntersection(Vector2.Zero, direction, 1000, 0.5f, direction * 333.3f, ref contact));
        // A hit alone is not proof enough, since a NaN from a rounding error could still be in the
        // result.
        Assert.True(float.IsFinite(contact.distance) && float.IsFinite(contact.position.X));

        // Falling onto flat ground that runs to the right.
        Assert.True(GeometryUtils.CircleLineIntersection(new(5, 10, 0), -Vector3.UnitY, 20, 1, new(0, 0, 0), new(10, 0, 0), true, false, ref contact));
        // The centre falls from 10 and stops one radius above the ground, after 9.
        Assert.Equal(9, contact.distance, 0.001f);
        Assert.Equal(Vector2.UnitY, contact.normal);
        // Coming from below it meets the back of the line, which does not count.
        Assert.False(GeometryUtils.CircleLineIntersection(new(5, -10, 0), Vector3.UnitY, 20, 1, new(0, 0, 0), new(10, 0, 0), true, false, ref contact));
        // Moving along the line it can only hit the end point at 0. With the first flag off that
        // is ignored; with it on, below, the contact comes after 5 - 1 = 4.
        Assert.False(GeometryUtils.CircleLineIntersection(new(-5, 0, 0), Vector3.UnitX, 20, 1, new(0, 0, 0), new(10, 0, 0), false, false, ref contact));
        Assert.True(GeometryUtils.CircleLineIntersection(new(-5, 0, 0), Vector3.UnitX, 20, 1, new(0, 0, 0), new(10, 0, 0), true, false, ref contact));
        Assert.Equal(4, contact.distance, 0.001f);
    }

    [Fact]
    public void Modifiers_add_before_they_multiply_and_leave_no_trace()
    {
        ModifiableFloat speed = 10;
        ModifiableFloat.CallbackDelegate five = (ref float v) => v += 5, twice = (ref float v) => v *= 2;
        speed.multiplyCallback += twice;
        speed.addCallback += five;
        speed.addCallback += five;
        // (10 + 5 + 5) * 2 = 40, although the doubling was attached first.
        Assert.Equal(40, speed.Value);
        speed.addCallback -= five;
        Assert.Equal(30, speed.Value);
        speed.addCallback -= five;
        // One removal more than there were additions must do no harm.
        speed.addCallback -= five;
        speed.multiplyCallback -= twice;
        Assert.Equal(10, speed.Value);

        ModifiableBool canBurn = false;
        ModifiableBool.CallbackDelegate on = (ref bool v) => v = true, off = (ref bool v) => v = false;
        canBurn.callback += on;
        canBurn.callback += off;
        // The callbacks run in the order in which they were added, so the last one decides.
        Assert.False(canBurn);
        canBurn.callback -= off;
        Assert.True(canBurn);
    }

    [Fact]
    public void Lists_and_texts()
    {
        // Each element of the second list takes away one match, the first, so the later "a" stays.
        // A set difference would leave only "b".
        Assert.Equal(["b", "a"], ListUtils.Except(["a", "b", "a"], ["a"]));
        List<string> list = ["a"];
        // New elements are compared with each other too, not just with what the list held before.
        list.AddRangeUnique(["b", "b", "a"]);
        Assert.Equal(["a", "b"], list);
        // Two matches side by side show up a loop that skips the element after one it has removed.
        List<int> numbers = [1, 2, 2, 3];
        numbers.RemoveAllNoAlloc(n => n == 2);
        Assert.Equal([1, 3], numbers);
        Assert.True(ListUtils.MatchesAnyOrder([1, 2], [2, 1]) && !ListUtils.Matches([1, 2], [2, 1]));

        Rng.State = 1;
        ListUtils.Shuffle(new List<int> { 1, 2, 3 });
        var state = Rng.State;
        Rng.State = 1;
        // Shuffling three elements must draw exactly twice, from 3 and then from 2. Any other
        // number of draws would shift all random values that follow.
        _ = Rng.Range(0, 3) + Rng.Range(0, 2);
        Assert.Equal(Rng.State, state);

        Assert.Equal("Jörg !", StringUtils.StripUnicodeSurrogates("Jörg 😀!"));
        // The emoji takes two chars. A cut at 2 would split it, so it is dropped whole; at 3 it
        // just fits.
        Assert.Equal(("a", "a😀"), ("a😀!".Cut(2), "a😀!".Cut(3)));
        Assert.Equal(new string('a', 23), ForeignText.Name("\n" + new string('a', 23) + "😀"));
        var date = new Date();
        Assert.True(date.FromString("<2015-3-7>x</a>"));
        Assert.Equal("2015-3-7", date.ToString());
        // The date is read only from between angle brackets, so the bare text is refused.
        Assert.False(date.FromString("2015-3-7"));
        // The build is the part after the last dot, "0" if that is no number, and the whole text
        // if there is no dot.
        Assert.Equal(("15", "0", "7"), (AppInfo.GetBuild("2.3.15"), AppInfo.GetBuild("2.3.b"), AppInfo.GetBuild("7")));
    }
}
