/*
 * Provides a lazily created shared instance whose row methods leave the list as it is: the
 * creators return null or 0, the moves have no effect, and both waits finish on their first step
 * without yielding.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Hangs the goals of an item below its row in a list.</summary>
public sealed class ElementListController
{
    public enum CategoryTab
    {
        NONE, MISSION_MAIN_FROSTPEAKS, MISSION_MAIN_FOSSILVALLEY, MISSION_MAIN_STORMCANYON, MISSION_MAIN_BEASTMOUNTAIN, MISSION_MAIN_NORTHPOLE,
        COSTUME, EQUIPMENT, VEHICLE,
    }

    static ElementListController? s_instance;

    public float cDuration = 0.5f;
    public Dictionary<CategoryTab, GUIElement_HubItemProgress> dicCategory = [];
    public bool isMove;

    public static ElementListController instance => s_instance ??= new ElementListController();

    /// <summary>
    /// Drops only the shared reference. The next read of instance builds a new controller with an
    /// empty dicCategory and isMove false, while a caller that kept the old one goes on with
    /// separate state.
    /// </summary>
    public void Dispose() => s_instance = null;

    public SceneObject? CreateCategory(GUIElement_HubItemProgress itemElement) => null;

    /// <summary>How many rows were added.</summary>
    public int CreateItemElement(GUIElementList elementList, ItemSet itemSet) => 0;

    public int CreateItemElement(GUIElementList elementList, Item item) => 0;

    public void MoveToPos(SceneObject target, Vector3 position) { }

    public void MoveToPos(SceneObject target, int height) { }

    public IEnumerator WaitforMove()
    {
        yield break;
    }

    public IEnumerator WaitforClearElements(GUIElementList elementList)
    {
        yield break;
    }
}
