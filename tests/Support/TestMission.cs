using System.Reflection;

namespace Vornhale.Support;

/// <summary>A mission that does nothing, for rules that only apply while there is one.</summary>
public sealed class TestMission : Mission
{
    public static void Begin(string name = "test") => Begin<TestMission>(name);

    /// <summary>Begins a mission with rules of its own.</summary>
    public static void Begin<T>(string name = "test") where T : Mission, new() =>
        typeof(Mission).GetField("s_instance", BindingFlags.Static | BindingFlags.NonPublic)!.SetValue(null, new SceneObject(name).Add<T>());

    /// <summary>Sets the body that the mission falls back to when a body does not say what comes next.</summary>
    public static void RideAs(PlayerReference? rider) => typeof(Mission)
        .GetField("m_defaultPlayerReference", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(Instance, rider);

    /// <summary>Sets how far the ride has come, as hunters take nothing before it has begun.</summary>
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
