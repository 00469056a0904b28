using System.Numerics;

namespace Vornhale.Gui;

public static class GUIModelExtension
{
    /// <summary>A copy under a widget, drawn before it.</summary>
    public static GUIModel? Instantiate(this GUIModel model, Widget modelNode)
    {
        if (GUIUtils.Instantiate(model, modelNode, isInFront: true, pooled: false) is not { } copy) return null;
        copy.Object.LocalScale = Vector3.One;
        copy.UpdateCameraDepth();
        return copy;
    }
}
