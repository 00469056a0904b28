/*
 * Carries one support letter to the server: id, category and text are fixed at construction, so
 * each call of GetPostData builds a new dictionary with the same three values.
 */
namespace Vornhale.Game;

/// <summary>A letter to whoever runs the server.</summary>
public sealed class OnlineTask_SubmitSupportTicket(string ticketId, string category, string body) : OnlineTask
{
    public override OnlineTaskPriority Priority => OnlineTaskPriority.SubmitSupportTicket;

    public override string Url => "/support/submit";

    public override Dictionary<string, object?> GetPostData() => new() { ["ticket_id"] = ticketId, ["category"] = category, ["body"] = body };

    public override string ToString() => $"{base.ToString()} - {ticketId}, {category}, {body}";
}
