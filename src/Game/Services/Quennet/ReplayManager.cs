namespace Vornhale.Game.Quennet;

/// <summary>Records the screen, where that is possible. Each event is raised with what went wrong, or an empty text.</summary>
public abstract class ReplayManager : Singleton<ReplayManager>
{
    public static event Action<string>? StartRecordingFinished, StopRecordingFinished, PreviewRecordingFinished;

    public virtual bool IsAvailable => false;

    public virtual bool IsRecording => false;

    public abstract void StartRecording(bool microphoneEnabled);

    public abstract void StopRecording();

    public abstract void PreviewRecording();

    public virtual void DiscardRecording() { }

    protected static void TellStarted(string error) => StartRecordingFinished?.Invoke(error);

    protected static void TellStopped(string error) => StopRecordingFinished?.Invoke(error);

    protected static void TellPreviewed(string error) => PreviewRecordingFinished?.Invoke(error);
}
