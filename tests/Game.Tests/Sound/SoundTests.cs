/*
 * Plays SoundManager, its music layers and the sound components against the real Mixer, without a
 * device. The constructor builds a manager with one ducked group, and the tests then let time pass
 * with Frames and Seconds and look at mixer values, clips and sample positions. Clips are made in
 * code with a constant loudness, so sums in the mix can be foretold. Many checks wait 1.1 seconds,
 * just over the length of a fade.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SoundTests : GameTest
{
    const string World = "WorldVolume";

    readonly SoundManager m_sounds;
    readonly Sound m_title = MakeSound("title"), m_run = MakeSound("run"), m_win = MakeSound("win", 0.2f);

    static Sound MakeSound(string name, float seconds = 3, float loudness = 0)
    {
        // Two samples for each moment, left and right, so 3 seconds take 6 times the sample rate.
        var clip = new SoundClip(name, () => [.. Enumerable.Repeat(SoundClip.ToSample(loudness), (int)(seconds * Mixer.SampleRate) * 2)]);
        // Asks for the length so that the samples are made before a test plays them.
        _ = clip.SampleCount;
        return new Sound(name, clip);
    }

    public SoundTests()
    {
        Mixer.AddGroup("World", World);
        var layer = SceneObject.NewTemplate("layer");
        layer.Add<AudioSource>();
        var o = new SceneObject("SoundManager");
        // The object stays inactive until its fields are set, so the manager wakes with its layer,
        // groups and settings in place.
        o.SetActive(false);
        m_sounds = o.Add<SoundManager>();
        m_sounds.layerPrefab = layer.Add<MusicLayer>();
        m_sounds.duckGroupConfigs = [new() { duckGroup = DuckGroup.World, volumeParameter = World }];
        m_sounds.allAudioSourceSettings = [new AudioSourceSettings("ui") { soundGroup = SoundGroup.UI, use3DAttenuation = false }];
        o.SetActive(true);
        Frames(1);
    }

    /// <summary>
    /// The piece that is coming in or playing. A layer that is fading out gives null though it can
    /// still be heard.
    /// </summary>
    string? Music => m_sounds.GetCurrentMusicLayer() is { } layer && layer.IsFadingInOrPlaying() ? layer.GetClip()?.Name : null;

    [Fact]
    public void The_lowest_request_rules_a_group()
    {
        // Requests are kept by name and the smallest factor rules. 0.1 is -20 decibels and 0.5 is
        // -6.02, so the group rises to the second when "dead" goes back to 1.
        m_sounds.DuckChannel(DuckGroup.World, "pause", 0.5f);
        m_sounds.DuckChannel(DuckGroup.World, "dead", 0.1f);
        // Game time stands still, as in a pause, and the fades have to go on regardless.
        Time.Scale = 0;
        Seconds(1.1f);
        Assert.Equal(-20, Mixer.Get(World), 0.01f);
        m_sounds.DuckChannel(DuckGroup.World, "dead", 1);
        Seconds(1.1f);
        Assert.Equal(-6.02f, Mixer.Get(World), 0.01f);
        // Switching the effects off outweighs the request that is still in force, which rules
        // again afterwards.
        m_sounds.SFXEnabled = false;
        Seconds(1.1f);
        Assert.Equal(-80, Mixer.Get(World), 0.01f);

        // Back at once, so that the player hears the answer.
        m_sounds.enableSfxSound = MakeSound("answer", loudness: 0.1f);
        m_sounds.SFXEnabled = true;
        Assert.Equal(-6.02f, Mixer.Get(World), 0.01f);
        var heard = new float[960];
        Mixer.Mix(heard);
        Assert.True(heard.Max() > 0.05f);
    }

    [Fact]
    public void Music_flows_from_one_piece_to_the_next()
    {
        m_sounds.PlayMusic(m_title, false);
        Frames(2);
        Assert.Equal("title", Music);
        var layer = m_sounds.GetCurrentMusicLayer();
        // Asking for the piece that is playing keeps its layer, so it does not begin again.
        m_sounds.PlayMusic(m_title, false);
        Frames(2);
        Assert.Same(layer, m_sounds.GetCurrentMusicLayer());

        Seconds(1);
        // With true the new piece starts at the place the old one has reached, here a little over
        // one second, and not at its beginning.
        m_sounds.PlayMusic(m_run, true);
        Frames(2);
        Assert.Equal(("run", true), (Music, layer!.IsStopped()));
        Assert.InRange(layer.SamplePosition, Mixer.SampleRate, Mixer.SampleRate * 1.2f);

        // Both are heard now, so they have to be in step.
        Assert.Equal(layer.SamplePosition, m_sounds.GetCurrentMusicLayer()!.SamplePosition);
        Seconds(0.6f);
        // Once faded out, the old layer lets go of its clip.
        Assert.Null(layer.GetClip());
        m_sounds.StopMusic();
        Seconds(1.1f);
        Assert.Null(Music);
    }

    [Fact]
    public void Music_makes_way_for_a_sting_and_begins_anew()
    {
        m_sounds.PlayMusic(m_title, false);
        Seconds(1);
        m_sounds.PlaySting(m_win, false);
        Frames(2);
        Assert.True(m_sounds.IsPlayingSting() && Music is null);
        // Stopping another sound leaves the sting alone.
        m_sounds.StopSting(m_run);
        Assert.True(m_sounds.IsPlayingSting());
        Seconds(0.4f);
        Assert.Equal(("title", false), (Music, m_sounds.IsPlayingSting()));
        // It would be past one second if the music had gone on from where it was. Below half a
        // second it must have begun anew.
        Assert.True(m_sounds.GetCurrentMusicLayer()!.SamplePosition < Mixer.SampleRate / 2);
    }

    [Fact]
    public void A_sting_counts_from_when_it_is_asked_for_though_it_is_still_being_made()
    {
        var isMade = new ManualResetEventSlim();
        m_sounds.PlaySting(new Sound("slow", new SoundClip("slow", () =>
        {
            // Holds up the making of the samples until the test has looked.
            isMade.Wait();
            return new short[Mixer.SampleRate];
        })), false);
        Frames(3);
        // The answer is kept and checked after Set, so a failure does not leave the maker waiting
        // for ever.
        var isPlaying = m_sounds.IsPlayingSting();
        isMade.Set();
        Assert.True(isPlaying);
        Until(() => !m_sounds.IsPlayingSting());
    }

    [Fact]
    public void Switched_off_music_is_remembered()
    {
        m_sounds.PlayMusic(m_title, false);
        Frames(2);
        m_sounds.MusicEnabled = false;
        Seconds(1.1f);
        Assert.Null(Music);
        // Asked for while the music is off, this piece has to be the one that plays when it comes
        // back on.
        m_sounds.PlayMusic(m_run, false);
        m_sounds.MusicEnabled = true;
        Frames(3);
        Assert.Equal("run", Music);
        m_sounds.MusicEnabled = false;
        // The setting is stored the other way round: 1 stands for switched off.
        Assert.Equal(1, Preferences.GetInt("MusicDisabled"));
    }

    [Fact]
    public void A_fade_is_fast_at_first()
    {
        var layer = new SceneObject("layer").Add<MusicLayer>();
        layer.Preload(m_title.clip, true, 0.7f);
        // A start at 4 seconds in a clip of 3 wraps round to 1 second, and the skipped round does
        // not count as a play.
        layer.Play(1, Mixer.SampleRate * 4);
        Assert.Equal((0, Mixer.SampleRate), (layer.NumberOfPlays, layer.SamplePosition));
        Frames(6);
        // After six frames of a fade of one second more than a quarter of the 0.7 is reached.
        Assert.Equal(0.195f, layer.Object.Get<AudioSource>()!.volume, 0.01f);
        Seconds(1);
        Assert.Equal((0.7f, false), (layer.Object.Get<AudioSource>()!.volume, layer.IsFadingIn()));
        Seconds(2);
        // About 3.1 seconds from the start at 1 reach 4.1, so the end at 3 has been passed once.
        Assert.Equal(1, layer.NumberOfPlays);
    }

    [Fact]
    public void Menus_muffle_the_music_and_one_of_many_equal_sounds_is_enough()
    {
        // The last argument makes the change at once. Without it the cutoff glides, and after half
        // a second it is still on its way up.
        m_sounds.SetMusicLowpass("pause", true, true);
        Assert.Equal(2000, Mixer.Get("LowpassCutoff"));
        m_sounds.SetMusicLowpass("pause", false, false);
        Seconds(0.5f);
        Assert.InRange(Mixer.Get("LowpassCutoff"), 11000, 13000);
        // The first to ask in a frame gets the group, and the next frame frees it.
        Assert.True(m_sounds.ReserveFrameUniqueGroup("coin") && !m_sounds.ReserveFrameUniqueGroup("coin"));
        Frames(1);
        Assert.True(m_sounds.ReserveFrameUniqueGroup("coin"));
    }

    /// <summary>
    /// The fields are set on the template before it is copied, so the copy wakes with them and does
    /// not play by itself.
    /// </summary>
    SoundEffect MakeEffect(string group = "", bool loop = false)
    {
        var template = SceneObject.NewTemplate("effect").Add<SoundEffect>();
        (template.sound, template.playOnAwake, template.frameUniqueGroup, template.loop) = (m_title, false, group, loop);
        return template.Object.Copy().Get<SoundEffect>()!;
    }

    [Fact]
    public void Equal_sounds_of_one_frame_come_one_after_the_other()
    {
        SoundEffect first = MakeEffect("coin"), second = MakeEffect("coin"), other = MakeEffect("rock");
        first.PlaySound();
        second.PlaySound();
        other.PlaySound();
        // The second effect of the group is put off, not dropped, and one of another group does
        // not wait.
        Assert.Equal((true, false, true), (first.AudioSource!.IsPlaying, second.AudioSource!.IsPlaying, other.AudioSource!.IsPlaying));
        Frames(2);
        Assert.True(second.AudioSource.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_on_under_another_sound()
    {
        var effect = MakeEffect(loop: true);
        effect.PlaySound();
        effect.PlaySound(m_win);
        // The other sound is played on top, so the source keeps the clip of its loop.
        Assert.Equal((true, m_title.clip), (effect.AudioSource!.IsPlaying, effect.AudioSource.clip));
        m_sounds.StopAllSFX();
        Assert.False(effect.AudioSource.IsPlaying);
    }

    [Fact]
    public void A_door_bangs_under_one_voice_however_many_come_through()
    {
        var template = SceneObject.NewTemplate("door");
        template.Add<SoundEffect>().playOnAwake = false;
        var door = template.Add<DoorTrigger>();
        (door.openSound, door.randomSounds, door.randomSoundChance) = (Tone("bang", 0.1f), [Tone("who", 0.2f), Tone("is", 0.2f), Tone("there", 0.2f)], 1);
        door = template.Copy().Get<DoorTrigger>()!;
        for (var i = 0; i < 3; i++) door.OpenDoor();
        var stereo = new float[1024];
        for (var i = 0; i < 2; i++) Mixer.Mix(stereo);
        // One bang of 0.1 and one voice of 0.2 make 0.3. If all three openings were heard it would
        // be 0.9.
        Assert.Equal(0.3f, stereo[^1], 0.001f);

        static Sound Tone(string name, float value)
        {
            var clip = new SoundClip(name, () => [.. Enumerable.Repeat(SoundClip.ToSample(value), Mixer.SampleRate)]);
            _ = clip.SampleCount;
            return new Sound(name, clip);
        }
    }

    [Fact]
    public void Sounds_that_come_back_in_the_middle_of_a_slide_bring_its_hiss()
    {
        var body = new SceneObject("skis");
        var audio = body.Add<AudioSource>();
        var snow = new SurfaceEffectInstance();
        snow.Initialise(new SurfaceEffect { moveSound = m_run }, audio, body, body);
        // The slide begins in silence, so switching the effects on has to start the sound by
        // itself.
        m_sounds.SFXEnabled = false;
        snow.IsMovingOnSurface = true;
        m_sounds.SFXEnabled = true;
        Assert.True(audio.IsPlaying);
        snow.IsMovingOnSurface = false;
        Assert.False(audio.IsPlaying);
    }

    [Fact]
    public void The_jetpack_roars_while_it_lifts_and_fades_after()
    {
        var template = SceneObject.NewTemplate("jetpack").Add<JetpackSounds>();
        template.accelSound = m_title;
        var jetpack = template.Object.Copy().Get<JetpackSounds>()!;
        var audio = jetpack.Object.Get<AudioSource>()!;
        (float Lift, float Seconds, bool Playing, float Volume)[] steps =
        [
            (0.2f, 0.1f, false, 1), (1, 0.1f, true, 1), (0.2f, 0.1f, true, 1), (0, 0.2f, true, 0.5f), (1, 0.3f, true, 0), (0, 0.4f, false, 0),
        ];
        // A lift of 0.2 is too little to start the roar but enough to keep it going. At 0 the
        // volume halves within 0.2 seconds, and full lift during that fade does not bring it back.
        foreach (var (lift, seconds, playing, volume) in steps)
        {
            jetpack.ActorLiftInput = lift;
            Seconds(seconds);
            Assert.Equal(playing, audio.IsPlaying);
            Assert.Equal(volume, audio.volume, 0.06f);
        }
    }
}
