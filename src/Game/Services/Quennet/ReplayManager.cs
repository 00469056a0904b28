namespace Vornhale.Game.Quennet;

/// <summary>Records the screen, where that is possible. Each event brings what went wrong, or nothing.</summary>
public abstract class ReplayManager : Singleton<ReplayManager>
{
    public static event Action<string>? StartRecordingFinished, StopRecordingFinished, PreviewRecordingFinished;

    public virtual bool IsAvailable => false;

    public virtual bool IsRecording => false;

    public virtual void StartRecording(bool microphoneEnabled) { }

    public virtual void StopRecording() { }

    public virtual void PreviewRecording() { }

    public virtual void DiscardRecording() { }
}
