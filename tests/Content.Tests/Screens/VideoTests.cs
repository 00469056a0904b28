/*
 * Plays one run through with a publisher that claims to have a video, and hands the results of
 * watching to OrvikSDKManager by hand. The publisher is set before the game opens. He is caught,
 * closes one video early, finishes another and rides on; caught again, he declines and has his
 * coins doubled.
 */
namespace Vornhale.Content.Tests;

/// <summary>What a made-up video changes in a run. No button asks for one.</summary>
public sealed class VideoTests : GameTest
{
    sealed class MadeUp : IPublisher
    {
        bool IPublisher.HasVideo => true;
    }

    [Fact]
    public void A_video_brings_him_back_and_doubles_his_coins_once()
    {
        OrvikSDKManager.Publisher = new MadeUp();
        OpenGame();
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(4);
        var offer = GUIScreen.Get<GUIScreen_GameDead>()!;
        // Waits 300 frames at most and then goes on without complaint; the assertion on the state
        // below notices if the offer never came.
        for (var i = 0; i < 300 && offer.CurrentState != GUIScreen_GameDead.State.WaitingForSecondChance; i++) Frames(1);
        Watch(OrvikSDKManager.VideoStatus.RELIVE, OrvikSDKManager.AdEvent.Closed);
        Seconds(1);
        // A video closed early gives nothing: a tip appears and the offer still stands.
        Assert.Equal((true, GUIScreen_GameDead.State.WaitingForSecondChance), (GUIPiece.Get<GUIPiece_Tip>()!.IsShowing, offer.CurrentState));
        Press(GUIPiece.Get<GUIPiece_Tip>()!.doButton);
        Watch(OrvikSDKManager.VideoStatus.RELIVE, OrvikSDKManager.AdEvent.Finished);
        WaitFor<GUIScreen_Game>(3);
        Seconds(1);
        Assert.IsNotType<Player_Dead>(Player.Instance);

        // Whoever brings him back carries him on, and lets go.
        Until(() => Player.Instance is not Player_SecondChance);
        SaveGameManager.CurrentMissionTotalCoins = 40;
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(20);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GameOver>(12);
        var coins = SaveGameManager.Coins;
        var won = SaveGameManager.CurrentMissionTotalCoins;
        // Finished twice, paid once: if 40 coins were won, the purse grows by 40 and not by 80.
        for (var i = 0; i < 2; i++) Watch(OrvikSDKManager.VideoStatus.DOUBLECOIN, OrvikSDKManager.AdEvent.Finished);
        Assert.Equal(coins + won, SaveGameManager.Coins);

        static void Watch(OrvikSDKManager.VideoStatus purpose, OrvikSDKManager.AdEvent result)
        {
            OrvikSDKManager.ShowAdVideo(purpose);
            OrvikSDKManager.Instance!.OnVideo(result);
        }
    }
}
