namespace Vornhale.Game;

// What the player sets off on.
public abstract partial class Mission
{
    public List<MissionStartingMount> startingMounts = [];

    StartingMount? m_currentStartingMount;
    int m_currentStartingMountIndex;
    SceneObject? m_currentStartingMountNPC;

    public string SelectedStartingMountKey => "starting_mount_" + Name;

    public SceneObject? CurrentStartingMountNPC => m_currentStartingMountNPC.OrNull();

    public int UnlockedStartingMountCount => startingMounts.Count(mount => mount.IsFinalised);

    public StartingMount? GetCurrentStartingMount() => m_currentStartingMount;

    public MissionStartingMount? GetCurrentStartingMountConfig() =>
        startingMounts.Count == 0 ? null : startingMounts[m_currentStartingMount is not null ? m_currentStartingMountIndex : GetSelectedStartingMountIndex()];

    /// <summary>The chosen mount, or the first one if the choice is locked: this device may remember a mount that is not unlocked in the save game.</summary>
    public int GetSelectedStartingMountIndex() =>
        Math.Max(0, startingMounts.FindIndex(mount => mount.IsFinalised && mount.Name == Preferences.GetText(SelectedStartingMountKey)));

    public void SelectStartingMount(int index)
    {
        if (startingMounts.Count > 0) SelectStartingMount(startingMounts[Math.Clamp(index, 0, startingMounts.Count - 1)]);
    }

    public void SelectStartingMount(MissionStartingMount startingMount)
    {
        Preferences.SetText(SelectedStartingMountKey, startingMount.Name, isChosen: true);
        if (IsLive) Instance?.LoadCurrentStartingMount();
    }

    /// <summary>
    /// Selects the starting mount that goes with what was just put on. Players who put on a vehicle want to sit in it, and those who put on a board want to get
    /// out of their vehicle again. A board does not replace other mounts, such as animals, as they carry the rider and his board alike.
    /// </summary>
    public void SetOutOn(ItemSet worn)
    {
        if (startingMounts.Find(mount => mount.itemSetName == worn.name) is not { } mount) return;
        if (worn != GetCurrentEquipmentSet() || startingMounts[GetSelectedStartingMountIndex()].itemSetName.Length > 0) SelectStartingMount(mount);
    }

    public void SelectNextStartingMount()
    {
        if (startingMounts.Count < 2) return;
        var selected = GetSelectedStartingMountIndex();
        for (var step = 1; step <= startingMounts.Count; step++)
        {
            var mount = startingMounts[(selected + step) % startingMounts.Count];
            if (!mount.IsFinalised) continue;
            SelectStartingMount(mount);
            return;
        }
    }

    public bool SelectNexUnlocktStartingMount()
    {
        var selected = GetSelectedStartingMountIndex();
        for (var step = 1; step <= startingMounts.Count; step++)
        {
            var index = (selected + step) % startingMounts.Count;
            if (startingMounts[index] is not { IsComplete: true, IsFinalised: true } mount) continue;
            if (index == selected) return false;
            SelectStartingMount(mount);
            return true;
        }
        return false;
    }

    void LoadCurrentStartingMount()
    {
        UnloadCurrentStartingMount();
        var index = GetSelectedStartingMountIndex();
        if (index >= startingMounts.Count) return;
        m_currentStartingMount = AssetManager.LoadAsset<StartingMount>("StartingMounts/" + startingMounts[index].startingMountName, true);
        m_currentStartingMountIndex = index;
    }

    void UnloadCurrentStartingMount()
    {
        if (m_currentStartingMount is not null) AssetManager.UnloadAsset(m_currentStartingMount);
        m_currentStartingMount = null;
        ReturnStartingMountNPC();
    }

    void ReturnStartingMountNPC()
    {
        if (m_currentStartingMountNPC.OrNull() is { } npc) Pool.Despawn(npc);
        m_currentStartingMountNPC = null;
    }
}
