/*
 * Refuses each request by raising the matching finished event with an error before the call
 * returns, so listeners must subscribe first.
 */
namespace Vornhale.Game.Quennet;

/// <summary>For systems that cannot record the screen.</summary>
public class ReplayManager_None : ReplayManager
{
    const string NotSupported = "Not supported";

    public override void StartRecording(bool microphoneEnabled) => TellStarted(NotSupported);

    public override void StopRecording() => TellStopped(NotSupported);

    public override void PreviewRecording() => TellPreviewed(NotSupported);
}
