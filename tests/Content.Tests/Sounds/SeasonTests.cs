namespace Vornhale.Content.Tests;

/// <summary>What is heard on some days only comes and goes while the game stands open.</summary>
public sealed class SeasonTests : GameTest
{
    static readonly Sound s_music = AssetStore.Load<Sound>("Sounds/music_run")!, s_coin = AssetStore.Load<Sound>("Sounds/coin")!;

    static void Today(int month, int day, string flags)
    {
        Time.Clock = () => new DateTime(2027, month, day, 12, 0, 0);
        Until(() => Flags() == flags);
    }

    static string Flags() => string.Join(' ', new[] { "easter", "december" }.Where(flag => OnlineManager.Instance!.GetConfigFlag(flag)));

    [Fact]
    public void Bells_and_peeping_coins_have_their_weeks()
    {
        Time.Clock = () => new DateTime(2027, 11, 30, 12, 0, 0);
        OpenGame();
        Seconds(2);
        var (tune, coin) = (s_music.clip, s_coin.clip);
        Assert.NotNull(tune);

        Today(12, 1, "december");
        Assert.Same(AssetStore.Load<SoundClip>("december/music_frost_peaks"), s_music.clip);
        Assert.Same(coin, s_coin.clip);

        // Other tunes have no bells, and this one has them again when it is chosen again.
        var ride = Mission.Instance!;
        ride.SelectMusicTrack(2);
        Seconds(0.5f);
        Assert.Same(AssetStore.Load<SoundClip>($"{ride.musicTracks[2].Name}/music_run"), s_music.clip);
        ride.SelectMusicTrack(0);
        Seconds(0.5f);
        Assert.Same(AssetStore.Load<SoundClip>("december/music_frost_peaks"), s_music.clip);

        Today(3, 28, "easter");
        Assert.Same(tune, s_music.clip);
        Assert.StartsWith("peep", s_coin.clip!.Name);
        Today(4, 20, "");
        Assert.Same(coin, s_coin.clip);
    }
}
