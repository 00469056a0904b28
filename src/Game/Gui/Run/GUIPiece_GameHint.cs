using System.Numerics;

namespace Vornhale.Game;

/// <summary>Tells newcomers, one move after the other, which key it takes. Whoever has made the move, or looked on for long enough, is never told again.</summary>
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

        /// <summary>Shown beside the keys while a game pad is connected.</summary>
        public SceneObject? padSign;

        /// <summary>Part of each second for which the key stays down.</summary>
        public float pressedPart = 0.25f;
    }

    const string KnownMovesKey = "known_moves";
    const float KeyTravel = -14;

    /// <summary>A jump, a turn in the air, and a trick.</summary>
    public Move[] moves = [];
    public float firstDelay = 1, delayBetween = 2.5f, longestTime = 6;

    /// <summary>For whoever lies in the snow, until he has tapped himself up once.</summary>
    public Move? getUp;
    public int tapsToLearn = 3;

    int m_known, m_current, m_taps;
    float m_time;
    bool m_hasFallen, m_wasPressed;

    protected override void OnCreated()
    {
        base.OnCreated();
        Player.Backflipped += OnBackflipped;
        Player.TrickStarted += OnTrickStarted;
    }

    protected override void OnDestroyed()
    {
        Player.Backflipped -= OnBackflipped;
        Player.TrickStarted -= OnTrickStarted;
        base.OnDestroyed();
    }

    protected override void OnShowing()
    {
        m_known = Preferences.GetInt(KnownMovesKey);
        m_hasFallen = false;
        getUp?.transition?.Hide();
        ChooseNext(firstDelay);
    }

    void ChooseNext(float delay)
    {
        for (m_current = 0; (m_known & (1 << m_current)) != 0;) m_current++;
        m_time = -delay;
    }

    protected override void OnUpdate()
    {
        if (UpdateFall() || m_current >= moves.Length || Player.Instance is not { } player) return;

        // Whoever flies has other things to do than to begin reading.
        var before = m_time;
        if (before < 0 && player is not Player_Skier) return;
        var move = moves[m_current];
        m_time += Time.Delta;
        if (before < 0 && m_time >= 0) ShowMove(move);
        ShowKey(move, m_time);
        if (player.LiftInput > 0) Learn(0);
        if (m_time > longestTime) Learn(m_current);
    }

    static void ShowMove(Move move)
    {
        var hasPad = Input.Pad.IsConnected;
        move.padSign?.SetActive(hasPad);
        if (move.row is { } row) row.LocalPosition = new Vector3(move.keysWidth + (hasPad ? move.padWidth : 0), 0, 0);
        move.transition?.Show();
    }

    static void ShowKey(Move move, float time)
    {
        if (move.key is { } key) key.LocalPosition = new Vector3(0, time % 1 > 1 - move.pressedPart ? KeyTravel : 0, 0);
    }

    /// <summary>True while he lies there: the other moves wait.</summary>
    bool UpdateFall()
    {
        var hasFallen = Player.Instance is Player_Tumble;
        if (getUp is null || (!hasFallen && !m_hasFallen)) return false;
        if (hasFallen != m_hasFallen)
        {
            m_hasFallen = hasFallen;
            if (hasFallen) BeginFall(getUp);
            else EndFall(getUp);
        }
        var isPressed = hasFallen && Player.Instance!.LiftInput > 0;
        if (isPressed && !m_wasPressed) m_taps++;
        m_wasPressed = isPressed;

        // As quick as the fingers should be.
        m_time += Time.Delta;
        ShowKey(getUp, m_time * 4);
        return hasFallen;
    }

    void BeginFall(Move move)
    {
        m_taps = 0;
        m_time = 0;
        if ((m_known & (1 << moves.Length)) != 0) return;
        if (m_current < moves.Length) moves[m_current].transition?.Hide();
        ShowMove(move);
    }

    void EndFall(Move move)
    {
        move.transition?.Hide();
        if (m_taps >= tapsToLearn) Learn(moves.Length);
        ChooseNext(delayBetween);
    }

    void OnBackflipped(Player player)
    {
        if (IsShowing && PlayerManager.IsHumanPlayer(player)) Learn(1);
    }

    void OnTrickStarted(Player player, Player.Trick trick)
    {
        if (IsShowing && PlayerManager.IsHumanPlayer(player)) Learn(2);
    }

    void Learn(int move)
    {
        if ((m_known & (1 << move)) != 0) return;
        m_known |= 1 << move;
        Preferences.SetInt(KnownMovesKey, m_known);
        if (move != m_current || move >= moves.Length) return;
        moves[move].transition?.Hide();
        ChooseNext(delayBetween);
    }
}
