/*
 * Tests which spoken line a voice source keeps or drops, and whom a voice trigger reports. Speaker
 * gives the source one silent clip per moment, so the name of the current line shows which moment
 * won. Frames and Seconds let time pass, and the assertions read what is left afterwards.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class VoiceTests : RideTest
{
    static Sound Line(string name)
    {
        // At SampleRate * 4 samples the clip far outlasts the twelve frames of the test's loop, so
        // a line gives way there by being cut off, not by running out.
        var clip = new SoundClip(name, () => new short[Mixer.SampleRate * 4]);
        clip.Prepare().Wait();
        return new Sound(name, clip);
    }

    static VOSource Speaker(SceneObject o)
    {
        var voice = o.Add<VOSource>();
        voice.defaultAudioSourceSettings = new AudioSourceSettings("voice") { use3DAttenuation = false };
        (voice.voEvents.jump.sounds, voice.voEvents.land.sounds) = ([Line("jump")], [Line("land")]);
        (voice.voEvents.badLand.sounds, voice.voEvents.tumbleTap.sounds) = ([Line("bad")], [Line("tap")]);
        return voice;
    }

    [Fact]
    public void Only_what_matters_cuts_off_a_line()
    {
        var o = new SceneObject("beast");
        o.SetActive(false);
        var voice = Speaker(o);
        o.SetActive(true);
        var heard = new List<string>();
        // Jump starts, Land leaves it running, BadLand cuts in, and then TumbleTap, a second Land
        // and the undefined value 99 change nothing.
        foreach (var moment in new[] { VOEvent.Jump, VOEvent.Land, VOEvent.BadLand, VOEvent.TumbleTap, VOEvent.Land, (VOEvent)99 })
        {
            voice.HandleVOEvent(moment);
            Frames(2);
            heard.Add(voice.Line!.Name);
        }
        Assert.Equal(["jump", "jump", "bad", "bad", "bad", "bad"], heard);
        Seconds(5);
        Assert.Null(voice.Line);
    }

    [Fact]
    public void Who_passes_calls_out_but_not_the_player()
    {
        Ground(_ => 0);
        var mouth = new SceneObject("echo") { Position = new Vector3(20, 0, 0) };
        mouth.SetActive(false);
        var circle = mouth.Add<CircleCollider>();
        (circle.radius, circle.isTrigger) = (4, true);
        var trigger = mouth.Add<VOTrigger>();
        var callers = new List<string>();
        trigger.Triggered += actor => callers.Add(actor.Object.Name);
        mouth.SetActive(true);

        Spawn(Skier()).Actor!.Velocity = new Vector2(30, 0);
        var beast = SceneObject.NewTemplate("beast");
        beast.Add<CircleCollider>().radius = 0.75f;
        beast.Add<Body>();
        beast.Add<Actor>().basePhysics.initialVelocity = new Vector2(30, 0);
        // The trigger spans x = 16 to 24; from 5, at 30 units a second, 1.5 seconds take the beast
        // to about 50, right through it.
        Pool.Spawn(beast, new Vector3(5, 1, 0), Quaternion.Identity);
        Seconds(1.5f);
        Assert.Equal(["beast"], callers);
    }
}
