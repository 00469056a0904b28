/*
 * Listens to the sounds of the game by mixing them into arrays of samples and measuring those. One
 * test plays each clip alone through Play and looks at its peak, its balance and the seam of its
 * loop; others run real rides and check when a landing is heard and which sounds carry too far.
 * The mixer is shared, so Play clears up after each clip.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class ContentSoundTests : GameTest
{
    /// <summary>What a clip gives when it plays alone from its beginning; loops are heard over their end.</summary>
    static float[] Play(SoundClip clip)
    {
        var source = new SceneObject(clip.Name).Add<AudioSource>();
        // Two values for each sample, left and right in turn, and a tenth of a second beyond the
        // end so that the seam is included. At a rate of 48,000, a clip of one second gives
        // (48,000 + 4,800) * 2 = 105,600 values.
        var samples = new float[(clip.SampleCount + Mixer.SampleRate / 10) * 2];
        Mixer.Mix([]);
        source.clip = clip;
        source.loop = true;
        source.Play();
        Frames(1);
        Mixer.Mix(samples.AsSpan(0, 960));
        Mixer.Mix(samples.AsSpan(960));
        source.Object.DestroyNow();
        // Mixed and thrown away after the source is gone, so that nothing of this clip runs into
        // the samples of the next.
        Mixer.Mix(new float[960]);
        Frames(1);
        return samples;
    }

    /// <summary>Voices make their lines themselves.</summary>
    static IEnumerable<SoundClip?> Spoken() =>
        from figure in AssetStore.LoadAll<SceneObject>("Figures/")
            .Concat(AssetStore.LoadAll<Item>("Items/costume/").SelectMany(item => item.bundles[0].makeIndex!().modelMeshes).Select(piece => piece.mesh!.Object))
        from voice in figure.GetAllBelow<VOSource>(includeInactive: true)
        from moment in Enum.GetValues<VOEvent>()
        from sound in voice.voEvents.GetVOEventData(moment)!.sounds
        select sound.clip;

    [Fact]
    public void Every_sound_can_be_heard_and_neither_clips_nor_clicks()
    {
        var clips = AssetStore.Paths.Select(path => AssetStore.Load<Sound>(path)?.clip ?? AssetStore.Load<SoundClip>(path))
            .Concat(AssetStore.LoadAll<Sound>("Sounds/").SelectMany(sound => sound.others))
            .Concat(Spoken()).Concat(AssetStore.Load<CoinChime>("Managers/SoundManager")!.sounds.Select(sound => sound!.clip))
            .Concat(AssetStore.Load<FXWaterEffects>("Effects/water")!.skimScale.Select(sound => sound.clip));
        var faults = new List<string>();
        // Paths without a sound give null, which OfType drops, and a clip found in several places
        // is played once.
        foreach (var clip in clips.OfType<SoundClip>().Distinct())
        {
            var samples = Play(clip);
            var (peak, sum, jump) = (0f, 0.0, 0f);
            for (var i = 0; i < samples.Length; i++)
            {
                peak = Math.Max(peak, Math.Abs(samples[i]));
                sum += samples[i];
            }

            // Where it joins itself it may not move faster than it does anywhere else.
            var seam = clip.SampleCount * 2;
            var fastest = 0f;
            for (var i = 2; i < samples.Length; i++)
            {
                // Two back is the sample before in the same channel; the value next to it belongs
                // to the other ear.
                var step = Math.Abs(samples[i] - samples[i - 2]);
                if (i >= seam && i < seam + 2) jump = Math.Max(jump, step);
                else fastest = Math.Max(fastest, step);
            }
            // Put as the denial of a good range, so that a value that is not a number counts as a
            // fault as well.
            if (!(peak is > 0.02f and < 0.9f)) faults.Add($"{clip.Name} peaks at {peak}");
            if (!(Math.Abs(sum / samples.Length) < 0.01)) faults.Add($"{clip.Name} leans to one side");
            if (jump > fastest) faults.Add($"{clip.Name} clicks where it begins anew");
        }
        // Faults are gathered first, so that one run names all of them.
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Theory]
    [InlineData("FrostPeaks")]
    [InlineData("NorthPole")]
    public void The_first_landing_is_heard_when_his_skis_touch_the_ground(string place)
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/Main_" + place)!.Copy();
        for (var i = 0; i < 600 && Player.Instance is not { Actor.OnGround: true }; i++) Frames(1);
        var figure = Player.Instance!.model!.Object;
        var landed = figure.LocalPosition;
        Seconds(0.5f);
        // The figure may hardly move against its rider in the half second after he first touches
        // the ground. If it were still coming down, the landing would be heard too early.
        Assert.InRange(Vector3.Distance(landed, figure.LocalPosition), 0, 5);
    }

    /// <summary>What sounds the same everywhere is the rider's own, or as wide as the sky: all else would be beside his ear from any distance.</summary>
    [Theory]
    [InlineData("StormCanyon")]
    [InlineData("FossilValley")]
    [InlineData("BeastMountain")]
    [InlineData("NorthPole")]
    public void What_is_far_away_does_not_sound_near(string place)
    {
        const float far = 100;
        string[] everywhere = ["wind", "far_rumble", "ice_groan", "train_whistle"];
        OpenRide("Main_" + place);
        var heard = new HashSet<string>();
        for (var i = 0; i < 240; i++)
        {
            // Near enough to find something to break, and never there.
            if (Player.Instance is { } rider) Threat.Instance?.PlaceBehind(rider, far);
            Seconds(0.25f);
            foreach (var source in All<AudioSource>(includeInactive: false))
                if (source is { IsPlaying: true, hasDistance: false, clip.Name: var name }
                    && MathF.Abs(source.Object.Position.X - AudioListener.Current!.Object.Position.X) > far) heard.Add(name);
        }
        // Sounds that may be heard everywhere are gathered too and taken out here.
        Assert.Empty(heard.Except(everywhere));
    }

    /// <summary>An echo adds up as long as its sound goes on.</summary>
    [Fact]
    public void A_hunter_is_hardly_louder_in_a_cave()
    {
        Mixer.AddGroup(Mixer.WorldGroup, "WorldVolume");
        var source = new SceneObject("hunter").Add<AudioSource>();
        (source.clip, source.loop, source.group) = (AssetStore.Load<Sound>("Sounds/avalanche")!.clip, true, Mixer.WorldGroup);
        // Room for one whole round of the loop, so both measurements cover the same sound wherever
        // it stands when they begin.
        var round = new float[source.clip!.SampleCount * 2];
        source.Play();
        var outside = Loudness();
        Mixer.Set("CaveReverbMixLevel", 0);
        // If it measures 0.10 outside, anything from 0.10 to 0.13 will do in the cave.
        Assert.InRange(Loudness() / outside, 1, 1.3);

        // The root of the mean square, so that swings up and down do not cancel out: 0.3 and -0.4
        // give about 0.35.
        double Loudness()
        {
            Frames(1);
            Mixer.Mix(round);
            return Math.Sqrt(round.Average(value => (double)value * value));
        }
    }
}
