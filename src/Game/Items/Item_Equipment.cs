namespace Vornhale.Game;

/// <summary>What the rider stands on.</summary>
public sealed class Item_Equipment : Item
{
    static Item_Equipment? s_instance;

    public string playerReferenceName = "";

    /// <summary>The switch of a figure that shows this equipment.</summary>
    public string modelBooleanName = "";

    /// <summary>Switches the figure to this equipment. One stands on a football as on a board.</summary>
    public void TellFigure(ModelRenderer figure)
    {
        figure.SetBool(modelBooleanName, true);
        if (modelBooleanName == "football") figure.SetBool("snowboard", true);
    }

    public static Item_Equipment? Instance => s_instance.OrNull();

    protected override void OnEnabled() => s_instance = this;

    protected override void OnDisabled() => s_instance = null;
}
