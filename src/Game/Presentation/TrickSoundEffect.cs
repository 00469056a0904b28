/*
 * Maps kinds of tricks to sounds: each entry joins a category, a subcategory and a mask of
 * directions with some sounds and their volume.
 */
namespace Vornhale.Game;

/// <summary>The sounds of tricks.</summary>
public sealed class TrickSoundEffect : Component
{
    public sealed class TrickConfig
    {
        public string playerCategory = "";
        public string playerSubcategory = "";
        /// <summary>
        /// A mask, so one entry can cover several directions.
        /// </summary>
        public Player.TrickDirectionMask trickDirectionMask;
        public Sound?[] sounds = [];
        public float volume = 1;
    }

    public AudioSourceSettings? audioSourceSettings;
    public TrickConfig[] trickConfigs = [];

    public void PlaySound(Sound? soundInstance) { }

    public void PlayRandomSound(Sound?[] sounds) { }

    public void StopSound() { }
}
