/*
 * Builds the right-hand part of the shop: a small scene with its own camera, on which the chosen
 * item stands, and the panel with its name, price, description and info sheet. The methods create
 * nodes and hand them to a GUIShopItemPedestal, and choosing what to show is left to that
 * component. AddStage creates the pedestal and AddPanel needs it, so the stage comes first.
 * StageEye and BesideTheList keep the camera and the panel fitted to the space that the list
 * leaves free, which both work out from ListSide and the size of the canvas.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The stage, and what is said about the thing on it.
static partial class ShopScreen
{
    /// <summary>Scale of the things on the stage.</summary>
    const float ModelScale = 1.75f;

    /// <summary>Distance from the middle of the window to the middle of the stage, however wide the window is.</summary>
    const float StageX = ListSide / 2;

    /// <summary>
    /// Creates the scene, the pedestal and the nodes it animates. The nodes are nested as
    /// turntable, offset, model and extras, so that turning, moving and scaling each have a node of
    /// their own and do not overwrite one another.
    /// </summary>
    static void AddStage(SceneObject root, GUIScreen_HubShop screen)
    {
        // Stands 6000 below the rest of the screen and on a layer of its own, which is the only
        // one that the eye's mask lets through.
        var stage = root.Node("Stage", new Vector3(0, -6000, 0));
        stage.Layer = Layers.GUI_Scene;
        var house = ShopStage.Build();
        // The house was built without a parent. With keepWorldPose it would stay where it was
        // built, instead of moving down to the stage.
        house.SetParent(stage, keepWorldPose: false);
        // The 41 is repeated as Distance in StageEye, which works out the field of view from it.
        // Change both together.
        var eye = stage.Node("eye", new(0, 6.05f, -41)).Add<Camera>();
        (eye.order, eye.mask, eye.near, eye.far, eye.clearColour) = (50, LayerMask.Of(Layers.GUI_Scene), 2, 120, Colour.Hex("#2A1C44"));
        eye.Object.LocalEulerAngles = new(1.25f, 0, 0);
        // Added after the camera, which it looks up on the same object as soon as it is created.
        eye.Object.Add<StageEye>();

        var pedestal = screen.itemPedestal = root.AddNode("Pedestal").Add<GUIShopItemPedestal>();
        screen.pedestalTransition = Hidden(Fade(root.AddGroup("Curtain").Object));
        var turntable = stage.Node("turntable", ShopStage.Top);
        pedestal.modelRotationNode = turntable;
        pedestal.modelOffsetNode = turntable.Node("offset", Vector3.Zero);
        var model = pedestal.modelNode = pedestal.modelOffsetNode.Node("model", Vector3.Zero);
        // The pedestal gets this scale as a number, whereas the extras and the shadow below have
        // it set on their nodes. The thing enters from 12 above and leaves to 4 below.
        pedestal.modelScale = ModelScale;
        (pedestal.modelEnterPosition, pedestal.modelExitPosition) = (new(0, 12, 0), new(0, -4, 0));
        (pedestal.modelShowDuration, pedestal.modelHideDuration, pedestal.modelLoadTimeout) = (0.45f, 0.22f, 0.5f);
        (pedestal.lockedEvent, pedestal.unlockedEvent, pedestal.shopEvent) = (new() { name = "freeze" }, new() { name = "thaw" }, new() { name = "shop" });

        // The outer node holds the fixed scale and the inner one, "size", is left to the pedestal.
        // With a single node, setting the size would wipe out the 1.75. The shadow is built the
        // same way.
        var extras = model.Node("extras", Vector3.Zero).Scaled(ModelScale);
        pedestal.modelExtrasScaleNode = extras.Node("size", Vector3.Zero);
        pedestal.lockedObject = pedestal.modelExtrasScaleNode.Node("ice", new(0, -0.06f, 0));
        pedestal.lockedObject.LocalEulerAngles = new(0, 12, 0);
        var ice = IceBlock.Material();

        // The ice cracks where the coins strike it.
        ice.SetVector("_CrackPoint", new(0.84f, 0.6f, 0, 0));
        pedestal.lockedObject.Mesh(IceBlock.Build("ice", 2.4f, 2.2f, 2.3f), ice);
        // Only there once Mesh has been called.
        pedestal.iceCubeRenderer = pedestal.lockedObject.Get<MeshRenderer>();
        pedestal.lockedParticles = ShopEffects.AddFrost(pedestal.lockedObject);

        // A child of the turntable and not of the offset node, so the shadow stays on the ground
        // while the thing comes down or sinks away.
        var shadow = turntable.Node("shadow", new(0, 0.03f, 0)).Scaled(ModelScale);
        pedestal.shadowScaleNode = shadow.Node("size", Vector3.Zero);
        // The two shadow colours below differ only in alpha, 0.75 and 0, so the shadow fades
        // without changing its hue.
        pedestal.shadowSprite = SoftLight.AddPool(pedestal.shadowScaleNode, "shade", Vector3.Zero, 1.3f, Colour.White, 1, 2400, Shading.Plain)
            .Get<MeshRenderer>();
        (pedestal.shadowShowColour, pedestal.shadowHideColour) = (Colour.Hex("#3A1C3A").WithAlpha(0.75f), Colour.Hex("#3A1C3A").WithAlpha(0));

        // At the height of the turntable but beside it in the tree, so that effects do not turn
        // with the thing.
        var effects = stage.AddGroup("Effects");
        effects.Object.LocalPosition = ShopStage.Top;
        pedestal.modelEffectsWidget = effects;
        pedestal.modelShowEffect = AssetStore.Load<SceneObject>("Effects/shop_arrival");
        pedestal.modelUnlockedEffectsPrefab = AssetStore.Load<FXEmissionController>("Effects/shop_owned");
        pedestal.modelSelectedEffectsPrefab = AssetStore.Load<FXEmissionController>("Effects/shop_worn");
        AddPurchase(pedestal);
        // Comes last, as it needs the eye and the node that holds the ice.
        CoinFlight.AddTo(stage, eye, pedestal.modelExtrasScaleNode);
    }

    /// <summary>Sets up what happens when something is bought. Cheap things are quick, as even the twentieth scarf must be fun.</summary>
    static void AddPurchase(GUIShopItemPedestal pedestal)
    {
        (pedestal.buyCoinRainCountRange, pedestal.buyCoinRainDurationRange) = (new(300, 6000), new(1.2f, 3.5f));
        (pedestal.buyModelScaleIncreaseRange, pedestal.buyModelShakeRange, pedestal.buyIceCubeCutoffRange) =
            (new(1.08f, 1.16f), new(-2, -4, -3, 2, 4, 3), new(1, 0.05f));
        // Distance plays no part in the volume, although the stage is 6000 away from the rest of
        // the screen.
        pedestal.audioSourceSettings = new AudioSourceSettings("shop") { audioMixerGroup = "UI", use3DAttenuation = false };
        pedestal.coinRainLoop = SoundTemplates.Load("coin_rain");
        pedestal.coinRainCompleteSound = SoundTemplates.Load("ice_burst");
        pedestal.iceHitSounds = SoundTemplates.Load("ice_crack_1", "ice_crack_2", "ice_crack_3");
        // Shares its name with the sound above, but this is the visible effect, loaded by its
        // asset path.
        pedestal.buyEffect = AssetStore.Load<SceneObject>("Effects/ice_burst");
    }

    /// <summary>Keeps the middle of the stage in view beside the list, however narrow the window is.</summary>
    sealed class StageEye : Component
    {
        /// <summary>
        /// FieldOfView is in degrees from top to bottom. LeastWidth is how much of the scene, at
        /// the given distance, must fit beside the list.
        /// </summary>
        const float Distance = 41, FieldOfView = 25, LeastWidth = 12.6f;

        /// <summary>
        /// The light belongs to this camera. The direction is not of length 1 as written, hence
        /// Normalize. Fog starts at 500, far behind the camera's limit of 120, so none is seen on
        /// stage.
        /// </summary>
        protected override void OnCreated() => Object.Get<Camera>()!.light = new Lighting
        {
            sunDirection = Vector3.Normalize(new(0.42f, 0.62f, -0.68f)), sunColour = new(1.28f, 0.92f, 0.62f),
            shadeBelow = new(0.44f, 0.28f, 0.46f), shadeAbove = new(0.46f, 0.42f, 0.74f), ambientStrength = 0.8f, fogStart = 500, fogEnd = 1000,
        };

        /// <summary>
        /// Fits at once, so that the first picture is right; OnFrame then follows any change of the
        /// window.
        /// </summary>
        protected override void OnEnabled() => Fit();

        /// <summary>
        /// Takes back what OnFrame sets, or models would go on looking at this eye after the shop
        /// is closed. The main camera may be gone by then, hence the question mark.
        /// </summary>
        protected override void OnDisabled() => MainCamera.Instance?.ClearModelLookAtFixed();

        protected override void OnFrame()
        {
            Fit();

            // Everybody on stage looks out of the screen, not at anything else that is on it.
            MainCamera.Instance?.SetModelLookAtFixed(Object.Position);
        }

        /// <summary>
        /// Moves the middle of the picture to the middle of the free part, and widens the view if
        /// that part is narrow. If the list took 800 of 2400, the lens centre would be at 0.5 + 400
        /// / 2400 = 0.667, which is x = 1600, halfway between 800 and 2400. The canvas has to be
        /// wider than the list.
        /// </summary>
        void Fit()
        {
            var eye = Object.Get<Camera>()!;
            eye.lensCentre = new(0.5f + StageX / Canvas.Width, 0.5f);
            // Tangent of half the angle. 25 degrees give 0.222, and the second value is what
            // LeastWidth asks for. With a height of 1500 and 1600 free, that is 0.144, so 25
            // degrees stay. With 900 free it is 0.256, and the view opens to about 28.7 degrees.
            var half = Math.Max(MathF.Tan(FieldOfView * MathF.PI / 360), LeastWidth / 2 / Distance * Canvas.Height / (Canvas.Width - ListSide));
            // Doubles the half angle and turns it into degrees in one step.
            eye.fieldOfView = MathF.Atan(half) * 360 / MathF.PI;
        }
    }

    // ---- name, price, and what it does ----

    static void AddPanel(SceneObject root, GUIShopItemPedestal pedestal)
    {
        // Covers the whole window, far behind everything else, so it gets the drags that start
        // beside the buttons and passes them on to turn the thing.
        var touch = root.AddGroup("Touch");
        touch.anchor = new Anchor { stretchWidth = true, stretchHeight = true };
        touch.depth = -100;
        touch.Object.Add<TouchArea>();
        pedestal.modelDragProxy = touch.Object.Add<GUIDragProxy>();

        var panel = root.AddGroup("Details");
        panel.anchor = new Anchor { stretchWidth = true, stretchHeight = true };
        // Name, foot and board hang on this one node and therefore fade together. The touch area
        // is outside and stays.
        pedestal.descriptionTransition = Hidden(Fade(panel.Object));
        pedestal.nameLabel = Corner(panel.Object, 0.5f, 1, StageX, -265, "Name").AddLabel("", 130, 0, 0).Outline(12).Fit(1080, 180);

        var foot = Corner(panel.Object, 0.5f, 0, StageX, 125, "Foot").With<BesideTheList>();
        AddPrices(foot, pedestal);
        var board = Corner(panel.Object, 0.5f, 0, StageX, 317, "Board").With<BesideTheList>();
        AddDescription(board, pedestal);
        // Part of the board, so the info sheet shrinks along with it in a narrow window.
        AddInfo(board.AddNode("Above", 0, -52), pedestal);
    }

    /// <summary>Shrinks whatever does not fit between the list and the window's edge.</summary>
    sealed class BesideTheList : Adaptive
    {
        /// <summary>
        /// Width has to hold the widest line, which is the description with 1230. Margin is kept
        /// free on both sides.
        /// </summary>
        const float Width = 1240, Margin = 60;

        /// <summary>
        /// From 1360 of free space on, everything has its full size. With 1000 free, the scale is
        /// (1000 - 120) / 1240 = 0.71. It never goes above 1.
        /// </summary>
        protected override void Adapt() => Object.LocalScale = new Vector3(MathF.Min(1, (Canvas.Width - ListSide - 2 * Margin) / Width));
    }

    /// <summary>
    /// Builds one container or button for each state an item can be in, all around the same point.
    /// This method does not choose between them; the pedestal gets them all.
    /// </summary>
    static void AddPrices(SceneObject foot, GUIShopItemPedestal pedestal)
    {
        pedestal.buyContainer = foot.AddNode("Price");
        pedestal.buyButton = Button<GUIButton>(pedestal.buyContainer, "buy", 0, 0, 620, 215, name: "Buy");
        (pedestal.costSprite, pedestal.costLabel) = Price(pedestal.buyButton, 0);

        // Two prices share this button, so the new one moves 106 to the left. It may then reach
        // from -201 to 99, and the old one from 115 to 335.
        pedestal.buyDiscountedContainer = foot.AddNode("Reduced");
        pedestal.buyDiscountedButton = Button<GUIButton>(pedestal.buyDiscountedContainer, "buy", 0, 0, 760, 215, name: "Buy");
        (pedestal.costDiscountedSprite, pedestal.costDiscountedLabel) = Price(pedestal.buyDiscountedButton, -106);
        pedestal.costNormalLabel = pedestal.buyDiscountedButton.content!.AddLabel("", 76, 225, 8, name: "Before").Fit(220, 100);
        // Crosses out the old price. The depth puts the line in front of the digits.
        pedestal.buyDiscountedButton.content!.AddBox("pill", 225, 8, 210, 12, Colour.Hex("#E44A4A"), "Line").depth = 2;

        pedestal.starUnlockButton = Button<GUIButton>(foot, "go", 0, 0, 620, 215, name: "Free");
        pedestal.starUnlockButton.content!.AddSprite("star", -170, 8, 130, 130);
        Term(pedestal.starUnlockButton.content!, "SHOP_FREE", 110, 85, 8).Fit(310, 150);

        pedestal.selectContainer = foot.AddNode("Wear");
        pedestal.selectButton = TextButton(pedestal.selectContainer, "go", "SHOP_WEAR", 0, 0, 620, 215);
        pedestal.selectedContainer = Note("Worn", "SHOP_WORN", "icon check");
        pedestal.productUnlockedContainer = Note("Bought", "SHOP_OWNED", "icon check");
        pedestal.boosterCountContainer = foot.AddGroup("Count");
        pedestal.boosterFullContainer = Note("Full", "SHOP_FULL", "icon check");

        pedestal.lockedContainer = foot.AddNode("Locked");
        pedestal.lockedButton = Button<GUIButton>(pedestal.lockedContainer, "usual", 0, 0, 800, 215, name: "Locked");
        // Star and lock have the same place, as they stand for two reasons why an item is locked:
        // a rank, or another item.
        pedestal.lockedRankContainer = pedestal.lockedButton.content!.AddSprite("star", -310, 8, 116, 116).Object;
        pedestal.lockedItemContainer = pedestal.lockedButton.content!.AddSprite("icon lock", -310, 8, 116, 116).Object;
        pedestal.lockedLabel = pedestal.lockedButton.content!.AddLabel("", 80, 60, 8, name: "Needs").Fit(590, 115);
        pedestal.itemLockTipLabel = Term(foot, "ITEM_LOCK_TIP", 64, -30).Outline(14).Fit(820, 180);

        // The info button is beside the one for buying, so that a finger finds both.
        pedestal.infoButton = IconButton(foot, "usual", "icon info", 512, 0, 165, isRound: true);
        // At 512 and 165 wide, the info button starts at 429.5. That clears the widest button, the
        // locked one, which ends at 400.
        pedestal.infoButton.toggleMode = GUIButton.ToggleMode.Toggle;
        // Lifts the sign to make room for the arrow below it. This relies on the sign being the
        // first child of the content.
        pedestal.infoButton.content!.Children[0].LocalPosition = new(0, 20, 0);

        // A badge for things that do something. Players who press the button learn what.
        pedestal.positiveStatObject = pedestal.infoButton.Object.AddSprite("burst", 72, 66, 84, 84, Colour.Hex("#3FB56B"), "Does something").Object;
        pedestal.positiveStatObject.AddLabel("+", 72, 0, 5).depth = 3;
        pedestal.infoButtonDirectionSprite = pedestal.infoButton.content.AddSprite("", 0, -46, 44, 44, name: "Arrow");
        // Ranks these above the counters of the purse, which have -1, when the first button to be
        // selected is sought.
        foreach (var button in new[] { pedestal.buyButton, pedestal.buyDiscountedButton, pedestal.starUnlockButton, pedestal.selectButton,
            pedestal.lockedButton }) button.navigation.priority = 2;
        // Only the two buttons that take money are marked; the free one is not.
        pedestal.buyButton.isDear = pedestal.buyDiscountedButton.isDear = true;

        // Here x shifts sign and number together. The pair goes straight into the two pedestal
        // fields in this order.
        static (Sprite Money, Label Cost) Price(GUIButton button, float x) =>
            (button.content!.AddSprite("gui_icon_coin", x - 160, 8, 118, 118, name: "Money"), button.content!.AddLabel("", 130, x + 55, 8, name: "Cost")
                .Fit(300, 160));

        // Takes the place of a button when there is nothing to press. It is not static because it
        // adds to the foot of the enclosing method.
        SceneObject Note(string name, string term, string icon)
        {
            var note = foot.AddNode(name);
            note.AddBox("chip", 0, 0, 560, 150);
            note.AddSprite(icon, -190, 0, 90, 90, Colour.Hex("#8FE08A"));
            Term(note, term, 84, 50, 2).Fit(360, 120);
            return note;
        }
    }

    /// <summary>Adds the description, usually on the board at the edge of the stage, below the footlights. There is room for two lines.</summary>
    static void AddDescription(SceneObject board, GUIShopItemPedestal pedestal)
    {
        (pedestal.baseDescriptionOffset, pedestal.descriptionHeaderHeight, pedestal.descriptionLabelMaxHeight, pedestal.descriptionRoom) = (34, 0, 124, 120);
        // The outer node keeps the fixed place and the inner one goes to the pedestal, which can
        // move it without knowing that place.
        pedestal.descriptionContainer = board.AddNode("Middle", 0, -94).AddNode("Description");
        pedestal.descriptionLabel = pedestal.descriptionContainer.AddLabel("", 58, 0, 0, Pivot.Top, name: "Text").Outline(14);
        // A width instead of Fit, so that long texts break into lines. Two lines at size 58 come
        // to 116, just within the 124 that the pedestal is told.
        pedestal.descriptionLabel.width = 1230;

        // In front, or the outline of the tip's letters would cut into those of the description.
        pedestal.descriptionLabel.depth = 1;

        pedestal.unlockStarTip = board.AddNode("Star tip", 0, -34);
        pedestal.unlockStarTipLabel = pedestal.unlockStarTip.AddLabel("", 52, 0, 0, colour: Sun).Outline(12).Fit(1100, 70);
    }

    /// <summary>
    /// Adds the sheet about an item: its joke, its effects, its contents, its stars, and the suit it is part of. The pedestal stacks these parts.
    /// </summary>
    static void AddInfo(SceneObject above, GUIShopItemPedestal pedestal)
    {
        // The panel's depth brings the whole sheet in front of the description and the prices.
        var fading = above.AddNode("Info");
        fading.Add<Panel>().depth = 3;
        pedestal.infoTransition = Hidden(Fade(fading, 0.2f));
        var window = fading.AddGroup("Window", 0, 0, 1180, 400);
        // Measured from the top edge, so the parts hang below it with negative y.
        window.pivot = Pivot.Top;
        pedestal.infoWindow = window;
        // The size given here does not matter, as the anchor stretches the sheet over the window.
        // The negative margin lets it stand out by 40 at the sides and 28 above and below, so it
        // is 1260 wide.
        pedestal.infoWindowBgSprite = fading.AddBox("panel", 0, 0, 100, 100, name: "Sheet");
        pedestal.infoWindowBgSprite.anchor = new Anchor { target = window, stretchWidth = true, stretchHeight = true, margin = new(-40, -28) };
        pedestal.infoWindowBgSprite.depth = -1;

        // When the sheet opens, the description moves behind it: above the sheet, it would run across the figure.
        (pedestal.infoWindowElementPadding, pedestal.infoWindowTopPadding, pedestal.minFlavourTextHeight) = (24, -72, 80);

        // This part and the ones after it have a container each, with zero at the top and
        // everything else below. That is what makes it possible to stack them in any selection.
        pedestal.flavourTextContainer = window.Object.AddNode("Joke");
        pedestal.flavourTextLabel = pedestal.flavourTextContainer.AddLabel("", 64, 0, -8, Pivot.Top, Quiet, "Text");
        pedestal.flavourTextLabel.width = 1120;

        pedestal.statDetailsContainer = window.Object.AddNode("What it does");
        // The path is that of Stat below. The lines start at -540, so a text starts at -450 and
        // may reach 510, inside the window's 590.
        pedestal.statDetailsList = pedestal.statDetailsContainer.AddNode("Lines", -540, -52).AddList("Elements/ShopStat", GUIElementList.Alignment.Top, 84, 3);

        pedestal.collectionInfoContainer = window.Object.AddNode("What is in it");
        pedestal.collectionContainerBaseHeight = 20;
        pedestal.collectionContentsLabel = pedestal.collectionInfoContainer.AddLabel("", 64, 0, -8, Pivot.Top, Ink, "Parts");
        pedestal.collectionContentsLabel.width = 1120;

        pedestal.starCountContainer = window.Object.AddNode("Stars");
        pedestal.starRef = ListTemplates.Put(pedestal.starCountContainer, "Elements/StarCountOnPaper", -70, -60, 0.85f);

        pedestal.collectionContainer = window.Object.AddNode("Part of");
        pedestal.collectionButton = Button<GUIButton>(pedestal.collectionContainer, "usual", 0, -96, 1100, 170, name: "Whole");
        // Icon, name and badge share the 1100 of the button: the icon ends at -385, the name may
        // run from -350 to 350, and the badge starts at 395.
        pedestal.collectionIconSprite = pedestal.collectionButton.content!.AddSprite("", -450, 8, 130, 130, name: "Icon");
        pedestal.collectionNameLabel = pedestal.collectionButton.content!.AddLabel("", 84, -350, 8, Pivot.Left, name: "Name").Fit(700, 120);
        var reduced = pedestal.collectionButton.Object.AddSprite("burst", 450, 8, 110, 110, Colour.Hex("#E44A4A"), "Reduced");
        reduced.Object.AddLabel("%", 70, 0, 0).depth = 3;
        // The percent sign is a child of the badge, so showing or hiding this one object covers
        // both.
        pedestal.collectionDiscountedObject = reduced.Object;
    }

    /// <summary>
    /// Template for one line of the effects list, without a text of its own. The element gets both
    /// themes, ink for good effects and a quieter colour for bad ones.
    /// </summary>
    [Asset("Elements/ShopStat")]
    static SceneObject Stat()
    {
        var root = ListTemplates.Root("ShopStat");
        var stat = root.Add<GUIElement_ShopItemStat>();
        stat.iconSprite = root.AddSprite("", 30, 0, 62, 62, name: "Sign");
        stat.descriptionLabel = root.AddLabel("", 62, 90, 0, Pivot.Left, name: "Text").Fit(960, 80);
        (stat.positiveLabelTheme, stat.negativeLabelTheme) = (new("good side") { color = Ink }, new("bad side") { color = Quiet });
        return root;
    }

    /// <summary>
    /// Same columns as the texts of the purse: key, then six languages. {0} can be a number, a rank
    /// or the name of an item, so the sentence around it has to work with any name put in.
    /// </summary>
    [Asset("Texts/shop")]
    static TextTable Texts() => new("""
        Shop | Shop | Laden | Boutique | Negozio | Tienda | 商店
        SHOP_WORN | In use | Dabei | Équipé | In uso | En uso | 已装备
        SHOP_OWNED | Yours | Deins | À toi | Tuo | Tuyo | 已拥有
        SHOP_FULL | All full | Alles voll | C’est plein | Tutto pieno | Lleno | 装满了
        SHOP_EARNED | To be earned | Erst verdienen | À mériter | Da guadagnare | Hay que ganárselo | 需要赢取
        SHOP_WEAR | Use | Benutzen | Équiper | Usa | Usar | 装备
        SHOP_FREE | Free | Gratis | Gratuit | Gratis | Gratis | 免费
        SHOP_NEEDS_STARS | Needs {0} stars | Ab {0} Sternen | Dès {0} étoiles | Servono {0} stelle | Pide {0} estrellas | 需要 {0} 颗星
        SHOP_NEEDS_RANK | Needs rank {0} | Ab Rang {0} | Dès le rang {0} | Serve il grado {0} | Pide el rango {0} | 需要等级 {0}
        SHOP_NEEDS_ITEM | {0} first | Zuerst: {0} | D’abord : {0} | Serve: {0} | Falta: {0} | 先要有：{0}
        UNLOCK_STAR_TIP | Free with more than {0} stars | Gratis mit mehr als {0} Sternen | Gratuit avec plus de {0} étoiles | Gratis con più di {0} stelle | Gratis con más de {0} estrellas | 超过 {0} 颗星即可免费获得
        BOOSTER_COUNT_CURRENT | You have {0}. More are in the packed lunch. | Du hast {0}. Mehr davon steckt im Pausenbrot. | Tu en as {0}. Il y en a d’autres dans le casse-croûte. | Ne hai {0}. Altre scorte nel pranzo al sacco. | Tienes {0}. Hay más en el almuerzo. | 你有 {0} 个，便当里还有。
        ITEM_LOCK_TIP | Not for sale. You have to earn it. | Unverkäuflich. Das muss man sich verdienen. | Pas à vendre. Ça se mérite. | Non si compra: si guadagna. | No se vende. Hay que ganárselo. | 非卖品，得靠自己挣来。
        ITEM_LOCK_TIP_STAR | You need {0} stars for this. | Dafür brauchst du {0} Sterne. | Il te faut {0} étoiles. | Ti servono {0} stelle. | Necesitas {0} estrellas. | 需要 {0} 颗星。
        ITEM_REQUIRES_ITEM | Without this it is no use: {0} | Ohne das nützt es nichts: {0} | Sans ceci, ça ne sert à rien : {0} | Senza questo non serve a niente: {0} | Sin esto no sirve de nada: {0} | 没有它就用不上：{0}
        ITEM_LOCK_TIP_ITEM | First you need this: {0} | Dafür brauchst du zuerst: {0} | Il te faut d’abord : {0} | Prima ti serve: {0} | Antes necesitas: {0} | 先要有：{0}
        """);
}
