/*
 * Offers the item from GetPushItem at a reduced price and shows its model, which can be dragged
 * round. LoadModel takes the item's bundles and copies its model when the dialog opens;
 * UnLoadModel gives both back once it is hidden. m_currentItem links the two and also decides what
 * Price and BuyItem work with. Drags set a target angle and a speed, and OnUpdate turns them into
 * a smooth rotation and a measure of dizziness that changes the animation.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>One thing of the shop for four fifths of its price, on a stand that can be spun. Nobody opens it, for <see cref="ItemManager.GetPushItem"/> has
/// nothing to push.</summary>
public sealed class GUIPiece_PushShopItem : GUIDialog
{
    /// <summary>Percent of the usual price.</summary>
    const int Share = 80;

    const float ModelScale = 0.7f;
    /// <summary>
    /// Value of the "idle" parameter while IsDizzy holds.
    /// </summary>
    const int Dizzy = 4;

    public TextureResourceLoader? priceBackgroundTexture;
    public SceneObject? modelNode, modelRotationNode;
    public Label? prePriceLabel, currentPriceLabel, buyPriceLabel, m_ItemNameLabel, m_ItemDesTitleLabel, m_ItemSkillLabel;
    public GUIButton? m_BuyButton, closeButton;
    public GUIDragProxy? modelDragProxy;
    public Sprite? m_ItemCostSprite;
    /// <summary>
    /// The two filters are rates per second, the decay is in degrees per second, and the threshold
    /// and sensitivity are in degrees.
    /// </summary>
    public float modelRotationFilter = 30, modelRotationSpeedFilter = 5, modelRotationCumulativeDecay = 100, modelRotationCumulativeDizzyhreshold = 360,
        modelDragSensitivity = 360;

    GUIModel? m_currentItemModelInstance;
    Item? m_currentItem;
    /// <summary>
    /// Angles in degrees: the one shown, the one it follows, the speed per second and the spin
    /// built up towards dizziness.
    /// </summary>
    float m_modelRotation, m_modelRotationTarget, m_modelRotationSpeed, m_modelRotationCumulative;
    bool m_isDraggingModel;

    protected override GUIButton? SafeAnswer => closeButton;

    public bool IsDizzy => m_modelRotationCumulative > modelRotationCumulativeDizzyhreshold;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(m_BuyButton, _ => BuyItem());
        GUIUtils.Listen(closeButton, _ => CloseButton());
        if (modelDragProxy is null) return;
        modelDragProxy.Dragged += OnModelDragged;
        modelDragProxy.Pressed += OnModelPressed;
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        if (priceBackgroundTexture is not null) priceBackgroundTexture.TextureName = "Texture/orvik_yello_table";
        LoadModel();
        OrvikSDKManager.EventWithJson("SHOP_PUSH_ITEM", "1");
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (priceBackgroundTexture is not null) priceBackgroundTexture.TextureName = "";
        UnLoadModel();
    }

    // ---- what is offered ----

    public void LoadModel()
    {
        // Lets go of an earlier item first, so that a second call leaves no model or bundle
        // reference behind.
        UnLoadModel();
        m_currentItem = ItemManager.Instance?.GetPushItem();
        if (m_currentItem is not { } item) return;
        BundleManager.AddReference(item.PreviewBundles, this);
        if (modelNode is { } node && item.model is { } template)
        {
            m_currentItemModelInstance = template.Object.Copy(node).Get<GUIModel>()!;
            m_currentItemModelInstance.Object.LocalScale = new Vector3(ModelScale);
            m_currentItemModelInstance.SetInteger("idle", 1);
            m_currentItemModelInstance.SetBool("Orvik", item.IdleAnimation != -1);
        }
        GUIUtils.SetTerm(m_ItemNameLabel, item.DisplayName);
        // The description stands in only for items without stat lines.
        if (m_ItemDesTitleLabel is not null) m_ItemDesTitleLabel.text = item.statLines.Length == 0 ? item.Description : "";
        // Lines are numbered from 1, so the first reads "1." followed by its translation.
        if (m_ItemSkillLabel is not null)
            m_ItemSkillLabel.text = string.Join('\n', item.statLines.Select(static (line, i) => $"{i + 1}.{GUIUtils.GetTermTranslation(line)}"));
        GUIUtils.SetSprite(m_ItemCostSprite, IsPaidWithTokens(item) ? "gui_icon_token" : "gui_icon_coin");
        GUIUtils.SetTerm(prePriceLabel, "PUSH_BEFORE", UsualPrice(item));
        // Whole-number division drops the remainder: a usual price of 99 gives 99 * 80 / 100 = 79.
        GUIUtils.SetTerm(currentPriceLabel, "PUSH_NOW", Price);
        if (buyPriceLabel is not null) buyPriceLabel.text = Price.ToString();
    }

    /// <summary>
    /// A token cost of 1 or more takes precedence over any coin cost.
    /// </summary>
    static bool IsPaidWithTokens(Item item) => item.TokenCost >= 1;

    static int UsualPrice(Item item) => IsPaidWithTokens(item) ? item.TokenCost : item.CoinCost;

    /// <summary>The reduced price, as it is written and as it is taken.</summary>
    public int Price => m_currentItem is { } item ? UsualPrice(item) * Share / 100 : 0;

    /// <summary>
    /// Can be called again without harm, since both fields are null after the first call.
    /// </summary>
    public void UnLoadModel()
    {
        m_currentItemModelInstance.OrNull()?.Object.Destroy();
        m_currentItemModelInstance = null;
        // The reference is released through the item it was taken for, so m_currentItem may be
        // cleared only afterwards.
        if (m_currentItem is { } item) BundleManager.RemoveReference(item.PreviewBundles, this);
        m_currentItem = null;
    }

    public void BuyItem()
    {
        // Sells nothing when no item is offered, when it is already owned or when it has no usual
        // price.
        if (m_currentItem is not { Unlocked: false } item || UsualPrice(item) < 1) return;
        var price = Price;
        if (IsPaidWithTokens(item))
        {
            if (SaveGameManager.Tokens < price) return;
            SaveGameManager.TokenBuyItem(price, item.Name, 1);
        }
        else
        {
            if (SaveGameManager.Coins < price) return;
            SaveGameManager.CoinBuyItem(price, item.Name, 1);
        }
        OrvikSDKManager.EventWithJson(IsPaidWithTokens(item) ? "COST_TOKEN_ITEM" : "COST_COIN_ITEM", item.Name);
        OrvikSDKManager.EventWithJson("SHOP_PUSH_BUY_SECESS", item.Name);
        Hide();
        SaveGameManager.Save();
    }

    public void CloseButton() => Hide();

    // ---- spinning it ----

    protected override void OnUpdate()
    {
        base.OnUpdate();
        UpdateState();
        UpdateModelRotation();
    }

    void UpdateState()
    {
        if (m_currentItemModelInstance is not { } model || m_currentItem is not { } item) return;
        model.SetBool("Orvik", item.IdleAnimation != -1);
        model.SetInteger("idle", IsDizzy ? Dizzy : item.GetRandomIdle());
    }

    void UpdateModelRotation()
    {
        var delta = Time.Delta;
        // During a drag OnModelDragged sets the speed and target; after release the model coasts
        // on with the last speed.
        if (!m_isDraggingModel)
        {
            // At a delta of 0.02 the speed keeps 1 - 5 * 0.02 = 0.9 of itself. The clamp stops a
            // long frame from reversing it.
            m_modelRotationSpeed *= 1 - MathUtils.Clamp01(modelRotationSpeedFilter * delta);
            m_modelRotationTarget += m_modelRotationSpeed * delta;
        }
        // A steady 460 degrees a second gains 460 - 100 = 360 each second, so IsDizzy comes on
        // just after one second. Below 100 the measure drains, but not past 0.
        m_modelRotationCumulative = Math.Max(0, m_modelRotationCumulative + (MathF.Abs(m_modelRotationSpeed) - modelRotationCumulativeDecay) * delta);
        // Closes part of the gap to the target, 30 * 0.02 = 0.6 of it at a delta of 0.02, and at
        // most all of it, so it cannot overshoot.
        m_modelRotation += GeometryUtils.NormaliseAngle180(m_modelRotationTarget - m_modelRotation) * MathUtils.Clamp01(modelRotationFilter * delta);
        if (modelRotationNode is not null) modelRotationNode.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, m_modelRotation * MathF.PI / 180);
    }

    public void OnModelPressed(bool pressed) => m_isDraggingModel = pressed;

    public void OnModelDragged(Vector2 delta)
    {
        // A drag across the whole window turns the model by 360 degrees, and half of it by 180.
        // The minimum of 1 avoids dividing by a width of zero.
        var degrees = modelDragSensitivity * delta.X / Math.Max(1, Runtime.Platform.Window.Width);
        m_modelRotationTarget -= degrees;
        // A frame with no elapsed time gives speed 0 instead of a division by zero.
        m_modelRotationSpeed = Time.Delta > 0 ? -degrees / Time.Delta : 0;
    }
}
