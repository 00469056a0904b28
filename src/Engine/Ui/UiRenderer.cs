/*
 * Gives widgets, panels and touch areas their places from back to front, and gathers runs of
 * neighbouring widgets into batches that are drawn together. Add and Remove only change the lists
 * and raise a flag. Sort answers the flag by walking the object trees for numbers and then
 * ordering the widgets; UiInput calls it before looking for what lies under a pointer, and Step
 * calls it again before drawing. Step then refreshes the quads, has Divide form new batches if the
 * order or a widget's paint or layer has changed, and writes only batches marked as changed.
 */
namespace Vornhale.Engine;

/// <summary>
/// Draws all widgets with few draw calls. Neighbours in the drawing order usually become one mesh if they share the texture, the panel and the layer. A mesh is
/// written again only when something in it, its clipping or the drawing order has changed.
/// </summary>
static class UiRenderer
{
    const int FirstDrawOrder = 3000;

    static readonly List<Widget> s_widgets = [];
    static readonly List<Panel> s_panels = [];
    static readonly List<TouchArea> s_areas = [];
    static readonly List<SceneObject> s_roots = [];
    static readonly List<UiBatch> s_batches = [];
    static int s_batchCount, s_treeVersion, s_treeNumber;
    /// <summary>
    /// The first flag asks for a new Sort, the second for a new Divide. When input has already
    /// sorted, Step's own Sort may find nothing to do, yet the batches still have to be divided.
    /// </summary>
    static bool s_orderChanged, s_isReordered;

    static readonly Comparison<Panel> s_byPanelDepth = (a, b) =>
        a.m_place.depth != b.m_place.depth ? a.m_place.depth.CompareTo(b.m_place.depth) : a.m_place.treeNumber.CompareTo(b.m_place.treeNumber);
    static readonly Comparison<Widget> s_byPlace = (a, b) => Compare(a.m_place, b.m_place);

    public static List<TouchArea> TouchAreas => s_areas;

    /// <summary>Meshes drawn for the interface in the last frame.</summary>
    public static int BatchCount => s_batchCount;

    /// <summary>How many times a mesh was written since the start.</summary>
    public static int Rewrites { get; private set; }

    public static void Add(Widget widget) { s_widgets.Add(widget); s_orderChanged = true; }

    /// <summary>
    /// Removal shifts the indices that batches keep as first and count, so they must be divided
    /// again before one is written.
    /// </summary>
    public static void Remove(Widget widget) { s_widgets.Remove(widget); s_orderChanged = true; }

    public static void Add(Panel panel) { s_panels.Add(panel); s_orderChanged = true; }

    public static void Remove(Panel panel) { s_panels.Remove(panel); s_orderChanged = true; }

    public static void Add(TouchArea area) { s_areas.Add(area); s_orderChanged = true; }

    public static void Remove(TouchArea area) { s_areas.Remove(area); s_orderChanged = true; }

    public static void MarkOrderChanged() => s_orderChanged = true;

    /// <summary>Above 0 when a lies in front of b.</summary>
    public static int Compare(UiPlace a, UiPlace b) =>
        a.panelNumber != b.panelNumber ? a.panelNumber.CompareTo(b.panelNumber)
        : a.depth != b.depth ? a.depth.CompareTo(b.depth)
        : a.treeNumber.CompareTo(b.treeNumber);

    public static void Step()
    {
        // Anchors can move and resize widgets. Applied after the checks below, their changes would
        // show a frame late.
        for (var i = 0; i < s_widgets.Count; i++) s_widgets[i].anchor?.Apply(s_widgets[i]);
        Sort();

        for (var i = 0; i < s_panels.Count; i++) s_panels[i].Look();
        for (var i = 0; i < s_widgets.Count; i++)
        {
            var widget = s_widgets[i];
            var quads = widget.m_quads ??= new UiQuads();
            var hasChanged = widget.Refresh(quads);
            var alpha = UiPlace.AlphaAbove(widget);
            // The pose and the alphas above can change without the widget's own content changing.
            // The shown alpha starts at -1, so a new widget normally counts as changed.
            if (alpha != widget.m_shownAlpha || widget.Object.PoseVersion != widget.m_poseVersion)
            {
                widget.m_shownAlpha = alpha;
                widget.m_poseVersion = widget.Object.PoseVersion;
                hasChanged = true;
            }
            // Once a new division is due, old batches need no marks, because Divide marks each one
            // it fills. The loop still goes on, since the remaining widgets have to refresh their
            // quads.
            if (!s_isReordered && widget.m_place.batch is { } batch)
            {
                if (hasChanged) batch.hasChanged = true;
                if (!ReferenceEquals(batch.paint, widget.Paint) || batch.layer != widget.Object.Layer) s_isReordered = true;
            }
        }
        if (s_isReordered) Divide();
        s_isReordered = false;

        for (var i = 0; i < s_batchCount; i++)
        {
            var batch = s_batches[i];
            if (batch.hasChanged || batch.panel is { hasChangedClip: true })
            {
                batch.Write(s_widgets);
                Rewrites++;
            }
            batch.Draw();
        }
    }

