using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Tells newcomers which key makes them jump, get up and climb. Whoever has made the move, or looked on for long enough, is never told
/// again.</summary>
public sealed class GUIPiece_GameHint : GUIPiece
{
    public sealed class Move
    {
        public GUITransition? transition;

        /// <summary>Goes down and up as the key wants to be pressed.</summary>
        public SceneObject? key;

        /// <summary>Keys to the left of its middle, the text to the right. It is moved so that the keys begin at the left.</summary>
        public SceneObject? row;
        public float keysWidth, padWidth;

        /// <summary>Space bar and mouse. Hidden while a game pad is in use.</summary>
        public SceneObject? keySigns;

        /// <summary>Shown while a game pad is connected: to the left of the keys, or in their place.</summary>
        public SceneObject? padSign;

        /// <summary>Part of each second for which the key stays down.</summary>
        public float pressedPart = 0.25f;
    }

    const string KnownMovesKey = "known_moves";
    const float KeyTravel = -14;

    // As they are remembered; flips and tricks have lessons of their own.
    const int JumpNumber = 0, GetUpNumber = 3, ClimbNumber = 4, SoarNumber = 5, BreakFreeNumber = 6;

    public Move? jump;
    public float firstDelay = 1, delayBetween = 2.5f, longestTime = 6;

    /// <summary>For whoever lies in the snow, until he has tapped himself up once.</summary>
    public Move? getUp;

    /// <summary>For whoever is stuck head first, or sits in a block of ice.</summary>
    public Move? breakFree;
    public int tapsToLearn = 3;

    /// <summary>For whoever flies on the jetpack, the first time.</summary>
    public Move? climb;

    /// <summary>The same for mounts that fly where their nose points.</summary>
    public Move? soar;
    public float climbToLearn = 0.6f;

    int m_known, m_taps;
    float m_time, m_pressedTime;
    bool m_wasPressed;

    /// <summary>What his present body is told; the other moves wait.</summary>
    Move? m_own;

    protected override void OnShowing()
    {
        m_known = Preferences.GetInt(KnownMovesKey, min: 0);
        m_own = null;
        foreach (var move in OwnMoves) move?.transition?.Hide();
        m_time = -firstDelay;
    }

    protected override void OnUpdate()
    {
        if (UpdateOwnMove() || jump is not { } move || IsKnown(JumpNumber) || Player.Instance is not { } player) return;

        // A dare may forbid it. The sign comes back when the dare is over.
        if (Mission.Instance is Mission_MultiplayerChallengeAttack { ActiveChallenge: not null })
        {
            move.transition?.Hide();
            m_time = -delayBetween;
            return;
        }

        // In the air nobody begins to read.
        var before = m_time;
        if (before < 0 && player is not Player_Skier) return;
        m_time += Time.Delta;
        if (before < 0 && m_time >= 0) ShowMove(move);
        ShowKey(move, m_time);
        if (player.LiftInput <= 0 && m_time <= longestTime) return;
        Learn(JumpNumber);
        move.transition?.Hide();
    }

    bool IsKnown(int number) => (m_known & (1 << number)) != 0;

    static void ShowMove(Move move)
    {
        var (hasPad, keysWidth) = (Input.Pad.IsConnected, Input.Pad.IsInUse ? 0 : move.keysWidth);
        move.keySigns?.SetActive(keysWidth > 0);
        move.padSign?.SetActive(hasPad);
        if (move.padSign is { } sign) sign.LocalPosition = new Vector3(-keysWidth, 0, 0);
        if (move.row is { } row) row.LocalPosition = new Vector3(keysWidth + (hasPad ? move.padWidth : 0), 0, 0);
        move.transition?.Show();
    }

    static void ShowKey(Move move, float time)
    {
        if (move.key is { } key) key.LocalPosition = new Vector3(0, time % 1 > 1 - move.pressedPart ? KeyTravel : 0, 0);
    }

    Move?[] OwnMoves => [getUp, breakFree, climb, soar];

    Move? MoveOf(Player? player) => player switch
    {
        Player_Tumble => getUp,
        Player_Piledrive or Player_Frozen => breakFree,
        Player_SecondChance => climb,
        { Actor: Actor_Flyer } => soar,
        _ => null,
    };

    bool UpdateOwnMove()
    {
        var own = MoveOf(Player.Instance);
        if (own != m_own)
        {
            if (m_own is not null) EndOwnMove(m_own);
            m_own = own;
            if (own is not null) BeginOwnMove(own);
        }
        if (own is null) return false;

        // Asked of the keys, not of the body: not every body passes on what the fingers do.
        var isPressed = GUIScreen_Game.IsJumpHeld;
        if (isPressed && !m_wasPressed) m_taps++;
        if (isPressed) m_pressedTime += Time.Delta;
        m_wasPressed = isPressed;
        m_time += Time.Delta;

        // Getting up wants the key as quick as the fingers should be.
        ShowKey(own, WantsTaps(own) ? m_time * 4 : m_time);
        if (!WantsTaps(own) && (m_pressedTime > climbToLearn || m_time > longestTime)) own.transition?.Hide();
        return true;
    }

    /// <summary>Others keep clear of its corner meanwhile.</summary>
    public bool IsShowingHint => IsShowing && (IsSeen(jump) || IsSeen(getUp) || IsSeen(breakFree) || IsSeen(climb) || IsSeen(soar));

    static bool IsSeen(Move? move) => move?.transition is { IsHidden: false };

    bool WantsTaps(Move own) => own == getUp || own == breakFree;

    int NumberOf(Move own) => own == getUp ? GetUpNumber : own == breakFree ? BreakFreeNumber : own == climb ? ClimbNumber : SoarNumber;

    void BeginOwnMove(Move move)
    {
        m_taps = 0;
        m_time = m_pressedTime = 0;
        m_wasPressed = false;
        jump?.transition?.Hide();
        if (!IsKnown(NumberOf(move))) ShowMove(move);
    }

    void EndOwnMove(Move move)
    {
        move.transition?.Hide();
        if (!WantsTaps(move) || m_taps >= tapsToLearn) Learn(NumberOf(move));
        m_time = -delayBetween;
    }

    void Learn(int number)
    {
        if (IsKnown(number)) return;
        m_known |= 1 << number;
        Preferences.SetInt(KnownMovesKey, m_known);
    }
}
