using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vornhale.Support;

/// <summary>The small server, running as a program of its own. It ends with the program that started it.</summary>
public sealed class ServerProcess : IDisposable
{
    readonly Process m_process;
    readonly HttpClient m_http = new(new HttpClientHandler { UseCookies = false, UseProxy = false });

    readonly bool m_ownsFolder;
    readonly Task<string> m_complaints;

    /// <param name="folder">The server's data folder. If null, it gets a new one, which is deleted at the end.</param>
    /// <param name="port">0 for any free port.</param>
    /// <param name="options">More options for its command line.</param>
    public ServerProcess(string? folder = null, int port = 0, params string[] options)
    {
        m_ownsFolder = folder is null;
        Folder = folder ?? Directory.CreateTempSubdirectory("vornhale-server").FullName;

        // Built beside the tests, in the same configuration.
        var here = AppContext.BaseDirectory.TrimEnd(Path.DirectorySeparatorChar);
        var root = Directory.GetParent(here)!.Parent!.Parent!.Parent!.Parent!.FullName;
        var program = Path.Combine(root, "src", "Server", "bin", Path.GetFileName(Path.GetDirectoryName(here)!), Path.GetFileName(here), "Vornhale.Server.dll");

        // The runtime that runs the test can run the server, wherever it was installed.
        var runtime = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "..", "..", "..", OperatingSystem.IsWindows() ? "dotnet.exe"
            : "dotnet"));
        m_process = Process.Start(new ProcessStartInfo(runtime, [program, "--faults", "--port", port.ToString(), "--data", Folder, .. options])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        m_complaints = m_process.StandardError.ReadToEndAsync();
        var line = m_process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server does not start. " + Complaints);
        Address = line[line.IndexOf("http", StringComparison.Ordinal)..] + "/api";
    }

    public string Folder { get; }

    /// <summary>The server's address, ending in "/api".</summary>
    public string Address { get; }

    public int Port => new Uri(Address).Port;

    /// <summary>Makes the server misbehave from now on, as described by a table in JSON. Null ends that.</summary>
    public void Misbehave(string? fault) => m_http.PostAsync(Address + "/faults", new StringContent(fault ?? "")).Wait();

    /// <summary>The error messages that the server has printed. Waits until it has ended.</summary>
    public string Complaints => m_complaints.Result;

    /// <summary>The paths of all requests so far, in order.</summary>
    public string[] Asked => m_http.GetStringAsync(Address + "/asked").Result.Split('\n', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The status code for a request with this cookie, or from somebody who is not logged in.</summary>
    public int StatusFor(string path, string? body = null, string cookie = "")
    {
        using var answer = Ask(path, body, cookie);
        return (int)answer.StatusCode;
    }

    HttpResponseMessage Ask(string path, string? body, string cookie)
    {
        using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, Address + path)
        {
            Content = body is null ? null
            : new StringContent(body)
        };
        if (cookie.Length > 0) request.Headers.Add("cookie", cookie);
        return m_http.Send(request);
    }

    /// <summary>Returns the answer, or an empty text if the request fails.</summary>
    public string Read(string path, string? body, string cookie)
    {
        using var answer = Ask(path, body, cookie);
        return answer.IsSuccessStatusCode ? answer.Content.ReadAsStringAsync().Result : "";
    }

    /// <summary>Logs a player in. Returns the cookie that identifies them from then on, or an empty text if they are refused.</summary>
    public string LogIn(string name)
    {
        using var answer = Ask("/login", $$"""{"dev_id":"the very own device of {{name}}"}""", "");
        return answer.Headers.TryGetValues("set-cookie", out var given) ? given.First() : "";
    }

    /// <summary>Logs another player in, sends their profile, and submits a score. Returns the player's id on the server.</summary>
    public string Invite(string name, string portrait, int stars, string mission = "", int score = 0)
    {
        var cookie = LogIn(name);
        var player =
            Read("/profile/update",
            $$"""{"player_name":"{{name}}","player_avatar":"{{portrait}}","player_rank":{{stars / 10 + 1}},"player_stars":{{stars}},"player_medals_gold":2,"player_medals_bronze":11}""", cookie);
        if (mission.Length > 0) Score(cookie, mission, score);
        return player.Split("\"player_id\":\"")[1].Split('"')[0];
    }

    /// <summary>Submits a score, and returns the status code.</summary>
    public int Score(string cookie, string mission, int score) => StatusFor("/scores/submit", $$"""{"lb_id":"{{mission}}","score":{{score}}}""", cookie);

    /// <summary>Ends the server at once, whatever it is doing.</summary>
    public void Kill()
    {
        m_process.Kill();
        m_process.WaitForExit();
    }

    public void Dispose()
    {
        if (!m_process.HasExited) Kill();
        m_process.Dispose();
        m_http.Dispose();
        if (m_ownsFolder) Directory.Delete(Folder, recursive: true);
    }
}
