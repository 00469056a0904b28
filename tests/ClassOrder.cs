using Xunit.Abstractions;

namespace Vornhale.Support;

/// <summary>
/// Runs the classes of a test project in another order, the same for the same number: <c>VORNHALE_TEST_ORDER=7 ./test</c>. All games of a project
/// share one process, and none may depend on those before it.
/// </summary>
public sealed class ClassOrder : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections)
    {
        if (!int.TryParse(Environment.GetEnvironmentVariable("VORNHALE_TEST_ORDER"), out var seed)) return testCollections;
        ITestCollection[] classes = [.. testCollections.OrderBy(one => one.DisplayName, StringComparer.Ordinal)];
        new Random(seed).Shuffle(classes);
        return classes;
    }
}
