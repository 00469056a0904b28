namespace Vornhale.Game;

/// <summary>Leans the rider as his board turns. The animator's value "lean" is how many degrees he lags behind.</summary>
public sealed class BoardParamAnimator : Component
{
    public ModelRenderer? model;
    public float angleFilter = 5;

    float m_lastAngle;

    protected override void OnEnabled() => m_lastAngle = Object.EulerAngles.Z;

    protected override void OnFrame()
    {
        var angle = Object.EulerAngles.Z;
        m_lastAngle = GeometryUtils.LerpAngle(m_lastAngle, angle, angleFilter * Time.Delta);
        model.OrNull()?.SetFloat("lean", GeometryUtils.NormaliseAngle180(m_lastAngle - angle));
    }
}
