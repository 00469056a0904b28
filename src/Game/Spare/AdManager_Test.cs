/*
 * Plays through an advert without one, driven by the public test fields. OnFrame copies
 * testCanShowVideo into m_isVideoAvailable and reports a load when it turns true, and
 * CanShowAdForZone answers from that copy. DoShowAdForZone starts the Show routine, which waits,
 * may schedule rewards and then reports the end through HandleShowAdFinished.
 */
using System.Collections;

namespace Vornhale.Game;

/// <summary>Pretends to be a network of adverts: it shows nothing, but takes its time for it, so that everything around adverts can be tried.</summary>
public sealed class AdManager_Test : AdManager
{
    public sealed class TestReward
    {
        public string id = "";
        public int amount;
    }

    const int FramesAfterwards = 100;

    public string testId = "ua";
    public List<string> excludedZoneIds = [];
    public bool testCanShowVideo = true, testCanShowPlayable = true, testCanShowOffer = true;
    public float testShowVideoDuration = 3, testShowPlayableDuration = 3, testShowOfferDuration = 3;
    public bool testShowVideoError, testShowPlayableError;
    public List<TestReward> testRewards = [];
    public float testRewardDelay = 0.25f;

    readonly List<TestReward> m_pendingTestRewards = [];
    bool m_isVideoAvailable;

    public override string Id => testId;

    /// <summary>They stay pending: nobody knows what they are worth.</summary>
    protected override bool HasRewards => m_pendingTestRewards.Count > 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_isVideoAvailable = testCanShowVideo;
    }

    protected override void OnFrame()
    {
        // Only the step from false to true reports a loaded advert; the step back just makes
        // CanShowAdForZone refuse videos.
        if (m_isVideoAvailable == testCanShowVideo) return;
        m_isVideoAvailable = testCanShowVideo;
        if (m_isVideoAvailable) HandleAdLoaded("");
    }

    protected override bool CanShowAdForZone(string zoneId, AdType adType) => !excludedZoneIds.Contains(zoneId) && adType switch
    {
        AdType.Video => m_isVideoAvailable,
        AdType.Playable => testCanShowPlayable,
        AdType.Offer => testCanShowOffer,
        _ => false,
    };

    protected override void DoShowAdForZone(string zoneId, AdType adType) => StartRoutine(Show(adType));

    IEnumerator Show(AdType adType)
    {
        var (duration, shown) = adType switch
        {
            AdType.Video => (testShowVideoDuration, !testShowVideoError),
            AdType.Playable => (testShowPlayableDuration, !testShowPlayableError),
            _ => (testShowOfferDuration, true),
        };
        // Real time is measured, so a duration of 0 or less skips this wait, but not the 100
        // frames after it.
        for (var end = Time.RealNow + duration; Time.RealNow < end;) yield return null;
        for (var i = 0; i < FramesAfterwards; i++) yield return null;
        // Rewards come 0.25 seconds after the advert is reported finished, so a caller must not
        // expect them at that moment.
        if (adType == AdType.Offer && testRewards.Count > 0) CallLater(ReceiveRewards, testRewardDelay);
        HandleShowAdFinished(shown);
    }

    /// <summary>
    /// The list is added again after each offer: two test rewards and two offers leave four
    /// pending.
    /// </summary>
    void ReceiveRewards() => m_pendingTestRewards.AddRange(testRewards);
}
