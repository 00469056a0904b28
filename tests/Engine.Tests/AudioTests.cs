/*
 * Checks the mixer by playing known samples through a source and reading the floats that come out.
 * Most tests set up the one source of the class, run a frame and mix a block, and many of them do
 * so through Hear, which returns the last stereo pair. Sounds move on with the blocks that are
 * mixed or, where nobody has mixed for a while, with the frames. Blocks are interleaved left and
 * right, so a block for some samples has twice as many floats.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class AudioTests : EngineTest
{
    /// <summary>
    /// Samples of one channel in a second; a stereo buffer for that time has twice as many values.
    /// </summary>
    const int Second = Mixer.SampleRate;

    readonly AudioSource m_source = new SceneObject("source").Add<AudioSource>();

    /// <summary>The same value for some seconds, ready to play.</summary>
    static SoundClip Tone(float value = 0.5f, float seconds = 1)
    {
        // Two equal values for each sample, left and right, while SampleCount counts the pairs.
        var clip = new SoundClip("tone", () => Enumerable.Repeat(SoundClip.ToSample(value), (int)(seconds * Second) * 2).ToArray());
        Assert.Equal((int)(seconds * Second), clip.SampleCount);
        return clip;
    }

    /// <summary>What is heard at the end of some samples, left and right.</summary>
    static (float Left, float Right) Hear(int samples = 64)
    {
        // Somebody listens: frames alone no longer move the sounds on.
        Mixer.Mix([]);
        Frames(1);
        var stereo = new float[samples * 2];
        Mixer.Mix(stereo);
        // Rounded to three digits, so that the tests can compare exactly in spite of 16-bit
        // samples and float sums.
        return (MathF.Round(stereo[^2], 3), MathF.Round(stereo[^1], 3));
    }

    [Fact]
    public void A_sound_plays_ends_and_can_loop()
    {
        m_source.clip = Tone(seconds: 0.1f);
        m_source.Play();
        Assert.Equal((0.5f, 0.5f), Hear());
        // The position counts pairs, not floats: the 64 samples just heard.
        Assert.Equal((true, 64), (m_source.IsPlaying, m_source.SamplePosition));
        // With the 64 from before this goes past the end of the clip, which is a tenth of a second
        // long.
        Hear(Second / 10);
        Frames(1);
        Assert.Equal((0f, false), (Hear().Left, m_source.IsPlaying));

        m_source.loop = true;
        m_source.SamplePosition = 1000;
        m_source.Play();
        Hear(Second / 10);
        // One whole length of the clip after position 1000 is position 1000 again.
        Assert.Equal((true, 1000), (m_source.IsPlaying, m_source.SamplePosition));
        m_source.pitch = 2;
        Hear(100);
        // At double pitch, 100 samples heard take 200 from the clip: 1000 + 200.
        Assert.Equal(1200, m_source.SamplePosition);
        m_source.Pause();
        Assert.Equal((0f, 1200), (Hear().Left, m_source.SamplePosition));
        m_source.Resume();
        m_source.Object.SetActive(false);
        Hear();
        Assert.Equal((0f, false), (Hear().Left, m_source.IsPlaying));

        // Nobody would ever end what begins now.
        m_source.Play();
        m_source.PlayOnce(m_source.clip);
        Assert.Equal((0f, false), (Hear().Left, m_source.IsPlaying));
    }

    [Fact]
    public void Sounds_once_lie_over_the_running_one()
    {
        m_source.clip = Tone(0.2f);
        m_source.Play();
        m_source.PlayOnce(Tone(0.2f, 0.01f));
        m_source.PlayOnce(Tone(0.2f, 0.01f), 0.5f);

        // Equal ones at once make room for each other.
        Assert.Equal(0.2f + 0.2f / MathF.Sqrt(2) + 0.1f / MathF.Sqrt(3), Hear().Left, 0.001f);
        // Outlasts both short tones of a hundredth of a second, so only the running one is left.
        Hear(Second / 100);
        Assert.Equal(0.2f, Hear().Left);
        m_source.mute = true;
        Hear();
        Assert.Equal(0, Hear().Left);
    }

    [Fact]
    public void Distance_and_side_count_only_for_sounds_with_a_place()
    {
        m_source.clip = Tone();
        m_source.Object.Position = new Vector3(60, 0, 0);
        m_source.Play();
        Assert.Equal(0.5f, Hear().Left);
        m_source.hasDistance = true;
        // The block before the check gives the change time to take effect; the same is done after
        // the other changes here.
        Hear();
        // A sound with a place is silent as long as there is no listener.
        Assert.Equal(0, Hear().Right);
        var ears = new SceneObject("ears").Add<AudioListener>();
        Hear();
        var (left, right) = Hear();
        // Half of the tone's 0.5 is left at 60 units on the near side; the far ear gets less, but
        // not nothing.
        Assert.Equal(0.25f, right);
        Assert.True(left < right && left > 0);
        // Turns the sides round, so the same two values must come out exchanged.
        ears.side = -1;
        Hear();
        Assert.Equal((right, left), Hear());
        ears.Enabled = false;
        Hear();
        Assert.Equal(0, Hear().Right);
    }

    [Fact]
    public void Groups_have_volumes_and_music_can_be_muffled()
    {
        Mixer.AddGroup(Mixer.MusicGroup, "MusicVolume");
        Mixer.Set("MusicVolume", -20);
        Mixer.Set("nonsense", 5);
        // An unknown name is ignored when set and reads as 0.
        Assert.Equal((-20f, 0f), (Mixer.Get("MusicVolume"), Mixer.Get("nonsense")));
        m_source.group = Mixer.MusicGroup;
        // The highest tone there is: up and down with each sample.
        m_source.clip = new SoundClip("hiss", () => Enumerable.Range(0, Second).Select(i => SoundClip.ToSample(i / 2 % 2 == 0 ? 1 : -1)).ToArray());
        // Read only for its effect: the length is known once the recipe has run, so the clip is
        // ready before it plays.
        _ = m_source.clip.SampleCount;
        m_source.Play();
        // -20 dB is a factor of 0.1, applied to a hiss of full strength.
        Assert.Equal(0.1f, Math.Abs(Hear().Left));
        Mixer.Set("LowpassCutoff", 2000);
        Hear(1000);
        Assert.True(Math.Abs(Hear().Left) < 0.02f);
        Mixer.Set("MusicVolume", -80);
        Hear(1000);
        // -80 dB is a factor of 0.0001 at most, which Hear rounds to 0.
        Assert.Equal(0, Hear(1000).Left);
    }

    [Fact]
    public void Many_loud_sounds_never_overload_the_output()
    {
        for (var i = 0; i < 40; i++) m_source.PlayOnce(Tone(0.9f));
        var stereo = new float[4096];
        Mixer.Mix(stereo);
        // Simply added, the tones would reach 36. The output must stay within 1, yet not become
        // quieter than a single one of them.
        Assert.InRange(stereo.Max(), 0.9f, 1f);
    }

    [Fact]
    public void Where_nobody_listens_sounds_end_all_the_same()
    {
        m_source.clip = Tone(seconds: 0.5f);
        m_source.Play();
        // 25 frames are 0.42 s of the half second; the 10 after them make 0.58 s and pass its end.
        Frames(25);
        Assert.True(m_source.IsPlaying);
        Frames(10);
        Assert.False(m_source.IsPlaying);

        // Nor do they wait for a device that is lost: all would be heard at once when it is back.
        Mixer.Mix([]);
        m_source.Play();
        Frames(20);
        // For these 20 frames the device is still believed to be there, so the frames leave the
        // position alone. Somewhere in the next 50 it counts as lost, and the sound runs out by
        // frames.
        Assert.Equal(0, m_source.SamplePosition);
        Frames(50);
        Assert.False(m_source.IsPlaying);
    }

    [Fact]
    public void A_broken_recipe_is_silent()
    {
        m_source.clip = new SoundClip("broken", () => throw new InvalidOperationException());
        Assert.Equal(0, m_source.clip.SampleCount);
        // A loop without samples has nowhere to go back to; mixing must come to an end all the
        // same.
        m_source.loop = true;
        m_source.Play();
        Assert.Equal(0, Hear().Left);
    }

    [Fact]
    public void A_position_before_the_beginning_is_the_beginning()
    {
        m_source.clip = Tone();
        m_source.SamplePosition = -500;
        m_source.Play();
        // Counted from 0 and not from -500, so 64 samples heard give position 64.
        Assert.Equal((0.5f, 64), (Hear().Left, m_source.SamplePosition));
        m_source.SamplePosition = -500;
        Assert.Equal(0.5f, Hear().Left);
    }

    [Fact]
    public void Whoever_joins_stops_or_goes_on_in_the_middle_of_a_sound_does_not_click()
    {
        Mixer.Mix([]);
        m_source.clip = Tone();
        m_source.loop = true;
        m_source.Play();
        // The tone has its full value here as everywhere, so without a fade the output would jump
        // from 0 to 0.5 at once.
        m_source.SamplePosition = 3000;
        Smooth();
        m_source.Pause();
        Smooth();
        m_source.Resume();
        Smooth();
        m_source.Stop();
        Smooth();

        void Smooth()
        {
            var stereo = new float[1024];
            Frames(1);
            Mixer.Mix(stereo);
            // The whole way between silence and 0.5, up or down, must be covered within this block
            // of 512 pairs.
            Assert.Equal(0.5f, Math.Abs(stereo[^2] - stereo[0]), 0.01f);
            // Compares neighbours on the left. With steps of 0.01 at most, a change of 0.5 is
            // spread over 50 samples or more.
            for (var i = 2; i < stereo.Length; i += 2) Assert.InRange(Math.Abs(stereo[i] - stereo[i - 2]), 0, 0.01f);
        }
    }

    [Fact]
    public void Caves_echo_and_elsewhere_nothing_is_paid_for_it()
    {
        Mixer.AddGroup(Mixer.WorldGroup, "WorldVolume");
        m_source.group = Mixer.WorldGroup;
        var stereo = new float[Second / 2];
        Assert.Equal(0, Ring());
        Mixer.Set("CaveReverbMixLevel", 0);
        Mixer.Set("CaveReverbDryLevel", -400);
        Assert.InRange(Ring(), 0.001f, 0.5f);

        // Left for good: the old echo does not come back with the next cave.
        Mixer.Set("CaveReverbMixLevel", -80);
        Mixer.Mix(stereo);
        Assert.Equal(0, Ring());
        Mixer.Set("CaveReverbMixLevel", 0);
        Mixer.Mix(stereo);
        // No new sound was played since the level went up again, so anything above rounding noise
        // would be the old echo.
        Assert.InRange(stereo.Max(), 0, 1e-6f);

        // What is left when the sound itself is over.
        float Ring()
        {
            m_source.PlayOnce(Tone(seconds: 0.02f));
            Frames(1);
            Mixer.Mix(stereo);
            // The tone fills the first Second / 25 floats; looking begins only at Second / 10, so
            // what is found there is echo.
            return stereo.AsSpan(Second / 10).ToArray().Max(Math.Abs);
        }
    }

    [Fact]
    public void Music_goes_round_and_rings_on_over_its_end()
    {
        // A note each quarter of a second, and one that is still heard in the next round.
        static Score Compose()
        {
            var pen = new Score.Pen(new Score(Second, 0));
            short[] loud = Enumerable.Repeat((short)short.MaxValue, Second / 2).ToArray();
            for (var i = 0; i < 4; i++) pen.Write(i * 0.25, 0.2f, 0.01f, i % 2 == 0 ? 0.1f : 0.2f, 0, loud);
            // Begins at 0.9 and still sounds at 1.1, which is 0.1 in the next round.
            pen.Write(0.9, 0.3f, 0.01f, 0.4f, 0, loud);
            return pen.Finish();
        }

        m_source.clip = SoundClip.Compose("music", Compose);
        // The note that goes over the end does not make the clip longer.
        Assert.Equal(Second, m_source.clip.SampleCount);
        m_source.loop = true;
        m_source.Play();
        Assert.Equal([0.1f, 0.2f, 0.1f, 0.2f], Listen());
        // Only the first quarter differs from the first round: 0.1 of its own note and 0.4 of the
        // one that rings over.
        Assert.Equal([0.5f, 0.2f, 0.1f, 0.2f], Listen());

        // One round, each quarter heard a tenth of a second after it began. Blocks that do not divide the round cross its end.
        float[] Listen()
        {
            Frames(1);
            var round = new List<float>();
            while (round.Count < Second * 2)
            {
                // The last block is cut so that a call ends exactly with the round and the next
                // one starts at its beginning.
                var block = new float[Math.Min(1400, Second * 2 - round.Count)];
                Mixer.Mix(block);
                round.AddRange(block);
            }
            // Times two, because the buffer is interleaved: this picks the left value of the pair.
            return [.. Enumerable.Range(0, 4).Select(i => MathF.Round(round[(int)((i * 0.25 + 0.1) * Second) * 2], 3))];
        }
    }
}
