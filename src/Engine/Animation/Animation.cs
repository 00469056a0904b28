using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Plays named clips on the nodes below its object. Pose at a time, once or looping, blended over.</summary>
public sealed partial class ClipPlayer : Component
{
    public List<Clip> clips = [];
    public string? playOnEnable;

    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Name of the clip that plays or was posed last.</summary>
    public string? Current => throw new NotImplementedException();

    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the clip.</summary>
    public float Time { get; set; }

    /// <summary>0 to 1 through the clip.</summary>
    public float NormalisedTime { get; set; }

    public Clip? Find(string name) => throw new NotImplementedException();

    public void Play(string? name = null, float blend = 0) => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    /// <summary>Shows the clip at a time without playing it.</summary>
    public void Sample(string name, float time) => throw new NotImplementedException();
}

/// <summary>Floats, bools, whole numbers and triggers by name that decide which pose a figure takes. Unknown names are ignored and read 0 or false.</summary>
public sealed partial class Animator : Component
{
    /// <summary>States, conditions and blends; shared by all copies.</summary>
    public AnimatorRules? rules;

    public void SetFloat(string name, float value) => throw new NotImplementedException();

    public float GetFloat(string name) => throw new NotImplementedException();

    public void SetBool(string name, bool value) => throw new NotImplementedException();

    public bool GetBool(string name) => throw new NotImplementedException();

    public void SetInteger(string name, int value) => throw new NotImplementedException();

    public int GetInteger(string name) => throw new NotImplementedException();

    public void SetTrigger(string name) => throw new NotImplementedException();

    /// <summary>Name of the state that the base layer is in or blends to.</summary>
    public string CurrentState => throw new NotImplementedException();
}

/// <summary>Poses over time on named nodes.</summary>
public sealed partial class Clip(string name, float length, bool loops = false) : Asset(name)
{
    public float Length { get; } = length;

    public bool Loops { get; } = loops;
}

public sealed partial class AnimatorRules(string name) : Asset(name);

static class Animation
{
    /// <summary>Poses every playing figure; runs after the frame hooks and tweens, before the after-frame hooks.</summary>
    public static void Step() { }
}
