using System.Numerics;

namespace Vornhale.Content;

/// <summary>Lets the rider put his feet up in vehicles that have a joint "footrest". On everything else he sits astride.</summary>
sealed class Footrest : Component
{
    public LimbSolver[] legs = [];

    /// <summary>His boots, the one on the viewer's side first.</summary>
    public SceneObject[] boots = [];

    Vector3[] m_astride = [];
    SceneObject? m_rest;

    protected override void OnCreated() => m_astride = Array.ConvertAll(boots, boot => boot.LocalPosition);

    // Checked in each frame, as the rider is enabled before he is seated, and his vehicle may be replaced under him.
    protected override void OnFrame()
    {
        var rest = Object.Parent?.GetAbove<ModelMesh>()?.FindNode("footrest", allowNullReturn: true);
        if (ReferenceEquals(rest, m_rest)) return;
        m_rest = rest;
        for (var i = 0; i < boots.Length; i++)
        {
            boots[i].LocalPosition = m_astride[i];
            if (rest is not null) boots[i].Position = rest.TransformPoint(new Vector3(0, 0, i == 0 ? -0.25f : 0.25f));
            boots[i].LocalEulerAngles = new Vector3(0, 0, rest is null ? 0 : 58);
            legs[i].bendTowards = rest is null ? Vector3.UnitX : Vector3.UnitY;
        }
    }
}
