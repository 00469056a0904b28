using System.Collections.Concurrent;

namespace Vornhale.Content;

/// <summary>
/// The voice of a beast, made from two sounds of its own, a glad one and a sad one. It is glad when chosen, mounted or ignited, and now and then for no reason.
/// It may chirp when it jumps, and grunt at a hard landing. It complains before it leaves, and when it is hurt. Its farewell sinks away behind the rider.
/// </summary>
static class Answers
{
    [SurvivesRestart] static readonly ConcurrentDictionary<string, Sound> s_bent = [];

    public static void Answer(this VOSource.VOEventMap says, string joy, string woe)
    {
        var (glad, sad) = (SoundTemplates.Load(joy), SoundTemplates.Load(woe));
        says.select.sounds = says.chatter.sounds = says.attachmentChatter.sounds = says.titleChatter.sounds = says.mount.sounds = says.ignite.sounds = [glad];
        says.chatter.chance = says.attachmentChatter.chance = says.titleChatter.chance = 0.4f;
        says.jump.sounds = [Bend(glad, "jumps", 1.35f, 1.7f, 0.22f)];
        says.jump.chance = 0.5f;
        says.badLand.sounds = [Bend(sad, "lands hard", 1.15f, 0.8f, 0.3f)];
        says.badLand.chance = 0.5f;
        says.dismountWarning.sounds = [sad];
        says.collide.sounds = says.knockOver.sounds = says.burn.sounds = [Bend(sad, "is hurt", 1.6f, 1.2f, 0.5f)];
        says.autoDismount.sounds = [Bend(glad, "says goodbye", 0.95f, 0.6f, 1.4f)];
    }

    static Sound Bend(Sound sound, string what, float from, float to, float seconds) =>
        s_bent.GetOrAdd($"{sound.Name} {what}", name => new Sound(name, sound.clip?.Bend(name, from, to, seconds)));
}
