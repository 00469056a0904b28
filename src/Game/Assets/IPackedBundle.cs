namespace Vornhale.Game;

/// <summary>Content that is not part of the game itself. It holds pictures, sounds and shapes, never code.</summary>
public interface IPackedBundle
{
    BundleLibrary? Library { get; }

    T? Load<T>(string name) where T : class;
}
