/*
 * Describes how a parcel drops in, knocks while it waits and shrinks for a breath, and makes the
 * sounds for it. The clips name methods of Knocks and the times at which to call them; those
 * methods play sounds by name, which the asset methods at the end cook. Movement and sound are
 * timed separately, so a knock moved in WaitClip must be moved in its turns and in its At call.
 * The nested Knock calls must run from early to late, as each puts its own angles before those it
 * is given.
 */
using System.Numerics;

namespace Vornhale.Content;

// How a parcel behaves until somebody opens it.
static partial class Parcel
{
    /// <summary>The moves of a parcel. Objects that play them need a <see cref="Knocks"/> beside their <see cref="ClipPlayer"/>.</summary>
    internal static List<Clip> Clips =>
    [
        new Clip(GUIPiece_Gift.ArriveClip, 0.62f)
            .Move("all", (0, new(0, 7, 0)), (0.2f, Vector3.Zero)).Turn("all", (0, 14), (0.2f, -3), (0.34f, 0))
            .Scale("all", (0.19f, Vector3.One), (0.25f, new(1.24f, 0.66f, 1.24f)), (0.34f, new(0.9f, 1.14f, 0.9f)), (0.42f, Vector3.One))
            .Turn("ear_l", (0, 75), (0.34f, 88), (0.46f, -14), (0.54f, 5), (0.62f, 0))
                .Turn("ear_r", (0, -75), (0.38f, -88), (0.5f, 14), (0.58f, -5), (0.62f, 0))
            .At(0.2f, nameof(Knocks.Land)),
        new Clip(GUIPiece_Gift.WaitClip, 2.9f, loops: true)
            .Turn("all", Knock(0.5f, 2.5f, Knock(1, 5, Knock(1.5f, 9, (2.9f, 0)))))
            .Scale("all", (0, Vector3.One), (1.5f, Vector3.One), (1.56f, new(1.06f, 0.94f, 1.06f)), (1.66f, Vector3.One), (2.9f, Vector3.One))
            .Turn("ear_l", (0, 0), (0.4f, 0), (0.5f, 16), (0.62f, 0), (0.9f, 0), (1, 26), (1.2f, -4), (1.4f, 0), (1.5f, 44), (1.7f, -10), (1.85f, 0), (2.3f, 0),
                (2.38f, 18), (2.5f, 0), (2.9f, 0))
            .Turn("ear_r", (0, 0), (0.5f, -10), (0.66f, 0), (1, -22), (1.2f, 6), (1.4f, 0), (1.5f, -40), (1.72f, 12), (1.9f, 0), (2.9f, 0))
            .At(0.5f, nameof(Knocks.Knock), 0).At(1, nameof(Knocks.Knock), 1).At(1.5f, nameof(Knocks.Knock), 2),
        new Clip(GUIPiece_Gift.BreathClip, 0.1f)
            .Scale("all", (0, Vector3.One), (0.1f, new(0.86f, 0.9f, 0.86f))).Turn("ear_l", (0, 0), (0.1f, 70)).Turn("ear_r", (0, 0), (0.1f, -70)),
    ];

    /// <summary>The angles of a knock from inside, which rocks the parcel.</summary>
    static (float, float)[] Knock(float at, float degrees, params ReadOnlySpan<(float, float)> then) =>
        [(at - 0.01f, 0), (at + 0.05f, degrees), (at + 0.13f, -degrees / 2), (at + 0.22f, 0), .. then];

    /// <summary>The sounds of a parcel.</summary>
    internal sealed class Knocks : Component
    {
        /// <summary>
        /// Called 0.2 seconds into ArriveClip, just when the fall from 7 reaches 0.
        /// </summary>
        public void Land() => Play("parcel_lands");

        /// <summary>
        /// The number comes from the At call in WaitClip and completes the sound's name, so a
        /// fourth knock would need an asset parcel_knock_3.
        /// </summary>
        public void Knock(int number) => Play("parcel_knock_" + number);

        /// <summary>
        /// Without a SoundManager nothing is played, and the sound is not even loaded, as ?. skips
        /// the arguments too.
        /// </summary>
        static void Play(string sound) => SoundManager.Instance?.PlaySound(SoundTemplates.Load(sound), SoundGroup.UI);
    }

    [Asset("Sounds/parcel_lands")]
    static Sound Lands() => Track.Cook("parcel_lands", 0.4f, -17, t => t.Tone(0, 0.3f, 150, 62, 0.8f, Wave.Triangle, 0.001f, 7)
        .Noise(0, 0.12f, 900, 300, 0.35f, 0.4f, 0.001f, 7).Noise(0.1f, 0.2f, 3200, 2200, 0.08f, 0.3f, 0.02f, 4));

    [Asset("Sounds/parcel_knock_0")]
    static Sound Softly() => Knocking(0);

    [Asset("Sounds/parcel_knock_1")]
    static Sound Louder() => Knocking(1);

    [Asset("Sounds/parcel_knock_2")]
    static Sound Impatiently() => Knocking(2);

    /// <summary>
    /// Makes the three knocks from one recipe. For 0, 1 and 2, the level argument is -29, -24.5 and
    /// -20 and the tone starts from 230, 250 and 270, in step with the wider rocking of 2.5, 5 and
    /// 9 degrees.
    /// </summary>
    static Sound Knocking(int number) => Track.Cook("parcel_knock_" + number, 0.25f, -29 + number * 4.5f, t =>
        t.Tone(0, 0.14f, 230 + 20 * number, 120, 0.7f, Wave.Triangle, 0.001f, 8).Noise(0, 0.05f, 1500, 700, 0.4f, 0.4f, 0.001f, 8));
}
