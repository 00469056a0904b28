using System.Reflection;
using System.Runtime.CompilerServices;
using Vornhale.Engine;

namespace Vornhale.Content;

/// <summary>Has the game compiled while the title stands there. Otherwise the first shop, album or hunter would have to wait for it.</summary>
sealed class Foresight : Component
{
    [Asset("Managers/Foresight")]
    static SceneObject Build() => Make.Template("Foresight").With<Foresight>();

    protected override void OnFrame()
    {
        if (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true, TimeSinceOpen: > 0.3f }) return;
        Enabled = false;
        new Thread(Compile) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "Foresight" }.Start();
    }

    static void Compile()
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        const MethodImplAttributes Foreign = MethodImplAttributes.InternalCall | MethodImplAttributes.Runtime;
        var rules = new[] { typeof(GUIScreen), typeof(Mission), typeof(Component) }.SelectMany(part => part.Assembly.GetTypes());
        foreach (var type in rules.Concat(typeof(Foresight).Assembly.GetTypes().Where(IsMetOnTheWay)))
        {
            if (type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMethods(Own))
                if (!method.IsAbstract && !method.IsGenericMethodDefinition && (method.MethodImplementationFlags & Foreign) == 0
                    && (method.Attributes & MethodAttributes.PinvokeImpl) == 0) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    /// <summary>Of the content only what lives or is worn: most recipes are needed once or never.</summary>
    static bool IsMetOnTheWay(Type type) =>
        type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Costume)) || (type.DeclaringType is { } outer && IsMetOnTheWay(outer));
}
