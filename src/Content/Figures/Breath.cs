using System.Numerics;

namespace Vornhale.Content;

/// <summary>Breath from an animal's nostrils: a little cloud now and then, and a snort with each leap.</summary>
static class Breath
{
    static readonly ModelMesh.ModelEvent s_breath = new() { name = "breath" };

    /// <summary>Sent to the figure when the body leaps.</summary>
    public static readonly ModelMesh.ModelEvent Snort = new() { name = "snort" };

    /// <param name="nose">Position of the nostrils, relative to the joint of the head.</param>
    /// <param name="pause">Seconds from one breath to the next; 0 if only its snorts can be seen.</param>
    public static SceneObject Breathes(this SceneObject figure, Vector3 nose, float pause = 0)
    {
        var nostrils = figure.FindBelow("head")!.Node("nostrils", nose)
            .With<ModelEffectSpawner>(puff => (puff.eventName, puff.effectPrefab) = (s_breath.name, AssetStore.Load<SceneObject>("Effects/breath")))
            .With<ModelEffectSpawner>(puff => (puff.eventName, puff.effectPrefab) = (Snort.name, AssetStore.Load<SceneObject>("Effects/snort")));
        return figure.With<Lungs>(lungs => (lungs.nostrils, lungs.pause) = (nostrils, pause));
    }

    sealed class Lungs : Component
    {
        public SceneObject? nostrils;
        public float pause;

        float m_seconds;

        protected override void OnFrame()
        {
            m_seconds += Time.Delta;
            if (pause <= 0 || m_seconds < pause) return;
            m_seconds = 0;
            nostrils?.Send(nameof(OnModelEvent), s_breath);
        }

        public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
        {
            if (modelEvent.name == Snort.name) nostrils?.Send(nameof(OnModelEvent), modelEvent);
        }
    }

    /// <summary>A cloud of breath that hangs in the air for a moment after the animal has moved on.</summary>
    static SceneObject Cloud(string name, int count, float size, float speed) => Make.Template(name).With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = SnowEffects.Loose;
        p.rate = 0; p.burst = p.maxParticles = count; p.duration = 0.1f; p.lifetime = (0.35f, 0.75f);
        p.size = (size * 0.5f, size); p.scale = (0.3f, 1, 0);
        p.direction = new Vector3(1, 0.1f, -0.2f); p.spread = 16; p.speed = (speed * 0.7f, speed); p.drag = 1.4f; p.gravity = -3;
        (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.SnowShade); p.box = new Vector3(0.2f);
    });

    [Asset("Effects/breath")]
    static SceneObject Small() => Cloud("breath", 6, 0.5f, 9);

    [Asset("Effects/snort")]
    static SceneObject Large() => Cloud("snort", 14, 0.8f, 16);
}
