using System.Numerics;

namespace Vornhale.Gui;

public static class GUIModelExtension
{
    /// <summary>Makes a copy of the model as a child of a widget, and draws it in front of the widget.</summary>
    public static GUIModel? Instantiate(this GUIModel model, Widget modelNode)
    {
        if (GUIUtils.Instantiate(model, modelNode, isInFront: true, pooled: false) is not { } copy) return null;
        copy.Object.LocalScale = Vector3.One;
        copy.UpdateCameraDepth();
        return copy;
    }
}
