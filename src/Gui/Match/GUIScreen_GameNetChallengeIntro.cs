namespace Vornhale.Gui;

/// <summary>Shows the next dare of a match, while the world stands still.</summary>
public sealed class GUIScreen_GameNetChallengeIntro : GUIScreen
{
    public float timeTransitionDuration = 0.5f, flashChallengeDelay = 0.2f, flashSpeedScaleMax = 1.6f;

    /// <summary>One of these sounds is played as the ride goes on.</summary>
    public List<Sound> beginSounds = [];

    readonly SlowingTime m_time = new("mp_challenge_intro");
    bool m_hasFlashedChallenge;

    static GUIPiece_GameNetChallenge? Panel => GUIPiece.Get<GUIPiece_GameNetChallenge>();

    static GUIPiece_GameNetPoints? Strip => GUIPiece.Get<GUIPiece_GameNetPoints>();

    /// <summary>How many times as fast as usual the dare flashes: faster towards the end of the match.</summary>
    public float FlashSpeedScale
    {
        get
        {
            if (Mission.Instance is not Mission_MultiplayerChallengeAttack mission || NetClient.Instance is not { } client) return 1;
            return 1 + (flashSpeedScaleMax - 1) * Math.Clamp(client.ClientBlackboard.GetElapsedMissionTime() / mission.gameDuration, 0, 1);
        }
    }

    public float TotalShowDuration => flashChallengeDelay + (Panel?.CalculateFlashAudioDuration(FlashSpeedScale) ?? 0);

    /// <summary>No button is selected, as players who still hold the jump key must not press one.</summary>
    public override bool AutoSelectButtons => false;

    public override void OnOpening()
    {
        base.OnOpening();
        Panel?.ShowAttention();
        Strip?.ShowNames();
        GUIPiece.Get<GUIPiece_GamePowerup>()?.Hide();
        m_hasFlashedChallenge = false;
        m_time.Begin();
    }

    public override void OnUpdate()
    {
        m_time.Slow(TimeSinceOpen / timeTransitionDuration);
        if (m_hasFlashedChallenge || TimeSinceOpen < flashChallengeDelay) return;
        m_hasFlashedChallenge = true;
        Panel?.Flash(FlashSpeedScale);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        if (beginSounds.Count > 0) SoundManager.Instance?.PlaySound(beginSounds[Rng.Range(0, beginSounds.Count)], SoundGroup.UI);
        m_time.End();
        Panel?.HideAttention();
        Strip?.HideNames();
        RunDisplay_Multiplayer.ShowSlot();
    }

    /// <summary>Asks for a pause, which begins once this screen has been read.</summary>
    public override bool OnBack()
    {
        Mission.Instance?.Pause();
        return true;
    }
}
