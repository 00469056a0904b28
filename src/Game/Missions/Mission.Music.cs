/*
 * Keeps the bundles of the selected track referenced and announces when the music can start.
 * LoadMusicTrackBundles takes the reference and sets a flag, which UpdateMusicTrack polls until
 * the bundles are loaded and the intro is over. The choice is stored by track name under a key for
 * each mission name, so it survives a reordered list.
 */
namespace Vornhale.Game;

// The music played during a mission's runs.
public abstract partial class Mission
{
    public List<MusicTrack> musicTracks = [];

    /// <summary>Raised when the selected music can be played: its bundles are loaded, and the intro is over.</summary>
    public static event Action? MusicTrackLoaded;

    /// <summary>
    /// Remembers what was referenced, so that the same bundles are released after the selection has
    /// changed.
    /// </summary>
    Bundle[]? m_musicTrackBundles;
    bool m_isLoadingMusicTrack;

    void LoadMusicTrackBundles()
    {
        DropMusicTrackBundles();
        if (GetSelectedMusicTrack() is not { } track) return;
        m_musicTrackBundles = track.bundles;
        BundleManager.AddReference(m_musicTrackBundles, this);
        m_isLoadingMusicTrack = true;
    }

    void DropMusicTrackBundles()
    {
        if (m_musicTrackBundles is not null) BundleManager.RemoveReference(m_musicTrackBundles, this);
        m_musicTrackBundles = null;
        m_isLoadingMusicTrack = false;
    }

    void UpdateMusicTrack()
    {
        if (!m_isLoadingMusicTrack || !Screens.Current.IsIntroOver || !BundleManager.IsLoaded(m_musicTrackBundles)) return;
        // Cleared before the event, so that a handler can select another track and set the flag
        // again.
        m_isLoadingMusicTrack = false;
        MusicTrackLoaded?.Invoke();
    }

    public string SelectedMusicTrackKey => "music_track_" + Name;

    /// <summary>
    /// An unknown name gives -1, which becomes 0. An empty list gives 0 too, so check the count
    /// before indexing.
    /// </summary>
    public int GetSelectedMusicTrackIndex() => Math.Max(0, musicTracks.FindIndex(track => track.Name == Preferences.GetText(SelectedMusicTrackKey)));

    public MusicTrack? GetSelectedMusicTrack() => musicTracks.Count > 0 ? musicTracks[GetSelectedMusicTrackIndex()] : null;

    public void SelectMusicTrack(int index)
    {
        if (index < 0 || index >= musicTracks.Count) return;
        Preferences.SetText(SelectedMusicTrackKey, musicTracks[index].Name, isChosen: true);
        // The name must be stored first, because the reload reads it back from Preferences.
        if (IsLive) Instance?.ReadMusicTrack();
    }

    void ReadMusicTrack()
    {
        BundleManager.BeginReferenceScope(Name);
        LoadMusicTrackBundles();
        BundleManager.EndReferenceScope(Name);
    }

    public void SelectNextMusicTrack()
    {
        if (musicTracks.Count > 0) SelectMusicTrack((GetSelectedMusicTrackIndex() + 1) % musicTracks.Count);
    }

    public void SelectPreviousMusicTrack()
    {
        // Adding the count avoids a negative remainder: from index 0 of 3 tracks, (0 + 3 - 1) % 3
        // gives 2.
        if (musicTracks.Count > 0) SelectMusicTrack((GetSelectedMusicTrackIndex() + musicTracks.Count - 1) % musicTracks.Count);
    }
}
