using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vornhale.Content.Tests;

/// <summary>What is played, seen and heard is there before the first test of this project.</summary>
static class AllContent
{
    [ModuleInitializer]
    internal static void Register() => AssetStore.Register(Assembly.Load("Vornhale.Content"));
}
