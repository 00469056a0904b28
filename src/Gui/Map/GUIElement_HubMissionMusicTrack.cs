namespace Vornhale.Gui;

/// <summary>A tune to ride to.</summary>
public sealed class GUIElement_HubMissionMusicTrack : GUIElement_Base
{
    public GUIButton? button;
    public Label? title;

    public MusicTrack? MusicTrack { get; set; }
}
