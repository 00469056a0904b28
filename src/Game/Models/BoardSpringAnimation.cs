using System.Numerics;

namespace Vornhale.Game;

/// <summary>Springs below a board that shoot out at a jump.</summary>
public sealed class BoardSpringAnimation : Component
{
    public SceneObject[] springNodes = [];
    public Vector3 punchBaseScale = Vector3.One, punchExtendedScale = new(1, 1, 4);
    public float punchScaleDuration = 0.5f;
    public Vector3 retractScale = new(1, 1, 0);
    public float retractDelay = 0.5f, retractDuration = 1;
    public string jumpModelEvent = "jump", shopModelEvent = "shop";
    public AudioSourceSettings? audioSourceSettings;
    public Sound[] jumpSounds = [];
    public FloatRange jumpSoundVolume = new(0.7f, 1);

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent) { }
}
