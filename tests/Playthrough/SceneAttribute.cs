using Xunit.Abstractions;
using Xunit.Sdk;

namespace Vornhale.Playthrough;

/// <summary>A test that plays in the real window. All of them run on the thread that owns it. macOS opens windows on a program's first thread only,
/// which belongs to the test runner, so they are skipped there.</summary>
[AttributeUsage(AttributeTargets.Method)]
[XunitTestCaseDiscoverer("Vornhale.Playthrough.SceneDiscoverer", "Vornhale.Playthrough")]
public sealed class SceneAttribute : FactAttribute
{
    public SceneAttribute()
    {
        if (OperatingSystem.IsMacOS()) Skip = "macOS lets no test open a window.";
    }
}

public sealed class SceneDiscoverer(IMessageSink diagnostics) : IXunitTestCaseDiscoverer
{
    public IEnumerable<IXunitTestCase> Discover(ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo attribute) =>
        [new SceneCase(diagnostics, options.MethodDisplayOrDefault(), options.MethodDisplayOptionsOrDefault(), method)];
}

public sealed class SceneCase : XunitTestCase
{
    [Obsolete("For the test runner alone.", error: true)]
    public SceneCase() { }

    public SceneCase(IMessageSink diagnostics, TestMethodDisplay display, TestMethodDisplayOptions options, ITestMethod method)
        : base(diagnostics, display, options, method) { }

    public override Task<RunSummary> RunAsync(IMessageSink diagnostics, IMessageBus bus, object[] arguments, ExceptionAggregator aggregator,
        CancellationTokenSource cancellation) =>
        WindowThread.Run(() => base.RunAsync(diagnostics, bus, arguments, aggregator, cancellation).GetAwaiter().GetResult());
}

/// <summary>The one thread that may speak to the window.</summary>
static class WindowThread
{
    static readonly System.Collections.Concurrent.BlockingCollection<Action> s_work = [];

    static WindowThread() => new Thread(() =>
    {
        foreach (var work in s_work.GetConsumingEnumerable()) work();
    })
    { IsBackground = true, Name = "window" }.Start();

    public static Task<T> Run<T>(Func<T> work)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        s_work.Add(() =>
        {
            try { done.SetResult(work()); }
            catch (Exception e) { done.SetException(e); }
        });
        return done.Task;
    }
}
