namespace Vornhale.Game;

/// <summary>Somebody asleep, who stirs when anything passes and is gone once the run begins.</summary>
public sealed class SleepingTrigger : Component
{
    public ModelRenderer? model;
    public string stirAnimationBool = "sleep_stir";
    public float stirDelay = 0.15f, stirDuration = 0.25f;

    /// <summary>Breath and snoring.</summary>
    public List<ParticleSystem> particles = [];
    public List<SoundEffect> sounds = [];
}
