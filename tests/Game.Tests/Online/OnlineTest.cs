using System.Text;

namespace Vornhale.Game.Tests;

/// <summary>The online manager with a server that says what a test wants.</summary>
public abstract class OnlineTest : GameTest
{
    // Status, reason or body for each path; whatever is missing is granted.
    protected readonly Dictionary<string, string> m_answers = new()
    {
        ["/login"] = """{"player":{"player_id":"me"},"config":{"flags":["a","b","a"]}}""",
        ["/profile/update"] = """{"player_id":"me"}"""
    };
    protected readonly List<string> m_asked = [], m_heard = [];
    protected readonly OnlineManager m_online;

    protected OnlineTest()
    {
        OnlineClient.ChosenServer = "https://example.org";
        Platform.Network.Server = request =>
        {
            var path = new Uri(request.Address).AbsolutePath["/api".Length..];
            m_asked.Add(path);
            var answer = m_answers.GetValueOrDefault(path, "{}");
            return int.TryParse(answer, out var status) ? new() { Status = status }
                : new() { Status = 200, Body = Encoding.UTF8.GetBytes($"{{\"result\":{answer}}}") };
        };
        Make<SaveGameManager>();
        Make<OnlineClient>();
        m_online = Make<OnlineManager>();
        m_online.LoggedIn += () => m_heard.Add("in");
        m_online.LoggedOut += () => m_heard.Add("out");
    }

    protected void Queue(OnlineTask task) => m_online.AddTask(task, finished => m_heard.Add($"{finished.Url.Split('?')[0]} {finished.LastResult}"));

    protected static string All(List<string> lines) => string.Join(", ", lines);

    protected void Play(float seconds = 1)
    {
        m_asked.Clear();
        m_heard.Clear();
        m_online.Init();
        Seconds(seconds);
    }
}
