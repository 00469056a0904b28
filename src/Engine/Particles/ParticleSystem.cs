using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Small things in large numbers: snow, sparks, smoke. Starts anew each time its object is switched on, and never destroys itself.</summary>
public sealed partial class ParticleSystem : Component
{
    /// <summary>Particles a second.</summary>
    public float rate = 10;

    /// <summary>Particles at once when it starts to play.</summary>
    public int burst;
    public int maxParticles = 100;

    /// <summary>Seconds of emission; 0 goes on for ever.</summary>
    public float duration;
    public bool playOnEnable = true;

    /// <summary>Off: live particles move along with the object.</summary>
    public bool worldSpace = true;

    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Whether new particles come; live ones stay either way.</summary>
    public bool Emission { get; set; } = true;

    public int Count => throw new NotImplementedException();

    public void Play(bool withChildren = true) => throw new NotImplementedException();

    /// <summary>Ends the emission; live particles live on.</summary>
    public void Stop(bool withChildren = true) => throw new NotImplementedException();

    public void Clear(bool withChildren = true) => throw new NotImplementedException();

    public void Emit(int count) => throw new NotImplementedException();

    internal static void StepAll() { }
}
