namespace Vornhale.Engine;

static class Animation
{
    internal static readonly List<ClipPlayer> s_players = [];
    internal static readonly List<Animator> s_animators = [];

    /// <summary>Poses every playing figure; runs after the frame hooks and most tweens, before the after-frame hooks.</summary>
    public static void Step()
    {
        // Runs backwards, as a handler may switch off its own figure.
        for (var i = s_players.Count - 1; i >= 0; i--)
        {
            if (i >= s_players.Count) continue;
            try { s_players[i].Step(); }
            catch (Exception e) { Log.Exception(e); }
        }
        for (var i = s_animators.Count - 1; i >= 0; i--)
        {
            if (i >= s_animators.Count) continue;
            try { s_animators[i].Step(); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    /// <summary>Calls the handlers of all moments in a clip that have just been passed.</summary>
    internal static void Tell(SceneObject o, Clip clip, float before, float now, float speed)
    {
        var moments = clip.m_moments;
        for (var i = 0; i < moments.Count; i++)
        {
            var time = moments[i].time;
            var isPassed = speed >= 0
                ? now >= before ? (time > before || (time == 0 && before == 0)) && time <= now : time > before || time <= now
                : now <= before ? time < before && time >= now : time < before || time >= now;
            if (isPassed) o.Send(moments[i].message, moments[i].argument);
        }
    }
}
