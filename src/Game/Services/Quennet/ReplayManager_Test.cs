namespace Vornhale.Game.Quennet;

/// <summary>Pretends to record, for those who try out the screens around it.</summary>
public sealed class ReplayManager_Test : ReplayManager
{
    public enum State { None, StartingRecording, Recording, StoppingRecording, PreviewingRecording }

    public bool testEnabled = true;
    public float startRecordingDelay = 1, stopRecordingDelay = 0.5f, previewRecordingDelay = 2;
    public string startRecordingError = "", stopRecordingError = "", previewRecordingError = "";
}
