namespace Vornhale.Content;

/// <summary>All heads turn after his, unless they shall look at the viewer.</summary>
sealed class Admired : Component
{
    ModelLookTarget m_eyes = null!;

    protected override void OnCreated() => m_eyes = Object.Get<ModelLookTarget>()!;

    protected override void OnFrame() => m_eyes.Enabled = MainCamera.Instance is not { EnableModelLookAt: true };
}
