using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>What stands on 30 km of a mountain: <c>Spawned place=FrostPeaks</c>. The first number of each rule, then of everything that was put
/// there.</summary>
static class SpawnedFigures
{
    public static void Run()
    {
        var metres = float.Parse(Figure.Option("metres") ?? "30000");
        using var game = new WholeGame();
        Rng.State = uint.Parse(Figure.Option("seed") ?? "1");

        // Who has learnt everything rides the usual course.
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone;
        AssetStore.Load<SceneObject>("Scenes/Ride/Main_" + (Figure.Option("place") ?? "FrostPeaks"))!.Copy();
        while (GUIScreenManager.CurrentScreen is not GUIScreen_Game { IsTransitioning: false }) Runtime.Frame(1 / 60.0);
        var census = Support.Census.Take(metres);
        foreach (var (rule, count) in census.Rules)
            Figure.Print("rule." + string.Join('|', rule.prefabs.Select(prefab => prefab.Name).Distinct()), count, "times");
        foreach (var (name, count) in census.Things.OrderBy(thing => thing.Name, StringComparer.Ordinal)) Figure.Print("thing." + name, count, "copies");
    }
}
