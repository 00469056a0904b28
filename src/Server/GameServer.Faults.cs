using System.Text;
using System.Text.Json;

namespace Vornhale.Server;

// For tests: how the server should misbehave, as told by a POST to "/faults".
sealed partial class GameServer
{
    sealed class Fault
    {
        /// <summary>Path of the requests that go wrong; empty for all.</summary>
        public string Path { get; set; } = "";

        /// <summary>How many requests go wrong.</summary>
        public int Times { get; set; } = 1;

        /// <summary>Seconds before the answer.</summary>
        public double Delay { get; set; }

        /// <summary>Status code of the answer. 0: the server answers as usual, after the delay.</summary>
        public int Status { get; set; }
        public Dictionary<string, string> Headers { get; set; } = [];
        public string Body { get; set; } = "";

        /// <summary>If set, the answer has this many bytes instead of the body.</summary>
        public long Size { get; set; }

        /// <summary>The connection breaks in the middle of the answer.</summary>
        public bool Breaks { get; set; }
    }

    static readonly JsonSerializerOptions s_faultOptions = new() { PropertyNameCaseInsensitive = true };

    readonly List<Fault> m_faults = [];
    readonly List<string> m_asked = [];

    /// <summary>True when the request has been answered.</summary>
    async Task<bool> Misbehave(HttpContext context, string path, byte[] body)
    {
        Fault? fault;
        lock (m_lock)
        {
            if (path == "/faults")
            {
                if (body.Length > 0) m_faults.Add(JsonSerializer.Deserialize<Fault>(body, s_faultOptions)!);
                else m_faults.Clear();
            }
            else if (path != "/asked")
            {
                m_asked.Add(path);
            }
            fault = path is "/faults" or "/asked" ? null : m_faults.Find(entry => entry.Times > 0 && (entry.Path.Length == 0 || entry.Path == path));
            if (fault is not null) fault.Times--;
        }
        if (path is "/faults" or "/asked")
        {
            string asked;
            lock (m_lock) asked = string.Join('\n', m_asked);
            await context.Response.WriteAsync(asked);
            return true;
        }
        if (fault is null) return false;
        await Task.Delay(TimeSpan.FromSeconds(fault.Delay), context.RequestAborted);
        if (fault.Status == 0) return false;
        context.Response.StatusCode = fault.Status;
        foreach (var (name, value) in fault.Headers) context.Response.Headers[name] = value;
        var bytes = Encoding.UTF8.GetBytes(fault.Body);
        var length = fault.Size > 0 ? fault.Size : bytes.Length;
        context.Response.ContentLength = length;
        if (fault.Size > 0)
        {
            var filler = Encoding.ASCII.GetBytes(new string(' ', 64 * 1024));
            for (var left = length; left > 0; left -= filler.Length)
                await context.Response.Body.WriteAsync(filler.AsMemory(0, (int)Math.Min(left, filler.Length)), context.RequestAborted);
        }
        else
        {
            await context.Response.Body.WriteAsync(bytes.AsMemory(0, fault.Breaks ? bytes.Length / 2 : bytes.Length));
        }
        if (fault.Breaks)
        {
            await context.Response.Body.FlushAsync();
            context.Abort();
        }
        return true;
    }
}
