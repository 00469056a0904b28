using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Shows newcomers which key makes the rider jump, get up, break free, climb and soar. Each hint stops for good after the first jump, the first flight or a few
/// taps; the one about jumping also after a few seconds.
/// </summary>
public sealed class GUIPiece_GameHint : GUIPiece
{
    public sealed class Move
    {
        public GUITransition? transition;

        /// <summary>The picture of the key. It moves the way the player should press it.</summary>
        public SceneObject? key;

        /// <summary>Holds the keys on its left and the text on its right. It is moved so that the keys always begin at the same place.</summary>
        public SceneObject? row;
        public float keysWidth, padWidth;

        /// <summary>Space bar and mouse. Hidden if a game pad is in use.</summary>
        public SceneObject? keySigns;

        /// <summary>Shown if a game pad is connected: to the left of the keys, or in their place.</summary>
        public SceneObject? padSign;

        /// <summary>Share of the time for which the key is shown pressed.</summary>
        public float pressedPart = 0.25f;
    }

    const string KnownMovesKey = "known_moves";
    const float KeyTravel = -14;

    // The numbers under which the moves are remembered. Flips and tricks have none, as they have lessons of their own.
    const int JumpNumber = 0, GetUpNumber = 3, ClimbNumber = 4, SoarNumber = 5, BreakFreeNumber = 6;

    public Move? jump;
    public float firstDelay = 1, delayBetween = 2.5f, longestTime = 6;

    /// <summary>For a rider who has fallen, until the player has tapped the key <see cref="tapsToLearn"/> times during a single fall.</summary>
    public Move? getUp;

    /// <summary>For a rider who is stuck head first, or in a block of ice.</summary>
    public Move? breakFree;
    public int tapsToLearn = 3;

    /// <summary>For the first flight on the jetpack.</summary>
    public Move? climb;

    /// <summary>For the first flight on a mount that flies where its nose points.</summary>
    public Move? soar;
    public float climbToLearn = 0.6f;

    int m_known, m_taps;
    float m_time, m_pressedTime;
    bool m_wasPressed;

    /// <summary>The move for the rider's present body, or null. While there is one, the hint about jumping waits.</summary>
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

        // A dare may forbid jumping. The hint comes back when the dare is over.
        if (Mission.Instance is Mission_MultiplayerChallengeAttack { ActiveChallenge: not null })
        {
            move.transition?.Hide();
            m_time = -delayBetween;
            return;
        }

        // The hint does not begin while the rider is rolled up in snow, or once he has been caught.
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

        // Looks at the key itself, not at the rider's LiftInput, which some of his states ignore.
        var isPressed = GUIScreen_Game.IsJumpHeld;
        if (isPressed && !m_wasPressed) m_taps++;
        if (isPressed) m_pressedTime += Time.Delta;
        m_wasPressed = isPressed;
        m_time += Time.Delta;

        // For moves that need taps, the key moves as quickly as the fingers should.
        ShowKey(own, WantsTaps(own) ? m_time * 4 : m_time);
        if (!WantsTaps(own) && (m_pressedTime > climbToLearn || m_time > longestTime)) own.transition?.Hide();
        return true;
    }

    /// <summary>Whether a hint is visible. Other panels then keep clear of its corner.</summary>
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
