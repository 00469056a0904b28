using System.Numerics;

namespace Vornhale.Gui;

// Two of the round buttons show by turns what is worth a look.
public sealed partial class GUIScreen_Title
{
    public sealed class ItemCycler
    {
        public Sprite? iconSprite;
        public Vector3 showPos = new(0, 26, 0);
        public float initialDelay = 1.5f, cycleDuration = 3, transitionOffset = 40, transitionDuration = 0.3f;
        public EaseKind transitionEaseInType = EaseKind.QuartOut, transitionEaseOutType = EaseKind.QuintIn;
        public GUITransition? saleTransition, newTransition;
    }

    public delegate Item? ItemCyclerGetItemDelegate(Item? current);

    public ItemCycler locationItemCycler = new(), shopItemCycler = new();
    public float shopItemBoosterChance = 0.1f;

    void StartItemCyclers() { }
}
