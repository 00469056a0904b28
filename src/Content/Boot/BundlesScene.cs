/*
 * Shows the bundles as a grid of buttons above a smaller grid of test buttons. Build puts a
 * BundleTestManager on a bare template. Its OnCreated first makes the camera, and the bundle
 * manager and pool if there are none yet, then fills m_bundles and m_tests. Presses change
 * references or fields, and OnFrame reads these anew to set colours, scrolling and which buttons
 * are there. The tests work on the template from TestPrefab, which has to be loaded before it can
 * be copied or its snowman spawned.
 */
namespace Vornhale.Content;

/// <summary>
/// A button for each bundle, yellow while this scene asks for the bundle, and red otherwise. A click changes that. For trying out what a bundle brings, and
/// whether all of it is unloaded again.
/// </summary>
static class BundlesScene
{
    [Asset("Scenes/Bundles")]
    static SceneObject Build() => Make.Template("BundleTest").With<BundleTestManager>();

    /// <summary>
    /// The "Load test prefab" button asks for this very path, so the two strings have to change
    /// together.
    /// </summary>
    [Asset("Common/Prefabs/test_prefab")]
    static SceneObject TestPrefab() => Make.Template("test_prefab").With<BundleTestPrefab>(test =>
    {
        test.spawnParams = test.Object.Add<SpawnParams>();
        test.spawnParams.prefabs = [AssetStore.Load<SceneObject>("Course/snowman")!];
    });
}

/// <summary>Something to copy, and a rule with something to spawn.</summary>
public sealed class BundleTestPrefab : Component
{
    public SpawnParams? spawnParams;
}

public sealed class BundleTestManager : Component
{
    const int Columns = 4;
    const float Row = 130, Width = 2300, WheelStep = 260;

    readonly List<(GUIButton Button, BundleReference Bundle)> m_bundles = [];
    readonly List<(GUIButton Button, Func<bool> Applies)> m_tests = [];
    SceneObject m_list = null!;
    float m_bundleScrollPos;
    BundleTestPrefab? m_testPrefab;
    SceneObject? m_testInstance, m_testObject;

    protected override void OnCreated()
    {
        Canvas.MakeCamera(Object.Node("Canvas", System.Numerics.Vector3.Zero));
        // The loop below reads Instance.bundles, so a manager has to be there by then.
        if (BundleManager.Instance is null) AssetStore.Load<SceneObject>("Managers/BundleManager")!.Copy(Object);
        if (Pool.Instance is null) Object.Node("Pool", System.Numerics.Vector3.Zero).Add<Pool>();
        var page = Object.Node("Page", System.Numerics.Vector3.Zero);
        page.Layer = Canvas.Layer;
        page.Add<Panel>();

        m_list = ScreenKit.Corner(page, 0.5f, 1);
        foreach (var bundle in BundleManager.Instance!.bundles)
        {
            if (BundleManager.Instance.Find(bundle) is not { } reference) continue;
            // The count before adding is the next free cell, so a bundle skipped above leaves no
            // gap. The sixth button has count 5, thus column 1 and row 1: x = (1.5 / 4 - 0.5) *
            // 2300 = -287.5, y = -195.
            var (column, row) = (m_bundles.Count % Columns, m_bundles.Count / Columns);
            var button = MakeButton(m_list, bundle.Name, ((column + 0.5f) / Columns - 0.5f) * Width, -Row * (row + 0.5f), Width / Columns - 10, () =>
                Toggle(reference));
            m_bundles.Add((button, reference));
        }

        var tests = ScreenKit.Corner(page, 0.5f, 0);
        AddTest("Load test prefab", () => m_testPrefab is null, () =>
            m_testPrefab = AssetStore.Load<SceneObject>("Common/Prefabs/test_prefab")?.Get<BundleTestPrefab>());
        // While the field is set, it keeps the prefab reachable, and no collection can take it
        // back.
        AddTest("Unlink test prefab", () => m_testPrefab is not null, () => m_testPrefab = null);
        AddTest("Create test instance", () => m_testPrefab is not null && m_testInstance is null, () => m_testInstance = m_testPrefab!.Object.Copy(Object));
        AddTest("Spawn test object", () => m_testPrefab is not null && m_testObject is null, () =>
            m_testObject = Pool.Spawn(m_testPrefab!.spawnParams!.prefabs[0]));
        AddTest("Destroy test instance", () => m_testInstance is not null, () => Drop(ref m_testInstance));
        AddTest("Destroy test object", () => m_testObject is not null, () => Drop(ref m_testObject));
        AddTest("Unload unused assets", () => true, GC.Collect);

        void AddTest(string text, Func<bool> applies, Action then)
        {
            var (column, row) = (m_tests.Count % Columns, m_tests.Count / Columns);
            m_tests.Add((MakeButton(tests, text, ((column + 0.5f) / Columns - 0.5f) * Width, Row * (2 - row), Width / Columns - 10, then), applies));
        }
    }

    static GUIButton MakeButton(SceneObject parent, string text, float x, float y, float width, Action press)
    {
        var button = ScreenKit.Button<GUIButton>(parent, "usual", x, y, width, Row - 10, name: text);
        button.content!.AddLabel(text, 54, 0, 6, colour: ScreenKit.Ink).Fit(width - 60, Row - 40);
        GUIUtils.Listen(button, _ => press());
        return button;
    }

    // This alone loads or unloads nothing. That happens when the manager next updates its references, such as at the end of a scope.
    void Toggle(BundleReference bundle)
    {
        if (bundle.HasReference(Name)) bundle.RemoveReference(Name);
        else bundle.AddReference(Name);
    }

    /// <summary>
    /// Takes the field by reference, as its null is what hides this button and brings back the one
    /// that creates or spawns.
    /// </summary>
    static void Drop(ref SceneObject? o)
    {
        o?.Destroy();
        o = null;
    }

    protected override void OnFrame()
    {
        // The integer division rounds up to whole rows: 9 bundles give 12 / 4 = 3 rows, 390 high.
        // If the rows fit into the lower half of the canvas, this is 0 and nothing scrolls.
        var longest = Math.Max(0, (m_bundles.Count + Columns - 1) / Columns * Row - Canvas.Height / 2);
        m_bundleScrollPos = Math.Clamp(m_bundleScrollPos - Input.Wheel * WheelStep, 0, longest);
        m_list.LocalPosition = new(0, m_bundleScrollPos, 0);
        foreach (var (button, bundle) in m_bundles)
        {
            button.Theme = ScreenKit.Theme(bundle.HasReference(Name) ? "go" : "danger");
            // The list starts at the top edge, so a button shows while its centre lies in the
            // upper half of the canvas. Scrolled by 130, the first row is at 65 and hidden, and
            // the second takes its place at -65.
            button.Object.SetActive(button.Object.LocalPosition.Y + m_bundleScrollPos is < 0 and var y && y > -Canvas.Height / 2);
        }
        foreach (var (button, applies) in m_tests) button.Object.SetActive(applies());
    }
}
