using Vornhale.Game.Quennet;

namespace Vornhale.Content;

/// <summary>Who takes and keeps the player's pictures.</summary>
static class PhotoManagers
{
    [Asset("Managers/ReplayManager")]
    static SceneObject Recorder() => Make.Template("ReplayManager").With<ReplayManager_None>();
}
