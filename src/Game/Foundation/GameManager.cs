/*
 * Holds the start-up state of the game, the templates of its managers and the callbacks others can
 * set. Other code reaches it through Instance, which can be null.
 */
namespace Vornhale.Game;

/// <summary>Creates the managers of the game scene and leads from start-up to the title.</summary>
public sealed class GameManager : Component
{
    public enum State { Initialising = 0, Title = 1 }

    static GameManager? s_instance;

    public PlatformManager? platformManagerTemplate;
    public SceneObject?[] managerTemplates = [];
    public Action<State>? OnStateChanged;
    public Action? SubmitHighScores;
    public string[] defaultNames = ["skier", "小雪人"];
    public static string? androidCmtyUid;

    /// <summary>
    /// Starts at 0, which is Initialising, so a new manager reports that state before any call.
    /// </summary>
    State m_state;

    public static GameManager? Instance => s_instance.OrNull();

    public static bool HasApplicationQuit { get; set; }

    public bool Initialising => m_state == State.Initialising;

    public void Initialise() { }

    public void SetState(State state) { }

    public void SetNickName(string? newPlayerName) { }

    public void NukeSaveGame() { }

    public void OnAccountManager(CommunityUser? user, string? error) { }
}
