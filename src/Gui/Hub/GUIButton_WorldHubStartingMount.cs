namespace Vornhale.Gui;

/// <summary>The signpost with the mount on which the next run begins.</summary>
public sealed class GUIButton_WorldHubStartingMount : GUIButton
{
    public ModelRenderer? signModel;
    public float punchDuration = 0.5f, punchScale = 1.25f;

    public void UpdateSign() { }
}
