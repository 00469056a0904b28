using System.Reflection;

namespace Vornhale.Support;

/// <summary>A mission that is merely there, for rules that hold only while one exists.</summary>
public sealed class TestMission : Mission
{
    public static void Begin(string name = "test") => Begin<TestMission>(name);

    /// <summary>One with rules of its own.</summary>
    public static void Begin<T>(string name = "test") where T : Mission, new() =>
        typeof(Mission).GetField("s_instance", BindingFlags.Static | BindingFlags.NonPublic)!.SetValue(null, new SceneObject(name).Add<T>());

    /// <summary>What it falls back to when a body does not say what comes next.</summary>
    public static void RideAs(PlayerReference? rider) => typeof(Mission)
        .GetField("m_defaultPlayerReference", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(Instance, rider);

    /// <summary>Hunters take nothing before the ride has begun.</summary>
    public static void RideTo(int distance) => typeof(Mission)
        .GetField("m_currentDistance", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(Instance, distance);

    public override bool IsMultiplayer => false;

    public override bool EnablePowerups => false;

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => false;

    protected override void OnStartMission() { }

    protected override void OnUpdateMission() { }

    protected override void OnPauseMission() { }

    protected override void OnResumeMission() { }

    protected override void OnGameLoaded() { }

    protected override void OnPlayerSpawned() { }

    protected override void OnPlayerKilled() { }
}
