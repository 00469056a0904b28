/*
 * Ties a tune to its button and title: assigning MusicTrack stores the tune and rewrites the
 * title, which null leaves empty.
 */
namespace Vornhale.Gui;

/// <summary>A tune to ride to.</summary>
public sealed class GUIElement_HubMissionMusicTrack : GUIElement_Base
{
    public GUIButton? button;
    public Label? title;

    MusicTrack? m_musicTrack;

    public MusicTrack? MusicTrack
    {
        get => m_musicTrack;
        set
        {
            m_musicTrack = value;
            if (title is not null) title.text = value?.displayName ?? "";
        }
    }
}
