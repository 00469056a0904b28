/*
 * Builds the list of goals under an item's row and moves or resizes it. A caller takes the shared
 * controller from instance, gets the row's list object from CreateCategory, then fills the
 * GUIElementList on it with CreateItemElement, which adds a row for each challenge and then for
 * each medal. The MoveToPos overloads slide an object or change a widget's height over cDuration,
 * while the two coroutines do their work after a fixed wait of half a second.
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

    const string ListName = "ItemListCategory";

    /// <summary>
    /// Dispose sets this back to null, so the next use of instance builds a new controller with an
    /// empty dictionary and a fresh screen lookup.
    /// </summary>
    static ElementListController? s_instance;

    public float cDuration = 0.5f;
    public Dictionary<CategoryTab, GUIElement_HubItemProgress> dicCategory = [];
    /// <summary>
    /// Looked up once, when the controller is constructed, and null if the screen could not be
    /// found then.
    /// </summary>
    public GUIScreen_HubProfile? hubProfile = GUIScreen.Get<GUIScreen_HubProfile>();
    public bool isMove;

    public static ElementListController instance => s_instance ??= new ElementListController();

    public void Dispose()
    {
        dicCategory = [];
        s_instance = null;
    }

    /// <summary>The one list of a row, made when it is first asked for.</summary>
    public SceneObject CreateCategory(GUIElement_HubItemProgress itemElement)
    {
        // The child's name is the key: a second call for the same row finds the list made by the
        // first instead of stacking another on it.
        if (itemElement.Object.Find(ListName) is { } known) return known;
        var category = new SceneObject(ListName, itemElement.Object) { Layer = itemElement.Object.Layer };
        var list = category.Add<GUIElementList>();
        (list.elementPrefab, list.alignment, list.spacing) =
            (AssetStore.Load<GUIElement_GameChallenge_Orvik>("OrvikExtend/GUIElement_GameChallenge_Orvik"), GUIElementList.Alignment.Custom, 100);
        return category;
    }

    /// <summary>How many rows were added.</summary>
    public int CreateItemElement(GUIElementList elementList, ItemSet itemSet) => itemSet.itemsList.Sum(item => CreateItemElement(elementList, item));

    public int CreateItemElement(GUIElementList elementList, Item item)
    {
        // A hidden item, or one with no stars to win, adds no rows and counts as 0 in the sum over
        // a set.
        if (item.Hidden || item.MaxStars < 1) return 0;
        foreach (var challenge in item.challenges)
        {
            if (elementList.AddElement<GUIElement_GameChallenge_Orvik>() is not { } row) continue;
            row.Object.Name = challenge.Name;
            row.Challenge = challenge;
        }
        foreach (var medal in item.Orvikmedals)
            if (elementList.AddElement<GUIElement_GameChallenge_Orvik>() is { } row) row.Medal = medal;
        return item.challenges.Count + item.Orvikmedals.Count;
    }

    public void MoveToPos(SceneObject target, Vector3 position)
    {
        // An earlier slide has to stop first, or two tweens would pull the same object to
        // different places. A duration of zero or less places it at once.
        Tween.StopAll(target);
        if (cDuration <= 0) target.LocalPosition = position;
        else Tween.LocalPosition(target, position, cDuration);
    }

    public void MoveToPos(SceneObject target, int height)
    {
        if (target.Get<Widget>() is not { } widget) return;
        Tween.StopAll(widget);
        if (cDuration <= 0) widget.height = height;
        else Tween.Size(widget, new Vector2(widget.width, height), cDuration);
    }

    public IEnumerator WaitforMove()
    {
        yield return new WaitSeconds(0.5f);
        isMove = false;
    }

    /// <summary>
    /// The rows stay for half a second, as long as the default cDuration, so that a closing tween
    /// of that length can play with them still in place.
    /// </summary>
    public IEnumerator WaitforClearElements(GUIElementList elementList)
    {
        yield return new WaitSeconds(0.5f);
        elementList.ClearElements();
    }

    public void OnHubItemProgressButtonClicked(GUIButton button) { }
}
