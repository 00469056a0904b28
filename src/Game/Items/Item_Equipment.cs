namespace Vornhale.Game;

/// <summary>What the rider stands on.</summary>
public sealed class Item_Equipment : Item
{
    static Item_Equipment? s_instance;

    public string playerReferenceName = "";

    /// <summary>Name of the figure's switch that shows this equipment.</summary>
    public string modelBooleanName = "";

    /// <summary>Makes the figure show this equipment. On a football, the rider stands as he does on a board.</summary>
    public void TellFigure(ModelRenderer figure)
    {
        figure.SetBool(modelBooleanName, true);
        if (modelBooleanName == "football") figure.SetBool("snowboard", true);
    }

    public static Item_Equipment? Instance => s_instance.OrNull();

    protected override void OnEnabled() => s_instance = this;

    protected override void OnDisabled() => s_instance = null;
}
