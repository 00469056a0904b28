/*
 * Puts an Ocean over a made-up seabed and checks the heights it reports to those who ask: the
 * depth query of Terrain, a floating buoy, the Tsunami and the River. Each test first lays the
 * ground if depth matters, then calls Sea, which sets up the camera and runs two frames. Heights
 * are then read through Ocean.Instance, so the helpers work on whichever sea is current.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SeaTests : RideTest
{
    /// <summary>
    /// Makes one kind of wave for each distance given. The object is switched off before the
    /// component is added, so speed and wave list are in place when it becomes active.
    /// </summary>
    static Ocean Sea(float amplitude, params float[] requiredDistances)
    {
        Make<PhysicsManager>().groundLayerMask = LayerMask.All;
        var eye = new SceneObject("eye") { Position = new Vector3(0, 5, -100) };
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        var o = new SceneObject("sea");
        o.SetActive(false);
        var sea = o.Add<Ocean>();
        (sea.initialSpeed, sea.waveParamsList) = (3, Array.ConvertAll(requiredDistances, distance => Kind(amplitude, distance)));
        o.SetActive(true);
        Frames(2);
        return sea;
    }

    /// <summary>
    /// Least and greatest amplitude are the same, which leaves no spread in the height of the
    /// waves.
    /// </summary>
    static OceanWaveParams Kind(float amplitude, float requiredDistance)
    {
        var kind = SceneObject.NewTemplate("waves").Add<OceanWaveParams>();
        (kind.requiredDistance, kind.amplitudeMin, kind.amplitudeMax) = (requiredDistance, amplitude, amplitude);
        return kind;
    }

    static float HeightAt(float x)
    {
        Assert.True(Ocean.Instance!.GetHeight(x, out var height));
        return height;
    }

    /// <summary>
    /// Range takes a start and a count, so this samples -60 to 59. HeightAt asserts at each step,
    /// so a gap in the water fails the test too.
    /// </summary>
    static float Highest() => Enumerable.Range(-60, 120).Max(x => HeightAt(x));

    [Theory]
    [InlineData(-20, 6, 12)]
    [InlineData(-8, 4, 6)]
    [InlineData(4, 1.6f, 2)]
    public void Waves_are_as_high_as_the_seabed_lets_them_be(float seabed, float least, float most)
    {
        // The amplitude is 6 in all three cases and the seabed alone differs: at -20 the crests
        // reach 6 to 12, at 4, above the still level of 0, no more than 2.
        Ground(_ => seabed);
        Sea(6, 0);
        Assert.InRange(Highest(), least, most);
        Assert.InRange(Enumerable.Range(-60, 120).Min(x => HeightAt(x)), 0, 0.6f);
    }

    [Fact]
    public void A_line_down_to_the_seabed_tells_the_depth()
    {
        Ground(_ => -20);
        Sea(4, 0);
        var terrain = Make<Terrain>();
        // The ray starts at 30 and is 50 long, so it just reaches the seabed at -20. The depth is
        // measured from the moving surface, hence 20 plus the height there.
        for (var x = -40.5f; x < 40; x += 9)
            Assert.Equal(20 + HeightAt(x), terrain.CalculateWaterDepth(new Vector3(x, 30, 0), -Vector3.UnitY, 50, LayerMask.All), 0.01f);
        // A ray of 15 ends at height 15, far above the seabed, and finding no ground counts as
        // depth 0.
        Assert.Equal(0, terrain.CalculateWaterDepth(new Vector3(0, 30, 0), -Vector3.UnitY, 15, LayerMask.All));
        Assert.False(Ocean.Instance!.GetHeight(5000, out _));
    }

    [Fact]
    public void Where_no_wave_has_come_yet_the_sea_is_still()
    {
        Sea(1, 100000);
        Assert.Equal(0, Highest());
    }

    [Fact]
    public void Waves_and_buoys_go_on_when_the_world_is_shifted_along_the_course_alone()
    {
        var sea = Sea(1, 0);
        var buoy = new SceneObject("buoy") { Position = new Vector3(20, 0, 0) };
        buoy.Add<Buoy>();
        Seconds(1);
        var (before, floats) = (Enumerable.Range(-50, 100).Select(x => HeightAt(x)).ToArray(), buoy.Position);

        var camera = MainCamera.Instance!.Object;
        Recentre(Make<Location>(), new(10000, 400, 0));
        Assert.Equal(-10000, sea.Object.Position.X, 2f);
        // The same heights must be found 10000 further back, and the 400 of upward shift must not
        // show in them.
        Assert.Equal(before, Enumerable.Range(-50, 100).Select(x => HeightAt(x - 10000)));
        // The camera is brought along by hand before more frames run, so that it looks at the sea
        // in its new place.
        camera.Position = new Vector3(-10000, 5, -100);
        Frames(4);
        Assert.InRange(Vector3.Distance(buoy.Position, floats - new Vector3(10000, 0, 0)), 0, 0.6f);
        Assert.InRange(HeightAt(-9980), 0, 2);
    }

    [Fact]
    public void The_wave_catches_whoever_is_behind_its_front_and_below_its_crest()
    {
        Ground(x => x < 200 ? -20 : 12);
        Sea(1, 0);
        TestMission.Begin();
        var o = new SceneObject("wave");
        var wave = o.Add<Tsunami>();
        (wave.closeSpeed, wave.farSpeed) = (0, 0);
        // With speeds and increases at zero the wave stays where it is put, and the points below
        // are measured from a fixed front.
        wave.distanceModifiers = [new() { closeSpeedIncrease = 0, farSpeedIncrease = 0 }];
        Frames(2);
        bool Catches(float x, float y) => wave.Contains(o.Position + new Vector3(x, y, 0));
        // The first point lies 2 behind and under the crest at 10. The second is too near the
        // front, the third 0.1 too high.
        Assert.Equal([true, false, false], [Catches(-2, 9.9f), Catches(-1.9f, 0), Catches(-30, 10.1f)]);

        // The sea has risen behind it, and lies flat before it.
        Assert.Equal(10, HeightAt(-20), 0.01f);
        Assert.InRange(HeightAt(3), 0, 0.5f);

        // Over land it is drawn higher, but catches nobody up there.
        o.Position = new Vector3(230, 0, 0);
        Seconds(8);
        Assert.Equal(7, wave.CurrentHeightOffset, 0.1f);
        // The point at 12 is below 10 + 7, the height as drawn, so the offset must not count for
        // catching.
        Assert.False(Catches(-5, 12));
    }

    [Fact]
    public void A_river_is_asked_before_the_sea()
    {
        Sea(1, 0);
        var river = new SceneObject("river") { Position = new Vector3(0, 7, 0) };
        river.Add<River>();
        Frames(2);
        Assert.Equal(0, HeightAt(0));
        Assert.True(River.Instance!.GetHeight(0, out _));
        // Switching the river off is enough for waves to show in the heights again; nothing else
        // is rebuilt.
        river.SetActive(false);
        Assert.NotEqual(0, Highest());
    }
}
