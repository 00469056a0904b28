using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The screen after the credits ride, with buttons for the way home and for the legal page.</summary>
public sealed class GUIScreen_GameCredits : GUIScreen
{
    public GUIButton? homeButton, legalButton;

    /// <summary>Address of the legal page, in which "{0}" stands for the language's code. If it is empty, the publisher's page is used.</summary>
    public string legalURL = "";
    public CommentMessageBag? introComments, boredComments;

    /// <summary>Seconds before the first comment, and between later ones, for players who stay on this screen.</summary>
    public FloatRange timeBeforeIntroComment = new(2, 4), timeBetweenBoredComments = new(30, 60);
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.QuintOut;
    public float cameraEaseDuration = 2;
    public float threatCameraVerticalOffset = 5;

    readonly ThreatView m_threatView = new();
    float m_timeUntilIntroComment, m_timeUntilBoredComment;

    public override bool UseCameraShake() => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(homeButton, OnContinueButtonClicked);
        GUIUtils.Listen(legalButton, OnContinueButtonClicked);
    }

    public override void OnOpening()
    {
        base.OnOpening();

        // If there is no legal page, hides the button together with its parent, as the button's own transition would show it again.
        if (legalURL.Length == 0 && OrvikSDKManager.HasPage("legal")) legalURL = PublisherServices.GetLink("legal");
        legalButton?.Object.Parent?.SetActive(legalURL.Length > 0);
        m_threatView.Begin(threatCameraVerticalOffset);
        m_timeUntilIntroComment = Draw(timeBeforeIntroComment);
        m_timeUntilBoredComment = m_timeUntilIntroComment + Draw(timeBetweenBoredComments);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        SaveGameManager.Save();
    }

    static float Draw(FloatRange range) => MathUtils.Lerp(range.min, range.max, Random.Shared.NextSingle());

    public override void OnUpdate()
    {
        if (IsOver(ref m_timeUntilIntroComment)) introComments?.Speak(false);
        if (!IsOver(ref m_timeUntilBoredComment)) return;
        boredComments?.Speak(false);
        m_timeUntilBoredComment = Draw(timeBetweenBoredComments);
    }

    static bool IsOver(ref float timeLeft)
    {
        if (timeLeft <= 0) return false;
        timeLeft = MathF.Max(0, timeLeft - Time.RealDelta);
        return timeLeft == 0;
    }

    void OnContinueButtonClicked(GUIButton button)
    {
        GUIScreenManager.PushScreen<GUIScreen_GameRestart>();
        if (button == legalButton) OrvikSDKManager.OpenWebPage(legalURL.Replace("{0}", Localisation.LanguageCode));
    }

    public override void OnLocationOriginChanged(Vector3 offset) => m_threatView.Shift(offset);

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        var goal = Player.Instance?.Object.Position ?? m_threatView.Follow(deltaTime, threatCameraVerticalOffset) ?? currentTarget.pos;
        currentTarget.Copy(initialTarget);
        currentTarget.EaseToSettings(cameraTargetSettings, cameraEaseType, elapsedTime, cameraEaseDuration);
        currentTarget.pos = MathUtils.Ease(initialTarget.pos, goal, cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }
}
