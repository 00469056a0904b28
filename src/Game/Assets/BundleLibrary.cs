namespace Vornhale.Game;

/// <summary>The index of a bundle: its content, and the shared sounds, models and materials that use it while the bundle is loaded.</summary>
public sealed class BundleLibrary(string name) : Asset(name)
{
    /// <summary>Has no effect: there is one version of everything.</summary>
    public int version;
    public List<BundleAsset_AudioClip> audioClips = [];
    public List<BundleAsset_ModelMesh> modelMeshes = [];
    public List<BundleAsset_Texture> textures = [];
    public List<BundleAsset_ModelMeshSpare> modelMeshesSpare = [];

    /// <summary>
    /// Puts the content into the shared assets. With a spare index other than -1, the model at that index gets its spare shape, and the usual shapes are left
    /// out.
    /// </summary>
    public void LinkAll(int spareIndex)
    {
        foreach (var clip in audioClips) clip.Link();
        foreach (var texture in textures) texture.Link();
        if (spareIndex == -1)
            foreach (var mesh in modelMeshes) mesh.Link();
        else
            foreach (var mesh in modelMeshesSpare) mesh.LinkSpare(spareIndex);
    }

    public void UnlinkAll()
    {
        foreach (var clip in audioClips) clip.Unlink();
        foreach (var mesh in modelMeshes) mesh.Unlink();
        foreach (var texture in textures) texture.Unlink();
        foreach (var mesh in modelMeshesSpare) mesh.Unlink();
    }
}
