using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The screens that are shown while the world stands still in the middle of a match: the next dare, and how the players did in the last one.</summary>
static class DareScreens
{
    [Asset("Screens/GameNetChallengeIntro")]
    static SceneObject Intro()
    {
        var screen = Over<GUIScreen_GameNetChallengeIntro>("GUIScreen_GameNetChallengeIntro");
        screen.beginSounds = [SoundTemplates.Load("dare_begins"), SoundTemplates.Load("dare_begins_low")];
        return screen.Object;
    }

    [Asset("Screens/GameNetChallengeResult")]
    static SceneObject Result() => Over<GUIScreen_GameNetChallengeResult>("GUIScreen_GameNetChallengeResult").Object;

    /// <summary>
    /// Creates one of these screens. The display of the ride stays where it is, as nothing else should move while there is something to read.
    /// </summary>
    static T Over<T>(string name) where T : GUIScreen, new()
    {
        var screen = Screen<T>(name, depth: 5);
        (screen.minTransitionDuration, screen.hideCommentatorOnClose) = (0.1f, false);
        screen.commentatorPosition = MatchPieces.GoatPlace(screen.Object);
        screen.pieces = [.. new[] { "GameDistance", "GameCoinCount", "GamePauseToggle", "GameHint" }.Select(piece =>
            AssetStore.Load<GUIPiece>("Pieces/" + piece))];
        return screen;
    }

    /// <summary>A horn that somebody blows with cold lips.</summary>
    [Asset("Sounds/dare_begins")]
    static Sound Begins() => Horn("dare_begins", 392);

    [Asset("Sounds/dare_begins_low")]
    static Sound BeginsLow() => Horn("dare_begins_low", 330);

    static Sound Horn(string name, float pitch) =>
        Track.Cook(name, 0.8f, -17, t => t.Tone(0, 0.12f, pitch * 0.7f, pitch, 0.4f, Wave.Saw, 0.02f, 1)
        .Tone(0.12f, 0.5f, pitch, pitch * 1.01f, 0.5f, Wave.Saw, 0.01f, 1.8f, tremble: 0.03f)
        .Tone(0.12f, 0.5f, pitch * 1.5f, pitch * 1.5f, 0.2f, Wave.Triangle, 0.01f, 1.8f));
}
