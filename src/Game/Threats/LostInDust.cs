namespace Vornhale.Game;

/// <summary>Makes a rider in the storm turn dark and sink back into it.</summary>
public sealed class LostInDust : Component
{
    public ModelRenderer? figure;

    /// <summary>Colour that is laid over his own, and the seconds that this takes.</summary>
    public Colour shade = Colour.White;
    public float darkenDuration = 0.5f;

    /// <summary>Depth in front of the storm and depth inside it, and the seconds from one to the other.</summary>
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

        // Searched each time, as scarf and skis only appear when they are ready.
        m_renderers.Clear();
        mesh.Object.GetAllBelow(m_renderers, includeInactive: true);
        var tint = Colour.Lerp(Colour.White, shade, MathUtils.Ratio(m_time, darkenDuration));
        foreach (var renderer in m_renderers) renderer.tint = tint;
    }
}
