/*
 * Key by which SoundManager finds the first matching TransitionSoundMapping.
 */
namespace Vornhale.Game;

public enum TransitionSoundType { Silent = 0, Normal = 1 }
