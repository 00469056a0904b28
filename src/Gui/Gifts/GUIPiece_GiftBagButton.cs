using System.Numerics;

namespace Vornhale.Gui;

using GiftType = GUIPiece_GiftBag.GiftType;

/// <summary>The row of parcels and offers beside the big button.</summary>
public sealed partial class GUIPiece_GiftBagButton : GUIPiece
{
    public GUITransition? transition;
    public Title_Button? buttonSrc;

    /// <summary>The gift list points at itself until somebody has opened it.</summary>
    public bool isShowHandIcon = true;

    public GUIScreen? ScreenUI { get; private set; }

    readonly Dictionary<GiftType, Title_Button> buttonList = [];

    public IReadOnlyDictionary<GiftType, Title_Button> ButtonList => buttonList;

    public void SetParenScreentUI<T>(T screen) where T : GUIScreen => ScreenUI = screen;

    public T? GetParentUI<T>() where T : GUIScreen => ScreenUI as T;

    public Title_Button? GetButton(GiftType type) => buttonList.GetValueOrDefault(type);

    /// <summary>With the big button, whose neighbour it is.</summary>
    public static void ShowFor(GUIScreen screen)
    {
        if (Get<GUIPiece_GiftBagButton>() is not { } row) return;
        row.SetParenScreentUI(screen);
        row.Show();
    }

    /// <summary>Where it stands in the way it shows nothing but videos.</summary>
    public static void ShowAdvideoButton(Vector3 showPos, Vector3 hidePos, GUIScreen screen) { }

    public static void HideAdvideoButton(Vector3 showPos, Vector3 hidePos) { }
}
