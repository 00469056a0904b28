namespace Vornhale.Game;

/// <summary>Formats a text once, so that the first score of a run does not have to wait for it.</summary>
public sealed class ScriptWarmer : Component
{
    protected override void OnStarted() => _ = string.Format("{0} {1}", "warmer", 123);
}
