/*
 * Builds the large preview of a gift: copies of up to two template figures put on its clothes,
 * while missions are shown as place icons. BigSizePack hides the old parts, makes the figures,
 * then sends each item to ShowPlace or ShowWorn. ShowWorn starts LoadModel, which waits for the
 * item's bundles and links them. What was referenced is kept in previewBundlesDic until
 * ReleaseModels hands it back, which has to happen before another gift is shown.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// The figures that wear what is in the gift. They share their clothes with all other figures of the rider.
public sealed partial class GUIPiece_GiftPack
{
    /// <summary>Templates of the first figure and of the one beside it.</summary>
    public GUIModel? mainModel, spareModel;

    /// <summary>
    /// Names of the item sets whose equipped items are linked again once the preview is gone.
    /// </summary>
    static readonly string[] s_worn = ["costume", "equipment", "scarf"];

    /// <summary>
    /// Bundles that the preview holds, by item name. An empty dictionary tells ReleaseModels that
    /// there are no clothes to give back.
    /// </summary>
    readonly Dictionary<string, IReadOnlyList<Bundle>> previewBundlesDic = [];
    GUIModel? guiModel1, guiModel2;

    void BigSizePack(List<PackValueItem> packs)
    {
        // Everything starts hidden, as the items decide what appears. Init turns giftIcon on again
        // for a gift without packs.
        foreach (var part in new[] { Bigsize_giftPack.model, Bigsize_giftPack.modelSpare, Bigsize_giftPack.TextureSpare, Bigsize_giftPack.mapCollectionObj,
            Bigsize_giftPack.labelSpare?.Object, Bigsize_giftPack.giftIcon }) part?.SetActive(false);
        Bigsize_giftPack.label?.Object.SetActive(packs.Count > 0);
        if (packs.Count == 0) return;
        guiModel1 = Stand(mainModel, Bigsize_giftPack.model);
        if (packs.Count > 1) guiModel2 = Stand(spareModel, Bigsize_giftPack.modelSpare);
        BundleManager.BeginReferenceScope(Name);
        for (var p = 0; p < packs.Count; p++)
            for (var g = 0; g < packs[p].groups.Count; g++)
            {
                // Money and unknown names give null, and have nothing to show here.
                if (GetItemBuyName(packs[p].groups[g].itemid, packs[p].groups[g].count) is not { } item) continue;
                if (item is Mission mission) ShowPlace(mission, g);
                else ShowWorn(item, p - 1, packs.Count > 1);
            }
        BundleManager.EndReferenceScope(Name);
    }

    static GUIModel? Stand(GUIModel? template, SceneObject? node)
    {
        if (template is null || node is null) return null;
        var copy = template.Object.Copy(node);
        (copy.LocalPosition, copy.LocalScale) = (Vector3.Zero, Vector3.One);
        TransformUtils.SetLayerRecursively(copy, node.Layer);
        return copy.Get<GUIModel>();
    }

    void ShowPlace(Mission mission, int place)
    {
        Bigsize_giftPack.mapCollectionObj?.SetActive(true);
        Bigsize_giftPack.label?.Object.SetActive(false);
        if (place < Bigsize_giftPack.sprites.Length) GUIUtils.SetSprite(Bigsize_giftPack.sprites[place], GameTools.GetLocationCircleIcon(mission));
    }

    void ShowWorn(Item item, int spareIndex, bool hasSpare)
    {
        // Only the first wearable item finds the model hidden and turns the parts on, so a gift of
        // missions alone never shows a figure.
        if (Bigsize_giftPack.model is { ActiveSelf: false } first)
        {
            first.SetActive(true);
            Bigsize_giftPack.modelSpare?.SetActive(hasSpare);
            Bigsize_giftPack.TextureSpare?.SetActive(hasSpare);
            Bigsize_giftPack.labelSpare?.Object.SetActive(hasSpare);
        }
        // Costumes of both packs come through here in pack order, so the last one gives the label
        // its text.
        if (hasSpare && item is Item_Costume) GUIUtils.SetTerm(Bigsize_giftPack.labelSpare, item.Name.ToUpperInvariant() + "_GIFTPACK");
        StartRoutine(LoadModel(item, spareIndex));
    }

    IEnumerator LoadModel(Item item, int spareIndex)
    {
        if (item.PreviewBundles.Count == 0) yield break;
        // Noted before the wait, so that ReleaseModels can drop the reference even if loading is
        // cut short.
        previewBundlesDic[item.Name] = item.PreviewBundles;
        BundleManager.AddReference(item.PreviewBundles, item.Name + PreviewOwner);
        while (!BundleManager.IsLoaded(item.PreviewBundles)) yield return null;
        // The entry is gone if the preview was released during the wait, and linking now would
        // dress figures for a gift no longer shown.
        if (!previewBundlesDic.ContainsKey(item.Name)) yield break;
        BundleManager.ForceLink(item.PreviewBundles, spareIndex);
        if (item is Item_Equipment board) yield return UpdateState(spareIndex < 0 ? guiModel1 : guiModel2, board);
    }

    /// <summary>
    /// Suffix for the name under which the preview keeps an item's clothes loaded. The clothes that the player wears are kept loaded under the item's name
    /// alone.
    /// </summary>
    const string PreviewOwner = " in a gift";

    /// <summary>Puts the figure onto the board from the gift.</summary>
    static IEnumerator UpdateState(GUIModel? model, Item_Equipment board)
    {
        yield return null;
        // The figure may have been destroyed during the frame that has just passed.
        if (model.OrNull() is null) yield break;
        foreach (var figure in model!.ModelRenderers) board.TellFigure(figure);
        model.AttachToModel(board.modelBooleanName);
    }

    /// <summary>Removes the figures, then gives the player's own figures their clothes back.</summary>
    void ReleaseModels()
    {
        // Comes first, so that no waiting LoadModel can link the gift's clothes after they were
        // released.
        StopAllRoutines();
        guiModel1.OrNull()?.Object.Destroy();
        guiModel2.OrNull()?.Object.Destroy();
        (guiModel1, guiModel2) = (null, null);
        // Init, OnHidden and OnDestroyed all lead here, so a repeated call ends at this point.
        if (previewBundlesDic.Count == 0) return;
        BundleManager.BeginReferenceScope(Name);
        foreach (var (owner, bundles) in previewBundlesDic) BundleManager.RemoveReference(bundles, owner + PreviewOwner);
        previewBundlesDic.Clear();
        BundleManager.EndReferenceScope(Name);
        // An open shop with a pedestal dresses its own figure, so the equipped items are linked
        // below only without it.
        if (GUIScreen.Get<GUIScreen_HubShop>() is { IsOpen: true, itemPedestal: { } stage })
        {
            stage.DressAgain();
            return;
        }
        foreach (var name in s_worn) BundleManager.ForceLink(ItemManager.Instance?.GetItemSet(name)?.EquippedItem?.Bundles, -1);
    }
}
