using System.Numerics;

namespace Vornhale.Gui;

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

        /// <summary>On even ground it ends in a fall: told only where the ground is about to drop away.</summary>
        public bool needsDrop;
    }

    const string KnownMovesKey = "known_moves";
    const float KeyTravel = -14;

    /// <summary>A jump, a turn in the air, and a trick.</summary>
    public Move[] moves = [];
    public float firstDelay = 1, delayBetween = 2.5f, longestTime = 6;

    /// <summary>For whoever lies in the snow, until he has tapped himself up once.</summary>
    public Move? getUp;
    public int tapsToLearn = 3;

    /// <summary>For whoever flies on the jetpack, the first time.</summary>
    public Move? climb;
    public float climbToLearn = 0.6f;

    /// <summary>How soon the drop must come, and how steep it is.</summary>
    public float secondsToDrop = 1.8f, dropGradient = 1;

    const int DropSteps = 12;

    int m_known, m_current, m_taps;
    float m_time, m_pressedTime;
    bool m_wasPressed, m_hasDrop;

    /// <summary>What his present body is told; the other moves wait.</summary>
    Move? m_own;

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
        m_known = Preferences.GetInt(KnownMovesKey, min: 0);
        m_own = null;
        getUp?.transition?.Hide();
        climb?.transition?.Hide();
        ChooseNext(firstDelay);
    }

    void ChooseNext(float delay)
    {
        m_hasDrop = false;
        for (m_current = 0; (m_known & (1 << m_current)) != 0;) m_current++;
        m_time = -delay;
    }

    protected override void OnUpdate()
    {
        if (UpdateOwnMove() || m_current >= moves.Length || Player.Instance is not { } player) return;

        // Whoever flies has other things to do than to begin reading.
        var before = m_time;
        if (before < 0 && player is not Player_Skier) return;
        var move = moves[m_current];
        if (before >= 0 && move.needsDrop && !FollowDrop(player, move)) return;
        m_time += Time.Delta;
        if (before < 0 && m_time >= 0 && !move.needsDrop) ShowMove(move);
        ShowKey(move, m_time);
        if (player.LiftInput > 0) Learn(0);
        if (m_time > longestTime) Learn(m_current);
    }

    /// <summary>The drop counts until he has landed behind it.</summary>
    bool FollowDrop(Player player, Move move)
    {
        if (player.Actor is not { OnGround: true } body) return m_hasDrop;
        var hasDrop = IsDropAhead(body);
        if (hasDrop != m_hasDrop)
        {
            m_hasDrop = hasDrop;
            if (hasDrop) ShowMove(move);
            else move.transition?.Hide();
        }
        return hasDrop;
    }

    bool IsDropAhead(Actor body)
    {
        if (PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(body.Object.Position.X, out var height)) return false;
        var step = MathF.Max(1, body.Velocity.X * secondsToDrop / DropSteps);
        for (var i = 1; i <= DropSteps && physics.GetGroundHeight(body.Object.Position.X + i * step, out var next); i++)
        {
            if (height - next > dropGradient * step) return true;
            height = next;
        }
        return false;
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

    bool UpdateOwnMove()
    {
        var own = Player.Instance switch { Player_Tumble => getUp, Player_SecondChance => climb, _ => null };
        if (own != m_own)
        {
            if (m_own is not null) EndOwnMove(m_own);
            m_own = own;
            if (own is not null) BeginOwnMove(own);
        }
        if (own is null) return false;
        var isPressed = Player.Instance!.LiftInput > 0;
        if (isPressed && !m_wasPressed) m_taps++;
        if (isPressed) m_pressedTime += Time.Delta;
        m_wasPressed = isPressed;
        m_time += Time.Delta;

        // Getting up wants the key as quick as the fingers should be.
        ShowKey(own, own == getUp ? m_time * 4 : m_time);
        if (own == climb && (m_pressedTime > climbToLearn || m_time > longestTime)) own.transition?.Hide();
        return true;
    }

    /// <summary>Others keep clear of its corner meanwhile.</summary>
    public bool IsShowingHint => IsShowing && (Array.Exists(moves, static move => move.transition is { IsHidden: false }) || getUp?.transition is { IsHidden: false } || climb?.transition is { IsHidden: false });

    int NumberOf(Move own) => own == getUp ? moves.Length : moves.Length + 1;

    void BeginOwnMove(Move move)
    {
        m_taps = 0;
        m_time = m_pressedTime = 0;
        m_wasPressed = false;
        if (m_current < moves.Length) moves[m_current].transition?.Hide();
        if ((m_known & (1 << NumberOf(move))) == 0) ShowMove(move);
    }

    void EndOwnMove(Move move)
    {
        move.transition?.Hide();
        if (move == climb || m_taps >= tapsToLearn) Learn(NumberOf(move));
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
