/*
 * Tells which kind of button a ButtonSoundMapping gives its sounds to.
 */
namespace Vornhale.Game;

public enum ButtonSoundType { Silent = 0, Normal = 1, Back = 2, Subtle = 3, Switch = 4 }
