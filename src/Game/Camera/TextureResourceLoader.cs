namespace Vornhale.Game;

/// <summary>
/// Shows the picture of a given name on its object, which may be a widget or have a surface, and unloads the picture when switched off. The content provides
/// such pictures as "Common/Textures/NAME". If there is none of that name, the widget or surface stays empty.
/// </summary>
public sealed class TextureResourceLoader : Component
{
    /// <summary>The object that shows the picture; null for the loader's own.</summary>
    public SceneObject? target;
    public string defaultTextureName = "";

    /// <summary>Whether the default picture is shown until another one is asked for.</summary>
    public bool autoLoadDefault;

    /// <summary>Index of the surface's material that shows the picture. If there are fewer materials, the last one does.</summary>
    public int materialIndex;

    string m_name = "", m_loadedName = "";
    Texture? m_texture;
    Picture? m_picture;
    Material? m_material;
    bool m_hasTarget;

    public string TextureName
    {
        get => m_name;
        set
        {
            m_name = value;
            if (IsActiveAndEnabled) Load();
        }
    }

    /// <summary>Whether the picture has been loaded and is shown.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>The surface's own material that carries the picture; null for a widget.</summary>
    public Material? Material
    {
        get
        {
            FindTarget();
            return m_material;
        }
    }

    protected override void OnCreated()
    {
        m_hasTarget = false;
        FindTarget();
    }

    protected override void OnEnabled()
    {
        if (autoLoadDefault && m_name.Length == 0) m_name = defaultTextureName;
        Load();
    }

    protected override void OnFrame() => Load();

    protected override void OnDisabled() => Unload();

    void FindTarget()
    {
        if (m_hasTarget) return;
        m_hasTarget = true;
        var shown = target.OrNull() ?? Object;
        m_picture = shown.Get<Picture>();
        m_material = shown.Get<Renderer>() is { materials.Length: > 0 } renderer ? OwnMaterial(renderer, Math.Min(materialIndex, renderer.materials.Length - 1))
            : null;

        // A widget or surface that has a picture of its own keeps it until another has been loaded.
        if (m_picture?.texture is null && m_material?.MainTexture is null) Show(null);
    }

    static Material? OwnMaterial(Renderer renderer, int index)
    {
        if (index == 0) return renderer.OwnMaterial;
        renderer.materials = [.. renderer.materials];
        return renderer.materials[index] = renderer.materials[index]?.MakeCopy();
    }

    void Load()
    {
        if (m_loadedName != m_name)
        {
            Unload();
            if (!AssetManager.IsInstantiated) return;
            m_loadedName = m_name;
            m_texture = AssetManager.LoadAsset<Texture>("Textures/" + m_name);
        }
        if (IsLoaded || m_texture is not { IsReady: true }) return;
        IsLoaded = true;
        Show(m_texture);
    }

    void Unload()
    {
        if (m_loadedName.Length > 0) Show(null);
        AssetManager.UnloadAsset(m_texture);
        m_texture = null;
        m_loadedName = "";
        IsLoaded = false;
    }

    void Show(Texture? texture)
    {
        if (m_picture.OrNull() is { } picture) picture.texture = texture ?? Texture.Nothing;

        // An opaque surface stays a blank sheet: with an empty picture it would be a black hole.
        if (m_material is { } material) material.MainTexture = texture ?? (material.IsTransparent ? Texture.Nothing : null);
    }
}
