/*
 * Plays the part of a recorder with a state machine and delays, capturing nothing. Start, stop and
 * preview only change the state; OnFrame drives the machine, and OnStateUpdated gives the answer
 * once the delay for that state has passed. A request made in the wrong state is answered at once
 * with an error text.
 */
namespace Vornhale.Game.Quennet;

/// <summary>Pretends to record, for those who try out the screens around it.</summary>
public sealed class ReplayManager_Test : ReplayManager
{
    public enum State { None, StartingRecording, Recording, StoppingRecording, PreviewingRecording }

    public bool testEnabled = true;
    public float startRecordingDelay = 1, stopRecordingDelay = 0.5f, previewRecordingDelay = 2;

    /// <summary>What shall go wrong; empty is nothing.</summary>
    public string startRecordingError = "", stopRecordingError = "", previewRecordingError = "";

    SimpleStateMachine<State> m_state = new();
    bool m_hasRecording;

    public override bool IsAvailable => testEnabled;

    public override bool IsRecording => m_state.State == State.Recording;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Replaces the field's first machine, which has no callback. Without one, no request would
        // ever leave its waiting state.
        m_state = new SimpleStateMachine<State> { StateUpdated = OnStateUpdated };
        m_state.SetState(State.None, false);
    }

    public override void StartRecording(bool microphoneEnabled)
    {
        if (m_state.State != State.None) TellStarted(InvalidState);
        else m_state.SetState(State.StartingRecording, false);
    }

    public override void StopRecording()
    {
        if (m_state.State != State.Recording)
        {
            TellStopped(InvalidState);
            return;
        }
        // Set when the stop is accepted, not when it is answered, so a stop told with
        // stopRecordingError still leaves something to preview.
        m_hasRecording = true;
        m_state.SetState(State.StoppingRecording, false);
    }

    public override void PreviewRecording()
    {
        if (m_state.State != State.None) TellPreviewed(InvalidState);
        else if (!m_hasRecording) TellPreviewed("No test recording to preview");
        else m_state.SetState(State.PreviewingRecording, false);
    }

    public override void DiscardRecording() => m_hasRecording = false;

    string InvalidState => "Invalid test state: " + m_state;

    protected override void OnFrame() => m_state.UpdateState();

    void OnStateUpdated(State state, float seconds, float gameSeconds)
    {
        switch (state)
        {
            // The state changes before the answer goes out, so a listener that calls StopRecording
            // from it already finds Recording. With an error text the state returns to None, and a
            // new start is accepted.
            case State.StartingRecording when seconds >= startRecordingDelay:
                m_state.SetState(startRecordingError.Length == 0 ? State.Recording : State.None, false);
                TellStarted(startRecordingError);
                break;
            case State.StoppingRecording when seconds >= stopRecordingDelay:
                m_state.SetState(State.None, false);
                TellStopped(stopRecordingError);
                break;
            case State.PreviewingRecording when seconds >= previewRecordingDelay:
                m_state.SetState(State.None, false);
                TellPreviewed(previewRecordingError);
                break;
        }
    }
}
