using System.Globalization;
using Vornhale.Content.Tests;
using Vornhale.Desktop;
using Vornhale.Engine.Desktop;

namespace Vornhale.Playthrough;

/// <summary>
/// A fresh game in a real window, stepped as fast as the machine can. Faults in hooks fail the test. Pictures lie in
/// <c>results/pictures</c> afterwards, for eyes.
/// </summary>
public abstract class SceneTest : IDisposable
{
    static Stage? s_stage;

    readonly List<string> m_faults = [];

    protected SceneTest()
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;

        // Whoever played before leaves no progress behind, nor is it still being written.
        DataFolder.Finish();
        if (Directory.Exists(DataPath)) Directory.Delete(DataPath, recursive: true);
        if (s_stage is not null)
        {
            s_stage.Restart();
        }
        else
        {
            StaticFields.Keep();
            s_stage = new Stage(new DesktopOptions { IsUnattended = true, Width = 1280, Height = 720, DataPath = DataPath });
        }

        Log.Line += Hear;
    }

    protected static Stage Stage => s_stage!;

    static string ResultPath { get; } = FindResults();

    static string DataPath => Path.Combine(ResultPath, "data");

    static string FindResults()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Vornhale.slnx"))) folder = folder.Parent;
        return Path.Combine(folder?.FullName ?? AppContext.BaseDirectory, "results");
    }

    void Hear(LogKind kind, string text)
    {
        if (kind == LogKind.Exception) m_faults.Add(text);
    }

    protected static float Ground(float x) =>
        PhysicsManager.Instance!.GetGroundHeight(x, out var height) ? height : throw new InvalidOperationException($"There is no ground at {x}.");

    /// <summary>A run in which another hunter than usual comes, so far behind the rider.</summary>
    protected static T Hunt<T>(string hunter, float behind) where T : Threat
    {
        PlaceRun.SetUp();
        Stage.Step(0.2);
        PlaceRun.Start();
        Threat.Instance!.Object.DestroyNow();
        Stage.Step(1);
        Location.Instance!.spawnSettings.threatPrefab = AssetStore.Load<Threat>("Threats/" + hunter);
        Location.Instance.SpawnThreat(Player.Instance!.Object.Position.X - behind);
        return (T)Threat.Instance!;
    }

    /// <summary>Runs a frame, returns what it shows, and keeps it under this name.</summary>
    protected Image Picture(string name)
    {
        var image = Stage.TakePicture();
        image.Save(Path.Combine(ResultPath, "pictures", $"{GetType().Name}.{name}.png"));
        return image;
    }

    /// <summary>The same in half a screen, at 4:3, at 21:9 and in the usual window: nothing may be cut or covered in any.</summary>
    protected void PictureInEveryWindow(string name)
    {
        var board = new Image(1920, 1440, new uint[1920 * 1440]);
        foreach (var (width, height, left, top) in new[] { (640, 720, 1280, 0), (960, 720, 0, 720), (960, 411, 960, 720), (1280, 720, 0, 0) })
        {
            Stage.Platform.Resize(width, height);
            for (var i = 0; i < 500 && (Stage.Platform.Width, Stage.Platform.Height) != (width, height); i++)
            {
                // The system takes its time.
                Thread.Sleep(2);
                Stage.Step(0);
            }
            Stage.Step(0.1);
            board.Paste(Stage.TakePicture(), left, top);
        }
        board.Save(Path.Combine(ResultPath, "pictures", $"{GetType().Name}.{name}.png"));
    }

    public virtual void Dispose()
    {
        Log.Line -= Hear;
        GC.SuppressFinalize(this);
        Assert.True(m_faults.Count == 0, string.Join("\n", m_faults.Distinct().Take(5)));
    }
}
