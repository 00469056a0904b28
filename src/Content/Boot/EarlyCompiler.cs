using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Vornhale.Content;

/// <summary>
/// Has the game's code compiled while players look at the title or answer the questions before their first ride. Otherwise, the first shop, album or hunter
/// would have to wait for it.
/// </summary>
sealed class EarlyCompiler : Component
{
    [Asset("Managers/EarlyCompiler")]
    static SceneObject Build() => Make.Template("EarlyCompiler").With<EarlyCompiler>();

    protected override void OnFrame()
    {
        if (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true, TimeSinceOpen: > 0.3f }
            && GUIScreen.Get<GUIScreen_Tutorials>() is not { IsOpen: true, TimeSinceOpen: > 0.5f }) return;
        Enabled = false;
        new Thread(Compile) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "EarlyCompiler" }.Start();
    }

    static void Compile()
    {
        foreach (var part in new[] { typeof(GUIScreen), typeof(Mission), typeof(Component) }) Compile(part.Assembly, static _ => true);
        Compile(typeof(EarlyCompiler).Assembly, IsMetOnTheWay);
    }

    /// <summary>
    /// Finds methods by their numbers in the assembly's metadata, as a type that is asked for its list of methods keeps that list in memory for ever.
    /// </summary>
    static unsafe void Compile(Assembly part, Predicate<Type> isWanted)
    {
        if (!part.TryGetRawMetadata(out var start, out var length)) return;
        var file = new MetadataReader(start, length);
        foreach (var type in part.GetTypes())
        {
            if (type.ContainsGenericParameters || !isWanted(type)) continue;
            foreach (var handle in file.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.Handle(type.MetadataToken)).GetMethods())
            {
                var method = file.GetMethodDefinition(handle);
                var hasBody = method.RelativeVirtualAddress != 0;
                if (hasBody && method.GetGenericParameters().Count == 0)
                    RuntimeHelpers.PrepareMethod(part.ManifestModule.ModuleHandle.GetRuntimeMethodHandleFromMetadataToken(MetadataTokens.GetToken(handle)));
            }
        }
    }

    /// <summary>From the content, only components and costumes are compiled early: most recipes are needed once or never.</summary>
    static bool IsMetOnTheWay(Type type) =>
        type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Costume)) || (type.DeclaringType is { } outer && IsMetOnTheWay(outer));
}
