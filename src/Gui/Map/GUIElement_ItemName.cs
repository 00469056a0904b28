/*
 * Stores an item and writes its icon and translated name to the widgets; subclasses change the
 * wording through TextFor.
 */
namespace Vornhale.Gui;

/// <summary>Shows an item's icon, and a text with its name.</summary>
public abstract class GUIElement_ItemName : GUIElement_Base
{
    public Sprite? icon;
    public Label? name;

    Item? m_item;

    public Item? item
    {
        get => m_item;
        set
        {
            m_item = value;
            // Null is stored too, but leaves the last icon and text in place.
            if (value is null) return;
            GUIUtils.SetSprite(icon, GameTools.GetLocationCircleIcon(value));
            if (name is not null) name.text = TextFor(GUIUtils.GetTermTranslation(value.DisplayName));
        }
    }

    protected virtual string TextFor(string itemName) => itemName;
}
