/*
 * Holds the set-up of an AudioSource as an asset and copies it onto sources. CreateSource adds a
 * new source to the owner and runs ApplySettings on it; later changes to the asset reach a source
 * only when ApplySettings runs on it again.
 */
namespace Vornhale.Game;

/// <summary>How a source of sound is set up.</summary>
public sealed class AudioSourceSettings(string name) : Asset(name)
{
    /// <summary>Name of the group in the mixer.</summary>
    public string audioMixerGroup = "";
    public AudioRolloff rolloffMode;
    public float minDistance = 20;
    public float maxDistance = 100;
    public bool use3DAttenuation = true;
    public bool bypassEffects;
    public bool bypassListenerEffects;
    public bool bypassReverbZones;
    /// <summary>
    /// Limited to 0 to 1 when applied, so 1.5 gives an echo of 1; bypassReverbZones gives 0
    /// instead.
    /// </summary>
    public float reverbZoneMix = 1;
    public float audioSourceVolume = 1;
    public SoundGroup soundGroup;

    public void ApplySettings(AudioSource audio)
    {
        audio.playOnEnable = false;
        audio.loop = false;
        audio.group = audioMixerGroup;
        audio.hasDistance = use3DAttenuation;
        (audio.rolloff, audio.nearDistance, audio.farDistance) = (rolloffMode, minDistance, maxDistance);
        (audio.isPlain, audio.echo) = (bypassEffects || bypassListenerEffects, bypassReverbZones ? 0 : MathUtils.Clamp01(reverbZoneMix));
        audio.volume = audioSourceVolume;
    }

    public AudioSource CreateSource(SceneObject owner)
    {
        var source = owner.Add<AudioSource>();
        ApplySettings(source);
        return source;
    }
}
