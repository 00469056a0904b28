/*
 * Takes its whole address from the caller, unchanged, and adds it to the text form to tell
 * requests apart.
 */
namespace Vornhale.Game;

/// <summary>Passes a report on to another server.</summary>
public sealed class OnlineTask_SubmitCountlyRequest(string url) : OnlineTask
{
    readonly string m_url = url;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.SubmitCountlyRequest;

    public override string Url => m_url;

    public override string ToString() => $"{base.ToString()} - {m_url}";
}
