namespace Vornhale.Game;

/// <summary>Decides which objects a search should find.</summary>
public interface IFinderByIteration
{
    bool isVaild(SceneObject node);
}
