/*
 * Builds a small stage in OnCreated: cameras, the item managers if none are active, a pedestal,
 * and one line of text per choice. Each frame, OnFrame turns the arrow keys into Choose, which
 * moves the selected row, or Change, which equips another item or picks another mount. Both end in
 * Show, which rewrites the lines and builds the figure anew from what is now chosen. The equipped
 * items are kept by ItemManager, while the row and the mount are kept here.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// A bare pedestal for looking at everything that can be worn and ridden: up and down choose what to change, left and right change it. Prices do not matter
/// here.
/// </summary>
static class WardrobeScene
{
    [Asset("Scenes/Wardrobe")]
    static SceneObject Build() => Make.Template("Wardrobe").With<Wardrobe>();
}

sealed class Wardrobe : Component
{
    /// <summary>On foot, in the vehicle, and then on every other mount.</summary>
    readonly string[] m_mounts = ["", Kinds.Vehicle, .. Mounts.All().Where(mount => mount != Kinds.Vehicle)];

    /// <summary>
    /// m_row counts through Worn.ItemSets, and the value just past its end means the mount. m_mount
    /// is an index into m_mounts, where 0 is on foot and 1 must stay the vehicle, as Change relies
    /// on it.
    /// </summary>
    int m_row, m_mount;
    /// <summary>
    /// Null until the first Show; after that it is replaced each time.
    /// </summary>
    SceneObject? m_figure;
    SceneObject m_pedestal = null!, m_pointer = null!;
    Camera m_camera = null!;
    readonly List<Label> m_lines = [];

    protected override void OnCreated()
    {
        Canvas.MakeCamera(Object.Node("Canvas", Vector3.Zero));
        // ItemManager.Instance is used without a null check below, so a manager that is not active
        // yet is copied in first.
        foreach (var manager in (ReadOnlySpan<string>)["BundleManager", "ItemManager"])
            if (SceneObject.FindActive(manager) is null) AssetStore.Load<SceneObject>("Managers/" + manager)!.Copy(Object);
        ItemManager.Instance!.Load(false);
        foreach (var set in Worn.ItemSets) ItemManager.Instance.GetItemSet(set)!.AddReference(Name);

        m_camera = Object.Node("Eye", new(0, 2.3f, -14)).Add<Camera>();
        // The page lies on the canvas layer, which this camera leaves out, so the text is not
        // drawn into the scene a second time.
        m_camera.mask = new LayerMask(~(1u << Canvas.Layer));
        m_camera.clear = ClearMode.Sky;
        m_camera.lensCentre = new(0.66f, 0.5f);
        Camera.Main = m_camera;

        m_pedestal = Object.Node("Pedestal", Vector3.Zero).Mesh(m =>
        {
            // The rim rises from -0.5 to 0, so a figure at the pedestal's origin stands on top of
            // it.
            m.Cone(new(0, -0.5f, 0), 3.2f, 0.5f, Palette.WoodLight, 24, topRadius: 3);
            m.Limb(new(0, -0.02f, 0), Vector3.Zero, 3, 3, Palette.Wood, 24);
            m.Cone(new(0, -12, 0), 3, 11.5f, Palette.WoodDark, 24, topRadius: 2.6f);
        });
        m_pedestal.LocalEulerAngles = new(0, 30, 0);

        // All figures look at the pointer.
        m_pointer = Object.Node("Pointer", Vector3.Zero).With<ModelLookTarget>();

        var page = Object.Node("Page", Vector3.Zero);
        page.Layer = Canvas.Layer;
        page.Add<Panel>();
        // The count is read before the label is added, so the lines stand at 300, 150, 0 and so on
        // downwards. The extra "mount" gives the last row.
        foreach (var _ in Worn.ItemSets.Append("mount"))
            m_lines.Add(page.AddGroup("Line").At(new(0, 0.5f), 120, 300 - m_lines.Count * 150).Object.AddLabel("", 90, 0, 0, Pivot.Left).Outline());
        Show();
    }

    protected override void OnDestroyed()
    {
        // Uses the same name as AddReference did. The manager may already be gone when the scene
        // closes, hence the null checks.
        foreach (var set in Worn.ItemSets) ItemManager.Instance?.GetItemSet(set)?.RemoveReference(Name);
    }

    protected override void OnFrame()
    {
        // The eye is at z = -14, so a depth of 12 keeps the pointer about 2 units in front of the
        // pedestal's middle.
        m_pointer.Position = m_camera.ScreenToWorld(new Vector3(Input.MousePosition, 12));
        if (Input.WasPressed(Key.Up)) Choose(-1);
        if (Input.WasPressed(Key.Down)) Choose(1);
        if (Input.WasPressed(Key.Left)) Change(-1);
        if (Input.WasPressed(Key.Right)) Change(1);
    }

    void Choose(int step)
    {
        // Adding the count keeps the remainder from going negative: with 5 rows, up from row 0
        // gives (0 - 1 + 5) % 5 = 4, the last one.
        m_row = (m_row + step + m_lines.Count) % m_lines.Count;
        Show();
    }

    void Change(int step)
    {
        if (m_row == Worn.ItemSets.Length)
        {
            m_mount = (m_mount + step + m_mounts.Length) % m_mounts.Length;
        }
        else
        {
            var set = ItemManager.Instance!.GetItemSet(Worn.ItemSets[m_row])!;
            set.EquipItem((set.EquippedIndex + step + set.itemsList.Count) % set.itemsList.Count);

            // Whoever looks for a vehicle wants to sit in it.
            if (set.name == "vehicle") m_mount = 1;
        }
        Show();
    }

    void Show()
    {
        for (var i = 0; i < m_lines.Count; i++)
        {
            var name = i < Worn.ItemSets.Length ? Terms.Translate(ItemManager.Instance!.GetItemSet(Worn.ItemSets[i])!.EquippedItem?.DisplayName)
                : m_mount == 0 ? "on foot" : m_mounts[m_mount];
            m_lines[i].text = i == m_row ? $"‹ {name} ›" : name;
            m_lines[i].colour = i == m_row ? ScreenKit.Sun : Colour.White;
        }
        m_figure?.Destroy();
        m_figure = m_pedestal.Node("Figure", Vector3.Zero);
        if (m_mounts[m_mount].Length == 0)
        {
            Figure(m_figure, Worn.Rider);
            return;
        }
        var mount = Figure(m_figure, Worn.ModelOf("Figures/" + m_mounts[m_mount]));
        // The rider hangs on a node tied to the mount's own "saddle" node, not on the pedestal, so
        // he sits where that model has its saddle.
        var saddle = m_figure.Node("saddle", Vector3.Zero);
        saddle.With<ModelExternalNode>(node => (node.model, node.nodeName) = (mount, "saddle"));
        Figure(saddle, Worn.Seated);
    }

    static ModelRenderer Figure(SceneObject parent, Model model)
    {
        var node = parent.Node(model.Name, Vector3.Zero);
        // The node stays inactive until the model and its starting values are set, so the renderer
        // first becomes active with both in place.
        node.SetActive(false);
        var figure = node.Add<ModelRenderer>();
        figure.model = model;
        figure.initialBooleans = [new() { name = "on_ground", value = true }];
        node.SetActive(true);
        return figure;
    }
}