    /// <summary>Puts panels and widgets in drawing order, if anything has changed that affects it.</summary>
    public static void Sort()
    {
        if (s_treeVersion != SceneObject.TreeVersion) s_orderChanged = true;
        // A panel's place holds the sum of its own and its parents' depths, so the depth set on it
        // is compared with a separate copy.
        for (var i = 0; i < s_panels.Count && !s_orderChanged; i++) s_orderChanged = s_panels[i].m_ownDepth != s_panels[i].depth;
        for (var i = 0; i < s_widgets.Count && !s_orderChanged; i++) s_orderChanged = s_widgets[i].m_place.depth != s_widgets[i].depth;
        if (!s_orderChanged) return;
        s_orderChanged = false;
        s_isReordered = true;
        s_treeVersion = SceneObject.TreeVersion;

        s_treeNumber = 0;
        s_roots.Clear();
        for (var i = 0; i < s_widgets.Count; i++) CountFrom(s_widgets[i].Object.Root);
        for (var i = 0; i < s_areas.Count; i++) CountFrom(s_areas[i].Object.Root);

        s_panels.Sort(s_byPanelDepth);
        var number = 0;
        // Number 0 is kept for widgets on no panel. Panels at depths -2, -1, 0 and 3 get -2, -1, 1
        // and 2, so the first two lie behind such widgets and the others in front.
        for (var i = 0; i < s_panels.Count && s_panels[i].m_place.depth < 0; i++) number--;
        for (var i = 0; i < s_panels.Count; i++)
        {
            if (number == 0) number = 1;
            s_panels[i].m_place.panelNumber = number++;
        }
        for (var i = 0; i < s_widgets.Count; i++) s_widgets[i].m_place.panelNumber = s_widgets[i].m_place.panel?.m_place.panelNumber ?? 0;
        for (var i = 0; i < s_areas.Count; i++) s_areas[i].m_place.panelNumber = s_areas[i].m_place.panel?.m_place.panelNumber ?? 0;
        s_widgets.Sort(s_byPlace);
    }

    static void CountFrom(SceneObject root)
    {
        for (var i = s_roots.Count - 1; i >= 0; i--)
            if (ReferenceEquals(s_roots[i], root)) return;
        s_roots.Add(root);
        Count(root, null);
    }

    // Numbers widgets in the order of the tree. At equal depth, parents lie behind their children, and later siblings in front of earlier ones.
    static void Count(SceneObject o, Panel? panel)
    {
        var components = o.m_components;
        // Panels come first, so that a widget lies on a panel of its own object whatever the order
        // of the components. A second panel on the object counts as lying inside the first.
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Panel { Enabled: true } own) continue;
            own.m_place.panel = panel;
            own.m_place.treeNumber = ++s_treeNumber;
            own.m_ownDepth = own.depth;
            own.m_place.depth = own.depth + (panel?.m_place.depth ?? 0);
            panel = own;
        }
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IUiNode node) continue;
            node.Place.treeNumber = ++s_treeNumber;
            node.Place.panel = panel;
            // A node that is no Widget must be a TouchArea; another kind of IUiNode would make
            // this cast throw.
            node.Place.depth = node is Widget widget ? widget.depth : ((TouchArea)node).FindDepth();
        }
        for (var i = 0; i < o.ChildCount; i++)
            if (o[i].ActiveSelf) Count(o[i], panel);
    }

    // Adds several batches at once, so that a sign beside the course seldom has to allocate one when it appears.
    static void AddBatches()
    {
        for (var i = 0; i < 12; i++) s_batches.Add(new UiBatch());
    }

    static void Divide()
    {
        s_batchCount = 0;
        UiBatch? batch = null;
        for (var i = 0; i < s_widgets.Count; i++)
        {
            var widget = s_widgets[i];
            var layer = widget.Object.Layer;
            var paint = widget.Paint;
            // A separate widget ends the batch before it and also lets nothing join its own. With
            // only B separate, A, B and C get draw orders 3000, 3002 and 3004, leaving 3001 and
            // 3003 free around B.
            if (batch is null || widget.m_isSeparate || batch.isSeparate || !ReferenceEquals(batch.panel, widget.m_place.panel) || batch.layer != layer
                || !ReferenceEquals(batch.paint, paint) || (layer != Canvas.Layer && !ReferenceEquals(batch.root, widget.Object.Root)))
            {
                if (s_batchCount == s_batches.Count) AddBatches();
                batch = s_batches[s_batchCount];
                batch.first = i;
                batch.panel = widget.m_place.panel;
                batch.layer = layer;
                batch.paint = paint;
                batch.root = widget.Object.Root;
                batch.isSeparate = widget.m_isSeparate;
                // Batches are reused by index, so this one may still hold the mesh of other
                // widgets.
                batch.hasChanged = true;
                // Every second number is left free for models that stand between two widgets.
                batch.drawOrder = FirstDrawOrder + s_batchCount++ * 2;
            }
            batch.count = i - batch.first + 1;
            widget.m_place.batch = batch;
            widget.m_place.drawOrder = batch.drawOrder;
        }
        // Goes through the whole pool, because batches used last time may now lie beyond the
        // count.
        for (var i = 0; i < s_batches.Count; i++) s_batches[i].LetGo(isUsed: i < s_batchCount);
        // Listeners run once all draw orders are set. If one reads a widget's DrawOrder for the
        // first time, that widget becomes separate only after the next Sort.
        Widget.TellRenumbered();
    }
}
