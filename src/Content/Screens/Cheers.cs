/*
 * Poses a figure's arms and head by the clock after each frame. The figure's own animator must be
 * off for this, so SitDown stops it once per figure, before the first pose.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Lets a figure cheer where it sits: it throws up its arms, again and again.</summary>
sealed class Cheers : Component
{
    SceneObject? m_figure, m_head, m_left, m_right;

    protected override void OnAfterFrame()
    {
        if (Object.Get<ModelRenderer>()?.Mesh is not { } mesh) return;
        // Another mesh object has other limbs, so they are looked up again.
        if (!ReferenceEquals(m_figure, mesh.Object)) SitDown(mesh.Object);

        // Two quick cheers, then a rest.
        var time = Time.RealNow % 2.6f;
        // The sine is zero at 0, 0.75 and 1.5 seconds and peaks at 0.375 and 1.125, so the rest
        // begins without a jerk.
        var joy = time < 1.5f ? MathF.Abs(MathF.Sin(time / 0.75f * MathF.PI)) : 0;
        if (m_left is not null) m_left.LocalEulerAngles = new Vector3(-40, 0, 128 + 40 * joy);
        if (m_right is not null) m_right.LocalEulerAngles = new Vector3(40, 0, 122 + 44 * joy);
        if (m_head is not null) m_head.LocalEulerAngles = new Vector3(0, 10, 6 + 14 * joy);
    }

    void SitDown(SceneObject figure)
    {
        m_figure = figure;
        if (figure.Get<Animator>() is { } animator) animator.Enabled = false;
        (m_head, m_left, m_right) = (figure.FindBelow("head"), figure.FindBelow("arm_l"), figure.FindBelow("arm_r"));
        foreach (var name in (ReadOnlySpan<string>)["elbow_l", "elbow_r"])
            if (figure.FindBelow(name) is { } elbow) elbow.LocalEulerAngles = new Vector3(0, 0, 4);
    }
}
