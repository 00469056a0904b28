namespace Vornhale.Game;

/// <summary>Hangs its object on a node of a figure, such as a board under the feet.</summary>
public sealed class ModelExternalNode : Component
{
    public ModelRenderer? model;
    public string nodeName = "";
    public bool warnIfNotFound = true;
    public bool overrideScale;
    public bool rotationNeedFix;

    public bool IsAttached => false;

    public void AttachToModel() { }

    public void AttachToModel(string modelBooleanName) { }
}
