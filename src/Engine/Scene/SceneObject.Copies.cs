using System.Numerics;

namespace Vornhale.Engine;

// Copies of templates, and messages by name.
public sealed partial class SceneObject
{
    /// <summary>
    /// Copies the tree with all its components. Everything in it is created before anything is enabled, inside this call.
    /// The copy keeps the template's name, shares its assets and points inner references at itself.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool? active = null) => throw new NotImplementedException();

    /// <summary>A copy at a pose in the world.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null, bool? active = null) => throw new NotImplementedException();

    /// <summary>Calls the method of this name, with at most one argument, on every component that has it. Nobody has to answer.</summary>
    public void Send(string message, object? value = null) => throw new NotImplementedException();

    /// <summary>As <see cref="Send"/>, to everything below as well.</summary>
    public void Broadcast(string message, object? value = null) => throw new NotImplementedException();
}
