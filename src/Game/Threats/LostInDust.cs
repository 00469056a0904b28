namespace Vornhale.Game;

/// <summary>Whoever stands in the storm turns dark and sinks back into it.</summary>
public sealed class LostInDust : Component
{
    public ModelRenderer? figure;

    /// <summary>Over his own colours, and how soon.</summary>
    public Colour shade = Colour.White;
    public float darkenDuration = 0.5f;

    /// <summary>From before the storm into it.</summary>
    public float nearDepth = -8, farDepth = -2, duration = 7;

    readonly List<Renderer> m_renderers = [];
    float m_time;

    protected override void OnEnabled()
    {
        m_time = 0;
        Sink();
    }

    protected override void OnFrame()
    {
        m_time += Time.Delta;
        Sink();
    }

    void Sink()
    {
        if (figure?.Mesh is not { } mesh) return;
        figure.Object.LocalPosition = figure.Object.LocalPosition with { Z = MathUtils.Lerp(nearDepth, farDepth, m_time / duration) };

        // Asked each time: scarf and skis come when they are ready.
        m_renderers.Clear();
        mesh.Object.GetAllBelow(m_renderers, includeInactive: true);
        var tint = Colour.Lerp(Colour.White, shade, MathUtils.Ratio(m_time, darkenDuration));
        foreach (var renderer in m_renderers) renderer.tint = tint;
    }
}
