using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The boosters that can be used during a run.</summary>
public sealed class GUIPiece_GameProp : GUIPiece
{
    /// <summary>Seconds of each leg of an icon's wobble.</summary>
    public float duration = 0.08f;

    /// <summary>Where the bar stands while a goal shows its progress, and otherwise.</summary>
    public Vector3 ShowPos, ShowUpPos;
    public GUIElementList? boosterList;
    public GUITransition? transition;

    /// <summary>The player is paused or caught.</summary>
    public bool ShouldCycle => false;

    public bool AutoGameStarted => false;

    public void Refresh() { }

    /// <summary>This one was chosen.</summary>
    public void UseTarget(Item_Booster booster) { }

    public void ReSetTargetUesd() { }

    public void UseBooster(Item_Booster booster) { }
}
