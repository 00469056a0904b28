namespace Vornhale.Game;

/// <summary>What the rider stands on.</summary>
public sealed class Item_Equipment : Item
{
    static Item_Equipment? s_instance;

    public string playerReferenceName = "";

    /// <summary>The kind of equipment: "ski", "snowboard" or "football". The figure's animator has a switch with the same name.</summary>
    public string modelBooleanName = "";

    /// <summary>Turns on the figure's switch for this equipment. A football also turns on the one for a board.</summary>
    public void TellFigure(ModelRenderer figure)
    {
        figure.SetBool(modelBooleanName, true);
        if (modelBooleanName == "football") figure.SetBool("snowboard", true);
    }

    public static Item_Equipment? Instance => s_instance.OrNull();

    protected override void OnEnabled() => s_instance = this;

    protected override void OnDisabled() => s_instance = null;
}
