namespace Vornhale.Game;

/// <summary>The index of a bundle: which shared sounds, models and materials its content fills.</summary>
public sealed class BundleLibrary(string name) : Asset(name)
{
    public int version;
    public List<BundleAsset_AudioClip> audioClips = [];
    public List<BundleAsset_ModelMesh> modelMeshes = [];
    public List<BundleAsset_Texture> textures = [];
    public List<BundleAsset_ModelMeshSpare> modelMeshesSpare = [];

    public void LinkAll(int spareIndex) { }

    public void UnlinkAll() { }
}
